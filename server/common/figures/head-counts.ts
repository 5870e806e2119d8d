import { employeeTypes, type EmployeeType } from '../../../src/api/codes/people'
import type { People } from '../../core'
import { asOf } from '../departments/history'
import { peopleAt } from '../people/people'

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

/** How many of each role there were on a day, of those who still work here. */
export function headCounts(who: People, day: string): Record<string, number> {
  const here = peopleAt(who, day).map((one) => asOf(one, day))
  return Object.fromEntries(Object.entries(roles).map(([role, type]) => [role, here.filter((one) => one.type === type).length]))
}
