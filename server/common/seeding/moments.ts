import { addDays, dayText, monday, Random, timeText, toDate } from '../../core'

/** A moment in office hours, `ago` days before `now` and never after it. */
export function momentOn(now: Date, ago: number, random: Random): string {
  const moment = addDays(now, -ago)
  moment.setHours(random.between(9, 19), random.between(0, 59), random.between(0, 59), 0)
  if (moment <= now) return timeText(moment)
  const morning = new Date(now)
  morning.setHours(now.getHours() > 8 ? 8 : 0, 0, 0, 0)
  return timeText(new Date(morning.getTime() + random.next() * (now.getTime() - morning.getTime())))
}

/** When the record `index` of a colleague happened who is this month's best at something. */
export const inThisMonth = (index: number, now: Date): string => momentOn(now, index % now.getDate(), new Random(`month ${index}`))

export const isOfThisMonth = (moment: string, now: Date): boolean => moment.slice(0, 7) === dayText(now).slice(0, 7)

/** A moment between `from` and `now`, for what followed on something; within so many days when they are given. */
export function later(from: string, now: Date, random: Random, days = Infinity): string {
  const start = toDate(from).getTime()
  const span = Math.min(now.getTime() - start, days * 86_400_000)
  const moment = new Date(start + random.next() * Math.max(0, span))
  // What would fall into the night moves into that day's office hours, where there is room for it.
  const byDay = new Date(moment)
  if (moment.getHours() < 9 || moment.getHours() > 20) byDay.setHours(9 + (moment.getHours() % 12))
  return timeText(byDay.getTime() >= start && byDay.getTime() <= start + span ? byDay : moment)
}

/**
 * When the records 0, 1, 2 … of a list happened: today, yesterday, last week, last month, and from then on as it falls
 * within a year, with a little more in the later months. So no figure of these times is empty. What followed on something
 * came within two months `after` it.
 */
export function spread(index: number, now: Date, random: Random, after = ''): string {
  const lastFriday = Math.floor((now.getTime() - monday(now).getTime()) / 86_400_000) + 3
  const ago = [0, 1, lastFriday, now.getDate() + 9][index]
  if (ago === undefined && after) return later(after, now, random, 60)
  const moment = momentOn(now, ago ?? Math.floor(365 * random.next() ** 1.3), random)
  return moment < after ? later(after, now, random, 60) : moment
}

export const dayIn = (days: number, now: Date) => dayText(addDays(now, days))
