import { messageOf } from '@/api'
import { check } from '@/controls/forms/check'
import type { Loaded } from '@/controls/lists/load'

/** That a colleague has confirmed his own share changes nothing of it. */
const withoutAnswers = (name: string, value: unknown) => (name === 'confirmFlag' ? undefined : value)

/**
 * Nobody agrees to what he hasn't seen: the last question before a confirmation goes to the server, and what somebody else
 * has changed meanwhile comes into sight in place of being confirmed.
 */
export async function isStillAsSeen(what: string, ...parts: Loaded<unknown>[]): Promise<boolean> {
  const shown = () =>
    JSON.stringify(
      parts.map(({ data }) => data),
      withoutAnswers,
    )
  const seen = shown()
  await Promise.all(parts.map((part) => part.reload()))
  const unsure = parts.find(({ data, error }) => data !== undefined && error)
  return check(!unsure || messageOf(unsure.error), shown() === seen || `${what}刚被他人修改，请核对后再确认`)
}
