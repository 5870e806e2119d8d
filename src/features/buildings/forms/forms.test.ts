/*
 * Opens the building, unit, room and batch forms on a simulated phone, fills them in as a user
 * would, and checks both the requests and the server's tables afterwards. `openForm` is the way in
 * for each test; its `prepare` step arranges failures or odd records beforehand. The newer forms,
 * with 提交, and the older ones, with 保存, run through shared tables where they have to behave alike.
 * Other tests cover drafts, leaving a form, lost replies and batches.
 */
import { expect, test } from 'vitest'
import type { RouteName } from '@/runtime/navigation/names'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { evidencePhotos, evidenceUrl } from '../../../../server/features/buildings/evidence'
import { ridgepoles, ridgepolesOf, rooms, units, unitsOf } from '../../../../server/features/estates/estates'
import { startPhone, type Phone } from '../../../../test/phone'

const estateId = 15_001
/**
 * The file really holds 8 bytes and only its reported size is overridden, so a photo of 20 MB can
 * be tested without building one.
 */
const photo = (size = 8) => Object.defineProperty(new File(['12345678'], 'proof.png', { type: 'image/png' }), 'size', { value: size })

/**
 * `prepare` runs after the sign-in and before the form opens, so a failing read or a changed
 * record already applies to the form's first load.
 */
async function openForm(name: RouteName, params = {}, prepare?: (phone: Phone) => unknown) {
  const phone = await startPhone({ as: '1005' })
  prepare?.(phone)
  phone.open(name, { estateId, ...params })
  await phone.idle()
  return phone
}

/**
 * Each row gives the form, its save button, a record, the table that holds it, and the requests
 * that read and save it. The button also tells the forms apart: with 保存 a picked photo is sent at
 * once, with 提交 it waits for the tap.
 */
const forms = [
  ['storiedBuildingModifyOrAdd', '提交', 16_001, ridgepoles, 'getDictionariesRidgepoleById', 'saveDictionariesRidgepole'],
  ['unitModifyOrAdd', '提交', 17_001, units, 'getUnitById', 'saveUnit'],
  ['houseModifyOrAdd', '提交', 20_001, rooms, 'getDictionariesHouseById', 'saveDictionariesHouse'],
  ['biulding', '保存', 16_001, ridgepoles, 'getDictionariesRidgepoleById', 'saveDictionariesRidgepole'],
  ['unit', '保存', 17_001, units, 'getUnitById', 'saveUnit'],
  ['house', '保存', 20_001, rooms, 'getDictionariesHouseById', 'saveDictionariesHouse'],
] as const

test.each(forms)(
  '%s can’t save what didn’t load; then it sends record and photo at once, and loses no fact',
  async (name, button, id, table, read, save) => {
    const phone = await openForm(name, { id, typeFlag: 1 }, (phone) => phone.fail(read))
    // The record is copied because the table hands out its live object; without the copy, a
    // changed field would change `before` too and the comparison would prove nothing.
    const [before, count, oldPhoto] = [{ ...table.get(id)! }, table.all().length, evidenceUrl({ id })]
    await phone.sees('重新加载')
    // Without its record the form would hold blanks, and saving those could wipe the stored facts,
    // so the button must be absent.
    expect(phone.shows('.bottom-bar button')).toBe(false)

    phone.mend(read)
    await phone.tapOn('.failed-load button')
    await phone.pick('选择图片', [photo()])
    if (button === '提交') {
      await phone.idle()
      expect(phone.requests(save)).toEqual([])
      await phone.tap(button)
    }
    await phone.sees(button === '提交' ? '保存成功' : '图片上传成功')
    // One entry in the list means one request, and `true` means that it carried the file: record
    // and photo travel together.
    expect(phone.requests(save).map(({ data }) => data.file instanceof File)).toEqual([true])
    expect(evidenceUrl({ id })).not.toBe(oldPhoto)
    expect(table.all()).toHaveLength(count)
    // The newer building form writes its yes as 是, so `fuelGas` may differ there. Any other
    // difference means that the save has lost or altered a fact.
    expect(table.get(id)).toEqual({ ...before, ...(name === 'storiedBuildingModifyOrAdd' && { fuelGas: '是' }) })
  },
)

