/*
 * Drives the services screens, except for recruiting and the shop, through a simulated phone: it
 * opens a screen, taps and types by visible text, and checks what is shown and what was sent. The
 * server's data is imported as live objects, so a test can also see what a request has changed
 * there. Answers are held, refused, failed or lost to bring about the awkward moments, and a
 * disturbance lasts until it is released or mended.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { decrypt } from '@/api'
import * as qrCode from '@/controls/media/qr-code'
import type { RouteName } from '@/runtime/navigation/names'
import * as calls from '@/runtime/phone/calls'
import { store } from '@/store/fields'
import { questions } from '../../../server/features/services/help/questions'
import { rules } from '../../../server/features/services/rules/rules'
import { startPhone, type Phone } from '../../../test/phone'

/**
 * Mocked, so that nothing is dialled. The spy on the QR code below has no behaviour of its own and
 * lets the drawing go on.
 */
const callPhone = vi.spyOn(calls, 'callPhone').mockReturnValue()
const drawQrCode = vi.spyOn(qrCode, 'drawQrCode')

/**
 * Returns once the first answers are in. A test that has to hold back one of those must start the
 * phone itself, since the hold has to come before the opening.
 */
async function opened(name: RouteName, as = '1005') {
  const phone = await startPhone({ as })
  phone.open(name)
  await phone.idle()
  return phone
}
/**
 * The data of the latest request; it throws if the operation was not asked for at all.
 */
const last = (phone: Phone, operation: Parameters<Phone['requests']>[0]) => phone.requests(operation).at(-1)!.data

test('a score below zero is shown, and its records come along without another request', async () => {
  const phone = await opened('creditScore', '1006')
  await phone.sees('-6\n我的信用分')
  await phone.tap('点击查看详情')
  await phone.sees(/-5分[^]*虚假房源\n差评/)
  expect(phone.requests('getPersonalCredit')).toHaveLength(1)
})

test('groups of rules open under the search text, and every vote counts however fast it comes', async () => {
  const phone = await opened('roule')
  await phone.type('你想要的这里都有', '换锁')
  await phone.search('你想要的这里都有')
  await phone.misses('客源规则')
  for (const title of ['房源规则', '维护与钥匙']) await phone.tap(title)
  await phone.sees('钥匙借还规定')
  // The search text goes along when a group is opened, so a rule in it that does not match stays
  // out.
  expect(phone.text).not.toContain('精选好房评定')

  const rule = rules.find(({ title }) => title === '钥匙借还规定')!
  // Copied before the taps, because `rule` is the server's own object and its counts change during
  // the test.
  const { readNum, haveHelp } = rule
  await phone.tap(rule.title)
  // Opening a rule counts as a view, hence one more than before.
  await phone.sees(`浏览量: ${readNum + 1}次`)
  const release = phone.hold('updateRuleInfoHelp')
  // While the answers are held the label keeps the old count, so the same text can be tapped three
  // times. All three votes must arrive, not just the first.
  for (let taps = 0; taps < 3; taps++) await phone.tap(`有帮助(${haveHelp})`)
  release()
  await phone.sees(`有帮助(${haveHelp + 3})`)
  expect(rule.haveHelp).toBe(haveHelp + 3)
})

test('a vote that comes before the rule’s text counts', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, haveHelp } = rules.find(({ info }) => info !== undefined)!
  const release = phone.hold('getRuleInfo')
  phone.open('rouleDetail', { id })
  // Until the text comes the screen counts from 0, so the vote shows 1. The count that comes with
  // the text must then include the vote: from 7 it has to become 8, neither 7 nor 1.
  await phone.tap('有帮助(0)')
  await phone.sees('有帮助(1)')
  release()
  await phone.sees(`有帮助(${haveHelp + 1})`)
})

