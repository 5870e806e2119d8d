import { employeeTypes, type EmployeeType } from '../../../src/api/codes/people'
import { employees } from '../people/people'

/** The roles that charts draw, by the keys that they travel under. */
const roles: Record<string, EmployeeType> = {
  generalManager: employeeTypes.generalManager,
  deputyGeneralManager: employeeTypes.deputy,
  director: employeeTypes.director,
  franchiseOwner: employeeTypes.storeOwner,
  independentBroker: employeeTypes.independentAgent,
  freeAgent: employeeTypes.freeAgent,
  universalBroker: employeeTypes.channelAgent,
}

/** How many of each role had joined by a day, of those who are still here. */
export function headCounts(who: ReadonlySet<number>, day: string): Record<string, number> {
  const here = employees.where((one) => who.has(one.id) && one.status === '在职' && one.joinDate <= day)
  return Object.fromEntries(Object.entries(roles).map(([role, type]) => [role, here.filter((one) => one.type === type).length]))
}
