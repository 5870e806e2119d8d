/*
 * Follows a payment from the agent's request through the payer's page to the receipt, with the
 * clock set by hand. The helper collecting picks a contract by city and state and returns
 * functions that place an order, ask for its state and ask for its receipt. They share one server,
 * so moving its clock or changing its lease affects orders that were placed before.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../../src/api/codes/contracts'
import { mainCity } from '../../../../src/api/codes/places'
import { freshServer } from '../../../../test/ask'
import { contractNumbers } from '../../../common/signing/contracts'
import { leases } from '../leases/lease-form'
import { cityOf, payersOf, paymentOrders } from './orders'

const { fddRecordId } = contractNumbers

/**
 * The defaults give a contract that can be collected on: 2 is a state that placeOrder accepts and
 * 35 a city with an account. The refusals further down depart from these one by one.
 */
async function collecting(cityId = 35, contractType = 2) {
  const server = freshServer(new Date('2026-05-20T10:00:00'))
  const agent = await server.login('1005')
  const lease = leases().find((one) => one.contractType === contractType && cityOf(one) === cityId)!
  const order = {
    amount: '3500.5',
    moneyType: '代收定金',
    userId: payersOf(lease)[1]!.userId,
    fddRecordId: fddRecordId.of(lease.id),
    cityId,
  }
  const place = (change = {}) => agent.ask<{ url: string; orderNo: string }>('saveCustomerCommissionOrder', { ...order, ...change })
  const state = async (orderNo: string) => (await agent.ask('getCustomerCommissionOrderNew', { orderNo })).data
  // Looks the last order up when it is called, so it means the one placed most recently.
  const receipt = () => agent.ask<string>('getCommissionReceipt', { aliOrderId: paymentOrders.all().at(-1)!.id })
  return { ...server, lease, place, state, receipt }
}

test('an order is paid on its page, once, and has a receipt only then', async () => {
  const { app, pass, login, lease, place, state, receipt } = await collecting()
  const { url, orderNo } = (await place()).data
  expect(await (await app.request(url)).text()).toContain('确认付款')
  expect([await state(orderNo), (await receipt()).responseCode]).toEqual(['WAIT_BUYER_PAY', 500])
  // Both pages of an order use the same key, so swapping this part of the address gives the
  // receipt's. It stays dead until there is a payment.
  expect((await app.request(url.replace('/pay/', '/receipt/'))).status).toBe(404)

  await app.request(url, { method: 'POST' })
  pass(new Date('2026-05-20T11:00:00'))
  // The second payment comes an hour later and must change nothing: the receipt below still says
  // 10:00, not 11:00.
  await app.request(url, { method: 'POST' })
  expect(await state(orderNo)).toBe('TRADE_SUCCESS')
  const page = await (await app.request((await receipt()).data)).text()
  for (const text of ['￥3,500.50', '叁仟伍佰元伍角', lease.form.leasee, '<td>2026-05-20 10:00</td>']) expect(page).toContain(text)

  const stranger = await login('1006')
  expect((await stranger.ask('getCommissionReceipt', { aliOrderId: paymentOrders.all().at(-1)!.id })).data).toBeNull()
  expect((await stranger.ask('getOrderInfoByRecordId', { recordId: fddRecordId.of(lease.id) })).data).toBeNull()
})

test('whoever asks for the same payment again, gets the same code until it is paid', async () => {
  const { app, pass, login, lease, place, state } = await collecting()
  const first = (await place()).data
  pass(new Date('2026-05-20T10:20:00'))
  // '3500.5' and '3500.50' are one amount, so the same code comes back. Asking again also restarts
  // its time, from 10:20.
  expect((await place({ amount: '3500.50' })).data).toEqual(first)
  expect((await place({ amount: '3500' })).data).not.toEqual(first)
  const listed = async () => {
    const head = await login('1004')
    return (await head.ask<{ list: { tradeStatus: string }[] }>('getOrderInfoByRecordId', { recordId: fddRecordId.of(lease.id) })).data.list
  }
  // Taken while two codes are waiting, and waiting orders are not listed. That is why the payment
  // below adds exactly one row.
  const before = await listed()

  // Forty minutes after the first request but twenty after the second, so the code still works.
  // Counted from 10:00 it would have run out, as 10:31 is already too late in the next test.
  pass(new Date('2026-05-20T10:40:00'))
  await app.request(first.url, { method: 'POST' })
  expect(await state(first.orderNo)).toBe('TRADE_SUCCESS')
  expect((await listed()).length).toBe(before.length + 1)
  expect((await place()).data).not.toEqual(first)
})

// The second case changes the stored lease after the code was handed out, which shows that the
// contract's state is looked at again on payment.
test.each<[string, (server: Awaited<ReturnType<typeof collecting>>) => unknown]>([
  ['has run out', ({ pass }) => pass(new Date('2026-05-20T10:31:00'))],
  ['belongs to a contract that was voided', ({ lease }) => (lease.contractType = contractStates.voided)],
])('a code that %s can no longer be paid', async (_, end) => {
  const server = await collecting()
  const { app, place, state } = server
  const { url, orderNo } = (await place()).data
  end(server)
  expect((await app.request(url, { method: 'POST' })).status).toBe(404)
  expect(await state(orderNo)).toBe('TRADE_CLOSED')
})

// The amounts fail for different reasons: '0.00' is well written but nothing, '1.005' has a third
// decimal, and '1e3' is a number to JavaScript but not written in plain digits. The last two rows
// part a city without a usable account from an account in the wrong city.
test.each([
  [35, 2, { amount: '0.00' }, '收款金额须大于0，且最多两位小数'],
  [35, 2, { amount: '1.005' }, '收款金额须大于0，且最多两位小数'],
  [35, 2, { amount: '1e3' }, '收款金额须大于0，且最多两位小数'],
  [35, 2, { userId: 2 }, '付款人不是该合同的签约方'],
  [35, 0, {}, '合同签署完毕后才能收款'],
  [1, 2, {}, '当前城市暂无收款账户'],
  [1, 2, { cityId: mainCity }, '只能收款到合同所在城市的账户'],
])('in city %i, on a contract in state %i, %j is refused', async (cityId, contractType, change, message) => {
  const { place } = await collecting(cityId, contractType)
  expect((await place(change)).responseMessage).toBe(message)
})
