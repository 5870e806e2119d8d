import { employees, type EmployeeType } from '../people/people'

/** The roles that charts draw, by the keys that they travel under. */
const roles: Record<string, EmployeeType> = {
  generalManager: -1,
  deputyGeneralManager: 1,
  director: 2,
  franchiseOwner: 3,
  independentBroker: 4,
  freeAgent: 5,
  universalBroker: 6,
}

/** How many of each role had joined by a day, of those who are still here. */
export function headCounts(who: ReadonlySet<number>, day: string): Record<string, number> {
  const here = employees.where((one) => who.has(one.id) && one.status === '在职' && one.joinDate <= day)
  return Object.fromEntries(Object.entries(roles).map(([role, type]) => [role, here.filter((one) => one.type === type).length]))
}
