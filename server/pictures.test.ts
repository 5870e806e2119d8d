import { expect, test } from 'vitest'
import { draw } from './pictures'

const kinds = ['house', 'room', 'plan', 'portrait', 'icon', 'welcome', 'paper', 'map', 'unknown']

test.each(kinds)('a %s is a readable picture whatever name and text come from outside', (kind) => {
  for (const name of ['1', '9-9-9', '-1', '', '<script>', '104.07,30.66', '999999999,1']) {
    const drawing = draw(kind, name, '<"&\u0001图')
    const parsed = new DOMParser().parseFromString(drawing, 'image/svg+xml')
    expect(parsed.querySelector('parsererror, script')).toBeNull()
    expect(drawing).not.toMatch(/NaN|Infinity|undefined/)
  }
})

test('a name always gives the same picture, another name another one', () => {
  expect(draw('house', '50001', '')).toBe(draw('house', '50001', ''))
  expect(draw('house', '50001', '')).not.toBe(draw('house', '50002', ''))
})
