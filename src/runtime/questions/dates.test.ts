/*
 * Checks where the date wheels start and end, with the clock held still.
 */
import dayjs from 'dayjs'
import { afterEach, expect, test, vi } from 'vitest'
import { wheelsOf } from './dates'

afterEach(() => void vi.useRealTimers())

// In the last case "" is read as now, 2026, which lies past the end and is pulled back to it; the
// earliest year, 2008, less ten gives 1998.
test.each([
  [{}, '2016-01-01', '2026-05-31 10:00', '2036-12-31'],
  [{ value: '1998', from: 1950 }, '1950-01-01', '1998-01-01 00:00', '2036-12-31'],
  [{ value: '2076/05/09' }, '2016-01-01', '2076-05-09 00:00', '2086-12-31'],
  [{ value: '永久', to: 2099 }, '2016-01-01', '2026-05-31 10:00', '2099-12-31'],
  [{ value: '', to: new Date(2008, 4, 31) }, '1998-01-01', '2008-05-31 00:00', '2008-05-31'],
])('%j reaches from %s over %s to %s', (question, ...expected) => {
  vi.setSystemTime(new Date(2026, 4, 31, 10))
  const { from, start, to } = wheelsOf(question)
  expect([dayjs(from).format('YYYY-MM-DD'), dayjs(start).format('YYYY-MM-DD HH:mm'), dayjs(to).format('YYYY-MM-DD')]).toEqual(expected)
})
