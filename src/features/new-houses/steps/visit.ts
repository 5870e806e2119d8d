import { reactive } from 'vue'
import { api, isServerRefusal, isUnanswered, Refusal } from '@/api'
import { evidenceTypes, newsTypes } from '@/api/codes/new-houses'
import { allUploaded, storedFiles, type Tile } from '@/controls/media/tiles'
import { isNotSent } from '@/controls/saving/endings'
import { sendOnce } from '@/controls/saving/send-once'
import { submit } from '@/controls/saving/submit'
import { keepWithScreen } from '@/runtime/navigation/keeping'
import { report as log } from '@/runtime/report'
import { linkPhotos } from '../reports/evidence'

/** What a visit needs besides the step itself: its sheets, its watermark photo, and what the agent says of it. */
export function useVisit(reportId: number, newHouseId: string) {
  const visit = reactive({ sheets: [] as Tile[], watermark: [] as Tile[], comment: '' })

  let watermarkLinked = false
  async function setWatermark(tiles: Tile[]) {
    watermarkLinked = false
    await linkPhotos(reportId, evidenceTypes.watermark, tiles)
    watermarkLinked = tiles.length > 0
  }

  /** What became of the comment. It was posted before the step, which may have to be tried again after a restart of the app. */
  const news: { last?: string; posted?: string; tried?: unknown } = keepWithScreen('comment', () => news) ?? {}
  const sendComment = sendOnce(
    (comment: string) => ({ newHouseId, comment, fileId: '', reportId, type: newsTypes.visit }),
    api.saveNewHouseComment,
    {
      form: news,
      // The newest come first.
      list: async ({ type }) => ({
        all: (await api.getNewHouseCommentList({ index: 1, pageSize: 20, newHouseId, type })).data?.list ?? [],
      }),
      by: ({ employeeName }) => employeeName,
      name: ({ updateTime, comment }) => `${updateTime} ${comment}`,
      is: (one, { comment }) => one.comment === comment,
    },
  )
  async function postComment() {
    const comment = visit.comment.trim()
    if (!comment || comment === news.posted) return
    // Another text is another comment, whatever became of the one before.
    if (comment !== news.last) Object.assign(news, { last: comment, tried: undefined })
    await sendComment(comment)
    news.posted = comment
  }

  /** Takes the step once both kinds of photo are linked. A step that the server refuses needs a new watermark photo. */
  async function confirmWith(step: () => Promise<unknown>): Promise<void> {
    // One that the server refuses doesn't hold the visit up; one that may be missing would be lost with it.
    await postComment().catch((error: unknown) => {
      if (!(error instanceof Refusal) || isUnanswered(error) || isNotSent(error)) throw error
      log(error)
    })
    await linkPhotos(reportId, evidenceTypes.visitSheet, visit.sheets)
    if (!watermarkLinked) await setWatermark(visit.watermark)
    try {
      await step()
    } catch (error) {
      if (!isServerRefusal(error)) throw error
      visit.watermark = []
      await setWatermark([]).catch(log)
      throw new Refusal(`${error.message}（水印照片已移除，请重新上传）`, error.code, error.reply)
    }
  }

  return {
    visit,
    confirmWith,
    rules: () => [
      allUploaded(visit.sheets, visit.watermark),
      (storedFiles(visit.sheets).length > 0 && storedFiles(visit.watermark).length > 0) || '请上传完整图片',
    ],
    linkWatermark: submit((tile: Tile) => setWatermark([tile]), { done: '上传成功', failed: '上传失败' }),
    unlinkWatermark: submit(() => setWatermark([]), { done: '已删除' }),
  }
}
