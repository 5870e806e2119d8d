import { chartSteps, growthSteps, staffLists } from '../../../src/api/codes/dashboards'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { levelOf } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { periods } from '../../common/figures/figures'
import { headCounts } from '../../common/figures/head-counts'
import { employees, membersOf, nameOf, peopleBelow, type Employee, type EmployeeType } from '../../common/people/people'
import { answer, groupBy, newest, own, pageOf, type Call } from '../../core'
import { roleName } from '../me/careers/posts'
import { changesOf } from '../me/employee-changes'
import { askedDays, standingChildren } from './units'

/** Head counts have their own words for three of the roles. */
const countedNames: Partial<Record<EmployeeType, string>> = {
  [employeeTypes.generalManager]: '子公司总经理',
  [employeeTypes.deputy]: '业务副总',
  [employeeTypes.channelAgent]: '全民经纪人',
}
const roleOf = ({ type }: Employee) => countedNames[type] ?? roleName(type)

const roleRows = (people: Employee[]) => [...groupBy(people, roleOf)].map(([role, all]) => ({ roleName: role, roleNum: all.length }))

function headCountsOf(call: Call) {
  const { id } = askedDepartment(call)
  const totals = Object.fromEntries(roleRows(membersOf(id)).map((row) => [row.roleName, row.roleNum]))
  const children = standingChildren(id).map((child) => {
    const people = membersOf(child.id)
    const key = [child.id, child.deptName, child.cityId, child.deptType].join(':')
    return { [key]: [{ roleName: '总人数', roleNum: people.length }, ...roleRows(people)] }
  })
  return [{ 统计: [totals] }, ...children]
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
    const who = peopleBelow(askedDepartment(call).id)
    return periods(call.number('type') === growthSteps.month ? chartSteps.month : chartSteps.day, call.now).map(({ label, to }) => ({
      [label]: headCounts(who, to),
    }))
  },

  acquireDeptAddNum(call) {
    const { from, to } = askedDays(call, 'startTime', 'endTime')
    return standingChildren(askedDepartment(call).id).map(({ id, deptName }) => ({
      [`${id}:${deptName}`]: membersOf(id).filter(({ joinDate }) => joinDate >= from && joinDate <= to).length,
    }))
  },

  findTypeEmployeeData(call) {
    const type = own(listedTypes, call.text('type'))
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
    const found = membersOf(askedDepartment(call).id).filter((one) =>
      [one.name, one.employeeNo, one.nickName].some((text) => text.includes(words)),
    )
    return pageOf(found, call.data, (one) => ({ id: one.id, flowerName: one.nickName, empNo: one.employeeNo, ...placeOf(one) }))
  },

  /** Whoever changed last comes first, those who left included. Without any change there are no data. */
  employeeDataChangeRecord(call) {
    const who = peopleBelow(askedDepartment(call).id)
    const changed = employees
      .where(({ id }) => who.has(id) && changesOf(id).length > 0)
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
