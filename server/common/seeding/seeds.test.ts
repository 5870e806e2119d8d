/*
 * Checks the seeded tables as a whole: ids that don't collide, lists that contain the states the
 * app has to show, and an empty practice that still answers. The tables are shared by the whole
 * file, so a test that seeds differently affects those after it. That is why the order matters and
 * why the normal seeds are put back, at the latest in `afterAll`. The clock is fixed, because the
 * seeds date their records from `now`.
 */
import { afterAll, expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { everything, seed } from '../../core/tables'
import { newHouses, reports } from '../../features/new-houses/new-houses'
import { sessions } from '../people/people'
import { customers } from '../records/customers'
import { beginsAt, dealSteps, transactionReports } from '../records/deals'
import { houseKeys, vrTasks } from '../records/keys'
import { statusRequests, listings } from '../records/listings'
import { takeLooks } from '../records/viewings'
import { mainAgent } from './accounts'

const now = new Date('2026-05-20T15:00:00')
const server = freshServer(now)
afterAll(() => seed({ now }))

test('an id belongs to one collection, however long the lists are', () => {
  for (const scale of [1, 10]) {
    seed({ now, scale })
    // A new map for each scale, because seeding again may give the same ids out again.
    const owners = new Map<number, string>()
    for (const [name, rows] of Object.entries(everything()))
      for (const { id } of rows) {
        // This also catches an id that occurs twice within one collection; the message then names
        // that same collection.
        expect(owners.get(id), `${id} is in ${name} too`).toBeUndefined()
        owners.set(id, name)
      }
  }
  // The tests below read the tables at their normal length, not ten times as long.
  seed({ now })
})

const mine = <T extends { employeeId: number }>(rows: T[]) => rows.filter((one) => one.employeeId === mainAgent)

// The rows are read through functions because this list is built before the tests run. A viewing
// is written as its two codes with a space between, so "1 " is state 1 with no outcome yet.
test.each<[string, () => unknown[], unknown[]]>([
  ['listing status', () => listings.all().map((one) => one.tradeStatus), ['有效', '暂缓', '他租', '他售', '我租', '我售']],
  ['choice listings', () => listings.all().map((one) => one.isHot), [0, 1, 2]],
  ['service steps', () => listings.all().map((one) => one.processStatus), [0, 10, 20, 30, 40, 50, 60, 70, 80]],
  ['requests for a status', () => statusRequests.all().map((one) => one.confirmStatus), [-1, 1, 2]],
  ['keys', () => houseKeys.all().map((one) => one.status), [1, 2, 3]],
  ['VR tasks', () => vrTasks.all().map((one) => one.status), [0, 1, 2]],
  ['customers of the main agent', () => mine(customers.all()).map((one) => one.status), [1, 2, 3, 4, 5, 6, 7, 8, 9]],
  [
    'viewings of the main agent',
    () => mine(takeLooks.all()).map((one) => `${one.STATUS} ${one.businessType}`),
    ['1 ', '11 ', '21 3', '21 4', '22 0', '22 1', '22 2'],
  ],
  ['reports of the main agent', () => mine(reports.all()).map((one) => one.status), [10, 20, 30, 35, 40, 45, 50, 56, 60, 95, 100]],
  ['projects with rules of their own', () => newHouses.all().map((one) => one.id), [115, 143]],
  ['voided deals', () => transactionReports.all().map((one) => one.status), [1000]],
])('every state is there: %s', (_, found, states) => {
  // Further states may occur; only a missing one fails.
  expect([...new Set(found())]).toEqual(expect.arrayContaining(states))
})

test('a deal of every kind stands at every step from its handing in on', () => {
  for (const dealType of [1, 2, 3, 4, 5, 6] as const) {
    const deals = transactionReports.where((one) => one.dealType === dealType)
    const terms = { dealType, totalCommission: 1, rentMoney: 2 }
    // Steps before `beginsAt` are left out, so no deal has to stand at them.
    for (const [status, detailStatus] of dealSteps(terms).slice(beginsAt(terms)))
      expect(
        deals.some((one) => one.status === status && one.detailStatus === detailStatus),
        `${dealType}: ${status}/${detailStatus}`,
      ).toBe(true)
  }
})

test('each viewing has follow-ups of its own, also one that was made after another', () => {
  seed({ now })
  const looks = takeLooks.all()
  // The set compares arrays by identity, not content. Two sheets sharing one `follows` array would
  // make it smaller than the list, and a follow-up added to one would show up on the other.
  expect(new Set(looks.map(({ follows }) => follows)).size).toBe(looks.length)
})

test('an empty practice answers the home tab and the lists with nothing', async () => {
  const { ask } = await server.login('1005')
  const logins = sessions.all()
  seed({ now, empty: true })
  // The login made above is put back after the empty seeding, so that `ask` still speaks for a
  // known employee.
  for (const one of logins) sessions.add(one)
  expect(await ask('request.searchHouseNew', { tradeType: '出售' })).toMatchObject({ data: { list: [], total: 0 } })
  expect(await ask('getCustomerList', { isBelongTo: 1 })).toMatchObject({ data: { list: [] } })
  for (const name of [
    'request.getCommissionRank',
    'findAchievementData',
    'secondRankings',
    'findBenchmarkingData',
    'findNewHousingData',
  ] as const)
    expect(await ask(name), name).toMatchObject({ responseCode: 200 })
})
