import { application } from '../../common/approvals/application-kinds'
import { askedApplication, isAuditable } from '../../common/approvals/applications'
import { todos } from '../../common/approvals/todos'
import { employees } from '../../common/people/people'
import { answer } from '../../core'
import { occurrences } from '../work-logs/work-logs'

/** Leave from one meeting. While it waits, the member's answer is 2. */
application<{ actualId: number }>('会议请假', {
  steps: ['head'],
  filed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 2),
  passed: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 0),
  refused: ({ applyEmployeeId, about }) => answerFor(applyEmployeeId, about.actualId, 1),
})

function answerFor(employeeId: number, actualId: number, isJoin: 0 | 1 | 2): void {
  const answers = occurrences.get(actualId)?.answers
  if (answers) answers[employeeId] = { ...answers[employeeId], isJoin }
}

answer({
  searchEmployeeLogVacation(call) {
    const leave = askedApplication(call, 'processApplyId', '会议请假')
    const { status, showData, applyEmployeeId, steps } = leave
    const reviewer = employees.get(steps[0]!.approveEmployeeId)
    return {
      logName: showData.会议名称,
      actualTime: showData.会议时间,
      logLocation: showData.会议地点,
      applyName: employees.get(applyEmployeeId)?.name,
      vocationReason: showData.请假原因,
      approveAvatar: reviewer?.photoUrl,
      approveName: reviewer?.name,
      // Here 2 is the refusal and 3 the agreement.
      approveStatus: status === 1 ? 1 : status === 2 ? 3 : 2,
      auditable: isAuditable(leave, call.me) ? 1 : 0,
    }
  },
})

application<{ todoId: number; day: string; description: string; evidences: string[] }>('加盟商待办延期', {
  steps: ['head'],
  choice: true,
  detail: ({ about: { description, evidences } }) => ({ detailList: { data: { description, evidences } } }),
  passed({ about }) {
    const todo = todos.get(about.todoId)
    if (todo) todo.timeLimitDate = about.day
  },
})

application<{ url: string }>('抖音任务审批', {
  steps: ['head'],
  detail: ({ type, about: { url } }) => ({ showData: { 审批类型: type }, detailList: { data: { url } } }),
})

application('退库申请', { steps: ['head', 'staff'] })
