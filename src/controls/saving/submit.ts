import { shallowRef } from 'vue'
import { isServerRefusal, mayHaveArrived } from '@/api'
import { refreshed, type Topic } from '@/runtime/changes'
import { back } from '@/runtime/navigation/back'
import { topScreen } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { isHeldBack, mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import type { SavedForm } from './edits'
import { failUnsent, isNotSent, Withdrawn, writeFailure } from './endings'
import { allFit } from './fitting'
import { lockFields } from './lock'
import { isSameCall } from './same-call'
import { untilShown } from './until-shown'

export { because, unsure, writeFailure } from './endings'

export interface Submission<T, A extends unknown[] = []> {
  /** Runs first, without a mask; false sends nothing. `check(…)` belongs here. */
  check?: () => boolean | Promise<boolean>
  /** Asks before sending; of what can't be undone, with its name or number: `({ name }) => `确定删除${name}吗？`` */
  confirm?: string | Confirmation | ((...args: A) => string | Confirmation)
  /**
   * The forms that it sends, of `useEdits` or `useDraft`; a function, where another piece holds them. They are loaded once more before,
   * so that what a colleague has written meanwhile stays, can't be changed while it runs, and count as stored after. All others on the
   * screen keep their unsaved input.
   */
  saves?: SavedForm | SavedForm[] | (() => SavedForm | undefined)
  /** Text of the mask while the request runs; with "" there is one only for whoever taps again. */
  busy?: string
  /** It brings something into the form, such as a photo: nothing else is sent from the screen before it has ended. */
  holds?: boolean
  /** What to say when it worked. */
  done?: string | ((result: T) => string)
  /** What to say when it failed, in place of the server's message; `because(text)` says both. */
  failed?: string | ((error: unknown) => string)
  /** What to say when it failed and the server gave no message. */
  otherwise?: string
  /** For how many milliseconds a failure is shown, where it takes long to read. */
  failedFor?: number
  /** How many screens to go back when it worked. */
  back?: number
  /** Handed to the screen that comes up. */
  result?: unknown
  /**
   * What was written: screens that are open and show it refresh. So they do after a failure, for the request may have arrived
   * all the same, or a colleague may have been first.
   */
  changes?: Topic | Topic[]
  /** Loads anew what the screen itself shows of it, in the same cases. */
  reloads?: () => unknown
  /** Runs when it worked, after the message. */
  then?: (result: T) => unknown
  /** Leads on from the screen when it worked. Whoever left it meanwhile stays where he is. */
  next?: (result: T) => unknown
}

export interface Submit<A extends unknown[]> {
  (...args: A): Promise<boolean>
  /** While the request runs. */
  readonly busy: boolean
}

/** How long a message can be read before the screen goes. */
const readable = 800

/**
 * Makes the handler of a button that sends something. However often it is tapped, one request goes out; a failure is
 * shown and leaves the screen as it was. The answer says whether it worked.
 */
export function submit<T, A extends unknown[] = []>(send: (...args: A) => Promise<T>, options: Submission<T, A> = {}): Submit<A> {
  const running = shallowRef(false)
  const { busy = '提交中', next, back: steps } = options
  const outdated = untilShown<A>()
  /** With what it was last sent without an answer. */
  let unanswered: A | undefined

  /** What runs, as its mask says it. Whoever got out from under that sees it again when he taps. */
  let doing = ''
  let uncover = () => {}
  function cover() {
    uncover()
    if (doing) uncover = mask(doing, options)
  }
  function end() {
    uncover()
    doing = ''
  }

  async function agrees(args: A): Promise<boolean> {
    const question = typeof options.confirm === 'function' ? options.confirm(...args) : options.confirm
    return !question || confirm(question)
  }
  /** Brings the forms up to date. Whether they are to be sent like that. */
  async function renew(forms: SavedForm[]): Promise<boolean> {
    const news = []
    for (const form of forms) news.push(await form.renew())
    if (news.includes(undefined)) return false
    return !news.includes(true) || (allFit() && (await (options.check?.() ?? true)))
  }
  async function refresh(stored?: A) {
    const shown = refreshed(...[options.changes ?? []].flat())
    if (stored) outdated.add(stored, shown)
    try {
      await options.reloads?.()
    } catch (error) {
      report(error)
    }
  }
  function failure(error: unknown): string {
    if (mayHaveArrived(error) || isNotSent(error) || !options.failed) return writeFailure(error, options.otherwise)
    return typeof options.failed === 'function' ? options.failed(error) : options.failed
  }

  const run = async (...args: A): Promise<boolean> => {
    if (running.value) {
      cover()
      return false
    }
    if (isHeldBack() || outdated.covers(args)) return false
    running.value = true
    const screen = topScreen.value
    let unlock = () => {}
    let forms: SavedForm[] = []
    try {
      forms = [typeof options.saves === 'function' ? (options.saves() ?? []) : (options.saves ?? [])].flat()
      if (forms.length && !allFit()) return false
      if (options.check && !(await options.check())) return false
      if (!forms.length && !(await agrees(args))) return false
      if (navigator.onLine === false && (options.saves || options.changes)) failUnsent()
      doing = busy || '请稍等...'
      if (busy) cover()
      if (options.saves) unlock = lockFields(cover)
      // The question may be about what a colleague has just written.
      if (forms.length && !((await renew(forms)) && (await agrees(args)))) return false
      const sending = send(...args)
      // What it has tidied up in the form has gone out like that.
      for (const form of forms) form.sent()
      const result = await sending
      for (const form of forms) form.saved()
      unanswered = undefined
      end()
      if (options.done) toast(typeof options.done === 'function' ? options.done(result) : options.done, undefined, true)
      doing = '加载中'
      const refreshing = refresh(args)
      await options.then?.(result)
      // What is filled in while it loads anew belongs to the next.
      if (!next && !steps) unlock()
      await refreshing
      end()
      if (!next && !steps) return true
      if (options.done) await new Promise((resolve) => setTimeout(resolve, readable))
      if (topScreen.value !== screen) return true
      if (steps) back(steps, options.result, { done: true })
      await next?.(result)
      return true
    } catch (error) {
      end()
      if (error instanceof Withdrawn) return false
      report(error)
      void refresh()
      // After a restart of the app only the form knows of the first.
      const isSecondTry = (unanswered && isSameCall(unanswered, args)) || forms.some(({ tried }) => tried !== undefined)
      const text = failure(error) + (isSecondTry && isServerRefusal(error) ? '\n上次提交可能已经成功，请查看' : '')
      toast(text, options.failedFor, true)
      if (mayHaveArrived(error)) unanswered = args
      return false
    } finally {
      end()
      unlock()
      running.value = false
    }
  }

  return Object.defineProperty(run, 'busy', { get: () => running.value }) as unknown as Submit<A>
}
