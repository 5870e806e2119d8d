import dayjs from 'dayjs'
import type { Code } from '@/api/codes/code'
import { flags } from '@/api/codes/flags'
import { endStates, joinAnswers, logTypes, meetingTypes, repeats, taskLevels, taskPartStates, taskStates } from '@/api/codes/work-logs'
import { agencyNow } from '@/runtime/text/agency-time'
import type { Value } from '@/runtime/text/values'
import type { deductionRows, Kind } from './log-form-options'
import type { Member, MemberRule, ScopeDept, StoreHead } from './participants'

/** What leave, lateness and absence cost; of a task, what a delay does. */
export type Deductions = Partial<Record<(typeof deductionRows)[number]['field'] | 'taskExpireAmount', Value>>

/** A meeting, an activity, a plan or a task. Date-times come with a "T". */
export interface WorkLog {
  id: number
  logType: Code<typeof logTypes> | null
  logName: string | null
  logContent?: string | null
  logTimeType: Code<typeof repeats> | null
  /** Date and time of a single one. */
  logTimeSingleStart?: string | null
  logTimeSingleEnd?: string | null
  /** Time of day of one that repeats. */
  logTimeNoSingleStart?: string | null
  logTimeNoSingleEnd?: string | null
  /** 1 Monday … 6 Saturday; Sunday is 7 in some replies and 0 in others. */
  logTimeWeek?: number | null
  logTimeMonth?: number | null
  /** As `logTimeType`; only an activity's may differ from it. */
  logRemindTimeType?: number | null
  /** Several moments are joined by ",". */
  logRemindTimeSingle?: string | null
  logRemindTimeWeek?: number | null
  logRemindTimeMonth?: number | null
  logRemindTimeNoSingle?: string | null
  /** Who takes part signs in. */
  logSignState?: Code<typeof flags> | null
  /** There is a punch point at the meeting. */
  isOnWorkAddress?: Code<typeof flags> | null
  /** Who takes part needn't punch. */
  isNoNeedClock?: Code<typeof flags> | null
  employeeTodoLogDonate?: Deductions | null
  logStatus?: number | null
  cityId?: number | null
  logLocation?: string | null
  latitude?: number | null
  longitude?: number | null
  totalMembersNum?: number | null
  meetingHeads?: { id?: number; name?: string | null; avatarUrl?: string | null }[] | null
  /** Only the detail has these three. */
  employeeTodoLogMembersList?: Member[] | null
  employeeTodoLogParticipant?: MemberRule[] | null
  headDtos?: StoreHead[] | null
  customMeetingType?: number | null
  importantLevel?: 'A' | 'B' | 'C' | null
  /** Of a plan: 1 at its start … 5 a day before. */
  remindAdvance?: number | null
  activityTemplate?: string | null
  activityHorseRaceLamp?: string | null
  taskStatus?: Code<typeof taskStates> | null
}

/** A log as a form holds and sends it. A sign-in switch that was never touched goes as false. */
export type LogFields = Partial<Omit<WorkLog, 'logSignState'>> & {
  logSignState?: Code<typeof flags> | false | null
  meetingHeadIds?: number[]
}

/** One date of a work log. */
export interface Occurrence {
  id: number
  actualTime?: string | null
  startSignTime?: string | null
  endState: number | null
  isSign?: number | null
  /** The server lets the employee sign in now. */
  isAbleSign?: number | null
  isJoin?: Code<typeof joinAnswers> | null
  /** Route name of an activity's own screen. */
  activityUrl?: string | null
  activityTemplate?: string | null
  /** The scope of an activity; "-1" among the ids stands for all departments. */
  deptIds?: string[] | string | null
  deptDtos?: ScopeDept[] | null
  employeeTodoLog: WorkLog
}

/** The plans of one day. */
export interface PlanDay {
  date: string | null
  employeeTodoLogActualList: Listed<Occurrence>
}

export interface TaskDetail {
  id: number
  /** Of its task. */
  logId?: number
  detailTaskName: string | null
  detailTaskStatus: Code<typeof taskPartStates> | null
  level: Code<typeof taskLevels> | null
  executorId?: number
  executorName: string | null
  description?: string | null
  expireDeductAmount?: Value
  startTime: string | null
  endTime: string | null
  /** The later end, once there is one. */
  extensionTime?: string | null
  actualCompleteTime?: string | null
}

export interface WorkTask {
  employeeTodoLog: Omit<WorkLog, 'logType' | 'logTimeType'>
  employeeTodoLogTaskDetailList: TaskDetail[] | null
}

/** Occurrences or tasks as the server lists them: some come without their log, or without a time. */
export type Listed<T> = { [Field in keyof T]: Field extends 'employeeTodoLog' | 'actualTime' ? T[Field] | null : T[Field] }[] | null

/** Those of which there is something to show. */
export const whole = <T extends Occurrence | WorkTask>(listed: Listed<T>): T[] => (listed ?? []).filter((one) => one.employeeTodoLog) as T[]

export const dayOf = (moment?: string | null): string => moment?.slice(0, 10) ?? ''
export const timeOf = (moment?: string | null): string => moment?.slice(11, 16) ?? ''

export const isToCome = ({ actualTime }: Occurrence): boolean => dayjs(actualTime).isAfter(dayjs(agencyNow()))

/** Of a meeting or an activity. */
export function kindOf({ logType, customMeetingType }: WorkLog): Kind {
  if (logType === logTypes.activity) return '活动'
  return customMeetingType === meetingTypes.business ? '经营会' : customMeetingType === meetingTypes.training ? '培训会' : '会议'
}

/** How long a plan is past its end: "已超时：1天2小时"; "" while it is not. */
export function overdue({ actualTime, employeeTodoLog: log }: Occurrence, now = agencyNow()): string {
  const end = log.logTimeType === repeats.once ? log.logTimeSingleEnd : `${dayOf(actualTime)}T${log.logTimeNoSingleEnd}`
  const hours = Math.floor((now.getTime() - new Date(end?.replace(' ', 'T') ?? '').getTime()) / 3_600_000)
  return hours >= 0 ? `已超时：${Math.floor(hours / 24)}天${hours % 24}小时` : ''
}

/** Whether it is time to ask the employee if he comes to a meeting. */
export function isReminderDue({ isJoin, endState, employeeTodoLog: log }: Occurrence, now = agencyNow()): boolean {
  if (log.logType !== logTypes.meeting || endState !== endStates.open || (isJoin ?? null) !== null) return false
  const [moment, time] = [dayjs(now).format('YYYY-MM-DDTHH:mm:ss'), dayjs(now).format('HH:mm')]
  const [remind, start] = [log.logRemindTimeNoSingle ?? '', log.logTimeNoSingleStart ?? '']
  switch (log.logTimeType) {
    case repeats.once: {
      const reminders = (log.logRemindTimeSingle ?? '').split(',').filter(Boolean)
      const begun = (log.logTimeSingleStart ?? '').replace(' ', 'T') <= moment
      return !begun && reminders.some((one) => one.trim().replace(' ', 'T') < moment)
    }
    case repeats.weekly:
      return (log.logRemindTimeWeek ?? -1) % 7 === now.getDay() && remind < time && start > time
    case repeats.monthly:
      return log.logRemindTimeMonth === now.getDate() && remind <= time && start > time
    default:
      return false
  }
}
