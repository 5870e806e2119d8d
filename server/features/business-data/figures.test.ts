/*
 * Checks that the dashboard operations agree with each other: a total must equal the sum of its
 * rows, the number of its records and the end or sum of its chart. Each test logs in through
 * `asking` and compares several answers for the same department and days, rather than fixed
 * amounts. Some tests first change the shared stores directly, by adding a listing or rewriting a
 * deal, and then compare the answers before and after. The last ones check which departments an
 * account may read and which phone numbers it is given.
 */
import { describe, expect, test } from 'vitest'
import { dealSides, dealStates, dealTypes } from '../../../src/api/codes/deals'
import { mainCity } from '../../../src/api/codes/places'
import { difference, sum } from '../../../src/runtime/text/money'
import { freshServer, type OperationName } from '../../../test/ask'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { transactionReports } from '../../common/records/deals'
import { listings } from '../../common/records/listings'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { count } from '../../core'

type Counts = Record<string, number>
const [city, team, franchise, otherStore, otherCity] = [601, 603, 604, 610, 625]
/**
 * The default days of `data`. They begin on the first of a month and touch twelve months, June
 * 2025 to May 2026, which lets yearly totals be compared with a monthly trend.
 */
const year = { startDate: '2025-06-01', endDate: '2026-05-20' }

/**
 * `data` insists on an answer with code 200 and names the operation when it fails; `ask` is handed
 * out too, for the tests that expect a refusal.
 */
async function asking(account: string) {
  const { ask } = await freshServer().login(account)
  const data = async <T>(operation: OperationName, query: object) => {
    // The large page keeps a list from being cut, so its length can be compared with a total. The
    // query comes last and may replace the default days.
    const reply = await ask<T>(operation, { ...year, pageSize: 5000, ...query })
    expect(reply.responseCode, `${operation}: ${reply.responseMessage}`).toBe(200)
    return reply.data
  }
  return { ask, data }
}

const added = (rows: Counts[], field: string) => sum(...rows.map((row) => row[field]))

test('deals and commission are the same wherever they are shown', async () => {
  const { data } = await asking('1000')
  // Both pairs of names are needed. `data` already sends the `startDate` of `year`, and
  // `askedDays` prefers that to `startTime`, so `startTime` alone would leave the range a year
  // long.
  const days = { startTime: '2026-05-01', endTime: '2026-05-31', startDate: '2026-05-01', endDate: '2026-05-31' }
  const ranking = await data<Counts>('selectDeptNewCommissionRanking', { deptId: city, ...days })
  const trades = await data<Counts>('findUsedAndRented', { deptId: city, ...days })
  const projects = await data<Counts>('newHomeReportingData', { deptId: city, ...days })
  // Three operations count the same deals: the ranking has all three trades, `projects` has the
  // new houses, and `trades` has second-hand and rented.
  expect([ranking.newHouseNumber, ranking.secondNumber, ranking.leaseNumber]).toEqual([
    projects.clinchADealNumber,
    trades.secondHandClinchADeal,
    trades.rentClinchADeal,
  ])

  const companies = await data<{ companyId: number }[]>('getCompanyInfoByEmId', { cityId: mainCity })
  const books = companies.map(({ companyId }) => data<Counts>('getTotalCreateAServant', { companyId, mouthDate: '2026-05' }))
  // All amounts in the monthly books of all these companies are added up, whatever their names,
  // and must give the commission of the city exactly.
  expect(sum(...(await Promise.all(books)).flatMap(Object.values<number>))).toBe(ranking.total)

  const agent = await asking('1005')
  const own = Object.values(await agent.data<Counts>('selectPersonalCommission', days))
  // The expected amount is counted without a request, straight from the measure, so this also
  // catches an error that the operations above might share.
  expect(sum(...own)).toBeCloseTo(count('commission', { from: '2026-05-01', to: '2026-05-31', who: mainAgent }), 2)
  const ranks = await agent.data<{ type: string; data: { id: number; commission: number }[] }[]>('request.getCommissionRank', {
    cityId: mainCity,
  })
  const month = ranks.find(({ type }) => type === '本月五虎')!.data
  // The ranking shows whole numbers, so the agent's sum is rounded once, after adding; rounding
  // each part first could give another result.
  expect(month.find(({ id }) => id === mainAgent)?.commission).toBe(Math.round(sum(...own)))
})

