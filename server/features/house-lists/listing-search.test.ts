/*
 * Checks the listing search against the tables it reads from. One server with a fixed clock is
 * started while the module loads and is shared by the tests. For filters, the full list is fetched
 * once, narrowed here by a plain condition and compared with what the server finds for the query.
 * Further tests cover sorting, who sees unverified listings, the size of the main agent's lists
 * and the number of table scans.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest'
import { verifications } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { freshServer } from '../../../test/ask'
import { subAreas } from '../../common/departments/organisation'
import { landlordsOf, listings, monthlyRent } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { valuesOf } from '../../common/values/values'
import type { Page } from '../../core'
import { Table } from '../../core/tables'
import { estates, ridgepoles } from '../estates/estates'
import { houseScore } from '../listing/house-score'
import type { HouseListRow } from '../listing/listing.view'

/** What the lists send before anybody has chosen anything. */
const untouched = {
  beLong: '',
  roomCout: [],
  areaList: [],
  searchTypeAgent: '',
  tradeType: '出售',
  tradeStatus: '有效',
  searchText: '',
  cityAreaId: '',
  ascription: '',
  minRentPrice: 0,
  maxRentPrice: 9999999,
  minSellPrice: 0,
  maxSellPrice: 9999999,
  minCountRoom: '',
  maxCountRoom: '',
  minHouseScore: '',
  maxHouseScore: '',
  minFloor: '',
  maxFloor: '',
  minSquare: 0,
  maxSquare: 0,
  startDate: '',
  endDate: '',
  direction: '',
  houseAge: null,
  deal: null,
  architecture: null,
  decoration: null,
  fullYearDesc: '',
  onlyHouse: 0,
  withVR: 0,
  elevator: 0,
  usageType: '',
  withKey: 0,
  withPhoto: 0,
  certificateStatus: '',
  houseState: '',
  countToilet: '',
  order: '',
  isHot: '',
  input: '',
  maintainers: '',
  landlordPhone: '',
  propertyNo: '',
  estateId: '',
  level: '',
  tags: [],
  dicRidgepoleIds: [],
}

/**
 * Some conditions below rest on this date: ten years back from 2026 is the 2016 of the young
 * buildings, and 20 May is the day of the date chips.
 */
const now = new Date('2026-05-20T15:00:00')
/**
 * Has to come before the constants below, which query this server and read its tables.
 */
const { login } = freshServer(now)
const agent = await login('1005')
/**
 * The query is spread last, so it overrides both the untouched fields and the page size of 20.
 * Another login can be passed to search through different eyes.
 */
const search = async (query: object, { ask } = agent) =>
  (await ask<Page<HouseListRow>>('request.searchHouseNew', { ...untouched, cityId: mainCity, pageSize: 20, ...query })).data
/**
 * The large page matters: a list cut short would differ from the expected one although the filter
 * is right.
 */
const rowsOf = async (query: object) => (await search({ pageSize: 999, ...query })).list
/**
 * Leads from a row back to its stored listing, for fields that the conditions take from there,
 * such as `createBy`.
 */
const record = (row: HouseListRow) => listings.the(row.id)
const estateOf = (row: HouseListRow) => estates.the(record(row).estateId)
const rented = { tradeType: '出租' }
const someEstate = estates.find((one) => one.name === '东大明珠')!
const someListing = listings.the((await rowsOf({}))[0]!.id)
const someSubArea = subAreas.find((one) => one.secondAreaName === '东大路')!
const nearMetro = valuesOf('house_tag')[0]!

/**
 * Filled only when the tests start. The table of `test.each` is built before that, so its entries
 * can't read this list; the test bodies can.
 */
let all: HouseListRow[]
beforeAll(async () => {
  all = await rowsOf({})
})

