const two = (value: number) => String(value).padStart(2, '0')

/** "2026-05-31" */
export const dayText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`

/** "2026-05-31 08:05:00": how every moment is stored. */
export const timeText = (date: Date) => `${dayText(date)} ${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`

/** A day or moment as it is stored, and so can be compared: the app also sends "2026-5-3". */
export const padded = (text: string) => text.replace(/^(\d{4})-(\d\d?)(?:-(\d\d?))?/, (day) => day.replace(/\b\d\b/g, '0$&'))

export function toDate(text: string): Date {
  const [day = '', time = '00:00:00'] = padded(text).split(/[ T]/)
  return new Date(`${day}T${time.length === 5 ? `${time}:00` : time}`)
}

export function addDays(date: Date, days: number): Date {
  const moved = new Date(date)
  moved.setDate(moved.getDate() + days)
  return moved
}

/** How many days there are from one to the other, both included. */
export const daysFrom = (first: string, last: string): number =>
  Math.round((toDate(last).getTime() - toDate(first).getTime()) / 86_400_000) + 1

/** So many days in a row. */
export const datesFrom = (first: string, count: number): string[] =>
  Array.from({ length: count }, (_, index) => dayText(addDays(toDate(first), index)))

/** Monday 00:00 of the week. */
export function monday(date: Date): Date {
  const day = addDays(date, -((date.getDay() + 6) % 7))
  day.setHours(0, 0, 0, 0)
  return day
}
