import { getCurrentInstance, ref, type Ref } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { keepNow, keepWithScreen } from '@/runtime/navigation/keeping'
import { confirm, tell } from '@/runtime/questions'
import { isGiven, type Value } from '@/runtime/text/values'
import { askWhichStays } from './clash'
import { failUnsent } from './endings'
import { track, type Stored, type Tracked, type Tracking } from './track'

/** Stands on the phone where a password was. */
export const hidden = '•••'

/** What `submit` knows of the form that it `saves`. */
export interface SavedForm {
  /**
   * Asks what the server knows of the form by now, and puts in what is new; where both have changed the same, the user says what
   * stays. Answers whether something was new, and nothing where the form isn't to be sent as it is.
   */
  renew: () => Promise<boolean | undefined>
  /** The form goes out as it is now. */
  sent: () => void
  /** What went out is stored: only what is filled in from now on counts as edited. */
  saved: () => void
  /** What `sendOnce` has sent without an answer. */
  tried?: unknown
}

export interface Edits<T> extends SavedForm {
  /** Asks for what the server knows of the form when it opens, or later: whatever was edited here stays. */
  load: () => Promise<Partial<T>>
  /** Puts in what is known from elsewhere. That is no input, and leaves alone what the user has edited. */
  fill: (values: Partial<T>) => void
  /** The same for what belongs to something else by now, such as another house: what was edited there goes, too. */
  replace: (values: Partial<T>) => void
  /** What an earlier visit has left stands in the form. What the server knows about it is to be asked for again. */
  readonly restored: boolean
  /** For a form that closes by itself, such as a sheet: nothing would be lost, or the user says so. */
  mayClose: () => Promise<boolean>
}

type Known<T> = Partial<T> & { id?: Value }
/** Every field of a form, be it without a value. */
type Whole<T> = { [Field in keyof Required<Omit<T, 'id'>>]: Field extends keyof T ? T[Field] : never } & { id?: Value }

export interface FormOptions<T> extends Tracking<T> {
  /**
   * What the server knows of the form. It is asked when the form opens, by `load`, and again before it is saved. Where it picks one of
   * several records, it answers that one's `id`, and is handed it from then on; "" where there was none. It answers every field: one
   * that it left out would be emptied by the next save.
   */
  from?: (id: Value) => Promise<Whole<T> | undefined>
  /** In place of `from`, where the server knows only a part of the form: whoever adds a field sees for himself whether it belongs there. */
  fromPart?: (id: Value) => Promise<Known<T> | undefined>
}

/** Asks `from`, and puts into a tracked form what it answers. */
function knownFrom<T extends object>(from: FormOptions<T>['fromPart'], form: Tracked<T>) {
  /** Of the record that was answered first; "" where there was none, or it has no number. */
  let first: Value

  async function ask() {
    const known = (await from?.(first)) as Known<T> | undefined
    first ??= known?.id ?? ''
    return known
  }

  return {
    async load(): Promise<Partial<T>> {
      const known = (await ask()) ?? {}
      form.fill(known)
      return known
    },
    async renew(): Promise<boolean | undefined> {
      if (!from) return false
      const known = await ask().catch(failUnsent)
      if (!known && isGiven(first)) return void (await tell('这条资料已被他人删除，请返回后重新打开'))
      const { isNews, clashes } = form.fill(known ?? {})
      if (!clashes.length) return isNews
      const stays = await askWhichStays(form, clashes)
      if (stays) form.settle(clashes, stays)
      return stays === 'mine' || undefined
    },
  }
}

/** A form that comes back with its open screen after a restart of the app, without a question. */
export function openForm<T extends object>(
  source: T | Ref<T | undefined>,
  { from, fromPart = from as FormOptions<T>['fromPart'], ...tracking }: FormOptions<T>,
  name = getCurrentInstance()!.type.__name ?? 'form',
) {
  const left = keepWithScreen(name, () => edits.toStore()) as Stored<T> | undefined
  const form = track(source, tracking, left)
  let tried = left?.$tried
  const restored = ref(left !== undefined)
  const withoutSecrets = (sent: unknown): unknown =>
    JSON.parse(JSON.stringify(sent, (field, value: unknown) => (tracking.secret?.includes(field as keyof T) && value ? hidden : value)))

  const edits = {
    ...knownFrom(fromPart, form),
    fill: (values: Partial<T>) => void form.fill(values),
    replace(values: Partial<T>) {
      form.replace(values)
      // It was emptied for something else.
      if (!form.isTouched()) tried = undefined
    },
    sent: form.sent,
    saved() {
      tried = undefined
      form.saved()
      keepNow()
    },
    get tried() {
      return tried
    },
    set tried(now) {
      tried = now
      // From here on the app may end before the answer is there.
      keepNow()
    },
    isTouched: form.isTouched,
    mayClose: async () => !form.isTouched() || askToLeave(),
    get restored() {
      return restored.value
    },
    toStore(): Stored<T> | undefined {
      const stored = form.toStore()
      return tried === undefined ? stored : ({ ...stored, $tried: withoutSecrets(tried) } as Stored<T>)
    },
    restore(stored: Stored<T>) {
      tried = stored.$tried
      form.restore(stored)
      restored.value = true
    },
  }
  return edits
}

export const askToLeave = () => confirm({ text: '填写的内容尚未保存，确定离开吗？', ok: '离开', cancel: '继续填写' })

/** The screen isn't left without a question while there is unsaved input. */
export const askIfUnsaved = (isUnsaved: () => boolean): void => guardLeaving(isUnsaved, askToLeave)

/**
 * For a form that keeps no draft: loads overwrite nothing that was edited, and unsaved input isn't left without a question. `submit`
 * `saves` it. The form may be a ref that a load gives its object; several refs are one form, too:
 * `useEdits(reactive({ photos, remark }))`. Forms of one kind that don't always appear in the same order have a `name` each.
 */
export function useEdits<T extends object>(source: T | Ref<T | undefined>, options: FormOptions<T> = {}, name?: string): Edits<T> {
  const edits = openForm(source, options, name)
  askIfUnsaved(edits.isTouched)
  return edits
}
