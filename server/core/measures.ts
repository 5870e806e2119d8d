import type { Row } from './tables'
import { padded } from './time'

interface Measure<T extends Row> {
  /** A table, or what is made of one. */
  of: { where: (test: (row: T) => boolean) => T[] }
  /** The moment at which a record counts, as stored text. */
  at: (row: T) => string | undefined
  /** The employee it is booked to. */
  who: (row: T) => number | undefined
  when?: (row: T) => boolean
  /** What one record adds; 1 unless it is an amount. */
  worth?: (row: T) => number
}

/** A set of employees, or those who belonged together at a moment. */
export interface People {
  has(employeeId: number, moment: string): boolean
}

/** Whose figures, and of which days: `from` and `to` are days ("2026-05-01") or moments, both included. */
export interface Range {
  from?: string
  to?: string
  who?: People | number
}

// oxlint-disable-next-line typescript/no-explicit-any
const measures = new Map<string, Measure<any>>()

/** Names something that can be counted. Every card, ranking and chart reads its figures through `count`. */
export function measure<T extends Row>(name: string, what: Measure<T>): void {
  measures.set(name, what)
}

/** The records behind a figure. */
export function counted<T extends Row = Row>(name: string, { from = '', to = '9999', who }: Range = {}): T[] {
  const { of, at, who: owner, when } = need(name)
  const [first, end] = [padded(from), padded(to)]
  const last = end.length === 10 ? `${end} 23:59:59` : end
  return of.where((row) => {
    const moment = at(row)
    if (!moment || moment < first || moment > last || (when && !when(row))) return false
    if (who === undefined) return true
    const id = owner(row)
    return typeof who === 'number' ? id === who : id !== undefined && who.has(id, moment)
  }) as T[]
}

export function count(name: string, range?: Range): number {
  const { worth } = need(name)
  const rows = counted(name, range)
  return worth ? rows.reduce((sum, row) => sum + worth(row), 0) : rows.length
}

/** The figure of each person, for rankings: employee id → amount. Who has none is missing. `of` counts by something else. */
export function countEach(
  name: string,
  range?: Range,
  of: (employeeId: number, moment: string) => number | undefined = (id) => id,
): Map<number, number> {
  const { at, who, worth = () => 1 } = need(name)
  const each = new Map<number, number>()
  for (const row of counted(name, range)) {
    const person = who(row)
    const id = person && of(person, at(row)!)
    if (id) each.set(id, (each.get(id) ?? 0) + worth(row))
  }
  return each
}

function need(name: string) {
  const found = measures.get(name)
  if (!found) throw new Error(`No measure is called ${name}`)
  return found
}
