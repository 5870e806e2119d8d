/*
 * Runs `merge` over a table of cases, each giving the state the form started from, the one edited
 * here, the one the server has by now, and the result expected of the three.
 */
import { expect, test } from 'vitest'
import { merge } from './merge'

/**
 * With `id` '' a row counts as not yet known to the server, so it can be matched only by its other
 * facts. The blank `brand` is left out of those.
 */
const row = (id: number | '', count: string, brand = '') => ({ id, count, brand })

// `merge` writes into the rows of `mine`, so each case builds its own.
test.each<[string, given: unknown, mine: unknown, theirs: unknown, merged: unknown]>([
  ['a field that was left alone is the server’s', 'a', 'a', 'b', 'b'],
  ['an edited one stays', 'a', 'c', 'b', 'c'],
  ['two people change one row in two fields', [row(1, '1')], [row(1, '2')], [row(1, '1', '美的')], [row(1, '2', '美的')]],
  ['one adds a row while another is changed', [row(1, '1')], [row(1, '1'), row('', '5')], [row(1, '3')], [row(1, '3'), row('', '5')]],
  ['a row that was removed here stays away', [row(1, '1'), row(2, '1')], [row(2, '1')], [row(1, '1'), row(2, '9')], [row(2, '9')]],
  ['one that a colleague has removed or added', [row(1, '1')], [row(1, '2'), row('', '5')], [row(7, '7')], [row('', '5'), row(7, '7')]],
  [
    'a new row whose save got no answer is not there twice',
    [],
    [row('', ' 5 '), row('', '6')],
    [row(8, '5')],
    [row(8, ' 5 '), row('', '6')],
  ],
  ['photos that have only an address', [{ url: 'a' }], [{ url: 'a' }, { url: 'b' }], [{ url: 'c' }], [{ url: 'b' }, { url: 'c' }]],
  [
    'rows without any name, by their place',
    [{ type: '别墅', left: 1, price: 1 }],
    [{ type: '别墅', left: 2, price: 1 }],
    [{ type: '别墅', left: 1, price: 9 }],
    [{ type: '别墅', left: 2, price: 9 }],
  ],
])('%s', (_, given, mine, theirs, merged) => expect(merge(given, mine, theirs)).toEqual(merged))
