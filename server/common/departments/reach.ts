import { flags } from '../../../src/api/codes/flags'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { answer, refuse, type Call } from '../../core'
import { departmentAt, employees, type Employee } from '../people/people'
import { departments, hierarchyOf, levelOf, type Department } from './organisation'

const isStaff = ({ type }: Employee) => type === employeeTypes.office

/** Whether he heads the department or one above it. */
export const leads = ({ id }: Employee, deptId: number | undefined): boolean =>
  hierarchyOf(deptId).some(({ managerId }) => managerId === id)

/** The staff function and the managers look after every department, a head after his own and those below it. */
export const looksAfter = (me: Employee, deptId: number | undefined): boolean =>
  isStaff(me) || me.isManager === flags.yes || leads(me, deptId)

/** The department that somebody heads; for the staff function the city; else the one he works in. */
export const topDepartmentOf = (employee: Employee): Department | undefined =>
  departments.find(({ managerId }) => managerId === employee.id) ??
  (isStaff(employee) ? levelOf(employee.employeeDept, departmentTypes.city) : departments.get(employee.employeeDept))

/** The same where he works at the moment: whoever looks after all cities chooses one. */
function departmentAtWork(call: Call): Department | undefined {
  const top = topDepartmentOf(call.me)
  const isElsewhere = (isStaff(call.me) || call.me.isManager === flags.yes) && top?.cityId !== call.cityId
  return (isElsewhere && departments.find((one) => one.deptType === departmentTypes.city && one.cityId === call.cityId)) || top
}

/**
 * Whether the department is his own or below it; managers and the staff function reach all. Of a `day` that is over he also
 * reaches what was below it then.
 */
export function reaches(employee: Employee, deptId: number | undefined, day?: string): boolean {
  if (employee.isManager || isStaff(employee)) return true
  const top = topDepartmentOf(employee)
  return [undefined, day].some((moment) => hierarchyOf(deptId, moment).some((dept) => dept === top))
}

/**
 * The department that a request names under `field`, else the caller's own. One that he doesn't reach is refused; figures of
 * a `day` also open what was below his own then.
 */
export function askedDepartment(call: Call, field = 'deptId', day?: string): Department {
  const asked = call.number(field)
  return reachedDepartment(call.me, asked || departmentAtWork(call)?.id, day)
}

/** The same for a department that a record names. */
export function reachedDepartment(employee: Employee, deptId: number | undefined, day?: string): Department {
  const department = departments.get(deptId) ?? refuse('部门不存在')
  return reaches(employee, department.id, day) ? department : refuse('没有该部门的权限')
}

/** The employee that a request names under `field`, else the caller. One whose department he doesn't reach is refused. */
export function askedColleague(call: Call, field: string, day?: string): Employee {
  const employee = employees.get(call.number(field) || call.me.id) ?? refuse('员工不存在')
  const isReached = reaches(call.me, employee.employeeDept) || (day && reaches(call.me, departmentAt(employee.id, day), day))
  return employee.id === call.me.id || isReached ? employee : refuse('没有查看该员工的权限')
}

answer({
  getTopDepartment(call) {
    const top = departmentAtWork(call)
    return top && { id: top.id, deptName: top.deptName, deptType: top.deptType }
  },
})
