/*
 * Drives the viewing screens through a simulated phone against the seeded server records, from
 * booking a viewing to signing a contract. Each test starts its phone with a fixed clock, picks
 * records of the main agent, and then checks what is on screen, what was requested or what the
 * records hold. Some tests change a record directly to reach a state, and many steps depend on the
 * screen left by the step before.
 */
import { expect, test } from 'vitest'
import { signStages } from '@/api/codes/contracts'
import { customerStates } from '@/api/codes/customers'
import { viewingStates, viewingTrades, type ViewingTrade } from '@/api/codes/viewings'
import { openScreens, topScreen } from '@/runtime/navigation/stack'
import { customers } from '../../../server/common/records/customers'
import { listings } from '../../../server/common/records/listings'
import { takeLooks } from '../../../server/common/records/viewings'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { signApplications } from '../../../server/features/sale-contracts/sign-applications'
import { startPhone } from '../../../test/phone'

/**
 * The clock is fixed because one test dates a record relative to it.
 */
const start = () => startPhone({ as: '1005', now: new Date('2026-05-20T10:00:00') })
/**
 * More than two houses are required, since the tests below reach as far as `houseIds[2]`.
 */
const toDo = (trade: ViewingTrade) =>
  takeLooks.find(
    (one) => one.employeeId === mainAgent && one.STATUS === viewingStates.toDo && one.trade === trade && one.houseIds.length > 2,
  )!

test('a sheet is checked in its order, and its agent lands on one fresh list', async () => {
  const phone = await start()
  const listing = listings.the(toDo(viewingTrades.rent).houseIds[0])
  // This customer is marked invalid, so the test also needs the picker to find such customers.
  const customer = customers.find((one) => one.employeeId === mainAgent && one.status === customerStates.invalid)!
  // A list opened on a tab and a detail lie beneath the sheet. The last check of this test expects
  // a single list without options in their place.
  phone.open('toTakeLookAt', { current1: 2 })
  phone.open('lookDetail', { takeLookId: toDo(viewingTrades.rent).id })
  await phone.tap('更多')
  await phone.tap('新增带看')
  // Submits the sheet as it stands and waits for the message. Each call comes after exactly one
  // more field is filled in, which pins the order of the checks.
  const refused = async (text: string) => {
    await phone.tap('提交')
    await phone.sees(text)
  }
  // Called without an argument, it adds the rental's own listing.
  const addListing = async ({ propertyNo } = listing) => {
    await phone.tap('增加房源')
    await phone.type('请输入小区名/房源编号/维护人', propertyNo)
    await phone.tap(propertyNo)
  }

  await refused('请选择带看楼盘')
  // Screens underneath stay in the document, so the selector leaves out those marked `under`.
  const stars = [...document.querySelectorAll('.host:not(.under) .van-field__label--required')]
  expect(stars.map(({ textContent }) => textContent)).toEqual(['房源1', '带看日期', '带看开始时间', '客户租售类型', '关联客户信息'])
  // A listing with this status is refused at the time it is picked and takes no place, so the next
  // one still becomes `houseId1`.
  await addListing(listings.find((one) => one.tradeStatus === '我售' && one.cityId === listing.cityId))
  await phone.sees('该房源的状态为“我售”，不能带看')
  await addListing()
  // The same listing a second time is refused as a duplicate, and `propertyCount` stays 1 below.
  await addListing()
  await phone.sees('请勿重复选择房源！')
  await refused('请选择到场时间')
  await phone.tap('带看日期')
  await phone.tap('确定')
  await refused('请选择客户租售类型')
  await phone.tap('求租')
  await refused('请选择带看客户')
  await phone.tap('关联客户')
  await phone.type('请输入关键字搜索', customer.phoneNumber)
  await phone.tap(customer.name)
  await refused('请选时间段')
  await phone.tap('带看开始时间')
  // Only the start is chosen. The end stays on the first hour after it, which for 23:00 is 24:00.
  await phone.tap('23:00', 0)
  await phone.tap('确定')
  // The first submission is stored but its answer is lost. The second must find it, so the count
  // rises from the 26 seen in the next test to 27 and not to 28.
  phone.lose('saveTakeLook')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('saveTakeLook')
  await phone.tap('提交')
  await phone.sees('待进行(27)')

  const { data } = phone.requests('saveTakeLook')[0]!
  // The request's values are compared as strings, and unused house places as empty ones.
  expect(data).toMatchObject({
    trade: '2',
    customerId: String(customer.id),
    propertyCount: '1',
    houseId1: String(listing.id),
    houseId2: '',
    houseId5: '',
  })
  // The end of the last hour is written as 24:00:00 of the same day, not as midnight of the next.
  expect([data.startTime, data.endTime]).toEqual([`${data.lookDate} 23:00:00`, `${data.lookDate} 24:00:00`])
  expect(openScreens.value.filter(({ address }) => address.includes('takeLookAt'))).toMatchObject([{ options: {} }])
})

