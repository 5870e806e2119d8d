import { isRef, onMounted, unref, watch, type Ref } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { back } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'

export interface Edits<T> {
  /** Puts in what the server knows. That is no input, and leaves alone every field that the user has edited. */
  fill: (values: Partial<T>) => void
  /** The same for what belongs to something else by now, such as another house: what was edited there goes, too. */
  replace: (values: Partial<T>) => void
  /** What stands in the form is stored: from now on only further input counts as edited. */
  saved: () => void
}

/** The form is a part of its screen that closes by itself. */
export interface ClosingEdits<T> extends Edits<T> {
  /** Whether it may close: nothing would be lost, or the user says so. */
  mayClose: () => Promise<boolean>
}

/** Knows which fields of a form the user has edited since it appeared, was filled or saved. */
export function trackEdits<T extends object>(source: T | Ref<T | undefined>, omit: (keyof T)[] = []) {
  /** Each field as it would be without the user, as JSON; known once the form has appeared. */
  let given: Map<keyof T, string> | undefined

  const form = () => (unref(source) ?? {}) as T
  const fields = () => (Object.keys(form()) as (keyof T)[]).filter((field) => !omit.includes(field))
  const textOf = (field: keyof T) => JSON.stringify(form()[field])
  const isEdited = (field: keyof T) => given !== undefined && !omit.includes(field) && textOf(field) !== given.get(field)
  const saved = () => void (given = new Map(fields().map((field) => [field, textOf(field)])))

  /** Fields that `keep` says yes to stay as they are. */
  function put(values: Partial<T>, keep: (field: keyof T) => boolean = () => false) {
    for (const field of Object.keys(values) as (keyof T)[]) {
      const kept = keep(field)
      given?.set(field, JSON.stringify(values[field]))
      if (!kept) form()[field] = values[field]!
    }
  }

  onMounted(saved)
  // A load puts a new object there.
  if (isRef(source)) watch(source, saved, { flush: 'post' })
  /** A row that was taken out of a list is input, too. */
  const isTouched = () => [...fields(), ...(given?.keys() ?? [])].some(isEdited)
  return { fields, isEdited, isTouched, put, saved }
}

const askToLeave = () => confirm({ text: '填写的内容尚未保存，确定离开吗？', ok: '离开', cancel: '继续填写' })

/** The back key asks before it leaves the screen while there is unsaved input. */
export function askIfUnsaved(isUnsaved: () => boolean): void {
  guardLeaving(isUnsaved, async () => {
    if (await askToLeave()) back()
  })
}

/**
 * For a form that keeps no draft: loads overwrite nothing that was edited, and unsaved input isn't left without a
 * question, unless `submit` has sent it and leads on. The form may be a ref that a load gives its object; several refs are
 * one form, too: `useEdits(reactive({ photos, remark }))`. Fields to `omit` are no input, such as the step that is shown.
 */
export function useEdits<T extends object>(form: T | Ref<T | undefined>, omit: (keyof T)[] = []): ClosingEdits<T> {
  const { isTouched, isEdited, put, saved } = trackEdits(form, omit)
  askIfUnsaved(isTouched)
  return {
    fill: (values) => put(values, isEdited),
    replace: (values) => put(values),
    saved,
    mayClose: async () => !isTouched() || askToLeave(),
  }
}
