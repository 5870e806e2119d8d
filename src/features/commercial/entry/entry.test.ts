/*
 * Drives the entry forms for shops and offices through a simulated phone, for new listings, edits
 * and the taking over of public ones. Each test starts its own phone, opens a screen and then
 * checks what is shown, what was requested and what the server's tables hold. Tests pick their
 * rows from those tables by condition, and some change a row in place before the screen loads it.
 * Broken connections, refusals and late answers are set up by operation name before the tap that
 * meets them.
 */
import { expect, test } from 'vitest'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { businessStreets, listingAt, officePlaces, offices, shopPlaces, shops } from '../../../../server/features/commercial/commercial'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * Each pair is a row and the entry to pick for it. Pairs go from the top down, as a lower row asks
 * for the one above it first.
 */
async function choose(phone: Phone, ...rowsAndEntries: [string, string][]) {
  for (const [row, entry] of rowsAndEntries) {
    await phone.tap(row)
    await phone.tap(entry)
    await phone.idle()
  }
}

/**
 * Fills only what shops and offices have in common. Place, trade type and prices stay open, so a
 * test can still meet their messages.
 */
async function fillIn(phone: Phone) {
  const typed = { 输入业主姓名: '王建国', 输入业主电话: '13900002222', 输入建筑面积: '50.5', 输入使用面积: '40' }
  for (const [field, text] of Object.entries(typed)) await phone.type(field, text)
}

/**
 * Finds a row by its exact placeholder and throws if there is none, so an empty string means a row
 * that is there but has no choice.
 */
const valueOf = (placeholder: string) => document.querySelector<HTMLInputElement>(`input[placeholder="${placeholder}"]`)!.value
/**
 * Sends the blur by hand, which sets off the check of the number, including the question to
 * isEmployee.
 */
const leavePhone = () => document.querySelector('input[placeholder="输入业主电话"]')!.dispatchEvent(new Event('blur'))
const nameOf = (id: number) => officePlaces.the(id).name

/** A street with a shop that has a listing, and one that has none. */
function mixedStreet() {
  const taken = shopPlaces.the(shops.all()[0]!.businessShopId)
  // It lies in the street of the taken shop, so that one choice of street offers both.
  const free = shopPlaces.find((one) => one.businessId === taken.businessId && !listingAt(one.id))!
  return { street: businessStreets.the(taken.businessId).name, taken, free }
}

test('a shop is checked row by row, stopped at a taken one, and lands on its detail', async () => {
  const phone = await startPhone({ as: '1005' })
  const { street, taken, free } = mixedStreet()
  phone.open('shopGet')
  await phone.tap('商铺')
  await phone.sees('请先选择街道')
  await phone.tap('提交')
  for (const text of ['请将表单填写完整', '请输入正确的名字', '请输入正确的电话号码', '请填写使用面积', '请选择委托类型'])
    await phone.sees(text)
  // Without a trade type no price is asked for yet, so neither message may stand among those
  // above.
  expect(phone.text).not.toMatch(/请填写售价|请选择租价单位/)

  await fillIn(phone)
  // The free shop is chosen first to show that the taken one doesn't leave it standing: the next
  // submit finds the form incomplete, though all other rows are filled.
  await choose(phone, ['是否有效', '有效'], ['街道', street], ['商铺', free.shopName], ['商铺', taken.shopName])
  await phone.sees('重复选择，请重新选择')
  await phone.tap('提交')
  await phone.sees('请将表单填写完整')

  // A check that fails counts as no permission: the row stays empty. The sheet stays open, which
  // is why the shop can then be tapped again without its row.
  phone.fail('repetitionShop')
  await choose(phone, ['商铺', free.shopName])
  expect(valueOf('请选择商铺')).toBe('')
  phone.mend('repetitionShop')
  await phone.tap(free.shopName)
  await phone.idle()
  await phone.tap('提交')
  await phone.sees('请选择租售类型')
  // Each submit so far was stopped in the form, the last one by the missing trade type.
  expect(phone.requests('saveShopResource')).toEqual([])

  await phone.tap('出售')
  await phone.type('输入售价', '120.5')
  await phone.type('输入售底价', '118')
  await phone.tap('提交')
  await phone.sees('该房源尚未验真')
  // The estate's name was never typed; it comes along with the chosen shop.
  expect(listingAt(free.id)).toMatchObject({ square: 50.5, sellPrice: 120.5, businessEstateName: free.businessEstateName })
})

