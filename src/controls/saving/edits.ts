import type { Ref } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { confirm, tell } from '@/runtime/questions'
import { isGiven, type Value } from '@/runtime/text/values'
import { askWhichStays } from './clash'
import { notSent } from './endings'
import { track, type Rows, type Tracked } from './track'

/** What `submit` knows of the form that it `saves`. */
export interface SavedForm {
  /**
   * Asks what the server knows of the form by now, and puts in what is new; where both have changed the same, the user says what
   * stays. Answers whether something was new, and nothing where the form isn't to be sent as it is.
   */
  renew: () => Promise<boolean | undefined>
  /** The form goes out as it is now. */
  sent: () => void
  /** What went out is stored: only what was typed since then counts as edited. */
  saved: () => void
  /** What `sendOnce` has sent without an answer. A draft stores it. */
  tried?: unknown
}

export interface Edits<T> extends SavedForm {
  /** Asks for what the server knows of the form when it opens, or later: whatever was edited here stays. */
  load: () => Promise<Partial<T>>
  /** Puts in what is known from elsewhere. That is no input, and leaves alone what the user has edited. */
  fill: (values: Partial<T>) => void
  /** The same for what belongs to something else by now, such as another house: what was edited there goes, too. */
  replace: (values: Partial<T>) => void
  /** For a form that closes by itself, such as a sheet: nothing would be lost, or the user says so. */
  mayClose: () => Promise<boolean>
}

type Known<T> = Partial<T> & { id?: Value }

export interface FormOptions<T> {
  /** Fields that are no input, such as the step that is shown. */
  omit?: (keyof T)[]
  /**
   * What the server knows of the form. It is asked when the form opens, by `load`, and again before it is saved. Where it picks one of
   * several records, it answers that one's `id`, and is handed it from then on; "" where there was none.
   */
  from?: (id: Value) => Promise<Known<T> | undefined>
  /** What the rows of a list are known by, where they have no `id`. Without a name nothing is matched: the list is one value. */
  rows?: Rows<T>
}

/** Asks `from`, and puts into a tracked form what it answers. */
export function knownFrom<T extends object>(from: FormOptions<T>['from'], form: Tracked<T>) {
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
      const known = await ask().catch((error: unknown) => {
        throw notSent(error)
      })
      if (!known && isGiven(first)) return void (await tell('这条资料已被他人删除，请返回后重新打开'))
      const { isNews, clashes } = form.fill(known ?? {})
      if (!clashes.length) return isNews
      const stays = await askWhichStays(form, clashes)
      if (stays) form.settle(clashes, stays)
      return stays === 'mine' || undefined
    },
  }
}

export const askToLeave = () => confirm({ text: '填写的内容尚未保存，确定离开吗？', ok: '离开', cancel: '继续填写' })

/** The screen isn't left without a question while there is unsaved input. */
export const askIfUnsaved = (isUnsaved: () => boolean): void => guardLeaving(isUnsaved, askToLeave)

/**
 * For a form that keeps no draft: loads overwrite nothing that was edited, and unsaved input isn't left without a question. `submit`
 * `saves` it. The form may be a ref that a load gives its object; several refs are one form, too:
 * `useEdits(reactive({ photos, remark }))`.
 */
export function useEdits<T extends object>(source: T | Ref<T | undefined>, { omit, from, rows }: FormOptions<T> = {}): Edits<T> {
  const form = track(source, { omit, rows })
  askIfUnsaved(form.isTouched)
  return {
    ...knownFrom(from, form),
    fill: (values) => void form.fill(values),
    replace: form.replace,
    sent: form.sent,
    saved: form.saved,
    mayClose: async () => !form.isTouched() || askToLeave(),
  }
}
