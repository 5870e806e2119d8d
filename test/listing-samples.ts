/*
 * Picks listings and rooms for tests from the practice server's records, by what they must be like
 * and not by fixed ids. The pickers search the tables at each call, so the records have to be
 * there first. `roomParams` then turns a room's id, such as that of a free room, into parameters
 * for a screen.
 */
import { mainCity } from '@/api/codes/places'
import { listings, listingsOfRoom, type HouseListing, type TradeType } from '../server/common/records/listings'
import { mainAgent } from '../server/common/seeding/accounts'
import { estates, ridgepoles, rooms, unitName, units, type DictionaryHouse } from '../server/features/estates/estates'

/**
 * `test` may return anything, as `Boolean` judges it: `(one) => one.houseId` accepts a listing
 * whose id is not 0.
 */
export const ownListing = (tradeType: TradeType, test: (listing: HouseListing) => unknown = () => true) =>
  listings.find((one) => one.employeeUuid === mainAgent && one.tradeType === tradeType && one.tradeStatus === '有效' && Boolean(test(one)))!

export const closedListing = (tradeType: TradeType) =>
  listings.find(
    (one) => one.cityId === mainCity && one.tradeType === tradeType && one.tradeStatus !== '有效' && one.employeeUuid !== mainAgent,
  )!

/**
 * A room is free when no listing refers to it. `test` runs last and sees only rooms that passed
 * the other conditions.
 */
export const freeRoom = (test: (room: DictionaryHouse) => boolean = () => true) =>
  rooms.find(
    (one) => one.status === '有效' && estates.the(one.estateId).cityId === mainCity && !listingsOfRoom(one.id).length && test(one),
  )!

/** A room as an estate's room list hands it to the entry screens. */
export function roomParams(roomId: number) {
  const { estateId, ridgeId, unitId, floorHeight, houseNumber } = rooms.the(roomId)
  // Renamed, because `unitName` must remain the imported function that makes `unitNumber` below.
  const { ridgepole, unitName: ending } = ridgepoles.the(ridgeId)
  return {
    call: 1,
    estateId,
    estateName: estates.the(estateId).name,
    ridgepoleId: ridgeId,
    ridgepole,
    unitName: ending,
    unitId,
    unitNumber: unitName(units.get(unitId)),
    floorHeight,
    dictionariesHouseId: roomId,
    houseNumber,
    landlordName: '顾明远',
    phone: '13980124467',
  }
}
