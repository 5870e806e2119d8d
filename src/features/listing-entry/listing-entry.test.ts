/*
 * Drives the screens on a simulated phone and compares what they show with the records of a server
 * that runs in the same process, which the tests read and even change directly. Each test starts
 * its own phone, puts one endpoint out of order, acts, mends it and acts again. `fail` keeps a
 * request from arriving, `lose` lets it arrive but drops the answer, and `refuse` has it answered
 * with a no. The central question is whether a second try stores something twice, or not at all.
 */
import { describe, expect, test } from 'vitest'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { store } from '@/store/fields'
import { session } from '@/store/session'
import { applications } from '../../../server/common/approvals/applications'
import { vrTasks } from '../../../server/common/records/keys'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { certificatesOf } from '../../../server/features/listing/listing-certificates'
import { followsOf, mediaOf } from '../../../server/features/listing/listing-records'
import { bookShooting, finishShooting } from '../../../server/features/viewings/vr-work'
import { colleague } from '../../../test/ask'
import { ownListing } from '../../../test/listing-samples'
import { startPhone, type Phone } from '../../../test/phone'
import { savingBargain, savingHouseFollow } from './house-follow'

let phone: Phone
/**
 * Fills the shared `phone`, so a test has to await this before it touches `phone` or looks for
 * samples of the signed-in agent.
 */
const start = async (as = '1005') => (phone = await startPhone({ as }))
/**
 * The bytes of the file are just its name, which is enough to tell the pictures apart.
 */
const photo = (name: string) => new File([name], name, { type: 'image/gif' })

// The colleague's row has the same content, so only the comparison of `employeeName` in `traces`
// keeps it from passing for the agent's own.
test('what a colleague wrote just before is no answer to a follow-up in the same words', async () => {
  await start()
  const { id: houseId } = ownListing('出售')
  const words = { houseId, content: '联系不上业主' }
  // One writer serves both tries. A second one with a new form object would know nothing of the
  // first try.
  const write = savingHouseFollow(() => words, {})
  await (await colleague(phone.server, '1004')).ask('addHouseFollow', words)
  phone.fail('addHouseFollow')
  await expect(write()).rejects.toThrow()
  phone.mend('addHouseFollow')
  await write()
  // Two equal rows prove that the second try was really sent; had the colleague's row been taken
  // for its trace, there would be only one.
  expect(followsOf(houseId).slice(0, 2)).toMatchObject([words, words])
})

// The prices 180 and 18 are chosen because one is part of the other as text. The follow-up on 180
// yields the whole number 180, which doesn't equal 18, so the second price is sent; a plain text
// search would have taken it for stored.
test('a bargain that arrived without an answer is noted once, and the next price is another one', async () => {
  await start()
  const { id: houseId } = ownListing('出售')
  const noted = followsOf(houseId).length
  let price = 180
  // The callback reads `price` at each call, so assigning 18 further down changes what the same
  // writer sends.
  const bargain = savingBargain(() => ({ houseId, price }), {})
  phone.lose('saveFollowRecordAndAddDepositRecord')
  await expect(bargain()).rejects.toThrow()
  phone.mend('saveFollowRecordAndAddDepositRecord')
  await bargain()
  expect(followsOf(houseId)).toHaveLength(noted + 1)
  price = 18
  await bargain()
  expect(followsOf(houseId)).toHaveLength(noted + 2)
})

describe('papers', () => {
  async function add(section: string, name: string) {
    await phone.tap(`添加${section}`)
    await phone.pick('相册', [photo(name)])
  }

  test('are linked by saving, and a completion by hand begins with what the last one had', async () => {
    await start()
    // Without papers of either kind at the start, the counts below come from this test alone.
    const listing = ownListing('出售', ({ id, propertyCertificateUrl }) => !propertyCertificateUrl.length && !certificatesOf(id).length)
    phone.open('uploadCredentials', { id: listing.id })
    await add('不动产证', 'sharp.gif')
    await phone.idle()
    await add('不动产证', 'blurred.gif')
    await phone.tap('手动补全')
    await phone.type('请输入产权证号', '川1号')
    await phone.tap('确认')
    await phone.misses('补全产权信息')
    await add('不动产证', 'blurred-too.gif')
    await phone.tap('手动补全')
    await phone.sees('补全产权信息')
    // The number typed for the previous picture is already filled in for this one.
    expect(phone.text).toContain('川1号')
    await phone.tap('取消')
    await add('产调证明', 'search.gif')
    await phone.idle()
    // Four pictures have been picked by now, yet the listing has no certificate until it is saved.
    expect(certificatesOf(listing.id)).toEqual([])

    // Put on the record behind the screen's back, after it has loaded: saving must add to this
    // list and not replace it with the one that the screen knows.
    listing.propertyCertificateUrl = ['/of-a-colleague.gif']
    phone.lose('request.saveAttachment')
    await phone.tap('保存')
    await phone.sees('没有收到回复')
    // The certificates are the sharp one and the one completed by hand; the cancelled one doesn't
    // count. The other 2 are the colleague's picture and `search.gif`, stored although no answer
    // came.
    expect([certificatesOf(listing.id).length, listing.propertyCertificateUrl.length]).toEqual([2, 2])
    phone.mend('request.saveAttachment')
    // Positions count from 0, so this is the third picture, `search.gif`, after the two
    // certificates. The second save has to take it off the record again and leave the colleague's.
    await phone.tap('删除图片', 2)
    await phone.tap('保存')
    await phone.sees('图片上传成功')
    expect([certificatesOf(listing.id).length, listing.propertyCertificateUrl]).toEqual([2, ['/of-a-colleague.gif']])
  })

  // Papers that can't be read make `loadAttachments` throw. The screen then offers no saving, as
  // that would store an empty list over them.
  test("that are withheld can't be saved over", async () => {
    await start('1006')
    phone.open('uploadCredentials', { id: ownListing('出售', ({ createBy }) => createBy === mainAgent).id })
    await phone.sees('获取备件信息失败')
    expect(phone.text).not.toContain('保存')
  })
})

