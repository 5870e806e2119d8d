import { isRef, onMounted, reactive, unref, watch, type Ref } from 'vue'
import { isGiven, type Value } from '@/runtime/text/values'
import { knowAsTyped } from './fitting'
import { merge, type Merging } from './merge'
import { copyOf, isRecord, isSame, nameOf, originalOf, place, unplace, type FieldRecord, type Placed } from './same'

type RowOf<List> = List extends (infer Row)[] ? Row : never

/** The name of what is only ticked, such as a tag. */
export const itself = (tick: Value): Value => tick

/**
 * What the user has edited, as it can be stored: with how the server had it when he began, what of it went out without an answer, and the
 * request that this went out with.
 */
export type Stored<T> = Partial<T> & { $given?: Partial<T>; $sent?: { [Field in keyof T]?: Placed }; $tried?: unknown }

export interface Tracking<T> {
  /** Fields that are no input, such as the step that is shown. */
  omit?: (keyof T)[]
  /** Input that is never stored on the phone: a password, an ID number. */
  secret?: (keyof T)[]
  /** What the rows of a list are known by, where they have no `id`. Without a name nothing is matched: the list is one value. */
  rows?: { [Field in keyof T]?: (row: RowOf<T[Field]>) => Value }
}

export type Tracked<T> = ReturnType<typeof track<T & object>>

/** Knows which fields of a form the user has edited: since it appeared, or since they were filled in or stored. */
export function track<T extends object>(
  source: T | Ref<T | undefined>,
  { omit = [], secret = [], rows = {} }: Tracking<T>,
  left?: Stored<T>,
) {
  /** Each field as the server had it when its edits began; known once the form has appeared. */
  let given: Map<keyof T, unknown> | undefined
  /** The same as it went out last, as long as nobody knows what became of it. */
  let out = new Map<keyof T, unknown>()
  /** What the server has answered last. */
  const answered: Partial<T> = {}

  const form = () => (unref(source) ?? {}) as T
  /** A form that has its fields without an `id` leaves that to whoever loads it. */
  const hasId = 'id' in form() || !Object.keys(form()).length
  const fields = () => (Object.keys(form()) as (keyof T)[]).filter((field) => !omit.includes(field))
  const copy = () => new Map<keyof T, unknown>(fields().map((field) => [field, copyOf(form()[field])]))
  /** A text that only gained a zero, such as the number of a key, is another one. */
  const isAsGiven = (mine: unknown, before: unknown) =>
    typeof mine === 'string' && typeof before === 'string' ? mine.trim() === before.trim() : isSame(mine, before)
  const isEdited = (field: keyof T) => given !== undefined && !omit.includes(field) && !isAsGiven(form()[field], given.get(field))
  /** Rows that went out without a name, and perhaps have one by now, can't be told from a colleague's. */
  const isUnsure = (field: keyof T) => [out.get(field)].flat().some((row) => isRecord(row) && !isGiven(rowName(field, row)))

  /** The form is there as it was found, or stored. */
  function begin() {
    given = copy()
    out = new Map()
  }

  /** What a field would hold with the changes of one side. */
  function settled(field: keyof T, wins: Merging['wins']) {
    const name = isUnsure(field) ? () => '' : (rows[field] as Merging['name'])
    return merge(given?.get(field), form()[field], answered[field]!, { wins, sent: out.get(field), name })
  }

  /** The field holds this now, and what the server has answered is what the next changes are told from. */
  function accept(field: keyof T, value: T[keyof T]) {
    form()[field] = inPlace(form()[field], value)
    given?.set(field, copyOf(answered[field]))
    out.delete(field)
  }

  /** Puts in what the server knows by now. Where both sides have changed the same, the field stays as it is until that is settled. */
  function fill(values: Partial<T>) {
    if (isRef(source) && !source.value) source.value = values as T
    let isNews = false
    const clashes = (Object.keys(values) as (keyof T)[]).filter((field) => {
      if (field === 'id' && !hasId) return false
      const theirs = (answered[field] = values[field]!)
      // Where rows that were new have arrived, the user's changes are to be told from the list with them.
      const named = withNames(out.get(field) ?? given?.get(field), theirs, rows[field], out.has(field))
      if (named) {
        given?.set(field, named)
        out.delete(field)
      }
      const next = isEdited(field) || out.has(field) ? settled(field, 'mine') : theirs
      if (next !== theirs && !isSame(next, settled(field, 'theirs'))) return true
      isNews ||= !isSame(next, form()[field])
      accept(field, next)
      return false
    })
    return { isNews, clashes }
  }

  const rowName = (field: keyof T, row: unknown): Value => (rows[field] ?? nameOf)(row as never)

  /** Ends what `fill` has found changed on both sides. */
  const settle = (clashes: (keyof T)[], wins: Merging['wins']) => clashes.forEach((field) => accept(field, settled(field, wins)))

  function replace(values: Partial<T>) {
    for (const field of Object.keys(values) as (keyof T)[]) {
      given?.set(field, copyOf(values[field]))
      out.delete(field)
      form()[field] = values[field]!
    }
  }

  const toStore = (): Stored<T> | undefined => {
    // What was put back may be at the server as it went out.
    const isUnlike = (field: keyof T) => isEdited(field) || (out.has(field) && !isSame(out.get(field), given?.get(field)))
    const edited = fields().filter(
      (field) => !secret.includes(field) && isUnlike(field) && ![form()[field]].flat().some((value) => value instanceof Blob),
    )
    if (!edited.length) return undefined
    const known = edited.map((field) => [field, given?.get(field)]).filter(([, value]) => !isSame(value, ''))
    const sent = edited.filter((field) => out.has(field)).map((field) => [field, place(out.get(field), form()[field])])
    return {
      ...(Object.fromEntries(edited.map((field) => [field, form()[field]])) as Partial<T>),
      ...(known.length && { $given: Object.fromEntries(known) as Partial<T> }),
      ...(sent.length && { $sent: Object.fromEntries(sent) as Stored<T>['$sent'] }),
    }
  }

  /** Puts in what an earlier visit has edited. */
  function restore(stored: Stored<T>) {
    const { $given, $sent, $tried: _, ...edited } = stored
    const values = edited as unknown as Partial<T>
    knowAsTyped(values)
    for (const field of Object.keys(values) as (keyof T)[]) {
      given?.set(field, $given?.[field])
      form()[field] = values[field]!
      if ($sent?.[field]) out.set(field, unplace($sent[field], values[field]))
    }
    fill({ ...answered })
  }

  function appear() {
    begin()
    if (!left || !unref(source)) return
    restore(left)
    left = undefined
  }
  onMounted(appear)
  // A load puts a new object there.
  if (isRef(source)) watch(source, appear, { flush: 'post' })

  return {
    /** A row that was taken out of a list is input, too. */
    isTouched: () => [...fields(), ...(given?.keys() ?? [])].some(isEdited),
    toStore,
    fill,
    /** The field as the server had it when its edits began. */
    givenOf: (field: keyof T) => given?.get(field),
    settled,
    rowName,
    settle,
    replace,
    restore,
    sent: () => void (out = copy()),
    saved: begin,
  }
}

