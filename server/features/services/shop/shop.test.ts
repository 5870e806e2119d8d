/*
 * Tests the supply shop from order and cart to payment, collection and return, above all that
 * stock is taken and given back exactly once. Employees act through ask, the counter through plain
 * form posts, and the tables are read directly to check the outcome. The expected figures are
 * those of the seeded catalogue, so a change of stock or price there changes them here.
 */
import { beforeEach, expect, test } from 'vitest'
import { freshServer } from '../../../../test/ask'
import { applications } from '../../../common/approvals/applications'
import { cartRows, supplyOrders } from './orders'
import { outboundRecords } from './outbound'
import { optionsOf, supplies } from './supplies'

let server: ReturnType<typeof freshServer>
let agent: Awaited<ReturnType<typeof server.login>>
beforeEach(async () => {
  server = freshServer()
  agent = await server.login('1005')
})

/**
 * Looks the option up anew at each call, so its stock is the current one. The place is its
 * position among the item's options.
 */
const optionOf = (name: string, place = 0) => optionsOf(supplies.find((one) => one.name === name)!.id)[place]!
/**
 * The option's id goes under both names, as ordering reads suppliesProperty and borrowing or
 * receiving reads properties.
 */
const goods = (name: string, num: number, place = 0) => {
  const { id, suppliesId } = optionOf(name, place)
  return { suppliesId, suppliesProperty: id, properties: id, num }
}
/**
 * The counter's page takes a form and is called without any login.
 */
const atCounter = (action: string, id: number) =>
  server.app.request(`http://x/practice/${action}`, { method: 'POST', body: new URLSearchParams({ id: String(id) }) })
const recordsIn = async (status: number) =>
  (await agent.ask<{ list: { id: number; suppliesName: string }[] }>('getSuppliesOutboundRecord', { status })).data.list

test('an order costs what its goods cost, and holds their stock until it is withdrawn, once and by its owner', async () => {
  // The total sent along is wrong on purpose and must be ignored: 3 × 0.1 makes 0.3, and 5000 less
  // 3 leaves 4997.
  await agent.ask('addOrder', { ...goods('带看鞋套', 3), totalPrice: 0.01, type: 1 })
  // The newest order comes first, ahead of the seeded one from 20 hours before.
  const [order] = (await agent.ask<{ orderId: number; orderTotalPrice: number }[]>('getPendingPaymentList')).data
  expect([order!.orderTotalPrice, optionOf('带看鞋套').stock]).toEqual([0.3, 4997])

  const other = await server.login('1006')
  const codes = []
  // Somebody else is refused, the owner succeeds, and his second try is refused, so the stock
  // isn't given back twice.
  for (const who of [other, agent, agent]) codes.push((await who.ask('cancelOrder', { orderId: order!.orderId })).responseCode)
  expect(codes).toEqual([500, 200, 500])
  expect(optionOf('带看鞋套').stock).toBe(5000)
})

test.each([
  ['addOrder', '男士西装外套', 5, { type: 1 }, '男士西装外套库存不足，仅剩4件'],
  ['addOrder', '工牌', -1, { type: 1 }, '请选择数量'],
  ['addOrder', '工牌', 1.5, { type: 2 }, '请选择数量'],
  ['addOrder', '投影仪', 1, { type: 1 }, '该商品不支持此操作'],
  ['suppliesOutboundRecord', '工牌', 1, { type: 2 }, '该商品不支持此操作'],
  ['suppliesOutboundRecord', '投影仪', 5, { type: 3, returnDate: '2026/5/20' }, '投影仪库存不足，仅剩4台'],
  ['suppliesOutboundRecord', '投影仪', 1, { type: 3, returnDate: '2026/5/19' }, '归还时间不能早于今天'],
  ['suppliesOutboundRecord', '投影仪', 1, { type: 3, returnDate: '2026/06/31' }, '归还时间格式错误'],
] as const)('%s of %s × %d with %j is refused', async (operation, name, num, more, message) => {
  // Read before the request, to show that a refusal leaves the stock untouched.
  const { stock } = optionOf(name)
  expect((await agent.ask(operation, { ...goods(name, num), ...more })).responseMessage).toBe(message)
  expect(optionOf(name).stock).toBe(stock)
})

