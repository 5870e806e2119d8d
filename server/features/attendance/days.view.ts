import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { sessions, type Employee } from '../../common/people/people'
import { datesFrom, daysFrom, dayText, toDate } from '../../core'
import { attendanceOn, type AttendanceDay } from './attendance-days'
import { dueAt, groupOf, lateness, worksOn } from './groups'
import { leaveOn, leaveTypeName } from './leave/leaves'

export type Day = Omit<AttendanceDay, 'id' | 'employeeId'> & { vacationName?: string }

const sessionsOf = sessions.by((one) => one.employeeId)

/** Somebody has logged in as him by that day: his punches are those that he makes. */
const isPlayed = ({ id }: Employee, date: string) => sessionsOf(id).some(({ since }) => since.slice(0, 10) <= date)

/**
 * A day as it counts at a `moment`: leave goes before punches. A working day without a record was a normal one for colleagues
 * whom nobody plays; whoever is played counts from the beginning of his shift as if he came at that moment.
 */
export function dayOf(employee: Employee, date: string, moment: string): Day | undefined {
  const leave = leaveOn(employee.id, date)
  if (leave) return { date, shiftStatus: shiftStates.leave, closingStatus: closingStates.leave, vacationName: leaveTypeName(leave) }
  const stored = attendanceOn(employee.id, date)
  const [today, time] = [moment.slice(0, 10), moment.slice(11)]
  if (stored || date > today || date <= employee.joinDate) return stored
  const group = groupOf(employee, date)
  if (!worksOn(group, date)) return undefined
  const { workShift: shiftTime, closingTime } = group!
  const isOver = date < today
  const due = dueAt(employee, date)
  if (due && isPlayed(employee, date)) {
    const fault = lateness(due, isOver ? '24:00' : time)
    return fault && { date, shiftStatus: shiftStates[fault] }
  }
  const came = { date, shiftStatus: shiftStates.normal, shiftTime }
  const left = { ...came, closingStatus: closingStates.normal, closingTime }
  if (isOver) return left
  if (!due || time < due) return undefined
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
