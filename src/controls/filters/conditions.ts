/** One entry of a condition, and what choosing it writes into the query. */
export interface Choice<Q> {
  label: string
  set: Partial<Q>
}

/** Two fields to type bounds into. */
export interface Range<Q> {
  min: keyof Q
  max: keyof Q
  hints: [min: string, max: string]
  unit?: string
}

/** A part of a panel with many conditions. */
export interface Condition<Q> {
  title?: string
  choices: Choice<Q>[]
  /** What "全部" writes. Without it, any number of the choices can be on. */
  none?: Partial<Q>
  /** What lists start with; it doesn't count as a condition. */
  usual?: Partial<Q>
  range?: Range<Q>
  /** A second tap doesn't take a choice back. */
  firm?: boolean
}

const open = new Set<unknown>([0, 999_999, 9_999_999, null, undefined])

/** A value as its field shows it: empty for all that stands for no limit. What was typed stays as it is, a "0" too. */
export const shown = (value: unknown): string => (open.has(value) ? '' : String(value))

export const isChosen = <Q extends object>(query: Q, set: Partial<Q>): boolean =>
  Object.entries(set).every(([key, value]) => shown(query[key as keyof Q]) === shown(value))

/** A tap on a choice: it becomes the one that is on, and a second tap takes it back. */
export function toggle<Q extends object>(query: Q, { none, firm }: Condition<Q>, { set }: Choice<Q>): void {
  const cleared = none ?? Object.fromEntries(Object.keys(set).map((key) => [key, 0]))
  Object.assign(query, !firm && isChosen(query, set) ? cleared : set)
}

/** Bounds that were typed the wrong way round, swapped: between 500 and 100 nothing would be found. */
export function inOrder<Q extends object>(query: Q, conditions: Condition<Q>[]): Partial<Q> {
  const ranges = conditions.flatMap(({ range }) => range ?? [])
  const reversed = ranges.filter(({ min, max }) => shown(query[max]) && Number(query[min]) > Number(query[max]))
  return Object.assign({}, ...reversed.map(({ min, max }) => ({ [min]: query[max], [max]: query[min] }))) as Partial<Q>
}

/** How many conditions a query holds. A bound counts by itself, unless it comes from a choice. */
export function countOf<Q extends object>(query: Q, conditions: Condition<Q>[]): number {
  const given = ({ choices, none, usual, range }: Condition<Q>) => {
    if (usual && isChosen(query, usual)) return 0
    if (range && !choices.some(({ set }) => isChosen(query, set))) return [range.min, range.max].filter((key) => shown(query[key])).length
    if (none) return isChosen(query, none) ? 0 : 1
    return choices.filter(({ set }) => isChosen(query, set)).length
  }
  return conditions.reduce((sum, condition) => sum + given(condition), 0)
}

/** The part of a fresh query that belongs to these conditions. */
export function cleared<Q extends object>(fresh: Q, conditions: Condition<Q>[]): Partial<Q> {
  const keys = conditions.flatMap(({ none, choices, range }) => [
    ...Object.keys({ ...none, ...Object.assign({}, ...choices.map(({ set }) => set)) }),
    ...(range ? [range.min, range.max] : []),
  ]) as (keyof Q)[]
  return Object.fromEntries(keys.map((key) => [key, fresh[key]])) as Partial<Q>
}
