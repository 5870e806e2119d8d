/*
 * Plays the house type screens on a test phone: adding and editing a type, binding rooms, its VR
 * view and its listings. Tests write to the server's tables directly, to set a scene or to act as
 * a colleague, and read them again after the phone has saved. Replies are made to fail by request
 * name and mended later, which covers second tries. The order of those writes and taps matters,
 * because many tests depend on what a screen had loaded before.
 */
import { expect, test } from 'vitest'
import { noHouseType } from '@/api/codes/buildings'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { listings } from '../../../../server/common/records/listings'
import { houseModels, houseModelsOf, rooms, roomsOf } from '../../../../server/features/estates/estates'
import { startPhone, type Phone } from '../../../../test/phone'
import { showHouseTypeVr } from './vr'

const estateId = 15_001
const threeRooms = 18_001
/**
 * Reads the table anew at each call, so a result kept from before an action can be compared with
 * one from after it.
 */
const roomsWith = (houseModelId: number) => rooms.where((room) => room.houseModelId === houseModelId).map(({ id }) => id)

/**
 * One tap after the other, because a text may be there only once the tap before it has worked.
 */
async function taps(phone: Phone, ...texts: string[]) {
  for (const text of texts) await phone.tap(text)
}

test('a new type is done when its rooms are bound; a second try makes no second type, and lets go a room that was taken out', async () => {
  const phone = await startPhone({ as: '1005' })
  // The first room of two units is freed, so that the new type may take both.
  const free = [roomsOf(17_001)[0]!, roomsOf(17_002)[0]!]
  for (const room of free) room.houseModelId = -1
  phone.open('houseTypeAdd', { estateId })
  await phone.tap('保存')
  await phone.sees('请选择几室')
  // Each picker is confirmed as it opens, which is why countF is expected as '0' below. It also
  // shows that a count of 0 passes the check.
  for (const row of ['几室', '几厅', '几卫', '阳台数', '朝向']) await taps(phone, row, '确定')
  await phone.type('建筑面积', '88.5')
  await phone.type('使用面积', '70')
  await phone.pick('选择图片', [new File(['plan'], 'plan.png', { type: 'image/png' })])
  await phone.sees('操作成功！')
  await phone.tap('保存')
  await phone.sees('请关联房号')

  // Confirming a unit without choosing a room must not count as having rooms.
  await taps(phone, '关联房号', '1栋1单元', '确定')
  phone.back()
  await phone.misses('已关联')
  await phone.tap('保存')
  await phone.sees('请关联房号')
  await taps(phone, '关联房号', '1栋1单元', '101', '确定')
  phone.back()
  await phone.misses('已关联')
  await taps(phone, '关联房号', '2栋1单元', '102')
  // Room 102 belongs to another type and is turned down; the picker stays usable, and 101 can
  // still be chosen.
  await phone.sees('该房号已被其他户型关联！')
  await taps(phone, '101', '确定')
  phone.back()
  // The type has no id yet, so the chosen rooms are only kept on the phone until the form is
  // saved.
  expect(phone.requests('bindHouseModelToDicHouse')).toEqual([])

  // Only the second step gets no reply: the type itself is already stored when the form reports
  // the doubt.
  phone.lose('bindHouseModelToDicHouse')
  await phone.tap('保存')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('bindHouseModelToDicHouse')
  phone.back()
  await phone.misses('户型图')
  phone.open('houseTypeAdd', { estateId })
  // The estate starts with three types, so what follows them is the new one. The same slice later
  // shows that there is still just one.
  const [made] = houseModelsOf(estateId).slice(3)
  // Changed behind the back of the draft: the second save must not overwrite it with the draft's
  // empty text.
  Object.assign(made!, { evaluate: '南北通透' })
  await phone.tap('继续填写')
  await phone.sees('修改户型')
  // 101 was chosen before, so this tap takes it out again, and the second save has to free it.
  await taps(phone, '关联房号', '2栋1单元', '101', '确定')
  phone.back()
  await phone.misses('已关联')
  await phone.tap('保存')
  await phone.sees('修改成功！')

  // One request over both tries: the second one updated the type that the first had made.
  expect(phone.requests('saveHouseModel').map(({ data }) => data)).toMatchObject([{ countF: '0', sharedArea: '0', dicHouseIds: '查看' }])
  expect(houseModelsOf(estateId).slice(3)).toMatchObject([{ name: '春熙阁D户型', buildSqure: 88.5, evaluate: '南北通透' }])
  expect(roomsWith(made!.id)).toEqual([free[0]!.id])
  // Success has to remove the draft, or the next new type would be offered the old entries.
  expect(storage.get(`draft:${store.employeeId}:houseType:${estateId}:`)).toBeUndefined()
})

