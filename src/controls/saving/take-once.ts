import { unlessRefused } from './endings'
import { isSameCall } from './same-call'
import { sendTried, type Form } from './send-once'

/**
 * For a step that a record takes once, such as being claimed, signed or finished. After a try without an answer, `isTaken` reads the
 * record before the next one: where this user has taken the step by then, it is done. What a screen fills in for the step is its `form`,
 * which knows of the try also after the app was ended.
 */
export function takeOnce<Args extends unknown[], Answer>(
  take: (...args: Args) => Promise<Answer>,
  isTaken: (...args: Args) => Promise<boolean>,
  form: Form = {},
): (...args: Args) => Promise<Answer | undefined> {
  return async (...args) => {
    /** The calls without an answer, of which others may end while this one is on its way. */
    const tried = () => (form.tried ?? []) as Args[]
    const others = () => tried().filter((one) => !isSameCall(one, args))
    const open = () => (others().length ? others() : undefined)
    if (others().length < tried().length && (await isTaken(...args).catch(unlessRefused))) return void (form.tried = open())
    return sendTried(form, [...others(), args], () => take(...args), open)
  }
}
