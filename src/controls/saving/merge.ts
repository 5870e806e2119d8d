import { isGiven, type Value } from '@/runtime/text/values'
import { isRecord, isSame, nameOf, type FieldRecord } from './same'

export interface Merging {
  /** What the rows of a list are known by, where they have no `id`. Rows without a name are never matched. */
  name?: (row: never) => Value
  /** Whose change counts where both have changed the same. */
  wins: 'mine' | 'theirs'
  /** What went out without an answer: where the server has that, it is no news. */
  sent?: unknown
}

/**
 * What a field is to hold when the server, which had `given`, has `theirs` by now, and the user `mine`. Of a list whose rows have
 * names, each row and each of its fields counts for itself; everything else is one value.
 */
export function merge<V>(given: unknown, mine: V, theirs: V, merging: Merging = { wins: 'mine' }): V {
  const { sent } = merging
  if (isSame(theirs, given) || (sent !== undefined && isSame(theirs, sent))) return mine
  if (isSame(mine, given)) return theirs
  const lists = [given ?? [], mine, theirs, sent ?? []].map((value) => rowsOf(value, merging.name))
  const [before, here, there, out] = lists
  if (before?.areKnown && here && there?.areKnown && out) return mergeRows(before, here, there, out, merging) as V
  return merging.wins === 'mine' || isSame(mine, theirs) ? mine : theirs
}

interface Rows {
  rows: unknown[]
  names: (string | undefined)[]
  /** The server's rows all have names of their own. */
  areKnown: boolean
}

function rowsOf(value: unknown, name?: Merging['name']): Rows | undefined {
  if (!Array.isArray(value) || (!name && !value.every(isRecord))) return undefined
  const names = value.map((row) => {
    const found = name ? name(row as never) : nameOf(row as FieldRecord)
    return isGiven(found) ? String(found) : undefined
  })
  return { rows: value, names, areKnown: !names.includes(undefined) && new Set(names).size === names.length }
}

const findIn = ({ rows, names }: Rows, name: string) => rows[names.indexOf(name)]

interface Row {
  name: string | undefined
  row: unknown
}

function mergeRows(given: Rows, mine: Rows, theirs: Rows, sent: Rows, { wins }: Merging): unknown[] {
  const isMoved = !isSame(
    given.names.filter((name) => mine.names.includes(name)),
    mine.names.filter((name) => given.names.includes(name)),
  )
  const kept = mine.rows.flatMap((row, index): Row[] => {
    const name = mine.names[index]
    if (name === undefined) return [{ name, row }]
    const [before, now] = [findIn(given, name), findIn(theirs, name)]
    if (now !== undefined)
      return [{ name, row: isRecord(row) ? mergeFields(before, row, now as FieldRecord, wins, findIn(sent, name)) : row }]
    if (before === undefined) return [{ name, row }]
    // A colleague has removed it. What was changed here can only go out as a new one.
    return isSame(row, before) || wins === 'theirs' ? [] : [{ name: undefined, row: isRecord(row) ? withoutName(row, name) : row }]
  })
  const added = theirs.rows.flatMap((row, index): Row[] => {
    const name = theirs.names[index]!
    if (mine.names.includes(name)) return []
    const before = findIn(given, name) ?? findIn(sent, name)
    // One that was removed here only comes back when a colleague has changed it since.
    return before === undefined || (wins === 'theirs' && !isSame(row, before)) ? [{ name, row }] : []
  })
  const all = [...kept, ...added]
  return (isMoved ? all : inOrder(all, theirs.names)).map(({ row }) => row)
}

/** As a new row is: without the number that nobody knows any more. */
const withoutName = (row: FieldRecord, name: string): FieldRecord =>
  Object.fromEntries(Object.entries(row).map(([field, value]) => [field, /id$/i.test(field) && String(value) === name ? '' : value]))

/** The rows that the server has in its order, each of the others where it stood. */
function inOrder(all: Row[], names: Rows['names']): Row[] {
  const isThere = ({ name }: Row) => name !== undefined && names.includes(name)
  const sorted = all.filter(isThere).sort((one, other) => names.indexOf(one.name) - names.indexOf(other.name))
  return all.map((one) => (isThere(one) ? sorted.shift()! : one))
}

function mergeFields(before: unknown, row: FieldRecord, now: FieldRecord, wins: Merging['wins'], sent: unknown): FieldRecord {
  const [given, out] = [before ?? {}, sent ?? {}] as [FieldRecord, FieldRecord]
  const fields = Object.keys(now).map((field) => [field, merge(given[field], row[field], now[field], { wins, sent: out[field] })])
  return { ...row, ...(Object.fromEntries(fields) as FieldRecord) }
}
