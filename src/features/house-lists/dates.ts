import type { HouseSearchQuery } from '@/store/search'

type Dates = Pick<HouseSearchQuery, 'startDate' | 'endDate'>

/** The chips over a list: since when its listings were entered. */
const starts: Record<string, (today: Date) => Date> = {
  今日房源: (today) => today,
  近三天: (today) => daysBefore(today, 3),
  近七天: (today) => daysBefore(today, 7),
  近一月: (today) => new Date(today.getFullYear(), today.getMonth() - 1, today.getDate()),
}
export const dateChips = Object.keys(starts)

const daysBefore = (day: Date, days: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate() - days)
const dayText = (day: Date) => [day.getFullYear(), day.getMonth() + 1, day.getDate()].join('-')

export const datesOf = (chip: string, now: Date): Dates => ({
  startDate: `${dayText(starts[chip]!(now))} 00:00:00`,
  endDate: `${dayText(now)} 23:59:59`,
})

/** The chip behind the dates of a query, also when midnight has passed since. */
export function chipOf({ startDate, endDate }: Dates): string | undefined {
  const [year = 0, month = 0, day = 0] = endDate.split(/[- ]/).map(Number)
  return startDate ? dateChips.find((chip) => datesOf(chip, new Date(year, month - 1, day)).startDate === startDate) : undefined
}
