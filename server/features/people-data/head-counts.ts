/*
 * Answers requests about who works in a department: head counts per role, growth over time,
 * arrivals, lists by type, a search and recent personnel changes. The handlers start from
 * askedDepartment, which turns the call into a department; people-finding helpers then supply its
 * staff, and the result is grouped, counted or paged. roleOf and placeOf give the lists a common
 * wording for role and place. Nothing is stored here, so each answer is worked out afresh from the
 * shared tables.
 */
import { chartSteps, growthSteps, staffLists } from '../../../src/api/codes/dashboards'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import type { FieldOf } from '../../../src/api/requests'
import { statesIn } from '../../common/departments/history'
import { childrenAt, childrenIn, departmentsBelow, directRow, levelOf } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { periods } from '../../common/figures/figures'
import { headCounts } from '../../common/figures/head-counts'
import { employees, everBelow, everIn, membersOf, nameOf, sittingIn, type Employee, type EmployeeType } from '../../common/people/people'
import { answer, count, groupBy, newest, own, pageOf, type Call } from '../../core'
import { roleName } from '../me/careers/posts'
import { changesOf } from '../me/employee-changes'
import { askedDays } from './units'

/** Head counts have their own words for three of the roles. */
const countedNames: Partial<Record<EmployeeType, string>> = {
  [employeeTypes.generalManager]: '子公司总经理',
  [employeeTypes.deputy]: '业务副总',
  [employeeTypes.channelAgent]: '全民经纪人',
}
const roleOf = ({ type }: Employee) => countedNames[type] ?? roleName(type)

/**
 * Groups by the shown name, not by the type, so two types that share a name merge into one row. An
 * empty list gives no rows.
 */
const roleRows = (people: Employee[]) => [...groupBy(people, roleOf)].map(([role, all]) => ({ roleName: role, roleNum: all.length }))

function headCountsOf(call: Call<FieldOf<'employeeDataUnderTheCity'>>) {
  const { id, cityId, deptType } = askedDepartment(call)
  // Role names are unique after the grouping, so no entry overwrites another: a row of 业务副总 with 3
  // becomes { 业务副总: 3 }.
  const totals = Object.fromEntries(roleRows(membersOf(id)).map((row) => [row.roleName, row.roleNum]))
  // Each row is an object with a single key, its parts joined by colons in a fixed order: id,
  // name, city, type. The head count of all comes first in its list, before the roles.
  const rowOf = (key: (string | number)[], people: Employee[]) => ({
    [key.join(':')]: [{ roleName: '总人数', roleNum: people.length }, ...roleRows(people)],
  })
  const children = childrenAt(id, call.moment).map((one) => rowOf([one.id, one.deptName, one.cityId, one.deptType], membersOf(one.id)))
  // Those who sit in the department itself belong to no child. They get a row only beside
  // children, since without any the totals already tell the same.
  const direct = sittingIn(id)
  // Without a number there is nothing to walk down to.
  const own = children.length && direct.length ? [rowOf(['', directRow(id).deptName, cityId, deptType], direct)] : []
  return [{ 统计: [totals] }, ...children, ...own]
}

/** The employee type of each of a franchise store's lists; the first holds everybody. */
const listedTypes: Record<string, EmployeeType> = {
  [staffLists.independentAgents]: employeeTypes.independentAgent,
  [staffLists.freeAgents]: employeeTypes.freeAgent,
  [staffLists.channelAgents]: employeeTypes.channelAgent,
}

/** `deptName` is his franchise store, or the city of somebody who belongs to no store. */
const placeOf = (employee: Employee) => ({
  avatarUrl: employee.photoUrl,
  empName: employee.name,
  empTypeName: roleOf(employee),
  masterName: nameOf(employee.masterId),
  shopName: levelOf(employee.employeeDept, departmentTypes.store)?.deptName,
  teamName: levelOf(employee.employeeDept, departmentTypes.team)?.deptName,
  deptName: levelOf(
    employee.employeeDept,
    levelOf(employee.employeeDept, departmentTypes.store) ? departmentTypes.franchiseStore : departmentTypes.city,
  )?.deptName,
})

answer({
  employeeDataUnderTheCity: headCountsOf,
  leagueEmployeeData: headCountsOf,

  personnelIncrementChart(call) {
    const who = everBelow(askedDepartment(call).id)
    // Any `type` other than the month step gives days. Each period is counted at its own `to`,
    // over the one group of people found above.
    return periods(call.number('type') === growthSteps.month ? chartSteps.month : chartSteps.day, call.now).map(({ label, to }) => ({
      [label]: headCounts(who, to),
    }))
  },

  acquireDeptAddNum(call) {
    const days = askedDays(call, 'startTime', 'endTime')
    const asked = askedDepartment(call).id
    // Takes the children over the whole range of days, where headCountsOf takes those of one
    // moment.
    const children = childrenIn(asked, days.from, days.to).map(({ id, deptName }) => ({
      [`${id}:${deptName}`]: count('joined', { ...days, who: everBelow(id, asked) }),
    }))
    const direct = count('joined', { ...days, who: everIn(asked) })
    // The key of the direct row starts with a colon because its id is left out. It is added only
    // when there are children and the count is above 0.
    return children.length && direct ? [...children, { [`:${directRow(asked).deptName}`]: direct }] : children
  },

  findTypeEmployeeData(call) {
    const type = own(listedTypes, call.text('type'))
    // Without a type the filter lets everybody through, which is how the list of all is served.
    const people = membersOf(askedDepartment(call).id).filter((one) => !type || one.type === type)
    return pageOf(people, call.data, (one) => ({
      id: one.id,
      avatarUrl: one.photoUrl,
      empName: one.name,
      roleName: roleOf(one),
      masterName: nameOf(one.masterId),
      joinData: one.joinDate,
      star: one.star,
      phone: one.phoneNumber,
    }))
  },

  employeeDataSearch(call) {
    const words = call.need('searchText', '请输入名字、工号、花名')
    // A part of any one of the three texts is enough: 12 finds the employee number 0125.
    const found = membersOf(askedDepartment(call).id).filter((one) =>
      [one.name, one.employeeNo, one.nickName].some((text) => text.includes(words)),
    )
    return pageOf(found, call.data, (one) => ({ id: one.id, flowerName: one.nickName, empNo: one.employeeNo, ...placeOf(one) }))
  },

  /** Whoever changed last comes first, those who left for elsewhere included. Without any change there are no data. */
  employeeDataChangeRecord(call) {
    const below = departmentsBelow(askedDepartment(call).id)
    // The check for at least one change must stay ahead of the map, which reads the last change
    // without testing for it. Somebody matches if any of his states since he joined lies in or
    // below the department.
    const changed = employees
      .where((one) => changesOf(one.id).length > 0 && statesIn(one, one.joinDate, call.today).some((then) => below.has(then.employeeDept)))
      .map((employee) => ({ employee, last: changesOf(employee.id).at(-1)!.recordData }))
      .sort(newest('last'))
    if (!changed.length) return null
    return pageOf(changed, call.data, ({ employee }) => ({
      empId: employee.id,
      ...placeOf(employee),
      empChangeRecordList: changesOf(employee.id),
    }))
  },
})