describe('a query narrows the list to what it says, and to no less', () => {
  // Each entry holds a name, a query and the condition that the rows must meet. Numbers may arrive
  // as text, and an empty text leaves that end of a range open. In `roomCout`, 6 stands for more
  // than five rooms, and an empty entry lifts the limit even beside a 2. A sub-area counts only
  // while it is in `areaList`: the leftover `citySecondAreaId` alone must not narrow the district.
  test.each<[string, object, (row: HouseListRow) => boolean]>([
    ['price', { minSellPrice: '100', maxSellPrice: '200' }, (row) => row.sellPrice >= 100 && row.sellPrice <= 200],
    ['price with an open end', { minSellPrice: '300', maxSellPrice: '' }, (row) => row.sellPrice >= 300],
    ['area', { minSquare: '90', maxSquare: '120' }, (row) => row.square >= 90 && row.square <= 120],
    ['floor', { minFloor: '3', maxFloor: '6' }, (row) => row.floor >= 3 && row.floor <= 6],
    ['score', { minHouseScore: '50', maxHouseScore: '' }, (row) => houseScore(record(row)) >= 50],
    ['layouts', { roomCout: [1, 3] }, (row) => [1, 3].includes(row.countRoom)],
    ['more than five rooms', { roomCout: [6] }, (row) => row.countRoom > 5],
    ['all layouts beside one', { roomCout: ['', 2] }, () => true],
    ['district', { areaName: '锦江区' }, (row) => row.areaName === '锦江区'],
    [
      'sub-area',
      { areaName: '锦江区', areaList: [someSubArea.id], citySecondAreaId: someSubArea.id },
      (row) => estateOf(row).citySecondAreaId === someSubArea.id,
    ],
    [
      'whole district after its sub-area was unticked',
      { areaName: '锦江区', citySecondAreaId: someSubArea.id },
      (row) => row.areaName === '锦江区',
    ],
    ['district of the search screen', { cityAreaId: someEstate.areaId, searchText: '锦江区' }, (row) => row.areaName === '锦江区'],
    ['estate of the search screen', { estateId: someEstate.id, searchText: someEstate.name }, (row) => row.estateName === someEstate.name],
    ['maintainer of the search screen', { maintainers: mainAgent, searchText: '李思琪' }, (row) => row.employeeUuid === mainAgent],
    ['enterer of the search screen', { input: mainAgent, searchText: '李思琪' }, (row) => record(row).createBy === mainAgent],
    ['text', { searchText: '东大' }, (row) => row.estateName.includes('东大') || estateOf(row).site.includes('东大')],
    ['number in small letters', { searchText: someListing.propertyNo.toLowerCase() }, (row) => row.id === someListing.id],
    ['entered by me', { ascription: 4 }, (row) => record(row).createBy === mainAgent],
    ['maintained by me', { ascription: 3 }, (row) => record(row).employeeUuid === mainAgent],
    ['choice listings', { isHot: 2 }, (row) => row.isHot === 2],
    ['no choice listings', { isHot: 0 }, (row) => row.isHot !== 2],
    [
      'held for five years as the only home',
      { fullYearDesc: 5, onlyHouse: 1 },
      (row) => record(row).fullYearDesc === 5 && record(row).onlyHouse === 1,
    ],
    ['young buildings', { houseAge: 10 }, (row) => Number(ridgepoles.the(record(row).ridgeId).architectureDate) >= 2016],
    ['tag', { tags: [nearMetro.parameterValueId] }, (row) => row.tags.some((tag) => tag.tagName === nearMetro.label)],
    ['grade', { level: 'A级' }, (row) => row.level === 'A级'],
    ['two baths', { countToilet: 2 }, (row) => row.countToilet === 2],
    ['VR and a lift', { withVR: 1, elevator: 1 }, (row) => row.vrDataUrl !== '' && row.totalFloor > 7],
    ['key at a store', { withKey: 1 }, (row) => row.keyStatus === 1 || row.keyStatus === 2],
    ['decoration and direction', { decoration: '精装', direction: '南' }, (row) => row.decoration === '精装' && row.direction === '南'],
    [
      'today, as the date chips write it',
      { startDate: '2026-5-20 00:00:00', endDate: '2026-5-20 23:59:59' },
      (row) => row.createdTime.startsWith('2026-05-20'),
    ],
  ])('%s', async (_, query, holds) => {
    const rows = await rowsOf(query)
    // Two empty lists would be equal, so a query has to find something to prove anything.
    expect(rows.length).toBeGreaterThan(0)
    // Equal ids on both sides mean that no listing is missing and none too many. Sorting takes the
    // order of the answer out of the comparison; without a comparator numbers are sorted as text,
    // which does no harm as both sides are treated alike.
    expect(rows.map((row) => row.id).toSorted()).toEqual(
      all
        .filter(holds)
        .map((row) => row.id)
        .toSorted(),
    )
  })

  test('a rent lies in the range that travels as the sale price, by the month', async () => {
    const rents = await rowsOf({ ...rented, minSellPrice: '2000', maxSellPrice: '3000' })
    // The bounds are applied to `monthlyRent`, not to the price as stored. Comparing whole rows
    // also demands that the filter keeps their order.
    const expected = (await rowsOf(rented)).filter((row) => monthlyRent(record(row)) >= 2000 && monthlyRent(record(row)) <= 3000)
    expect(rents).toEqual(expected)
    expect(rents.length).toBeGreaterThan(3)
  })

  test('an owner is found by his phone', async () => {
    const [row] = all
    const { phone } = landlordsOf(record(row!).houseId)[0]!
    // Exactly one row is expected, so this owner may have no second listing among the sales shown.
    expect((await rowsOf({ landlordPhone: phone, searchText: phone })).map((one) => one.id)).toEqual([row!.id])
  })
})

