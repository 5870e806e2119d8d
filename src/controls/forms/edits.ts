import { isRef, onMounted, unref, watch, type Ref } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { confirm } from '@/runtime/questions'
import { merge } from './merge'

/** What `submit` knows of the form that it `saves`. */
export interface SavedForm {
  /** Asks for what the server knows of it, and puts that in: every field and row that was edited here stays. */
  load: () => Promise<unknown>
  /** What stands in the form is stored: from now on only further input counts as edited. */
  saved: () => void
}

export interface Edits<T> extends SavedForm {
  /** Puts in what is known from elsewhere. That is no input, and leaves alone what the user has edited. */
  fill: (values: Partial<T>) => void
  /** The same for what belongs to something else by now, such as another house: what was edited there goes, too. */
  replace: (values: Partial<T>) => void
  /** For a form that closes by itself, such as a sheet: nothing would be lost, or the user says so. */
  mayClose: () => Promise<boolean>
}

export interface FormOptions<T> {
  /** Fields that are no input, such as the step that is shown. */
  omit?: (keyof T)[]
  /** What the server knows of the form. It is asked when the form opens, by `load`, and again before it is saved. */
  from?: () => Promise<Partial<T> | undefined>
}

export const loader =
  <T>(from: FormOptions<T>['from'], fill: Edits<T>['fill']) =>
  async (): Promise<Partial<T>> => {
    const values = (await from?.()) ?? {}
    fill(values)
    return values
  }

/** Knows which fields of a form the user has edited since it appeared, was filled or saved. */
export function trackEdits<T extends object>(source: T | Ref<T | undefined>, omit: (keyof T)[] = []) {
  /** Each field as it would be without this visit, as JSON; known once the form has appeared. */
  let given: Map<keyof T, string> | undefined
  /** For what an earlier visit has edited: as the server had it then. */
  const restored = new Map<keyof T, unknown>()
  /** Fields that the server has answered. */
  const known = new Set<keyof T>()

  const form = () => (unref(source) ?? {}) as T
  const fields = () => (Object.keys(form()) as (keyof T)[]).filter((field) => !omit.includes(field))
  const textOf = (field: keyof T) => JSON.stringify(form()[field])
  const isEdited = (field: keyof T) => given !== undefined && !omit.includes(field) && textOf(field) !== given.get(field)
  const saved = () => {
    restored.clear()
    given = new Map(fields().map((field) => [field, textOf(field)]))
  }

  const withoutVisit = (field: keyof T): unknown => {
    const text = given?.get(field)
    return text === undefined ? undefined : JSON.parse(text)
  }
  /** As the server had the field when its edits began. */
  const before = (field: keyof T) => (restored.has(field) ? restored.get(field) : withoutVisit(field))

  function fill(values: Partial<T>) {
    if (isRef(source) && !source.value) source.value = values as T
    for (const field of Object.keys(values) as (keyof T)[]) {
      const [theirs, since] = [values[field]!, before(field)]
      const isOwn = isEdited(field) || restored.has(field)
      given?.set(field, JSON.stringify(isOwn ? merge(since, withoutVisit(field), theirs) : theirs))
      form()[field] = isOwn ? merge(since, form()[field], theirs) : theirs
      if (restored.has(field)) restored.set(field, theirs)
      known.add(field)
    }
  }
  function replace(values: Partial<T>) {
    for (const field of Object.keys(values) as (keyof T)[]) {
      restored.delete(field)
      given?.set(field, JSON.stringify(values[field]))
      form()[field] = values[field]!
    }
  }
  /** Puts in what an earlier visit has edited, and how the server had it then. */
  function restore(values: Partial<T>, from: Partial<T>) {
    const fields = Object.keys(values) as (keyof T)[]
    const now = Object.fromEntries(fields.filter((field) => known.has(field)).map((field) => [field, form()[field]])) as Partial<T>
    replace(values)
    for (const field of fields) restored.set(field, from[field])
    fill(now)
  }

  onMounted(saved)
  // A load puts a new object there.
  if (isRef(source)) watch(source, saved, { flush: 'post' })
  /** A row that was taken out of a list is input, too. */
  const isTouched = () => [...fields(), ...(given?.keys() ?? [])].some(isEdited)
  return { fields, before, isEdited, isRestored: (field: keyof T) => restored.has(field), isTouched, fill, replace, restore, saved }
}

export const askToLeave = () => confirm({ text: '填写的内容尚未保存，确定离开吗？', ok: '离开', cancel: '继续填写' })

/** The screen isn't left without a question while there is unsaved input. */
export const askIfUnsaved = (isUnsaved: () => boolean): void => guardLeaving(isUnsaved, askToLeave)

/**
 * For a form that keeps no draft: loads overwrite nothing that was edited, and unsaved input isn't left without a question. `submit`
 * `saves` it. The form may be a ref that a load gives its object; several refs are one form, too:
 * `useEdits(reactive({ photos, remark }))`.
 */
export function useEdits<T extends object>(form: T | Ref<T | undefined>, { omit, from }: FormOptions<T> = {}): Edits<T> {
  const { isTouched, fill, replace, saved } = trackEdits(form, omit)
  askIfUnsaved(isTouched)
  return { load: loader(from, fill), fill, replace, saved, mayClose: async () => !isTouched() || askToLeave() }
}
