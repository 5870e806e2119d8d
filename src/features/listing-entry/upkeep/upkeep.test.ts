/*
 * Checks the upkeep forms from two sides: the functions that build rows and records are called
 * directly, and the screens are worked on a test phone whose server changes the same listing
 * objects that the tests hold. That is why a test can read the outcome from its listing after a
 * save.
 */
import { expect, test } from 'vitest'
import { ownListing } from '../../../../test/listing-samples'
import { startPhone } from '../../../../test/phone'
import { rentalBody } from './rental-facts'
import { saleRecord, saleSections } from './sale-facts'

test.each([
  ['出售', ['sellVisitTime']],
  ['出租', ['rentVisitTime']],
  ['租售', ['sellVisitTime', 'rentVisitTime']],
  [undefined, []],
])('viewing times of %s', (tradeType, fields) => {
  const rows = saleSections(tradeType).flatMap((section) => section.rows)
  expect(rows.filter(({ label }) => label === '常规看房时间').map(({ field }) => field)).toEqual(fields)
})

test('what each form sends back of a record with further keys', () => {
  const sale = saleRecord('7', { id: null, fullYearDesc: 3, empty: null, filled: 'x' })
  expect(sale).toMatchObject({ id: '7', fullYearDesc: 3, empty: '', parkingPlace: 0, rentVisitTime: '' })
  // 27 form fields, with both viewing times among them, and then id and empty; filled isn't there.
  expect(Object.keys(sale)).toHaveLength(29)
  expect(rentalBody('7', { houseId: null, bed: -1, zero: 0, filled: 'x' })).toMatchObject({
    houseId: '7',
    bed: -1,
    TV: '',
    zero: '',
    filled: 'x',
  })
})

test.each([
  ['maintenanceManage', 'getMaintenanceInfo', '获取维护信息失败：系统繁忙'],
  ['mainTenanceRent', 'returnByHouseId', '系统繁忙'],
  ['roomEvaluation', 'getHouseDetailInfoById', '系统繁忙'],
  ['uploadCredentials', 'request.getAttachmentById', '获取备件信息失败：系统繁忙'],
] as const)('%s saves nothing before its record has loaded', async (screen, load, told) => {
  const phone = await startPhone({ as: '1005' })
  // Refused before the screen opens, since the record is asked for on opening.
  phone.refuse(load, '系统繁忙')
  phone.open(screen, { id: ownListing('出售').id })
  await phone.sees(told)
  expect(phone.text).not.toMatch(/保存|提交/)
  phone.mend(load)
  await phone.tap('重新加载')
  await phone.sees(/保存|提交/)
})

test('the sale form keeps a year of a day, and leaves the other facts as they are by then', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = Object.assign(
    ownListing('出售', ({ mortgage }) => mortgage),
    { parkingPlace: -1, deliveryTime: '2019' },
  )
  // Saving changes this very object, so the comparison needs a deep copy.
  const before = structuredClone(listing)
  phone.open('maintenanceManage', { id: listing.id, tradeType: '出售' })
  await phone.sees('有无车位')
  const parking = [...document.querySelectorAll('.chips-field')].find(({ textContent }) => textContent.startsWith('有无车位'))!
  expect(parking.querySelector('[aria-checked=true]')?.textContent.trim()).toBe('无')
  await phone.tapBeside('是否随时可签', '否')
  // The server's reason changes while the form is open. The form hasn't touched it, so the save
  // has to leave the new one in place.
  Object.assign(listing, { sellReason: '置换' })
  await phone.tap('交房时间')
  await phone.tap('2021')
  await phone.tapOn('.van-picker__confirm')
  await phone.tap('保存')
  await phone.sees('更新维护信息成功')
  // parkingPlace was shown as 无 and yet stays -1: showing a value doesn't change it.
  expect(listing).toMatchObject({ ...before, signAble: -1, deliveryTime: '2021', sellReason: '置换' })
})

test('the rental form tells five faults under their rows, and then the sixth', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = Object.assign(
    ownListing('出租', ({ bed }) => bed),
    { paymentDemand: '', isOwner: undefined },
  )
  phone.open('mainTenanceRent', { id: listing.id })
  await phone.tap('提交')
  await phone.sees('请输入付款方式')
  await phone.type('付款要求', '押一付三')
  await phone.misses('请输入付款方式')
  await phone.tap('提交')
  // This row has no text of its own for a missing answer; the one told is 请选择 with its label.
  await phone.sees('请选择联系人是否为业主')
  await phone.tapBeside('联系人是否为业主', '否')
  await phone.tap('提交')
  await phone.misses('家具家电')
  // Of three submits the first two stopped at an open row and sent nothing.
  expect(phone.requests('ReturnInfoToHouseRentInfoAndHouse')).toHaveLength(1)
  expect(listing).toMatchObject({ paymentDemand: '押一付三', isOwner: -1 })
})

test('a stored title that is too long is refused rather than cut; typing stops at the limit', async () => {
  const phone = await startPhone({ as: '1005' })
  const listing = Object.assign(ownListing('出售'), { title: '字'.repeat(36) })
  phone.open('roomEvaluation', { id: listing.id })
  await phone.tap('保存')
  await phone.sees('房源标题20-35字')
  await phone.type('请输入房源标题', '字'.repeat(20))
  // The emoji takes two UTF-16 units, so the text has 151. It is left out whole, not cut to half a
  // character.
  await phone.type('请输入房源评论', `${'字'.repeat(149)}🏠`)
  await phone.tap('保存')
  await phone.sees('新增成功')
  expect(listing).toMatchObject({ title: '字'.repeat(20), comment: '字'.repeat(149) })
})
