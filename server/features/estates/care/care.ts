/*
 * Manages which department cares for an estate, on two layers: a store takes it on, and then one
 * of that store's teams may. Each care is a row in maintainPlates that joins department, estate
 * and layer; taking care adds a row and ending it removes one or more. A team's row also holds its
 * main house types, which are switched one at a time. The lists show an estate with its keeper on
 * the layer that the reader manages.
 */
import { careLayers, type CareLayer } from '../../../../src/api/codes/estates'
import { departmentTypes } from '../../../../src/api/codes/people'
import type { FieldOf } from '../../../../src/api/requests'
import { childrenOf, departments, deptName, levelOf, type Department } from '../../../common/departments/organisation'
import { reachedDepartment } from '../../../common/departments/reach'
import { answer, page, pageOf, refuse, type Call } from '../../../core'
import { caredFor, careOf, estateNamed, estates, houseModelsOf, maintainPlates, type Estate, type MaintainPlate } from '../estates'

/** The store that a request names, else the caller's own. Those above the stores have none. */
export const askedStore = (call: Call, field: string): Department | undefined =>
  levelOf(call.number(field) || call.me.employeeDept, departmentTypes.store)

export function estatesOfStore(store: Department | undefined): Estate[] {
  // Without a store the set of ids is empty, since a Set built from undefined has no members.
  const kept = caredFor(new Set(store && [store.id]), careLayers.store)
  return estates.where(({ id }) => kept.has(id))
}

const named = (rows: Estate[], call: Call) => rows.filter(({ name }) => name.includes(call.text('searchName')))

/**
 * Takes the layer first and returns the mapper, so the same row can show the store or the team. An
 * estate without a keeper gets null as its deptId.
 */
const withKeeper =
  (layer: CareLayer) =>
  ({ id, name }: Estate) => {
    const deptId = careOf(id, layer)?.deptId ?? null
    return { id, name, deptId, deptName: deptName(deptId) }
  }

/**
 * Looked up among the known layers, so a missing or invented number is refused before it can reach
 * the table.
 */
const layerOf = (call: Call) => Object.values(careLayers).find((layer) => layer === call.number('layer')) ?? refuse('维护层级不正确')

function takeCare(call: Call<FieldOf<'addMaintainEstate'>>): void {
  const layer = layerOf(call)
  const dept = reachedDepartment(call.me, call.number('deptId'))
  const estate = estateNamed(call.need('estateId'))
  // The layer sets the type of department: stores for the store layer, teams for the other.
  if (dept.deptType !== (layer === careLayers.store ? departmentTypes.store : departmentTypes.team))
    refuse(layer === careLayers.store ? '只有门店可以维护店对盘' : '只有团队可以维护团队对盘')
  // An estate has at most one keeper per layer, and this check is what keeps it so. It also
  // refuses a department that already cares for the estate itself.
  const keeper = careOf(estate.id, layer)
  if (keeper) refuse(`${deptName(keeper.deptId)}已经在维护该小区`)
  if (estate.cityId !== dept.cityId) refuse('该小区不在本城市')
  // A team may only take what its own store holds. If store 5 cares for the estate, a team whose
  // parent is store 8 is refused, and so is every team while no store cares for it.
  if (layer === careLayers.team && careOf(estate.id, careLayers.store)?.deptId !== dept.parentDeptId) refuse('该小区不在本店的店对盘中')
  maintainPlates.add({ deptId: dept.id, estateId: estate.id, layer })
}

/** A team's care is ended under its own id or its store's; a store that gives an estate up takes it from its team, too. */
function endCare(call: Call<FieldOf<'delMaintainEstate'>>): void {
  const layer = layerOf(call)
  const deptId = call.number('specialId') || call.number('deptId')
  const care = careOf(call.number('estateId'), layer)
  // For a team's care the list holds the team and the store above it. Naming any other department
  // is refused, even if the estate is in care.
  if (!care || ![care.deptId, levelOf(care.deptId, departmentTypes.store)?.id].includes(deptId)) refuse('该部门没有维护这个小区')
  reachedDepartment(call.me, care.deptId)
  // Relies on the store layer having the lower code: ending a store's care then matches the team's
  // row too, while ending a team's care leaves the store's in place.
  for (const { id } of maintainPlates.where((one) => one.estateId === care.estateId && one.layer >= layer)) maintainPlates.remove(id)
}

