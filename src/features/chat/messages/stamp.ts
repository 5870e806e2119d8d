import dayjs from 'dayjs'

/** When something was said: "14:05" today, else with as much of the date as is needed. */
export function stampText(seconds: number, now = dayjs()): string {
  const then = dayjs(seconds * 1000)
  const days = now.startOf('day').diff(then.startOf('day'), 'day')
  if (days <= 0) return then.format('HH:mm')
  if (days === 1) return then.format('昨天 HH:mm')
  return then.format(then.year() === now.year() ? 'M月D日 HH:mm' : 'YYYY年M月D日 HH:mm')
}
