import { monthOf, weekOf, type Period } from '../../common/figures/figures'
import { refuse, toDate, type Call } from '../../core'

/** A day that the app has sent. */
export function dateIn(text: unknown): Date {
  const date = toDate(String(text ?? ''))
  return Number.isNaN(date.getTime()) ? refuse('日期格式错误') : date
}

/** The Monday of the week that holds a day. */
export const weekIn = (text: unknown): string => weekOf(dateIn(text)).from

/** The Monday of the week that a request names under `field`, else of this one. */
export const askedWeek = (call: Call, field = 'startDate'): string => weekIn(call.text(field) || call.today)

export const sundayOf = (week: string): string => weekOf(toDate(week)).to

export const daysOfMonth = (month: string): Period => monthOf(toDate(`${month}-01`))

export const quarterOf = (date: Date): number => Math.floor(date.getMonth() / 3) + 1

export const monthsOfQuarter = (year: number, quarter: number): Period[] =>
  [3, 2, 1].map((before) => monthOf(new Date(year, quarter * 3 - before, 1)))

export function daysOfQuarter(year: number, quarter: number) {
  const [first, , last] = monthsOfQuarter(year, quarter)
  return { from: first!.from, to: last!.to }
}

export const isOver = (week: string, now: Date): boolean => week < weekOf(now).from
