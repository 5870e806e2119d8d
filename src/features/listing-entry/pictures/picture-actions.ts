import { api, isUnanswered } from '@/api'
import { upload } from '@/api/uploads'
import { intoList, noneLost } from '@/controls/saving/into-list'
import { because, submit, writeFailure } from '@/controls/saving/submit'
import { changed } from '@/runtime/changes'
import { keptRef } from '@/runtime/navigation/keeping'
import type { Confirmation } from '@/runtime/questions/ConfirmBox.vue'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import type { Value } from '@/runtime/text/values'

export const pictureCategories = ['客厅', '卧室', '卫生间', '厨房', '阳台', '书房', '餐厅', '户型图', '其他']

/** A picture of a listing, as `getHouseImage` lists it. */
export interface HousePicture {
  id: number
  photoUrl: string | null
  /** Its category; "封面图" for the cover. */
  subCategoryCnName: string | null
}

/** Sends files side by side into the pictures of a listing, behind a mask. Answers those that it did not get, each with the reason. */
export function sendingPictures(houseId: Value) {
  const lost = keptRef('lostPhotos', noneLost())
  const list = intoList<File>(async () => (await api.getHouseImage({ houseId })).data?.map(({ id }) => id) ?? [], lost.value)
  return (path: string, files: File[], type: string, busy: string) =>
    list.sendAll(files, (file) => upload(path, file, { form: { houseId, type } })).finally(mask(busy, { holds: true }))
}

/**
 * What can be done to the pictures of a listing. Each action tells how it went and says `changed('listings')`, on which
 * the screen loads its pictures again.
 */
export function pictureActions(houseId: Value, { beforeRemove = '确认删除此图片吗' }: { beforeRemove?: string | Confirmation } = {}) {
  const sendPictures = sendingPictures(houseId)
  const change = { busy: '请稍等...', done: '操作成功', otherwise: '操作失败！', changes: 'listings' } as const
  return {
    /** Answers the photos that were not stored. */
    async upload(photos: File[], type: string): Promise<File[]> {
      if (!photos.length) return []
      const refused = await sendPictures('second/houseResource/uploadHouseImage', photos, type, '正在处理')
      toast(refused[0] ? writeFailure(refused[0].error, '操作失败！') : '操作成功！')
      if (refused.length < photos.length || refused.some(({ error }) => isUnanswered(error))) changed('listings')
      return refused.map(({ item }) => item)
    },

    makeCover: submit(({ photoUrl }: HousePicture) => api.updateHouseImage({ houseId, url: photoUrl }), change),

    changeCategory: submit(({ id }: HousePicture, type: string) => api.updateHouseImageType({ houseId, type, fileId: id }), change),

    remove: submit(({ id }: HousePicture) => api.deleteServerPhotoFile({ fileId: id }), {
      ...change,
      confirm: beforeRemove,
      done: '删除成功',
      failed: because('删除失败'),
    }),
  }
}
