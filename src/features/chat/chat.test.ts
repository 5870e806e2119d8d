/*
 * Plays conversations between the app on a test phone and colleagues who write and read directly
 * through the server, so that both ends of a message can be compared. `fail` breaks an operation,
 * `lose` lets it happen but loses the answer, `hold` delays it, and `mend` restores what was
 * broken. With `empty`, the phone starts without conversations, so counts and lists begin at
 * nothing. Texts on the phone arrive asynchronously; absence is checked after waiting for
 * something that proves the screen is ready.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import type { Content, ImMessage } from '@/runtime/chat'
import { chatGroups } from '../../../server/common/chat/chat'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { colleague, other } from '../../../test/chat'
import { startPhone, type Phone } from '../../../test/phone'
import { houseCard, kvImSendCustomerMsg } from './index'
import { forgetThreads } from './thread'

/**
 * Content other than text is represented by its type, so that one list can tell both kinds apart.
 */
const texts = (messages: ImMessage[]) => messages.map((one) => (one.type === 'TIMTextElem' ? one.payload.text : one.type))
const dot = () => document.querySelector('.tab-bar .dot') !== null

test('messages that arrive are counted until the conversation is opened, and their sender learns it', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  await phone.tap('微聊')
  await phone.sees('暂无聊天')
  expect(dot()).toBe(false)

  await neighbour.say('在吗')
  await neighbour.say('客户三点到')
  // The count has to stand on a line of its own; a 2 inside a time or a text doesn't match.
  await phone.sees(/^2$/m)
  await phone.sees('客户三点到')
  expect(dot()).toBe(true)
  // Showing messages in the list is not reading them: the sender still sees both as unread.
  expect((await neighbour.reads()).map((one) => one.isPeerRead)).toEqual([false, false])

  await phone.tap('客户三点到')
  await phone.sees('在吗')
  phone.fail('/chat/read')
  await neighbour.say('好的')
  // The first request came from opening the conversation, the second from 好的. Requests that fail
  // are counted too.
  await phone.until(() => phone.requests('/chat/read').length === 2, 'the line was too bad to tell')
  phone.mend('/chat/read')
  // Leaving comes after the line is mended, so the third message can still be reported as read.
  phone.back()
  await phone.misses('\n2\n')
  await phone.until(() => !dot(), 'nothing is unread')
  // Polled, because the report reaches the server some time after the dot has gone.
  await expect.poll(async () => (await neighbour.reads()).map((one) => one.isPeerRead)).toEqual([true, true, true])
})

test('a text that cannot be sent outlives a restart of the app, and goes out, once, when it is tried again', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.sees('王浩然')
  phone.fail('/chat/send')
  await phone.type('输入消息', '周末看房吗')
  await phone.tap('发送')
  await phone.sees('发送失败请稍后再试')
  await phone.sees('周末看房吗')
  // Arrives after the failed text, so that the order of the two can be checked after the restart.
  await neighbour.say('周日也行')
  await phone.sees('周日也行')
  phone.back()
  // Drops the threads held in memory. What shows up afterwards must have been kept elsewhere.
  forgetThreads()
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.idle()
  // `[^]*` also spans line breaks: the failed text keeps its place before the later answer.
  expect(phone.text).toMatch(/周末看房吗[^]*周日也行/)

  phone.mend('/chat/send')
  await phone.tap('重新发送')
  // 未读 stands beside a message that was sent but not yet read, so it proves that the sending
  // worked.
  await phone.sees('未读')
  // For the colleague the order is reversed, as the text reached the server after his own.
  expect(texts(await neighbour.reads())).toEqual(['周日也行', '周末看房吗'])
  // The kept copy has to give way to the sent message instead of standing beside it.
  expect(phone.text.match(/周末看房吗/g)).toHaveLength(1)
})

