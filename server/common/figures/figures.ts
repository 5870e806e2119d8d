import { chartSteps } from '../../../src/api/codes/dashboards'
import { addDays, countEach, dayText, monday, type Call, type Range } from '../../core'
import { departments, type Department } from '../departments/organisation'
import { colleagues, countedIn } from '../people/people'
import { agentOf } from '../people/people.view'

/** Days from `from` to `to`, both included, with a label for charts. */
export interface Period {
  from: string
  to: string
  label: string
}

const lastDay = (year: number, month: number) => new Date(year, month + 1, 0)

export const dayOf = (now: Date, ago = 0): Period => {
  const day = dayText(addDays(now, -ago))
  return { from: day, to: day, label: day }
}

export const weekOf = (now: Date, ago = 0): Period => {
  const start = addDays(monday(now), -7 * ago)
  const [from, to] = [dayText(start), dayText(addDays(start, 6))]
  return { from, to, label: `${from.slice(5)}-${to.slice(5)}`.replace(/(\d\d)-(\d\d)/g, '$1.$2') }
}

export const monthOf = (now: Date, ago = 0): Period => {
  const start = new Date(now.getFullYear(), now.getMonth() - ago, 1)
  return { from: dayText(start), to: dayText(lastDay(start.getFullYear(), start.getMonth())), label: dayText(start).slice(0, 7) }
}

/** "2026-05": the month that lies so many after that of the date. */
export const monthAfter = (date: Date, months: number): string => monthOf(date, -months).label

const steps: Record<number, [(now: Date, ago?: number) => Period, length: number]> = {
  [chartSteps.day]: [dayOf, 14],
  [chartSteps.week]: [weekOf, 10],
  [chartSteps.month]: [monthOf, 12],
}

/** The periods of a trend chart, oldest first. Whatever is no step is by month. */
export function periods(type: number, now: Date): Period[] {
  const [period, length] = steps[type] ?? steps[chartSteps.month]!
  return Array.from({ length }, (_, ago) => period(now, ago)).reverse()
}

/** A chart by the request's `type`: each period is a record with one key. That of a week has a ":" after its label. */
export function trend<T>(call: Call, value: (period: Period) => T): Record<string, T>[] {
  const type = call.number('type')
  return periods(type, call.now).map((period) => ({
    [type === chartSteps.week ? `${period.label}:${period.from}` : period.label]: value(period),
  }))
}

export interface Place {
  id: number
  amount: number
}

const best = (places: Place[]) => places.filter((one) => one.amount > 0).sort((one, other) => other.amount - one.amount)

/** The colleagues of a city by one of their figures, best first. */
export function rankPeople(figure: string, range: Range, cityId: number): Place[] {
  const each = countEach(figure, range)
  return best(colleagues(cityId).map(({ id }) => ({ id, amount: each.get(id) ?? 0 })))
}

/** The departments of a kind by what was done in and below them. */
export function rankDepartments(figure: string, range: Range, cityId: number, deptType: Department['deptType']): Place[] {
  const each = countEach(figure, range, (id, moment) => countedIn(id, moment).find((dept) => dept.deptType === deptType)?.id)
  const ranked = departments.where((one) => one.cityId === cityId && one.deptType === deptType)
  return best(ranked.map(({ id }) => ({ id, amount: each.get(id) ?? 0 })))
}

export function leader({ id }: Place) {
  const { employeeName, employeeDept, employeeAvatar } = agentOf(id)
  return { id, employeeName, deptName: employeeDept, url: employeeAvatar }
}
