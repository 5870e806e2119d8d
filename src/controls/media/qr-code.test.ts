// @vitest-environment node
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { drawQrCode } from './qr-code'

const wasmBinary = new Uint8Array(readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm')).buffer
prepareZXingModule({ overrides: { wasmBinary } })

test.each(['7', '{"houseId":300012,"apId":1006,"id":1005,"type":1}', `https://pay.test/?to=云栖苑&sign=${'x9'.repeat(100)}`])(
  'the scanner reads %j past the logo',
  async (text) => {
    const { side, path } = drawQrCode(text, true)
    // The coordinates behind each M of the path, white margin included, name the dark modules.
    const dark = new Set(path.match(/(?<=M)\d+ \d+/g))
    // Four pixels to a module, so shifting a pixel's place right by 2 gives its module: pixel 13
    // lies in module 3.
    const width = side * 4
    const data = new Uint8ClampedArray(width * width * 4).fill(255)
    for (let pixel = 0; pixel < width * width; pixel++) {
      const point = [pixel % width, Math.floor(pixel / width)]
      // A square of about 16% of the side stays white in the middle, as if a logo covered it.
      const underLogo = point.every((place) => Math.abs(place / width - 0.5) < 0.08)
      // Blackens red, green and blue and leaves the fourth byte, the opacity, at 255.
      if (!underLogo && dark.has(point.map((place) => place >> 2).join(' '))) data.fill(0, pixel * 4, pixel * 4 + 3)
    }
    const [code] = await readBarcodes({ data, width, height: width, colorSpace: 'srgb' })
    expect(code?.text).toBe(text)
  },
)
