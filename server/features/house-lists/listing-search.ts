/*
 * Answers the house list query and the listing picker. A query runs through `conditions`, whose
 * builders read its fields and give back either a test for one listing or false when nothing is
 * asked. `search` puts `visibleTo` in front of the tests that remain, keeps the listings that pass
 * them all and sorts them by `orderOf`, and the result goes to `pageOf` with `listingRow`. The
 * sets that a test looks into are built along with the test, once per query and not once per
 * listing. The picker has a shorter filter of its own but shares `searched` and `latest`.
 */
import type { Code } from '../../../src/api/codes/code'
import { careLayers, groupStates } from '../../../src/api/codes/estates'
import { flags } from '../../../src/api/codes/flags'
import { keyStates } from '../../../src/api/codes/keys'
import { ascriptions, choiceStates, listingOrders, verifications, houseFacts } from '../../../src/api/codes/listings'
import type { FieldOf } from '../../../src/api/requests'
import { areaName, hierarchyOf } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { keyOf } from '../../common/records/keys'
import {
  favourites,
  forRent,
  forSale,
  landlordsOf,
  listings,
  monthlyRent,
  unitPrice,
  type HouseListing,
} from '../../common/records/listings'
import { answer, answerRequest, newest, own, pageOf, type Call } from '../../core'
import { caredFor, estates, ridgepolePlates, ridgepoles, units } from '../estates/estates'
import { houseScore } from '../listing/house-score'
import { mediaOf } from '../listing/listing-records'
import { listingRow } from '../listing/listing.view'

type Field = FieldOf<'searchHouseNew'>
type Query = Call<Field>
type Test = (listing: HouseListing) => boolean

/** Values of a choice that stand for no choice at all. */
const nothing = new Set(['', '0'])

const chosen = (call: Query, name: Field) => !nothing.has(call.text(name))

/** An equal value, unless the query leaves the field open. */
const same =
  (name: Field, value: (listing: HouseListing) => unknown) =>
  (call: Query): Test | false => {
    // Both sides are compared as text, so a stored 3 meets a sent "3". A stored 0 cannot be
    // searched for this way, because "0" leaves the field open.
    const wanted = call.text(name)
    return !nothing.has(wanted) && ((listing) => String(value(listing)) === wanted)
  }

/** Bounds as they were typed: an empty one and 0 are open, and so is the 9999999 that prices start with. */
const within =
  (min: Field, max: Field, value: (listing: HouseListing) => number) =>
  (call: Query): Test | false => {
    const low = call.number(min)
    const high = call.number(max) || Infinity
    // A range that is open at both ends adds no test. With 80 and 0 the range is 80 to Infinity
    // and the test stays; both ends count as inside.
    if (low <= 0 && high >= 9_999_999) return false
    return (listing) => {
      const amount = value(listing)
      return amount >= low && amount <= high
    }
  }

/**
 * Moments are compared as strings, so they must share one format with the largest unit first. An
 * empty `from` sorts before every other string and needs no check of its own; an empty `to` would
 * shut everything out, hence the extra test.
 */
const between = (moment: string, from: string, to: string) => moment >= from && (!to || moment <= to)

/**
 * Calendar years only, without months. If the ridgepole or its date is missing, the year counts as
 * 0 and the age is some two thousand years, so only the "more than 30" choice takes such a
 * listing.
 */
const age = (listing: HouseListing, now: Date) => now.getFullYear() - Number(ridgepoles.get(listing.ridgeId)?.architectureDate ?? 0)

/**
 * Any other text, an empty one included, is handled as a sale, both for the price bounds and for
 * the order.
 */
const forTenants = (call: Query) => call.text('tradeType') === '出租'
const salePrice = within('minSellPrice', 'maxSellPrice', (one) => one.sellPrice)
/** The rental list sends its rents under the names of the sale prices. */
const rent = within('minSellPrice', 'maxSellPrice', monthlyRent)

