/*
 * Tests collecting payments on a rental contract, from the form through the code that the tenant
 * scans to the receipt. `archived` finds a lease and fakes the intervals, `fillIn` completes the
 * form, and `pay` settles an order on the server as if the tenant had paid. Nothing shows on the
 * phone until a `poll` has fetched that state, so the order is: collect, pay, poll. Counting the
 * status requests proves when polling ends.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { contractStates } from '@/api/codes/contracts'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import * as sharing from '@/runtime/phone/share'
import { contractNumbers } from '../../../../server/common/signing/contracts'
import { leases } from '../../../../server/features/rental-contracts/leases/lease-form'
import { cityOf, pay, payersOf, paymentOrders } from '../../../../server/features/rental-contracts/payments/orders'
import { startPhone, type Phone } from '../../../../test/phone'

const { fddRecordId } = contractNumbers
const share = vi.spyOn(sharing, 'share').mockResolvedValue(true)
afterEach(() => void vi.useRealTimers())

/** An archived lease without payments; polls fire when `poll` says so. */
async function archived(cityId = 35) {
  const phone = await startPhone({ as: '1005' })
  // A lease that already has an order is passed over, as earlier payments would change what is
  // still owed and what the contract lists.
  const lease = leases().find(
    (one) =>
      one.contractType === contractStates.archived &&
      cityOf(one) === cityId &&
      !paymentOrders.find(({ contractId }) => contractId === one.id),
  )!
  // The intervals are faked before a screen is opened, so a poll started later runs on the fake
  // clock.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const collect = (type: number) => phone.open('alipayView', { contractId: lease.id, fddRecordId: fddRecordId.of(lease.id), cityId, type })
  return { phone, lease, collect, tenant: payersOf(lease)[1]! }
}

/**
 * Leaves the form filled in but not sent, so a test can send it, or change the amount first. The
 * pattern also holds the kinds of payment to their order.
 */
async function fillIn(phone: Phone, amount: string, payer: string, kind = '代收定金') {
  await phone.sees('收款公司')
  await phone.idle()
  await phone.type('收款金额', amount)
  await phone.tap('款项')
  await phone.sees(/业主佣金\n客户佣金\n开发商佣金\n代收定金\n交房保证金\n取消/)
  await phone.tap(kind)
  await phone.tap('付款人')
  await phone.tap(payer)
  await phone.tap('确定')
}

/**
 * Payment screens ask every second, the contract's detail less often; hence the number of seconds.
 */
async function poll(phone: Phone, seconds = 1) {
  vi.advanceTimersByTime(seconds * 1000)
  await phone.idle()
}

// Three status requests are expected in all: one while unpaid, one refused and one that finds the
// payment. The five seconds after the success must add none.
test('a payment is collected from the contract, succeeds only once it is paid, and has a receipt to share', async () => {
  const { phone, lease, tenant } = await archived()
  phone.open('contractDetail', { contractId: lease.id })
  await phone.tap('收款')
  await phone.tap('支付宝支付')
  await fillIn(phone, '3500.50', tenant.name)
  // Nobody is ticked now.
  await phone.tap('付款人')
  // Tapping the ticked payer unticks him. Confirming with nobody ticked keeps the earlier choice,
  // as the `userId` sent below is still the tenant's.
  await phone.tapOn('[aria-checked=true]')
  await phone.tap('确定')
  await phone.tap('收款')
  await phone.sees('￥3,500.50')
  expect(phone.requests('saveCustomerCommissionOrder').map(({ data }) => data)).toEqual([
    {
      amount: '3500.50',
      moneyType: '代收定金',
      userId: `${tenant.userId}`,
      fddRecordId: `${fddRecordId.of(lease.id)}`,
      cityId: '35',
      needCityId: 'true',
    },
  ])

  // Saving and restoring the stack stands for a restart of the app: the amount must still be there
  // and polling must go on.
  await poll(phone)
  restoreStack(saveStack())
  await phone.sees('￥3,500.50')
  // The refusal carries the very word that `isPaid` looks for. A screen that took it for the state
  // of the order would announce a success that never was.
  phone.refuse('getCustomerCommissionOrderNew', 'TRADE_SUCCESS')
  await poll(phone)
  phone.mend('getCustomerCommissionOrderNew')
  expect(phone.text).not.toContain('成功')
  pay(paymentOrders.all().at(-1)!, new Date())
  await poll(phone)
  await phone.sees('收款成功')
  await poll(phone, 5)
  expect(phone.requests('getCustomerCommissionOrderNew')).toHaveLength(3)

  await phone.tap('完成')
  await phone.sees('3,500.50元')
  await phone.tap('查看收条')
  await phone.tap('分享')
  const url = document.querySelector('iframe')!.getAttribute('src')
  expect(url).toContain('/pages/receipt/')
  expect(share).toHaveBeenCalledWith({ title: 'Domvio', text: '佣金收条', url })
})

