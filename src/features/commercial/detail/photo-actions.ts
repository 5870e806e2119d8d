/*
 * Pairs each label of the photo menu with its action on the photo's address; saving and collecting
 * run through submit with texts of their own, while sharing is called directly.
 */
import { request } from '@/api'
import { submit } from '@/controls/saving/submit'
import { saveToAlbum } from '@/runtime/media/album'
import { shareFile } from '@/runtime/phone/share'
import type { PictureActions } from '@/runtime/questions'

/** What a long press on a large photo offers. */
export const photoActions: PictureActions = {
  发送给朋友: (address) => shareFile(address),
  保存图片: submit((address: string) => saveToAlbum(address), { busy: '保存中', done: '保存成功', failed: '保存失败' }),
  收藏: submit((address: string) => request.addEmoji({ url: address }), { busy: '', done: '已收藏到微聊的表情' }),
}