test('what is saved of a shop’s place is what the rows show', async () => {
  const phone = await startPhone({ as: '1005' })
  const { street, free } = mixedStreet()
  // A refused save leaves the form open, so the same form can be submitted again and again and
  // each body compared.
  phone.refuse('saveShopResource', '稍后再试')
  const saved = async () => {
    await phone.tap('提交')
    await phone.idle()
    return phone.requests('saveShopResource').at(-1)!.data
  }
  phone.open('shopGet')
  await fillIn(phone)
  await phone.tap('出租')
  await phone.tap('提交')
  await phone.sees('请填写租价')
  await phone.type('输入租价', '3000')
  await choose(phone, ['租价单位', '元/月'], ['是否有效', '有效'], ['街道', street], ['商铺', free.shopName])
  // A name that is typed but not confirmed with 使用 is dropped on the way back, and the chosen shop
  // stays.
  await phone.tap('商铺')
  await phone.type('请输入商铺名字', '没有使用的名字')
  phone.back()
  expect(await saved()).toMatchObject({ businessShopId: String(free.id), newShopName: '' })

  await phone.tap('商铺')
  await phone.type('请输入商铺名字', '新铺子')
  await phone.tap('使用')
  // Id and typed name exclude each other: using a name empties the id, and choosing a shop empties
  // the name.
  expect(await saved()).toMatchObject({ businessShopId: '', newShopName: '新铺子' })
  await choose(phone, ['商铺', free.shopName])
  expect(await saved()).toMatchObject({ businessShopId: String(free.id), newShopName: '' })

  // Leaves a search word behind, to show that another street clears it together with the shop and
  // the estate.
  await phone.tap('商铺')
  await phone.type('输入商铺进行搜索', '号')
  phone.back()
  await choose(phone, ['街道', businessStreets.find(({ name }) => name !== street)!.name])
  await phone.tap('商铺')
  expect(['请选择商铺', '请选择小区', '输入商铺进行搜索'].map(valueOf)).toEqual(['', '', ''])
  phone.back()
  await saved()
  // These are the three bodies read above. The submit without a rent and the last one, whose shop
  // was cleared, sent nothing.
  expect(phone.requests('saveShopResource')).toHaveLength(3)
})

test('an edit shows both prices of a 租售 shop, may keep its own shop, and sends back all that was loaded', async () => {
  const phone = await startPhone({ as: '1005' })
  // Changes the server's own row, so the form loads this status and the end of the test can read
  // the saved prices from the same object.
  const shop = Object.assign(
    shops.find((one) => one.maintainUuid === mainAgent && one.tradeType === '租售')!,
    { tradeStatus: '已租' },
  )
  const { shopName } = shopPlaces.the(shop.businessShopId)
  phone.open('shopGet', { id: shop.id, type: 1 })
  await phone.sees(shopName)
  await phone.tap('商铺')
  // Moves away from the listing's own shop and back. That shop is taken, but by this very listing,
  // so it must be accepted.
  await phone.type('请输入商铺名字', '别的名字')
  await phone.tap('使用')
  await choose(phone, ['商铺', shopName])
  await phone.type('输入售底价', '')
  await phone.sees('请填写售底价')
  await phone.type('输入售底价', '99')
  await phone.type('输入租价', '8800')
  await phone.tap('提交')
  await phone.sees('操作成功')
  // The blank record has no propertyNo; it is sent back only because asRecord keeps unknown fields
  // of a loaded listing.
  const loaded = { propertyNo: shop.propertyNo, morphology: shop.morphology, tradeStatus: '已租', tradeType: '租售' }
  expect(phone.requests('saveShopResource')[0]!.data).toMatchObject({ ...loaded, businessShopId: String(shop.businessShopId) })
  expect(shop).toMatchObject({ rentPrice: 8800, floorPrice: 99 })
})

