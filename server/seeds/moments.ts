import { addDays, monday, timeText, toDate, type Random } from '../core'

/** A moment in office hours, `ago` days before `now` and never after it. */
export function momentOn(now: Date, ago: number, random: Random): string {
  const moment = addDays(now, -ago)
  moment.setHours(random.between(9, 19), random.between(0, 59), random.between(0, 59), 0)
  if (moment <= now) return timeText(moment)
  const morning = new Date(now)
  morning.setHours(now.getHours() > 8 ? 8 : 0, 0, 0, 0)
  return timeText(new Date(morning.getTime() + random.next() * (now.getTime() - morning.getTime())))
}

/** A moment between `from` and `now`, for what followed on something. */
export function later(from: string, now: Date, random: Random): string {
  const start = toDate(from).getTime()
  return timeText(new Date(start + random.next() * Math.max(0, now.getTime() - start)))
}

/**
 * When the records 0, 1, 2 … of a list happened: today, yesterday, last week, last month, and from then on as it falls,
 * the last days more often. So no figure of these times is empty. Nothing happened before `from`.
 */
export function spread(index: number, now: Date, random: Random, from = ''): string {
  const lastFriday = Math.floor((now.getTime() - monday(now).getTime()) / 86_400_000) + 3
  const ago = [0, 1, lastFriday, now.getDate() + 9][index]
  const moment = ago === undefined ? timeText(random.past(now)) : momentOn(now, ago, random)
  return moment < from ? later(from, now, random) : moment
}

/** The same for somebody's long record: the first few as above, the others evenly over the year. */
export function overYear(index: number, now: Date, random: Random, from = ''): string {
  if (index < 4) return spread(index, now, random, from)
  const moment = momentOn(now, random.between(3, 360), random)
  return moment < from ? later(from, now, random) : moment
}
