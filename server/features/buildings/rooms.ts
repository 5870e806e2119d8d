/*
 * Answers the requests on single rooms: searching them, reading one, saving one with its photo,
 * adding whole floors at once, and listing them with their owners. Both ways of writing start from
 * `newRoom`, check floors with `refuseOtherFloors` and tell doubles by `namesake`. A room carries
 * the ids of its unit, building and estate together, and `placeIn` sets all three from the unit so
 * that they can't disagree.
 */
import { listingFilters, marketStates, noHouseType, ownerFilters, roomNumberings } from '../../../src/api/codes/buildings'
import type { FieldOf } from '../../../src/api/requests'
import { listingsOfRoom } from '../../common/records/listings'
import { answer, page, pageOf, refuse, type Call } from '../../core'
import { ridgepolesOf, rooms, roomsOf, unitName, unitsOf, type BuildingUnit, type DictionaryHouse } from '../estates/estates'
import { addMissing, aRoom, aUnit, carriedNumbers, carriedTexts, listed } from './asked'
import { withEvidence } from './evidence'
import { roomNumbers, withinBatch } from './numbering'
import { ownedRoomRow, roomRecord, roomRow, roomsUpwards, roomTitle } from './rooms.view'
import { searchedUnits } from './units'

type Draft = Omit<DictionaryHouse, 'id'>

const placeIn = ({ id, ridgeId, estateId }: BuildingUnit) => ({ estateId, ridgeId, unitId: id })
const newRoom = (unit: BuildingUnit): Draft => ({
  ...placeIn(unit),
  floorHeight: 0,
  houseNumber: '',
  status: '有效',
  houseModelId: noHouseType,
})

/** A number names one room of a unit; rooms without one are told apart by their floor. */
const namesake = ({ unitId, houseNumber, floorHeight }: Draft) =>
  roomsOf(unitId).find((one) => one.houseNumber === houseNumber && (houseNumber !== '' || one.floorHeight === floorHeight))

/**
 * Blank passes the pattern, as does -2; 1.5 or 3a is refused.
 */
const floorIn = (call: Call, name: string) => (/^(-?\d+)?$/.test(call.text(name)) ? call.number(name) : refuse('楼层须为整数'))

/** A unit whose floors were never counted may have any. */
function refuseOtherFloors(unit: BuildingUnit, ...floors: number[]): void {
  // With 10 floors up and 2 down, 11 and -3 are refused and -2 is allowed.
  const { floorUp, floorDown } = unit
  const missing = floorUp ? floors.find((floor) => floor > floorUp || floor < -floorDown) : undefined
  if (missing !== undefined) refuse(`${unitName(unit)}没有${missing}层（地上${floorUp}层，地下${floorDown}层）`)
}

/** The room with the facts that the request carries. */
function changed(room: Draft, call: Call): Draft {
  // A number that the request doesn't carry falls back to the stored one as text, so both take the
  // same way below.
  const { houseNumber = String(room.houseNumber), status } = carriedTexts(call, ['houseNumber', 'status'])
  // Whole numbers are stored as numbers, like those of a batch. `namesake` compares strictly, so a
  // text 101 would not meet the number 101. Something like 3A stays text.
  return {
    ...room,
    houseNumber: /^-?\d+$/.test(houseNumber) ? Number(houseNumber) : houseNumber,
    floorHeight: 'floorHeight' in call.data ? floorIn(call, 'floorHeight') : room.floorHeight,
    status: status || room.status,
  }
}

/** Its listings go where it goes. */
function rewrite(stored: DictionaryHouse, room: Draft): DictionaryHouse {
  const { ridgeId, unitId, floorHeight: floor } = room
  // The listings hold their own copy of the place, which would otherwise still name the old unit
  // or floor.
  for (const listing of listingsOfRoom(stored.id)) Object.assign(listing, { ridgeId, unitId, floor })
  if (unitId === stored.unitId) return Object.assign(stored, room)
  // Rooms are looked up by their unit, so one that moves is entered anew.
  rooms.remove(stored.id)
  // The id stays the same, so the listings, owners and photos that point to the room still find
  // it.
  return rooms.add({ ...room, id: stored.id })
}

