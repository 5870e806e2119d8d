/*
 * Opens the poster page on the test phone and checks its placeholders and when a long press saves.
 * Album and snapshot are mocked, so nothing is really captured or stored.
 */
import { expect, test, vi } from 'vitest'
import * as album from '@/runtime/media/album'
import * as snapshot from '@/runtime/media/snapshot'
import { startPhone } from '../../../../test/phone'

const saveToAlbum = vi.spyOn(album, 'saveToAlbum').mockResolvedValue()
vi.spyOn(snapshot, 'takeSnapshot').mockResolvedValue(new File([], 'poster.jpeg'))

const pictures = (which = 'img') => [...document.querySelectorAll(`.agency-poster ${which}`)]
const longPress = () => {
  for (const type of ['pointerdown', 'contextmenu', 'pointerup']) document.querySelector('.poster-stage')!.dispatchEvent(new Event(type))
}

test('a missing or failed photo takes the placeholder, and the poster is saved only once it is drawn', async () => {
  const phone = await startPhone({ as: '1005' })
  // Of these five entries the first four are used: the empty second one takes the placeholder and
  // `/5.png` never shows.
  phone.open('posterCard', { estateName: '春熙阁', photoUrl: '/1.png,,/3.png,/4.png,/5.png' })
  await phone.sees('春熙阁')
  pictures('.photo')[2]!.dispatchEvent(new Event('error'))
  await phone.settle()
  const placeholder = expect.stringContaining('LBZ00134')
  expect(pictures('.photo').map((one) => one.getAttribute('src'))).toEqual(['/1.png', placeholder, placeholder, '/4.png'])

  longPress()
  await phone.sees('海报生成中')
  expect(saveToAlbum).not.toHaveBeenCalled()

  // Once each address has an outcome, `drawn` turns true and the same long press saves.
  for (const picture of pictures()) picture.dispatchEvent(new Event('load'))
  longPress()
  await phone.sees(/春熙阁[^]*保存成功/)
  await phone.tapOn('.poster-stage')
  await phone.misses('春熙阁')
})
