/*
 * Looks up a room's building and unit, and gives their names with its house number as text.
 */
import { buildingName, ridgepoles, unitName, units, type DictionaryHouse } from '../../estates/estates'

export const namesOfRoom = (room: DictionaryHouse) => ({
  buildingName: buildingName(ridgepoles.get(room.ridgeId)),
  unitName: unitName(units.get(room.unitId)),
  houseNumber: String(room.houseNumber),
})
