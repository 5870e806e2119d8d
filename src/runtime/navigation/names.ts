import type { aliases } from './aliases'
import { declaration, declaredNames } from './declared'
import type { routes } from './routes'

/** The addresses and names of every `screens.ts`, which `scripts/route-names.mjs` gathers for the type check. */
export interface DeclaredRoutes {}

type Routes = typeof routes
/** What the code may open: a route name or an address. Texts from the server go through `openLink`. */
export type RouteName = keyof Routes | Routes[keyof Routes] | keyof typeof aliases | keyof DeclaredRoutes

/** What each name stands for, an address or another name; and the name that the address bar shows for an address. */
const meanings = new Map<string, string>()
const names = new Map<string, string>()

export function addRoutes(table: Record<string, string>, otherNames: Record<string, string>): void {
  for (const [name, meant] of Object.entries({ ...table, ...otherNames })) meanings.set(name, meant)
  for (const [name, address] of Object.entries(table)) names.set(address.split('?')[0]!, name)
}

/** The address behind a route name, with what a fixed query adds to the options. An address stands for itself. */
export function addressOf(link: string): { address: string; fixed: Record<string, string> } {
  const [name = '', ...query] = link.split('?')
  const own = Object.fromEntries(new URLSearchParams(query.join('?')))
  const meant = declaredNames.get(name) ?? meanings.get(name)
  if (meant === undefined) return { address: name, fixed: own }
  const { address, fixed } = addressOf(meant)
  return { address, fixed: { ...fixed, ...own } }
}

/** Whether a name or address leads to a screen. */
export const isKnown = (link: string): boolean => declaration(addressOf(link).address) !== undefined

export const nameOf = (address: string): string => declaration(address)?.names?.[0] ?? names.get(address) ?? address.slice(1)