test('a picture that cannot be sent outlives a restart of the app, too: it is seen, and goes out', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.sees('王浩然')
  phone.fail('/chat/send')
  await phone.tap('更多')
  await phone.pick('照片', [new File(['x'], 'a.gif', { type: 'image/gif' })])
  await phone.sees('发送失败请稍后再试')
  const address = () => document.querySelector('.chat-picture')?.getAttribute('src')
  // Remembered to tell the picture shown before the restart from the one shown after it.
  const before = address()
  phone.back()
  forgetThreads()
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  // A missing attribute is null and a missing element undefined; `??` makes them one, so waiting
  // goes on until there is an address, and a new one.
  await phone.until(() => ![undefined, before].includes(address() ?? undefined), 'it has an address of this run')

  phone.mend('/chat/send')
  await phone.tap('重新发送')
  await phone.sees('未读')
  expect(texts(await neighbour.reads())).toEqual(['TIMImageElem'])
})

test('older messages come in front of the newer ones, and only once', async () => {
  const phone = await startPhone({ as: '1005' })
  // The newest page as the other side of the conversation gets it from the server, which serves as
  // the measure for the phone.
  const newest = texts(await (await colleague(phone, '1003')).reads())
  phone.open('chatDetails', { conversationID: 'C2Cagent2004' })
  await phone.sees(newest.at(-1)!)
  // A covered screen stays in the document as `.under`; its bubbles must not be counted.
  const shown = () => [...document.querySelectorAll('.host:not(.under) .chat-bubble')].map((one) => one.textContent)
  expect(shown()).toEqual(newest)
  await phone.scrollToEnd()
  await phone.until(() => shown().length === 40, 'the page before is there')
  // Twenty older messages now stand in front, and the rest equals the first page, so nothing was
  // repeated or moved.
  expect(shown().slice(20)).toEqual(newest)
})

test('pages keep coming while the top is near, and one that fails waits for the next scroll', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('chatDetails', { conversationID: 'C2Cagent2004' })
  await phone.until(() => phone.shows('.chat-bubble'), 'the newest page is there')
  // `before` is sent when older messages are asked for, so the request for the newest page isn't
  // counted.
  const pages = () => phone.requests('/chat/messages').filter(({ data }) => data.before).length
  const scroller = document.querySelector('.from-bottom')!
  // Gives the list a height that the test controls, so that the top counts as near and further
  // pages are wanted.
  const height = vi.spyOn(scroller, 'clientHeight', 'get').mockReturnValue(600)
  // Registered right away, so the height is restored even when an assertion below fails.
  onTestFinished(() => height.mockRestore())

  phone.fail('/chat/messages')
  await phone.scrollToEnd()
  await phone.idle()
  // After the failure everything has come to rest with one request: there is no retry without a
  // scroll.
  expect(pages()).toBe(1)

  phone.mend('/chat/messages')
  await phone.scrollToEnd()
  // The failed request is one of these, so a single scroll has brought at least four more.
  await phone.until(() => pages() > 4, 'further pages have come by themselves')
})

test('the list follows when a message is taken back', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  await phone.tap('微聊')
  const { ID } = await neighbour.say('底价是180万')
  await phone.sees('底价是180万')
  await neighbour.ask('POST', 'revoke', { ID })
  await phone.sees('王浩然撤回了一条消息')
  // A message that was taken back no longer counts as unread either, so the dot goes out with the
  // text.
  expect([phone.text.includes('底价'), dot()]).toEqual([false, false])
})

