import type { RouteName } from '../../../src/runtime/navigation/names'
import type { EmployeeType } from '../people/people'

/**
 * The house workbench shows `second`, `new` and `rent`, the home tab `dataCenter` (not to the types 5 to 8), the personal
 * centre `personalCenter`. `customers` and `contracts` only travel in the profile: no screen shows them.
 */
export type MenuName = 'second' | 'new' | 'rent' | 'customers' | 'dataCenter' | 'contracts' | 'personalCenter'

interface Entry {
  desc: string
  /** Name of a line icon. */
  icon: string
  /** An entry with parameters is an address with a query. */
  opens: RouteName | `/pages/${string}?${string}`
  /** Parameters that only the records know. While they give none, the entry is left out. */
  params?: () => Record<string, string> | undefined
  /** The menus that it stands in, and where: lower numbers come first. */
  places: Partial<Record<MenuName, number>>
  /** Who gets it; everybody when missing. */
  types?: EmployeeType[]
  /** Whoever else still has something there. */
  alsoFor?: (employeeId: number) => boolean
}

const entries = new Map<string, Entry>()

/** Screens that no other screen opens are reached from a menu: each feature adds its entries in its `menu.ts`. */
export function menuEntries(list: Entry[]): void {
  for (const entry of list) entries.set(`${entry.desc} ${entry.opens}`, entry)
}

export const entriesOf = (menu: MenuName): Entry[] =>
  [...entries.values()].filter(({ places }) => menu in places).sort((one, other) => one.places[menu]! - other.places[menu]!)
