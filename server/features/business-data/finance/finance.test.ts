/*
 * Checks the finance answers against each other rather than against fixed sums of money: charts
 * against breakdowns, breakdowns against record lists, and the books before a payment against
 * those after it. Each test starts a server of its own and asks it as a logged-in user, mostly
 * through shareholder, which returns two askers bound to that login. One test also reaches past
 * the requests and moves a deal in the shared records, so it has to read its earlier figures
 * before it does so.
 */
import { expect, test } from 'vitest'
import { dealStates } from '../../../../src/api/codes/deals'
import { difference, sum } from '../../../../src/runtime/text/money'
import { freshServer, type OperationName } from '../../../../test/ask'
import { isCollected, transactionReports } from '../../../common/records/deals'
import { moveDeal } from '../../deals/deal-work'
import type { Category } from './statements'

type Sides = Record<'propertyList' | 'liabilitiesList', Category[]>
type Chart = { date: string[] } & Record<'putAwayAmountList' | 'branchAmountList' | 'differenceList', number[]>

/**
 * The company asked about unless a query names another: data spreads the query after this id, so {
 * companyId: 502 } wins over 501.
 */
const companyId = 501
const totalOf = (rows: { amount: number }[]) => sum(...rows.map(({ amount }) => amount))

async function shareholder(now?: Date) {
  const { ask } = await freshServer(now).login('1000')
  const data = async <T>(operation: OperationName, query: object = {}) => (await ask<T>(operation, { companyId, ...query })).data
  // Merges both sides of the three breakdowns into one object, from describe to amount. That loses
  // nothing as long as no two categories share a describe. Categories with an amount of zero are
  // missing from it, because the server leaves them out.
  async function categories(query: object) {
    const operations = ['getCompanyReceivableProfitDetails', 'getCompanyRealProfitDetails', 'getCompanyPropertyProfitDetails'] as const
    const sides = await Promise.all(operations.map((operation) => data<Sides>(operation, query)))
    return Object.fromEntries(sides.flatMap((one) => Object.values(one).flat()).map(({ describe, amount }) => [describe, amount]))
  }
  return { data, categories }
}

test.each([
  ['getCompanyPropertyProfit', 'getCompanyPropertyProfitDetails'],
  ['getCompanyRevenueProfit', 'getCompanyReceivableProfitDetails'],
  ['getCompanyRealProfit', 'getCompanyRealProfitDetails'],
] as const)('each of the twelve months of %s is the sum of its breakdown', async (operation, breakdown) => {
  const { data } = await shareholder()
  const { date, putAwayAmountList, branchAmountList, differenceList } = await data<Chart>(operation)
  // No time is passed to shareholder here, so the last month also pins the clock that freshServer
  // starts with when given none.
  expect([date.length, date.at(-1)]).toEqual([12, '2026-05'])
  // The labels of the chart go back as mouthDate, so a label has to stay in the form that the
  // breakdown accepts, such as 2026-05.
  const months = await Promise.all(date.map((mouthDate) => data<Sides>(breakdown, { mouthDate })))
  expect(months.map(({ propertyList }) => totalOf(propertyList))).toEqual(putAwayAmountList)
  expect(months.map(({ liabilitiesList }) => totalOf(liabilitiesList))).toEqual(branchAmountList)
  expect(months.map((one) => difference(totalOf(one.propertyList), totalOf(one.liabilitiesList)))).toEqual(differenceList)
})

test.each(['2026-05-20T10:00', '2026-06-01T00:30', '2026-12-31T22:00'])(
  'on %s every category of the month is filled, for each store of 成都',
  async (now) => {
    // The second of the three times is half an hour into a month, when a category could most
    // easily still be empty.
    const { categories } = await shareholder(new Date(now))
    // The 18 are 5 of the receivable profit, 9 of the real profit and 4 of the balance. As zero
    // amounts are left out, one empty category makes it 17. Slicing 2026-06-01T00:30 to seven
    // characters asks for 2026-06.
    for (const id of [501, 502, 503]) expect(Object.keys(await categories({ companyId: id, mouthDate: now.slice(0, 7) }))).toHaveLength(18)
  },
)

