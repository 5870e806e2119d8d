import type { Code } from '@/api/codes/code'
import { logTypes } from '@/api/codes/work-logs'
import { dateText, momentText } from '@/runtime/text/values'
import { dayOf, type Occurrence } from '../occurrence'
import { importanceColour } from './colours'

interface DayTag {
  text: string
  /** Of a plan's dot. */
  colour?: string
}

const tagOf = (one: Occurrence): DayTag => ({ text: one.employeeTodoLog.logName ?? '' })
const ofType = (logs: Occurrence[], type: Code<typeof logTypes>) => logs.filter((one) => one.employeeTodoLog.logType === type)

/** What the cells of the month name, by day: today's running activities, then meetings, then plans whether open or done. */
export function dayTags(logs: Occurrence[], plans: Occurrence[], now: Date): Record<string, DayTag[]> {
  const tags: Record<string, DayTag[]> = {}
  const add = (day: string, tag: DayTag) => (tags[day] ??= []).push(tag)
  const moment = momentText(now)
  for (const activity of ofType(logs, logTypes.activity)) {
    const { logTimeSingleStart: start, logTimeSingleEnd: end } = activity.employeeTodoLog
    if (momentText(start) <= moment && moment <= momentText(end)) add(dateText(now), tagOf(activity))
  }
  for (const meeting of ofType(logs, logTypes.meeting)) add(dayOf(meeting.actualTime), tagOf(meeting))
  for (const plan of plans) add(dayOf(plan.actualTime), { ...tagOf(plan), colour: importanceColour(plan) })
  return tags
}

/** Whether an activity is running when the day begins. Days that are over aren't marked. */
export function isActivityRange(logs: Occurrence[], day: string, today: string): boolean {
  const midnight = `${day} 00:00`
  const runs = ({ employeeTodoLog: log }: Occurrence) =>
    momentText(log.logTimeSingleStart) <= midnight && momentText(log.logTimeSingleEnd) > midnight
  return day >= today && ofType(logs, logTypes.activity).some(runs)
}