test('a draft of a type that was half saved and is gone by now makes a new one, once that was asked', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id } = houseModels.the(threeRooms)
  const [room] = roomsOf(17_001)
  room!.houseModelId = noHouseType
  // The draft carries the id of a type, which marks it as half saved. The rooms are pairs of a
  // unit and its room ids, the shape that restoreRooms takes.
  const left = { countF: '3', countT: '2', countW: '1', countY: '1', direction: '南', buildSqure: '88.5', houseArea: '70', id }
  storage.set(`draft:${store.employeeId}:houseType:${estateId}:`, { ...left, chosenRooms: [[17_001, [room!.id]]] })
  // Removed before the form opens, so the id in the draft leads nowhere.
  houseModels.remove(id)
  phone.open('houseTypeAdd', { estateId })
  await phone.tap('继续填写')
  await phone.tap('存为新户型')
  await phone.pick('选择图片', [new File(['plan'], 'plan.png', { type: 'image/png' })])
  await phone.sees('操作成功！')
  await phone.tap('保存')
  await phone.sees('新增成功！')
  // No update was tried for the lost id, and exactly one new type was saved.
  expect([phone.requests('updateHouseModel'), phone.requests('saveHouseModel').length]).toEqual([[], 1])
})

test('an existing type’s unit is written only when its rooms are there, and counts only once it is accepted', async () => {
  const phone = await startPhone({ as: '1005' })
  const before = roomsWith(threeRooms)
  // The unit's label counts only the rooms in this unit, not all those of the type.
  const inUnit = roomsOf(17_001).filter(({ id }) => before.includes(id)).length
  phone.fail('getAllDicHouseByUnitId')
  phone.open('chooseRoom', { estateId, houseModelId: threeRooms })
  await phone.tap('1栋1单元')
  await phone.idle()
  // The rooms failed to load, so confirming now could only write an empty choice and free what is
  // bound. Nothing may go out.
  await phone.tapOn('.confirm')
  await phone.idle()
  expect(phone.requests('bindHouseModelToDicHouse')).toEqual([])

  phone.mend('getAllDicHouseByUnitId')
  await phone.tapOn('.failed-load button')
  phone.refuse('bindHouseModelToDicHouse', '系统维护中')
  await taps(phone, '201', '确定')
  await phone.sees('系统维护中')
  // The refused choice of 201 must not show in the count.
  expect(phone.text).toContain(`已关联${inUnit}户`)

  phone.mend('bindHouseModelToDicHouse')
  phone.back()
  await phone.misses('全选')
  await taps(phone, '1栋1单元', '101', '确定')
  // 101 was bound to this type, so tapping it lets it go: one fewer in the unit, and only room
  // 20_001 is missing from the table.
  await phone.sees(`已关联${inUnit - 1}户`)
  expect(roomsWith(threeRooms)).toEqual(before.filter((id) => id !== 20_001))
})

test('rooms that colleagues have bound or freed meanwhile stay so, also when the first try was refused for one of them', async () => {
  const phone = await startPhone({ as: '1005' })
  // One room for each case: the phone frees `mine`, a colleague frees `freed` and binds `bound`,
  // and both want `taken`.
  const [mine, freed, bound, taken] = roomsOf(17_001)
  for (const room of [mine!, freed!]) room.houseModelId = threeRooms
  for (const room of [bound!, taken!]) room.houseModelId = noHouseType
  phone.open('chooseRoom', { estateId, houseModelId: threeRooms })
  // These taps come before the colleague's changes, so the screen holds an outdated picture of all
  // four rooms when it saves.
  await taps(phone, '1栋1单元', String(mine!.houseNumber), String(taken!.houseNumber))
  freed!.houseModelId = noHouseType
  bound!.houseModelId = threeRooms
  taken!.houseModelId = 18_002
  await phone.tap('确定')
  await phone.sees(`${taken!.houseNumber}已被其他户型关联`)
  // The second try goes through without `taken`, and must still send only the phone's own change.
  await phone.tap('确定')
  await phone.sees('保存成功！')
  // Only `mine` was changed by the phone; the other three are as the colleague left them.
  expect([mine, freed, bound, taken].map((room) => room!.houseModelId)).toEqual([noHouseType, noHouseType, threeRooms, 18_002])
})

