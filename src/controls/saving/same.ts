import { toRaw } from 'vue'
import { isGiven, type Value } from '@/runtime/text/values'

export type FieldRecord = Record<string, unknown>

export const isRecord = (value: unknown): value is FieldRecord =>
  typeof value === 'object' && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value) as object | null)

/** What a record is known by: its `id`, or a file's address. */
export const nameOf = ({ id, url }: FieldRecord) => (isGiven(id as Value) ? id : url) as Value

const isEmpty = (value: unknown): boolean =>
  Array.isArray(value) ? !value.length : isRecord(value) ? Object.values(value).every(isEmpty) : String(value ?? '').trim() === ''

/** "2.50" is 2.5. */
function textOf(value: unknown): string {
  const text = String(value ?? '').trim()
  return /^-?\d+\.\d+$/.test(text) ? String(Number(text)) : text
}

/** Whether two values say the same in a form: 100 and "100 " do, so do null and "", and a record and what a picker tells of it. */
export function isSame(one: unknown, other: unknown): boolean {
  if (one === other || (isEmpty(one) && isEmpty(other))) return true
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((value, index) => isSame(value, other[index]))
  if (isRecord(one) && isRecord(other)) {
    const isKnown = isGiven(nameOf(one)) && isGiven(nameOf(other))
    return Object.keys({ ...one, ...other }).every(
      (field) => isSame(one[field], other[field]) || (isKnown && !(field in one && field in other)),
    )
  }
  return typeof one !== 'object' && typeof other !== 'object' && textOf(one) === textOf(other)
}

const originals = new WeakMap<object, FieldRecord>()
/** Of a record that was copied, the record itself; nothing, where the copy comes from a draft. */
export const originalOf = (copy: FieldRecord): FieldRecord | undefined => originals.get(copy)

/** A list as a draft stores it, with the places that its rows have in the form: they are no longer the same objects after that. */
export interface Placed {
  value: unknown
  places: number[]
}
const recordsIn = (value: unknown): FieldRecord[] => (Array.isArray(value) ? value.filter(isRecord) : [])
const rawIn = (value: unknown) => recordsIn(value).map((row) => toRaw(row))

export const place = (value: unknown, form: unknown): Placed => ({
  value,
  places: recordsIn(value).map((row) => rawIn(form).indexOf(originalOf(row)!)),
})
export function unplace({ value, places }: Placed, form: unknown): unknown {
  const rows = rawIn(form)
  recordsIn(value).forEach((row, index) => originals.set(row, rows[places[index]!] ?? row))
  return value
}

/** A value as it stands now, whatever happens to its lists and records later. */
export function copyOf<V>(value: V): V {
  const raw = toRaw(value) as unknown
  if (Array.isArray(raw)) return raw.map(copyOf) as V
  if (!isRecord(raw)) return value
  const copy = Object.fromEntries(Object.entries(raw).map(([field, part]) => [field, copyOf(part)]))
  originals.set(copy, raw)
  return copy as V
}
