import { flags } from '../../../src/api/codes/flags'
import { endStates, joinAnswers, logTypes, planLists } from '../../../src/api/codes/work-logs'
import { file } from '../../common/approvals/applications'
import { employees, leaderOf, type Employee } from '../../common/people/people'
import { metres } from '../../common/places/surroundings'
import { answer, groupBy, refuse, toDate, type Call } from '../../core'
import { limits } from '../../limits'
import { isSeries } from './series'
import { answerOf, byTime, endOf, existing, logOf, occurrences, takesPart, takesPlace, type Answer, type Occurrence } from './work-logs'
import { detailView, view } from './work-logs.view'

/** What the one who asks takes part in, between two moments. Something that lasts for days counts on each of them. */
const taking = (call: Call, types: number[], from: string, to: string) =>
  occurrences
    .where((one) => {
      const log = logOf(one)
      return types.includes(log.logType) && one.actualTime <= to && endOf(log, one) >= from && takesPart(log, call.me.id) && takesPlace(one)
    })
    .sort(byTime)

/** Of dates in their order, the first of each series and all the others. */
const firstOfEach = (dates: Occurrence[]) => [...groupBy(dates, (one) => one.logId).values()].map((same) => same[0]!)

/** A meeting that the one who asks is expected at. */
function attended(call: Call, field = 'actualId'): Occurrence {
  const occurrence = occurrences.get(call.number(field))
  if (!occurrence || !takesPlace(occurrence)) refuse('会议不存在或已删除')
  return takesPart(logOf(occurrence), call.me.id) ? occurrence : refuse('您不在这次会议的名单里')
}

function note(occurrence: Occurrence, { me }: Call, more: Answer): void {
  occurrence.answers[me.id] = { ...answerOf(occurrence, me.id), ...more }
}

/** Who decides on leave from a meeting: the head of a business or training meeting, else the employee's own leader. */
function approverOf(occurrence: Occurrence, employee: Employee): Employee | undefined {
  const { customMeetingType, heads } = logOf(occurrence)
  const head = customMeetingType ? employees.get(heads[0]) : undefined
  return head && head.id !== employee.id ? head : leaderOf(employee)
}

function sign(occurrence: Occurrence, call: Call): void {
  if (!view(occurrence, call).isAbleSign) refuse('不在签到时间内')
  if (answerOf(occurrence, call.me.id).isSign) return
  const minutesLate = Math.max(0, Math.floor((call.now.getTime() - toDate(occurrence.actualTime).getTime()) / 60_000))
  note(occurrence, call, { isSign: flags.yes, minutesLate })
}

/** Each plan that repeats with its next date, or in a span that is over with its first. */
function repeatingPlans(call: Call, from: string, to: string): Occurrence[] {
  const dates = taking(call, [logTypes.plan], from, to).filter((one) => isSeries(logOf(one)))
  return firstOfEach([...dates.filter((one) => one.actualTime > call.moment), ...dates]).sort(byTime)
}

answer({
  getTodoLog(call) {
    const type = call.number('logType')
    return taking(call, type ? [type] : [logTypes.meeting, logTypes.activity], call.day('start'), call.day('end') || '9999').map((one) =>
      view(one, call),
    )
  },

  getTodoLogById(call) {
    const occurrence = existing(call.number('actualId'))
    const log = logOf(occurrence)
    if (log.createBy !== call.me.id && !takesPart(log, call.me.id)) refuse('您不能查看这条日志')
    return detailView(occurrence, call)
  },

  /** By days. */
  getPlans(call) {
    const status = call.number('status')
    const [from, to] = [call.day('start'), `${call.day('end') || '9999'} 99`]
    const plans =
      status === planLists.repeating
        ? repeatingPlans(call, from, to)
        : taking(call, [logTypes.plan], from, to).filter((one) => (one.endState === endStates.over) === (status === planLists.done))
    return [...groupBy(plans, (one) => one.actualTime.slice(0, 10))].map(([date, ofDay]) => ({
      date,
      employeeTodoLogActualList: ofDay.map((one) => view(one, call)),
    }))
  },

  /** Only the next date of a series: the app would take the one a week later for due, too. */
  getRemindLog: (call) =>
    firstOfEach(taking(call, [logTypes.meeting], call.moment, '9999'))
      .map((one) => view(one, call))
      .filter((one) => one.isJoin === null),

  joinTodoLogSure(call) {
    const occurrence = attended(call)
    const { isJoin } = answerOf(occurrence, call.me.id)
    if (isJoin === joinAnswers.leaveAsked || isJoin === joinAnswers.onLeave) refuse('您已申请请假')
    if (call.number('joinStatus') === joinAnswers.comes) return note(occurrence, call, { isJoin: joinAnswers.comes })
    const { logName, logLocation } = logOf(occurrence)
    const reason = call.text('rejectReason')
    const showData = {
      会议名称: logName,
      会议时间: occurrence.actualTime.slice(0, 16),
      请假原因: reason || '未填写',
      会议地点: logLocation,
    }
    const reviewers = [approverOf(occurrence, call.me)?.id]
    file('会议请假', call.me, { about: { actualId: occurrence.id }, showData, reviewers }, call.now)
    note(occurrence, call, { reason })
  },

  /** A business meeting has no place of its own. */
  joinTodoLogSign(call) {
    const occurrence = attended(call)
    const { longitude, latitude } = logOf(occurrence)
    const here = { longitude: call.number('longitude'), latitude: call.number('latitude') }
    if (longitude && latitude && metres({ longitude, latitude }, here) > limits.signMetres) refuse('您不在会议地点附近，无法签到')
    sign(occurrence, call)
  },

  /** From a scanned code. Who has signed in already is sent to the meeting. */
  meetingRecord(call) {
    const occurrence = attended(call, 'id')
    if (answerOf(occurrence, call.me.id).isSign) refuse(String(occurrence.id))
    sign(occurrence, call)
  },

  closeTodoLog(call) {
    const occurrence = existing(call.number('actualId'))
    const { logType, members } = logOf(occurrence)
    if (logType !== logTypes.plan || !members.includes(call.me.id)) refuse('只能变更自己的计划')
    occurrence.endState = call.number('endState') === endStates.over ? endStates.over : endStates.open
  },

  getLogApprover(call) {
    const approver = approverOf(attended(call), employees.get(call.number('employeeId')) ?? call.me)
    return approver && { id: approver.id, name: approver.name, avatarUrl: approver.photoUrl }
  },
})
