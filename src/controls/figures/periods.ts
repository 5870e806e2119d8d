import dayjs, { type Dayjs } from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'
import { getWeek } from '@/runtime/text/calendar'
import { dateText } from '@/runtime/text/values'

/** First and last day, both included: "2026-05-31". Both are "" where there is no limit. */
export interface Days {
  startTime: string
  endTime: string
}

/** Under the names that many operations and screens have for them. */
export const asDates = ({ startTime, endTime }: Days) => ({ startDate: startTime, endDate: endTime })

const text = (day: Dayjs) => day.format('YYYY-MM-DD')

export const oneDay = (day: Dayjs): Days => ({ startTime: text(day), endTime: text(day) })

/** Monday to Sunday of the week that holds the day, or of one so many weeks from it. */
export const weekOf = (day: Dayjs, offset = 0): Days => ({ startTime: getWeek(offset, false, day), endTime: getWeek(offset, true, day) })

export const allOf = (unit: 'month' | 'year', day: Dayjs): Days => ({ startTime: text(day.startOf(unit)), endTime: text(day.endOf(unit)) })

const presets = {
  今天: oneDay,
  昨天: (today) => oneDay(today.subtract(1, 'day')),
  前天: (today) => oneDay(today.subtract(2, 'day')),
  本周: (today) => weekOf(today),
  上周: (today) => weekOf(today, -1),
  上上周: (today) => weekOf(today, -2),
  本月: (today) => allOf('month', today),
  本年: (today) => allOf('year', today),
  不限: () => ({ startTime: '', endTime: '' }),
} satisfies Record<string, (today: Dayjs) => Days>

export type Preset = keyof typeof presets

export const usualPresets: readonly Preset[] = ['今天', '昨天', '本周', '上周', '本月']

/** What a dashboard of listings can show of its days. */
export const dataTabs = ['房源增量', '房源总量', '带看', '维护', '对盘']

/** The days of a preset. What is still running ends today; with `whole`, on its last day. */
export function daysOf(preset: Preset, { whole = false, today = dayjs(agencyNow()) } = {}): Days {
  const { startTime, endTime } = presets[preset](today)
  return { startTime, endTime: whole || endTime <= text(today) ? endTime : text(today) }
}

/** With or without leading zeros. */
export const sameDays = (one: Days, other: Days): boolean =>
  dateText(one.startTime) === dateText(other.startTime) && dateText(one.endTime) === dateText(other.endTime)
