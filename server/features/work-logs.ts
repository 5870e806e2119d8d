import { addDays, answer, dayText, refuse, table, timeText, toDate, type Call, type Row } from '../core'
import { seedOccurrences, seedWorkLogs } from '../seeds/work-logs'
import { employees, leaderOf } from './people'

/** A meeting, an activity or a plan. One that repeats has an occurrence for each date. */
export interface WorkLog extends Row {
  /** 1 meeting, 2 activity, 3 plan */
  logType: 1 | 2 | 3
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
}

export interface Occurrence extends Row {
  logId: number
  actualTime: string
  /** Of a plan: 1 open, 0 done. Meetings end by themselves. */
  endState: 0 | 1
  answers: Record<number, { isJoin?: 0 | 1 | 2; isSign?: 1; reason?: string }>
}

export const workLogs = table<WorkLog>('workLogs', { from: 610_001, seed: seedWorkLogs })
export const occurrences = table<Occurrence>('occurrences', { from: 620_001, seed: seedOccurrences })

const signMinutes = 30

const endOf = (log: WorkLog, { actualTime }: Occurrence) =>
  log.logTimeType === 1 ? (log.logTimeSingleEnd ?? actualTime) : `${actualTime.slice(0, 10)} ${log.logTimeNoSingleEnd ?? '23:59'}:00`

/** Times of work logs travel with a "T". */
const withT = (text: string | undefined) => text?.replace(' ', 'T')

function view(occurrence: Occurrence, call: Call) {
  const { heads, members, invitation, ...log } = workLogs.get(occurrence.logId)!
  const mine = occurrence.answers[call.me.id] ?? {}
  const ended = log.logType === 3 ? occurrence.endState === 0 : endOf({ ...log, heads, members }, occurrence) < call.moment
  const signFrom = timeText(new Date(toDate(occurrence.actualTime).getTime() - signMinutes * 60_000))
  return {
    id: occurrence.id,
    actualTime: withT(occurrence.actualTime),
    startSignTime: withT(signFrom),
    endState: ended ? 0 : 1,
    isSign: mine.isSign ?? 0,
    isAbleSign: log.logSignState === 1 && !ended && signFrom <= call.moment ? 1 : 0,
    isJoin: mine.isJoin ?? (invitation ? null : 1),
    employeeTodoLog: {
      ...log,
      logTimeSingleStart: withT(log.logTimeSingleStart),
      logTimeSingleEnd: withT(log.logTimeSingleEnd),
      logRemindTimeSingle: withT(log.logRemindTimeSingle),
      totalMembersNum: members.length,
      meetingHeads: heads.map((id) => ({ id, name: employees.get(id)?.name, avatarUrl: employees.get(id)?.photoUrl })),
    },
  }
}

/** What the one who asks takes part in, between two moments. */
const taking = (call: Call, types: number[], from: string, to: string) =>
  occurrences
    .where(({ logId, actualTime }) => {
      const log = workLogs.get(logId)!
      return types.includes(log.logType) && log.members.includes(call.me.id) && actualTime >= from && actualTime <= to
    })
    .sort((a, b) => a.actualTime.localeCompare(b.actualTime))

function asked(call: Call): Occurrence {
  return occurrences.get(call.number('actualId')) ?? refuse('会议不存在或已删除')
}

function sign(occurrence: Occurrence, call: Call): void {
  if (!view(occurrence, call).isAbleSign) refuse('不在签到时间内')
  occurrence.answers[call.me.id] = { ...occurrence.answers[call.me.id], isSign: 1 }
}

answer({
  getTodoLog(call) {
    const type = call.number('logType')
    return taking(call, type ? [type] : [1, 2], call.text('start'), call.text('end') || '9999').map((one) => view(one, call))
  },
  getPlans(call) {
    const done = call.number('status') === 2
    const found = taking(call, [3], call.text('start'), `${call.text('end') || '9999'} 99`)
    const list = found.filter((one) => (one.endState === 0) === done).map((one) => view(one, call))
    return list.length ? [{ employeeTodoLogActualList: list }] : []
  },
  getRemindLog: (call) =>
    taking(call, [1], call.today, `${dayText(addDays(call.now, 7))} 99`)
      .map((one) => view(one, call))
      .filter((one) => one.isJoin === null && one.endState === 1),

  joinTodoLogSure(call) {
    const { answers } = asked(call)
    const coming = call.number('joinStatus') === 1
    answers[call.me.id] = { ...answers[call.me.id], isJoin: coming ? 1 : 2, reason: call.text('rejectReason') }
  },
  joinTodoLogSign: (call) => sign(asked(call), call),
  /** From a scanned code. Who has signed in already is sent to the meeting. */
  meetingRecord(call) {
    const occurrence = occurrences.get(call.number('id')) ?? refuse('会议不存在或已删除')
    if (!workLogs.get(occurrence.logId)!.members.includes(call.me.id)) refuse('您不在这次会议的名单里')
    if (occurrence.answers[call.me.id]?.isSign) refuse(String(occurrence.id))
    sign(occurrence, call)
  },
  closeTodoLog(call) {
    asked(call).endState = call.number('endState') === 0 ? 0 : 1
  },
  getLogApprover(call) {
    const leader = leaderOf(employees.get(call.number('employeeId')) ?? call.me)
    return leader && { id: leader.id, name: leader.name, avatarUrl: leader.photoUrl }
  },

  /** Faces, shifts and punches decide at the punch clock; the reminder of the to-do tab stays quiet. */
  getEmployeeWorkTime: () => ({ isLocation: 1, isInOn: false, isInOff: false, onNum: 0, offNum: 0 }),
})
