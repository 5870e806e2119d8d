/*
 * Registers the applications about daily work: leave from a meeting, more time for a to-do, and
 * two without an effect of their own here. Leave is kept in two places, as an application and as
 * the employee's answer on the occurrence of the meeting, and the hooks carry each change over to
 * the answer. When a date goes, the leave that still waits for it is cancelled. A separate request
 * shows one leave to its reviewer.
 */
import { applicationStates, meetingLeaveStates } from '../../../src/api/codes/approvals'
import type { Code } from '../../../src/api/codes/code'
import { joinAnswers } from '../../../src/api/codes/work-logs'
import { application } from '../../common/approvals/application-kinds'
import { askedApplication, isAuditable, waitingApplications } from '../../common/approvals/applications'
import { todos } from '../../common/approvals/todos'
import { employees } from '../../common/people/people'
import { answer, on } from '../../core'
import { occurrences } from '../work-logs/work-logs'
import { cancelApplication } from './cancelling'

/** Leave from one meeting. */
application<{ actualId: number }>('会议请假', {
  steps: ['head'],
  filed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, joinAnswers.leaveAsked),
  passed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, joinAnswers.onLeave),
  // Refused leave means that the employee is expected, so his answer becomes comes and does not
  // return to what it was before.
  refused: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, joinAnswers.comes),
})

on('log.dateGone', ({ occurrence, now }) => {
  // Leave is tied to one occurrence by its actualId, so requests for other dates of the same
  // meeting stay.
  for (const waiting of waitingApplications<{ actualId: number }>('会议请假').filter(({ about }) => about.actualId === occurrence.id))
    cancelApplication(waiting, `会议“${waiting.showData.会议名称}”已取消或改期`, now)
})

function answerFor(employeeId: number, actualId: number, isJoin: Code<typeof joinAnswers>): void {
  const answers = occurrences.get(actualId)?.answers
  // The spread keeps what else the answer holds and replaces isJoin alone. It also works for a
  // first answer, since spreading undefined adds nothing. If the occurrence is gone, nothing is
  // written.
  if (answers) answers[employeeId] = { ...answers[employeeId], isJoin }
}

/**
 * The leave page knows no cancelled state, so a cancelled leave is shown there as refused.
 */
const leaveStates = {
  [applicationStates.waiting]: meetingLeaveStates.waiting,
  [applicationStates.passed]: meetingLeaveStates.agreed,
  [applicationStates.refused]: meetingLeaveStates.refused,
  [applicationStates.cancelled]: meetingLeaveStates.refused,
}

answer({
  searchEmployeeLogVacation(call) {
    const leave = askedApplication(call, 'processApplyId', '会议请假')
    const { status, showData, applyEmployeeId, steps } = leave
    // Leave has one step, so its first reviewer is the only one.
    const reviewer = employees.get(steps[0]!.approveEmployeeId)
    return {
      logName: showData.会议名称,
      actualTime: showData.会议时间,
      logLocation: showData.会议地点,
      applyName: employees.get(applyEmployeeId)?.name,
      vocationReason: showData.请假原因,
      approveAvatar: reviewer?.photoUrl,
      approveName: reviewer?.name,
      approveStatus: leaveStates[status],
      auditable: isAuditable(leave, call.me) ? 1 : 0,
    }
  },
})

application<{ todoId: number; day: string; description: string; evidences: string[] }>('加盟商待办延期', {
  steps: ['head'],
  choice: true,
  // The reviewer sees the description and the evidences; the day that was asked for takes effect
  // on passing.
  detail: ({ about: { description, evidences } }) => ({ detailList: { data: { description, evidences } } }),
  passed({ about }) {
    const todo = todos.get(about.todoId)
    // The limit is replaced by the day asked for, not extended by a number of days. A to-do that
    // no longer exists is passed over.
    if (todo) todo.timeLimitDate = about.day
  },
})

application<{ url: string }>('抖音任务审批', {
  steps: ['head'],
  // The type is added to showData under 审批类型, next to what was filed there.
  detail: ({ type, about: { url } }) => ({ showData: { 审批类型: type }, detailList: { data: { url } } }),
})

application('退库申请', { steps: ['head', 'staff'] })
