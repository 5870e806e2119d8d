import dayjs from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'

export interface DayEntry {
  date: string
  day: string
}

const weekdays = ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日']

/** The days of the week that begins on `monday`, newest first. The running week ends today. */
export function daysOfWeek(monday: string, today = dayjs(agencyNow())): DayEntry[] {
  const days = weekdays.map((day, index) => ({
    date: dayjs(monday).add(index, 'day').format('YYYY-MM-DD'),
    day,
  }))
  const place = days.findIndex(({ date }) => today.isSame(date, 'day'))
  return days.slice(0, place < 0 ? undefined : place + 1).reverse()
}
