import { departmentTypes } from '../../../src/api/codes/people'
import { deptName, levelOf } from '../departments/organisation'
import { employees } from './people'

/** What lists and cards tell of an agent; everything is empty for nobody. */
export function agentOf(id: unknown) {
  const employee = employees.get(id)
  return {
    employeeName: employee?.name ?? '',
    employeeDept: deptName(employee?.employeeDept),
    employeePhone: employee?.phoneNumber ?? '',
    employeeAvatar: employee?.photoUrl ?? '',
    empTeamDeptName: levelOf(employee?.employeeDept, departmentTypes.team)?.deptName ?? '',
  }
}