test('全选 leaves the rooms of other types alone', async () => {
  const phone = await startPhone({ as: '1005' })
  // House numbers such as 102 and 202 leave 2, so this is one column of the unit.
  const column = roomsOf(17_001).filter(({ houseNumber }) => Number(houseNumber) % 100 === 2)
  const free = column.filter(({ houseModelId }) => houseModelId === -1).map(({ id }) => id)
  const before = roomsWith(threeRooms)
  phone.open('chooseRoom', { estateId, houseModelId: threeRooms })
  await taps(phone, '1栋1单元', '全选', '确定')
  await phone.sees('保存成功！')
  // Without a free room the next check would hold even if 全选 did nothing.
  expect(free).not.toEqual([])
  // Sets, because the order of the rooms doesn't matter.
  expect(new Set(roomsWith(threeRooms))).toEqual(new Set([...before, ...free]))
})

test('a type that is saved as it was loaded keeps its facts and its plan', async () => {
  const phone = await startPhone({ as: '1005' })
  // A copy, since a record changed in place would otherwise be compared with itself.
  const before = { ...houseModels.get(threeRooms) }
  phone.open('houseTypeAdd', { estateId, houseModelId: threeRooms })
  // Waits until the stored type has filled the form; saving earlier would test an empty one.
  await phone.sees('查看')
  await phone.tap('保存')
  await phone.sees('修改成功！')
  expect(houseModels.get(threeRooms)).toEqual(before)
})

test('what a colleague has changed in a type meanwhile stays', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('houseTypeAdd', { estateId, houseModelId: threeRooms })
  await phone.sees('查看')
  await phone.type('使用面积', '71.5')
  // Done after the form has loaded, so its own evaluate and sharedArea are out of date. Only the
  // area that was typed may be written.
  Object.assign(houseModels.the(threeRooms), { evaluate: '南北通透', sharedArea: 12 })
  await phone.tap('保存')
  await phone.sees('修改成功！')
  expect(houseModels.get(threeRooms)).toMatchObject({ houseArea: 71.5, evaluate: '南北通透', sharedArea: 12 })
})

test('a card follows its shooting, and the chosen tab outlives a change of the tabs', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('houseTypeManagement', { estateId })
  await taps(phone, 'VR拍摄', '取消拍摄')
  await phone.sees('VR拍摄')
  await taps(phone, '三室', '查看VR')
  expect(store.vrTaskPreviewUrl).toMatch(/\/vrHouse\/\?hid=houseModel18001$/)
  // The address is really requested, so a well-formed one that the server doesn't know would fail.
  expect((await phone.server.request(store.vrTaskPreviewUrl)).status).toBe(200)

  // Takes away the type behind the 一室 tab. 三室 moves to another place among the tabs and must stay
  // the chosen one.
  houseModels.remove(18_003)
  phone.back()
  await phone.misses('一室')
  await phone.sees('春熙阁A户型')
  await phone.tap('删除')
  await phone.sees('确定删除户型“春熙阁A户型”吗？')
  await phone.tap('确定')
  await phone.sees('春熙阁B户型')
})

test('a VR view is there again after a restart', async () => {
  const phone = await startPhone({ as: '1005' })
  showHouseTypeVr(threeRooms)
  // Built before the address is emptied, so it still names the view that has to come back.
  const view = `iframe[src="${store.vrTaskPreviewUrl}"]`
  await phone.until(() => phone.shows(view), 'it is shown')
  // Emptied as after a restart, so that only the restored stack can bring the address back.
  store.vrTaskPreviewUrl = ''
  restoreStack(saveStack())
  await phone.idle()
  expect(phone.shows(view)).toBe(true)
})

test('a type that gets another room count stays in sight', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('houseTypeManagement', { estateId })
  await taps(phone, '一室', houseModels.the(18_003).name)
  await phone.sees('查看')
  // The type leaves the 一室 tab it was opened from, and the list must still show it on return.
  await taps(phone, '几室', '3', '确定', '保存')
  await phone.sees('修改成功！')
  await phone.until(() => phone.shows('.house-type-card'), 'the list is back')
  await phone.sees(houseModels.the(18_003).name)
})

test('listings of the same type show a rent with its own unit', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = listings.find((one) => one.estateId === estateId && one.tradeStatus === '有效')!
  // A room count of 9 matches the curHouseVal that the screen is opened with. 租售 puts the one
  // listing under both sale and rent, and the unusual unit shows that it is read from the listing.
  Object.assign(listing, { countRoom: 9, tradeType: '租售', sellPrice: 321, rentPrice: 9876, rentPriceUnit: '元/季' })
  phone.open('houseTypeDetail', { estateId, houseTypeId: threeRooms, curHouseVal: 9 })
  await phone.sees('321\n万')
  await phone.tap('同型在租')
  await phone.sees('9876\n元/季')
})
