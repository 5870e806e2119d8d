/*
 * Plays the screens on which a viewing is finished, an open house is made and an empty look is
 * added, on a simulated phone with a replaced location. Tests move the phone or withdraw its
 * permission by changing the shared `phonePlace`. Most of them let a request fail, repeat the
 * submit, and then compare the requests with the server's records, to prove that nothing is lost
 * or made twice.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { customerStates } from '@/api/codes/customers'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import * as location from '@/runtime/places/location'
import { notices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { centre } from '../../../../server/common/places/city-plan'
import { customers } from '../../../../server/common/records/customers'
import { takeLooks } from '../../../../server/common/records/viewings'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { emptyLooks } from '../../../../server/features/listing/listing-records'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * Both replacements below read this object when they are called, so an assignment in the middle of
 * a test counts from the next submit on.
 */
const phonePlace = { ...centre, accuracy: 10, access: 'granted' as Awaited<ReturnType<typeof location.locationAccess>> }
vi.spyOn(location, 'locationAccess').mockImplementation(async () => phonePlace.access)
vi.spyOn(location, 'position').mockImplementation(async () => {
  if (phonePlace.access !== 'granted') throw new Error('no position')
  // A copy, so that moving the phone later doesn't change a position that was already handed out.
  return { ...phonePlace }
})
// Tests leave the phone elsewhere or without permission; the next one must start at the centre
// again.
beforeEach(() => void Object.assign(phonePlace, centre, { access: 'granted' }))

const now = new Date('2026-05-20T10:00:00')
const colleague = accounts.storeOwner
/** It begins at the estate where the phone stands. */
const nextDoor = () => takeLooks.all()[0]!

/**
 * Waits for the upload to settle, whether it succeeds or fails, so that the next step meets a
 * finished tile.
 */
async function addPhoto(phone: Phone, button = '选择图片', type = 'image/png') {
  await phone.pick(button, [new File(['x'], 'a', { type })])
  await phone.idle()
}

async function startFinishing() {
  const phone = await startPhone({ as: '1005', now })
  phone.open('lookDetail', { takeLookId: nextDoor().id, status: 1 })
  await phone.tap('完成带看')
  await phone.sees('水印照片')
  return phone
}

async function invite(phone: Phone, employeeNo: string) {
  await phone.tap('关联陪看人')
  await phone.type('请输入陪看人姓名或工号', employeeNo)
  await phone.tap('搜索')
  await phone.idle()
  await phone.tap('选择')
  await phone.idle()
}

/**
 * Goes straight to the server with the colleague's own token, as his phone would. The token tells
 * who scans, and `apId` names the agent whom he accompanies.
 */
async function scan(phone: Phone, employeeNo = '1004') {
  const headers = { token: (await phone.login(employeeNo)).token }
  await phone.server.request(`http://x/api/second/takeLook/saveAccompany?houseId=${nextDoor().houseIds[0]}&apId=${mainAgent}&type=2`, {
    headers,
  })
}

test('the photos are attached first and once, whatever fails on the way', async () => {
  const phone = await startFinishing()
  await phone.tap('提交')
  await phone.sees('请上传水印照片')
  await addPhoto(phone)
  // Only the second photo fails to upload. It blocks the submit until it is deleted, while the
  // first stays.
  phone.fail('/system/file/uploadFile')
  await addPhoto(phone)
  await phone.sees('上传失败，请稍后重试')
  await phone.tap('提交')
  await phone.sees('有图片未上传成功，请重试或删除')
  await phone.tap('删除')
  await phone.tap('确定')

  phone.refuse('employeeAddTakeLookImage', '图片有误')
  await phone.tap('提交')
  await phone.sees('图片有误')
  // The photos go before the finishing request, so a refusal of theirs must keep the viewing open.
  expect(phone.requests('request.employeeEndTakeLook')).toEqual([])

  phone.mend('employeeAddTakeLookImage')
  phone.refuse('request.employeeEndTakeLook', '稍后再试')
  await phone.tap('提交')
  await phone.sees('稍后再试')
  phone.lose('request.employeeEndTakeLook')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('request.employeeEndTakeLook')
  await phone.tap('提交')
  await phone.sees('已完成')

  // Four submits came after the photo was ready, but only the refused attachment and its repeat
  // were sent: ids that were accepted once are left out later.
  expect(phone.requests('employeeAddTakeLookImage')).toHaveLength(2)
  expect(nextDoor()).toMatchObject({ STATUS: 21, isScope: true, phones: [expect.any(String)] })
  expect(phone.text).not.toContain('取消带看')
})

