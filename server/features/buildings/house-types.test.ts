/*
 * Runs the binding and the deletion of house types through a fresh server's requests, then looks
 * at the tables directly. The rooms picked before a request are compared after it, so the tests
 * count on the stored rows being changed in place.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { vrTasks } from '../../common/records/keys'
import { houseModels, rooms, roomsOf } from '../estates/estates'
import { awaitedShooting } from './house-type-work'

const roomsWith = (houseModelId: number) => rooms.where((room) => room.houseModelId === houseModelId)

// Goes from a refused binding to an accepted one on the same data, so the first must leave no
// trace.
test('a unit’s binding replaces that unit’s alone, and takes no room from another type', async () => {
  const { ask } = await freshServer().login('1005')
  const [houseModelId, unitId] = [18_001, 17_001]
  // One room stays bound and the others of the unit are to be freed.
  const [kept, ...dropped] = roomsWith(houseModelId).filter((room) => room.unitId === unitId)
  const elsewhere = roomsWith(houseModelId).filter((room) => room.unitId !== unitId)
  // A room of the unit that is neither free (-1) nor of this type.
  const foreign = roomsOf(unitId).find((room) => ![-1, houseModelId].includes(room.houseModelId))!

  const refused = await ask('bindHouseModelToDicHouse', { houseModelId, unitId, dicHouseIds: [foreign.id] })
  expect(refused.responseMessage).toContain('已被其他户型关联')
  // Still bound, which shows that the refusal came before any room was freed.
  expect(dropped[0]!.houseModelId).toBe(houseModelId)

  await ask('bindHouseModelToDicHouse', { houseModelId, unitId, dicHouseIds: [kept!.id] })
  expect(roomsWith(houseModelId)).toEqual([kept, ...elsewhere])
})

test('deleting a type frees its rooms and cancels its shooting', async () => {
  const { ask } = await freshServer().login('1005')
  const model = houseModels.find((one) => awaitedShooting(one) !== undefined)!
  // Both are read before the deletion: afterwards neither the type's rooms nor its open task could
  // be found through it.
  const [task, bound] = [awaitedShooting(model)!, roomsWith(model.id)]
  await ask('deleteModel', { modelId: model.id })
  expect(new Set(bound.map((room) => room.houseModelId))).toEqual(new Set([-1]))
  // The cancelled task keeps its row and is only hidden.
  expect(vrTasks.the(task.id).hidden).toBe(true)
})
