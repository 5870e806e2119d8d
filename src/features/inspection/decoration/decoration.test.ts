/*
 * Walks the problems step of a house inspection on a simulated phone and checks both the screen
 * and the records the server holds. Each test starts its own phone, and most of them reach the
 * step through one helper that also returns the listing record. The taps form a chain, each
 * relying on the screen that the one before left open, so they cannot be reordered freely. Refused
 * and lost requests are switched on for one endpoint by name and stay on until they are mended.
 */
import { expect, test } from 'vitest'
import { findingsOf, functionRooms, lossesOf } from '../../../../server/features/inspection/inspections'
import { atStep, photo } from '../../../../test/inspection-samples'
import { startPhone } from '../../../../test/phone'

/**
 * The listing comes back with the phone because the assertions look up stored problems and rooms
 * by its id.
 */
async function atProblems(step: number) {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(step)
  phone.open('houseInspection', { houseId: listing.id, current: 5 })
  await phone.tap('装修问题')
  await phone.idle()
  return { phone, listing }
}

test('a problem is put together from the pickers, chooses its room, and leaves the form empty', async () => {
  const { phone, listing } = await atProblems(0)
  await phone.sees('还没有相关信息，请去添加')
  await phone.tap('添加问题')
  await phone.tapOn('.sheet .pick-field')
  await phone.tap('厨房')
  await phone.tap('快速选择', 0)
  // 受潮 is ticked before 柜门变形, yet the text expected below names 柜门变形 first: the order of tapping
  // does not decide the wording. 开裂, tapped before the trade is changed to 厨卫, leaves no trace in
  // it.
  for (const text of ['开裂', '厨卫', '橱柜', '受潮', '柜门变形', '确定']) await phone.tap(text)
  await phone.tap('快速选择', 1)
  for (const text of ['南', '左上', '确定']) await phone.tap(text)
  await phone.type('整改建议', '更换柜门')
  await phone.tap('严重')
  await phone.tap('确定', 0)
  // Only the photo is still lacking at this point, so this complaint shows that a problem cannot
  // be saved without one.
  await phone.sees('请填写完整数据')

  await phone.pick('选择图片', [photo()])
  await phone.sees('上传成功')
  // The same filled form is sent three times: refused, then left without an answer, then accepted.
  // Nothing is typed again in between, so a failure must not clear the form.
  phone.refuse('addHouseLoss', '稍后再试')
  await phone.tap('确定', 0)
  await phone.sees('稍后再试')
  phone.lose('addHouseLoss')
  await phone.tap('确定', 0)
  await phone.idle()
  phone.mend('addHouseLoss')
  await phone.tap('确定', 0)
  await phone.sees('1个问题')
  const des = '厨卫/橱柜柜门变形、受潮'
  // An array pattern also fixes the length, so the three attempts must have left exactly one
  // problem. `[{}]` asks for one photo, whatever its fields.
  expect(lossesOf(listing.id)).toMatchObject([{ des, problemDescription: des, position: '左上/南', loss: 3, photos: [{}] }])

  await phone.idle()
  await phone.tap('添加问题', 0)
  await phone.tap('快速选择', 1)
  // Waiting for 正中 proves that the picker is open; without it the next check would pass simply
  // because no checkbox had been drawn yet.
  await phone.sees('正中')
  expect(phone.shows('[role=checkbox][aria-checked=true]')).toBe(false)
})

test('the description follows the problem until it is edited itself', async () => {
  const { phone } = await atProblems(0)
  await phone.tap('添加问题')
  // Typed in two steps, so that a description which copied only the first input would stay at 墙
  // and fail.
  for (const typed of ['墙', '墙裂']) await phone.type('问题描述', typed)
  await phone.tap('快速选择', 2)
  // The text has to appear twice, as the problem and as its description. The `s` flag lets the dot
  // cross the line breaks between them.
  await phone.sees(/墙裂.*墙裂/s)
  await phone.type('问题描述', '东墙有一米长的裂缝')
  await phone.tap('确定')
  await phone.idle()
  await phone.tap('快速选择', 0)
  await phone.tap('确定', 1)
  await phone.tap('快速选择', 2)
  // The newly picked 墙顶地/墙面 replaces the problem, while the sentence typed by hand stays as the
  // description.
  await phone.sees(/墙顶地\/墙面.*东墙有一米长的裂缝/s)
})

