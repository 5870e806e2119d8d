/*
 * Answers the house book: a paged list of a city's rooms, the past listings of one room, and the
 * facts of one room. The list walks from estates through buildings and units down to rooms,
 * filters them there, and turns them into rows through `pageOf`. What a room shows of its size and
 * state comes from `listingOf` and `sizeOf`, so the search and the rows judge a room by the same
 * listing. Nothing here writes to a table.
 */
import { withListing } from '../../../src/api/codes/buildings'
import type { FieldOf } from '../../../src/api/requests'
import { areaName, cityName, subAreas } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { landlordsOf, listingsOfRoom, type HouseListing } from '../../common/records/listings'
import { answer, newest, pageOf, type Call } from '../../core'
import { estates, houseModels, ridgepoles, ridgepolesOf, unitName, units, unitsOf, type DictionaryHouse } from '../estates/estates'
import { aBuilding, anEstate, aRoom } from './asked'
import { evidenceUrl } from './evidence'
import { listingOf, ownerOf, roomsUpwards, roomTitle, sizeOf } from './rooms.view'

/**
 * The cover falls through with `||`, because `evidenceUrl` gives an empty string for a room
 * without a photo and `??` would stop there.
 */
function bookRow(room: DictionaryHouse) {
  const estate = anEstate(room.estateId)
  const listing = listingOf(room)
  return {
    DHouseId: room.id,
    houseId: listing?.id ?? null,
    housePhotoUrl: listing?.coverUrl || evidenceUrl(room) || houseModels.get(room.houseModelId)?.fileUrl || null,
    cityName: cityName(estate.cityId),
    secondAreaName: subAreas.get(estate.citySecondAreaId)?.secondAreaName ?? areaName(estate.areaId),
    estateName: estate.name,
    /** Bare: the book writes 栋 behind it. */
    ridgepole: ridgepoles.get(room.ridgeId)?.ridgepole,
    unitNumber: unitName(units.get(room.unitId)),
    roomNo: room.houseNumber,
    ...sizeOf(room),
    phone: ownerOf(room)?.phone ?? null,
  }
}

/** Its estate, its owners and the agent who keeps its listing. */
const namesOf = (room: DictionaryHouse) => [
  anEstate(room.estateId).name,
  ...landlordsOf(room.id).map((one) => one.landlordName),
  nameOf(listingOf(room)?.employeeUuid),
]

/**
 * The cheap estate filters run first, so rooms are gathered and sorted just for the estates that
 * are left. Words match if any one name contains them: estate, owner or agent.
 */
function searchedRooms(call: Call): DictionaryHouse[] {
  const [words, district, parts] = [call.text('condition'), call.number('firstAreaId'), call.list('secondAreaId').map(Number)]
  // The bedroom count may come under either spelling; 0 leaves it open.
  const [count, linked] = [call.number('bedroom') || call.number('bedRoom'), call.number('ifRelation') === withListing]
  const [smallest, largest] = [call.number('minSquare'), call.number('maxSquare')]
  // A bound of 0 is no bound. With 90 and 0, a room of 95 fits and one of 80 doesn't; a room of
  // unknown area fits only while both bounds are open.
  const fits = (area: number | null) => (!smallest && !largest) || (area !== null && area >= smallest && area <= (largest || Infinity))
  return estates
    .where((one) => one.cityId === call.cityId && (!district || one.areaId === district))
    .filter((one) => !parts.length || parts.some((id) => id === one.citySecondAreaId))
    .flatMap(({ id }) => ridgepolesOf(id))
    .flatMap(({ id }) => unitsOf(id))
    .flatMap(roomsUpwards)
    .filter((room) => (!linked || listingOf(room)) && (!words || namesOf(room).some((name) => name.includes(words))))
    .filter((room) => {
      const { bedroom, houseArea } = sizeOf(room)
      return (!count || bedroom === count) && fits(houseArea)
    })
}

/**
 * Being hidden outranks the trade status in the remark, and a listing that is still valid gets
 * none.
 */
function archiveRow(listing: HouseListing) {
  const { id, houseId, propertyNo, tradeType, tradeStatus, createBy, createTime, hidden } = listing
  // The first owner stands for the room; without owners both owner fields are null.
  const [owner] = landlordsOf(houseId)
  return {
    /** A listing that has gone from the lists can't be opened any more. */
    houseId: hidden ? null : id,
    DHouseId: houseId,
    propertyNo,
    tradeType,
    statusRemark: hidden ? '房源已下架' : tradeStatus === '有效' ? null : `房源已转为${tradeStatus}`,
    employeeName: nameOf(createBy),
    createTime,
    phone: owner?.phone ?? null,
    houseLandlordId: owner?.id ?? null,
  }
}

function roomFacts(call: Call<FieldOf<'getCurrentHouseDetail'>>) {
  const room = aRoom(call.number('DHouseId'))
  // The asked listing counts only if it belongs to this room; otherwise the room's current one is
  // taken, and the prices stay undefined if there is none.
  const listing = listingsOfRoom(room.id).find(({ id }) => id === call.number('houseId')) ?? listingOf(room)
  const { name, areaId, propertyPrice, carportPrice, waterType, electricityType } = anEstate(room.estateId)
  // The building's id is left out so that it can't pass for the room's. Its other facts are spread
  // first, so the fields named below win over them.
  const { id: _, ...building } = aBuilding(room.ridgeId)
  const { bedroom, hall, houseArea } = sizeOf(room)
  return {
    ...building,
    areaName: `${areaName(areaId)} ${name} ${roomTitle(room)}`,
    bedroom,
    hall,
    coveredArea: houseArea,
    sellPrice: listing?.sellPrice,
    rentPrice: listing?.rentPrice,
    dealType: listing?.dealType,
    propertyPrice,
    carportPrice,
    waterType,
    electricityType,
  }
}

answer({
  getCurrentAreaHousesList: (call) => pageOf(searchedRooms(call), call.data, bookRow),
  getCurrentHouseHistoryArchives: (call) =>
    pageOf(listingsOfRoom(call.number('DHouseId')).toSorted(newest('createTime')), call.data, archiveRow),
  getCurrentHouseDetail: roomFacts,
})
