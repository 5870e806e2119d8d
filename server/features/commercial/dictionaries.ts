/*
 * Answers the pickers with which a shop or an office is located, step by step: from street to
 * shop, or from building over ridgepole, unit and floor to room. Each step narrows the directory
 * by what was chosen before and by the search text, and sends one page. Two more calls give the id
 * of the listing found for a chosen place.
 */
import { noListing } from '../../../src/api/codes/commercial'
import { answer, page, pageOf, type Call } from '../../core'
import { businessStreets, listingAt, officePlaces, shopPlaces, type OfficePlace } from './commercial'

/**
 * Both sides are put in upper case, so the search ignores case. An empty search text matches every
 * name.
 */
const holds = (name: string, words: string) => name.toUpperCase().includes(words.toUpperCase())

const byName = (rows: { id: number; name: string }[], call: Call) =>
  pageOf(
    rows.filter(({ name }) => holds(name, call.text('searchName'))),
    call.data,
    ({ id, name }) => ({ id, name }),
  )

/**
 * Tests the level as well as the parent, so a place of another level under the same parent id
 * stays out.
 */
const below = (parentId: number, level: OfficePlace['level']) =>
  officePlaces.where((one) => one.level === level && one.parentId === parentId)

answer({
  getBusinessByAreaId: (call) =>
    byName(
      businessStreets.where(({ cityId }) => cityId === call.cityId),
      call,
    ),
  getBusinessShopByBusinessId: (call) =>
    page(
      shopPlaces.where((one) => one.businessId === call.number('businessId') && holds(one.shopName, call.text('searchName'))),
      call.data,
    ),
  repetitionShop: (call) => ({ id: listingAt(call.number('businessShopId'))?.id ?? noListing }),

  // Buildings are the top level with parent 0, so the city has to be tested here. The levels below
  // are narrowed by their parent alone.
  getOfficeBuildingByAreaId: (call) =>
    byName(
      below(0, 'building').filter(({ cityId }) => cityId === call.cityId),
      call,
    ),
  getOfficeRidgepoleByOfficeBuildingId: (call) => byName(below(call.number('officeBuildingId'), 'ridgepole'), call),
  // The parent of a unit is the ridgepole, whatever the name of the call says.
  getOfficeUnitByOfficeBuildingId: (call) => byName(below(call.number('officeRidgepoleId'), 'unit'), call),

  /** The rooms of the floor that is named; without one, the floors of the unit. */
  getBuildingMessage(call) {
    const rooms = below(call.number('officeUnitId'), 'room')
    if (call.text('floorHeight')) {
      const found = rooms.filter((one) => one.floorHeight === call.number('floorHeight') && holds(one.name, call.text('searchRoom')))
      return pageOf(found, call.data, ({ id, name }) => ({ id, roomName: name }))
    }
    // Many rooms share a floor, and the Set keeps each floor once: rooms on 3, 3 and 5 give 3 and
    // 5. The search compares text, so "1" finds 1, 10 and 21.
    const floors = [...new Set(rooms.map((one) => one.floorHeight))].filter((floor) => holds(String(floor), call.text('searchFloor')))
    return pageOf(floors, call.data, (floorHeight) => ({ floorHeight }))
  },
  // Finding nothing is told as null here, whereas `repetitionShop` sends an object with
  // `noListing` as its id.
  repetitionBuilding(call) {
    const listing = listingAt(call.number('id'))
    return listing ? { id: listing.id } : null
  },
})