test.each([
  ['storiedBuildingModifyOrAdd', 16_001, ridgepoles, ['燃气价格', '7.5'], { fuelGasPrice: '7.5' }, { hotWaterPrice: '31' }],
  ['unitModifyOrAdd', 17_001, units, ['电梯数量', '6'], { elevator: 6 }, { floorUp: 35 }],
  ['houseModifyOrAdd', 20_001, rooms, ['房间号', '9901'], { houseNumber: 9901 }, { floorHeight: 9, unitId: 17_002 }],
  ['biulding', 16_001, ridgepoles, ['燃气价格', '7.5'], { fuelGasPrice: '7.5' }, { hotWaterPrice: '31' }],
  ['unit', 17_001, units, ['电梯数量', '6'], { elevator: 6 }, { floorUp: 35 }],
  ['house', 20_001, rooms, ['房间号', '9901'], { houseNumber: 9901 }, { floorHeight: 9 }],
] as const)('%s keeps what a colleague has changed meanwhile', async (name, id, table, [field, text], mine, his) => {
  const phone = await openForm(name, { id, unitId: 17_001, typeFlag: 1 })
  await phone.type(field, text)
  // The colleague's change lands after the form has loaded, so the form still holds the old value.
  // Sending that back as if it were current would undo his change.
  Object.assign(table.get(id)!, his)
  await phone.tapOn('.bottom-bar button')
  await phone.sees(/成功/)
  expect(table.get(id)).toMatchObject({ ...mine, ...his })
})

test.each([
  ['houseModifyOrAdd', 20_001, rooms, 'getDictionariesHouseById', 'saveDictionariesHouse', { unitId: '17001', status: '有效' }],
  ['unit', 17_001, units, 'getUnitById', 'saveUnit', { unitName: '单元', status: '有效' }],
] as const)('%s keeps what it was opened with where the record has gaps', async (name, id, table, read, save, kept) => {
  // The record answers null for these fields. The estate and the unit then have to come from what
  // the form was opened with, and the status from its default.
  const gaps = { estateId: null, unitId: null, unitName: null, status: null }
  const phone = await openForm(name, { id, unitId: 17_001 }, (phone) => phone.answerWith(read, { ...table.the(id), ...gaps }))
  await phone.tapOn('.bottom-bar button')
  await phone.until(() => phone.requests(save).length > 0, 'it is sent')
  expect(phone.requests(save)[0]!.data).toMatchObject({ id: String(id), estateId: String(estateId), ...kept })
})

test('a price shows while its answer is yes; hidden, it is sent and not checked', async () => {
  const phone = await openForm('storiedBuildingModifyOrAdd', { id: 16_001, typeFlag: 1 })
  expect(phone.text).not.toContain('供暖价格')
  await phone.type('燃气价格', '两块')
  await phone.tap('提交')
  await phone.sees('表单验证失败')
  await phone.sees('请输入燃气价格')

  await phone.tapBeside('是否有燃气', '否')
  await phone.misses('燃气价格')
  await phone.tap('提交')
  await phone.sees('表单上传成功!')
  // 两块 is no valid price and stopped the first try. Once 否 hides the field it stops nothing, yet
  // the text still goes along unchanged.
  expect(phone.requests('saveDictionariesRidgepole').map(({ data }) => data)).toMatchObject([{ fuelGas: '否', fuelGasPrice: '两块' }])
})

test('the older building form reads 是 as 有, and needs a stored photo, which goes only after asking', async () => {
  // The empty price makes the check fail, so the photo picked next can't trigger a save until a
  // price is typed.
  const phone = await openForm('biulding', { id: 16_001 }, () => Object.assign(ridgepoles.the(16_001), { fuelGas: '是', fuelGasPrice: '' }))
  await phone.pick('选择图片', [photo()])
  await phone.sees('燃气价格不能为空')
  await phone.type('燃气价格', '2')
  // 20_971_520 is 20 × 1024 × 1024, exactly 20 MB, so the limit itself is already refused.
  await phone.pick('选择图片', [photo(20_971_520)])
  await phone.sees('只能上传20M以内的图片')
  expect(phone.requests('saveDictionariesRidgepole')).toEqual([])

  phone.refuse('saveDictionariesRidgepole', '系统维护中')
  await phone.tap('保存')
  await phone.sees('添加失败：系统维护中')
  const { data: sent } = phone.requests('saveDictionariesRidgepole')[0]!
  expect(sent.fuelGas).toBe('有')
  // Counts such as `tier` go along only with a photo, and this save has none, so the keys
  // themselves must be missing and not merely empty.
  expect(['tier', 'houseSum', 'house', 'unit', 'principal'].filter((key) => key in sent)).toEqual([])

  const stored = evidencePhotos.find(({ recordId }) => recordId === 16_001)!
  await phone.tap('删除')
  await phone.sees('确认删除此栋座证据吗')
  await phone.tap('确定')
  await phone.sees('删除证据成功')
  expect(phone.requests('removePhotoFile')[0]!.data.id).toBe(String(stored.id))
  // With the stored photo gone the same save is now stopped by the form itself, which asks for
  // evidence.
  await phone.tap('保存')
  await phone.sees('请上传证据')
})

