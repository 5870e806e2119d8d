import { marketStates, ownerCalls } from '../../../src/api/codes/buildings'
import { landlordsOf, listingsOfRoom, type HouseListing } from '../../common/records/listings'
import {
  buildingName,
  estates,
  houseModels,
  ridgepoles,
  roomsOf,
  unitName,
  units,
  type BuildingUnit,
  type DictionaryHouse,
} from '../estates/estates'
import { evidenceUrl } from './evidence'

export const isOnMarket = (listing: HouseListing) => listing.tradeStatus === '有效' && !listing.hidden

/** The listing that a room is on the market with, else one that only pauses. A room that was sold or let is free again. */
export function listingOf({ id }: DictionaryHouse): HouseListing | undefined {
  const all = listingsOfRoom(id)
  return all.findLast(isOnMarket) ?? all.findLast((one) => one.tradeStatus === '暂缓' && !one.hidden)
}

export const ownerOf = ({ id }: DictionaryHouse) => landlordsOf(id)[0]

const inOrder = new Intl.Collator('zh', { numeric: true }).compare

/** From the lowest floor up, in whatever order they were entered. */
export const roomsUpwards = ({ id }: BuildingUnit) =>
  roomsOf(id).toSorted((one, other) => one.floorHeight - other.floorHeight || inOrder(`${one.houseNumber}`, `${other.houseNumber}`))

const namesAbove = ({ ridgeId, unitId }: DictionaryHouse) => ({
  ridgepole: buildingName(ridgepoles.get(ridgeId)),
  unitNumber: unitName(units.get(unitId)),
})

/** "1栋1单元101" */
export function roomTitle(room: DictionaryHouse): string {
  const { ridgepole, unitNumber } = namesAbove(room)
  return ridgepole + unitNumber + room.houseNumber
}

/** What its listing says of its size, else its house type. */
export function sizeOf(room: DictionaryHouse) {
  const listing = listingOf(room)
  const model = houseModels.get(room.houseModelId)
  return {
    bedroom: listing?.countRoom ?? model?.countF ?? null,
    hall: listing?.countHall ?? model?.countT ?? null,
    toilet: listing?.countToilet ?? model?.countW ?? null,
    balcony: listing?.countBalcony ?? model?.countY ?? null,
    houseArea: listing?.square ?? model?.buildSqure ?? null,
  }
}

export function roomRecord(room: DictionaryHouse) {
  const { ridgepole, unitNumber } = namesAbove(room)
  return { ...room, unitNumber: `${ridgepole}/${unitNumber}`, type1: '证据图' }
}

export const roomRow = (room: DictionaryHouse) => ({ ...room, ...namesAbove(room), ...sizeOf(room), photoUrl: evidenceUrl(room) })

/** A room with its owner and its listing. Here the building's name and its word stand apart. */
export function ownedRoomRow(room: DictionaryHouse) {
  const building = ridgepoles.get(room.ridgeId)
  const listing = listingOf(room)
  const owner = ownerOf(room)
  return {
    dictionariesHouseId: room.id,
    estateId: room.estateId,
    estateName: estates.get(room.estateId)?.name,
    ridgepoleId: room.ridgeId,
    ridgepole: building?.ridgepole,
    unitName: building?.unitName,
    unitId: room.unitId,
    unitNumber: namesAbove(room).unitNumber,
    floorHeight: room.floorHeight,
    houseNumber: room.houseNumber,
    houseId: listing?.id ?? null,
    empId: listing?.employeeUuid ?? null,
    tradeType: listing?.tradeType ?? null,
    putaway: listing && isOnMarket(listing) ? marketStates.on : marketStates.off,
    houseLandlordId: owner?.id ?? null,
    landlordName: owner?.landlordName ?? null,
    phone: owner?.phone ?? null,
    call: owner?.callNumber ? ownerCalls.some : ownerCalls.none,
    callNumber: owner?.callNumber ?? 0,
  }
}
