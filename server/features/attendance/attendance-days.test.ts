/*
 * Checks that `markDay` merges later marks into the record of the same employee and day.
 */
import { expect, test } from 'vitest'
import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { freshServer } from '../../../test/ask'
import { attendanceDays, markDay } from './attendance-days'

test('both punches of a day stand in one record, which is one employee’s', () => {
  freshServer()
  const date = '2026-05-21'
  markDay(2006, date, { shiftStatus: shiftStates.late, shiftTime: '09:12' })
  // Somebody else's mark on the same date comes in between, so a lookup by date alone would mix
  // the two up.
  markDay(2007, date, { shiftStatus: shiftStates.normal })
  markDay(2006, date, { closingStatus: closingStates.normal, closingTime: '18:03' })
  expect(attendanceDays.where((one) => one.date === date && one.employeeId === 2006)).toMatchObject([
    { shiftStatus: 2, shiftTime: '09:12', closingStatus: 1, closingTime: '18:03' },
  ])
})
