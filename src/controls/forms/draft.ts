import { onBeforeUnmount, onMounted, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { useScreen } from '@/runtime/navigation/screen'
import { inFront } from '@/runtime/phone/front'
import { yesOrNo } from '@/runtime/questions'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { askIfUnsaved, askToLeave, loader, trackEdits, type Edits, type FormOptions } from './edits'

interface Options<T> extends FormOptions<T> {
  /** Asks whether to go on with what an earlier visit left; a no drops it. */
  offer?: string | Confirmation
  /** Asks on going back whether to keep what was entered in this visit. */
  leave?: string | Confirmation
  /** The form comes filled in: what an earlier visit left isn't offered, and stays until this one writes its own. */
  anew?: boolean
}

/** What the user has edited. Of lists also how the server had them, since only some of their rows are his. */
type Stored<T> = Partial<T> & { $given?: Partial<T> }

export interface Draft<T> extends Edits<T> {
  /** The form has taken up what was left. What the server knows about it is to be asked for again. */
  readonly restored: boolean
  /** The form is done for, and closes: its draft goes, and no other is written. */
  clear: () => void
}

const goOn = { text: '上次填写的内容尚未提交，是否继续？', ok: '继续填写', cancel: '重新填写' }
const asked = (question: string | Confirmation) =>
  yesOrNo({ ok: '确定', cancel: '取消', ...(typeof question === 'string' ? { text: question } : question) })

const hasRecords = (value: unknown) => Array.isArray(value) && value.some((row: { id?: unknown } | null) => row?.id)

/** In which screen each draft was last written: there it comes back without a question. */
const visits = new Map<string, number>()

/**
 * Stores the fields of a long form that the user has changed since it appeared. The draft belongs to the employee and to
 * the name, which says what the form was opened for. A name that isn't known yet is a getter: its first text counts.
 * Without one there is no draft, and unsaved input isn't left without a question. Fields to `omit` are never stored: a password, or
 * what the server knows and is asked for again. `submit` `saves` it.
 */
export function useDraft<T extends object>(
  name: MaybeRefOrGetter<string | undefined>,
  form: T,
  { offer = goOn, leave, anew, omit, from }: Options<T> = {},
): Draft<T> {
  const edits = trackEdits(form, omit)
  const { key: visit, onTop } = useScreen()
  /** Where the draft is stored. */
  let key: string | undefined
  /** From when the old draft is dealt with until the form is done. */
  let writing = false
  /** What was stored before this visit, and is still wanted. */
  let earlier: Stored<T> | undefined
  const restored = ref(false)
  let done = false
  let timer: ReturnType<typeof setTimeout> | undefined

  const isOwn = (field: keyof T) => edits.isEdited(field) || edits.isRestored(field)

  async function begin(place: string) {
    key = place
    const stored = storage.get<Stored<T>>(place)
    const wanted = stored && !anew ? visits.get(place) === visit || (await asked(offer)) : undefined
    if (done) return
    // A question that was put aside drops nothing.
    earlier = wanted === false ? undefined : stored
    if (wanted) {
      // A copy of its own, which the form may change.
      const { $given = {}, ...values } = storage.get<Stored<T>>(place)!
      edits.restore(values as Partial<T>, $given as Partial<T>)
    }
    restored.value = Boolean(wanted)
    writing = true
    write()
  }

  function write() {
    clearTimeout(timer)
    timer = undefined
    if (!key || !writing) return
    const own = edits.fields().filter(isOwn)
    storage.set(key, edits.isTouched() ? storedOf(own) : earlier)
    if (own.length) visits.set(key, visit)
  }

  function storedOf(own: (keyof T)[]): Stored<T> {
    const lists = own.map((field) => [field, edits.before(field)] as const).filter(([, rows]) => hasRecords(rows))
    const values = Object.fromEntries(own.map((field) => [field, form[field]])) as Stored<T>
    return lists.length ? { ...values, $given: Object.fromEntries(lists) as Partial<T> } : values
  }

  /** Leaves this in the storage for good. */
  function end(left: Stored<T> | undefined) {
    if (key) storage.set(key, left)
    writing = false
    done = true
  }

  onMounted(() => {
    // After a reload the screens below are there at once, too: theirs is offered on the way back.
    watch(
      () => onTop.value && toValue(name),
      (known) => known && !key && void begin(`draft:${store.employeeId}:${known}`),
      { immediate: true },
    )
  })
  watch(form, () => (timer ??= setTimeout(write, 500)), { deep: true })
  // An app that is put away may be ended there.
  watch(inFront, () => timer && write(), { flush: 'sync' })
  onBeforeUnmount(() => {
    write()
    done = true
  })

  async function askToKeep(question: string | Confirmation) {
    const keep = await asked(question)
    if (keep === false) end(earlier)
    return keep !== undefined
  }
  if (leave)
    guardLeaving(
      () => writing && edits.isTouched(),
      () => askToKeep(leave),
    )
  askIfUnsaved(() => !writing && !done && edits.isTouched())

  /** These fields are as the server knows them. */
  function forget(fields: string[]) {
    const others = Object.entries(earlier ?? {}).filter(([field]) => !fields.includes(field))
    earlier = others.some(([field]) => field !== '$given') ? (Object.fromEntries(others) as Stored<T>) : undefined
  }

  return {
    get restored() {
      return restored.value
    },
    load: loader(from, edits.fill),
    fill: edits.fill,
    replace(values) {
      forget(Object.keys(values))
      edits.replace(values)
    },
    saved() {
      forget(Object.keys(form))
      edits.saved()
      write()
    },
    mayClose: async () => !edits.fields().some(isOwn) || askToLeave(),
    clear: () => end(undefined),
  }
}
