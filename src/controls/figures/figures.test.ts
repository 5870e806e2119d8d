/*
 * Runs the date, axis, gauge and percentage helpers on fixed inputs, without opening a screen. In
 * the tables, each row is a test of its own. The date rows pass in their own `today`, so the clock
 * doesn't matter.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { fitLabels, shortDate, ticksOf } from './chart/axes'
import { percentDone } from './done'
import { gaugeFill } from './gauge'
import { daysOf, type Preset } from './periods'

// 2024-05-19 is a Sunday and still falls in the week from the 13th. Without `whole`, a running
// period ends today, so on Monday the 13th 本周 is one day. The empty end of 不限 sorts before every
// date and stays empty.
test.each<[string, Preset, boolean, string, string]>([
  ['2024-05-19', '本周', false, '2024-05-13', '2024-05-19'],
  ['2024-05-19', '上周', false, '2024-05-06', '2024-05-12'],
  ['2024-05-13', '本周', false, '2024-05-13', '2024-05-13'],
  ['2024-05-13', '本周', true, '2024-05-13', '2024-05-19'],
  ['2024-05-13', '上上周', true, '2024-04-29', '2024-05-05'],
  ['2025-01-01', '昨天', false, '2024-12-31', '2024-12-31'],
  ['2024-02-10', '本月', false, '2024-02-01', '2024-02-10'],
  ['2024-02-10', '本月', true, '2024-02-01', '2024-02-29'],
  ['2024-02-10', '本年', true, '2024-01-01', '2024-12-31'],
  ['2024-02-10', '不限', false, '', ''],
])('on %s, %s (whole: %s) runs from %s to %s', (today, preset, whole, startTime, endTime) => {
  expect(daysOf(preset, { whole, today: dayjs(today) })).toEqual({ startTime, endTime })
})

test.each([
  { values: [0, null], ticks: [0, 1] },
  { values: [1, 3], ticks: [0, 1, 2, 3] },
  { values: [42, 99], ticks: [0, 50, 100] },
  { values: [-3, 12], ticks: [-5, 0, 5, 10, 15] },
  { values: [0.12, 0.29], ticks: [0, 0.1, 0.2, 0.3] },
])('the scale of $values', ({ values, ticks }) => {
  expect(ticksOf(values)).toEqual(ticks)
})

test('dates stand without their year', () => {
  const labels = ['2026-12-22', '12-22', '2026-12-14至2026-12-20', '2026-08', '2026年10月', '08月', '12', '']
  expect(labels.map(shortDate)).toEqual(['12-22', '12-22', '12-14至12-20', '8月', '10月', '8月', '12', ''])
})

test('long labels take two lines, and where they are crowded the newest stays', () => {
  expect(fitLabels(['12.14-12.20', '12.21-12.27', ''], 45)).toEqual(['12.14-\n12.20', '12.21-\n12.27', ''])
  // Every second label goes, counted so that the last one, 05-04, stays.
  expect(fitLabels(['05-01', '05-02', '05-03', '05-04'], 20)).toEqual(['', '05-02', '', '05-04'])
})

test('a gauge fills in tenths, and never wholly', () => {
  // 7 of 15 is 4.67 tenths, which rounds to 0.5. 15 would give 1 and is held at 0.9; so is -20, as
  // the sign is dropped.
  expect([0, 7, 12, 15, -3, -20, null].map((score) => gaugeFill(score))).toEqual([0, 0.5, 0.8, 0.9, 0.2, 0.9, 0])
  expect(gaugeFill(5, 0)).toBe(0)
})

// Where the target is 0, 3 is done and -1 is not; null counts as below 0.
test.each([
  [10, 40, 25],
  [3, 0, 100],
  [-1, 0, 0],
  [9, 3, 100],
  [null, null, 0],
  [undefined, 4, 0],
])('of %j of %j, %i %% are done', (done, of, percent) => {
  expect(percentDone(done, of)).toBe(percent)
})