describe('second-hand figures', () => {
  test('totals, rows and records of viewings and maintenance agree', async () => {
    const { data } = await asking('1000')
    const of = { departmentId: city }
    const viewings = await data<Counts>('getTakeLookDateCount', { ...of, type: 1 })
    const viewingRows = await data<Counts[]>('getTakeLookDate', of)
    const lists = await Promise.all([1, 2, 3].map((type) => data<{ list: [] }>('getTakeLookDateInfo', { ...of, type })))
    // The fields pair up by position: `sellCount` with `two`, `rentCount` with `three`,
    // `acomCount` with `four`. The record types 1, 2 and 3 follow the same order.
    expect(['sellCount', 'rentCount', 'acomCount'].map((field) => added(viewingRows, field))).toEqual([
      viewings.two,
      viewings.three,
      viewings.four,
    ])
    expect(lists.map(({ list }) => list.length)).toEqual([viewings.two, viewings.three, viewings.four])

    // `work` keeps the order in which the answer lists its fields, which must be that of `follow`,
    // `key` and `vr` and of the three operations below.
    const work = Object.values(await data<Counts>('getTakeLookDateCount', { ...of, type: 2 }))
    const workRows = await data<Counts[]>('getMaintainDate', of)
    const operations = ['employeeCommentDetailOperationData', 'keyDetailOperationData', 'taskDetailOperationData'] as const
    const records = await Promise.all(operations.map((operation) => data<{ estateName?: string }[]>(operation, of)))
    expect(['follow', 'key', 'vr'].map((field) => added(workRows, field))).toEqual(work)
    expect(records.map(({ length }) => length)).toEqual(work)
    // A record whose estate cannot be found would still be counted, so the names are checked apart
    // from the lengths.
    expect(records.flat().filter(({ estateName }) => !estateName)).toEqual([])
    // Without this the comparisons above could hold merely because both sides are zero.
    expect([...work, ...Object.values(viewings)]).not.toContain(0)
  })

  test('a listing for both trades is in the figure, the chart and the records of each', async () => {
    const { data } = await asking('1004')
    const today = { departmentId: franchise, startDate: '2026-05-20', endDate: '2026-05-20' }
    const before = await data<Counts>('houseResourceOperationData', today)
    // The copy leaves out the id, as the listing is added as a new one.
    const { id: _id, ...listing } = listings.all()[0]!
    listings.add({ ...listing, propertyNo: 'BOTH', tradeType: '租售', createBy: mainAgent, createTime: '2026-05-20 09:59:00' })

    const after = await data<Counts>('houseResourceOperationData', today)
    // Spreading `before` also proves that no other number of the answer has moved: one listing
    // adds 1 to the sales and 1 to the rentals.
    expect(after).toEqual({ ...before, sellNumber: before.sellNumber! + 1, rentNumber: before.rentNumber! + 1 })
    const [newest] = await data<{ date: string; data: Counts }[]>('getCharts', { departmentId: franchise, type: 3, tab: 1 })
    // The values are compared by position, so the chart's letters must follow the field order of
    // the day's answer.
    expect([newest!.date, ...Object.values(newest!.data)]).toEqual(['2026-05-20', ...Object.values(after)])
    const records = await data<{ propertyNo: string; tradeType: string }[]>('houseResourceDetailOperationData', today)
    // The one listing comes back as two records, each with a single trade. That is why the number
    // of records below equals sales plus rentals, with this listing counted twice.
    expect(records.filter(({ propertyNo }) => propertyNo === 'BOTH').map(({ tradeType }) => tradeType)).toEqual(['出售', '出租'])
    expect(records).toHaveLength(after.sellNumber! + after.rentNumber!)
  })

  test('what a director holds himself has a row and records of its own, which only those above it may read', async () => {
    const { data } = await asking('1003')
    const held = async () => await data<Counts[]>('allHouseResourceOperationData', { departmentId: team })
    const before = added(await held(), 'sellCount')
    const { id: _id, ...listing } = listings.find((one) => one.tradeType === '出售' && one.tradeStatus === '有效')!
    const director = accounts.director
    // The director both holds and entered this listing, so it belongs in the row of what is held
    // and in the records of what was entered.
    listings.add({ ...listing, propertyNo: 'OWN', employeeUuid: director, createBy: director, createTime: '2026-05-20 09:59:00' })

    expect(added(await held(), 'sellCount')).toBe(before + 1)
    // The director's own row comes last. Its `deptId` is sent back unchanged in the next request,
    // the way a client would open the row.
    const { deptId, deptName } = (await held()).at(-1)!
    expect(deptName).toBe('锦江一队（直属）')
    const entered = await data<{ propertyNo: string }[]>('houseResourceDetailOperationData', { departmentId: deptId })
    // Listings of the people below the director must stay out, so the new one is the only record.
    expect(entered.map(({ propertyNo }) => propertyNo)).toEqual(['OWN'])
    const { ask } = await asking('1004')
    expect((await ask('houseResourceDetailOperationData', { departmentId: deptId })).responseMessage).toBe('没有该部门的权限')
  })

  test('a franchise store has no department below it, and leads no further', async () => {
    const { data } = await asking('1003')
    expect(await data('getDepartmentIdList', { departmentId: franchise })).toEqual([])
    expect((await data<{ show: boolean }[]>('getMaintainDate', { departmentId: team })).map(({ show }) => show)).not.toContain(true)
  })

  test('what is under care today is what the chart ends with, however short the period', async () => {
    const { data } = await asking('1000')
    // Together with the default end this asks for a single day, while the chart below is asked
    // with the whole year. Both must end with the same stock, as it does not depend on where the
    // period starts.
    const rows = await data<Counts[]>('allMaintenanceHouseResourceOperationData', { departmentId: city, startDate: '2026-05-20' })
    const totals = ['sellCount', 'rentCount', 'sellCountOfLand', 'rentCountOfLand'].map((field) => added(rows, field))
    const [newest] = await data<{ data: Counts }[]>('getCharts', { departmentId: city, type: 2, tab: 4 })
    expect(Object.values(newest!.data)).toEqual(totals)
    expect(totals).not.toContain(0)
  })
})