test('a search leaves the counts alone and ends with its tab; leases are never searched', async () => {
  const phone = await start()
  const search = '请输入客户电话/客户姓名/带看ID进行搜索'
  phone.open('toTakeLookAt')
  await phone.sees('待进行(26)')
  await phone.type(search, '没有这个人')
  await phone.sees('~ 空空如也 ~')
  await phone.tap('租赁合同')
  await phone.sees('甲方：')
  expect(phone.text).not.toContain('没有这个人')
  await phone.type(search, '没有这个人')
  await phone.idle()
  // The search found nobody, yet the count beside the tab is still the full 26.
  expect(phone.text).toContain('待进行(26)')
  // One request without a search text shows that typing on the leases tab sent nothing further.
  expect(phone.requests('getEmployeeInitRentContract').map(({ data }) => data.searchText)).toEqual([undefined])
})

test('an application that ended before it had a contract has none to wait for', async () => {
  const phone = await start()
  const application = signApplications.find((one) => one.employeeId === mainAgent && one.respondStatus === signStages.filed)!
  // Created one second before the fixed clock, the application has to be the first row, because
  // the tap below takes the first button.
  Object.assign(application, { respondStatus: signStages.closed, cancelled: true, createTime: '2026-05-20 09:59:59' })
  phone.open('toTakeLookAt', { current1: 3 })
  await phone.tap('查看合同', 0)
  await phone.sees('该申请在生成合同前已撤销')
})

test('the last listing stays, a refused picture can be added again, one that arrived without an answer can’t, and cancelling needs a remark', async () => {
  const phone = await start()
  const look = toDo(viewingTrades.buy)
  // With two houses left, the first deletion succeeds and the second meets the rule that one must
  // stay.
  look.houseIds = look.houseIds.slice(0, 2)
  phone.open('lookDetail', { takeLookId: look.id, status: viewingStates.toDo })
  for (const answer of ['操作成功', '至少保留一套房源哦']) {
    await phone.tap('删除', 0)
    await phone.tap('确定')
    await phone.sees(answer)
    await phone.idle()
  }

  // A refused picture was not stored, so it may be offered again.
  phone.refuse('employeeAddTakeLookImage', '图片有误')
  await phone.pick('选择图片', [new File(['x'], 'a.png', { type: 'image/png' })])
  await phone.sees('图片有误')
  phone.mend('employeeAddTakeLookImage')
  await phone.tap('重新添加')
  await phone.idle()
  // This picture is stored although no answer comes back, so adding it again would store it twice.
  phone.lose('employeeAddTakeLookImage')
  await phone.pick('选择图片', [new File(['y'], 'b.png', { type: 'image/png' })])
  // Two pictures are expected: the one added again after its refusal and the one whose answer was
  // lost.
  await phone.until(() => look.phones.length === 2, 'it has arrived')
  await phone.idle()
  expect(phone.text).not.toContain('重新添加')

  await phone.tap('取消带看')
  // Confirming without a remark is refused and leaves the dialog open for the text typed next.
  await phone.tap('确定')
  await phone.sees('请输入备注信信息')
  await phone.type('请输入取消原因', '客户出差')
  await phone.tap('确定')
  await phone.misses('带看详情')
  expect(look).toMatchObject({
    STATUS: viewingStates.notDone,
    remark: '客户出差',
    houseIds: [expect.any(Number)],
    phones: [expect.any(String), expect.any(String)],
  })
})