test('photos of a recorded problem are saved as they change, a refused change is undone, and one without an answer shown', async () => {
  const { phone, listing } = await atProblems(10)
  const problem = lossesOf(listing.id).at(-1)!
  await phone.tap(functionRooms.the(problem.functionRoomId).name)
  const tiles = () => [...document.querySelectorAll('.problem')].at(-1)!.querySelectorAll('.picture').length
  await phone.pick('选择图片', [photo('a.png'), photo('b.png')])
  // One photo was there already, so two more make three. `problem` is the live record of the
  // server, which is why its length can be polled.
  await phone.until(() => problem.photos.length === 3, 'both are saved')
  await phone.idle()

  phone.refuse('updateHouseLoss', '稍后再试')
  await phone.pick('选择图片', [photo('c.png')])
  await phone.sees('稍后再试')
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.idle()
  // Both a refused addition and a refused deletion have to be rolled back, which brings the tiles
  // to three again.
  expect(tiles()).toBe(3)

  phone.mend('updateHouseLoss')
  // `slice` copies the first two before the deletion; comparing against the live array itself
  // would prove nothing.
  const kept = problem.photos.slice(0, 2)
  await phone.tap('删除')
  await phone.tap('确定')
  await phone.until(() => tiles() === 2, 'the photo is gone')
  expect(problem.photos).toEqual(kept)

  phone.lose('updateHouseLoss')
  await phone.pick('选择图片', [photo('d.png')])
  // The stored record and the screen must both reach three: the change took effect although its
  // answer never arrived.
  await phone.until(() => problem.photos.length === 3 && tiles() === 3, 'one whose answer got lost stands there as it is stored')
})

test('rooms are ticked and moved, and one of his own saves the list and leaves', async () => {
  const { phone, listing } = await atProblems(0)
  const allTicked = () => phone.shows('.bar [aria-checked=true]')
  await phone.tap('功能间')
  await phone.sees('储物间')
  await phone.tap('全选')
  expect(allTicked()).toBe(true)
  await phone.tap('书房')
  // Unticking a single room has to clear the tick for all of them as well.
  expect(allTicked()).toBe(false)
  await phone.tap('上移', 0)
  await phone.tap('下移', 0)
  await phone.tap('自定义')
  await phone.type('功能间名称', '影音室')
  await phone.tapOn('.sheet .confirm')
  await phone.sees('生成验房报告')
  await phone.sees(/餐厅\n客厅\n主卧\n次卧\n厨房/)
  // The count comes from the server's records, so it proves that the list was saved and not merely
  // drawn.
  expect(findingsOf(listing).rooms).toHaveLength(11)

  await phone.tap('添加问题')
  await phone.tapOn('.sheet .pick-field')
  await phone.sees('影音室')
})

test('where there are no rooms yet, one of his own is added without saving a list', async () => {
  const { phone } = await atProblems(0)
  // The empty answer has to be in place before 功能间 is tapped, so that the list opens without
  // rooms.
  phone.answerWith('getFunctionRooms', [])
  await phone.tap('功能间')
  await phone.tap('自定义')
  await phone.type('功能间名称', '影音室')
  await phone.tapOn('.sheet .confirm')
  await phone.sees('生成验房报告')
  expect(phone.requests('updateFunctionRoomTarget')).toEqual([])
})

test('on a screen of its own the decoration is saved by 保存', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = atStep(10)
  phone.open('interfunctionList', { houseId: listing.id })
  for (const text of ['类型', '清水', '保存']) await phone.tap(text)
  await phone.sees('卫生间')
  // Read from the server's record after the screen has moved on, so the choice must really have
  // been stored.
  expect(listing.decoration).toBe('清水')
})