test('pictures are added, refiled, made the cover and deleted, and each change is seen', async () => {
  await start()
  const listing = ownListing('出售', ({ coverUrl, countRoom, id }) => coverUrl && countRoom > 2 && id % 6 !== 1)
  // Stands for a long press, which opens the menu of a picture. The events don't bubble, so the
  // labelled element itself has to listen for them.
  const press = async (picture: string, action: string) => {
    const tile = document.querySelector(`[aria-label="${picture}"]`)!
    for (const event of ['pointerdown', 'contextmenu']) tile.dispatchEvent(new Event(event))
    await phone.tap(action)
  }
  phone.open('uploadSolids', { id: listing.id })
  await phone.sees('其他(1)')
  await phone.pick('添加书房', [photo('a.gif'), photo('b.gif')])
  await phone.sees('书房(2)')

  // Labels count within a category: once this picture has moved, the other one is 书房1, and that is
  // the one deleted below.
  await press('书房1', '更改分类')
  await phone.tap('餐厅')
  await phone.sees('餐厅(1)')
  await press('餐厅1', '设为封面图')
  await phone.sees('其他(2)')
  expect(listing.coverUrl).toContain('.gif')
  expect(document.querySelector('.survey-cover img')!.getAttribute('src')).toContain('.gif')

  // The refusal has no text of its own, so the screen's own wording appears. The picture must
  // still be there for the second try.
  phone.refuse('deleteServerPhotoFile', '')
  await press('书房1', '删除')
  await phone.tap('确定')
  await phone.sees('删除失败')
  phone.mend('deleteServerPhotoFile')
  await press('书房1', '删除')
  await phone.tap('确定')
  await phone.sees('书房(0)')
})

// The upload was stored and only its answer was lost, so the message may say no more than that it
// is unconfirmed. Choosing 已经有了 leaves one picture; sending it again would make two.
test('a picture without an answer is offered again, and never called missing', async () => {
  await start()
  phone.open('uploadSolids', { id: ownListing('出售', ({ id }) => id % 6 !== 1).id })
  await phone.sees('书房(0)')
  phone.lose('/second/houseResource/uploadHouseImage')
  await phone.pick('添加书房', [photo('a.gif')])
  await phone.sees('1张图片未确认上传成功')
  phone.mend('/second/houseResource/uploadHouseImage')
  await phone.tap('重新上传')
  await phone.tap('已经有了')
  await phone.sees('操作成功！')
  expect(phone.text).toContain('书房(1)')
})

test('only a no drops a picture that didn’t go out', async () => {
  await start()
  phone.open('uploadSolids', { id: ownListing('出售', ({ id }) => id % 6 !== 1).id })
  await phone.sees('书房(0)')
  phone.fail('/second/houseResource/uploadHouseImage')
  await phone.pick('添加书房', [photo('a.gif')])
  await phone.sees('1张图片未确认上传成功')
  phone.mend('/second/houseResource/uploadHouseImage')
  // Leaving the question by the back button is not a no, so the picture is sent again and arrives.
  phone.back()
  await phone.sees('书房(1)')
})

test('whoever is logged out is asked about no picture, and sends none again', async () => {
  await start()
  phone.open('uploadSolids', { id: ownListing('出售', ({ id }) => id % 6 !== 1).id })
  await phone.sees('书房(0)')
  phone.fail('/second/houseResource/uploadHouseImage')
  await phone.pick('添加书房', [photo('a.gif')])
  await phone.sees('1张图片未确认上传成功')
  session.end()
  await phone.idle()
  expect(phone.text).not.toContain('未确认上传成功')
  // The one request is the failed first try, since failed ones are counted too.
  expect(phone.requests('/second/houseResource/uploadHouseImage')).toHaveLength(1)
})

