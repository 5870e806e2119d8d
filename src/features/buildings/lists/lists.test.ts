/*
 * These tests drive an estate's room list, and the older room cards, through a simulated phone:
 * they tap visible texts, then check the requests sent, the texts shown and the options of the top
 * screen. Records are put straight into the server's collections before the list opens, so that
 * its first answer already holds them. Waiting steps such as `sees`, `misses` and `idle` stand
 * between a tap and a check, because requests are answered asynchronously.
 */
import { expect, test, vi } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import * as calls from '@/runtime/phone/calls'
import { store } from '@/store/fields'
import { landlords, listings } from '../../../../server/common/records/listings'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { rooms } from '../../../../server/features/estates/estates'
import { startPhone } from '../../../../test/phone'

/**
 * The stub returns nothing and keeps the number it was given, so a test can tell whether dialling
 * was reached without the real function running.
 */
const callPhone = vi.spyOn(calls, 'callPhone').mockReturnValue()

const estateId = 15_001
/**
 * This room is the one shown as 1栋1单元101, which the messages and the ticks at index 0 below rely
 * on.
 */
const firstRoom = 20_001

/**
 * `prepare` runs once the phone has started but before the screen opens. Run later, its records
 * would be absent from the list until the next load. Waiting for the first room lets callers tap
 * cards by index at once.
 */
async function roomList(prepare = () => {}) {
  const phone = await startPhone({ as: '1005' })
  prepare()
  phone.open('estateDetail2', { id: estateId })
  await phone.tap('房号')
  await phone.sees('1栋1单元101')
  return phone
}

/** Moves a listing that is on the market into the first room of the list. */
function listFirstRoom(employeeUuid: number) {
  // This throws when no listing is on the market, so the helper depends on the seeded records
  // holding at least one.
  const listing = listings.find((one) => one.tradeStatus === '有效')!
  // The copy below carries the old id along, so the original leaves the collection first.
  listings.remove(listing.id)
  return listings.add({ ...listing, houseId: firstRoom, employeeUuid })
}

test('the bar shows for a tick or from the menu, and deletes what is ticked', async () => {
  const phone = await roomList()
  expect(phone.text).not.toContain('全选')
  await phone.tap('更多')
  await phone.tap('批量删除')
  await phone.sees('全选')
  await phone.tap('批量删除')
  await phone.sees('请选择要删除的项')
  expect(phone.requests('batchRemoveHouse')).toEqual([])

  // The second room is ticked before the first, yet the request below names 20001 before 20002:
  // the ids don't follow the order of the taps.
  await phone.tap('选择', 1)
  await phone.tap('选择', 0)
  await phone.tap('批量删除')
  await phone.sees('确定删除选中的2项吗？')
  // The question alone must not send anything; the request goes out only after 确定.
  expect(phone.requests('batchRemoveHouse')).toEqual([])
  await phone.tap('确定')
  await phone.misses('1栋1单元101')
  expect(phone.requests('batchRemoveHouse')[0]!.data).toMatchObject({ estateId: '15001', id: '[20001,20002]' })
  expect(phone.text).not.toContain('全选')
})

test('a refused batch keeps its ticks, and a filter drops them', async () => {
  const phone = await roomList(() => listFirstRoom(mainAgent))
  // One tick is needed first, because it brings up the bar that holds 全选.
  await phone.tap('选择', 0)
  await phone.tap('全选')
  await phone.tap('批量删除')
  await phone.tap('确定')
  await phone.sees('1栋1单元101已有房源，不能删除')
  await phone.sees('已选20项')
  await phone.tap('房源')
  await phone.tap('房源已上架')
  await phone.misses('全选')
})

