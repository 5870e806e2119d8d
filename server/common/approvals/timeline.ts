/*
 * Weaves an application's steps and the applicant's later remarks into one list in order, with
 * both in the same shape for display.
 */
import { applicationStates, timelineKinds } from '../../../src/api/codes/approvals'
import { employees, nameOf } from '../people/people'
import type { Application } from './application-kinds'

/** The steps with what the applicant added between them. After a refusal or a cancellation nobody else decides. */
export function timelineOf({ status, steps, remarks = [], applyEmployeeId }: Application) {
  // `afterStep` counts the steps that come before the remark, so 0 puts it ahead of the first.
  const addedAfter = (count: number) =>
    remarks
      .filter(({ afterStep }) => afterStep === count)
      .map((remark) => ({ ...remark, stepName: '补充凭证', approveEmployeeId: applyEmployeeId, type: timelineKinds.addition }))
  const decisions = steps.filter(
    (step) => status === applicationStates.waiting || status === applicationStates.passed || step.approveStatus,
  )
  // Steps are decided in order, so the filter drops them from the end and `index + 1` still
  // matches `afterStep`.
  return [
    ...addedAfter(0),
    ...decisions.flatMap((step, index) => [{ ...step, type: timelineKinds.decision }, ...addedAfter(index + 1)]),
  ].map(({ attachment, ...step }) => ({
    ...step,
    attachment: JSON.stringify(attachment),
    approveEmployeeName: nameOf(step.approveEmployeeId),
    approveEmployeeUrl: employees.get(step.approveEmployeeId)?.photoUrl ?? '',
  }))
}
