import { messageOf } from '@/api'
import { check } from '@/controls/forms/check'
import type { Loaded } from '@/controls/lists/load'

/**
 * Nobody agrees to what he hasn't seen: the last question before a confirmation goes to the server, and what somebody else
 * has changed meanwhile comes into sight in place of being confirmed. `shown` gives what the screen shows of the parts, the
 * same in whichever order the server tells it.
 */
export async function isStillAsSeen(what: string, shown: () => unknown, ...parts: Loaded<unknown>[]): Promise<boolean> {
  const text = () => JSON.stringify(shown())
  const seen = text()
  await Promise.all(parts.map((part) => part.reload()))
  const unsure = parts.find(({ data, error }) => data !== undefined && error)
  return check(!unsure || messageOf(unsure.error), text() === seen || `${what}刚被他人修改，请核对后再确认`)
}