test('a group that the search box is left for opens, and stays open', async () => {
  const phone = await opened('roule')
  await phone.type('你想要的这里都有', '考勤')
  // A finger that taps elsewhere takes the focus from the box first. The event is sent by hand so
  // that whatever it sets off is under way when the group is tapped.
  document.querySelector('.search-row input')!.dispatchEvent(new Event('blur'))
  await phone.tap('人事制度')
  await phone.idle()
  expect(phone.text).toContain('与休假')
  expect(phone.text).not.toContain('房源规则')
})

test('a search of the rules that fails says so, and leaves the tree open', async () => {
  const phone = await opened('roule')
  await phone.tap('房源规则')
  await phone.sees('录入与验真')
  // Refused only now, when the group is already open, so the message must appear beside the loaded
  // rules instead of replacing them.
  phone.refuse('getRuleList', '系统维护中')
  await phone.tap('搜索')
  await phone.sees('系统维护中')
  expect(phone.text).toContain('录入与验真')
})

test('the help search marks every occurrence as text, and has a face for nothing found and for an emptied box', async () => {
  const phone = await opened('searchHelpe')
  const marks = () => [...document.querySelectorAll('mark')].map(({ textContent }) => textContent)
  // Holds markup and two brackets. The tags must be seen as plain text, and the bracket, which has
  // a meaning in a regular expression, must be found literally.
  phone.answerWith('getAssistantAskAForAgent', [{ id: 1, ask: '<b>(甲)</b>,(乙)?' }])
  await phone.type('搜索[问题]', ' ( ')
  await phone.sees('<b>')
  // The spaces typed around the bracket do not count for the match.
  expect(marks()).toEqual(['(', '('])
  await phone.type('搜索[问题]', '')
  expect([marks(), phone.text.includes('(乙)?')]).toEqual([[], true])

  // Ends the prepared answer, so the server searches its own questions again.
  phone.mend('getAssistantAskAForAgent')
  await phone.type('搜索[问题]', '火星')
  await phone.sees('没有找到“火星”的相关问题')
  await phone.type('搜索[问题]', '')
  await phone.sees('热门')
  expect(phone.text).not.toMatch(/热搜榜|搜索历史/)
})

test('an answer takes one vote that worked, and then stands in the history until that is cleared', async () => {
  const phone = await opened('littleHelpe')
  for (const text of ['商城', '订单可以撤销吗？']) await phone.tap(text)
  // A vote that failed must not use up the single one that is allowed; the next tap still counts.
  phone.fail('updateHelp')
  await phone.tap('有帮助')
  await phone.idle()
  phone.mend('updateHelp')
  await phone.tap('没帮助')
  await phone.sees('已收到您的反馈，谢谢！')
  await phone.tap('没帮助')
  // The second message differs from the first only in its ending. The server's count of 1 below
  // shows that this tap was not added.
  await phone.sees('已收到您的反馈，谢谢!!!')
  expect(questions.find(({ ask }) => ask === '订单可以撤销吗？')!.noHelp).toBe(1)

  phone.open('searchHelpe')
  await phone.sees(/清空全部\n订单可以撤销吗？/)
  await phone.tap('清空全部')
  await phone.sees('暂无搜索记录')
})

test('the album’s search holds for other tabs until it is cleared, and a group without a list keeps its title', async () => {
  const phone = await opened('albumAgent')
  // Moves the list on before the search, which has to begin again at page 1.
  await phone.scrollToEnd()
  await phone.type('搜索相册', '签约')
  await phone.search('搜索相册')
  await phone.sees('啊哦!什么也没有')
  await phone.tap('培训')
  await phone.sees('签约实务课')
  expect(last(phone, 'getPhotoList')).toMatchObject({ index: '1', category: '2', searchName: '签约', date: '' })

  // The JSON text breaks off and cannot be parsed; the group must still appear by its title.
  phone.answerWith('getPhotoList', { list: [{ date: '2026-05-01', title: '坏掉的', url: '{"url":' }] })
  await phone.type('搜索相册', '')
  await phone.sees('【2026-05-01】坏掉的')
  expect(last(phone, 'getPhotoList').searchName).toBe('')

  // What was typed counts for another tab, searched for or not.
  await phone.type('搜索相册', '年会')
  await phone.tap('团建')
  await phone.idle()
  expect(last(phone, 'getPhotoList').searchName).toBe('年会')
})

