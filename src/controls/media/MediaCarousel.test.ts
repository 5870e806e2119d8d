/*
 * Takes the carousel of the gallery's DetailScreen example through taps on a started phone and
 * looks at what the user then sees. Saving to the album is replaced by a mock for the whole file,
 * so a test decides whether it succeeds. Both tests begin once the counter reads 1/5.
 */
import { expect, test, vi } from 'vitest'
import * as album from '@/runtime/media/album'
import { notices } from '@/runtime/questions/notices'
import { startPhone } from '../../../test/phone'
import { playVideo } from './video'

const saveToAlbum = vi.spyOn(album, 'saveToAlbum').mockResolvedValue()

async function carousel() {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'DetailScreen' })
  await phone.sees('1/5')
  return phone
}

test('a tag leads to the first of its kind, and a photo is shown large among the photos alone', async () => {
  const phone = await carousel()
  await phone.tap('图片')
  await phone.sees('3/5')
  expect(document.querySelector('.kinds [aria-pressed=true]')!.textContent).toBe('图片')
  await phone.tapOn('.van-swipe-item:nth-child(4) .slide')
  // The photos alone are 3, 4 and 5. The tapped fourth slide is the second of them, and positions
  // count from 0, hence 1.
  expect(notices.questions[0]!.props).toMatchObject({
    images: [3, 4, 5].map((id) => expect.stringContaining(`/${id}.png`)),
    startPosition: 1,
  })
})

test('a video is saved, says when that fails, and ends with the back key or another screen', async () => {
  const phone = await carousel()
  await phone.tap('播放视频')
  // Holds for one call; the second tap on save gets the resolved default again and succeeds.
  saveToAlbum.mockRejectedValueOnce(new Error('full'))
  await phone.tap('保存视频')
  await phone.sees('保存失败')
  await phone.misses('开始下载视频')
  await phone.tap('保存视频')
  await phone.sees('视频已保存到相册')
  expect(saveToAlbum).toHaveBeenLastCalledWith(expect.stringContaining('room.mp4'), 'video')

  phone.back()
  await phone.until(() => !phone.shows('video'), 'the player is gone')
  await phone.tap('播放视频')
  await phone.until(() => phone.shows('video'), 'it plays again')
  phone.open('gallery')
  await phone.until(() => !phone.shows('video'), 'the player is gone')

  await playVideo(null)
  await phone.sees('暂无视频信息！')
})
