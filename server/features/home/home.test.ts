/*
 * Asks a freshly seeded server, its clock fixed by each test, for the rankings, benchmarks, daily
 * figures and trends of the home tab. Most checks compare answers with one another (falling order,
 * sums, equal counts) instead of naming amounts, so they don't depend on particular seeded
 * numbers. One test also writes, calling the listing and viewing work directly and then reading
 * the outcome through the requests; that works because both use the same tables in one process.
 */
import { describe, expect, test } from 'vitest'
import { benchmarks } from '../../../src/api/codes/dashboards'
import { departmentTypes } from '../../../src/api/codes/people'
import { mainCity } from '../../../src/api/codes/places'
import { viewingTrades } from '../../../src/api/codes/viewings'
import { freshServer } from '../../../test/ask'
import { departments, levelOf } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { enterListing } from '../listing/listing-work'
import { finishViewing, planViewing } from '../viewings/viewing-work'

type Ranked = Record<string, unknown[]>

/**
 * Searched anew at each call. A missing city department fails at `.id` here, not later as an odd
 * figure.
 */
const cityDept = () => departments.find((one) => one.deptType === departmentTypes.city && one.cityId === mainCity)!.id

/** Days on which "this week", "this month" or "this year" has only just begun, or is nearly over. */
describe.each(['2026-05-20T15:00:00', '2026-06-01T00:20:00', '2027-01-01T07:00:00', '2026-05-31T23:40:00'])('on %s', (moment) => {
  // A date and time without a zone is read as local time, so 00:20 on 1 June stays 1 June wherever
  // the tests run, in step with the day cut from the text below.
  const now = new Date(moment)
  const today = moment.slice(0, 10)
  // The first eight characters keep the hyphen: '2026-05-31' gives '2026-05-' and so '2026-05-01'.
  // On 1 June and 1 January the range is a single day.
  const month = { startTime: `${today.slice(0, 8)}01`, endTime: today }

  test('no ranking and no benchmark is empty', async () => {
    const { ask } = await freshServer(now).login('1005')
    const pages = (await ask<{ type: string; data: { commission: number }[] }[]>('request.getCommissionRank', { cityId: mainCity })).data
    // The comparison minds order as well as names, so it pins the sequence in which `pages` builds
    // them.
    expect(pages.map((one) => one.type)).toEqual(['本周五虎', '上周五虎', '本月五虎', '上月五虎', '团队前五', '加盟店前五'])
    for (const { type, data } of pages) {
      expect(data.length, type).toBeGreaterThan(0)
      // Places are ranked by the unrounded amount and rounded afterwards, which can make ties but
      // can't turn the order round. `toSorted` works on a copy, so the answer itself stays as
      // received.
      expect(data.map((one) => one.commission)).toEqual(data.map((one) => one.commission).toSorted((one, other) => other - one))
    }
    for (const list of Object.values((await ask<Ranked>('findAchievementData')).data)) expect(list.length).toBeGreaterThan(0)
    for (const [kind, list] of Object.entries((await ask<Ranked>('secondRankings', { type: -1, ...month })).data))
      expect(list.length, kind).toBeGreaterThan(0)
    // A benchmark without anybody in first place is answered with null under its key, and that is
    // what this catches.
    for (const [kind, leader] of Object.entries((await ask<Ranked>('findBenchmarkingData', month)).data)) expect(leader, kind).toBeTruthy()
  })

  test('every figure of today counts something', async () => {
    const { ask } = await freshServer(now).login('1005')
    // Both ends are the same day. For the moment 00:20 this demands that something has already
    // been counted twenty minutes into the day.
    const query = { deptId: cityDept(), startTime: today, endTime: today }
    const figures = { ...(await ask<object>('findUsedAndRented', query)).data, ...(await ask<object>('newHomeReportingData', query)).data }
    for (const [name, amount] of Object.entries(figures)) expect(amount, name).toBeGreaterThan(0)
  })
})

test.each(['2026-05-20T15:00:00', '2026-06-08T10:00:00', '2026-12-26T12:00:00'])('on %s the month has many leaders', async (moment) => {
  const { ask } = await freshServer(new Date(moment)).login('1005')
  // Without days the ranges fall back to the current month. `HousePoints` is left out because
  // `workMark` below ranks the same figure, 'points', and would bring the same leader twice.
  const { HousePoints: _, ...lists } = (await ask<Record<string, { id: number }[]>>('secondRankings', { type: -1 })).data
  const others = (await ask<Record<string, { id: number }>>('findBenchmarkingData')).data
  // Five lists and four benchmarks give nine first places; at least six different people must hold
  // them.
  const leaders = [...Object.values(lists).map(([first]) => first!), ...Object.values(others)]
  expect(new Set(leaders.map(({ id }) => id)).size).toBeGreaterThanOrEqual(6)
})

