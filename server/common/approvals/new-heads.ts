import { applicationStates } from '../../../src/api/codes/approvals'
import { emit, on, timeText } from '../../core'
import { notify } from '../chat/chat'
import { hierarchyOf, standing } from '../departments/organisation'
import { employees, leaderOf } from '../people/people'
import type { Application, ApplicationStep } from './application-kinds'
import { applications, stepOf, tellReviewer } from './applications'

/** Who decides in place of a head who no longer stands above the applicant: whoever heads the same kind of department there now. */
function successorOf({ approveEmployeeId, headOf }: ApplicationStep, { applyEmployeeId, newcomer }: Application): number | undefined {
  const { id, employeeDept } = newcomer ?? employees.the(applyEmployeeId)
  const dept = standing(employeeDept).id
  const above = hierarchyOf(dept)
  if (headOf === undefined || above.some(({ managerId }) => managerId === approveEmployeeId)) return undefined
  const head = above.find(({ deptType }) => deptType === headOf)?.managerId
  return head && head !== id ? head : leaderOf({ id, employeeDept: dept })?.id
}

declare module '../../core/events' {
  interface Events {
    /** It waits for somebody else than its applicant was told. */
    'application.handedOver': { application: Application; reviewer: number; now: Date }
  }
}

/** What waits for a head goes along to the new one. */
on('heads.changed', ({ now }) => {
  const lost = new Map<number, number>()
  for (const application of applications.where(({ status }) => status === applicationStates.waiting)) {
    const asked = stepOf(application)!.approveEmployeeId
    for (const step of application.steps.slice(application.currentStep - 1))
      step.approveEmployeeId = successorOf(step, application) ?? step.approveEmployeeId
    const reviewer = stepOf(application)!.approveEmployeeId
    if (reviewer === asked) continue
    tellReviewer(application, now)
    emit('application.handedOver', { application, reviewer, now })
    lost.set(asked, (lost.get(asked) ?? 0) + 1)
  }
  for (const [former, count] of lost)
    notify(former, { title: '审批提醒', text: `部门负责人有变动，等待您审批的${count}条申请已转给新的负责人。` }, timeText(now))
})
