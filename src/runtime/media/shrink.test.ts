/*
 * Runs `shrink` with a faked decoder and a canvas that yields no context, so the original file has
 * to come back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { shrink } from './shrink'

afterEach(() => vi.unstubAllGlobals())

test('a phone without room for one more canvas sends the photo as it is, and keeps no picture in memory', async () => {
  // The longer side gives a scale of 2560 / 6000, about 0.43, so even this tiny file gets as far
  // as the canvas.
  const picture = { width: 6000, height: 4000, close: vi.fn() }
  vi.stubGlobal('createImageBitmap', () => Promise.resolve(picture))
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null)
  const photo = new File(['…'], 'room.jpg', { type: 'image/jpeg' })
  expect(await shrink(photo)).toBe(photo)
  expect(picture.close).toHaveBeenCalledOnce()
})
