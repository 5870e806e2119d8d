/*
 * Feeds the pickers with which a user narrows a place down from estate to building, unit, floor
 * and room. Estates are searched by text within the caller's city, and each further level is
 * looked up by the id chosen above it. The handlers only read the tables and shape rows into the
 * value and label pairs, or the named fields, that each picker takes.
 */
import type { FieldOf } from '../../../src/api/requests'
import { areaName } from '../../common/departments/organisation'
import { listingsOfEstate } from '../../common/records/listings'
import { answer, answerRequest, page, type Call } from '../../core'
import { limits } from '../../limits'
import {
  buildingName,
  coverOf,
  estateMedia,
  estates,
  ridgepoles,
  ridgepolesOf,
  roomsOf,
  unitName,
  units,
  unitsOf,
  type BuildingUnit,
  type Estate,
} from './estates'

/** An estate as the pickers list it, under both names of its number. */
export const estateOption = (estate: Estate) => ({
  id: estate.id,
  estateId: estate.id,
  estateName: estate.name,
  areaId: estate.areaId,
  areaName: areaName(estate.areaId),
  address: estate.site,
  coverUrl: coverOf(estate.id),
  houseCount: listingsOfEstate(estate.id).filter((one) => one.tradeStatus === '有效').length,
})

/**
 * Collected once per search as a set of estate ids, so that the media are not gone through again
 * for each estate.
 */
const panoramas = () => new Set(estateMedia.where((one) => one.remark === '全景图').map((one) => one.estateId))

function selectEstate(call: Call<FieldOf<'selectEstateByCity'>>) {
  const words = call.text('searchText')
  const seen = call.number('haveVr') ? panoramas() : undefined
  // The cut to `pickerRows` comes after both filters, so that matches further down the table are
  // not lost. An empty search text matches every name.
  return estates
    .where((one) => one.cityId === call.cityId && one.status === '有效' && (!seen || seen.has(one.id)))
    .filter((one) => one.name.includes(words) || one.alias.includes(words))
    .slice(0, limits.pickerRows)
    .map(estateOption)
}

/**
 * The empty `children` ends the tree at the unit; floors and rooms come from `getHouseMessage`.
 */
const unitOption = (unit: BuildingUnit) => ({ value: unit.id, label: unitName(unit), children: [] })

answer({
  selectEstateByCity: selectEstate,

  getRidgepoleByEstateIdForSelect: (call) =>
    page(
      ridgepolesOf(call.number('estateId')).map((one) => ({ value: one.id, label: buildingName(one) })),
      call.data,
    ),
  getRidgeAndUnit: (call) =>
    ridgepolesOf(call.number('estateId')).map((one) => ({
      value: one.id,
      label: buildingName(one),
      children: unitsOf(one.id).map(unitOption),
    })),

  /** The next level below what was chosen: the units of a building, the floors of a unit, the rooms of a floor. */
  getHouseMessage(call) {
    const ridge = ridgepoles.get(call.number('ridgeId'))
    const unit = units.get(call.number('unitId'))
    const floor = call.number('floorHeight')
    // Without a known unit there are no floors or rooms. A floor whose rooms are all out of use is
    // not offered either.
    const inUnit = unit ? roomsOf(unit.id).filter((one) => one.status === '有效') : []
    // All three lists are sent each time. Rooms on floors 3, 1 and 3 give the floors 1 and 3, and
    // only rooms on the chosen floor are listed.
    return {
      unit: ridge ? unitsOf(ridge.id).map((one) => ({ unitId: one.id, unitNumber: unitName(one) })) : [],
      floorHeight: [...new Set(inUnit.map((one) => one.floorHeight))]
        .sort((one, other) => one - other)
        .map((floorHeight) => ({ floorHeight })),
      houseNumber: inUnit.filter((one) => one.floorHeight === floor).map(({ id, houseNumber }) => ({ id, houseNumber })),
    }
  },
})

// The same search is registered a second time, so a change to `selectEstate` shows in both places.
answerRequest({ selectEstateByCity: selectEstate })
