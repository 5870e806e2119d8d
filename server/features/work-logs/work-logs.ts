import { employees, leaderOf, type Employee } from '../../common/people/people'
import { metres } from '../../common/places/surroundings'
import { addDays, answer, dayText, passing, refuse, table, timeText, toDate, type Call, type Row } from '../../core'
import { limits } from '../../limits'
import { file } from '../approvals/applications'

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
  /** Date and time of a single one. */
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
  logLocation: string
  longitude: number
  latitude: number
  importantLevel?: 'A' | 'B' | 'C'
  cityId: number
  createBy: number
  heads: number[]
  members: number[]
  /** Members say whether they come; otherwise everybody is expected. */
  invitation?: true
  /** Route name of an activity's own screen. */
  activityUrl?: string
}

export interface Occurrence extends Row {
  logId: number
  actualTime: string
  /** Of a plan: 1 open, 0 done. Meetings end by themselves. */
  endState: 0 | 1
  answers: Record<number, { isJoin?: 0 | 1 | 2; isSign?: 1; reason?: string }>
}

export const workLogs = table<WorkLog>('workLogs', { from: 610_001 })
export const occurrences = table<Occurrence>('occurrences', { from: 620_001 })

const repeatsOn = ({ logTimeType, logTimeWeek, logTimeMonth }: Omit<WorkLog, 'id'>, day: Date) =>
  logTimeType === 4 || (logTimeType === 2 && logTimeWeek! % 7 === day.getDay()) || (logTimeType === 3 && logTimeMonth === day.getDate())

/** What takes place on a day because it repeats. */
export const occurrencesOn = (day: Date): Omit<Occurrence, 'id'>[] =>
  workLogs
    .where((log) => repeatsOn(log, day))
    .map((log) => ({ logId: log.id, actualTime: `${dayText(day)} ${log.logTimeNoSingleStart}:00`, endState: 1, answers: {} }))

passing('day', (now) => {
  for (const one of occurrencesOn(addDays(now, limits.calendarDays))) occurrences.add(one)
})

const endOf = (log: WorkLog, { actualTime }: Occurrence) =>
  log.logTimeType === 1 ? (log.logTimeSingleEnd ?? actualTime) : `${actualTime.slice(0, 10)} ${log.logTimeNoSingleEnd ?? '23:59'}:00`

/** Times of work logs travel with a "T". */
const withT = (text: string | undefined) => text?.replace(' ', 'T')

function view(occurrence: Occurrence, call: Call) {
  const log = workLogs.get(occurrence.logId)!
  const { heads, members, invitation, activityUrl, ...shown } = log
  const mine = occurrence.answers[call.me.id] ?? {}
  const ended = log.logType === 3 ? occurrence.endState === 0 : endOf(log, occurrence) < call.moment
  const signFrom = timeText(new Date(toDate(occurrence.actualTime).getTime() - limits.signMinutes * 60_000))
  return {
    id: occurrence.id,
    actualTime: withT(occurrence.actualTime),
    startSignTime: withT(signFrom),
    endState: ended ? 0 : 1,
    isSign: mine.isSign ?? 0,
    isAbleSign: log.logSignState === 1 && !ended && signFrom <= call.moment ? 1 : 0,
    isJoin: mine.isJoin ?? (invitation ? null : 1),
    activityUrl: activityUrl ?? '',
    employeeTodoLog: {
      ...shown,
      logTimeSingleStart: withT(log.logTimeSingleStart),
      logTimeSingleEnd: withT(log.logTimeSingleEnd),
      logRemindTimeSingle: withT(log.logRemindTimeSingle),
      totalMembersNum: members.length,
      meetingHeads: heads.map((id) => ({ id, name: employees.get(id)?.name, avatarUrl: employees.get(id)?.photoUrl })),
    },
  }
}

/** What the one who asks takes part in, between two moments. Something that lasts for days counts on each of them. */
const taking = (call: Call, types: number[], from: string, to: string) =>
  occurrences
    .where((one) => {
      const log = workLogs.get(one.logId)!
      return types.includes(log.logType) && log.members.includes(call.me.id) && endOf(log, one) >= from && one.actualTime <= to
    })
    .sort((a, b) => a.actualTime.localeCompare(b.actualTime))

