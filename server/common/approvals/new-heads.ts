import { applicationStates } from '../../../src/api/codes/approvals'
import { emit, groupBy, on, timeText } from '../../core'
import { notify } from '../chat/chat'
import { hierarchyOf, standing } from '../departments/organisation'
import { employees, leaderOf, nameOf } from '../people/people'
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

/** "武侯一队的负责人刘洋": who stands above the applicant now. Somebody else may have lost his applications without losing his post. */
function nameOfHead(id: number, { applyEmployeeId, newcomer }: Application): string {
  const { employeeDept } = newcomer ?? employees.the(applyEmployeeId)
  const headed = hierarchyOf(standing(employeeDept).id).find(({ managerId }) => managerId === id)
  return `${headed ? `${headed.deptName}的负责人` : ''}${nameOf(id)}`
}

/** What waits for a head goes along to the new one. */
on('heads.changed', ({ now }) => {
  const handedOver: { former: number; head: string }[] = []
  for (const application of applications.where(({ status }) => status === applicationStates.waiting)) {
    const former = stepOf(application)!.approveEmployeeId
    for (const step of application.steps.slice(application.currentStep - 1))
      step.approveEmployeeId = successorOf(step, application) ?? step.approveEmployeeId
    const reviewer = stepOf(application)!.approveEmployeeId
    if (reviewer === former) continue
    tellReviewer(application, now)
    emit('application.handedOver', { application, reviewer, now })
    handedOver.push({ former, head: nameOfHead(reviewer, application) })
  }
  for (const [former, all] of groupBy(handedOver, (one) => one.former))
    for (const [head, { length }] of groupBy(all, (one) => one.head))
      notify(former, { title: '审批提醒', text: `申请人的上级有变动，等待您审批的${length}条申请已转给${head}。` }, timeText(now))
})
