/*
 * Checks both distance limits just inside and just outside, and that a house without a position
 * gets opposite answers.
 */
import { expect, test } from 'vitest'
import { isAtOpenHouse, isInScope } from './reach'

const house = { longitude: 104, latitude: 30 }
/**
 * Moving only the latitude, kilometres over the earth's radius gives radians, then degrees: 1 km
 * is about 0.00898.
 */
const north = (kilometres: number) => ({ ...house, latitude: 30 + ((kilometres / 6378.137) * 180) / Math.PI })

test.each([
  [0.30004, true, true],
  [0.3001, false, true],
  [1.00004, false, true],
  [1.0001, false, false],
])('%f km away: in scope %s, at the open house %s', (kilometres, ...expected) => {
  expect([isInScope(house, north(kilometres)), isAtOpenHouse(house, north(kilometres))]).toEqual(expected)
})

test('a house without a position is out of scope, but keeps nobody from its open house', () => {
  expect([isInScope(undefined, house), isAtOpenHouse(undefined, house)]).toEqual([false, true])
})
