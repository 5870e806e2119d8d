/*
 * Checks the shift to the Chinese map, inside and outside its bounds, and the distances built on
 * the great circle.
 */
import { expect, test } from 'vitest'
import { kilometres, metres, toMap } from './points'

const office = { longitude: 104.08457, latitude: 30.462099 }

test.each([
  ['北京', { longitude: 116.404, latitude: 39.915 }, { longitude: 116.410244, latitude: 39.916404 }],
  ['abroad nothing moves', { longitude: 2.3522, latitude: 48.8566 }, { longitude: 2.3522, latitude: 48.8566 }],
])('a satellite position on the map: %s', (_, position, drawn) => {
  expect(toMap(position).longitude).toBeCloseTo(drawn.longitude, 6)
  expect(toMap(position).latitude).toBeCloseTo(drawn.latitude, 6)
})

test('distances', () => {
  expect(metres(office, office)).toBe(0)
  expect(Math.round(metres(office, toMap(office)))).toBe(366)
  expect(metres({ longitude: 0, latitude: 0 }, { longitude: 180, latitude: 0 })).toBeCloseTo(Math.PI * 6_378_137, 3)
  // A hundredth of a degree of latitude is about 1113.19 m; `kilometres` rounds 11131.9 to 11132
  // and divides by 10,000, which gives 1.1132.
  expect(kilometres(office, { ...office, latitude: office.latitude + 0.01 })).toBe(1.1132)
})
