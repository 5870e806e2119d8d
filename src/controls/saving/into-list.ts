import { isUnanswered } from '@/api'
import { yesOrNo } from '@/runtime/questions'
import { report } from '@/runtime/report'
import type { Value } from '@/runtime/text/values'
import { failUnsent, putOff } from './endings'
import { markOf } from './same-call'

interface Failed<Item> {
  item: Item
  error: unknown
}

/** Photos without an answer, what the list held before them, and how many others it has taken since. */
export interface LostPhotos {
  marks: unknown[]
  before: Value[]
  others: number
}
export const noneLost = (): LostPhotos => ({ marks: [], before: [], others: 0 })

/**
 * For photos that go straight into a record's list, where a second try would add them twice. `ids` answers what the list holds. When it
 * has grown by those that got no answer, only the user can tell whether it was by them. Who keeps `lost` with his photos is asked after a
 * restart of the app, too.
 */
export function intoList<Item>(ids: () => Promise<Value[]>, lost = noneLost()) {
  const list = {
    /** Which of these the list doesn't have yet. Fails where it can't be read, or the question is put aside: then nothing is to go out. */
    async missing(photos: Item[]): Promise<Item[]> {
      const now = await ids().catch(failUnsent)
      if (!lost.marks.length) Object.assign(lost, noneLost(), { before: now })
      const again = photos.filter((photo) => lost.marks.includes(markOf(photo)))
      const more = now.filter((id) => !lost.before.includes(id)).length - lost.others
      // Where some are missing for certain, all go out: one that is there twice can be deleted.
      const mayBeThere = again.length > 0 && more >= lost.marks.length
      const text = `上次有${again.length}张图片没有收到回复，之后列表里多了${more}张。这次的还要上传吗？`
      const goes = !mayBeThere || (await yesOrNo({ text, ok: '继续上传', cancel: '已经有了' }))
      if (goes === undefined) throw putOff('图片尚未上传')
      lost.marks = lost.marks.filter((mark) => !again.some((photo) => markOf(photo) === mark))
      if (goes) return photos
      lost.others += again.length
      return photos.filter((photo) => !again.includes(photo))
    },

    async send<Answer>(photo: Item, transfer: (photo: Item) => Promise<Answer>): Promise<Answer> {
      try {
        const answer = await transfer(photo)
        lost.others++
        return answer
      } catch (error) {
        if (isUnanswered(error)) lost.marks.push(markOf(photo))
        throw error
      }
    },

    /** Sends those that are missing side by side. Answers those that have failed. */
    async sendAll(photos: Item[], transfer: (photo: Item) => Promise<unknown>): Promise<Failed<Item>[]> {
      const failed: Failed<Item>[] = []
      const note = (item: Item) => (error: unknown) => {
        report(error)
        failed.push({ item, error })
      }
      try {
        await Promise.all((await list.missing(photos)).map((photo) => list.send(photo, transfer).catch(note(photo))))
      } catch (error) {
        photos.forEach((photo) => note(photo)(error))
      }
      return failed
    },
  }
  return list
}
