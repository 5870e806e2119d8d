import { departmentTypes } from '../../../src/api/codes/people'
import { headOffice } from '../../../src/api/codes/places'
import { directors, ruleTypes, everyDepartment } from '../../../src/api/codes/work-logs'
import { childrenOf, departments } from '../../common/departments/organisation'
import { colleagues, membersOf, type Employee } from '../../common/people/people'
import { addDays, dayText } from '../../core'
import { postOf } from './posts'
import type { Rule, WorkLog } from './work-logs'

export type NamedRule = Omit<Rule, 'id' | 'members'>

/** The first team of a store looks after listings, the others after customers. */
const sideOf = ({ employeeDept }: Employee) =>
  childrenOf(departments.get(employeeDept)?.parentDeptId)[0]?.id === employeeDept ? directors.ofListings : directors.ofCustomers

/** The head office publishes for every city. */
const staffOf = (cityId: number) => colleagues(cityId === headOffice ? undefined : cityId)

function meantBy(rule: NamedRule, cityId: number, now: Date): Employee[] {
  switch (rule.type) {
    case ruleTypes.post:
      return colleagues().filter((one) => postOf(one) === rule.postId)
    case ruleTypes.role:
      return staffOf(cityId).filter(
        (one) => one.roleList.includes(rule.roleId!) && (!rule.customOrHousing || sideOf(one) === rule.customOrHousing),
      )
    case ruleTypes.store:
    case ruleTypes.businessStore:
      return membersOf(rule.storeDeptId)
    case ruleTypes.newcomers:
      return staffOf(cityId).filter((one) => one.joinDate >= dayText(addDays(now, -7 * rule.joinWeeks!)))
    case ruleTypes.colleague:
      return colleagues().filter((one) => one.id === rule.employeeId)
  }
}

/** A business meeting is held in every store, each under its own head. */
export const storeRules = (cityId: number): NamedRule[] =>
  departments
    .where((one) => one.deptType === departmentTypes.store && [headOffice, one.cityId].includes(cityId))
    .map(({ id }) => ({ type: ruleTypes.businessStore, storeDeptId: id }))

/**
 * Turns rules and departments into people. Whom several rules mean goes to the narrowest: a colleague who was named stays
 * named, although his store is invited too.
 */
export function gather(
  named: NamedRule[],
  { cityId, deptIds = [] }: Pick<WorkLog, 'cityId' | 'deptIds'>,
  now: Date,
): Required<Pick<WorkLog, 'rules' | 'members'>> {
  const rules = named.map((rule, index) => ({ ...rule, id: index + 1, members: meantBy(rule, cityId, now).map(({ id }) => id) }))
  const taken = new Set<number>()
  for (const rule of [...rules].sort((one, other) => one.members.length - other.members.length)) {
    rule.members = rule.members.filter((id) => !taken.has(id))
    for (const id of rule.members) taken.add(id)
  }
  const inScope = deptIds.flatMap((id) => (id === everyDepartment ? staffOf(cityId) : membersOf(id))).map(({ id }) => id)
  return { rules, members: [...new Set([...rules.flatMap((rule) => rule.members), ...inScope])] }
}

const ruleKey = ({ type, postId, roleId, customOrHousing, storeDeptId, joinWeeks, employeeId }: NamedRule) =>
  [type, postId, roleId, customOrHousing, storeDeptId, joinWeeks, employeeId].join()

/** Whom a log asks for, as a text that is the same whatever the order. */
export const audienceOf = ({ cityId, deptIds = [] }: Pick<WorkLog, 'cityId' | 'deptIds'>, rules: NamedRule[] = []): string =>
  JSON.stringify([cityId, deptIds.toSorted((one, other) => one - other), rules.map(ruleKey).sort()])