const careOfTeam = (teamId: number) => maintainPlates.where(({ deptId, layer }) => deptId === teamId && layer === careLayers.team)

/** Types that were deleted meanwhile don't count. */
const mainModelsOf = ({ estateId, mainModelIds = [] }: MaintainPlate) =>
  houseModelsOf(estateId).filter(({ id }) => mainModelIds.includes(id))

function teamRow({ id, deptName: name, teamMainModel }: Department) {
  const care = careOfTeam(id)
  // Counts house types over all estates of the team: two estates with 2 and 3 main types give 5.
  return { id, deptName: name, teamMainModel, relevanceEstate: care.length, relevanceModel: care.flatMap(mainModelsOf).length }
}

function teamEstateRow(care: MaintainPlate) {
  const { id, name, newHouseId } = estateNamed(care.estateId)
  const { deptId } = care
  // The file address is repeated as url beside the model's own fields.
  const houseModel = mainModelsOf(care).map((model) => ({ ...model, url: model.fileUrl }))
  return { id, name, newHouseId, deptId, teamDeptId: deptId, teamMainModel: departments.get(deptId)?.teamMainModel, houseModel }
}

/** The request names no team: the one is meant that cares for the estate. */
function switchMainModel(call: Call<FieldOf<'saveTeamModelPlate'>>): void {
  const care = careOf(call.number('estateId'), careLayers.team) ?? refuse('该小区还没有团队维护')
  reachedDepartment(call.me, care.deptId)
  const { id } = houseModelsOf(care.estateId).find((model) => model.id === call.number('houseModelId')) ?? refuse('户型不存在')
  // A care without main types yet starts from an empty set.
  const ids = new Set(care.mainModelIds)
  // delete returns true when the id was there, so the same request adds and removes. From 3 and 7,
  // sending 7 leaves 3, and sending 9 gives 3, 7 and 9.
  if (!ids.delete(id)) ids.add(id)
  care.mainModelIds = [...ids]
}

answer({
  getMaintainEstateByEmployeeId(call) {
    const store = askedStore(call, 'deptId')
    // A caller without a store has an undefined id here, which equals no row's deptId, so the list
    // is empty.
    const care = maintainPlates.where(({ deptId, layer }) => deptId === store?.id && layer === careLayers.store).reverse()
    return pageOf(care, call.data, ({ estateId }) => ({ id: estateId, name: estateNamed(estateId).name }))
  },
  getMaintainEstate(call) {
    const inCity = estates.where(({ cityId }) => cityId === call.cityId)
    // Covers the whole city with the caring store, whereas the leader's list below covers one
    // store's estates with the caring team.
    return page(named(inCity, call).map(withKeeper(careLayers.store)), call.data)
  },
  getLeaderMaintainEstate: (call) =>
    page(named(estatesOfStore(askedStore(call, 'deptId')), call).map(withKeeper(careLayers.team)), call.data),
  addMaintainEstate: takeCare,
  delMaintainEstate: endCare,

  getLeaderTeamPlate: (call) => childrenOf(call.need('deptId')).map(teamRow),
  getTeamPlate: (call) => careOfTeam(call.number('deptId')).reverse().map(teamEstateRow),
  saveTeamMainModel(call) {
    const team = reachedDepartment(call.me, call.number('deptId'))
    if (team.deptType !== departmentTypes.team) refuse('只有团队可以设置团队类型')
    // Only these two words are accepted; anything else, including nothing, is refused and leaves
    // the team as it was.
    team.teamMainModel = ['刚需', '改善'].find((kind) => kind === call.text('mainModel')) ?? refuse('请选择团队类型')
  },
  saveTeamModelPlate: switchMainModel,
})
