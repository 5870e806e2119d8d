/*
 * Sends error events to two preview pictures by hand, starting at index 1, so "/first.png" is the
 * neighbour.
 */
import { expect, test } from 'vitest'
import { showPictures } from '.'
import { startPhone } from '../../../test/phone'

test('a preview says when the picture in sight doesn’t load, and nothing of its neighbours', async () => {
  const phone = await startPhone({ as: '1005' })
  const fail = (name: string) => document.querySelector(`img[src="${name}"]`)!.dispatchEvent(new Event('error'))
  void showPictures(['/first.png', '/second.png'], 1)
  await phone.until(() => phone.shows('img[src="/first.png"]') && phone.shows('img[src="/second.png"]'), 'both are asked for')
  fail('/first.png')
  // Without this wait the next check could pass merely because nothing had been drawn yet.
  await phone.settle()
  expect(phone.text).not.toContain('预览图片失败')
  fail('/second.png')
  await phone.sees('预览图片失败')
})
