import { isUnanswered } from '@/api'
import { notSent } from './endings'
import { isSameCall } from './same-call'

/**
 * For a step that a record takes once, such as being claimed, signed or finished. After a try without an answer, `isTaken` reads the
 * record before the next one: where this user has taken the step by then, it is done. What a screen fills in for the step is its `form`,
 * which knows of the try also after the app was ended.
 */
export function takeOnce<Args extends unknown[], Answer>(
  take: (...args: Args) => Promise<Answer>,
  isTaken: (...args: Args) => Promise<boolean>,
  form: { tried?: unknown } = {},
): (...args: Args) => Promise<Answer | undefined> {
  /** The calls without an answer. */
  const tried = () => (form.tried ?? []) as Args[]
  function forget(args: Args): void {
    const others = tried().filter((one) => !isSameCall(one, args))
    form.tried = others.length ? others : undefined
  }

  async function look(...args: Args): Promise<boolean> {
    try {
      return await isTaken(...args)
    } catch (error) {
      if (isUnanswered(error)) throw notSent(error)
      return false
    }
  }

  return async (...args) => {
    if (tried().some((one) => isSameCall(one, args))) {
      const isDone = await look(...args)
      forget(args)
      if (isDone) return undefined
    }
    form.tried = [...tried(), args]
    try {
      const answer = await take(...args)
      forget(args)
      return answer
    } catch (error) {
      if (!isUnanswered(error)) forget(args)
      throw error
    }
  }
}
