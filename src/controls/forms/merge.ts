import { isGiven, type Value } from '@/runtime/text/values'

/** A row of a list in a form. It has no `id` until the server knows it. */
type Row = Record<string, unknown> & { id?: Value; url?: string }

const isRows = (value: unknown): value is Row[] =>
  Array.isArray(value) && value.every((row) => typeof row === 'object' && row !== null && !Array.isArray(row))
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/**
 * What a field is to hold when the server has `theirs` by now: what was edited here since it was `given` stays. Of a list, only
 * what was added, changed or removed here counts as edited, field by field. Its rows are known by their `id`, or a file's address;
 * where they have none, by their place.
 */
export function merge<V>(given: unknown, mine: V, theirs: V): V {
  if (isSame(mine, theirs)) return mine
  if (isSame(mine, given)) return theirs
  if (!isRows(given) || !isRows(mine) || !isRows(theirs)) return mine
  const byPlace = ![...given, ...theirs].some(isKnown) && given.length === mine.length && given.length === theirs.length
  const rows = byPlace ? mine.map((row, place) => mergeFields(given[place]!, row, theirs[place]!)) : mergeRows(given, mine, theirs)
  return rows as V
}

const nameOf = ({ id, url }: Row) => (isGiven(id) ? String(id) : url)
const isKnown = (row: Row) => Boolean(nameOf(row))
const findIn = (rows: Row[], row: Row) => (isKnown(row) ? rows.find((one) => nameOf(one) === nameOf(row)) : undefined)

function mergeRows(given: Row[], mine: Row[], theirs: Row[]): Row[] {
  const isOld = (row: Row) => findIn(given, row) ?? (!isKnown(row) && given.some((one) => factsOf(one) === factsOf(row)))
  const added = theirs.filter((row) => !isOld(row) && !findIn(mine, row))
  const kept = mine.flatMap<Row>((row) => {
    const [before, now] = [findIn(given, row), findIn(theirs, row)]
    if (now) return before ? mergeFields(before, row, now) : row
    // What a colleague has removed can't be changed any more.
    if (before) return []
    // The answer to an earlier save may have got lost: the row is there.
    const arrived = isKnown(row) ? -1 : added.findIndex((one) => factsOf(one) === factsOf(row))
    if (arrived >= 0) row.id = added.splice(arrived, 1)[0]!.id
    return row
  })
  return [...kept, ...added]
}

/** The same object, so that its fields on the screen stay the same ones. */
function mergeFields(before: Row, row: Row, now: Row): Row {
  for (const field of Object.keys(now)) row[field] = merge(before[field], row[field], now[field])
  return row
}

const isBlank = (value: unknown) => (Array.isArray(value) ? value.length === 0 : !isGiven(value as Value))

/** Whatever its number is, and without blanks around its texts. */
function factsOf(row: Row): string {
  const facts = Object.entries(row).filter(([field, value]) => field !== 'id' && !isBlank(value))
  return JSON.stringify(Object.fromEntries(facts.sort()), (field, value: unknown) => {
    const { id } = (value ?? {}) as Row
    return field && isGiven(id) ? id : typeof value === 'string' ? value.trim() : value
  })
}