test('what is sold in advance needs no stock, and shows none below 0', async () => {
  const wanted = goods('周年纪念衫', 2)
  // The shirt starts with a stock of 0, so ordering two works only because it is sold in advance.
  expect((await agent.ask('addOrder', { ...wanted, type: 1 })).responseCode).toBe(200)
  const { data } = await agent.ask<{ suppliesPropertyVos: { stock: number }[] }>('getSuppliesDetails', wanted)
  expect(data.suppliesPropertyVos[0]!.stock).toBe(0)
})

test('a cart is ordered whole or not at all, and only by its owner', async () => {
  // The two badges end up in one row of 2, and the jackets take all 4 of their first size.
  for (const one of [goods('工牌', 1), goods('工牌', 1), goods('男士西装外套', 4)]) await agent.ask('addOrder', { ...one, type: 2 })
  const orderItemIds = cartRows.all().map(({ id }) => id)
  const other = await server.login('1006')
  await other.ask('modifyShoppingCart', { type: 1, orderItemIds })
  // Leaves 3 jackets in stock, so the cart with 4 can no longer be ordered.
  await other.ask('addOrder', { ...goods('男士西装外套', 1), type: 1 })

  expect((await agent.ask('modifyShoppingCart', { type: 2, orderItemIds })).responseMessage).toContain('仅剩3件')
  expect(cartRows.all().map(({ num }) => num)).toEqual([2, 4])
  // The badges alone could have been had, but their stock is still full: nothing was taken for
  // half an order.
  expect(optionOf('工牌').stock).toBe(120)
})

test('a paid order is collected, once and by its owner', async () => {
  await agent.ask('addOrder', { ...goods('工牌', 1), type: 1 })
  const { id } = supplyOrders.all().at(-1)!
  await atCounter('paySupplies', id)
  // The second payment finds no order any more and mustn't add a second record.
  await atCounter('paySupplies', id)
  const [record, ...more] = (await recordsIn(2)).filter(({ suppliesName }) => suppliesName === '工牌')
  expect(more).toEqual([])

  const codes = []
  for (const who of [await server.login('1006'), agent, agent])
    codes.push((await who.ask('goodsOutbound', { suppliesOutboundRecordId: record!.id })).responseCode)
  expect(codes).toEqual([500, 200, 500])
  expect((await recordsIn(3))[0]!.id).toBe(record!.id)
})

test('what is borrowed comes back into stock: when it is refused, or returned', async () => {
  const owner = await server.login('1004')
  // Asks for one projector, lets the store owner decide, and returns the stock after that.
  async function borrow(status: number) {
    await agent.ask('suppliesOutboundRecord', { ...goods('投影仪', 1), type: 3, returnDate: '2026/05/25' })
    await owner.ask('approveBorrowApprove', { processApplyId: applications.all().at(-1)!.id, status })
    return optionOf('投影仪').stock
  }
  // Refused with 2, the projector is back and 4 remain; passed with 1, it stays out and 3 remain.
  expect([await borrow(2), await borrow(1)]).toEqual([4, 3])

  const record = outboundRecords.all().at(-1)!
  // It hasn't been collected yet, so this return must do nothing, and the date below is still the
  // one that was asked for.
  await atCounter('returnSupplies', record.id)
  expect(record).toMatchObject({ status: 2, returnDate: '2026-05-25' })
  // Now it is collected and the status goes from 2 to 4, from which the second return can succeed.
  await agent.ask('goodsOutbound', { suppliesOutboundRecordId: record.id })
  expect(record.status).toBe(4)
  await atCounter('returnSupplies', record.id)
  expect([record.status, optionOf('投影仪').stock]).toEqual([7, 4])
})