test('a report names its pictures in the order of the list, also after a restart, and waits for its evidence', async () => {
  await start('1006')
  const { id } = ownListing('出售', ({ coverUrl }) => coverUrl)
  phone.open('houseInformNew', { houseId: id })
  await phone.tap('举报类型')
  await phone.tap('图片不实')
  await phone.tapOn('.van-picker__confirm')
  await phone.idle()
  await phone.tap('立即举报')
  await phone.sees('请选择举报项')
  // Chosen as third, then first, while the report must name them as first, then third. Restoring
  // the stack after each choice shows that the selection outlives a restart.
  for (const index of [2, 0]) {
    await phone.tap('举报项')
    await phone.tapOn('.reportable-item', index)
    await phone.tap('确定')
    restoreStack(saveStack())
    await phone.idle()
  }
  // The colon is deliberate: the approval splits its texts at ":", so `reportBody` has to turn
  // this one into a full-width "：".
  await phone.type('请输入举报说明', '10:30 看的房')

  // Holding the upload back keeps the evidence without an id, and a report sent now would lack it.
  const release = phone.hold('/system/file/uploadFile')
  await phone.pick('选择图片', [photo('seen.gif')])
  await phone.until(() => phone.requests('/system/file/uploadFile').length > 0, 'the evidence is on its way')
  await phone.tap('立即举报')
  await phone.sees('举报凭证上传中')
  release()
  await phone.idle()
  const filed = applications.all().length + 1
  // The report arrives but its answer is lost. The next tap must end in success with the number of
  // applications still at `filed`.
  phone.lose('reportFalseHouseResourceApply')
  await phone.tap('立即举报')
  await phone.until(() => applications.all().length === filed, 'the report has arrived')
  await phone.idle()
  await phone.tap('立即举报')
  await phone.sees('提交成功')
  expect(applications.all()).toHaveLength(filed)
  const [first, , third] = mediaOf(id)
  expect(applications.all().at(-1)!.showData).toMatchObject({
    举报类型: `${id}:${first!.id},${third!.id}:2`,
    举报原因: expect.stringMatching(/^10：30 看的房:\d+$/),
  })
})

// A refusal must leave the request open for another try, and a decision is shown on the spot,
// without leaving the screen.
test('a decided status request loses its buttons; one that failed keeps them', async () => {
  await start()
  const waiting = () => document.querySelector('.status-request')!.textContent.includes('待确认')
  phone.open('houseStatusChangeConfirm')
  phone.refuse('houseResourceStatusAgreeOrReject', '')
  await phone.tap('拒绝', 0)
  await phone.sees('操作失败')
  expect(waiting()).toBe(true)
  phone.mend('houseResourceStatusAgreeOrReject')
  await phone.tap('拒绝', 0)
  await phone.until(() => !waiting(), 'it is decided')
  const decided = document.querySelector('.status-request')!
  expect(decided.textContent).toContain('已拒绝')
  expect(decided.querySelector('.card-actions')).toBeNull()
  expect(phone.screen).toContain('houseStatusChangeConfirm')
})

describe('a VR task', () => {
  // Looked up when a test calls it, after `start`, because booking adds to `vrTasks`.
  const unbooked = () => ownListing('出售', ({ id }) => !vrTasks.find(({ houseId }) => houseId === id)).id

  test('is created and cancelled; the password shows only on a tap', async () => {
    await start()
    phone.open('appointVrTask', { houseId: unbooked() })
    await phone.sees('vr1005')
    // Any run of eight digits counts as the password here, so no other may appear on this screen.
    expect(phone.text).not.toMatch(/\d{8}/)
    await phone.tap('您的密码')
    await phone.sees(/您的密码\n\d{8}/)
    await phone.tap('创建任务')
    await phone.tap('取消任务')
    await phone.tap('确定')
    await phone.sees('暂无拍摄任务')
  })

  // The second entry of each row only completes the title; the test itself takes just the button.
  test.each([
    ['立即拍摄', 'of a colleague'],
    ['取消任务', 'of a colleague'],
    ['重新拍摄', 'that he finished himself'],
  ])('%s is refused on a task %s', async (button) => {
    await start('1006')
    const [houseId, now] = [unbooked(), new Date()]
    const task = bookShooting({ houseId }, { by: mainAgent, now })
    // Only this case makes the task the user's own, so that being finished is the sole ground for
    // refusing it. `store.employeeId` is known only after `start`.
    if (button === '重新拍摄') finishShooting(Object.assign(task, { appointEmployeeId: store.employeeId }), now)
    phone.open('appointVrTask', { houseId, empId: mainAgent })
    await phone.tap(button)
    await phone.sees('该任务您不可操作')
    // The screen refuses by itself: neither request may leave the phone.
    expect([...phone.requests('saveVrTask'), ...phone.requests('cancelVrTask')]).toEqual([])
  })
})
