/*
 * Follows one agency fee through three views that have to agree: the collection list of the
 * contract, the deal's report and the company's books. The tenant first pays all but 100.1 of it
 * on the payment page, then the agent files the report with the whole fee, and the deal is moved
 * on until the rest is collected. A deposit of 3000 goes along to show that it does not count
 * towards the fee.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../../src/api/codes/contracts'
import { difference, sum } from '../../../../src/runtime/text/money'
import { freshServer } from '../../../../test/ask'
import { messages } from '../../../common/chat/chat'
import { companies } from '../../../common/departments/companies'
import { sumOf } from '../../../common/figures/fen'
import { isCollected, transactionReports, type TransactionReport } from '../../../common/records/deals'
import { mainAgent } from '../../../common/seeding/accounts'
import { contractNumbers } from '../../../common/signing/contracts'
import { booksOf } from '../../business-data/finance/books'
import { moveDeal } from '../../deals/deal-work'
import { leases } from '../leases/lease-form'
import { cityOf, ordersOf, payersOf } from './orders'

test('what a tenant has paid stands in the report, and the office collects no more than the rest', async () => {
  const now = new Date('2026-05-20T10:00:00')
  const { app, login } = freshServer(now)
  const [agent, office] = [await login('1005'), await login('1001')]
  // A lease without any orders, so that the sums below consist of nothing but what this test pays.
  const lease = leases().find((one) => one.contractType === contractStates.archived && cityOf(one) === 35 && !ordersOf(one.id).length)!
  const fee = Number(lease.form.agencyFee)
  // The odd tenth in the rest makes a sum that is not exact to the cent show up.
  const part = difference(fee, 100.1)

  interface Collected {
    list: { receiptAmount: string }[]
    receivables: unknown[]
    isAwaited: boolean
  }
  const collected = async () =>
    (await office.ask<Collected>('getOrderInfoByRecordId', { recordId: contractNumbers.fddRecordId.of(lease.id) })).data
  const order = { fddRecordId: contractNumbers.fddRecordId.of(lease.id), cityId: 35, userId: payersOf(lease)[1]!.userId }
  // Places an order and pays it on its page. In between, the contract must say that a payment is
  // awaited; after the last one it no longer does.
  const pay = async (amount: number, moneyType: string) => {
    const { data } = await office.ask<{ url: string }>('saveCustomerCommissionOrder', { ...order, amount, moneyType })
    expect((await collected()).isAwaited).toBe(true)
    await app.request(data.url, { method: 'POST' })
  }
  await pay(part, '客户佣金')
  await pay(3000, '代收定金')
  // The deposit has no row among the receivables and leaves the open part of the fee at 100.1.
  expect(await collected()).toMatchObject({
    receivables: [{ moneyType: '客户佣金', receiptAmount: fee, openAmount: 100.1 }],
    isAwaited: false,
  })
  // The agent is told of each payment, though the office placed the orders. The last two messages
  // must be the fee's and the deposit's, in the order of payment.
  const told = messages.where(({ from, chat }) => from === 'administrator' && chat.includes(`agent${mainAgent}`))
  expect(JSON.stringify(told.slice(-2))).toMatch(/收款到账.*客户佣金.*代收定金3,000元/)

  const asked = { fddContractId: contractNumbers.fddContractId.of(lease.id) }
  const { houseEmployeeUuid } = (await agent.ask<TransactionReport>('getTransactionReportByFddContractId', asked)).data
  const commissionMessage = [
    { tenant: 0, employeeId: mainAgent, ratio: 0.7 },
    { tenant: 1, employeeId: houseEmployeeUuid, ratio: 0.3 },
  ]
  const { data: id } = await agent.ask<number>('saveTransactionReport', { ...asked, totalCommission: fee, commissionMessage })
  // Names the whole fee, although the tenant has paid a part of it already. The report has to set
  // that part off, or it would be counted twice.
  const commissionRevenueList = [{ transactionReportId: id, moneyType: '客户佣金', receiptAmount: fee }]
  await agent.ask('saveBatchCommissionRevenue', { commissionRevenueList })

  const deal = transactionReports.the(id)
  const received = async () =>
    (await agent.ask<{ amount: { amount: number } }>('getCommissionRealListForApp', { transactionReportId: id })).data.amount.amount
  // Adds up what the books hold for this deal alone, over the accounts asked for. Commission and
  // its tax are booked apart, so they are asked for in pairs to make up the full amount.
  const booked = (...accounts: string[]) =>
    sum(
      ...booksOf(companies.the(deal.companyId), '2026-05-20').map((one) =>
        one.deal === deal && accounts.includes(one.account) ? one.amount : 0,
      ),
    )
  // Before the office acts, the report and the books have just the tenant's part as received and
  // 100.1 as due.
  expect([await received(), booked('commissionIn', 'taxIn'), booked('commissionDue', 'taxDue')]).toEqual([part, part, 100.1])
  // Takes the deal through its steps until it counts as collected. Received then has to be the fee
  // itself, not the fee plus the tenant's part.
  while (!isCollected(deal)) moveDeal(deal, { by: 0, now })
  expect([await received(), booked('commissionIn', 'taxIn'), booked('commissionDue', 'taxDue')]).toEqual([fee, fee, 0])
  const { list, receivables } = await collected()
  // The list now holds the tenant's part, the office's 100.1 and the deposit, which make fee +
  // 3000. The settled fee keeps its row among the receivables, with 0 open.
  expect([
    sumOf(
      list.map((one) => ({ amount: Number(one.receiptAmount) })),
      'amount',
    ),
    receivables,
  ]).toEqual([fee + 3000, [{ moneyType: '客户佣金', receiptAmount: fee, openAmount: 0 }]])
})
