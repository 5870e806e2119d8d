import { refuse, table, timeText, toDate, type Call, type Row } from '../../core'
import { limits } from '../../limits'

/** Who must attend, as the publisher named them. */
export interface Rule {
  /** Counted within its log. */
  id: number
  /** 1 a post, 2 a role, 3 a store, 4 newcomers, 5 a store at a business meeting, 6 one colleague */
  type: 1 | 2 | 3 | 4 | 5 | 6
  postId?: number
  deptId?: number
  roleId?: number
  roleName?: string
  /** Of directors: 1 those for listings, 2 those for customers. */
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
  /** 1 meeting, 2 activity, 3 plan */
  logType: 1 | 2 | 3
  /** Of a meeting: 1 business, 2 training. Its head decides on leave. */
  customMeetingType?: 1 | 2
  logName: string
  logContent: string
  /** 1 single, 2 weekly, 3 monthly, 4 daily */
  logTimeType: 1 | 2 | 3 | 4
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
  /** 1: who takes part signs in. */
  logSignState: 0 | 1
  isOnWorkAddress?: 0 | 1
  isNoNeedClock?: 0 | 1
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
  /** 1 attends, 2 has asked for leave, 0 is on leave */
  isJoin?: 0 | 1 | 2
  isSign?: 1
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
  /** Of a plan: 1 open, 0 done. Meetings end by themselves. */
  endState: 0 | 1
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
  log.logTimeType === 1 ? (log.logTimeSingleEnd ?? actualTime) : `${actualTime.slice(0, 10)} ${log.logTimeNoSingleEnd ?? '23:59'}:00`

export const signFromOf = ({ actualTime }: Occurrence) => timeText(new Date(toDate(actualTime).getTime() - limits.signMinutes * 60_000))

export function isPausedAway({ seriesId, actualTime }: Occurrence): boolean {
  const pausedAt = workLogs.get(seriesId)?.pausedAt
  return pausedAt !== undefined && actualTime > pausedAt
}

export const takesPlace = (occurrence: Occurrence) => !occurrence.deleted && !isPausedAway(occurrence)

export const takesPart = ({ members, heads }: WorkLog, employeeId: number) => members.includes(employeeId) || heads.includes(employeeId)

export const answerOf = ({ answers, othersCame }: Occurrence, employeeId: number): Answer =>
  answers[employeeId] ?? (othersCame ? { isSign: 1 } : {})

export const byTime = (one: Occurrence, other: Occurrence) => one.actualTime.localeCompare(other.actualTime)

export function existing(id: unknown): Occurrence {
  const occurrence = occurrences.get(id)
  return occurrence && !occurrence.deleted ? occurrence : refuse('日志不存在或已删除')
}

export function mustHavePublished({ createBy }: WorkLog, call: Call): void {
  if (createBy !== call.me.id) refuse('只有发布人可以操作')
}