test.each([
  ['getNewHouseData', 'getNewHouseEmployeeDetails', 'getNewHouseDataDetails'],
  ['getCustomerData', 'getCustomerEmployeeDetails', 'getCustomerDetails'],
] as const)(
  'each figure of %s is that of its people and of its records, also for days without leading zeros',
  async (totals, people, records) => {
    const { data } = await asking('1003')
    // Days are compared as text, where '2025-6-1' would sort after '2025-12-31'. The figures must
    // therefore be the same as for the padded days asked for below.
    const of = { deptId: franchise, startDate: '2025-6-1 00:00:00', endDate: '2026-5-9 23:59:59' }
    const figures = Object.values(await data<Counts>(totals, of))
    expect(figures).not.toContain(0)
    expect(Object.values(await data<Counts>(totals, { ...of, startDate: '2025-06-01', endDate: '2026-05-09' }))).toEqual(figures)
    // The lists of people come in the same order as the totals, so each list is added up and
    // compared with the figure at its position.
    expect(Object.values(await data<Record<string, Counts[]>>(people, of)).map((rows) => added(rows, 'total'))).toEqual(figures)
    const lists = await Promise.all([1, 2, 3].map((type) => data<{ list: [] }>(records, { ...of, type })))
    expect(lists.map(({ list }) => list.length)).toEqual(figures)
  },
)

test('the performance is the sum of its trades, of each ranking and of the months of its trend', async () => {
  const { data } = await asking('1000')
  const total = await data<Counts>('selectDeptNewCommissionRanking', { deptId: city })
  expect(sum(total.newHouseTotal, total.secondTotal, total.leaseTotal)).toBe(total.total)
  // Every ranking divides the same money differently, so each must add up to the same total.
  for (const type of [4, 1, 2, 3]) {
    const amounts = (await data<Counts[]>('getTotalCommissionRanking', { deptId: city, type })).map(({ commission }) => commission!)
    expect(sum(...amounts)).toBe(total.total)
    // `toSorted` returns a copy, so the order that was answered is compared with the sorted one.
    expect(amounts).toEqual(amounts.toSorted((one, other) => other - one))
  }
  const months = (await data<{ data: Counts }[]>('getCommissionChart', { deptId: city, type: 2 })).map((point) => point.data)
  // The letters stand for new houses, second-hand and rentals, in that order.
  expect(['a', 'b', 'c'].map((letter) => added(months, letter))).toEqual([total.newHouseTotal, total.secondTotal, total.leaseTotal])
})

