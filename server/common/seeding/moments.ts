import { addDays, dayText, monday, Random, timeText, toDate } from '../../core'

const [opens, closes] = [9, 21]
const minutesOfWork = (closes - opens) * 60

/** So many minutes of office hours after a moment, or before it: the nights in between don't count. */
export function inOfficeTime(from: Date, minutes: number): Date {
  const opening = new Date(from)
  opening.setHours(opens, 0, 0, 0)
  const worked = Math.min(minutesOfWork, Math.max(0, (from.getTime() - opening.getTime()) / 60_000)) + minutes
  const days = Math.floor(worked / minutesOfWork)
  return new Date(addDays(opening, days).getTime() + (worked - days * minutesOfWork) * 60_000)
}

/** About so many hours ago, and by day: 24 of them are a day of office hours. */
export const hoursAgo = (now: Date, hours: number) => timeText(inOfficeTime(now, (-hours * minutesOfWork) / 24))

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
  if (moment.getHours() >= opens && moment.getHours() < closes) return timeText(moment)
  // What would fall into the night moves into that day's office hours, or the nearest ones where there is room for it.
  const byDay = new Date(moment)
  byDay.setHours(opens + (moment.getHours() % 12))
  const minutes = moment.getMinutes() + 1
  const fitting = [byDay, inOfficeTime(moment, minutes), inOfficeTime(moment, -minutes)]
  return timeText(fitting.find((one) => one.getTime() >= start && one.getTime() <= start + span) ?? moment)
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
