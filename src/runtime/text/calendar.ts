import dayjs, { type Dayjs } from 'dayjs'
import { storage } from '@/runtime/storage/storage'
import { agencyNow } from './agency-time'

/** Days as texts: "2026-05-31" */
const text = (day: Dayjs) => day.format('YYYY-MM-DD')
const monday = (day: Dayjs) => day.subtract((day.day() + 6) % 7, 'day')

/** Monday of this week, or its Sunday with `end`: "2026-05-25". Offset 1 is next week, -1 the last one, -2 the one before. */
export function getWeek(offset: number | string = 0, end = false, today = dayjs(agencyNow())): string {
  const weeks = Number(offset) || 0
  return text(monday(today).add(weeks * 7 + (end ? 6 : 0), 'day'))
}

export interface Period {
  /** Its number within the year. */
  value: number
  name: string
  startTime: string
  endTime: string
}

export interface Quarter extends Period {
  /** Its three months. */
  date: Pick<Period, 'startTime' | 'endTime'>[]
}

/** The years with the periods of each, and where today lies: index of the year and number of the period. */
export type CalendarTable<P extends Period> = [[string[], P[][]], [number, number] | []]

const firstYear = 2022
const years = Array.from({ length: 9 }, (_, index) => String(firstYear + index))

/** Weeks belong to the year of their Monday, so the first days of January can lie in the year before. */
export const weekTable = (today = dayjs(agencyNow())): CalendarTable<Period> => tableOf(weeksOf, today)
export const quarterTable = (today = dayjs(agencyNow())): CalendarTable<Quarter> => tableOf(quartersOf, today)

function tableOf<P extends Period>(periodsOf: (year: string) => P[], today: Dayjs): CalendarTable<P> {
  const lists = years.map(periodsOf)
  const day = text(today)
  for (const [index, list] of lists.entries()) {
    const current = list.find(({ startTime, endTime }) => startTime <= day && day <= endTime)
    if (current)
      return [
        [years, lists],
        [index, current.value],
      ]
  }
  return [[years, lists], []]
}

function weeksOf(year: string): Period[] {
  const weeks: Period[] = []
  let start = monday(dayjs(`${year}-01-07`))
  for (; start.year() === Number(year); start = start.add(7, 'day')) {
    const value = weeks.length + 1
    weeks.push({ value, name: `第${value}周`, startTime: text(start), endTime: text(start.add(6, 'day')) })
  }
  return weeks
}

export function quartersOf(year: string): Quarter[] {
  return [1, 2, 3, 4].map((value) => {
    const first = dayjs(`${year}-01-01`).month(value * 3 - 3)
    const date = [0, 1, 2].map((month) => monthOf(first.add(month, 'month')))
    return { value, name: `第${value}季度`, startTime: text(first), endTime: date[2]!.endTime, date }
  })
}

/** The server takes February without leading zeros, and no other month. */
function monthOf(first: Dayjs) {
  const form = first.month() === 1 ? 'YYYY-M-D' : 'YYYY-MM-DD'
  return { startTime: first.format(form), endTime: first.endOf('month').format(form) }
}

let kept = ''

/** Puts both tables into storage, where the targets read them; once a day is enough. */
export function keepCalendar(today = dayjs(agencyNow())): void {
  if (kept === text(today) && storage.get('weeks')) return
  kept = text(today)
  storage.set('weeks', weekTable(today))
  storage.set('quarters', quarterTable(today))
}
