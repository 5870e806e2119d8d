/*
 * Tests the plain functions behind choosing people in groups, without a page. Ids go in and new
 * ids come out; only `count` writes, into the groups themselves.
 */
import { expect, test } from 'vitest'
import { allChosen, chosenOf, count, found, tapped, tappedAll, type Group } from './groups'

const item = (id: number, disabled = false) => ({ id, name: `同事${id}`, disabled })
/**
 * Item 5 can't be chosen, and the second group is disabled and has no counters.
 */
const store: Group = { children: [item(1), item(2), item(3), item(4), item(5, true)], badge: 0, dot: false }
const other: Group = { children: [item(12), item(13)], disabled: true }

test.each([
  ['a second tap takes an item out', 2, [1, 2, 3], 3, [1, 3]],
  ['nothing comes in beyond the most', 4, [1, 2, 3], 3, undefined],
  ['of one only, the last tap counts', 4, [1], 1, [4]],
  ['of one only, a second tap keeps it', 1, [1], 1, [1]],
  ['without a limit everything comes in', 4, [1, 2, 3], 0, [1, 2, 3, 4]],
])('%s', (_, id, ids, max, then) => {
  expect(tapped(item(id), ids, max)).toEqual(then)
})

test('all of a group are those that can be chosen', () => {
  const all = tappedAll(store, [12, 3])
  expect(all).toEqual([12, 3, 1, 2, 4])
  expect(allChosen(store, all)).toBe(true)
  expect(allChosen(store, [5, 1, 2, 3])).toBe(false)
  // Taking all out removes the disabled 5 as well, leaving only 12 from the other group.
  expect(tappedAll(store, [...all, 5])).toEqual([12])
  expect(allChosen({ children: [item(1, true)] }, [])).toBe(false)
})

test('the choice comes in the order of the groups, and is counted where there is a counter', () => {
  // 99 belongs to no group and is dropped.
  expect(chosenOf([store, other], [13, 99, 3, 1]).map((one) => one.id)).toEqual([1, 3, 13])
  count([store, other], [3, 1])
  expect(store).toMatchObject({ badge: 2, dot: true })
  expect(other).not.toHaveProperty('badge')
  // 同事13 matches too, but its group is disabled.
  expect(found([store, other], '3').map((one) => one.id)).toEqual([3])
})
