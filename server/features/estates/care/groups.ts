/*
 * Lets a store form groups of buildings and lets the departments below it apply for them. `status`
 * and `deptId3` move together: a new group is free and held by nobody, an application makes it
 * incomplete and held by the applicant, and cancelling or withdrawing puts `released` back. What
 * the store changes goes through `changeable`, what the applicant withdraws through `appliedFor`.
 * Rows are changed in place, except on saving, which replaces the row.
 */
import { groupStates, groupWords, nobody } from '../../../../src/api/codes/estates'
import { departmentTypes } from '../../../../src/api/codes/people'
import type { FieldOf } from '../../../../src/api/requests'
import { departments, deptName, levelOf } from '../../../common/departments/organisation'
import { reachedDepartment } from '../../../common/departments/reach'
import { answer, pageOf, refuse, type Call } from '../../../core'
import {
  buildingName,
  estateNamed,
  estates,
  ridgepolePlates,
  ridgepoles,
  ridgepolesOf,
  type Estate,
  type Ridgepole,
  type RidgepolePlate,
} from '../estates'
import { writeOf } from '../facts/completeness'
import { askedStore, estatesOfStore } from './care'

/**
 * Both fields must be reset together, or a free group would still show a department as its
 * manager.
 */
const released = { status: groupStates.free, deptId3: nobody }

const groupNamed = (id: unknown): RidgepolePlate => ridgepolePlates.get(id) ?? refuse('组对盘不存在')

const buildingsOf = ({ ridgeIds }: RidgepolePlate) => ridgeIds.flatMap((id) => ridgepoles.get(id) ?? [])
/**
 * Buildings in estates 1, 1 and 2 give two estates, in the order first met. Ids without a building
 * are skipped, but a missing estate refuses the request.
 */
export const estatesOfGroup = (group: RidgepolePlate): Estate[] =>
  [...new Set(buildingsOf(group).map(({ estateId }) => estateId))].map(estateNamed)

const buildingRow = (building: Ridgepole) => ({
  id: building.id,
  ridgepole: buildingName(building),
  estateName: estateNamed(building.estateId).name,
  ridgepolePlateName: ridgepolePlates
    .where(({ ridgeIds }) => ridgeIds.includes(building.id))
    .map(({ name }) => name)
    .join('、'),
})

/**
 * Goes from the stored value back to its key in `groupStates`, because `groupWords` is looked up
 * by that key.
 */
const wordOf = (status: RidgepolePlate['status']) =>
  groupWords[(Object.keys(groupStates) as (keyof typeof groupStates)[]).find((name) => groupStates[name] === status)!]

const groupRow = (group: RidgepolePlate) => ({
  id: group.id,
  name: group.name,
  manager: deptName(group.deptId3),
  status: wordOf(group.status),
  deptId3: group.deptId3,
  estateList: estatesOfGroup(group).map((estate) => ({ id: estate.id, name: estate.name, write: writeOf(estate) })),
})

/** A group that the head of its store wants to change. What is being decided stays as the reviewer sees it. */
function changeable(call: Call, field: string): RidgepolePlate {
  const group = groupNamed(call.need(field))
  reachedDepartment(call.me, group.deptId)
  return group.status === groupStates.inReview ? refuse('该组对盘正在审批中，请先处理审批') : group
}

/** A group that the caller's department has applied for, and not yet filed. */
export function appliedFor(call: Call, field: string): RidgepolePlate {
  const group = groupNamed(call.need(field))
  // The department must match exactly, so even the store that owns the group cannot act for the
  // applicant.
  if (group.deptId3 !== call.me.employeeDept) refuse('该组对盘不是您的部门申请的')
  return group.status === groupStates.incomplete ? group : refuse('该组对盘的状态已变更，请刷新后查看')
}

function saveGroup(call: Call<FieldOf<'saveRidgepolePlate'>>): void {
  const known = call.number('id') ? changeable(call, 'id') : undefined
  // A known group stays with its store; the `deptId` of the request counts only for a new one.
  const store = reachedDepartment(call.me, known?.deptId ?? (askedStore(call, 'deptId') ?? refuse('请先选择门店')).id)
  const name = call.need('name', '请填写对盘名称')
  const ridgeIds = [...new Set(call.list('ridgepoleIds').map((id) => (ridgepoles.get(id) ?? refuse('楼栋不存在')).id))]
  if (!ridgeIds.length) refuse('请先关联楼栋')
  // The group being saved is excepted by identity, so it may keep its name. Other stores may use
  // the same name.
  if (ridgepolePlates.find((one) => one.name === name && one.deptId === store.id && one !== known)) refuse('已有同名的组对盘')
  // Groups are looked up by their buildings, so one with other buildings is entered anew.
  if (known) ridgepolePlates.remove(known.id)
  // Later spreads win: a new group starts as `released`, while a known one keeps its status,
  // applicant and id. The refusals above come before the removal, so a refused save leaves the old
  // row in place.
  ridgepolePlates.add({ ...released, ...known, name, ridgeIds, deptId: store.id })
}

answer({
  getShopRidgepolePlate(call) {
    const store = askedStore(call, 'deptId2')
    const isAsked = (deptId: number) => (store ? deptId === store.id : departments.get(deptId)?.cityId === call.cityId)
    const found = ridgepolePlates.where(({ deptId, name }) => isAsked(deptId) && name.includes(call.text('searchName')))
    const isKept = ({ status }: RidgepolePlate) => Number(status === groupStates.kept)
    // Kept groups count as 1 and sink to the end; within each half the highest id leads. Free 5,
    // kept 9 and free 7 come out as 7, 5, 9.
    found.sort((one, other) => isKept(one) - isKept(other) || other.id - one.id)
    return pageOf(found, call.data, groupRow)
  },

  getAllRidgepoleListByDeptId(call) {
    const store = askedStore(call, 'deptId')
    const offered = store ? estatesOfStore(store) : estates.where(({ cityId }) => cityId === call.cityId)
    const found = offered.filter(({ name }) => name.includes(call.text('searchName')))
    return pageOf(found, call.data, ({ id, name }) => ({ id, name, children: ridgepolesOf(id).map(buildingRow) }))
  },

  getRidgepolePlateDetail(call) {
    const group = groupNamed(call.need('ridgepolePlateId'))
    return { id: group.id, name: group.name, children: buildingsOf(group).map(buildingRow) }
  },

  saveRidgepolePlate: saveGroup,
  deleteRidgepolePlate: (call) => ridgepolePlates.remove(changeable(call, 'ridgepolePlateId').id),

  cancelGroupPlate(call) {
    const group = changeable(call, 'id')
    if (group.status === groupStates.free) refuse('该组对盘还没有维护组')
    Object.assign(group, released)
  },

  applyRidgepolePlate(call) {
    const group = groupNamed(call.need('id'))
    // A caller with no store above their department gets undefined here, which matches no group
    // and is refused too.
    if (levelOf(call.me.employeeDept, departmentTypes.store)?.id !== group.deptId) refuse('只有本店的部门可以申请')
    if (group.status !== groupStates.free) refuse('该组对盘已被申请')
    Object.assign(group, { status: groupStates.incomplete, deptId3: call.me.employeeDept })
  },

  updateRidgepolePlate(call) {
    if (call.number('status') !== groupStates.free) refuse('只能取消申请')
    // `appliedFor` runs before anything is assigned, so only the applicant can withdraw, and only
    // while the group is incomplete.
    Object.assign(appliedFor(call, 'id'), released)
  },
})
