import { askedDepartment } from '../../common/departments/reach'
import { periods, type Period } from '../../common/figures/figures'
import { peopleBelow } from '../../common/people/people'
import { count, own, type Call, type Range } from '../../core'

/** Operations call their days `startDate` or `startTime`; one that names none means today. */
export const askedDays = (call: Call) => ({
  from: call.day('startDate') || call.day('startTime') || call.today,
  to: call.day('endDate') || call.day('endTime') || call.today,
})

/** These days, and everybody in and below the department that is named under `field`. */
export const askedRange = (call: Call, field = 'deptId'): Range => ({
  ...askedDays(call),
  who: peopleBelow(askedDepartment(call, field).id),
})

/** Measures under the names that they are answered by. */
export const countAll = <Name extends string>(measures: Record<Name, string>, range: Range) =>
  Object.fromEntries(Object.entries<string>(measures).map(([name, figure]) => [name, count(figure, range)])) as Record<Name, number>

/** Here 3 is by day, 1 by week and 2 by month; `periods` counts 1, 2, 3. */
const groupings: Record<string, number> = { 3: 1, 1: 2, 2: 3 }

/** The points of a trend chart, newest first. Each has up to four values, `a` to `d`. */
export const trendOf = (call: Call, valuesIn: (period: Period) => number[]) =>
  periods(own(groupings, call.text('type')) ?? 3, call.now)
    .toReversed()
    .map((period) => ({ date: period.label, data: Object.fromEntries(valuesIn(period).map((value, place) => ['abcd'[place], value])) }))