/**
 * Finds the words anywhere in one of the six texts, whatever their case. A text that is missing
 * does not match. Empty words would match any text that is present, so both callers test for them
 * first.
 */
const searched = (listing: HouseListing, words: string) => {
  const estate = estates.get(listing.estateId)
  return [listing.propertyNo, estate?.name, estate?.alias, estate?.site, areaName(estate?.areaId), nameOf(listing.employeeUuid)].some(
    (one) => one?.toUpperCase().includes(words.toUpperCase()),
  )
}

/** Keys that a choice on the search screen sets; the search text then only names the choice. */
const choices = ['cityAreaId', 'estateId', 'maintainers', 'input', 'landlordPhone', 'propertyNo'] as const

/**
 * Turns the choice of whose listings to show into a test: by the maintainer, by who entered the
 * listing, or by what the departments in the employee's hierarchy look after. An unknown or
 * missing choice leaves the query open.
 */
function ascription(call: Query): Test | false {
  const { id, employeeDept } = call.me
  const above = new Set(hierarchyOf(employeeDept).map((dept) => dept.id))
  const inCare = (layer: Code<typeof careLayers>): Test => {
    // Looked up as soon as the layer is chosen, so the test itself is one `has` on the estate of
    // the listing.
    const kept = caredFor(above, layer)
    return (listing) => kept.has(listing.estateId)
  }
  switch (call.number('ascription')) {
    case ascriptions.maintained:
      return (listing) => listing.employeeUuid === id
    case ascriptions.entered:
      return (listing) => listing.createBy === id
    case ascriptions.group: {
      // This choice goes by ridgepole and not by estate: two listings of one estate can differ.
      // Plates with another status than `kept` do not count.
      const kept = new Set(
        ridgepolePlates.where((one) => one.status === groupStates.kept && above.has(one.deptId3)).flatMap((one) => one.ridgeIds),
      )
      return (listing) => kept.has(listing.ridgeId)
    }
    case ascriptions.team:
      return inCare(careLayers.team)
    case ascriptions.store:
      return inCare(careLayers.store)
    default:
      return false
  }
}

function collected(call: Query): Test | false {
  if (!call.number('isCollection')) return false
  // Just the favourites of the employee who asks, and the period is that of the marking, not of
  // the listing. With none in the period the set is empty and nothing is found, which is not the
  // same as an open condition.
  const mine = favourites.where(
    (one) => one.employeeId === call.me.id && between(one.time, call.day('collectionStartTime'), call.day('collectionEndTime')),
  )
  const ids = new Set(mine.map((one) => one.houseId))
  return (listing) => ids.has(listing.id)
}

/** A district with any of its sub-areas; -1 is the whole district. Screens without the list send the one sub-area. */
function district(call: Query): Test | false {
  const sent = call.data.areaList === undefined ? [call.number('citySecondAreaId')] : call.list<number>('areaList').map(Number)
  // Dropping all that is not above 0 removes the -1. A list of [-1] leaves the set empty, so the
  // district name decides; [-1, 12] narrows the search to sub-area 12.
  const subAreas = new Set(sent.filter((id) => id > 0))
  const name = call.text('areaName')
  if (!subAreas.size && !name) return false
  return ({ estateId }) => {
    const estate = estates.get(estateId)
    // Sub-areas win over the name. An estate that is unknown or has no sub-area counts as 0, which
    // the set cannot hold.
    return subAreas.size ? subAreas.has(estate?.citySecondAreaId ?? 0) : areaName(estate?.areaId) === name
  }
}

/** Numbers of rooms; 6 stands for more than five. An empty entry is "all". */
function layout(call: Query): Test | false {
  // Compared as text after the cap: seven rooms become "6" and are found by 6, while "5" finds
  // exactly five. One empty entry among others opens the whole condition.
  const counts = call.list('roomCout').map(String)
  return counts.length > 0 && !counts.includes('') && ((listing) => counts.includes(String(Math.min(listing.countRoom, 6))))
}

