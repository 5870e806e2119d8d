/*
 * Lists, shows and saves the buildings of an estate, one at a time or as a batch. Both ways of
 * saving pass through `changed`, which lays the fields of the request over a stored building or a
 * blank one, and through `namesake`, which finds a building of the same name in the same estate. A
 * single save refuses such a double, while a batch skips it. The table is written after these
 * checks.
 */
import type { FieldOf } from '../../../src/api/requests'
import { deptName } from '../../common/departments/organisation'
import { employees, headOf } from '../../common/people/people'
import { answer, pageOf, refuse, type Call } from '../../core'
import { buildingName, maintainPlates, ridgepoles, ridgepolesOf, type Ridgepole } from '../estates/estates'
import { aBuilding, addMissing, anEstate, bare, carriedNumbers, carriedTexts } from './asked'
import { buildingRecord, buildingRow } from './buildings.view'
import { withEvidence } from './evidence'
import { buildingNumbers } from './numbering'

/**
 * The keys also serve `changed` as the list of texts that a request may set, so a new text field
 * belongs here too.
 */
const blank = {
  ridgepole: '',
  unitName: '',
  status: '',
  towerType: '',
  architecture: '',
  architectureType: '',
  architectureDate: '',
  dealHouseDate: '',
  ridgeAlias: '',
  cargoElevator: '',
  heating: '',
  heatingPrice: '',
  fuelGas: '',
  fuelGasPrice: '',
  reclaimedWater: '',
  reclaimedWaterPrice: '',
  hotWater: '',
  hotWaterPrice: '',
  purpose: '',
}

type Draft = Omit<Ridgepole, 'id'>

const newBuilding = (call: Call): Draft => ({
  ...blank,
  duration: 0,
  estateId: anEstate(call.number('estateId')).id,
  principal: call.me.id,
})

/** The building with the facts that the request carries. */
function changed(building: Draft, call: Call): Draft {
  // Later spreads win. This is a copy, so a refusal further on leaves the stored building as it
  // was.
  const facts = {
    ...building,
    ...carriedTexts(call, Object.keys(blank) as (keyof typeof blank)[]),
    ...carriedNumbers(call, { duration: '产权年限' }),
  }
  // "5栋" with the suffix "栋" is kept as "5", the form in which `namesake` compares. A principal
  // who is not found leaves the former one in place.
  return {
    ...facts,
    ridgepole: bare(facts.ridgepole, facts.unitName),
    status: facts.status || '有效',
    // A year that nobody chose travels as 0.
    architectureDate: Number(facts.architectureDate) ? facts.architectureDate : '',
    principal: employees.get(call.number('principal'))?.id ?? building.principal,
  }
}

const namesake = ({ estateId, ridgepole }: Draft) => ridgepolesOf(estateId).find((one) => one.ridgepole === ridgepole)

function saveBuilding(call: Call) {
  const stored = call.text('id') ? aBuilding(call.text('id')) : undefined
  const building = changed(stored ?? newBuilding(call), call)
  if (!building.ridgepole) refuse('栋座名不能为空')
  const double = namesake(building)
  // A building that keeps its name finds itself here, which is no double.
  if (double && double !== stored) refuse(`${buildingName(double)}已存在`)
  // Assigning into the stored object keeps its place in the table and whatever else points to it.
  return withEvidence(call, () => (stored ? Object.assign(stored, building) : ridgepoles.add(building)))
}

/** The heads of the store and the team that care for an estate. */
const caretakersOf = (estateId: number) =>
  maintainPlates
    .where((one) => one.estateId === estateId)
    .flatMap(({ deptId }) => {
      // A department without a head drops out through the empty list.
      const head = headOf(deptId)
      return head ? { id: head.id, deptName: deptName(deptId), name: head.name } : []
    })

function addBuildings(call: Call<FieldOf<'batchAddRidgepole'>>): void {
  const building = changed(newBuilding(call), call)
  // The form sends a caretaker as one text, department and name joined by a hyphen, built from
  // what `getUserDesc` answers. Without a match the principal stays as `changed` set it.
  const chosen = caretakersOf(building.estateId).find((one) => `${one.deptName}-${one.name}` === call.text('createBy'))
  const unitName = call.need('suffix', '请选择栋座名后缀')
  const shared = { ...building, unitName, principal: chosen?.id ?? building.principal }
  const numbers = buildingNumbers(call.text('start'), call.text('end'), call.number('type'))
  const made = numbers.map((number) => ({ ...shared, ridgepole: call.text('prefix') + number }))
  // `namesake` is asked anew before each add.
  addMissing(made, namesake, (building) => ridgepoles.add(building), '栋座')
}

answer({
  getDictionariesRidgepoleByPage(call) {
    const found = ridgepolesOf(call.number('estateId')).filter((one) => buildingName(one).includes(call.text('name')))
    return pageOf(found, call.data, buildingRow)
  },
  /** For the filter of the room list, which shows `unitName` and asks by `ridgepole`. */
  getRidgepoleByEstateId: (call) =>
    ridgepolesOf(call.number('estateId')).map((one) => ({ ridgepole: one.ridgepole, unitName: buildingName(one) })),
  getDictionariesRidgepoleById: (call) => [buildingRecord(aBuilding(call.number('id')))],
  saveDictionariesRidgepole: saveBuilding,
  batchAddRidgepole: addBuildings,

  // The `id` is that of an estate, not of a user.
  getUserDesc: (call) => caretakersOf(call.number('id')).map(({ deptName, name }) => ({ deptName, name })),
})
