import { table, timeText, type Row } from '../../core'

/** Where an employee or a department belonged until a change. */
interface FormerPlace extends Row {
  recordId: number
  until: string
  was: object
}

const formerPlaces = table<FormerPlace>('formerPlaces', { from: 2_650_001 })
const formerPlacesOf = formerPlaces.by((one) => one.recordId)

/**
 * Gives an employee another department, recruiter, post or star, or a department another head, one above it or one that takes it
 * over. Deals and figures go by how it was at their time, so write these fields by nothing else.
 */
export function reassign<T extends Row>(record: T, place: Partial<T>, now: Date): void {
  const changed = (Object.keys(place) as (keyof T)[]).filter((field) => record[field] !== place[field])
  if (!changed.length) return
  // What is undefined would be gone from the stored file.
  const was = Object.fromEntries(changed.map((field) => [field, record[field] ?? null]))
  formerPlaces.add({ recordId: record.id, until: timeText(now), was })
  Object.assign(record, place)
}

/** An employee or a department as it was at a moment. A day counts as its end. */
export function asOf<T extends Row>(record: T, moment: string): T {
  const former = formerPlacesOf(record.id)
  if (!former.length) return record
  const then = moment.length > 10 ? moment : `${moment} 23:59:59`
  return former.filter(({ until }) => then < until).reduceRight((later, { was }) => ({ ...later, ...was }), record)
}

/** Every way in which it stood between two days, both included. */
export function statesIn<T extends Row>(record: T, from: string, to: string): T[] {
  const [first, last] = [`${from} 00:00:00`, `${to} 23:59:59`]
  const changes = formerPlacesOf(record.id).flatMap(({ until }) => (until > first && until <= last ? until : []))
  return [first, ...changes].map((moment) => asOf(record, moment))
}