// `since` doubles as the switch for the expected notice: the empty one in the first row makes
// `since && …` an empty text, so no notice may appear when nothing was changed.
test.each<[string, (phone: Phone) => Promise<unknown>]>([
  ['', async () => {}],
  ['a remark', (phone) => phone.type('请输入带看评价', '客户很满意')],
  ['a photo', addPhoto],
])('a viewing that was finished without an answer says after a restart whether %s is stored', async (since, add) => {
  const phone = await startFinishing()
  await addPhoto(phone)
  phone.lose('request.employeeEndTakeLook')
  await phone.tap('提交')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('request.employeeEndTakeLook')
  restoreStack(saveStack())
  await phone.sees('水印照片')
  await phone.idle()
  notices.text = ''
  await add(phone)
  // Cleared again, because adding something may leave a notice of its own.
  notices.text = ''
  await phone.tap('提交')
  await phone.sees('已完成')
  expect(notices.text).toBe(since && '带看已完成，之后修改的内容未能保存')
  // The one request is the one whose answer was lost; after the restart the viewing is recognised
  // as finished and isn't finished again.
  expect(phone.requests('request.employeeEndTakeLook')).toHaveLength(1)
})

test('photos are not lost with a location that is refused', async () => {
  const phone = await startFinishing()
  await addPhoto(phone)
  phonePlace.access = 'denied'
  await phone.tap('提交')
  await phone.tap('不用了')
  await phone.tap('继续填写')
  // No photo is added after this, so the submit succeeds only if the first one survived the
  // refusal.
  phonePlace.access = 'granted'
  await phone.tap('提交')
  await phone.sees('已完成')
})

test('a colleague counts once the poll has seen his scan, also in the place of another, and choosing oneself keeps him', async () => {
  const phone = await startFinishing()
  store.profile.employeeId = 9 // Companions are known by the other id.
  await addPhoto(phone)
  await invite(phone, '1006')
  await scan(phone, '1006')
  await phone.sees('已扫码')
  await invite(phone, '1004')
  // A new invitation withdraws the earlier colleague, scan included, so the state falls back until
  // the new one has scanned.
  await phone.sees('未扫码')
  await scan(phone)
  await phone.sees('已扫码')
  // Choosing oneself is refused before anybody is withdrawn, so the colleague from before still
  // goes into the record.
  await invite(phone, '1005')
  await phone.sees('不能选择自己进行陪看哦')
  await phone.tap('提交')
  await phone.sees('已完成')
  expect(nextDoor().accompanyId).toBe(colleague)
})

test('a colleague who was taken away is not brought back by a late answer', async () => {
  const phone = await startFinishing()
  await addPhoto(phone)
  await invite(phone, '1004')
  // Nobody has scanned yet, so the server has nothing registered and the colleague is dropped.
  await phone.tap('扫描完成')
  await phone.misses('陪看人工号')

  await invite(phone, '1004')
  await scan(phone)
  // Keeps the poll's answer back until the colleague is removed. It then arrives late with a valid
  // scan, and must not bring him back.
  const release = phone.hold('isScanCodeAccompany')
  const polls = phone.requests('isScanCodeAccompany').length
  await phone.tap('扫描完成')
  await phone.until(() => phone.requests('isScanCodeAccompany').length > polls, 'it polls')
  await phone.tap('移除陪看人')
  release()
  await phone.idle()
  await phone.tap('提交')
  await phone.sees('已完成')
  expect(phone.requests('request.employeeEndTakeLook')[0]!.data.accompanyId).toBe('')
})