test('a shared deal counts for each by his part of it, and for his store no more than that', async () => {
  const { data } = await asking('1000')
  const deal = transactionReports.find((one) => one.employeeId === mainAgent && one.status === dealStates.settled)!
  const partner = employees.find((one) => one.employeeDept === otherStore && one.status === '在职')!
  // Rows of people have a `name`, rows of departments just a `deptName`. Whoever is missing from
  // the ranking counts as 0, which is what somebody without a share may come to.
  const ranked = async (type: number, name: string) => {
    const rows = await data<{ name?: string; deptName: string; commission: number }[]>('getTotalCommissionRanking', { deptId: city, type })
    return rows.find((one) => (one.name ?? one.deptName) === name)?.commission ?? 0
  }
  const read = async () => [await ranked(3, '李思琪'), await ranked(3, partner.name), await ranked(4, departments.the(otherStore).deptName)]
  // The stored deal itself is rewritten, so the next request already reads the new shares. The two
  // ratios add up to 1.
  const shareWith = async (ratio: number) => {
    const customerSide = { tenant: dealSides.customer, employeeId: mainAgent, ratio: 1 - ratio }
    deal.commissionMessage = [customerSide, { ...customerSide, employeeId: partner.id, ratio }]
    return read()
  }
  // The odd cent tests the rounding: 30% of 10000.01 is 3000.003 and must show as 3000, while the
  // other 7000.007 becomes 7000.01, exactly 3000 less than before.
  Object.assign(deal, { signingTime: '2026-05-10 10:00:00', totalCommission: 10_000.01 })
  // The first reading, with a ratio of 0, is the baseline. The store must gain the partner's 3000
  // and not the whole deal.
  const [alone, shared] = [await shareWith(0), await shareWith(0.3)]
  expect(shared.map((amount, index) => difference(amount, alone[index]))).toEqual([-3000, 3000, 3000])
})

test('a deal counts once for every department whose people share it, and no more for the city', async () => {
  const { data } = await asking('1000')
  const deal = transactionReports.find((one) => one.dealType === dealTypes.secondHand && one.status === dealStates.settled)!
  Object.assign(deal, { signingTime: '2026-05-10 10:00:00', houseId: 1 })
  // Two colleagues of one store are needed: if shares were counted instead of deals, the store
  // would gain 2.
  const colleagues = employees.where((one) => one.employeeDept === otherStore && one.status === '在职').slice(0, 2)
  const numbersSharedBy = async (...sharers: number[]) => {
    deal.commissionMessage = sharers.map((employeeId) => ({ tenant: dealSides.customer, employeeId, ratio: 1 / sharers.length }))
    const replies = [city, otherStore].map((deptId) => data<Counts>('selectDeptNewCommissionRanking', { deptId }))
    return (await Promise.all(replies)).map(({ totalNumber }) => totalNumber!)
  }
  const [inCity, inStore] = await numbersSharedBy(mainAgent)
  // The city already had the deal through the agent, so its number stays; the other store gets it
  // for the first time and gains 1.
  expect(await numbersSharedBy(mainAgent, ...colleagues.map(({ id }) => id))).toEqual([inCity, inStore! + 1])
})

// The director's 1003 reaches neither a store outside the team nor the city above it, and 1004 not
// the team above its store. An agent may read the ranking of his own city, but not that of
// another.
test.each<[string, OperationName, object, boolean]>([
  ['1003', 'getTakeLookDateInfo', { departmentId: otherStore, type: 1 }, false],
  ['1003', 'getCharts', { departmentId: city, tab: 1 }, false],
  ['1004', 'getCustomerDetails', { deptId: team, type: 1 }, false],
  ['1001', 'getCustomerDetails', { deptId: otherStore, type: 1 }, true],
  ['1005', 'getTotalCommissionRanking', { deptId: city, type: 3 }, true],
  ['1005', 'getTotalCommissionRanking', { deptId: otherCity, type: 3 }, false],
])('%s asks for %s of %j: answered is %s', async (account, operation, query, answered) => {
  // `ask` is used directly because `data` would fail on a refusal. No days are sent either, as
  // only the permission matters here.
  const { ask } = await asking(account)
  const { responseCode, responseMessage } = await ask(operation, { ...query })
  expect(answered ? responseCode : responseMessage).toBe(answered ? 200 : '没有该部门的权限')
})

test('an agent is not given the numbers of his colleagues’ customers', async () => {
  const { data } = await asking('1005')
  const { list } = await data<{ list: { employeeName: string; phoneNumber: string | null }[] }>('getCustomerDetails', {
    deptId: franchise,
    type: 1,
  })
  // Of the records that carry a number, all must name the one agent who is logged in.
  expect(new Set(list.filter(({ phoneNumber }) => phoneNumber).map(({ employeeName }) => employeeName))).toEqual(new Set(['李思琪']))
  // Some numbers must really be withheld; a list with nothing but the agent's own customers would
  // satisfy the check above as well.
  expect(list.some(({ phoneNumber }) => !phoneNumber)).toBe(true)
})
