import { isUnanswered } from '@/api'
import { notSent } from './endings'
import { isSameCall } from './same-call'

/**
 * For a step that a record takes once, such as being claimed, signed or finished. After a try without an answer, `isTaken` reads the
 * record before the next one: where this user has taken the step by then, it is done.
 */
export function takeOnce<Args extends unknown[], Answer>(
  take: (...args: Args) => Promise<Answer>,
  isTaken: (...args: Args) => Promise<boolean>,
): (...args: Args) => Promise<Answer | undefined> {
  let unanswered: Args[] = []

  async function look(...args: Args): Promise<boolean> {
    try {
      return await isTaken(...args)
    } catch (error) {
      if (isUnanswered(error)) throw notSent(error)
      return false
    }
  }

  return async (...args) => {
    if (unanswered.some((one) => isSameCall(one, args))) {
      const isDone = await look(...args)
      unanswered = unanswered.filter((one) => !isSameCall(one, args))
      if (isDone) return undefined
    }
    try {
      return await take(...args)
    } catch (error) {
      if (isUnanswered(error)) unanswered.push(args)
      throw error
    }
  }
}
