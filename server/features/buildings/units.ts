/*
 * Answers the requests that page, read, save and batch-add the units of a building. Both ways of
 * writing start from a full draft, taken from a stored unit or a blank one, lay the facts of the
 * request over it in `changed`, and compare the result by number with the units of the same
 * building. Searching goes from the estate to its buildings and on to their units.
 */
import type { FieldOf } from '../../../src/api/requests'
import { answer, pageOf, refuse, type Call } from '../../core'
import { buildingName, ridgepolesOf, unitName, units, unitsOf, type BuildingUnit, type Ridgepole } from '../estates/estates'
import { aBuilding, addMissing, aUnit, bare, carriedNumbers, carriedTexts, listed } from './asked'
import { unitRecord, unitRow } from './buildings.view'
import { withEvidence } from './evidence'
import { range, withinBatch } from './numbering'

/**
 * These keys are also the list of texts that `changed` takes from a request, so a text field added
 * here becomes editable as well.
 */
const blank = { unitNumber: '', unitName: '', status: '', orientation: '', entranceGuard: '', guestCommodity: '' }
const counts = { elevator: '电梯数量', totalTier: '总层数', floorUp: '地上层数', floorDown: '地下层数' }

type Draft = Omit<BuildingUnit, 'id'>

const newUnit = ({ id, estateId }: Ridgepole): Draft => ({
  ...blank,
  estateId,
  ridgeId: id,
  elevator: 0,
  totalTier: 0,
  floorUp: 0,
  floorDown: 0,
})

/** The unit with the facts that the request carries. */
function changed(unit: Draft, call: Call): Draft {
  const facts = { ...unit, ...carriedTexts(call, Object.keys(blank) as (keyof typeof blank)[]), ...carriedNumbers(call, counts) }
  // An empty status, as on a blank unit, ends as 有效.
  return { ...facts, unitNumber: bare(facts.unitNumber, facts.unitName), status: facts.status || '有效' }
}

const namesake = ({ ridgeId, unitNumber }: Draft) => unitsOf(ridgeId).find((one) => one.unitNumber === unitNumber)

/** One form names the unit that it changes `unitId`, the other `id`. */
function saveUnit(call: Call) {
  const id = call.text('unitId') || call.text('id')
  const stored = id ? aUnit(id) : undefined
  // A form that changes a unit may leave out its building, which then comes from the stored unit;
  // a new unit without one is refused.
  const building = aBuilding(call.number('ridgeId') || (stored?.ridgeId ?? refuse('请选择栋座')))
  if (stored && stored.ridgeId !== building.id) refuse('单元不能移到其他栋座')
  const unit = changed(stored ?? newUnit(building), call)
  if (!unit.unitNumber) refuse('单元号不能为空')
  const double = namesake(unit)
  // A unit saved under its own number finds itself here, so the comparison is by object.
  if (double && double !== stored) refuse(`${buildingName(building)}${unitName(double)}已存在`)
  // `changed` made a copy, so a refusal above leaves the stored unit as it was.
  return withEvidence(call, () => (stored ? Object.assign(stored, unit) : units.add(unit)))
}

/**
 * The running number is laid over the draft last and replaces a `unitNumber` that the request may
 * carry. A count of 0 is refused like a missing one.
 */
function addUnits(call: Call<FieldOf<'batchAddUnit'>>): void {
  const buildings = listed(call, 'ridgeId1', aBuilding, '请选择栋座')
  const count = carriedNumbers(call, { unitCount: '单元数' }).unitCount || refuse('请输入单元数')
  // The limit is on the whole batch: 3 buildings with 4 units each count as 12.
  withinBatch(buildings.length * count, 'units')
  const made = buildings.flatMap((building) =>
    range(1, count).map((number) => ({ ...changed(newUnit(building), call), unitNumber: String(number) })),
  )
  addMissing(made, namesake, (unit) => units.add(unit), '单元')
}

/** The units of the estate whose building and own names hold what the request searches for, building by building. */
export const searchedUnits = (call: Call) =>
  ridgepolesOf(call.number('estateId'))
    .filter((building) => buildingName(building).includes(call.text('ridgeName')))
    .flatMap(({ id }) => unitsOf(id))
    .filter((unit) => unitName(unit).includes(call.text('unitName')))

const unitPage = (call: Call<FieldOf<'getAllUnitByPage'>>) => pageOf(searchedUnits(call), call.data, unitRow)

answer({
  getAllUnitByPage: unitPage,
  getAllUnitByPageNew: unitPage,
  getUnitById: (call) => unitRecord(aUnit(call.number('id'))),
  saveUnit,
  batchAddUnit: addUnits,
})