test('another building forgets the units, and 重置 clears every filter', async () => {
  const phone = await roomList()
  // This reads the latest request at the moment of the call, so it has to be called after `idle`.
  const asked = () => phone.requests('getLandlordByEstateId').at(-1)!.data
  // Choosing 1单元 and then 2栋 must drop 1单元. If it were kept, `unitNumber` below would name both
  // units instead of 2单元 alone.
  for (const text of ['业主', '未拨打', '楼栋单元', '1栋', '1单元', '2栋', '2单元', '确定']) await phone.tap(text)
  await phone.idle()
  expect(asked()).toMatchObject({ ridgepole: '2', unitNumber: '2单元', type: '3' })
  // The heading of the filter now reads as the choice made in it, so it is found by 2栋2单元 and no
  // longer by 楼栋单元.
  for (const text of ['2栋2单元', '重置']) await phone.tap(text)
  await phone.idle()
  expect(asked()).toMatchObject({ ridgepole: '', unitNumber: '', type: '0', houseType: '0' })
})

test('an owner is dialled only when the server has counted the call, and the list stays as it is', async () => {
  const owner = { dictionariesHouseId: firstRoom, landlordName: '周敏', phone: '13900000000', describe: '', callNumber: 0 }
  const phone = await roomList(() => landlords.add(owner))
  phone.refuse('callLandlordPhoneNumber', '今日拨打次数已用完')
  await phone.tap('联系业主', 0)
  await phone.sees('今日拨打次数已用完')
  expect(callPhone).not.toHaveBeenCalled()

  phone.mend('callLandlordPhoneNumber')
  await phone.tap('联系业主', 0)
  await phone.idle()
  expect(callPhone).toHaveBeenCalledExactlyOnceWith(owner.phone)
  // A counted call doesn't load the list again: the one request is that of opening. Pulling down
  // then fetches the new count, 1, as the refused attempt added nothing.
  expect(phone.requests('getLandlordByEstateId')).toHaveLength(1)
  await phone.pullDown()
  await phone.sees('周敏(已拨打1次)')
})

test.each([
  ['a free room starts a listing', 0, { dictionariesHouseId: '20001', ridgepole: '1', unitName: '栋', estateName: '春熙阁', call: '1' }],
  ['one’s own listing is edited', mainAgent, { id: expect.stringMatching(/^5\d{4}$/) }],
  ['a colleague’s is refused', mainAgent + 1, undefined],
])('录入房源: %s', async (_, keeper, options) => {
  // A keeper of 0 leaves the room without a listing. `void` discards what the expression yields,
  // as `prepare` returns nothing.
  const phone = await roomList(() => void (keeper && listFirstRoom(keeper)))
  store.profile.employeeId = 9 // Rooms name people by the other id.
  await phone.tap('录入', 0)
  await phone.tap('录入房源')
  if (!options) return phone.sees('当前房源已存在且非本人房源，无法操作')
  expect(topScreen.value!.options).toMatchObject(options)
  // `toMatchObject` overlooks surplus fields, so the absence of `houseId` needs a check of its
  // own.
  expect(topScreen.value!.options).not.toHaveProperty('houseId')
})

test('录入客源 takes the owner’s name along with his phone', async () => {
  const owner = { dictionariesHouseId: firstRoom, landlordName: '周敏', phone: '13900000000', describe: '', callNumber: 0 }
  const phone = await roomList(() => landlords.add(owner))
  await phone.tap('录入', 0)
  await phone.tap('录入客源')
  expect(topScreen.value!.options).toMatchObject({ name: '周敏', phone: owner.phone })
})

test('the older cards search a room by its number, and delete it after asking', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addPage', { id: estateId })
  await phone.tap('房屋管理')
  await phone.type('栋座查询', '1')
  await phone.type('房号查询', '1801')
  await phone.sees('1栋/1单元/18/1801')
  await phone.misses('1栋/1单元/1/101')
  await phone.tap('删除')
  await phone.sees('确认删除此房屋吗')
  await phone.tap('确定')
  await phone.sees('删除成功')
  // The message alone doesn't prove the deletion, so the server's rooms are searched too. The unit
  // is compared along with the number, which is a number here and not text.
  expect(rooms.find((one) => one.unitId === 17_001 && one.houseNumber === 1801)).toBeUndefined()
})
