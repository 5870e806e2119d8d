/*
 * Makes the example houses of the outside listings platform, one for each entry in shares. Rooms
 * are drawn from the valid ones in the main city that have no listing, which leaves a shared house
 * free to be entered as a new one. pageOf gives its facts for a sale, and placeOf adds the exact
 * room where the share tells it.
 */
import { mainCity } from '../../../../src/api/codes/places'
import { areaName, cityName } from '../../../common/departments/organisation'
import { listingsOfRoom } from '../../../common/records/listings'
import { picture, type Random } from '../../../core'
import { buildingName, estates, ridgepoles, rooms, unitName, units, type DictionaryHouse } from '../../estates/estates'
import { describe } from '../../listing/listings.seed'
import { outsideListings } from './outside-listings'

const shares = [
  { caption: '图片立即可得，带房号', readyAt: 0, views: [], tellsRoom: true },
  { caption: '带全景图，图片第三次查询时才有', readyAt: 3, views: ['客厅', '卧室'], tellsRoom: false },
  { caption: '图片始终获取不到', readyAt: -1, views: [], tellsRoom: false },
]

/**
 * The facts carry names that the entry form also reads, so comment goes out as content.
 */
function pageOf(room: DictionaryHouse, random: Random) {
  const { name, areaId, cityId } = estates.the(room.estateId)
  const { countRoom, countHall, countToilet, countBalcony, square, internalSquare, direction, sellPrice, title, comment } = describe(
    room,
    '出售',
    random,
  )
  return {
    selectCityName: cityName(cityId),
    estateId: room.estateId,
    estateName: name,
    areaId,
    areaName: areaName(areaId),
    tradeType: '出售',
    countRoom,
    countHall,
    countToilet,
    countBalcony,
    square,
    internalSquare,
    direction,
    sellPrice,
    title,
    content: comment,
  }
}

const placeOf = ({ id, ridgeId, unitId, floorHeight, houseNumber }: DictionaryHouse) => ({
  ridgeId,
  buildingName: buildingName(ridgepoles.get(ridgeId)),
  unitId,
  unitName: unitName(units.get(unitId)),
  floor: floorHeight,
  houseId: id,
  houseNumber,
})

outsideListings.seed(({ random }) => {
  const free = rooms.where(
    (room) => room.status === '有效' && estates.get(room.estateId)?.cityId === mainCity && !listingsOfRoom(room.id).length,
  )
  return random.some(free, shares.length).map((room, index) => {
    // random.some must not give more rooms than there are shares, or this index would find
    // nothing.
    const { caption, readyAt, views, tellsRoom } = shares[index]!
    const panorama = views.map((view) => ({ front: picture('room', `${room.id}-p`, view) }))
    // Spreading false adds nothing, so without tellsRoom the facts stop at the estate.
    return { caption, readyAt, polls: 0, panorama, facts: { ...pageOf(room, random), ...(tellsRoom && placeOf(room)) } }
  })
})
