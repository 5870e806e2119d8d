/*
 * Binds rooms to house types and takes a type apart again. The link is held by the room alone, in
 * `houseModelId`, so binding, freeing and deleting all come down to rewriting that field. A
 * refusal throws, and the checks stand before the first write.
 */
import { noHouseType } from '../../../src/api/codes/buildings'
import { vrTasks } from '../../common/records/keys'
import { refuse } from '../../core'
import { houseModels, rooms, roomsOf, type BuildingUnit, type DictionaryHouse, type HouseModel } from '../estates/estates'
import { cancelShooting, isOpen } from '../viewings/vr-work'
import { roomTitle } from './rooms.view'

/** With a unit, the rooms become all that the type has there; without one they are added. */
export function bindRooms(model: HouseModel, chosen: DictionaryHouse[], unit?: BuildingUnit): void {
  // Both checks cover the whole choice before any room changes, so a refused request leaves the
  // old binding as it was.
  if (chosen.some((room) => room.estateId !== model.estateId || (unit && room.unitId !== unit.id))) refuse('所选房号不属于该小区或单元')
  const taken = chosen.find(({ houseModelId }) => houseModelId !== noHouseType && houseModelId !== model.id)
  if (taken) refuse(`${roomTitle(taken)}已被其他户型关联`)
  // Freeing must come before binding: the other way round it would free the rooms just chosen.
  for (const room of unit ? roomsOf(unit.id) : []) if (room.houseModelId === model.id) room.houseModelId = noHouseType
  for (const room of chosen) room.houseModelId = model.id
}

export const awaitedShooting = ({ id }: HouseModel) => vrTasks.find((task) => task.houseModelId === id && isOpen(task))

/**
 * The rooms are freed first, so none keeps the id of a type that is gone.
 */
export function removeHouseType(model: HouseModel): void {
  for (const room of rooms.where((one) => one.houseModelId === model.id)) room.houseModelId = noHouseType
  const task = awaitedShooting(model)
  if (task) cancelShooting(task)
  houseModels.remove(model.id)
}
