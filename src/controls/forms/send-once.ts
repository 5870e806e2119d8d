import { isUnanswered } from '@/api'
import type { PageReply } from '@/controls/lists/load'
import { agencyNow } from '@/runtime/text/agency-time'
import { momentText, type Value } from '@/runtime/text/values'

interface Trace<Body, Row> {
  /** Where the record would stand. */
  list: (body: Body) => Promise<{ data: PageReply<Row> }>
  /** Whether a row can be what was sent, by all that it tells: the like of it may have been written just before. */
  is: (row: Row, body: Body) => boolean
  /** When a row was written, where the like of it may stand there from before. */
  writtenAt?: (row: Row) => Value
}

/** By how much the clocks of phone and server may differ. */
const tolerance = 2 * 60_000

/**
 * For what must not be there twice, such as a follow-up. A try that got no answer may have arrived: before the same goes out once
 * more the list is asked, and a record that stands there counts as the answer.
 */
export function sendOnce<Args extends unknown[], Body, Answer, Row>(
  write: (...args: Args) => Body,
  send: (body: Body) => Promise<Answer>,
  { list, is, writtenAt }: Trace<Body, Row>,
): (...args: Args) => Promise<Answer | Row> {
  let unsure: { text: string; since: string } | undefined
  /** When the same got its answer: a second order of the same goods is another one. */
  const answered: { text: string; at: string }[] = []

  async function find(body: Body, { text, since }: { text: string; since: string }) {
    try {
      const { data } = await list(body)
      const rows = Array.isArray(data) ? data : (data?.list ?? [])
      if (!writtenAt) return rows.find((row) => is(row, body))
      const found = rows.filter((row) => is(row, body) && momentText(writtenAt(row)) >= since)
      return found[answered.filter((one) => one.text === text && one.at >= since).length]
    } catch (error) {
      if (isUnanswered(error)) throw error
      return undefined
    }
  }

  return async (...args) => {
    const body = write(...args)
    const text = JSON.stringify(body)
    const before = unsure?.text === text ? unsure : undefined
    const began = momentText(new Date(agencyNow().getTime() - tolerance))
    try {
      const answer = (before && (await find(body, before))) || (await send(body))
      unsure = undefined
      answered.push({ text, at: momentText(agencyNow()) })
      return answer
    } catch (error) {
      if (isUnanswered(error)) unsure = before ?? { text, since: began }
      throw error
    }
  }
}

/**
 * For a record that can be there only once, such as the listing of a room, whatever is changed in its form before the next try. After
 * one that got no answer it is looked for, and `enter` is handed what was found.
 */
export function enterOnce<Body, Found>(find: (body: Body) => Promise<Found | undefined>) {
  let unsure = false
  return async <Answer>(body: Body, enter: (found: Found | undefined) => Promise<Answer>): Promise<Answer> => {
    try {
      return await enter(unsure ? await find(body) : undefined)
    } catch (error) {
      unsure ||= isUnanswered(error)
      throw error
    }
  }
}