const listed =
  (name: Field, value: (listing: HouseListing) => number[]) =>
  (call: Query): Test | false => {
    // Zeros and entries that are no numbers fall out, and a list with nothing left is open. One
    // shared id is enough for a listing to match.
    const ids = new Set(call.list<number>(name).map(Number).filter(Boolean))
    return ids.size > 0 && ((listing) => value(listing).some((id) => ids.has(id)))
  }

/**
 * A switch that is off does not ask for the opposite: any number but `flags.yes` leaves the
 * condition open.
 */
const flag =
  (name: Field, holds: Test) =>
  (call: Query): Test | false =>
    call.number(name) === flags.yes && holds

/** Every condition of a query, the cheap ones first. Each is false while the query leaves it open. */
const conditions: ((call: Query) => Test | false)[] = [
  ({ cityId }) =>
    (listing) =>
      listing.cityId === cityId,
  (call) => call.text('tradeType') === '出售' && forSale,
  (call) => call.text('tradeType') === '出租' && forRent,
  (call) => call.text('collectionTradeType') === '出售' && forSale,
  (call) => call.text('collectionTradeType') === '出租' && forRent,
  same('tradeStatus', (one) => one.tradeStatus),
  same('estateId', (one) => one.estateId),
  same('maintainers', (one) => one.employeeUuid),
  same('input', (one) => one.createBy),
  same('propertyNo', (one) => one.propertyNo),
  same('direction', (one) => one.direction),
  same('decoration', (one) => one.decoration),
  same('deal', (one) => one.dealType),
  same('dealType', (one) => one.dealType),
  same('certificateStatus', (one) => one.certificateStatus),
  same('houseState', (one) => one.houseState),
  same('countToilet', (one) => one.countToilet),
  same('level', (one) => one.level),
  same('cityAreaId', (one) => estates.get(one.estateId)?.areaId),
  same('architecture', (one) => ridgepoles.get(one.ridgeId)?.architectureType),
  same('usageType', (one) => ridgepoles.get(one.ridgeId)?.purpose),
  (call) => (forTenants(call) ? rent(call) : salePrice(call)),
  (call) => forTenants(call) && within('minRentPrice', 'maxRentPrice', monthlyRent)(call),
  within('minSquare', 'maxSquare', (one) => one.square),
  within('minFloor', 'maxFloor', (one) => one.floor),
  within('minCountRoom', 'maxCountRoom', (one) => one.countRoom),
  (call) => {
    // Unlike most fields, an empty text alone is open here. Any other value than the choice state,
    // "0" included, asks for the listings that are not choice ones.
    const choice = call.number('isHot') === choiceStates.choice
    return call.text('isHot') !== '' && ((listing) => (listing.isHot === choiceStates.choice) === choice)
  },
  (call) => {
    // A lower bound: 2 also finds listings with 5, and a listing without the fact counts as 0.
    const years = call.number('fullYearDesc')
    return years > 0 && ((listing) => (listing.fullYearDesc ?? 0) >= years)
  },
  flag('onlyHouse', (one) => one.onlyHouse === houseFacts.yes),
  flag('withVR', (one) => one.vrDataUrl !== ''),
  flag('elevator', (one) => (units.get(one.unitId)?.elevator ?? 0) > 0),
  flag('withKey', ({ id }) => (keyOf(id)?.status ?? keyStates.returned) !== keyStates.returned),
  flag('withPhoto', ({ id }) => mediaOf(id).length > 0),
  listed('tags', (one) => one.tags),
  listed('dicRidgepoleIds', (one) => [one.ridgeId]),
  layout,
  district,
  ascription,
  collected,
  (call) => {
    const years = call.number('houseAge')
    // Up to 30 the number is an upper limit, so 10 finds ages of 10 and less. Any number above 30
    // turns the test round and finds all that is older than 30.
    return years > 0 && ((listing) => (years > 30 ? age(listing, call.now) > 30 : age(listing, call.now) <= years))
  },
  (call) => {
    const [from, to] = [call.day('startDate'), call.day('endDate')]
    // One of the two days is enough to set the condition; `between` treats the other as open.
    return (from || to) !== '' && ((listing) => between(listing.createTime, from, to))
  },
  (call) => {
    const phone = call.text('landlordPhone')
    // The whole number must be equal; a part of it finds nothing. One landlord of the room with
    // that number suffices.
    return phone !== '' && (({ houseId }) => landlordsOf(houseId).some((one) => one.phone === phone))
  },
  (call) => {
    // The text of one's own search counts first and is used even beside a choice. Otherwise a set
    // choice silences `searchText`: with an `estateId` of 12 the text is the name of that estate,
    // and searching for it as well could only lose listings.
    const words = call.text('myHouseSearchText') || (choices.some((name) => chosen(call, name)) ? '' : call.text('searchText'))
    return words !== '' && ((listing) => searched(listing, words))
  },
  within('minHouseScore', 'maxHouseScore', houseScore),
]

