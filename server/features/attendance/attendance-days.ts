import type { closingStates, madeUp, shiftStates } from '../../../src/api/codes/attendance'
import type { Code } from '../../../src/api/codes/code'
import { table, type Row } from '../../core'

/** A day with a punch, or one that went wrong. A past working day without a record was a normal one. */
export interface AttendanceDay extends Row {
  employeeId: number
  date: string
  /** The clock-in: its state, its time of day and its photo. */
  shiftStatus?: Code<typeof shiftStates>
  shiftTime?: string
  shiftPhoto?: string
  /** The clock-out likewise. */
  closingStatus?: Code<typeof closingStates>
  closingTime?: string
  closingPhoto?: string
  makeUpStatus?: typeof madeUp
  /** How many of its punches were made up without a reviewer. */
  quickMakeUps?: number
  /** Spent on a business trip. */
  trip?: true
}

export const attendanceDays = table<AttendanceDay>('attendanceDays', { from: 2_400_001 })
export const attendanceDaysOf = attendanceDays.by((one) => one.employeeId)

export const attendanceOn = (employeeId: number, date: string) => attendanceDaysOf(employeeId).find((one) => one.date === date)

/** Writes into the one record that an employee has for a day; what `marks` doesn't name stays. */
export function markDay(employeeId: number, date: string, marks: Omit<AttendanceDay, 'id' | 'employeeId' | 'date'>): AttendanceDay {
  return Object.assign(attendanceOn(employeeId, date) ?? attendanceDays.add({ employeeId, date }), marks)
}