function saveRoom(call: Call) {
  const stored = call.text('id') ? aRoom(call.text('id')) : undefined
  // Without a unit in the request, a stored room stays in its own; a new room has none to fall
  // back on and is refused.
  const unit = aUnit(call.number('unitId') || (stored?.unitId ?? refuse('请选择单元')))
  if (stored && stored.estateId !== unit.estateId) refuse('房号不能移到其他小区')
  // The draft is a copy, so the stored room stays as it was until all checks have passed. The
  // unit's place comes after the stored facts and wins over them.
  const room = changed({ ...(stored ?? newRoom(unit)), ...placeIn(unit) }, call)
  // Floors are checked only for a new room or one that changes floor or unit, so a room already
  // outside the unit's count can still be edited.
  if (room.floorHeight !== stored?.floorHeight || unit.id !== stored.unitId) refuseOtherFloors(unit, room.floorHeight)
  // A room finds itself here when its number hasn't changed, and that is no double.
  const double = namesake(room)
  if (double && double !== stored) refuse(`${roomTitle(double)}已存在`)
  // The write is passed on as a function, because a refused photo must stop it from happening.
  return withEvidence(call, () => (stored ? rewrite(stored, room) : rooms.add(room)))
}

function addRooms(call: Call<FieldOf<'batchAddHouse'>>): void {
  const chosen = listed(call, 'unitId1', aUnit, '请选择单元')
  const [start, end] = [floorIn(call, 'start'), floorIn(call, 'end')]
  // A count of 0 is refused like a missing one.
  const houseCount = carriedNumbers(call, { houseCount: '每层户数' }).houseCount || refuse('请填写每层户数')
  const generateType = Object.values(roomNumberings).find((code) => code === call.number('generateType')) ?? refuse('请选择编号方式')
  if (start > end) refuse('开始楼层不能大于结束楼层')
  // Floor 0 is skipped when rooms are numbered, so a run from 0 to 0 would make nothing.
  if (!start && !end) refuse('楼层不能为0')
  // Checking the two ends is enough, as the floors between them lie within the same limits.
  for (const unit of chosen) refuseOtherFloors(unit, start, end)
  // Counted before the rooms are built, so an oversized request costs little. Floor 0 is counted
  // too: from -1 to 1 with 2 rooms each in one unit counts 6, though 4 are made.
  withinBatch(chosen.length * (end - start + 1) * houseCount, 'rooms')
  const places = roomNumbers({ start, end, houseCount, generateType })
  // The numbers are worked out once and repeated for each unit, so every chosen unit gets the same
  // set.
  const made = chosen.flatMap((unit) => places.map((place) => ({ ...newRoom(unit), ...place })))
  addMissing(made, namesake, (room) => rooms.add(room), '房号')
}

function ownedRooms(call: Call<FieldOf<'getLandlordByEstateId'>>) {
  const [building, unitNames] = [call.text('ridgepole'), call.list('unitNumber')]
  const [type, houseType] = [call.number('type'), call.number('houseType')]
  const rows = ridgepolesOf(call.number('estateId'))
    .filter(({ ridgepole }) => !building || ridgepole === building)
    .flatMap(({ id }) => unitsOf(id))
    .filter((unit) => !unitNames.length || unitNames.includes(unitName(unit)))
    .flatMap(roomsUpwards)
    .map(ownedRoomRow)
    .filter(({ houseLandlordId, callNumber }) => {
      // Any other filter drops rooms without an owner. `known` then takes the rest, while the
      // called and uncalled choices split them by whether `callNumber` is above 0.
      if (type === ownerFilters.all) return true
      return houseLandlordId && (type === ownerFilters.known || callNumber > 0 === (type === ownerFilters.called))
    })
    .filter(({ putaway }) => houseType === listingFilters.all || (putaway === marketStates.on) === (houseType === listingFilters.onMarket))
  // This request gets the bare rows of the page, without what else `page` returns.
  return page(rows, call.data).list
}

answer({
  /** Here `houseId` is a part of a room's number. */
  getHouseAllByPage(call) {
    // The match is on any part of the number: 01 finds both 101 and 201, and an empty text finds
    // all.
    const found = searchedUnits(call)
      .flatMap(roomsUpwards)
      .filter(({ houseNumber }) => String(houseNumber).includes(call.text('houseId')))
    return pageOf(found, call.data, roomRow)
  },
  getLandlordByEstateId: ownedRooms,
  getDictionariesHouseById: (call) => roomRecord(aRoom(call.number('id'))),
  saveDictionariesHouse: saveRoom,
  batchAddHouse: addRooms,
})
