/*
 * Turns the reviewer roles that a kind of application names into steps with actual people. The
 * seeded processes store only roles; `stepsFor` looks up the people at each call, from the
 * departments above the applicant and the office staff. The same function serves the form that
 * shows the steps, the check of reviewers sent back, and the filing itself, so all three follow
 * one rule.
 */
import { reviewerChoices } from '../../../src/api/codes/approvals'
import { type Code } from '../../../src/api/codes/code'
import { employeeTypes } from '../../../src/api/codes/people'
import { answer, refuse, table, type Row } from '../../core'
import { deptName, hierarchyOf } from '../departments/organisation'
import { colleagues, headOf, type Employee } from '../people/people'
import { applicationKinds, type Applicant, type Reviewer } from './application-kinds'

/** One way that applications of a kind can go. */
export interface Process extends Row {
  type: string
  description: string
  steps: { stepName: string; reviewer: Reviewer; choice: boolean }[]
}

export const processes = table<Process>('processes', { from: 1401 })

// A kind with fixed processes gets one row for each, any other kind a single row named after it.
// All rows of a kind share the same steps, and just the first step can offer a choice.
processes.seed(() =>
  [...applicationKinds()].flatMap(([type, { steps, choice = false, processes: fixed = [] }]) =>
    (fixed.length ? fixed : [{ description: `${type}流程` }]).map((one) => ({
      ...one,
      type,
      steps: steps.map((reviewer, index) => ({
        stepName: { head: index ? '上级复审' : '上级审批', generalManager: '城市总经理', staff: '财务审批' }[reviewer],
        reviewer,
        choice: choice && index === 0,
      })),
    })),
  ),
)

const person = ({ id, name, employeeDept, photoUrl }: Employee) => ({
  approveEmployeeId: id,
  approveEmployeeName: `${deptName(employeeDept)}-${name}`,
  approveEmployeeUrl: photoUrl,
})

/**
 * The empty strings stand for a step for which nobody was found. An empty id is falsy, so filing
 * refuses such a step unless the applicant named a reviewer.
 */
export type ApplyStep = {
  stepName: string
  approveType: Code<typeof reviewerChoices>
  processId: number
  employeeList: ReturnType<typeof person>[]
} & (ReturnType<typeof person> | { approveEmployeeId: ''; approveEmployeeName: ''; approveEmployeeUrl: '' })

/** The steps that an application of `applicant` goes through, with the reviewer of each. */
export function stepsFor(process: Process, applicant: Applicant): ApplyStep[] {
  // Departments without a head drop out here. If the heads are A, A, B and the applicant is A,
  // `above` becomes just B, so nobody reviews his own application.
  const heads = hierarchyOf(applicant.employeeDept).flatMap((dept) => headOf(dept.id) ?? [])
  // One of them may look after several departments.
  const above = [...new Set(heads)].filter(({ id }) => id !== applicant.id)
  // Colleagues in the applicant's city come first; the sort is stable, so the order within each
  // group stays.
  const staff = colleagues()
    .filter((one) => one.type === employeeTypes.office && one.id !== applicant.id)
    .sort((a, b) => Number(b.cityId === applicant.cityId) - Number(a.cityId === applicant.cityId))
  return process.steps.map(({ stepName, reviewer, choice }, index) => {
    // `index` is the place in the process, not a count of heads. With A and B above, three head
    // steps go to A, B and B again. Without anybody above, the first of the staff steps in.
    const proposed = { head: above[index] ?? above.at(-1), generalManager: above.at(-1), staff: staff[0] }[reviewer] ?? staff[0]
    return {
      stepName,
      approveType: choice ? reviewerChoices.free : reviewerChoices.fixed,
      processId: process.id,
      employeeList: choice ? (above.length ? above : staff).map(person) : [],
      ...(proposed ? person(proposed) : { approveEmployeeId: '', approveEmployeeName: '', approveEmployeeUrl: '' }),
    }
  })
}

/** The process with this id, else the first one of the kind. */
export const processOf = (type: string, id?: number): Process =>
  processes.get(id) ?? processes.find((one) => one.type === type) ?? refuse(`没有“${type}”的审批流程`)

/** The reviewers that an applicant sent, when each is one that his step offers. */
export function chosenReviewers(type: string, processId: number, applicant: Applicant, sent: number[]): number[] {
  // An id that exists wins in `processOf` even when it belongs to another kind, hence the
  // comparison after it.
  const process = processOf(type, processId)
  if (process.type !== type) refuse(`没有这个“${type}”的审批流程`)
  // `sent` needs an entry for every step, fixed ones included; a fixed step accepts only its
  // proposed reviewer. Entries beyond the last step are ignored.
  return stepsFor(process, applicant).map((step, index) => {
    const offered = [step, ...step.employeeList].some((one) => one.approveEmployeeId === sent[index])
    return offered ? sent[index]! : refuse(`请重新选择${step.stepName}的审批人`)
  })
}

answer({
  getProcessByType: (call) => {
    const type = call.need('type')
    return processes.where((one) => one.type === type).map(({ id, description }) => ({ id, description }))
  },
  getProcessStepByTypeToApply: (call) => stepsFor(processOf(call.text('type'), call.number('id')), call.me),
})