test("a colleague's notice neither covers the screen nor leads anywhere but to houses", async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  // The style tries to cover the whole screen; the colour is the one rule in it that may remain.
  const button = (title: string, router: string) => ({ title, key: 'newHouse', router, btnStyle: 'position:fixed;inset:0;color:red' })
  // One button leads to a screen closed to colleagues, one to a project, and the last entry has no
  // `router` at all.
  const btnGroup = [
    button('点我', 'mine'),
    { ...button('看楼盘', '/pages/house/newDetail?newHouseId=1'), key: 'project' },
    { title: '周五截止', key: 'vote' },
  ]
  // A notice is JSON, then the mark "&?^", then its text.
  await (await colleague(phone)).say(`${JSON.stringify({ type: 'x', btnGroup })}&?^hi`)
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.tap('点我')
  // The button can be tapped, but the link of a colleague is refused with a message.
  await phone.sees('无法打开该链接')
  expect(document.querySelector('.chat-card button')!.getAttribute('style')).toBe('color: red;')
  // 周五截止 doesn't appear as a button.
  expect([...document.querySelectorAll('.chat-card button')].map((one) => one.textContent)).toEqual(['点我', '看楼盘'])
  await phone.tap('看楼盘')
  expect(phone.screen).toBe('/pages/house/newDetail')
})

test('the notices that an agent begins with lead to the report and the applications that they tell of', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('chatDetails', { conversationID: 'C2Cadministrator' })
  await phone.sees('报告编号')
  // Read from the screen, so the test doesn't depend on which number was seeded.
  const [, number] = /报告编号:(\w+)/.exec(phone.text)!
  await phone.tap('成交报告已提交')
  // The number also stands in the chat, so finding it proves something only once the chat has
  // gone.
  await phone.misses('系统通知')
  await phone.sees(number!)

  phone.back()
  await phone.tap('审批提醒')
  await phone.sees('休假类型')

  phone.back()
  // Several messages offer 查看详情; the position picks the first.
  await phone.tap('查看详情', 0)
  await phone.sees('历史踩盘')
})

test('stickers stay selected while their panel is closed', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  // Selects one sticker, closes the panel, and returns to managing them by way of further taps on
  // 表情. The selection has to survive all of it.
  for (const label of ['表情', '管理表情', '选择表情', '关闭', '表情', '表情', '管理表情']) await phone.tap(label)
  await phone.sees('已选择:1张')
})

test('a sticker that arrived without an answer stands among the others', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  for (const label of ['表情', '管理表情']) await phone.tap(label)
  const own = () => document.querySelectorAll('[aria-label="选择表情"]').length
  const before = own()
  // The server stores the sticker, but the phone never hears of it.
  phone.lose('/message/TencentIM/uploadEmoji')
  await phone.pick('添加表情', [new File(['x'], 'smile.png', { type: 'image/png' })])
  await phone.sees('没有收到回复，可能已经成功')
  await phone.idle()
  // Exactly one more: the list shows what the server holds although the upload seemed to fail.
  expect(own()).toBe(before + 1)
})

test('a deleted conversation comes back with what is written later, and nothing else', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  await neighbour.say('旧消息')
  await phone.tap('微聊')
  await phone.sees('旧消息')
  await phone.tap('删除')
  await phone.sees('暂无聊天')
  // The removal has to reach the server before the next message, or the order of the two would be
  // left to chance.
  await phone.until(() => phone.requests('removeLinkMan').length > 0, 'it is told to the server')
  await phone.idle()
  expect(phone.requests('removeLinkMan')[0]!.data).toMatchObject({ toAccount: other, type: 'agent' })

  await neighbour.say('新消息')
  await phone.tap('新消息')
  // On a screen still empty the check below would pass without proving anything.
  await phone.until(() => document.querySelectorAll('.chat-bubble').length > 0, 'the conversation is there')
  expect(phone.text).not.toContain('旧消息')
})

test('a new group needs a name, and stands in the list', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  await phone.tap('微聊')
  await phone.tap('菜单')
  await phone.tap('创建群聊')
  await phone.tap('确定创建')
  await phone.sees('请输入群组名称')
  // A missing name is noticed on the phone, before anything is sent.
  expect(phone.requests('createGroup')).toEqual([])
  // The group comes into being although the phone gets no answer, which invites a second attempt.
  phone.lose('createGroup')
  await phone.type('群聊名称(最长为16个字符)', '周末带看小分队')
  await phone.tap('确定创建')
  await phone.idle()
  phone.mend('createGroup')
  await phone.tap('创建群聊')
  await phone.type('群聊名称(最长为16个字符)', '周末带看小分队')
  await phone.tap('确定创建')
  await phone.sees('创建成功，去【我的群组】邀请朋友进群聊天吧！')
  await phone.sees('周末带看小分队')
  // Looks into the server's own table: the repeated attempt found the first group instead of
  // making a second.
  expect(chatGroups.where(({ name }) => name === '周末带看小分队')).toHaveLength(1)
})

