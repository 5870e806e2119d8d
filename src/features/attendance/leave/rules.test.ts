/*
 * Checks how a pick changes the form's dates and until which day a leave can be revoked or
 * changed. Days are given as two digits within May 2026.
 */
import { expect, test } from 'vitest'
import { afterPick, type Dates } from './dates'
import { backout, isChangeable } from './leaves'

/**
 * An empty day stays "" instead of becoming half a date, as in a form where nothing was picked.
 */
const may = (from: string, to: string): Dates => ({ startTime: from && `2026-05-${from}`, endTime: to && `2026-05-${to}` })
const [reversed, outside] = ['开始时间必须小于结束', '只能选择假期内的时间']

// In the last row the shown start is empty, so the bound falls back to the approved 10th, and the
// 09th is refused.
test.each<[string, Dates, keyof Dates, string, Dates | undefined, Dates, string?]>([
  ['the first day alone', may('', ''), 'startTime', '10', undefined, may('10', '')],
  ['an end before the start', may('10', '12'), 'endTime', '09', undefined, may('10', ''), reversed],
  ['a start after the end', may('10', '12'), 'startTime', '13', undefined, may('', '12'), reversed],
  ['a change moves one end only', may('11', '14'), 'endTime', '13', may('10', '14'), may('10', '13')],
  ['a change that moves back out', may('12', '14'), 'startTime', '11', may('10', '14'), may('10', '14'), outside],
  ['a one-day leave can’t grow', may('10', '10'), 'endTime', '11', may('10', '10'), may('10', '10'), outside],
  ['nor can one whose start was emptied', may('', '14'), 'startTime', '09', may('10', '14'), may('10', '14'), outside],
])('%s', (_, shown, end, day, approved, expected, fault) => {
  // `toEqual` ignores keys that are undefined, so rows without a fault match a result that has no
  // `fault`.
  expect(afterPick(shown, end, `2026-05-${day}`, approved)).toEqual({ ...expected, fault })
})

test.each([
  [may('21', '21'), 1, true, false],
  [may('21', '25'), 2, true, true],
  [may('20', '21'), 2, false, true],
  [may('18', '20'), 2, false, false],
  [may('21', '25'), 3, false, false],
])('on the 20th, %j in the state %i can be revoked: %s, changed: %s', (dates, status, revocable, changeable) => {
  const leave = { ...dates, status }
  // Both take the day as an argument, which keeps the rows independent of the clock. The
  // comparisons are strict: a leave that starts on the 20th has begun.
  expect([backout(leave, '2026-05-20'), isChangeable(leave, '2026-05-20')]).toEqual([revocable, changeable])
})