// The amounts hang on the lease's own fee. If it is 3000, 2990 is paid first and 10 stays owed, so
// asking for 3000 again brings the question, and 10 goes through without it.
test('more than is owed is charged only on purpose, and whoever pays late shows on the contract that is open', async () => {
  const { phone, lease, tenant } = await archived()
  const fee = Number(lease.form.agencyFee)
  phone.open('contractDetail', { contractId: lease.id })
  const collect = async (amount: number) => {
    await phone.tap('收款')
    await phone.tap('支付宝支付')
    await fillIn(phone, String(amount), tenant.name, '客户佣金')
    await phone.tap('收款')
  }
  await collect(fee - 10)
  await phone.sees('向我付款')
  phone.back()
  await phone.sees('收款记录')
  // The detail has polled once by now and must not show the unpaid order as paid; the next poll
  // comes after `pay`.
  await poll(phone, 3)
  await phone.misses('支付成功')
  pay(paymentOrders.all().at(-1)!, new Date())
  await poll(phone, 3)
  await phone.sees('支付成功')

  await collect(fee)
  await phone.sees('只剩10元未收')
  await phone.tap('取消')
  // The one request is the first collection's: cancelling the question sent no second order.
  expect(phone.requests('saveCustomerCommissionOrder')).toHaveLength(1)
  await phone.type('收款金额', '10')
  await phone.tap('收款')
  await phone.sees('向我付款')
})

// The empty form and 1.005, with its three decimals, are both turned down, and the other entries
// stay, so changing the amount to 1 is enough. The single status request was made before he went
// back.
test('WeChat has operations of its own; a refusal keeps the form, and leaving ends the poll', async () => {
  const { phone, collect, tenant } = await archived()
  collect(2)
  await phone.sees('收款公司')
  await phone.tap('收款')
  await phone.sees('请将表单填写完整')
  await fillIn(phone, '1.005', tenant.name)
  await phone.tap('收款')
  await phone.sees('最多两位小数')
  await phone.type('收款金额', '1')
  await phone.tap('收款')
  await phone.sees('微信扫一扫，向我付款')
  await poll(phone)
  phone.back()
  await phone.misses('微信收款')
  await poll(phone, 5)
  expect(phone.requests('getWechatPayOrderStatus')).toHaveLength(1)
})

// The notice about the missing account can be dismissed, but the button then refuses as well.
test.each([
  [1, '当前城市并未设置支付宝收款公司,请先联系管理员添加收款公司'],
  [2, '当前城市并未设置微信收款账户,请先联系管理员添加收款账户'],
])('in 西昌, where the user does not work, kind %i collects nothing', async (type, text) => {
  const { phone, collect } = await archived(1)
  collect(type)
  await phone.sees(text)
  await phone.tap('确定')
  await phone.tap('收款')
  await phone.sees('当前城市暂无收款账户，不可操作')
})

// The answer has a state but no `transactionReportInfo`, so there is no `fddRecordId` to collect
// against. The detail stays open and the orders are never asked for.
test('a contract without a record for payments opens no collection', async () => {
  const { phone, lease } = await archived()
  phone.answerWith('getContractInfo', { contractType: 2 })
  phone.open('contractDetail', { contractId: lease.id })
  await phone.tap('收款')
  await phone.tap('支付宝支付')
  await phone.sees('暂无合同信息！')
  expect([phone.screen, phone.requests('getOrderInfoByRecordId')]).toEqual([expect.stringContaining('contractDetail'), []])
})

// All three operations fail while the screen loads and work again before the first tap. The form
// can be completed without reopening the screen, so what is missing is fetched again on demand.
test('what a weak network kept back is asked for by the tap that needs it', async () => {
  const { phone, collect, tenant } = await archived()
  const needed = ['getAccountInfoByCityId', 'getParameterByCode1', 'getSignList'] as const
  for (const operation of needed) phone.fail(operation)
  collect(1)
  await phone.idle()
  for (const operation of needed) phone.mend(operation)
  await phone.tap('付款人')
  await phone.tap(tenant.name)
  await phone.tap('确定')
  await phone.tap('款项')
  await phone.tap('代收定金')
  await phone.type('收款金额', '20')
  await phone.tap('收款')
  await phone.sees('向我付款')
})