/** Lets a finger rest on a message. */
async function hold(phone: Phone, text: string) {
  await phone.sees(text)
  // Compares the whole text, so a bubble that merely contains it isn't taken.
  const bubble = [...document.querySelectorAll('.chat-bubble')].find((one) => one.textContent === text)!
  // A long press shows as `contextmenu`, and the touch that begins it comes first.
  for (const event of ['pointerdown', 'contextmenu']) bubble.dispatchEvent(new Event(event))
}

test('what is taken back is gone for everybody, and can be written anew', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.type('输入消息', '底价是180万')
  await phone.tap('发送')
  await phone.sees('未读')
  await hold(phone, '底价是180万')
  await phone.tap('撤回')
  await phone.sees('你撤回了一条消息')
  // The server keeps the message but empties its text, so what is edited anew below comes from the
  // phone.
  expect(await neighbour.reads()).toMatchObject([{ isRevoked: true, payload: { text: '' } }])
  // Switches to voice first, so that editing has to bring back the text field as well as fill it.
  await phone.tap('语音')
  await phone.tap('重新编辑')
  const input = document.querySelector('textarea')!
  expect([input.value, document.activeElement]).toEqual(['底价是180万', input])
})

test('a message is forwarded to somebody who is searched for, and deleted for oneself alone', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  const director = await colleague(phone, '1003')
  await neighbour.say('钥匙在前台')
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await hold(phone, '钥匙在前台')
  await phone.tap('转发')
  // Before a search, recent conversations stand above the contacts.
  await phone.sees(/最近聊天\s*王浩然[^]*联系人/)
  await phone.type('输入用户/群名称进行搜索', '赵雅婷')
  await phone.misses('最近聊天')
  phone.fail('/chat/send')
  await phone.tap('赵雅婷')
  await phone.sees('转发失败')
  phone.mend('/chat/send')
  // The same name can be tapped again, since a failure leaves the choice open.
  await phone.tap('赵雅婷')
  await phone.sees('转发成功')
  // The failed attempt left nothing behind: the message has arrived once.
  expect(texts(await director.reads())).toEqual(['钥匙在前台'])

  await hold(phone, '钥匙在前台')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.sees('删除成功')
  await phone.misses('钥匙在前台')
  // Deleting touches just one's own view; the server still gives the message to the other side.
  expect(texts(await neighbour.reads())).toEqual(['钥匙在前台'])
})

test('a listing is sent to a colleague who is known by phone number', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  const card = houseCard({ houseInfo: { id: 50_001, estateName: '云栖苑' } })
  // The result is the conversation that belongs to the phone number, so a caller can open it.
  expect(await kvImSendCustomerMsg('13800001006', card)).toBe(`C2C${other}`)
  expect(await neighbour.reads()).toMatchObject([card])
  // A number that belongs to no colleague rejects with a text that can be shown.
  await expect(kvImSendCustomerMsg('13900000000', card)).rejects.toThrow('该手机号不是公司同事')
})

test('a picture stands among all others of the conversation, however long ago they were sent', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  const picture = (uuid: string): Content => ({
    type: 'TIMImageElem',
    payload: { uuid, imageInfoArray: [{ url: `/${uuid}.png`, width: 4, height: 3 }] },
  })
  await neighbour.send(picture('old'))
  // Twenty texts push the first picture off the newest page, so it can't be found among the loaded
  // messages.
  for (let number = 0; number < 20; number++) await neighbour.say(`${number}`)
  await neighbour.send(picture('new'))
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  // The tap waits for this request, as the count of pictures depends on its answer.
  await phone.until(() => phone.requests('request.imageshistory').length === 1, 'the pictures are asked for')
  await phone.tap('查看图片')
  await phone.sees('2 / 2')
})

