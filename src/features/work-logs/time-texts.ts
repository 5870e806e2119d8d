import { logTypes, repeats } from '@/api/codes/work-logs'
import { dateText, joined, momentText } from '@/runtime/text/values'
import { dataFilter, getWeekday } from './log-form-options'
import { dayOf, timeOf, type LogFields, type Occurrence } from './occurrence'
import type { DayAndTime, Standing } from './wheels'

type Maybe<T> = T | null | undefined

export const endsTooEarly = '结束时间不能早于开始时间'
export const startsTooEarly = '会议时间不能早于当前时间'

/** "2026/05/31 09:30" */
export const slashedMoment = (moment: Maybe<string>) => dateText(moment, 'YYYY/MM/DD HH:mm')

/** What the wheels stand on, as a field shows it and as it is sent. */
export const pickedText = ({ day, time }: DayAndTime) => `${day.value}  ${time}`
export const pickedMoment = ({ day, time }: DayAndTime) => `${day.value.replaceAll('/', '-')} ${time}`

const onDate = (moment: Maybe<string>): Standing => ({ day: dataFilter(moment), time: timeOf(moment) })
const numberOfDay = (kind: Maybe<number>, week: Maybe<number>, month: Maybe<number>) =>
  kind === repeats.weekly ? (week === 0 ? 7 : week) : month

/** Where a stored time stands on the wheels of its kind. */
export const standingTime = (kind: Maybe<number>, log: LogFields, edge: 'Start' | 'End'): Standing =>
  kind === repeats.once
    ? onDate(log[`logTimeSingle${edge}`])
    : { day: numberOfDay(kind, log.logTimeWeek, log.logTimeMonth), time: log[`logTimeNoSingle${edge}`] }

/** The same for a reminder; `moment` is that of a single one. */
export const standingReminder = (kind: Maybe<number>, log: LogFields, moment: Maybe<string>): Standing =>
  kind === repeats.once
    ? onDate(moment)
    : { day: numberOfDay(kind, log.logRemindTimeWeek, log.logRemindTimeMonth), time: log.logRemindTimeNoSingle }

/** "每周三", "每月5日", "每天" */
function repeatText(kind: Maybe<number>, week: Maybe<number>, month: Maybe<number>, sunday?: string): string {
  return kind === repeats.daily ? '每天' : kind === repeats.weekly ? `每周${getWeekday(week, sunday)}` : `每月${month ?? ''}日`
}

const repeatDay = (log: LogFields, sunday?: string) => repeatText(log.logTimeType, log.logTimeWeek, log.logTimeMonth, sunday)

export const timesOfDay = (log: LogFields) => joined([log.logTimeNoSingleStart, log.logTimeNoSingleEnd], ' 至 ')

/** "每周三 09:30 至 10:00" */
export const seriesTime = (log: LogFields, sunday?: string) => `${repeatDay(log, sunday)} ${timesOfDay(log)}`

/** "2026-05-31 09:30 至 10:00" */
export const singleTime = (log: LogFields) => joined([momentText(log.logTimeSingleStart), timeOf(log.logTimeSingleEnd)], ' 至 ')

/** One date of a meeting in a list. */
export const dateTime = ({ actualTime, employeeTodoLog: log }: Occurrence) =>
  log.logTimeType === repeats.once ? singleTime(log) : `${dayOf(actualTime)} ${timesOfDay(log)}`

/** The first and the last day of an activity or a task. */
export const daySpan = (log: LogFields) => joined([dayOf(log.logTimeSingleStart), dayOf(log.logTimeSingleEnd)], ' 至 ')

/** The time of a log in the form that edits it. */
export function editedTime(log: LogFields): string {
  if (log.logType === logTypes.activity) return daySpan(log)
  return log.logTimeType === repeats.once ? singleTime(log) : seriesTime(log)
}

/** The time of a log in its detail. */
export function detailTime({ actualTime, employeeTodoLog: log }: Occurrence, asSeries: boolean): string {
  if (log.logType === logTypes.activity) return daySpan(log)
  if (!asSeries) return momentText(actualTime)
  if (log.logTimeType !== repeats.weekly && log.logTimeType !== repeats.monthly) return momentText(log.logTimeSingleStart)
  return joined([repeatDay(log), log.logTimeNoSingleStart], log.logTimeType === repeats.weekly ? '  ' : ' ')
}

export const singleReminders = (log: LogFields): string[] => (log.logRemindTimeSingle ?? '').split(',').filter(Boolean)

/** "" for a log without a reminder. */
export function reminderText(log: LogFields, sunday?: string): string {
  if (log.logRemindTimeType === repeats.once) return singleReminders(log).map(momentText).join(',')
  if (!log.logRemindTimeType || !log.logRemindTimeNoSingle) return ''
  return `${repeatText(log.logRemindTimeType, log.logRemindTimeWeek, log.logRemindTimeMonth, sunday)} ${log.logRemindTimeNoSingle}`
}

/** Start and end of one date of a plan, or of the series. */
export function planTimes({ actualTime, employeeTodoLog: log }: Occurrence, asSeries: boolean): [start: string, end: string] {
  if (log.logTimeType === repeats.once) return [slashedMoment(log.logTimeSingleStart), slashedMoment(log.logTimeSingleEnd)]
  const day = asSeries ? repeatDay(log) : dayOf(actualTime)
  return [joined([day, log.logTimeNoSingleStart], ' '), joined([day, log.logTimeNoSingleEnd], ' ')]
}