test('whoever leads the viewings of a month reads the same number among his own data', async () => {
  const { login } = freshServer(new Date('2026-05-20T15:00:00'))
  type Benchmark = { takeLook: { id: number; totalCount: number }[] }
  const month = { startTime: '2026-05-01', endTime: '2026-05-31' }
  const agent = await login('1005')
  // The wide page keeps the agent in the list down to place 200, as the ranking is paged before it
  // is sent.
  const { takeLook } = (await agent.ask<Benchmark>('secondRankings', { type: benchmarks.takeLook, pageSize: 200, ...month })).data
  const { takeLookNumber } = (await agent.ask<{ takeLookNumber: number }>('employeeOperationData', month)).data
  // Rules out that the two answers merely agree on nothing.
  expect(takeLookNumber).toBeGreaterThan(0)
  expect(takeLook.find(({ id }) => id === mainAgent)?.totalCount).toBe(takeLookNumber)
})

test('days without leading zeros count as those with them', async () => {
  const { ask } = await freshServer(new Date('2026-05-20T15:00:00')).login('1005')
  // Days are compared as text, where '2026-2-1' comes after '2026-05-20' because '2' is greater
  // than '0'. Left as written, such a start would count as a day to come and
  // `getHouseTradeDataOfDay` would answer an empty list.
  for (const name of ['findUsedAndRented', 'findPersonnelData', 'getHouseTradeDataOfDay'] as const) {
    const answered = async (startTime: string, endTime: string) => (await ask(name, { startTime, endTime })).data
    expect(await answered('2026-2-1', '2026-3-9'), name).toEqual(await answered('2026-02-01', '2026-03-09'))
  }
})

test('a new listing and a finished viewing move the figures of the agent’s store and of no other', async () => {
  const now = new Date('2026-05-20T15:00:00')
  const { ask } = await freshServer(now).login('1003')
  const mine = levelOf(employees.the(mainAgent).employeeDept, 7)!
  const other = departments.find((one) => one.deptType === departmentTypes.store && one.id !== mine.id)!
  const figures = async (deptId: number) =>
    (
      await ask<{ secondHandIncrease: number; secondHandLook: number }>('findUsedAndRented', {
        deptId,
        startTime: '2026-05-20',
        endTime: '2026-05-20',
      })
    ).data
  // Both stores have to be read before anything is entered, since the checks below measure the
  // change from here.
  const before = [await figures(mine.id), await figures(other.id)] as const

  const doing = { by: mainAgent, now }
  // An existing sale serves as the pattern. Its id is dropped because the copy is to be a listing
  // of its own, whose id the viewing then uses.
  const { id: _, ...like } = listings.find((one) => one.tradeType === '出售')!
  const listing = enterListing(like, [], doing)
  const { id: customerId } = customers.find((one) => one.employeeId === mainAgent)!
  const day = { lookDate: '2026-05-20', startTime: '2026-05-20 15:00:00', endTime: '2026-05-20 16:00:00' }
  // The plan is made first and its result handed on to be finished. The customer is one of the
  // agent's own, and a viewing to buy fits the listing for sale.
  finishViewing(planViewing({ ...day, customerId, trade: viewingTrades.buy, cityId: mainCity, houseIds: [listing.id] }, doing), doing)

  const { secondHandIncrease, secondHandLook } = before[0]
  // Only these two figures are compared for the agent's store, each up by exactly one; for the
  // other store the whole answer must be unchanged.
  expect(await figures(mine.id)).toMatchObject({ secondHandIncrease: secondHandIncrease + 1, secondHandLook: secondHandLook + 1 })
  expect(await figures(other.id)).toEqual(before[1])
})

test('trends are told in the form that each chart reads, oldest first', async () => {
  const { ask } = await freshServer(new Date('2026-05-20T15:00:00')).login('1005')
  // A point of a trend is an object whose first key is its label, such as '2026-05-20', so the
  // keys alone show the steps and their order.
  const keys = async (name: 'secondHandTransactionVolume' | 'findEmployeeData', type: number) =>
    (await ask<object[]>(name, { deptId: cityDept(), type })).data.map((one) => Object.keys(one)[0])
  expect((await keys('secondHandTransactionVolume', 1)).slice(-2)).toEqual(['2026-05-19', '2026-05-20'])
  // Type 3 steps by months. Six of them back from May 2026 cross the new year, which shows that
  // the labels carry the right year.
  expect((await keys('secondHandTransactionVolume', 3)).slice(-6)).toEqual([
    '2025-12',
    '2026-01',
    '2026-02',
    '2026-03',
    '2026-04',
    '2026-05',
  ])
  // This chart labels its days without the year, unlike the one above.
  expect((await keys('findEmployeeData', 1)).at(-1)).toBe('05-20')
})

test('the city’s deals are the sum of its parts, and a day to come has none', async () => {
  const { ask } = await freshServer(new Date('2026-05-20T15:00:00')).login('1005')
  const day = (startTime: string) =>
    ask<{ tradeType: number; area: string; suit: number }[]>('getHouseTradeDataOfDay', { startTime, endTime: '' })
  const { data } = await day('2026-05-19')
  const suit = (tradeType: number, area: string) => data.find((one) => one.tradeType === tradeType && one.area === area)!.suit
  // Exact equality holds because a part's sales follow from day, trade and part alone and are
  // rounded before they are added. The city adds up the same two whole numbers that the parts
  // report.
  for (const trade of [1, 2]) expect(suit(trade, '全市')).toBe(suit(trade, '中心城区') + suit(trade, '郊区新城'))
  expect((await day('2026-05-21')).data).toEqual([])
})
