import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { attendanceLists, attendanceResults, chartSteps } from '../../../src/api/codes/dashboards'
import { rateText } from '../../../src/runtime/text/rates'
import { childrenAt } from '../../common/departments/organisation'
import { askedColleague, askedDepartment } from '../../common/departments/reach'
import { periods } from '../../common/figures/figures'
import { everBelow, peopleAt, type Employee } from '../../common/people/people'
import { answer, own, page, pageOf } from '../../core'
import { clockOutWentWrong, daysOf, type Day } from '../attendance/days.view'
import { askedDays, askedPeople, memberRow, unitsOf, type Days } from './units'

/** The gravest first. A day has one of them, and so has a person over several days: the kinds add up to the whole. */
const verdicts = ['absent', 'late', 'missing', 'normal', 'leave'] as const
type Verdict = (typeof verdicts)[number]

const isAbnormal = (verdict: Verdict | undefined) => verdict === 'absent' || verdict === 'late' || verdict === 'missing'

function verdictOfDay(day: Day, today: string): Verdict {
  if (day.shiftStatus === shiftStates.leave) return 'leave'
  if (day.shiftStatus === shiftStates.absent) return 'absent'
  if (day.shiftStatus === shiftStates.late) return 'late'
  return day.shiftStatus !== shiftStates.normal || clockOutWentWrong(day, today) ? 'missing' : 'normal'
}

/** One for each day that counts: none for a day of rest, nor for today before the first punch. */
export function verdictsOfDays(employee: Employee, { from, to }: Days, moment: string): Verdict[] {
  const today = moment.slice(0, 10)
  return daysOf(employee, [from, to < today ? to : today], moment).map((day) => verdictOfDay(day, today))
}

function verdictOf(employee: Employee, days: Days, moment: string): Verdict | undefined {
  const found = verdictsOfDays(employee, days, moment)
  return verdicts.find((verdict) => found.includes(verdict))
}

/** Leave is neither normal nor abnormal. */
export function tally(found: (Verdict | undefined)[]) {
  const of = (verdict: Verdict) => found.filter((one) => one === verdict).length
  const [qualifiedNum, unQualifiedNum] = [of('normal'), found.filter(isAbnormal).length]
  return {
    qualifiedNum,
    unQualifiedNum,
    workLateNum: of('late'),
    defectNum: of('missing'),
    absenteeismNum: of('absent'),
    vacation: of('leave'),
    rate: rateText(qualifiedNum, unQualifiedNum),
  }
}

export const attendanceOf = (people: Employee[], days: Days, moment: string) => tally(people.map((one) => verdictOf(one, days, moment)))

/** Over several days: how many people did well and how many didn't, but how often somebody was late, absent or without a punch. */
export function attendanceOver(people: Employee[], days: Days, moment: string) {
  const { workLateNum, defectNum, absenteeismNum } = tally(people.flatMap((one) => verdictsOfDays(one, days, moment)))
  return { ...attendanceOf(people, days, moment), workLateNum, defectNum, absenteeismNum }
}

/** Who belongs on the list of each `type`. */
const listed: Record<string, (verdict: Verdict | undefined) => boolean> = {
  [attendanceLists.abnormal]: isAbnormal,
  [attendanceLists.normal]: (verdict) => verdict === 'normal',
  [attendanceLists.onLeave]: (verdict) => verdict === 'leave',
}

/** There is no word for an absence: whoever came at all came late. */
function clockInWord({ shiftStatus, shiftTime }: Day): string {
  if (shiftStatus === shiftStates.leave) return '休假'
  if (shiftStatus === shiftStates.normal) return '正常'
  return shiftTime ? '迟到' : '上班未打卡'
}

/** Nor is there one for leaving early: the punch at closing time is missing. */
function clockOutWord(day: Day, today: string): string {
  if (day.closingStatus === closingStates.leave) return '休假'
  if (day.closingStatus === closingStates.normal) return '正常'
  return clockOutWentWrong(day, today) ? '下班未打卡' : ''
}

answer({
  /** The last two weeks, without the days on which nobody had to come. */
  workAttendanceTotalStatistics(call) {
    return periods(chartSteps.day, call.now).flatMap((day) => {
      const { qualifiedNum, unQualifiedNum, rate } = attendanceOf(askedPeople(call, day.to), day, call.moment)
      return qualifiedNum + unQualifiedNum ? { date: day.from, rate: parseFloat(rate) } : []
    })
  },

  getWorkAttendanceTotal(call) {
    const days = askedDays(call, 'startDate', 'endDate')
    const department = askedDepartment(call, 'deptId', days.to)
    if (childrenAt(department.id, days.to).length)
      return pageOf(unitsOf(department, days.to), call.data, ({ people, ...unit }) => ({
        ...unit,
        ...attendanceOf(people, days, call.moment),
      })).list
    const employees = peopleAt(everBelow(department.id), days.to).flatMap((one) => {
      const verdict = verdictOf(one, days, call.moment)
      return verdict && verdict !== 'leave'
        ? { ...memberRow(one, days.to), status: attendanceResults[verdict === 'normal' ? 'normal' : 'abnormal'] }
        : []
    })
    return { employeeWorkAttendanceRecord: page(employees, call.data).list }
  },

  getWorkAttendanceUnqualifiedAgent(call) {
    const days = askedDays(call, 'startDate', 'endDate')
    const belongs = own(listed, call.text('type')) ?? isAbnormal
    const people = askedPeople(call, days.to).filter((one) => belongs(verdictOf(one, days, call.moment)))
    return pageOf(people, call.data, (one) => memberRow(one, days.to))
  },

  getAgentWorkAttendRecord(call) {
    const { from, to } = askedDays(call, 'startTime', 'endTime')
    const employee = askedColleague(call, 'emId', to)
    return daysOf(employee, [from, to], call.moment).map((day) => ({
      url: employee.photoUrl,
      name: employee.name,
      date: day.date,
      shiftStatus: clockInWord(day),
      shiftTime: day.shiftTime?.slice(0, 5),
      closingStatus: clockOutWord(day, call.today),
      closingTime: day.closingTime?.slice(0, 5),
    }))
  },
})