test('cancelling an account leads to the service desk, and asks the server nothing', async () => {
  const phone = await opened('killAppNumber')
  // Only what is sent from here on is looked at, leaving out the chat's own traffic.
  const before = phone.sent.length
  await phone.tap('申请注销')
  await phone.tap('拨打电话')
  expect(callPhone).toHaveBeenCalledWith('02885001000')
  expect(phone.sent.slice(before).filter(({ path }) => !path.startsWith('/chat'))).toEqual([])
})

test('the promotion codes hold the employee, the part-time poster his encrypted account', async () => {
  // The text put into the latest code, read from the call and not from the picture.
  const drawn = () => drawQrCode.mock.lastCall![0]
  const phone = await opened('generalize')
  expect(drawn()).toMatch(/\/korvaneDownload\?id=2006$/)
  await phone.tap('下载Domvio经纪人')
  await phone.idle()
  expect(drawn()).toMatch(/\/agentDowload\/\?id=2006$/)
  phone.open('parttimePromote')
  await phone.sees('138****1005')
  await phone.idle()
  expect(decrypt(drawn())).toBe(String(store.profile.userId))
})

test('one search restarts both lists of part-timers; a remark outlasts a lost connection', async () => {
  const phone = await opened('parttimeList')
  // Scrolled on first, so that `index` being '1' shows a fresh start.
  await phone.scrollToEnd()
  await phone.type('请输入手机号/姓名进行搜索', '保安')
  await phone.misses('未备注')
  // Both lists are asked, though only one is in view, and the text goes out under two field names.
  for (const operation of ['queryByEmployeeId', 'getFreeEmployeeList'] as const)
    expect(last(phone, operation)).toMatchObject({ vague: '保安', searchText: '保安', index: '1', pageSize: '10' })

  await phone.tap('（小区保安)', 0)
  // Seven characters are typed and six remain, as the remark expected below shows.
  await phone.type('更改备注', '东门保安队长啊')
  phone.fail('updataByEmployeeId')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('updataByEmployeeId')
  await phone.tap('提交')
  await phone.sees('（东门保安队长)')

  await phone.tap('（东门保安队长)')
  await phone.type('更改备注', '西门保安')
  // Not mended afterwards: the new remark has to show although the answer to saving it was lost.
  phone.lose('updataByEmployeeId')
  await phone.tap('提交')
  await phone.sees('（西门保安)')
})

test('the late answer to one remark leaves the next one open', async () => {
  const phone = await opened('parttimeList')
  const release = phone.hold('updataByEmployeeId')
  await phone.tap('（未备注)', 0)
  await phone.tap('提交')
  // Out from under the mask, then out of the dialog.
  for (let times = 0; times < 2; times++) phone.back()
  await phone.tap('（未备注)', 1)
  await phone.type('更改备注', '物业经理')
  release()
  await phone.sees('设置成功')
  await phone.idle()
  // The success of the first remark must neither close the second dialog nor empty it.
  expect(phone.text).toContain('物业经理')
})

test('a star outside the range is not sent, and what the server refuses is told', async () => {
  const phone = await opened('parttimeList')
  await phone.tap('我的自由经纪人')
  // The first three are stopped on the phone. '2.5' lies within its range and is sent, but the
  // server refuses it with a text of its own; only '5' is accepted.
  for (const [star, text] of [
    ['0', '请输入0-5星级'],
    ['6', '请输入0-5星级'],
    ['五', '请输入0-5星级'],
    ['2.5', '星级须为1至5的整数'],
    ['5', '——5星自由经纪人'],
  ] as const) {
    await phone.tap('（修改星级)', 0)
    await phone.type('更改星级', star)
    await phone.tap('提交')
    await phone.sees(text)
  }
  expect(phone.requests('updateStarById').map(({ data }) => data.star)).toEqual(['2.5', '5'])
})

