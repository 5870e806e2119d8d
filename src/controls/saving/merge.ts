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
  const [before, here, there, out] = [given ?? [], mine, theirs, sent ?? []].map((value) => rowsOf(value, merging.name))
  if (before && here && there && out && areKnown(before) && areKnown(there)) return mergeRows(before, here, there, out, merging) as V
  return merging.wins === 'mine' || isSame(mine, theirs) ? mine : theirs
}

interface Row {
  name: string | undefined
  row: unknown
}

function rowsOf(value: unknown, name?: Merging['name']): Row[] | undefined {
  if (!Array.isArray(value) || (!name && !value.every(isRecord))) return undefined
  return value.map((row) => {
    const found = (name ?? nameOf)(row as never)
    return { name: isGiven(found) ? String(found) : undefined, row }
  })
}

/** The server's rows all have names of their own. */
const areKnown = (rows: Row[]) => new Set(rows.flatMap(({ name }) => name ?? [])).size === rows.length
const findIn = (rows: Row[], name: Row['name']) => rows.find((one) => one.name === name)?.row
const namesIn = (rows: Row[], others: Row[]) => rows.flatMap(({ name }) => (findIn(others, name) === undefined ? [] : name))

function mergeRows(given: Row[], mine: Row[], theirs: Row[], sent: Row[], { wins }: Merging): unknown[] {
  const isMoved = !isSame(namesIn(given, mine), namesIn(mine, given))
  const kept = mine.flatMap(({ name, row }): Row[] => {
    const [before, now] = [findIn(given, name), findIn(theirs, name)]
    if (now !== undefined)
      return [{ name, row: isRecord(row) ? mergeFields(before, row, now as FieldRecord, wins, findIn(sent, name)) : row }]
    if (before === undefined) return [{ name, row }]
    // A colleague has removed it. What was changed here can only go out as a new one.
    return isSame(row, before) || wins === 'theirs' ? [] : [{ name: undefined, row: isRecord(row) ? withoutName(row, name!) : row }]
  })
  const added = theirs.filter(({ name, row }) => {
    const before = findIn(given, name) ?? findIn(sent, name)
    // One that was removed here only comes back when a colleague has changed it since.
    return findIn(mine, name) === undefined && (before === undefined || (wins === 'theirs' && !isSame(row, before)))
  })
  const all = [...kept, ...added]
  return (isMoved ? all : inOrder(all, theirs)).map(({ row }) => row)
}

/** As a new row is: without the number that nobody knows any more. */
const withoutName = (row: FieldRecord, name: string): FieldRecord =>
  Object.fromEntries(Object.entries(row).map(([field, value]) => [field, /id$/i.test(field) && String(value) === name ? '' : value]))

/** The rows that the server has in its order, each of the others where it stood. */
function inOrder(all: Row[], theirs: Row[]): Row[] {
  const placeOf = ({ name }: Row) => theirs.findIndex((one) => one.name === name)
  const sorted = all.filter((one) => placeOf(one) >= 0).sort((one, other) => placeOf(one) - placeOf(other))
  return all.map((one) => (placeOf(one) >= 0 ? sorted.shift()! : one))
}

function mergeFields(before: unknown, row: FieldRecord, now: FieldRecord, wins: Merging['wins'], sent: unknown): FieldRecord {
  const [given, out] = [before ?? {}, sent ?? {}] as [FieldRecord, FieldRecord]
  const fields = Object.keys(now).map((field) => [field, merge(given[field], row[field], now[field], { wins, sent: out[field] })])
  return { ...row, ...(Object.fromEntries(fields) as FieldRecord) }
}