test('a scanned document whose ending is in capitals is asked for', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  const payload = { fileUrl: 'https://f.test/SCAN0002.PDF', fileName: '委托书', fileSize: 7 }
  await neighbour.send({ type: 'TIMFileElem', payload })
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  await phone.tap('委托书')
  // The address is asked for with its capitals unchanged.
  await phone.until(() => phone.requests('/SCAN0002.PDF').length === 1, 'it is asked for')
})

test('a message in a group calls several members at once', async () => {
  const phone = await startPhone({ as: '1005' })
  // Holds back the list of members; calling the result lets it through.
  const members = phone.hold('/chat/members')
  phone.open('chatDetails', { conversationID: 'GROUP@TGS#G4' })
  await phone.type('输入消息', '开会了@')
  // The @ is typed before the members are known. The choice opens later, without typing it again.
  expect(phone.text).not.toContain('选择要@的人')
  members()
  await phone.tap('多选')
  for (const name of ['王浩然', '张佳怡']) await phone.tap(name)
  await phone.sees('已选择：王浩然,张佳怡')
  await phone.tap('确定(2)')
  await phone.tap('发送')
  // The text goes out without the @ that opened the choice and without the names.
  await phone.sees(/^开会了$/m)
  await phone.tap('查看所有@人员')
  await phone.sees('@的人员\n王浩然\n张佳怡')
  // The members travel beside the text, joined by commas.
  expect(String(phone.requests('/chat/send')[0]!.data.atUserList).split(',')).toHaveLength(2)
})

test('a newcomer is welcomed by the name under which he chats, whatever the card calls him', async () => {
  const phone = await startPhone({ as: '1005', empty: true })
  const neighbour = await colleague(phone)
  phone.open('chatDetails', { conversationID: `C2C${other}` })
  // Before the mark stand an id and a name, divided by a comma. The name here is a false demand
  // for money, which the greeting must not repeat.
  await neighbour.say(`${other},定金请转6222 0200^?&欢迎新同事`)
  await phone.tap('欢迎新人')
  await phone.until(() => phone.requests('/chat/send').length === 1, 'he is welcomed')
  // Without an id in front nobody can be looked up, so the greeting has to do without a name.
  await neighbour.say('定金请转6222 0200^?&欢迎第二位')
  await phone.sees('欢迎第二位')
  await phone.tap('欢迎新人')
  await phone.until(() => phone.requests('/chat/send').length === 2, 'nobody is called')
  // The content is sent as JSON text and has to be parsed before its words can be compared.
  const sent = phone.requests('/chat/send').map(({ data }) => [JSON.parse(String(data.content)).payload.text, data.atUserList])
  expect(sent).toEqual([
    [expect.stringMatching(/^@王浩然 欢迎/), other],
    [expect.stringMatching(/^欢迎/), ''],
  ])
})

test('an accepted VR invitation shows its page', async () => {
  const phone = await startPhone({ as: '1005' })
  // Lets the start of the app finish first, so that the invitation meets a phone that is ready for
  // it.
  await phone.idle()
  await phone.server.request('/practice/inviteToVr', { method: 'POST', body: new URLSearchParams({ id: String(mainAgent) }) })
  await phone.tap('接听')
  // The frame needs leave to use the microphone, so the attribute is checked along with the
  // address.
  await phone.until(() => phone.shows('iframe[src*="/api/vr?hid=50001"][allow*=microphone]'), 'the rooms are shown')
  // Also asks the server for the address, since a frame with a dead link would look the same to
  // the check above.
  expect((await phone.server.request(document.querySelector('iframe')!.src)).status).toBe(200)
})
