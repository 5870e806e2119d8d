import { isUnanswered } from '@/api'
import { report } from '@/runtime/report'

interface Failed<Item> {
  item: Item
  error: unknown
}

/**
 * Sends files that go straight into a record's list, where a second try would add them twice. Those that got no answer have arrived
 * when the list has grown by them: they aren't sent again, and don't count as failed. Answers those that have failed.
 */
export function intoList<Item>(count: () => Promise<number>) {
  /** Files without an answer, and how many the list holds with them. */
  let unsure: { items: Item[]; total: number } | undefined
  const haveArrived = async () => unsure !== undefined && (await count()) >= unsure.total

  return async (items: Item[], send: (item: Item) => Promise<unknown>): Promise<Failed<Item>[]> => {
    const known = (await haveArrived()) ? unsure!.items : []
    unsure = undefined
    const going = items.filter((item) => !known.includes(item))
    const before = await count()
    const failed: Failed<Item>[] = []
    await Promise.all(
      going.map((item) =>
        send(item).catch((error: unknown) => {
          report(error)
          failed.push({ item, error })
        }),
      ),
    )
    const lost = failed.filter(({ error }) => isUnanswered(error))
    if (!lost.length) return failed
    unsure = { items: lost.map(({ item }) => item), total: before + going.length - (failed.length - lost.length) }
    if (!(await haveArrived().catch(() => false))) return failed
    unsure = undefined
    return failed.filter((one) => !lost.includes(one))
  }
}
