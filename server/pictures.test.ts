/*
 * Draws pictures of many kinds with hostile names and text, and asks a fresh practice server for
 * some of them over its routes. The drawing tests call `draw` directly and compare or parse the
 * SVG, while the last one goes through the app to check what is really served.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../test/ask'
import { here, picture } from './core/pictures'
import { draw } from './pictures'

const kinds = ['house', 'room', 'plan', 'portrait', 'icon', 'welcome', 'paper', 'map', 'goods', 'team', 'unknown']

test.each(kinds)('a %s is a readable picture whatever name and text come from outside', (kind) => {
  for (const name of ['1', '9-9-9', '-1', '', '<script>', '104.07,30.66', '999999999,1']) {
    // The text holds markup characters and U+0001, which XML 1.0 forbids even when escaped.
    const drawing = draw(kind, name, '<"&\u0001图')
    const parsed = new DOMParser().parseFromString(drawing, 'image/svg+xml')
    // DOMParser does not throw on malformed XML but returns a document with a `parsererror`
    // element.
    expect(parsed.querySelector('parsererror, script')).toBeNull()
    expect(drawing).not.toMatch(/NaN|Infinity|undefined/)
  }
})

test('a name always gives the same picture, another name another one', () => {
  expect(draw('house', '50001', '')).toBe(draw('house', '50001', ''))
  expect(draw('house', '50001', '')).not.toBe(draw('house', '50002', ''))
})

test('houses and rooms are served as pixels, and still as drawings under the addresses of older records', async () => {
  const { app } = freshServer()
  const served = (address: string) => app.request(address.replace(here, 'http://x/api'))
  for (const address of [picture('house', 7), picture('room', 7, '厨房')]) {
    const photo = await served(address)
    const bytes = new DataView(await photo.arrayBuffer())
    // Bytes 0 to 3 are the PNG signature, and bytes 16 to 19 hold the width.
    expect([photo.headers.get('content-type'), bytes.getUint32(0), bytes.getUint32(16)]).toEqual(['image/png', 0x89_50_4e_47, 800])
  }
  expect(await (await served(`${here}/pictures/house/7.svg`)).text()).toBe(draw('house', '7', ''))
})
