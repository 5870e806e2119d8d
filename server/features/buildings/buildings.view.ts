import { nameOf } from '../../common/people/people'
import { buildingName, estates, ridgepoles, roomsOf, unitName, unitsOf, type BuildingUnit, type Ridgepole } from '../estates/estates'
import { evidenceUrl } from './evidence'

const isYes = (word: string) => word === '是' || word === '有'

/** Whether the building form would pass it. */
export function isComplete(one: Ridgepole): boolean {
  const always = [one.unitName, one.status, one.towerType, one.architecture, one.architectureType, one.architectureDate]
  const running = [one.dealHouseDate, one.purpose, one.duration, one.hotWater, one.hotWaterPrice]
  const questions = [
    [one.ridgeAlias, one.cargoElevator],
    [one.heating, one.heatingPrice],
    [one.fuelGas, one.fuelGasPrice],
    [one.reclaimedWater, one.reclaimedWaterPrice],
  ] as const
  return [...always, ...running].every(Boolean) && questions.every(([answer, detail]) => answer && (detail || !isYes(answer)))
}

/** As the forms read it: the name is bare. */
export function buildingRecord(building: Ridgepole) {
  const inside = unitsOf(building.id)
  return {
    ...building,
    duration: building.duration || null,
    userName: nameOf(building.principal),
    unit: inside.length,
    houseSum: inside.reduce((sum, { id }) => sum + roomsOf(id).length, 0),
  }
}

export const buildingRow = (building: Ridgepole) => ({
  ...buildingRecord(building),
  name: estates.get(building.estateId)?.name ?? '',
  ridgepole: buildingName(building),
  write: isComplete(building) ? 2 : 1,
  photoUrl1: evidenceUrl(building),
})

/** As the forms read it: the number is bare. */
export const unitRecord = (unit: BuildingUnit) => ({ ...unit, ridgepole: buildingName(ridgepoles.get(unit.ridgeId)) })

export const unitRow = (unit: BuildingUnit) => ({ ...unitRecord(unit), unitNumber: unitName(unit), photoUrl: evidenceUrl(unit) })
