import dayjs from 'dayjs'

export interface DayEntry {
  date: string
  day: string
}

/** The days of the week that begins on `monday`, newest first. The running week ends today. */
export function daysOfWeek(monday: string, today = dayjs()): DayEntry[] {
  const days = [...'一二三四五六日'].map((name, index) => ({
    date: dayjs(monday).add(index, 'day').format('YYYY-MM-DD'),
    day: `星期${name}`,
  }))
  const place = days.findIndex(({ date }) => today.isSame(date, 'day'))
  return days.slice(0, place < 0 ? undefined : place + 1).reverse()
}
