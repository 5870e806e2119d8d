import { pick } from '@/runtime/questions'
import { daysOfKind, getDates, hourList, minuteList, type Entry } from './log-form-options'

/** A day as the first wheel has it, and a time of day: "09:30". */
export interface DayAndTime {
  day: Entry
  time: string
}

type Repeat = number | null | undefined
type Wheel = [entries: Entry[], start: string, look?: 'wide' | 'narrow']

const tilde: Wheel = [[{ value: '~', label: '~' }], '~', 'narrow']
const clock = (hour: string, hours = hourList): Wheel[] => [
  [hours, hour],
  [minuteList, '30'],
]

/** Stands on today, or on today's weekday or day of the month unless `number` names another. */
function dayWheel(kind: Repeat, number?: number | null): Wheel {
  const days = daysOfKind(kind)
  const now = new Date()
  const wanted = number || (kind === 2 ? now.getDay() || 7 : now.getDate())
  return [days, (days.find(({ extra }) => extra === wanted) ?? days.at(-1)!).value, 'wide']
}

async function turn(title: string, wheels: Wheel[]): Promise<Entry[] | undefined> {
  const columns = wheels.map(([entries, , className]) => entries.map(({ value, label }) => ({ value, text: label, className })))
  const chosen = await pick(columns, { title, value: wheels.map(([, start]) => start) })
  return chosen?.map((option, index) => wheels[index]![0].find(({ value }) => value === option.value)!)
}

const timeAt = (chosen: Entry[], place: number) => `${chosen[place]!.value}:${chosen[place + 1]!.value}`

export async function pickMeetingTime(title: string, kind: Repeat): Promise<(DayAndTime & { end: string }) | undefined> {
  const chosen = await turn(title, [dayWheel(kind), ...clock('12'), tilde, ...clock('14')])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1), end: timeAt(chosen, 4) }
}

const reminderHours = hourList.filter(({ value }) => value >= '09' && value <= '18')

export async function pickReminder(kind: Repeat): Promise<DayAndTime | undefined> {
  const chosen = await turn('选择提醒时间', [dayWheel(kind), ...clock('09', reminderHours)])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1) }
}

/** The first and the last day: "2026/05/31". */
export async function pickActivityDays(): Promise<[string, string] | undefined> {
  const dates = getDates()
  const days: Wheel = [dates, dates.at(-1)!.value]
  const chosen = await turn('选择活动时间', [days, tilde, days])
  return chosen && [chosen[0]!.value, chosen[2]!.value]
}

export async function pickPlanTime(kind: Repeat, hour: string, dayNumber?: number | null): Promise<DayAndTime | undefined> {
  const chosen = await turn('选择时间', [dayWheel(kind, dayNumber), ...clock(hour)])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1) }
}
