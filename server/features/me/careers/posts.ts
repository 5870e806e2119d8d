import { ownerStages } from '../../../../src/api/codes/careers'
import { employeeTypes } from '../../../../src/api/codes/people'
import { reassign } from '../../../common/departments/history'
import { departments, deptName, standing, type Department } from '../../../common/departments/organisation'
import { nameOf, type Employee, type EmployeeType } from '../../../common/people/people'
import { rolesByType } from '../../../common/people/roles'
import { table, type Row } from '../../../core'
import { noteChange } from '../employee-changes'

/** By employee type, from -1. */
const roleNames = ['总经理', '职能', '副总', '总监', '加盟店东', '独立经纪人', '自由经纪人', '渠道经纪人', '渠道店东', '租售中心']
export const roleName = (type: EmployeeType) => roleNames[type + 1]!

export type AgentType = typeof employeeTypes.independentAgent | typeof employeeTypes.freeAgent
export const isAgent = (type: number): type is AgentType => type === employeeTypes.independentAgent || type === employeeTypes.freeAgent

/** The franchise store that somebody had before he stepped down. He gets its name and recruiter again. */
interface FormerStore extends Row {
  employeeId: number
  deptName: string
  recruiterId: number
}

export const formerStores = table<FormerStore>('formerStores', { from: 2_630_001 })
export const formerStoreOf = ({ id, type }: Employee) =>
  isAgent(type) ? formerStores.where((one) => one.employeeId === id).at(-1) : undefined

export const unitsOf = ({ id }: Employee) => departments.where((one) => one.managerId === id && !one.mergedInto)

/** Until somebody takes a unit over, the nearest other head above looks after it. */
function leave(unit: Department, employeeId: number, now: Date): void {
  let above = departments.get(unit.parentDeptId)
  while (above?.managerId === employeeId) above = departments.get(above.parentDeptId)
  reassign(unit, { managerId: above?.managerId ?? 0 }, now)
}

export interface Post {
  type?: EmployeeType
  deptId?: number
  star?: number
  /** The units that he heads from now on; he leaves all others. */
  heads?: Department[]
}

/** Gives an employee another role, another place, or both, as a part of what `reorganise` does. */
export function appoint(
  employee: Employee,
  { type = employee.type, deptId = employee.employeeDept, star, heads = [] }: Post,
  now: Date,
): void {
  const { id, type: before, employeeDept } = employee
  // A store may be ended while somebody waits to join it.
  const dept = standing(deptId)
  if (before === employeeTypes.storeOwner && isAgent(type))
    formerStores.add({ employeeId: id, deptName: deptName(employeeDept), recruiterId: employee.masterId })
  for (const unit of unitsOf(employee)) if (!heads.includes(unit)) leave(unit, id, now)
  for (const unit of heads) reassign(unit, { managerId: id }, now)

  noteChange(id, 'role', { from: roleName(before), to: roleName(type) }, now)
  noteChange(id, 'department', { from: deptName(employeeDept), to: dept.deptName }, now)
  reassign(employee, { type, employeeDept: dept.id, cityId: dept.cityId }, now)
  if (type !== before)
    reassign(
      employee,
      {
        roleList: [...rolesByType[type]],
        star: isAgent(type) ? (star ?? (employee.star || 1)) : 0,
        internship: type === employeeTypes.storeOwner ? ownerStages.intern : undefined,
      },
      now,
    )
}

export function giveRecruiter(employee: Employee, masterId: number, now: Date): void {
  noteChange(employee.id, 'relation', { from: nameOf(employee.masterId) || '无', to: nameOf(masterId) || '无' }, now)
  reassign(employee, { masterId }, now)
}
