import { onBeforeUnmount, onMounted, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { useCover } from '@/runtime/navigation/back'
import { back } from '@/runtime/navigation/stack'
import { yesOrNo } from '@/runtime/questions'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'

interface Options<T> {
  /** Asks whether to go on with what an earlier visit left; a no drops it. False goes on without asking. */
  offer?: string | Confirmation | false
  /** Asks on going back whether to keep what was entered in this visit. */
  leave?: string | Confirmation
  /** The form comes filled in: what an earlier visit left isn't offered, and stays until this one writes its own. */
  anew?: boolean
  /** Fields that are never stored, such as a password. */
  omit?: (keyof T)[]
}

export interface Draft<T> {
  /** The form has taken up what an earlier visit left. */
  readonly restored: boolean
  /** Puts in what the server knows. That is no input, and leaves alone every field that the user filled in, now or earlier. */
  fill: (values: Partial<T>) => void
  /** The form was sent: its draft goes, and no other is written. */
  clear: () => void
}

const goOn = { text: '上次填写的内容尚未提交，是否继续？', ok: '继续填写', cancel: '重新填写' }
const asked = (question: string | Confirmation) =>
  yesOrNo({ ok: '确定', cancel: '取消', ...(typeof question === 'string' ? { text: question } : question) })

/**
 * Stores the fields of a long form that the user has changed since it appeared. The draft belongs to the employee and to
 * the name, which says what the form was opened for. A name that isn't known yet is a getter: its first text counts, and
 * without one there is no draft.
 */
export function useDraft<T extends object>(
  name: MaybeRefOrGetter<string | undefined>,
  form: T,
  { offer = goOn, leave, anew, omit = [] }: Options<T> = {},
): Draft<T> {
  /** Where the draft is stored. */
  let key: string | undefined
  /** From when the old draft is dealt with until the form is done. */
  let writing = false
  /** Each field as it would be without the user, as JSON; known once the form has appeared. */
  let given: Map<keyof T, string> | undefined
  /** What was stored before this visit, and is still wanted. */
  let earlier: Partial<T> | undefined
  const restored = ref(false)
  const done = ref(false)
  let timer: ReturnType<typeof setTimeout> | undefined

  const fields = () => (Object.keys(form) as (keyof T)[]).filter((field) => !omit.includes(field))
  const isTyped = (field: keyof T) => given !== undefined && !omit.includes(field) && JSON.stringify(form[field]) !== given.get(field)
  const isRestored = (field: keyof T) => restored.value && field in earlier!
  const isOwn = (field: keyof T) => isTyped(field) || isRestored(field)
  const touched = () => fields().some(isTyped)

  function put(values: Partial<T>) {
    Object.assign(form, values)
    for (const field of Object.keys(values) as (keyof T)[]) given?.set(field, JSON.stringify(form[field]))
  }

  async function begin(place: string) {
    key = place
    const stored = storage.get<Partial<T>>(place)
    const wanted = stored && !anew ? offer === false || (await asked(offer)) : undefined
    if (done.value) return
    // A question that was put aside drops nothing.
    earlier = wanted === false ? undefined : stored
    // A copy of its own, which the form may change.
    if (wanted) put(storage.get<Partial<T>>(place) ?? {})
    restored.value = Boolean(wanted)
    writing = true
    write()
  }

  function write() {
    clearTimeout(timer)
    timer = undefined
    if (!key || !writing) return
    const own = fields().filter(isOwn)
    storage.set(key, touched() ? Object.fromEntries(own.map((field) => [field, form[field]])) : earlier)
  }

  /** Leaves this in the storage for good. */
  function end(left: Partial<T> | undefined) {
    if (key) storage.set(key, left)
    writing = false
    done.value = true
  }

  onMounted(() => {
    given = new Map(fields().map((field) => [field, JSON.stringify(form[field])]))
    watch(
      () => toValue(name),
      (known) => known && !key && void begin(`draft:${store.employeeId}:${known}`),
      { immediate: true },
    )
  })
  watch(form, () => (timer ??= setTimeout(write, 500)), { deep: true })
  onBeforeUnmount(() => {
    write()
    done.value = true
  })

  async function askToKeep(question: string | Confirmation) {
    const keep = !writing || !touched() || (await asked(question))
    if (keep === undefined) return
    if (!keep) end(earlier)
    back()
  }
  if (leave)
    useCover(
      () => !done.value,
      () => void askToKeep(leave),
    )

  return {
    get restored() {
      return restored.value
    },
    fill: (values) => put(Object.fromEntries(Object.entries(values).filter(([field]) => !isOwn(field as keyof T))) as Partial<T>),
    clear: () => end(undefined),
  }
}
