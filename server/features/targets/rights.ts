/*
 * Decides whose targets a caller may set or read, and tells the app which departments those are.
 * Setting goes through `headedBy`, which looks for departments of one type that the caller
 * manages. Reading first tries the departments above the caller and then falls back to
 * `askedDepartment`. The answers at the end reuse the same lookups, so what the app offers agrees
 * with what is accepted later.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { departments, hierarchyOf, levelOf, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import type { Employee } from '../../common/people/people'
import { answer, refuse, type Call } from '../../core'

export const departmentRow = ({ id, deptName, deptType }: Department) => ({ id, deptName, deptType })

/**
 * A department that was merged into another no longer counts, even if it still names its manager.
 */
export const headedBy = ({ id }: Employee, deptType: Department['deptType']) =>
  departments.where((one) => one.managerId === id && one.deptType === deptType && !one.mergedInto)

/** Only its head sets what a department is to reach. */
export const headedDepartment = (me: Employee, deptId: unknown, deptType: Department['deptType']): Department =>
  headedBy(me, deptType).find(({ id }) => id === Number(deptId)) ?? refuse('您不能设置该部门的目标')

/** The year, quarter and month of the departments above somebody are his targets, too: he may read them. */
export const readDepartment = (call: Call): Department =>
  hierarchyOf(call.me.employeeDept).find(({ id }) => id === call.number('deptId')) ?? askedDepartment(call)

answer({
  whetherTargetManager: ({ me }) =>
    [departmentTypes.city, departmentTypes.store, departmentTypes.team].flatMap((deptType) =>
      headedBy(me, deptType).map(({ id }) => ({ deptType, deptId: id })),
    ),

  // Undefined for somebody who heads no team; of several teams, the first one found.
  whetherTeamManager: ({ me }) => headedBy(me, departmentTypes.team).map(departmentRow)[0],

  getUpperLevelDept({ me }) {
    // A level that is missing above the caller gives an empty object, so the three maps are there
    // in any case.
    const level = (deptType: Department['deptType']) => {
      const department = levelOf(me.employeeDept, deptType)
      return department ? departmentRow(department) : {}
    }
    const { city, store, team } = departmentTypes
    return { deptName: departments.get(me.employeeDept)?.deptName, yearDuMap: level(city), jiDuMap: level(store), yueMap: level(team) }
  },
})