test.each(['unitModifyOrAdd', 'unit'] as const)('%s asks before a changed record is left, and keeps what was typed', async (name) => {
  const phone = await openForm(name, { id: 17_001, typeFlag: 1 })
  await phone.type('单元号', '77')
  phone.back()
  await phone.tap('继续填写')
  expect(phone.text).toContain('77')
  phone.back()
  await phone.tap('离开')
  await phone.misses('单元号')
})

// Removing the photo is complete on the server by itself, so it must not count as an unsaved
// change to the record.
test('a stored photo is removed at once, so nothing is asked on leaving', async () => {
  const phone = await openForm('unitModifyOrAdd', { id: 17_001, typeFlag: 1 })
  await phone.tap('删除')
  await phone.sees('证据删除成功')
  phone.back()
  await phone.misses('单元号')
})

test.each([
  ['storiedBuildingModifyOrAdd', '栋座名', 16_001],
  ['biulding', '栋座名', 16_001],
  ['batchAddRidgepole', '栋座名前缀', ''],
] as const)('%s goes on where it was left, until it is saved', async (name, field, id) => {
  const phone = await openForm(name, { id })
  await phone.type(field, '锦字')
  // Leaving asks nothing here, unlike in the unit forms, because the input is kept as a draft. The
  // question comes on reopening instead.
  phone.back()
  await phone.misses(field)
  phone.open(name, { estateId, id })
  await phone.tap('继续填写')
  await phone.sees('锦字')
  await phone.tapOn('.bottom-bar button')
  await phone.until(() => ridgepoles.all().some(({ ridgepole }) => ridgepole.startsWith('锦字')), 'it is saved')
  await phone.misses(field)
  // A draft that survived the save would be offered again the next time and could enter the same
  // building twice.
  expect(storage.keys().filter((key) => key.startsWith('draft:'))).toEqual([])
})

test('the older room form takes a floor below ground, and has a phone show the keys for it', async () => {
  const phone = await openForm('house', { id: 20_001 })
  await phone.type('房屋楼层', '-2')
  const floor = document.querySelector<HTMLInputElement>('[data-field=floorHeight] input')!
  // Numeric keypads on some phones have no minus sign, so the field has to ask for the text
  // keyboard.
  expect([floor.value, floor.getAttribute('inputmode')]).toEqual(['-2', 'text'])
})

test('a room needs its unit and a number, and what was typed stays', async () => {
  const phone = await openForm('houseModifyOrAdd')
  await phone.type('房屋楼层', '十')
  await phone.tap('提交')
  for (const text of ['请选择单元', '请填写房号', '请填写房屋楼层', '十']) await phone.sees(text)

  await phone.type('房屋楼层', '1')
  await phone.type('房间号', '0101A')
  // Confirming the wheels untouched takes the first building and its first unit, which is how
  // 16001 and 17001 get into the request.
  for (const text of ['单元', '确定']) await phone.tap(text)
  await phone.sees('1栋-1单元')
  await phone.tap('提交')
  await phone.sees('新增成功')
  // The room number stays text: '0101A' keeps its leading zero and its letter. The empty `id`
  // marks a new room.
  expect(phone.requests('saveDictionariesHouse').map(({ data }) => data)).toMatchObject([
    { id: '', ridgeId: '16001', unitId: '17001', floorHeight: '1', houseNumber: '0101A', type1: '0' },
  ])
})

