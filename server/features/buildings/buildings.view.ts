/*
 * Shapes buildings and units for forms and lists. The records keep names bare, and the rows lay
 * the full name and a photo over them.
 */
import { completeness } from '../../../src/api/codes/estates'
import { nameOf } from '../../common/people/people'
import { buildingName, estates, ridgepoles, roomsOf, unitName, unitsOf, type BuildingUnit, type Ridgepole } from '../estates/estates'
import { isBuildingComplete } from '../estates/facts/completeness'
import { evidenceUrl } from './evidence'

/** As the forms read it: the name is bare. */
export function buildingRecord(building: Ridgepole) {
  const inside = unitsOf(building.id)
  // A `duration` of 0 means that none was given and becomes null. `houseSum` adds up the rooms of
  // the units.
  return {
    ...building,
    duration: building.duration || null,
    userName: nameOf(building.principal),
    unit: inside.length,
    houseSum: inside.reduce((sum, { id }) => sum + roomsOf(id).length, 0),
  }
}

/**
 * The order matters: `ridgepole` must follow the spread, so that "1栋" replaces the bare "1".
 */
export const buildingRow = (building: Ridgepole) => ({
  ...buildingRecord(building),
  name: estates.get(building.estateId)?.name ?? '',
  ridgepole: buildingName(building),
  write: isBuildingComplete(building) ? completeness.complete : completeness.lacking,
  photoUrl1: evidenceUrl(building),
})

/** As the forms read it: the number is bare. */
export const unitRecord = (unit: BuildingUnit) => ({ ...unit, ridgepole: buildingName(ridgepoles.get(unit.ridgeId)) })

export const unitRow = (unit: BuildingUnit) => ({ ...unitRecord(unit), unitNumber: unitName(unit), photoUrl: evidenceUrl(unit) })
