import { isUnanswered, mayHaveArrived, messageOf, Refusal } from '@/api'

/** How a save ends that isn't stored: it was refused, it never went out, or nobody knows. */

/** What to say when nobody knows. */
export const unsure = '没有收到回复，可能已经成功，请查看后再试'

const unsent = -1
/** Ends a save before anything was written: without an answer nothing has arrived, and that is certain. */
export function failUnsent(error: unknown = new Refusal('', 0)): never {
  throw isUnanswered(error) ? new Refusal('没有网络，尚未提交', unsent) : error
}
/** The same, unless the server has refused to show what is there by now: then nothing is known of it. */
export const unlessRefused = (error: unknown): undefined => (isUnanswered(error) ? failUnsent(error) : undefined)
/** A question that comes before was put aside. */
export const putOff = (text: string) => new Refusal(text, unsent)
export const isNotSent = (error: unknown): boolean => error instanceof Refusal && error.code === unsent

/** "删除失败：该房号已有房源", "删除失败：请检查网络": a fixed text, and the reason where there is one. */
export const because = (text: string) => (error: unknown) => {
  const reason = messageOf(error, isUnanswered(error) ? '请检查网络' : '')
  return reason ? `${text.replace(/[!！]$|[,，]请.*$/, '')}：${reason}` : text
}

/** What to say of a write that failed. */
export const writeFailure = (error: unknown, otherwise?: string): string =>
  mayHaveArrived(error) ? unsure : messageOf(error, because(otherwise ?? messageOf(error))(error))

/** The user has answered a question with a no: nothing was sent, and there is nothing to tell. */
export class Withdrawn extends Error {}