test('a viewing that is answered without its hours bears the day of its row, and else its number', async () => {
  const phone = await start()
  const { id: takeLookId, lookDate } = toDo(viewingTrades.buy)
  // The reply carries neither a start time nor a day, so the heading must draw on what the screen
  // was opened with.
  const reply = {
    takeLookId,
    STATUS: viewingStates.toDo,
    trade: viewingTrades.buy,
    customerName: '陈女士',
    customerPhone: '',
    customerGender: '女',
    phones: [],
  }
  phone.answer('getTakeLookDetail', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: reply })))
  const heading = () => document.querySelector('.host:not(.under) .row-card h3')!.textContent
  phone.open('lookDetail', { takeLookId, status: viewingStates.toDo, lookDate })
  await phone.sees('陈女士')
  expect(heading()).toBe(lookDate)
  // Opened without the day of its row, the same reply leaves only the viewing's number for the
  // heading.
  phone.open('lookDetail', { takeLookId, status: viewingStates.toDo })
  await phone.until(() => heading() === `带看ID：${takeLookId}`, 'its number stands in place of the day')
})

test('a sale is signed for the one listing shown, a rental only for a chosen one', async () => {
  const phone = await start()
  const [sale, rental] = [toDo(viewingTrades.buy), toDo(viewingTrades.rent)]
  // Neither listing is the first of its viewing, so a screen that simply took the first house
  // would fail the checks.
  const [sold, rented] = [listings.the(sale.houseIds[2]), listings.the(rental.houseIds[1])]
  rented.tradeStatus = '有效'
  // A `houseId` narrows the detail to that listing. The first house of the same viewing must not
  // be shown.
  phone.open('lookDetail', { takeLookId: sale.id, houseId: sold.id, status: viewingStates.done, data: undefined })
  await phone.sees(sold.propertyNo)
  expect(phone.text).toContain('签约信息')
  expect(phone.text).not.toMatch(new RegExp(`完成带看|${listings.the(sale.houseIds[0]).propertyNo}`))
  await phone.tap('发起签约')
  await phone.tap('确定')
  expect(topScreen.value).toMatchObject({
    address: expect.stringContaining('signView'),
    options: { houseId: `${sold.id}`, price: `${sold.sellPrice}`, squre: `${sold.square}`, tradeType: '出售', signType: '1' },
  })

  // Without a `houseId` the viewing's houses are offered as choices, and confirming before one is
  // chosen is refused.
  phone.open('lookDetail', { takeLookId: rental.id })
  await phone.tap('发起签约')
  await phone.tap('确定')
  await phone.sees('请选择签约房源')
  // Index 1 is the second choice, which matches `houseIds[1]` taken above.
  await phone.tapOn('.choice-list button', 1)
  await phone.tap('确定')
  expect(topScreen.value).toMatchObject({
    address: expect.stringContaining('rentContract'),
    options: { houseNum: rented.propertyNo, price: `${rented.rentPrice}`, priceUnit: rented.rentPriceUnit, tradeType: '出租' },
  })

  // It is only to let by now.
  sold.sellPrice = 0
  // With a sale price of 0 the same viewing can no longer lead to a sale contract.
  phone.open('lookDetail', { takeLookId: sale.id, houseId: sold.id })
  await phone.tap('发起签约')
  await phone.tap('确定')
  await phone.sees('该房源不是出售房源')
})
