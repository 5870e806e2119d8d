/*
 * Seeds the record of changes with a plausible past for employees beyond the seeded accounts.
 * `careerOf` works backwards from where somebody is now and draws some steps by chance, and the
 * seed then dates them one after another from the day of joining.
 */
import { ownerStages } from '../../../src/api/codes/careers'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { recruited } from '../../../src/api/codes/type-groups'
import { departments, deptName } from '../../common/departments/organisation'
import { employees, headOf, nameOf, type Employee } from '../../common/people/people'
import { accountIds } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import type { Random } from '../../core'
import { roleName } from '../me/careers/posts'
import { changeKinds, employeeChanges } from '../me/employee-changes'

type Step = [kind: keyof typeof changeKinds, from: string, to: string]

/** Nothing has ever changed there. */
const quietStore = '合江亭加盟店'

/** Steps that led to where somebody is now. */
function careerOf(employee: Employee, random: Random): Step[] {
  const { type, employeeDept, cityId, masterId, status } = employee
  const home = departments.the(employeeDept)
  // Earlier stores are sought in the same city, and the quiet store is left out so that no move
  // names it.
  const before = departments.where(
    (one) => one.deptType === departmentTypes.franchiseStore && one.cityId === cityId && one !== home && one.deptName !== quietStore,
  )
  const steps: Step[] = []
  if (home.deptType === departmentTypes.franchiseStore && before.length && random.chance(0.3))
    steps.push(['department', random.pick(before).deptName, deptName(home.id)])
  if (type === employeeTypes.independentAgent && random.chance(0.5))
    steps.push(['role', roleName(employeeTypes.freeAgent), roleName(employeeTypes.independentAgent)])
  if (type === employeeTypes.storeOwner && employee.internship === ownerStages.regular) steps.push(['post', '见习店东', '正式店东'])
  // The relation starts from the head of the department above, or from '无' if there is none.
  if (recruited.includes(type) && masterId && random.chance(0.15))
    steps.push(['relation', headOf(home.parentDeptId)?.name ?? '无', nameOf(masterId)])
  if (status === '离职') steps.push(['state', '在职', '离职'])
  // Drops steps that change nothing, as when the recruiter is that same head.
  return steps.filter(([, from, to]) => from !== to)
}

// Relies on the last of `accountIds` being the highest. An `empty` seed yields no changes.
employeeChanges.seed(({ random, now, empty }) =>
  employees
    .where(({ id, employeeDept }) => !empty && id > accountIds.at(-1)! && deptName(employeeDept) !== quietStore)
    .flatMap((employee) => {
      let recordData = employee.joinDate
      return careerOf(employee, random).map(([kind, changeFrom, changeInfo]) => {
        // Each date builds on the one before, so the order in `careerOf` is the order in time,
        // with leaving last.
        recordData = later(recordData, now, random)
        return { empId: employee.id, type: changeKinds[kind], changeFrom, changeInfo, recordData }
      })
    }),
)
