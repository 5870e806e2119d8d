import { chartSteps, trendSteps } from '../../../src/api/codes/dashboards'
import { askedDepartment, reachedDepartment } from '../../common/departments/reach'
import { periods, type Period } from '../../common/figures/figures'
import { everBelow, everIn } from '../../common/people/people'
import { count, own, type Call, type People, type Range } from '../../core'

/** Operations call their days `startDate` or `startTime`; one that names none means today. */
export const askedDays = (call: Call) => ({
  from: call.day('startDate') || call.day('startTime') || call.today,
  to: call.day('endDate') || call.day('endTime') || call.today,
})

/** Everybody in and below a department; of a `directRow`, those who sit in it. Of a row, `within` is the department above. */
export const peopleOfRow = (deptId: number, within?: number): People => (deptId < 0 ? everIn(-deptId) : everBelow(deptId, within))

/** These days, and the people of the department or row that is named under `field`. */
export function askedRange(call: Call, field = 'deptId'): Range {
  const asked = call.number(field)
  const days = askedDays(call)
  const deptId = asked < 0 ? -reachedDepartment(call.me, -asked, days.to).id : askedDepartment(call, field, days.to).id
  return { ...days, who: peopleOfRow(deptId) }
}

/** Measures under the names that they are answered by. */
export const countAll = <Name extends string>(measures: Record<Name, string>, range: Range) =>
  Object.fromEntries(Object.entries<string>(measures).map(([name, figure]) => [name, count(figure, range)])) as Record<Name, number>

const groupings: Record<string, number> = {
  [trendSteps.day]: chartSteps.day,
  [trendSteps.week]: chartSteps.week,
  [trendSteps.month]: chartSteps.month,
}

/** The points of a trend chart, newest first. Each has up to four values, `a` to `d`. */
export const trendOf = (call: Call, valuesIn: (period: Period) => number[]) =>
  periods(own(groupings, call.text('type')) ?? chartSteps.month, call.now)
    .toReversed()
    .map((period) => ({ date: period.label, data: Object.fromEntries(valuesIn(period).map((value, index) => ['abcd'[index], value])) }))
