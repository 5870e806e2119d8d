/*
 * Answers attendance queries: the caller's own summary, the day records of one employee, a paged
 * count for the members of a team, and the leave, trip and make-up state of one day. The first
 * three settle a person and a period, let `daysOf` build the days and then count or list them by
 * predicates. An employee other than the caller must come out of `teamOf`, which follows the
 * departments that the caller heads. Nothing is stored here; today and the moment come with the
 * call.
 */
import { leaveStates, shiftStates } from '../../../src/api/codes/attendance'
import { departments, deptName, departmentsBelow } from '../../common/departments/organisation'
import { colleagues, employees, type Employee } from '../../common/people/people'
import { answer, pageOf, refuse, type Call } from '../../core'
import { attendanceOn } from './attendance-days'
import { clockInWentWrong, clockOutWentWrong, datesIn, daysOf, isNormal, lacksClockOut, monthOf, type Day, type Period } from './days.view'
import { groupOf, worksOn } from './groups'
import { leaveOn } from './leave/leaves'

/**
 * Whoever heads no department gets an empty team. The department trees may overlap, yet nobody is
 * listed twice for it, since the filter runs over the colleagues and just looks in `led`.
 */
function teamOf(head: Employee): Employee[] {
  const led = departments.where((one) => one.managerId === head.id).flatMap((one) => [...departmentsBelow(one.id)])
  return colleagues().filter((one) => one.id !== head.id && led.includes(one.employeeDept))
}

function askedEmployee(call: Call): Employee {
  const id = call.number('employeeUid') || call.me.id
  return id === call.me.id || teamOf(call.me).some((one) => one.id === id) ? employees.the(id) : refuse('您不能查看该员工的考勤')
}

/** Two days, else the month that is named, else this one. */
function askedPeriod(call: Call): Period {
  const [from, to] = [call.day('date') || call.day('startTime') || call.today, call.day('endTime')]
  // Checks year and month alone: `2024-05` and `2024-05-17` pass, `2024-13` does not.
  if (!/^\d{4}-(0[1-9]|1[0-2])/.test(from)) refuse('日期格式不正确')
  return to ? [from, to] : monthOf(from)
}

const recordOf = (day: Day) => ({
  date: day.date,
  shiftTime: day.shiftTime ?? '',
  shiftStatus: day.shiftStatus ?? '',
  shiftFaceImage: day.shiftPhoto ?? '',
  closingTime: day.closingTime ?? '',
  closingStatus: day.closingStatus ?? '',
  closingFaceImage: day.closingPhoto ?? '',
  vacationName: day.vacationName ?? '',
  makeUpStatus: day.makeUpStatus ?? 0,
})

function summaryOf(employee: Employee, period: Period, { today, moment }: Call) {
  const days = daysOf(employee, period, moment)
  // Asked without a date, for display. The free days below ask for the group by their own date
  // instead.
  const group = groupOf(employee)
  const where = (test: (day: Day) => boolean) => days.filter(test).map(({ date }) => ({ date }))
  const withStatus = (status: number) => where((day) => day.shiftStatus === status)
  const [normal, absent, late, onLeave] = [
    where(isNormal),
    withStatus(shiftStates.absent),
    withStatus(shiftStates.late),
    withStatus(shiftStates.leave),
  ]
  // Free is a date from joining up to today on which the group of that date has no work and for
  // which `days` holds nothing. Who joined on the 10th and asks on the 20th gets the rest days
  // from 10 to 20. Dates compare as text, which works for year-month-day.
  const free = datesIn(period).filter(
    (date) =>
      date >= employee.joinDate && date <= today && !worksOn(groupOf(employee, date), date) && !days.some((day) => day.date === date),
  )
  return {
    attendanceDaysNum: normal.length,
    attendanceDays: normal.map(({ date }) => ({ shiftTime: date })),
    absenteeismNum: absent.length,
    absenteeismDays: absent,
    attendanceShift: group
      ? [{ id: group.id, shift_name: group.shiftName, work_shift: group.workShift, closing_time: group.closingTime }]
      : [],
    // The names of these two are crossed.
    downMissingCardDays: withStatus(shiftStates.missing),
    upMissingCardDays: where((day) => lacksClockOut(day, today)),
    lateSum: late.length,
    lateDays: late,
    happyNum: free.length,
    happyDays: free.map((date) => ({ date })),
    sleepNum: onLeave.length,
    sleepDays: onLeave,
  }
}

answer({ attendanceRecord: (call) => summaryOf(call.me, askedPeriod(call), call) }, { sealedRefusals: true })

answer({
  findAttendanceRecord: (call) => ({ dateRecord: daysOf(askedEmployee(call), askedPeriod(call), call.moment).map(recordOf) }),

  /** Of a day, or of a month. */
  findAttendanceMessage(call) {
    const date = call.day('date')
    // A full date has 10 characters and becomes a period of one day. `2024-05` has 7 and goes on
    // to `askedPeriod`, as does an empty date.
    const period: Period = date.length > 7 ? [date, date] : askedPeriod(call)
    const found = teamOf(call.me).filter((one) => one.name.includes(call.text('name')))
    return pageOf(found, call.data, (member) => {
      const days = daysOf(member, period, call.moment)
      // A day that went wrong at both ends counts once.
      return {
        employeeId: member.id,
        employeeName: member.name,
        deptName: deptName(member.employeeDept),
        ava: member.photoUrl,
        normal: days.filter(isNormal).length,
        notCheckedDays: days.filter((day) => clockInWentWrong(day) || clockOutWentWrong(day, call.today)).length,
      }
    })
  },

  findLeaveState(call) {
    const date = call.day('date')
    const day = attendanceOn(call.me.id, date)
    return {
      vacationStatus: leaveOn(call.me.id, date)?.status,
      businessTripStatus: day?.trip && leaveStates.approved,
      makeUpStatus: day?.makeUpStatus,
    }
  },
})