test('another shop whose save got no answer is stored by the next, and no colleague’s', async () => {
  const phone = await startPhone({ as: '1005' })
  const shop = shops.find((one) => one.maintainUuid === mainAgent)!
  const free = shopPlaces.find((one) => one.businessId === shop.businessId && !listingAt(one.id))!
  phone.open('shopGet', { id: shop.id, type: 1 })
  await phone.sees(shopPlaces.the(shop.businessShopId).shopName)
  await choose(phone, ['商铺', free.shopName])
  // The first save may have been stored although its answer is lost. At the second submit the shop
  // then has a listing, which is this one and must not stop it.
  phone.lose('saveShopResource')
  await phone.tap('提交')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('saveShopResource')
  await phone.tap('提交')
  await phone.sees('操作成功')
  expect(shop.businessShopId).toBe(free.id)
})

test('another name of a shop whose save got no answer is no colleague’s', async () => {
  const phone = await startPhone({ as: '1005' })
  const shop = shops.find((one) => one.maintainUuid === mainAgent)!
  phone.open('shopGet', { id: shop.id, type: 1 })
  await phone.sees(shopPlaces.the(shop.businessShopId).shopName)
  await phone.tap('商铺')
  await phone.type('请输入商铺名字', '新铺子')
  await phone.tap('使用')
  phone.lose('saveShopResource')
  await phone.tap('提交')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('saveShopResource')
  await phone.tap('提交')
  await phone.sees('操作成功')
  // Exactly one place bears the name, and the listing points to it: the repeated save made no
  // second one.
  expect(shopPlaces.where(({ shopName }) => shopName === '新铺子').map(({ id }) => id)).toEqual([shop.businessShopId])
})

test('an office without a unit shows its floor and its room where they belong', async () => {
  const phone = await startPhone({ as: '1005' })
  const office = offices.find((one) => one.maintainUuid === mainAgent)!
  Object.assign(office, { officeUnitId: null })
  const { floorHeight, name } = officePlaces.the(office.officeRoomId)
  phone.open('addWritingBuiding', { id: office.id, type: 1 })
  // Nothing stands between 单元 and 楼层, so the missing unit stays empty and doesn't pull the floor
  // or the room up a row.
  await phone.sees(`单元\n楼层\n${floorHeight}\n房号\n${name}\n`)
})

test('an office: another tower clears what is below it, and a taken room leaves the sheet open', async () => {
  const phone = await startPhone({ as: '1005' })
  const office = offices.all()[0]!
  const taken = officePlaces.the(office.officeRoomId)
  // Same unit and same floor as the taken room, so both are offered in one sheet.
  const free = officePlaces.find((one) => one.parentId === taken.parentId && one.floorHeight === taken.floorHeight && !listingAt(one.id))!
  const tower = nameOf(office.officeRidgepoleId)
  const below: [string, string][] = [
    ['单元', '1单元'],
    ['楼层', String(taken.floorHeight)],
  ]
  phone.open('addWritingBuiding')
  // Starts in the other tower, for example B座 if the office is in A座, fills unit and floor there,
  // and only then switches to the right one.
  await choose(phone, ['写字楼', nameOf(office.officeBuildingId)], ['楼栋', tower === 'A座' ? 'B座' : 'A座'], ...below, ['楼栋', tower])
  expect(['请选单元', '请选择楼层'].map(valueOf)).toEqual(['', ''])
  await phone.tap('房号')
  await phone.sees('请先选择楼层')

  await choose(phone, ...below, ['房号', taken.name])
  await phone.sees('已经存在啦')
  expect(valueOf('请选择房号')).toBe('')
  // Tapped without opening the row again, which works only while the refused room has left the
  // sheet open.
  await phone.tap(free.name)
  await fillIn(phone)
  await phone.type('输入业主姓名', '王')
  await phone.sees('请输入正确的名字')
  await phone.type('输入业主姓名', '王五')
  await phone.tap('提交')
  await phone.sees('请选择租售类型')
  await phone.tap('出售')
  await phone.type('输入售价', '120')
  await phone.type('输入售底价', '118')
  await phone.tap('提交')
  await phone.misses('新增写字楼')
  // No step here chose 有效, yet a new office is stored with it.
  expect(listingAt(free.id)).toMatchObject({ officeRidgepoleId: office.officeRidgepoleId, tradeType: '出售', tradeStatus: '有效' })
})

