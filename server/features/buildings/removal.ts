/*
 * Deletes buildings, units and rooms, one or many at a time. Each level first hands what lies
 * below it to the next function, so the check in `removeRooms` runs before anything is deleted at
 * any level. A refusal there leaves the whole tree standing.
 */
import { landlords, listingsOfRoom } from '../../common/records/listings'
import { answer, refuse } from '../../core'
import {
  ridgepolePlates,
  ridgepoles,
  rooms,
  roomsOf,
  units,
  unitsOf,
  type BuildingUnit,
  type DictionaryHouse,
  type Ridgepole,
} from '../estates/estates'
import { aBuilding, aRoom, aUnit, listed } from './asked'
import { dropEvidence } from './evidence'
import { roomTitle } from './rooms.view'

/** One room that a listing points to keeps all of them, and so all that lies above. */
function removeRooms(gone: DictionaryHouse[]): void {
  // Hidden and ended listings count too, since nothing is filtered by state.
  const kept = gone.find(({ id }) => listingsOfRoom(id).length > 0)
  if (kept) refuse(`${roomTitle(kept)}已有房源，不能删除`)
  // The ids are kept in a set because the owners are found by one pass over their whole table.
  const ids = new Set(gone.map(({ id }) => id))
  for (const owner of landlords.where((one) => ids.has(one.dictionariesHouseId))) landlords.remove(owner.id)
  for (const room of gone) {
    dropEvidence(room)
    rooms.remove(room.id)
  }
}

function removeUnits(gone: BuildingUnit[]): void {
  // The rooms of all units go in one call; unit by unit, a later refusal would come after earlier
  // rooms were gone.
  removeRooms(gone.flatMap(({ id }) => roomsOf(id)))
  for (const unit of gone) {
    dropEvidence(unit)
    units.remove(unit.id)
  }
}

function removeBuildings(gone: Ridgepole[]): void {
  removeUnits(gone.flatMap(({ id }) => unitsOf(id)))
  for (const building of gone) {
    dropEvidence(building)
    ridgepoles.remove(building.id)
  }
  // This must follow the removal above, because an id is dropped when its building can no longer
  // be found.
  for (const group of ridgepolePlates.all()) group.ridgeIds = group.ridgeIds.filter((id) => ridgepoles.get(id))
}

const none = '请选择要删除的项'

answer({
  removeDictionariesRidgepoleById: (call) => removeBuildings([aBuilding(call.number('id'))]),
  removeUnitById: (call) => removeUnits([aUnit(call.number('id'))]),
  removeDictionariesHouseById: (call) => removeRooms([aRoom(call.number('id'))]),
  batchRemoveRidgepole: (call) => removeBuildings(listed(call, 'id', aBuilding, none)),
  batchRemoveUnit: (call) => removeUnits(listed(call, 'id', aUnit, none)),
  batchRemoveHouse: (call) => removeRooms(listed(call, 'id', aRoom, none)),
})
