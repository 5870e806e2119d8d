/*
 * Runs `merge` over a table of what the server had, what the user has and what the server has by
 * now. Each case goes through twice, once for either side winning, since that choice may matter
 * only where both have changed the same. A case without a result of its own for `theirs` expects
 * the same one both times. Lists are matched row by row through `id` or the `name` that a case
 * brings; without names the whole list counts as one value.
 */
import { expect, test } from 'vitest'
import type { Value } from '@/runtime/text/values'
import { merge } from './merge'

/**
 * An `id` of '' is a row that the server doesn't know yet: it matches none of the server's rows
 * and is kept as an addition.
 */
const row = (id: number | '', count: string, brand = '') => ({ id, count, brand })
const partner = (id: number, share: number) => ({ person: { id }, share })
/**
 * Ticks are plain texts, not records, so without a `name` the list would be merged as one value.
 * With it, "b" stays removed, "c" stays and "d" comes in: a, c, d.
 */
const byItself = (tag: Value) => tag
const byPerson = ({ person }: { person: { id: number } }) => person.id

/** Where the two results differ, both have changed the same, and the user is asked. */
test.each<[string, given: unknown, mine: unknown, theirs: unknown, merged: unknown, theirsWins?: unknown, name?: (row: never) => Value]>([
  ['a field that was left alone is the server’s', 'a', 'a', 'b', 'b'],
  ['an edited one stays', 'a', 'c', 'a', 'c'],
  ['one that both have changed', 'a', 'c', 'b', 'c', 'b'],
  ['one that a colleague has emptied stays empty', 'a', 'a', '', ''],
  ['100 and "100 " are the same, null and "" as well', { a: 100, b: null }, { a: '100 ', b: '' }, { a: 200 }, { a: 200 }],
  ['so are 2.5 and "2.50", 3 and "3.00"', { a: 2.5, b: 3 }, { a: '2.50', b: '3.00' }, { a: 2, b: 4 }, { a: 2, b: 4 }],
  ['300 is not 3, nor "07" 7', { a: 3, b: 7 }, { a: '300', b: '07' }, { a: 3, b: 7 }, { a: '300', b: '07' }],
  ['two people change one row in two fields', [row(1, '1')], [row(1, '2')], [row(1, '1', '美的')], [row(1, '2', '美的')]],
  ['the same field of a row', [row(1, '1')], [row(1, '2')], [row(1, '3')], [row(1, '2')], [row(1, '3')]],
  ['one adds a row while another is changed', [row(1, '1')], [row(1, '1'), row('', '5')], [row(1, '3')], [row(1, '3'), row('', '5')]],
  ['a row that was removed here stays away', [row(1, '1'), row(2, '1')], [row(2, '1')], [row(1, '1'), row(2, '9')], [row(2, '9')]],
  [
    'one that a colleague has removed, and one that he has added',
    [row(1, '1')],
    [row(1, '1'), row('', '5')],
    [row(7, '7')],
    [row('', '5'), row(7, '7')],
  ],
  ['one that a colleague has removed and the user changed', [row(1, '1')], [row(1, '2')], [], [row('', '2')], []],
  [
    'the same, where another field names it',
    [{ ownerId: 5, phone: '1' }],
    [{ ownerId: 5, phone: '2' }],
    [],
    [{ ownerId: '', phone: '2' }],
    [],
    ({ ownerId }: { ownerId: Value }) => ownerId,
  ],
  ['one that the user has removed and a colleague changed', [row(1, '1')], [], [row(1, '2')], [], [row(1, '2')]],
  [
    'the order of whoever has changed it',
    [row(1, ''), row(2, '')],
    [row(1, '5'), row(2, '')],
    [row(2, ''), row(1, '')],
    [row(2, ''), row(1, '5')],
  ],
  ['photos that have only an address', [{ url: 'a' }], [{ url: 'a' }, { url: 'b' }], [{ url: 'c' }], [{ url: 'b' }, { url: 'c' }]],
  [
    'rows without names are one value',
    [{ share: 1 }],
    [{ share: 2 }],
    [{ share: 1 }, { share: 3 }],
    [{ share: 2 }],
    [{ share: 1 }, { share: 3 }],
  ],
  ['ticks', ['a', 'b'], ['a', 'c'], ['a', 'b', 'd'], ['a', 'c', 'd'], undefined, byItself],
  [
    'rows that another field names',
    [partner(1, 9)],
    [partner(1, 8)],
    [partner(1, 9), partner(2, 1)],
    [partner(1, 8), partner(2, 1)],
    undefined,
    byPerson,
  ],
])('%s', (_, given, mine, theirs, merged, theirsWins = merged, name) => {
  // A user's edit is no change of order: rows 1, 2 here and 2, 1 there come out as 2, 1, with the
  // 5 typed into row 1 kept.
  expect(merge(given, mine, theirs, { wins: 'mine', name })).toEqual(merged)
  // Differs for removed rows, too. One that a colleague removed and the user changed is dropped
  // here, but stays above with its `id` emptied; one that the user removed and a colleague changed
  // comes back only here.
  expect(merge(given, mine, theirs, { wins: 'theirs', name })).toEqual(theirsWins)
})