test('a colleague’s phone is emptied and never sent, but not the number that was typed while that was asked', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('addWritingBuiding', { id: offices.find((one) => one.maintainUuid === mainAgent)!.id, type: 1 })
  // Eleven digits, so the length is right and only the check on leaving objects. The pattern ends
  // at the line's end to keep 请输入正确的电话号码 from matching.
  await phone.type('输入业主电话', '23800001004')
  leavePhone()
  await phone.sees(/请输入正确的电话$/m)
  await phone.type('输入业主电话', '13800001004')
  leavePhone()
  await phone.sees('请更换业主电话')
  expect(valueOf('输入业主电话')).toBe('')

  // The answer about the colleague's number is held back until another number stands in the field;
  // arriving late, it must not empty that one.
  const release = phone.hold('isEmployee')
  await phone.type('输入业主电话', '13800001004')
  leavePhone()
  await phone.type('输入业主电话', '13900002222')
  release()
  await phone.idle()
  expect(valueOf('输入业主电话')).toBe('13900002222')

  // Submitting while the question is open has to wait for its answer, which then stops the save.
  const answer = phone.hold('isEmployee')
  await phone.type('输入业主电话', '13800001004')
  leavePhone()
  await phone.tap('提交')
  await phone.sees('加载中')
  answer()
  await phone.sees('请更换业主电话')
  await phone.idle()
  expect(phone.requests('saveBuildingResource')).toEqual([])
})

test('a grab survives a lost connection, and the form stays until its answer is read', async () => {
  const phone = await startPhone({ as: '1004' })
  const office = offices.find((one) => !one.maintainUuid)!
  phone.open('bussnessDetial', { id: office.id, type: 2 })
  await phone.tap('成为维护人')
  // After a lost answer he may already be the maintainer, and the next try is refused. The form
  // then looks the listing up and reports success if it bears his id.
  for (const cut of ['fail', 'lose'] as const) {
    phone[cut]('grabPublicShop')
    await phone.tap('提交')
    await phone.sees('没有收到回复，可能已经成功')
    // The notice has to be gone before the next round, which would otherwise see the old one.
    await phone.misses('没有收到回复，可能已经成功')
    phone.mend('grabPublicShop')
  }
  await phone.tap('提交')
  await phone.sees('恭喜你，抢盘成功，您已成为维护人')
  // The form is still the current screen while the answer is read; only 确定 leads back to the
  // detail.
  expect(phone.screen).toContain('addWritingBuiding')
  await phone.tap('确定')
  await phone.sees('编辑')
  expect(office.maintainUuid).toBe(accounts.storeOwner)
})

// An empty message from the server is replaced by the form's own sentence about the daily limit.
test.each([
  ['该房源已有维护人', '该房源已有维护人'],
  ['', '每天只能抢5个房源哦，你今天的次数已经耗尽了~'],
])('a grab refused with %j says %j', async (message, shown) => {
  const phone = await startPhone({ as: '1004' })
  phone.refuse('grabPublicShop', message)
  phone.open('shopGet', { id: shops.find((one) => !one.maintainUuid)!.id, type: 2 })
  await phone.tap('提交')
  await phone.sees(shown)
  // The type sent is that of the kind, 1 for a shop, and not the 2 that opened the form for taking
  // over.
  expect(phone.requests('grabPublicShop')).toMatchObject([{ data: { type: '1' } }])
})
