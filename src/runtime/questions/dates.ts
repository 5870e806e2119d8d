import dayjs, { type Dayjs } from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'

/** How far a question reaches: a day, or a whole year (1950). */
export type Reach = Date | number

interface Wheels {
  /** Where the wheels stand at first. */
  start: Date
  from: Date
  to: Date
}

const inYear = (year: number) => dayjs(new Date(year, 0))

/** "2026-05-31 08:00", "2026/05/31" or "1998"; now for anything else. */
function read(value: string | Date | undefined): Dayjs {
  const date = dayjs(value ?? agencyNow())
  return date.isValid() ? date : dayjs(agencyNow())
}

/** An end that the caller leaves open lies ten years beyond today, the value and the other end. */
export function wheelsOf({ value, from, to }: { value?: string | Date; from?: Reach; to?: Reach }): Wheels {
  const start = read(value)
  const first = typeof from === 'number' ? inYear(from) : from && dayjs(from)
  const last = typeof to === 'number' ? inYear(to).endOf('year') : to && dayjs(to)
  const years = [dayjs(agencyNow()), start, first, last].flatMap((date) => (date ? [date.year()] : []))
  const earliest = first ?? inYear(Math.min(...years) - 10)
  const latest = last ?? inYear(Math.max(...years) + 10).endOf('year')
  const within = start.isBefore(earliest) ? earliest : start.isAfter(latest) ? latest : start
  return { start: within.toDate(), from: earliest.toDate(), to: latest.toDate() }
}
