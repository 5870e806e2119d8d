import { onBeforeUnmount, onMounted, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { useScreen } from '@/runtime/navigation/screen'
import { inFront } from '@/runtime/phone/front'
import { yesOrNo } from '@/runtime/questions'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { askIfUnsaved, askToLeave, knownFrom, type Edits, type FormOptions } from './edits'
import { isSame } from './same'
import { track, type Unanswered } from './track'
import { bringBack, unfitTexts, type Unfit } from './unfit-texts'

interface Options<T> extends FormOptions<T> {
  /** Asks whether to go on with what an earlier visit left; a no drops it. */
  offer?: string | Confirmation
  /** Asks on going back whether to keep what was entered in this visit. */
  leave?: string | Confirmation
  /** What the form comes filled in with. A draft that began otherwise isn't offered, and stays until this form writes its own. */
  anew?: string
}

/** What the user has edited, how the server had it when he began, and what went out without an answer. */
type Stored<T> = Partial<T> & { $given?: Partial<T>; $sent?: Unanswered<T>; $tried?: unknown; $unfit?: Unfit[]; $anew?: string }

export interface Draft<T> extends Edits<T> {
  /** The form has taken up what was left. What the server knows about it is to be asked for again. */
  readonly restored: boolean
  /** The form is done for, and closes: its draft goes, and no other is written. */
  clear: () => void
}

const goOn = { text: '上次填写的内容尚未提交，是否继续？', ok: '继续填写', cancel: '重新填写' }
const asked = (question: string | Confirmation) =>
  yesOrNo({ ok: '确定', cancel: '取消', ...(typeof question === 'string' ? { text: question } : question) })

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
  { offer = goOn, leave, anew, omit, from, rows }: Options<T> = {},
): Draft<T> {
  const edits = track(form, { omit, rows })
  const { key: visit, onTop } = useScreen()
  /** Where the draft is stored. */
  let key: string | undefined
  /** From when the old draft is dealt with until the form is done. */
  let writing = false
  /** What was stored before this visit, and is still wanted. */
  let earlier: Stored<T> | undefined
  /** The same, as it stands in the form. */
  let taken: string | undefined
  /** What this form has stored last. */
  let written: string | undefined
  let tried: unknown
  const restored = ref(false)
  let done = false
  let timer: ReturnType<typeof setTimeout> | undefined

  async function begin(place: string) {
    key = place
    const stored = storage.get<Stored<T>>(place)
    const isOffered = stored && (!anew || stored.$anew === anew)
    const wanted = isOffered ? visits.get(place) === visit || (await asked(offer)) : undefined
    if (done) return
    // A question that was put aside drops nothing.
    earlier = wanted === false ? undefined : stored
    if (wanted) {
      // A copy of its own, which the form may change.
      const { $given = {}, $sent = {}, $tried, $unfit = [], $anew: _begun, ...values } = storage.get<Stored<T>>(place)!
      tried = $tried
      edits.restore(values as unknown as Partial<T>, $given as Partial<T>, $sent as Unanswered<T>)
      bringBack(visit, $unfit, (text) => !done && JSON.stringify(form).includes(JSON.stringify(text)))
      taken = JSON.stringify(current())
    }
    restored.value = Boolean(wanted)
    writing = true
    write()
  }

  function current(): Stored<T> | undefined {
    const edited = edits.fields().filter(edits.isEdited)
    if (!edited.length && !(anew && tried)) return undefined
    // An empty form that takes it up needs all of it.
    const own = anew ? edits.fields() : edited
    const given = anew ? {} : Object.fromEntries(own.map((field) => [field, edits.before(field)]).filter(([, value]) => !isSame(value, '')))
    const sent = edits.unanswered(own)
    const unfit = unfitTexts(visit)
    return {
      ...(Object.fromEntries(own.map((field) => [field, form[field]])) as Partial<T>),
      ...(Object.keys(given).length && { $given: given as Partial<T> }),
      ...(Object.keys(sent).length && { $sent: sent }),
      ...(tried !== undefined && { $tried: tried }),
      ...(unfit.length && { $unfit: unfit }),
      ...(anew && { $anew: anew }),
    }
  }
  /** Whether this visit has changed anything: what was taken up is there anyway. */
  const isTouched = () => {
    const now = current()
    return taken === undefined ? now !== undefined : JSON.stringify(now) !== taken
  }

  function write() {
    clearTimeout(timer)
    timer = undefined
    if (!key || !writing) return
    const now = current()
    const left = now ?? (taken === undefined ? earlier : undefined)
    // The same form, opened once more over this one, may have stored something newer.
    const text = JSON.stringify(left) ?? ''
    if (text === written) return
    written = text
    storage.set(key, left)
    if (now) visits.set(key, visit)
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
    // What was taken up may have been sent since without an answer.
    if (keep === false) end(earlier && restored.value ? { ...earlier, $tried: tried } : earlier)
    return keep !== undefined
  }
  if (leave)
    guardLeaving(
      () => writing && isTouched(),
      () => askToKeep(leave),
    )
  askIfUnsaved(() => !writing && !done && isTouched())

  /** These fields are as the server knows them. */
  function forget(fields: string[]) {
    const others = Object.entries(earlier ?? {}).filter(([field]) => !fields.includes(field))
    earlier = others.some(([field]) => !field.startsWith('$')) ? (Object.fromEntries(others) as Stored<T>) : undefined
  }

  return {
    ...knownFrom(from, edits),
    get restored() {
      return restored.value
    },
    get tried() {
      return tried
    },
    set tried(now) {
      tried = now
      write()
    },
    fill: (values) => void edits.fill(values),
    replace(values) {
      forget(Object.keys(values))
      edits.replace(values)
    },
    sent() {
      edits.sent()
      write()
    },
    saved() {
      forget(Object.keys(form))
      taken = undefined
      edits.saved()
      write()
    },
    mayClose: async () => !edits.isTouched() || askToLeave(),
    clear: () => end(undefined),
  }
}