type Order = (one: HouseListing, other: HouseListing) => number

const latest: Order = newest('createTime')

/**
 * Builds the comparison for one query, since what counts as the price depends on `tradeType`.
 * Equal values give 0, and `||` then lets `latest` decide, so ties have the newest first in either
 * direction.
 */
function orderOf(call: Query): Order {
  const by =
    (value: (listing: HouseListing) => number, sign: 1 | -1): Order =>
    (one, other) =>
      sign * (value(one) - value(other)) || latest(one, other)
  const tenants = forTenants(call)
  // Brings sale prices and monthly rents to one scale: a `sellPrice` of 120 counts as 1,200,000
  // next to a rent of 3,000. A rental query goes by the rent even if the listing is also for sale.
  const shown = (listing: HouseListing) => (listing.sellPrice && !tenants ? listing.sellPrice * 10_000 : monthlyRent(listing))
  const orders: Record<string, Order> = {
    [listingOrders.newest]: latest,
    [listingOrders.cheapest]: by(shown, 1),
    [listingOrders.dearest]: by(shown, -1),
    [listingOrders.largest]: by((one) => one.square, -1),
    [listingOrders.smallest]: by((one) => one.square, 1),
    [listingOrders.dearestPerMetre]: by(unitPrice, -1),
    [listingOrders.cheapestPerMetre]: by(unitPrice, 1),
  }
  /** Choice listings stand on top. */
  return own(orders, call.text('order')) ?? by((one) => (one.isHot === choiceStates.choice ? 1 : 0), -1)
}

/** A listing enters the lists once it is verified; before that it is shown to those who work on it. */
export const visibleTo =
  (employeeId: number): Test =>
  ({ hidden, checkReal, createBy, employeeUuid }) =>
    !hidden && (checkReal === verifications.done || createBy === employeeId || employeeUuid === employeeId)

/** The listings that a query of the house lists asks for. */
function search(call: Query): HouseListing[] {
  // Only false is filtered out; the visibility test cannot be switched off by the query. `every`
  // stops at the first test that fails, which is why the order of `conditions` matters for speed
  // but not for the result.
  const tests = [visibleTo(call.me.id), ...conditions.map((condition) => condition(call)).filter((test) => test !== false)]
  return listings.where((listing) => tests.every((test) => test(listing))).sort(orderOf(call))
}

answerRequest({ searchHouseNew: (call) => pageOf(search(call), call.data, listingRow) })

answer({
  /** Pickers take the first page only, as a plain list. Valid listings come first. */
  getHouseForSelectNew(call) {
    const words = call.text('searchText')
    // The second sort goes over the result of the first. Array sorting is stable, so within the
    // valid listings and within the rest the newest stay in front.
    const found = listings
      .where(
        (one) =>
          !one.hidden && one.cityId === call.cityId && (!words || searched(one, words)) && (!call.number('haveVr') || !!one.vrDataUrl),
      )
      .sort(latest)
      .sort((one, other) => Number(other.tradeStatus === '有效') - Number(one.tradeStatus === '有效'))
    return pageOf(found, call.data, listingRow).list
  },
})