/**
 * Rows that the server has as they went out, but under a new `id`, take that over, so that the next save makes no others. Answers the list
 * with it, where each row is known then. Those that had one keep it, unless it is `unsure` what became of them.
 */
function withNames(known: unknown, theirs: unknown, name: (row: never) => Value = nameOf, unsure = false): FieldRecord[] | undefined {
  if (![known, theirs].every((list) => Array.isArray(list) && list.every(isRecord))) return undefined
  const [before, now] = [known, theirs] as [FieldRecord[], FieldRecord[]]
  const isIn = (list: FieldRecord[], row: FieldRecord) => list.some((one) => name(one as never) === name(row as never))
  const unclaimed = now.filter((row) => isGiven(name(row as never)) && !isIn(before, row))
  const isName = (field: string, row: FieldRecord, one: FieldRecord) =>
    one[field] === name(one as never) && (!isGiven(row[field] as Value) || /id$/i.test(field))
  const named = before.map((row) => {
    if (isGiven(name(row as never)) && (!unsure || isIn(now, row))) return row
    for (const [place, one] of unclaimed.entries()) {
      const names = Object.fromEntries(Object.entries(one).filter(([field]) => isName(field, row, one)))
      if (!originalOf(row) || !isSame({ ...row, ...names }, one)) continue
      unclaimed.splice(place, 1)
      Object.assign(reactive(originalOf(row)!), names)
      return { ...row, ...names }
    }
    return row
  })
  return named.some((row, index) => row !== before[index]) && named.every((row) => isGiven(name(row as never))) ? named : undefined
}

/** A list's rows stay the same objects, so that their fields on the screen do, too. */
function inPlace<V>(mine: V, value: V): V {
  if (!Array.isArray(mine) || !Array.isArray(value)) return value
  return value.map((row: unknown) => {
    if (!isRecord(row) || !isGiven(nameOf(row))) return row
    const same = mine.find((one) => isRecord(one) && nameOf(one) === nameOf(row)) as FieldRecord | undefined
    return same && same !== row ? Object.assign(same, row) : row
  }) as V
}