test('an open house is refused from afar, and made once when its photos need another try', async () => {
  const phone = await startPhone({ as: '1005', now })
  const customer = customers.find((one) => one.employeeId === mainAgent && one.status === customerStates.valid)!
  phone.open('openHouse', { id: nextDoor().houseIds[0], ...centre })
  await addPhoto(phone)
  await phone.tap('选择客户')
  await phone.type('请输入姓名或工号', customer.phoneNumber)
  await phone.idle()
  await phone.tap(customer.name)
  // Typing over the chosen customer's name breaks the link: the request has an empty `customerId`
  // but keeps the phone number.
  await phone.type('关联客户', '王先生')

  // 0.01 degrees of latitude are about 1.1 km.
  phonePlace.latitude += 0.01
  await phone.tap('提交')
  await phone.sees('定位不符，请在房屋内进行带看操作')
  Object.assign(phonePlace, centre)
  phone.refuse('employeeAddTakeLookImage', '图片有误')
  await phone.tap('提交')
  await phone.sees('图片有误')
  phone.mend('employeeAddTakeLookImage')
  phone.fail('/system/file/uploadFile')
  await addPhoto(phone)
  await phone.tap('提交')
  await phone.sees('有图片未上传成功，请重试或删除')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.tap('提交')
  await phone.misses('水印照片')

  expect(phone.requests('saveOpenHouseTakeLooks')).toMatchObject([
    { data: { customerId: '', name: '王先生', phoneNumber: customer.phoneNumber } },
  ])
  const made = String(takeLooks.all().at(-1)!.id)
  // The refused attachment and its repeat name the same viewing, so the retry went on with the one
  // already made.
  expect(phone.requests('employeeAddTakeLookImage').map(({ data }) => data.takeLookId)).toEqual([made, made])
})

test('an open house that got no answer is made once, with the photo that was added since', async () => {
  const phone = await startPhone({ as: '1005', now })
  phone.open('openHouse', { id: nextDoor().houseIds[0], ...centre })
  await addPhoto(phone)
  const before = takeLooks.all().length
  phone.lose('saveOpenHouseTakeLooks')
  await phone.tap('提交')
  await phone.sees('没有收到回复')
  phone.mend('saveOpenHouseTakeLooks')
  await addPhoto(phone)
  await phone.tap('提交')
  await phone.misses('水印照片')
  expect(takeLooks.all()).toHaveLength(before + 1)
  // Both ids in a single request: the first submit got no answer and so never came to attaching
  // its photo.
  expect(phone.requests('employeeAddTakeLookImage')).toMatchObject([{ data: { imageList: expect.stringMatching(/^\d+,\d+$/) } }])
})

test('walking to the estate helps an empty look, whose pictures go before its videos', async () => {
  const phone = await startPhone({ as: '1005', now })
  phone.open('emptyLook', { houseId: nextDoor().houseIds[0], estateName: '春熙阁', isOpenHouse: true })
  await phone.tap('提交')
  await phone.sees('请上传视频')
  // The video is picked first and gets the lower id, which lets the end of the test tell a
  // deliberate order from the order of picking.
  await addPhoto(phone, '选择视频', 'video/mp4')
  await addPhoto(phone)
  await phone.tap('提交')
  await phone.sees('请上传完整数据')
  await phone.type('请填写评价(必填)', '采光好')

  phonePlace.access = 'off'
  await phone.tap('提交')
  await phone.sees('请打开定位服务功能')
  await phone.tap('取消')
  phonePlace.access = 'granted'

  // About 330 m off, which is still too far; what was typed has to survive both the refusal and
  // the restart.
  phonePlace.latitude += 0.003
  await phone.tap('提交')
  await phone.tap('我知道了')
  restoreStack(saveStack())
  await phone.idle()
  await phone.sees('采光好')
  Object.assign(phonePlace, centre)
  phone.lose('addHouseEmptyLook')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('addHouseEmptyLook')
  await phone.tap('提交')
  await phone.sees('新增成功！')

  expect(phone.requests('addHouseEmptyLook')).toHaveLength(2)
  const [photo, video] = phone.requests('addHouseEmptyLook')[1]!.data.files as number[]
  // The photo's id is one higher than the video's and still comes first in `files`.
  expect(photo).toBe(video! + 1)
  expect(emptyLooks.all().at(-1)).toMatchObject({ evaluate: '采光好', file: [expect.any(String)] })
})
