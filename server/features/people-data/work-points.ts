/*
 * Turns recorded points into scores, the share of people who reached enough of them, and lists for
 * the screens. For a department, the days are settled first and then the people; scoresOf gives
 * everybody who owes points a score, and complianceOf and the lists work from those. Who owes
 * points is judged as of the last day of the days asked for, so a past week is measured by the
 * staff of that time. A person's own records bypass the scores and come from entriesOf.
 */
import { pointLists, pointSteps } from '../../../src/api/codes/dashboards'
import { rateText } from '../../../src/runtime/text/rates'
import { asOf } from '../../common/departments/history'
import { childrenAt } from '../../common/departments/organisation'
import { askedColleague, askedDepartment } from '../../common/departments/reach'
import { monthOf, weekOf } from '../../common/figures/figures'
import { employees, everBelow, isFieldStaff, peopleAt, type Employee } from '../../common/people/people'
import { answer, count, counted, countEach, newest, page, pageOf, toDate, type Call } from '../../core'
import { limits } from '../../limits'
import { starChanges, type PointRecord } from '../me/points'
import { askedDays, askedPeople, memberRow, ownRange, unitsOf, type Days } from './units'

/** Points are expected of everybody who works with customers, once he has joined. */
export const owesPoints = (employee: Employee, { to }: Days): boolean => isFieldStaff(asOf(employee, to)) && employee.joinDate <= to

/** Those of the people who owe points in a week, the best first. */
function scoresOf(people: Employee[], week: Days) {
  // Whoever has no entry in this map scores 0 and stays in the list, so people without points
  // still weigh on the rate.
  const points = countEach('points', week)
  return people
    .filter((one) => owesPoints(one, week))
    .map((employee) => ({ employee, fractionScore: points.get(employee.id) ?? 0 }))
    .sort((one, other) => other.fractionScore - one.fractionScore)
}

type Score = ReturnType<typeof scoresOf>[number]

/**
 * Reaching the limit exactly is enough.
 */
const qualifies = ({ fractionScore }: Score) => fractionScore >= limits.starPoints

/** Over several weeks, everybody counts once for each that he belonged to the `people` in. */
export function complianceOf(people: (week: Days) => Employee[], ...weeks: Days[]) {
  // Somebody who was there for three weeks and reached the limit in two adds 2 to `qualified` and
  // 1 to `disqualification`.
  const scores = weeks.flatMap((week) => scoresOf(people(week), week))
  const qualified = scores.filter(qualifies).length
  const disqualification = scores.length - qualified
  return { qualified, disqualification, yield: rateText(qualified, disqualification) }
}

const scoreRow =
  ({ to }: Days) =>
  ({ employee, fractionScore }: Score) => ({ ...memberRow(employee, to), fractionScore, phoneNumber: employee.phoneNumber })

const pointsInChart = 12

/** The weeks of each point of the chart, by its date. A week belongs to the month that it begins in. */
function chartedWeeks(byMonth: boolean, now: Date): [date: string, weeks: Days[]][] {
  // Twelve months hold at most 53 beginnings of a week, so the oldest month is filled as well.
  const weeks = Array.from({ length: byMonth ? 53 : pointsInChart }, (_, ago) => weekOf(now, ago))
  if (!byMonth) return weeks.map((week) => [week.from, [week]])
  // Counted back from the month this week began in, not from today: on 2 April, in a week from 30
  // March, the first point is March, as no week of April has begun.
  const months = Array.from({ length: pointsInChart }, (_, ago) => monthOf(toDate(weeks[0]!.from), ago).label)
  // This works only while a month's label is the leading part of a date, as 2026-03 is of
  // 2026-03-30.
  return months.map((month) => [month, weeks.filter(({ from }) => from.startsWith(month))])
}

/**
 * The change is spread last, so its own fields win over those of the member row. Both ends of the
 * range are included.
 */
function starChangesOf(people: Employee[], { from, to }: Days) {
  const who = new Set(people.map(({ id }) => id))
  return starChanges
    .where(({ employeeId, date }) => who.has(employeeId) && date >= from && date <= to)
    .map((change) => ({ ...memberRow(employees.the(change.employeeId), to), ...change }))
}

const entriesOf = (call: Call, who: number) => counted<PointRecord>('points', ownRange(call, who)).sort(newest('time'))

answer({
  /** Whatever isn't by month is by week. */
  getFractionTotal(call) {
    const points = chartedWeeks(call.number('type') === pointSteps.month, call.now)
    // Called anew with each week, so every week is measured by the people of its own last day.
    const people = ({ to }: Days) => askedPeople(call, to)
    return points.map(([date, weeks]) => ({ date, yield: parseFloat(complianceOf(people, ...weeks).yield) }))
  },

  queryScoreInformation(call) {
    const week = askedDays(call, 'startDate', 'endDate')
    const department = askedDepartment(call, 'deptId', week.to)
    // The answer has two shapes: a department with others beneath it lists those units, one
    // without lists its people and their star changes.
    if (childrenAt(department.id, week.to).length) {
      const units = unitsOf(department, week.to, (one) => owesPoints(one, week))
      // The people of a unit are already settled, so the callback ignores the week; they are taken
      // out of the row that is sent.
      return pageOf(units, call.data, ({ people, ...unit }) => ({ ...unit, ...complianceOf(() => people, week) })).list
    }
    const people = peopleAt(everBelow(department.id), week.to)
    return {
      employeeFractionRecord: pageOf(scoresOf(people, week), call.data, scoreRow(week)).list,
      fractionMessage: page(starChangesOf(people, week), call.data).list,
    }
  },

  unqualifiedAgent(call) {
    const week = askedDays(call, 'startTime', 'endTime')
    const scores = scoresOf(askedPeople(call, week.to), week)
    // Any type but `reached` asks for those below the limit.
    const wanted = call.number('type') === pointLists.reached
    const listed = scores.filter((one) => qualifies(one) === wanted)
    return pageOf(listed, call.data, scoreRow(week))
  },

  // The score covers the whole range, the records only the page asked for.
  getAgentFractionMessage: (call) => ({
    fractionScore: count('points', ownRange(call)),
    fractionRecord: pageOf(entriesOf(call, call.me.id), call.data, ({ fractionName, fraction, time }) => ({
      fractionName,
      fractionScore: fraction,
      startTime: time,
    })),
  }),

  getFractionRecordByDate: (call) =>
    pageOf(
      entriesOf(call, askedColleague(call, 'employeeUuid', call.day('endTime')).id),
      call.data,
      ({ fractionName, fraction, time }) => ({
        fractionName,
        fraction,
        fractionTime: time,
      }),
    ),
})