// The number after the name is the direction, 1 for rising and -1 for falling. The order may come
// as a number or as text, as '3' does.
test.each<[string, number, object, (row: HouseListRow) => number | string]>([
  ['newest', -1, { order: 1 }, (row) => row.createdTime],
  ['price rising', 1, { order: 2 }, (row) => row.sellPrice],
  ['price falling', -1, { order: '3' }, (row) => row.sellPrice],
  ['area falling', -1, { order: 4 }, (row) => row.square],
  ['area rising', 1, { order: 5 }, (row) => row.square],
  ['unit price falling', -1, { order: 6 }, (row) => row.unitPrice],
  ['unit price rising', 1, { order: 7 }, (row) => row.unitPrice],
  ['rent rising', 1, { ...rented, order: 2 }, (row) => monthlyRent(record(row))],
])('sorts by %s', async (_, sign, query, value) => {
  const values = (await rowsOf(query)).map(value)
  // With sign 1 the smaller value gets -1 and goes first; with sign -1 it gets 1 and goes last.
  // Comparing by < and > serves the times, which are text, as well as the numbers, and equal
  // values may stand in either order.
  expect(values).toEqual(values.toSorted((one, other) => (one < other ? -sign : one > other ? sign : 0)))
  // A column with hardly any different values would look sorted whatever the server did.
  expect(new Set(values).size).toBeGreaterThan(10)
})

test('an unverified listing is shown only to those who work on it', async () => {
  // It has to be a sale, because the untouched query asks for sales.
  const { propertyNo } = listings.find(
    (one) => one.checkReal === verifications.awaited && one.employeeUuid === mainAgent && one.tradeType === '出售',
  )!
  expect((await search({ propertyNo })).total).toBe(1)
  // The query is the same as above, so only the person asking can make the difference.
  expect((await search({ propertyNo }, await login('1007'))).total).toBe(0)
})

test('the main agent has two pages of what he keeps, entered and collected', async () => {
  for (const query of [{ ascription: 3 }, { ascription: 4 }, { isCollection: 1 }, { ascription: 5 }, { ascription: 6 }, { ascription: 7 }])
    for (const tradeType of ['出售', '出租']) {
      const { total, hasNextPage } = await search({ tradeType, ...query })
      // `search` asks for pages of 20, so a total of 21 is the least that gives a second page. The
      // query is the message because the loops run twelve combinations in one test.
      expect(total, JSON.stringify({ tradeType, ...query })).toBeGreaterThan(20)
      expect(hasNextPage).toBe(true)
    }
})

test('a search goes through the tables as often for one listing as for all of them', async () => {
  // Spying on the prototype counts the calls on all tables together, while the real methods still
  // run.
  const ways = (['all', 'where', 'find'] as const).map((way) => vi.spyOn(Table.prototype, way))
  const scansOf = async (query: object) => {
    // The counts are shared and have to start from zero for each search.
    for (const way of ways) way.mockClear()
    const { list } = await search({ pageSize: 999, ...query })
    return { found: list.length, scans: ways.reduce((sum, way) => sum + way.mock.calls.length, 0) }
  }
  // The two searches run one after the other; side by side they would add to the same counts. The
  // second one makes the server score and sort a long list.
  const [one, every] = [await scansOf({ propertyNo: all[0]!.propertyNo }), await scansOf({ minHouseScore: 1, order: 6 })]
  expect(one.found).toBe(1)
  expect(every.found).toBeGreaterThan(100)
  // A scan made per listing would show here as more than a hundred extra calls, so what belongs to
  // a row has to be fetched without going through a table again.
  expect(every.scans).toBe(one.scans)
})
