import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { isAccount } from '../../common/approvals/examples'
import { sessions, type Employee } from '../../common/people/people'
import { datesFrom, daysFrom, dayText, toDate } from '../../core'
import { attendanceOn, type AttendanceDay } from './attendance-days'
import { groupOf, worksOn } from './groups'
import { leaveOn, leaveTypeName } from './leave/leaves'

export type Day = Omit<AttendanceDay, 'id' | 'employeeId'> & { vacationName?: string }

/** Somebody may be at his phone: his punches of today are those that he makes. */
const isPlayed = (employee: Employee) => isAccount(employee) || !!sessions.find((one) => one.employeeId === employee.id)

/**
 * A day as it counts at a `moment`: leave goes before punches, and a past working day without a record was a normal one.
 * Colleagues whom nobody plays come and go on time today, too.
 */
export function dayOf(employee: Employee, date: string, moment: string): Day | undefined {
  const leave = leaveOn(employee.id, date)
  if (leave) return { date, shiftStatus: shiftStates.leave, closingStatus: closingStates.leave, vacationName: leaveTypeName(leave) }
  const stored = attendanceOn(employee.id, date)
  const [today, time] = [moment.slice(0, 10), moment.slice(11)]
  if (stored || date > today || date < employee.joinDate) return stored
  const group = groupOf(employee)
  if (!worksOn(group, date)) return undefined
  const { workShift: shiftTime, closingTime } = group!
  const came = { date, shiftStatus: shiftStates.normal, shiftTime }
  const left = { ...came, closingStatus: closingStates.normal, closingTime }
  if (date < today) return left
  if (date === employee.joinDate || isPlayed(employee) || !shiftTime || time < shiftTime) return undefined
  return closingTime && time >= closingTime ? left : came
}

export type Period = [first: string, last: string]

export function monthOf(day: string): Period {
  const first = toDate(`${day.slice(0, 7)}-01`)
  return [dayText(first), dayText(new Date(first.getFullYear(), first.getMonth() + 1, 0))]
}

/** A year of them at most. */
export const datesIn = ([first, last]: Period): string[] => datesFrom(first, Math.min(daysFrom(first, last), 366) || 0)

export const daysOf = (employee: Employee, period: Period, moment: string): Day[] =>
  datesIn(period).flatMap((date) => dayOf(employee, date, moment) ?? [])

export const isNormal = ({ shiftStatus, closingStatus }: Day) =>
  shiftStatus === shiftStates.normal && closingStatus === closingStates.normal

export const clockInWentWrong = ({ shiftStatus }: Day) =>
  shiftStatus === shiftStates.late || shiftStatus === shiftStates.absent || shiftStatus === shiftStates.missing

export const lacksClockOut = ({ date, closingStatus }: Day, today: string) => date < today && !closingStatus

export const clockOutWentWrong = (day: Day, today: string) => day.closingStatus === closingStates.early || lacksClockOut(day, today)
