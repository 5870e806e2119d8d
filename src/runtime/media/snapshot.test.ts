/*
 * Holds the decoding of images open until the mask shows, then breaks it and expects the failure
 * notice in the mask's place.
 */
import { expect, test, vi } from 'vitest'
import { startPhone } from '../../../test/phone'

test('a snapshot that lacks a picture is none, and covers nothing', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  let fail = () => {}
  // Hands the promise's reject to `fail`, so the snapshot waits in `decode` until the test ends
  // it.
  const decoding = new Promise<void>((_, reject) => (fail = () => reject(new Error('broken'))))
  vi.spyOn(HTMLImageElement.prototype, 'decode').mockReturnValue(decoding)
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'Snapshot' })
  await phone.tap('生成海报')
  await phone.sees('正在生成中')
  fail()
  await phone.sees('图片生成失败，请重试')
  expect(phone.text).not.toContain('正在生成中')
})
