import { applicationStates } from '../../../src/api/codes/approvals'
import { on } from '../../core'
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

/** What waits for a head goes along to the new one. */
on('heads.changed', ({ now }) => {
  for (const application of applications.where(({ status }) => status === applicationStates.waiting)) {
    const asked = stepOf(application)!.approveEmployeeId
    for (const step of application.steps.slice(application.currentStep - 1))
      step.approveEmployeeId = successorOf(step, application) ?? step.approveEmployeeId
    if (stepOf(application)!.approveEmployeeId !== asked) tellReviewer(application, now)
  }
})