const asked = (call: Call): Occurrence => occurrences.get(call.number('actualId')) ?? refuse('会议不存在或已删除')

/** Who decides on leave from a meeting: the head of a business or training meeting, else the employee's own leader. */
function approverOf({ logId }: Occurrence, employee: Employee): Employee | undefined {
  const { customMeetingType, heads } = workLogs.get(logId)!
  const head = customMeetingType ? employees.get(heads[0]) : undefined
  return head && head.id !== employee.id ? head : leaderOf(employee)
}

function sign(occurrence: Occurrence, call: Call): void {
  if (!view(occurrence, call).isAbleSign) refuse('不在签到时间内')
  occurrence.answers[call.me.id] = { ...occurrence.answers[call.me.id], isSign: 1 }
}

answer({
  getTodoLog(call) {
    const type = call.number('logType')
    return taking(call, type ? [type] : [1, 2], call.day('start'), call.day('end') || '9999').map((one) => view(one, call))
  },

  /** By days: 1 open, 2 done, 3 the plans that repeat, each with its next date. */
  getPlans(call) {
    const status = call.number('status')
    const [from, to] = [call.day('start') || (status === 3 ? call.today : ''), `${call.day('end') || '9999'} 99`]
    const repeating = new Set<number>()
    const days = new Map<string, ReturnType<typeof view>[]>()
    for (const one of taking(call, [3], from, to)) {
      if (status !== 3 && (one.endState === 0) !== (status === 2)) continue
      if (status === 3 && (workLogs.get(one.logId)!.logTimeType === 1 || repeating.has(one.logId))) continue
      repeating.add(one.logId)
      const day = one.actualTime.slice(0, 10)
      days.set(day, [...(days.get(day) ?? []), view(one, call)])
    }
    return [...days].map(([date, employeeTodoLogActualList]) => ({ date, employeeTodoLogActualList }))
  },

  getRemindLog: (call) =>
    taking(call, [1], call.today, `${dayText(addDays(call.now, 7))} 99`)
      .map((one) => view(one, call))
      .filter((one) => one.isJoin === null && one.endState === 1),

  joinTodoLogSure(call) {
    const occurrence = asked(call)
    const mine = occurrence.answers[call.me.id]
    if (call.number('joinStatus') === 1) {
      occurrence.answers[call.me.id] = { ...mine, isJoin: 1 }
      return
    }
    if (mine?.isJoin === 2 || mine?.isJoin === 0) refuse('您已申请请假')
    const { logName, logLocation } = workLogs.get(occurrence.logId)!
    const showData = {
      会议名称: logName,
      会议时间: occurrence.actualTime.slice(0, 16),
      请假原因: call.text('rejectReason') || '未填写',
      会议地点: logLocation,
    }
    const reviewers = [approverOf(occurrence, call.me)?.id]
    file('会议请假', call.me, { about: { actualId: occurrence.id }, showData, reviewers }, call.now)
  },

  joinTodoLogSign(call) {
    const occurrence = asked(call)
    const point = { longitude: call.number('longitude'), latitude: call.number('latitude') }
    if (metres(workLogs.get(occurrence.logId)!, point) > limits.signMetres) refuse('您不在会议地点附近，无法签到')
    sign(occurrence, call)
  },

  /** From a scanned code. Who has signed in already is sent to the meeting. */
  meetingRecord(call) {
    const occurrence = occurrences.get(call.number('id')) ?? refuse('会议不存在或已删除')
    if (!workLogs.get(occurrence.logId)!.members.includes(call.me.id)) refuse('您不在这次会议的名单里')
    if (occurrence.answers[call.me.id]?.isSign) refuse(String(occurrence.id))
    sign(occurrence, call)
  },

  closeTodoLog(call) {
    const occurrence = asked(call)
    const { logType, members } = workLogs.get(occurrence.logId)!
    if (logType !== 3 || !members.includes(call.me.id)) refuse('只能变更自己的计划')
    occurrence.endState = call.number('endState') === 0 ? 0 : 1
  },

  getLogApprover(call) {
    const approver = approverOf(asked(call), employees.get(call.number('employeeId')) ?? call.me)
    return approver && { id: approver.id, name: approver.name, avatarUrl: approver.photoUrl }
  },
})