test.each([false, true])(
  'a new room refused after a try without an answer may be there, also after a restart of the app: %s',
  async (restarts) => {
    const phone = await openForm('houseModifyOrAdd')
    await phone.type('房屋楼层', '1')
    await phone.type('房间号', '199')
    for (const text of ['单元', '确定']) await phone.tap(text)
    await phone.pick('选择图片', [photo()])
    // The request reaches the server and only the reply is lost, so room 199 exists although the
    // form can't know it.
    phone.lose('saveDictionariesHouse')
    await phone.tap('提交')
    await phone.sees('没有收到回复，可能已经成功')
    phone.mend('saveDictionariesHouse')
    // Saving and restoring the navigation stack stands for a restart; the doubt about the first
    // try has to survive it along with the input.
    if (restarts) restoreStack(saveStack())
    await phone.sees('1栋-1单元')
    await phone.idle()
    await phone.tap('提交')
    await phone.sees('上次提交可能已经成功，请查看')
    expect(rooms.where(({ houseNumber }) => houseNumber === 199)).toHaveLength(1)
  },
)

// The server can't catch this one as a duplicate, since 198 is a different number from the 199
// already entered. The form has to ask, and declining leaves just the one new room.
test('a new room whose number was corrected after a try without an answer isn’t entered twice without a question', async () => {
  const phone = await openForm('houseModifyOrAdd')
  const count = rooms.all().length
  await phone.type('房屋楼层', '1')
  await phone.type('房间号', '199')
  for (const text of ['单元', '确定']) await phone.tap(text)
  phone.lose('saveDictionariesHouse')
  await phone.tap('提交')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('saveDictionariesHouse')
  await phone.type('房间号', '198')
  await phone.tap('提交')
  await phone.tap('先不提交')
  expect(rooms.all()).toHaveLength(count + 1)
})

test('changing the numbering of a batch forgets odd and even, and letters are single capitals', async () => {
  const phone = await openForm('batchAddRidgepole')
  // 奇数 is chosen first and the numbering switched afterwards, so the '0' expected as `type` below
  // shows that the choice was reset.
  for (const text of ['全部', '奇数', '按字母', '提交']) await phone.tap(text)
  await phone.sees('请输入开始和结束编号')
  await phone.type('开始字母', 'a')
  await phone.type('结束字母', 'C')
  await phone.tap('提交')
  await phone.sees('开始结束编号是一个大写字母')
  await phone.type('开始字母', 'A')
  await phone.tap('提交')
  await phone.sees('表单上传成功')
  // The empty default lets the assertions report a missing request instead of the destructuring
  // throwing. `further` shows that the two rejected tries sent nothing.
  const [{ data } = { data: {} }, ...further] = phone.requests('batchAddRidgepole')
  expect(further).toEqual([])
  expect(data).toMatchObject({ start: 'A', end: 'C', type: '0', suffix: '栋', architectureDate: '0', hotWaterPrice: '' })
})

test('units are added to the buildings that are ticked, not to their namesakes', async () => {
  // Giving this building the name 1 means that a batch that went by names could reach the wrong
  // one. That is why the units are counted per building at the end.
  const phone = await openForm('batchAddUnit', {}, () => (ridgepoles.the(16_003).ridgepole = '1'))
  await phone.type('单元数', '3')
  await phone.tap('提交')
  await phone.sees('请选择栋座')
  for (const text of ['栋座', '1栋', '确定', '提交']) await phone.tap(text)
  await phone.sees('表单上传成功')
  expect(ridgepolesOf(estateId).map(({ id }) => unitsOf(id).length)).toEqual([1, 2, 3])
})

test('every row of a batch of rooms is checked, and the rule that is sent is in sight', async () => {
  const phone = await openForm('batchAddHouse')
  await phone.sees('数字')
  // A 0 counts as not filled in, so its message appears together with those of the empty rows.
  await phone.type('每层户数', '0')
  await phone.tap('提交')
  for (const text of ['请选择单元', '请填写开始楼层', '请填写结束楼层', '请填写每层户数']) await phone.sees(text)

  // 2单元 is tapped before 1单元, yet the units are shown and sent in the order of the tree, not of
  // the taps.
  for (const text of ['单元', '2栋', '2单元', '1单元', '确定']) await phone.tap(text)
  await phone.sees('2栋/1单元,2栋/2单元')
  for (const [field, text] of Object.entries({ 开始楼层: '5', 结束楼层: '6', 每层户数: '9' })) await phone.type(field, text)
  await phone.tap('提交')
  await phone.sees('新增成功')
  expect(phone.requests('batchAddHouse').map(({ data }) => data)).toMatchObject([
    { unitId1: '[17002,17003]', start: '5', end: '6', generateType: '1' },
  ])
})
