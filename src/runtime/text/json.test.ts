/*
 * Puts each text through all four readers side by side. A row holds the text, then what `valueIn`,
 * `recordIn`, `slotsIn` and `listIn` make of it; damaged or missing text never throws.
 */
import { expect, test } from 'vitest'
import { recordIn, slotsIn, valueIn } from './json'
import { listIn } from './lists'

test.each([
  [null, undefined, undefined, [], []],
  ['null', undefined, undefined, [], []],
  ['{"id":', undefined, undefined, [], []],
  ['0', 0, undefined, [], []],
  ['{"id":7}', { id: 7 }, { id: 7 }, [], []],
  ['["",null,"back"]', ['', null, 'back'], undefined, ['', null, 'back'], ['back']],
])('%s is read only as what it is', (text, value, record, slots, list) => {
  expect([valueIn(text), recordIn(text), slotsIn(text), listIn(text)]).toEqual([value, record, slots, list])
})