test('copying the invitation leaves its panel open', async () => {
  const phone = await opened('parttimeList')
  await phone.tap('去邀请')
  await phone.tap('复制链接')
  await phone.sees('复制成功')
  expect(await navigator.clipboard.readText()).toMatch(/\/korvaneDownload$/)
  // True means that something open took the step back: the panel was still there, and the screen
  // beneath stays.
  expect(phone.back()).toBe(true)
  expect(phone.screen).toBe('/pages/parttime/parttimeList')
})

test('once an app has taken the invitation, a hint tells what to do with it, until nobody wants to see it any more', async () => {
  const taken = vi.fn(() => Promise.resolve())
  // Set on the object itself and configurable, so that it can be deleted again when the test ends,
  // even after a failure.
  Object.defineProperty(navigator, 'share', { value: taken, configurable: true })
  onTestFinished(() => void Reflect.deleteProperty(navigator, 'share'))
  const phone = await opened('parttimeList')
  async function invite() {
    await phone.tap('去邀请')
    await phone.tap('微信')
    await phone.idle()
  }
  // This is how a share sheet reports that the user closed it. Nothing was shared, so no hint may
  // appear.
  taken.mockRejectedValueOnce(new DOMException('', 'AbortError'))
  await invite()
  expect(phone.text).not.toContain('分享成功')
  // The first answer closes the hint for this time only, the second for good.
  for (const answer of ['知道了', '不再提示']) {
    await invite()
    await phone.sees(/分享成功\n[^\n]*korvaneDownload/)
    await phone.tap(answer)
    await phone.misses('分享成功')
  }
  await invite()
  // One broken off, two with a hint and one without: the hint is gone, the sharing is not.
  expect(taken).toHaveBeenCalledTimes(4)
  expect(phone.text).not.toContain('分享成功')
})

test('the application for the role holds the pictures in sight that the server has, and a refusal ends it', async () => {
  const phone = await opened('babyMom')
  const photo = (name: string) => new File(['x'], `${name}.png`, { type: 'image/png' })
  await phone.tap('提交申请')
  await phone.sees('请上传图片')

  let id = 0
  // The uploads get the ids 1 to 4, and the fourth fails the way `fetch` does without a
  // connection.
  phone.answer('/system/file/uploadFile', async () =>
    ++id === 4 ? Promise.reject(new TypeError()) : Response.json({ responseCode: 200, data: { id, url: `${id}.png` } }),
  )
  await phone.pick('选择图片', ['a', 'b', 'c', 'd'].map(photo))
  await phone.sees('上传失败，请稍后重试')
  // Place 1 is the second picture, so id 2 goes. Ids 1 and 3 remain, with the failed picture that
  // blocks the application.
  await phone.tap('删除', 1)
  await phone.tap('确定')
  await phone.tap('提交申请')
  await phone.sees('有图片未上传成功，请重试或删除')
  phone.back()
  await phone.tap('继续填写')
  // The failed picture is removed, and the rest can be sent: [1, 3], without the deleted id 2.
  for (const text of ['删除', '确定', '提交申请']) await phone.tap(text)
  await phone.sees('图片已失效，请重新上传')
  expect(last(phone, 'babyMomApply').pictureList).toEqual([1, 3])
  await phone.misses('证明材料')
})

test('a holder loses the role only after the question, and stays in the list when the server says no', async () => {
  const phone = await opened('daddyManagement', '1000')
  // Counts the holders by their buttons; splitting a text at n places gives n + 1 pieces.
  const count = () => phone.text.split('取消角色').length - 1
  const before = count()
  async function remove(answer: string) {
    await phone.tap('取消角色')
    await phone.tap(answer)
    await phone.idle()
    // How many have gone since the start, not since the last call.
    return before - count()
  }
  expect(await remove('取消')).toBe(0)
  phone.refuse('removeBabyMom', '系统维护中')
  expect(await remove('确定')).toBe(0)
  await phone.sees('系统维护中')
  phone.mend('removeBabyMom')
  expect(await remove('确定')).toBe(1)
})
