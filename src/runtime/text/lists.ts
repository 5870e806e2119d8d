import { slotsIn } from './json'

/** The entries of a list that came as JSON text; none of a text that is no list. */
export const listIn = <T>(text: string | null | undefined): NonNullable<T>[] => slotsIn<NonNullable<T>>(text).filter(Boolean)

/** The list with `one` if it wasn't in it, else without. */
export const toggled = <T>(list: T[], one: T): T[] => (list.includes(one) ? list.filter((other) => other !== one) : [...list, one])

/** Options that are sent as they read. */
export const asOptions = <const T extends string>(words: readonly T[]): { label: string; value: T }[] =>
  words.map((value) => ({ label: value, value }))
