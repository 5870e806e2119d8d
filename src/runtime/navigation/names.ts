import { own } from '../own'
import { aliases } from './aliases'
import { declaration, declaredNames } from './declared'

/** The addresses and names of every `screens.ts`, which `scripts/route-names.mjs` gathers for the type check. */
export interface DeclaredRoutes {}

/** What the code may open: a route name or an address. Texts from the server go through `openLink`. */
export type RouteName = keyof typeof aliases | keyof DeclaredRoutes

/** The address behind a route name, with what a fixed query adds to the options. An address stands for itself. */
export function addressOf(link: string): { address: string; fixed: Record<string, string> } {
  const [name = '', ...query] = link.split('?')
  const given = Object.fromEntries(new URLSearchParams(query.join('?')))
  const meant = declaredNames.get(name) ?? own<string>(aliases, name)
  if (meant === undefined) return { address: name, fixed: given }
  const { address, fixed } = addressOf(meant)
  return { address, fixed: { ...fixed, ...given } }
}

/** Whether a name or address leads to a screen. */
export const isKnown = (link: string): boolean => declaration(addressOf(link).address) !== undefined

/** The name that the address bar shows for an address. */
export const nameOf = (address: string): string => declaration(address)?.names?.[0] ?? address.slice(1)
