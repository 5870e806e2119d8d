import type { Code } from '../../../src/api/codes/code'
import { flags } from '../../../src/api/codes/flags'
import { endStates, joinAnswers, logTypes, meetingTypes, repeats, ruleTypes } from '../../../src/api/codes/work-logs'
import { refuse, table, timeText, toDate, type Call, type Row } from '../../core'
import { limits } from '../../limits'

declare module '../../core/events' {
  interface Events {
    /** It was deleted, or moved to another day: what was answered for it counts no more. */
    'log.dateGone': { occurrence: Occurrence; now: Date }
  }
}

/** Who must attend, as the publisher named them. */
export interface Rule {
  /** Counted within its log. */
  id: number
  type: Code<typeof ruleTypes>
  postId?: number
  deptId?: number
  roleId?: number
  roleName?: string
  customOrHousing?: number
  storeDeptId?: number
  joinWeeks?: number
  employeeId?: number
  /** Whom this rule brought in; nobody stands under two. */
  members: number[]
}

/** Independent agents ("alone") lose work points, heads ("shop") pay yuan; lateness counts by the minute. */
export const deductionFields = [
  'aloneRoleVacation',
  'shopRoleVacation',
  'aloneLate',
  'shopLate',
  'aloneRoleAbsent',
  'shopRoleAbsent',
] as const
export type Deductions = Partial<Record<(typeof deductionFields)[number], number>>

/** A meeting, an activity or a plan. One that repeats has an occurrence for each date. */
export interface WorkLog extends Row {
  logType: Code<typeof logTypes>
  /** Its head decides on leave. */
  customMeetingType?: Code<typeof meetingTypes>
  logName: string
  logContent: string
  logTimeType: Code<typeof repeats>
  logRemindTimeType?: number
  /** Date and time of a single one; an activity may have several reminders, joined by ",". */
  logTimeSingleStart?: string
  logTimeSingleEnd?: string
  logRemindTimeSingle?: string
  /** Time of day of one that repeats; `logTimeWeek` counts from Monday, 1. */
  logTimeNoSingleStart?: string
  logTimeNoSingleEnd?: string
  logRemindTimeNoSingle?: string
  logTimeWeek?: number
  logRemindTimeWeek?: number
  logTimeMonth?: number
  logRemindTimeMonth?: number
  /** Who takes part signs in. */
  logSignState: Code<typeof flags>
  isOnWorkAddress?: Code<typeof flags>
  isNoNeedClock?: Code<typeof flags>
  deductions?: Deductions
  logLocation: string
  longitude?: number
  latitude?: number
  importantLevel?: 'A' | 'B' | 'C'
  /** Of a plan: 1 at its start … 5 a day before. */
  remindAdvance?: number
  cityId: number
  createBy: number
  heads: number[]
  rules?: Rule[]
  /** The departments of an activity; -1 stands for all. */
  deptIds?: number[]
  members: number[]
  /** Members say whether they come; otherwise everybody is expected. */
  invitation?: true
  /** Route name of an activity's own screen. */
  activityUrl?: string
  activityTemplate?: string
  activityHorseRaceLamp?: string
  /** Since when a series is paused. */
  pausedAt?: string
  /** It gets no more dates: it was deleted, or tells how a series was before an edit. */
  retired?: true
}

export interface Answer {
  isJoin?: Code<typeof joinAnswers>
  isSign?: typeof flags.yes
  minutesLate?: number
  /** Why he asked for leave. */
  reason?: string
}

export interface Occurrence extends Row {
  /** What it shows: its series, or a log of its own once the two differ. */
  logId: number
  seriesId?: number
  /** The day on which the series had it, if it was edited by itself. */
  seriesDay?: string
  actualTime: string
  /** Of a plan. Meetings end by themselves. */
  endState: Code<typeof endStates>
  answers: Record<number, Answer>
  /** Members without an answer signed in on time; this keeps the seeded past small. */
  othersCame?: true
  /** Its deductions were charged. */
  settled?: true
  deleted?: true
}

export const workLogs = table<WorkLog>('workLogs', { from: 610_001 })
export const occurrences = table<Occurrence>('occurrences', { from: 620_001 })

export const logOf = ({ logId }: Occurrence): WorkLog => workLogs.the(logId)

export const endOf = (log: WorkLog, { actualTime }: Pick<Occurrence, 'actualTime'>) =>
  log.logTimeType === repeats.once
    ? (log.logTimeSingleEnd ?? actualTime)
    : `${actualTime.slice(0, 10)} ${log.logTimeNoSingleEnd ?? '23:59'}:00`

export const signFromOf = ({ actualTime }: Occurrence) => timeText(new Date(toDate(actualTime).getTime() - limits.signMinutes * 60_000))

export function isPausedAway({ seriesId, actualTime }: Occurrence): boolean {
  const pausedAt = workLogs.get(seriesId)?.pausedAt
  return pausedAt !== undefined && actualTime > pausedAt
}

export const takesPlace = (occurrence: Occurrence) => !occurrence.deleted && !isPausedAway(occurrence)

export const takesPart = ({ members, heads }: WorkLog, employeeId: number) => members.includes(employeeId) || heads.includes(employeeId)

export const answerOf = ({ answers, othersCame }: Occurrence, employeeId: number): Answer =>
  answers[employeeId] ?? (othersCame ? { isSign: flags.yes } : {})

export const byTime = (one: Occurrence, other: Occurrence) => one.actualTime.localeCompare(other.actualTime)

export function existing(id: unknown): Occurrence {
  const occurrence = occurrences.get(id)
  return occurrence && !occurrence.deleted ? occurrence : refuse('日志不存在或已删除')
}

export function mustHavePublished({ createBy }: WorkLog, call: Call): void {
  if (createBy !== call.me.id) refuse('只有发布人可以操作')
}
