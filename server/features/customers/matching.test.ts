/*
 * Tests the matching of houses to customers, first `matchOf` alone on made-up traits, then the
 * requests built on it: filters, order and intentions. `server` and the login `mine` are renewed
 * before each test. The expected rows are worked out from the same records that the server answers
 * from.
 */
import { beforeEach, expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { customers, intentionsOf } from '../../common/records/customers'
import { listings, monthlyRent, unitPrice, type HouseListing } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import type { Page } from '../../core'
import { estates } from '../estates/estates'
import { matchOf, type Traits, type Wishes } from './match'

const wishes: Wishes = {
  intentionCityAreaId: 301,
  intentionPriceMin: '100',
  intentionPriceMax: '200',
  intentionAreaMin: '80',
  intentionAreaMax: '100',
  customerBedRoomNu: '3',
}
/**
 * Meets each wish, with price and size exactly on a limit (200 at most, 80 at least), so the
 * limits themselves count as fitting.
 */
const fitting: Traits = { areaId: 301, price: [200, 200], square: [80, 80], bedRooms: [3] }

// Each row changes a perfect match, and the loss follows the weights. Another district costs its
// whole 0.3. A price of 250 against 200 misses by a quarter, which halves the 0.3 for price and
// leaves 0.85. Half the size loses all of 0.25. For the project, the nearest layout is one bedroom
// off, which costs half of 0.15 and leaves 0.925.
test.each<[string, Partial<Traits>, Partial<Wishes>, number]>([
  ['all as wished', {}, {}, 1],
  ['another district', { areaId: 302 }, {}, 0.7],
  ['a quarter too dear', { price: [250, 250] }, {}, 0.85],
  ['half the size', { square: [40, 40] }, {}, 0.75],
  ['a project whose span reaches the wish', { square: [50, 300], bedRooms: [1, 4] }, {}, 0.925],
  ['wishes left open', { areaId: 302, bedRooms: [] }, { intentionCityAreaId: '', customerBedRoomNu: '' }, 1],
])('%s', (_, house, wished, match) => {
  expect(matchOf({ ...wishes, ...wished }, { ...fitting, ...house })).toBe(match)
})

type Row = { id: number; matchPercentage: number }
let server: ReturnType<typeof freshServer>
let mine: Awaited<ReturnType<typeof server.login>>
beforeEach(async () => {
  server = freshServer()
  mine = await server.login('1005')
})
const customerOf = (trade: 1 | 2) => customers.find((one) => one.employeeId === mainAgent && one.trade === trade)!
/**
 * The large page is there to get all matches in one answer; the comparisons below would otherwise
 * be between pages.
 */
const matches = async (trade: 1 | 2, query: object = {}) =>
  (await mine.ask<Page<Row>>('selectAllHouseResourceNewCustomer', { customerId: customerOf(trade).id, pageSize: 999, ...query })).data.list
const between = (value: number, least: number, most: number) => value >= least && value <= most

// Each row gives a trade, a filter and the condition that the rows kept by it must meet. The same
// price fields are held against the price of a ㎡ for trade 2 and the month's rent for trade 1.
test.each<[1 | 2, object, (listing: HouseListing, row: Row) => boolean]>([
  [2, { areaId: 301 }, (one) => estates.the(one.estateId).areaId === 301],
  [2, { secondAreaId: 401 }, (one) => estates.the(one.estateId).citySecondAreaId === 401],
  [2, { searchPriceMin: 15_000, searchPriceMax: 25_000 }, (one) => between(unitPrice(one), 15_000, 25_000)],
  [1, { searchPriceMin: 2000, searchPriceMax: 4000 }, (one) => between(monthlyRent(one), 2000, 4000)],
  [2, { bedRoomNumber: 3 }, (one) => one.countRoom === 3],
  [2, { searchSquareMin: 120, searchSquareMax: null }, (one) => one.square >= 120],
  [2, { matchPercentage: 0.6 }, (_, row) => row.matchPercentage >= 0.6],
  [2, { searchCondition: '春熙阁' }, (one) => estates.the(one.estateId).name === '春熙阁'],
])('the matches of trade %i are narrowed by %j', async (trade, query, holds) => {
  const [found, all] = [await matches(trade, query), await matches(trade)]
  // The filter must keep at least one row and drop at least one, or a filter without effect would
  // pass the next check.
  expect(between(found.length, 1, all.length - 1)).toBe(true)
  // `toEqual` compares the order as well, so narrowing may not disturb the ranking.
  expect(found).toEqual(all.filter((row) => holds(listings.the(row.id), row)))
})

test('the best match comes first, is of his trade, and follows an edit', async () => {
  const found = await matches(1)
  // `toSorted` sorts a copy and keeps ties in place, so the two are equal only if the answer was
  // in order already.
  expect(found).toEqual(found.toSorted((one, other) => other.matchPercentage - one.matchPercentage))
  expect(found.filter(({ id }) => listings.the(id).tradeType === '出售')).toEqual([])
  const customer = customerOf(1)
  await mine.ask('updateCustomerDetails', { ...customer, intentionAreaMin: '20', intentionAreaMax: '30', customerBedRoomNu: '1' })
  expect(await matches(1)).not.toEqual(found)
})

test('a house is an intention once, and only for those who may see the customer', async () => {
  // This changes the found record itself, so that the refusals below are tried on a customer with
  // `isShare` at 0.
  const customer = Object.assign(customerOf(2), { isShare: 0 })
  const wanted = () => intentionsOf(customer.id).map(({ houseId }) => houseId)
  const before = wanted()
  const { id } = listings.find((one) => !before.includes(one.id))!
  const added = { cishCustomerId: customer.id, cishSecondHouseId: id }
  await mine.ask('insertSecondSelective', added)
  await mine.ask('insertSecondSelective', added)
  const stranger = await server.login('1008')
  expect((await stranger.ask('deleteSecondByPrimaryKey', added)).responseCode).toBe(500)
  expect((await stranger.ask('updateSelectSelective', { cishId: intentionsOf(customer.id).at(-1)!.id })).responseCode).toBe(500)
  // One check for both halves: the second insert added nothing, and the stranger's delete removed
  // nothing.
  expect(wanted()).toEqual([...before, id])
})