test.each(['2026-05-20T10:00', '2026-06-01T00:30', '2026-12-31T22:00'])(
  'on %s the stores of 成都 have made a profit this month, and have more to come',
  async (now) => {
    const { data } = await shareholder(new Date(now))
    // The last entry of differenceList is the current month, in which income has to exceed
    // outgoings for the profit due as well as for the one received.
    for (const id of [501, 502, 503])
      for (const profit of ['getCompanyRevenueProfit', 'getCompanyRealProfit'] as const)
        expect((await data<Chart>(profit, { companyId: id })).differenceList.at(-1), `${id} ${profit}`).toBeGreaterThan(0)
  },
)

test('the records of a category add up to its amount', async () => {
  const { data, categories } = await shareholder()
  const amounts = await categories({ mouthDate: '2026-05' })
  // The page has to hold a month's records in full, since totalOf adds up just the rows that came
  // back.
  const month = { startDate: '2026-05-01', endDate: '2026-05-31', pageSize: 100 }
  // The number is the trade: 1 for 新房, 2 for 二手, 3 for 租赁. Entries without one cover all trades.
  const lists: [string, OperationName, number?][] = [
    ['新房实收佣金', 'getReceivedCompanyTransactionReport', 1],
    ['二手实收佣金', 'getReceivedCompanyTransactionReport', 2],
    ['租赁应收佣金', 'getNotReceivedTransactionReport', 3],
    ['已付佣金', 'getPaidTransactionReport'],
    ['待付佣金', 'getNotPaidTransactionReport'],
    ['交房保证金', 'getDeliveryAmountDetails'],
    ['客情费', 'getCustomerSentimentAmountDetails'],
    ['服务及公摊费', 'getServicesAndSharingDetails'],
    ['已收税费', 'getReceivedTaxationDetails'],
    ['待收税费', 'getNotReceivedTaxationDetails'],
  ]
  for (const [describe, operation, dealType] of lists)
    expect(totalOf((await data<{ list: Category[] }>(operation, { ...month, dealType })).list), describe).toBe(amounts[describe])
  // Expenses are checked apart from the rest, because their rows carry no amount of their own: it
  // stands as text inside the JSON of showData.
  const { list } = await data<{ list: { showData: string }[] }>('getCompanyPropertyTypeDetails', month)
  expect(sum(...list.map(({ showData }) => parseFloat((JSON.parse(showData) as { 报销金额: string }).报销金额)))).toBe(amounts.报销)
})

test('money that comes in moves from the receivables to the bank, and leaves the month before as it was', async () => {
  const { categories } = await shareholder()
  // Comparing with '2026-05' as text takes deals signed up to the end of April, as '2026-05-01'
  // already sorts after it. The deal is thus owed in both months that are compared.
  const deal = transactionReports.find(
    (one) =>
      one.companyId === companyId &&
      one.dealType <= 3 &&
      one.status !== dealStates.voided &&
      !isCollected(one) &&
      one.signingTime < '2026-05',
  )!
  // Both months are read before the deal moves, since moving it changes the records that the
  // server answers from.
  const [april, may] = [await categories({ mouthDate: '2026-04' }), await categories({ mouthDate: '2026-05' })]
  while (!isCollected(deal)) moveDeal(deal, { by: 0, now: new Date('2026-05-20T10:00') })

  // The receivables fall by the whole commission, but the bank gains less: what the same moves add
  // to 服务及公摊费 and 客情费 goes out again. A commission of 100 with 5 more of each would raise the bank
  // by 90.
  const after = await categories({ mouthDate: '2026-05' })
  expect(difference(may.应收账款, after.应收账款)).toBe(deal.totalCommission)
  expect(difference(after.银行存款, may.银行存款)).toBe(
    difference(sum(deal.totalCommission, may.服务及公摊费, may.客情费), after.服务及公摊费, after.客情费),
  )
  // At the end of April the commission was still open, so a payment in May may not change what
  // that month shows.
  expect(await categories({ mouthDate: '2026-04' })).toMatchObject({ 银行存款: april.银行存款, 应收账款: april.应收账款 })
})

test.each(['getCompanyRealProfit', 'getCompanyRealProfitDetails', 'getTotalCreateAServant', 'getPaidTransactionReport'] as const)(
  '%s is refused to the head of the company’s store, who is no shareholder',
  async (operation) => {
    // The month has to be a valid one, because getTotalCreateAServant looks at it before it looks
    // at who is asking, and would otherwise refuse for another reason.
    const { ask } = await freshServer().login('1002')
    expect((await ask(operation, { companyId, mouthDate: '2026-05' })).responseMessage).toBe('只有股东可以查看公司财务')
  },
)
