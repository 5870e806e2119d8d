import { repeats } from '@/api/codes/work-logs'
import { pick } from '@/runtime/questions'
import { agencyNow } from '@/runtime/text/agency-time'
import { daysOfKind, hourList, minuteList, type Entry } from './log-form-options'

/** A day as the first wheel has it, and a time of day: "09:30". */
export interface DayAndTime {
  day: Entry
  time: string
}

/** Where the wheels of a filled row stand: its day, or the number of its weekday or day of the month, and its time. */
export interface Standing {
  day?: string | number | null
  time?: string | null
}

type Repeat = number | null | undefined
type Wheel = [entries: Entry[], start: string, look?: 'wide' | 'narrow']

const until: Wheel = [[{ value: '至', label: '至' }], '至', 'narrow']
/** Stands on `time`, or on `otherwise` where it has no such hour. */
function clock(time: string | null | undefined, otherwise: string, hours = hourList): Wheel[] {
  const known = time && hours.some(({ value }) => time.startsWith(value))
  const [hour, minute] = (known ? time : otherwise).split(':') as [string, string]
  return [
    [hours, hour],
    [minuteList, minute],
  ]
}

/** Stands on `day`, else on today, or on today's weekday or day of the month. */
function dayWheel(kind: Repeat, day?: Standing['day']): Wheel {
  const days = daysOfKind(kind)
  const now = agencyNow()
  const at = (wanted: Standing['day']) => days.find(({ value, extra }) => (extra ?? value) === wanted)
  return [days, (at(day) ?? at(kind === repeats.weekly ? now.getDay() || 7 : now.getDate()) ?? days.at(-1)!).value, 'wide']
}

async function turn(title: string, wheels: Wheel[]): Promise<Entry[] | undefined> {
  const columns = wheels.map(([entries, , className]) => entries.map(({ value, label }) => ({ value, text: label, className })))
  const chosen = await pick(columns, { title, value: wheels.map(([, start]) => start) })
  return chosen?.map((option, index) => wheels[index]![0].find(({ value }) => value === option.value)!)
}

const timeAt = (chosen: Entry[], place: number) => `${chosen[place]!.value}:${chosen[place + 1]!.value}`

export async function pickMeetingTime(
  title: string,
  kind: Repeat,
  [start, end]: Standing[] = [],
): Promise<(DayAndTime & { end: string }) | undefined> {
  const chosen = await turn(title, [dayWheel(kind, start?.day), ...clock(start?.time, '12:30'), until, ...clock(end?.time, '14:30')])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1), end: timeAt(chosen, 4) }
}

const reminderHours = hourList.filter(({ value }) => value >= '09' && value <= '18')

export async function pickReminder(kind: Repeat, { day, time }: Standing = {}): Promise<DayAndTime | undefined> {
  const chosen = await turn('选择提醒时间', [dayWheel(kind, day), ...clock(time, '09:30', reminderHours)])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1) }
}

/** The first and the last day: "2026/05/31". */
export async function pickActivityDays([first, last]: Standing[] = []): Promise<[string, string] | undefined> {
  const wheel = (standing?: Standing) => dayWheel(1, standing?.day).slice(0, 2) as Wheel
  const chosen = await turn('选择活动时间', [wheel(first), until, wheel(last)])
  return chosen && [chosen[0]!.value, chosen[2]!.value]
}

export async function pickPlanTime(kind: Repeat, otherwise: string, { day, time }: Standing): Promise<DayAndTime | undefined> {
  const chosen = await turn('选择时间', [dayWheel(kind, day), ...clock(time, otherwise)])
  return chosen && { day: chosen[0]!, time: timeAt(chosen, 1) }
}
