import { isUnanswered } from '@/api'
import { notSent, putOff } from '@/controls/saving/endings'
import { yesOrNo } from '@/runtime/questions'
import { report } from '@/runtime/report'
import type { Value } from '@/runtime/text/values'

interface Failed<Item> {
  item: Item
  error: unknown
}

/**
 * Sends files that go straight into a record's list, where a second try would add them twice. `ids` answers what the list holds. When
 * it has grown since some got no answer, only the user can tell whether it was by them. Answers those that have failed.
 */
export function intoList<Item>(ids: () => Promise<Value[]>) {
  /** Files without an answer, what the list held before them, and how many others it has taken since. */
  let lost: { items: Item[]; before: Value[]; others: number } | undefined

  /** Which of these the list doesn't have yet; nothing, where the question was put aside. */
  async function missing(items: Item[], now: Value[]): Promise<Item[] | undefined> {
    // What was picked anew may be the same photo.
    const again = lost?.items.filter((item) => items.includes(item) || item instanceof File) ?? []
    if (!lost || !again.length) return items
    const { before, others } = lost
    const more = now.filter((id) => !before.includes(id)).length - others
    const text = `上次有${again.length}张图片没有收到回复，之后列表里多了${more}张。这次的还要上传吗？`
    const goes = more <= 0 || (await yesOrNo({ text, ok: '继续上传', cancel: '已经有了' }))
    if (goes === undefined) return undefined
    const left = lost.items.filter((item) => !again.includes(item))
    lost = left.length ? { ...lost, items: left, others: others + (goes ? 0 : again.length) } : undefined
    if (goes) return items
    return items.some((item) => again.includes(item)) ? items.filter((item) => !again.includes(item)) : []
  }

  return async (items: Item[], send: (item: Item) => Promise<unknown>): Promise<Failed<Item>[]> => {
    let before: Value[]
    try {
      before = await ids()
    } catch (error) {
      return items.map((item) => ({ item, error: notSent(error) }))
    }
    const going = await missing(items, before)
    if (!going) return items.map((item) => ({ item, error: putOff('图片尚未上传') }))
    const failed: Failed<Item>[] = []
    await Promise.all(
      going.map((item) =>
        send(item).catch((error: unknown) => {
          report(error)
          failed.push({ item, error })
        }),
      ),
    )
    const unanswered = failed.filter(({ error }) => isUnanswered(error)).map(({ item }) => item)
    const taken = going.length - failed.length
    if (lost) lost = { ...lost, items: [...lost.items, ...unanswered], others: lost.others + taken }
    else if (unanswered.length) lost = { items: unanswered, before, others: taken }
    return failed
  }
}
