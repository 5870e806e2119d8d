/*
 * Holds the building blocks for example applications: the filing that a kind describes, the
 * colleagues who may be applicants, and a draft carried past its first decisions. An `Examples`
 * function turns a `Given` into a filing, and `decided` takes a finished draft and returns a
 * changed copy. No events are emitted and no handlers of a kind run here, unlike when a reviewer
 * decides.
 */
import { applicationStates, stepStates } from '../../../src/api/codes/approvals'
import type { Code } from '../../../src/api/codes/code'
import { employeeTypes } from '../../../src/api/codes/people'
import { picture, toDate, type PictureKind, type Random } from '../../core'
import { departments } from '../departments/organisation'
import { colleagues, type Employee } from '../people/people'
import { accountIds, accounts } from '../seeding/accounts'
import { hoursAgo } from '../seeding/moments'
import type { Application } from './application-kinds'
import type { Filing } from './applications'

export interface Given {
  applicant: Employee
  random: Random
  now: Date
}

/** By kind: what one of its applications says, and what it is about. */
export type Examples = Record<string, (given: Given) => Filing<unknown>>
export type Draft = Omit<Application, 'id'>

export const fact = (showData: Record<string, string>, about: object = {}): Filing<unknown> => ({ about, showData })
export const drawn = ({ random }: Given, kind: PictureKind, text = '') => picture(kind, random.between(1, 200), text)

/**
 * The cast widens the element type, because `includes` on a list of literal ids would not accept
 * an arbitrary number.
 */
export const isAccount = ({ id }: Employee) => (accountIds as readonly number[]).includes(id)

/** Colleagues without an account, whose applications go to the store owner (`agents`) and to the director (`owners`). */
export function applicants(): Record<'agents' | 'owners', Employee[]> {
  const { director: teamLeader, storeOwner } = accounts
  // A store owner is matched by the parent of his department, everybody else by their own
  // department. So the owner of a store directly under the director's department counts among
  // `owners`, while his agents count under him.
  const ledBy = (head: number) => {
    const led = departments.find((dept) => dept.managerId === head)?.id
    return colleagues().filter(
      (one) =>
        !isAccount(one) && departments.get(one.employeeDept)?.[one.type === employeeTypes.storeOwner ? 'parentDeptId' : 'id'] === led,
    )
  }
  return { agents: ledBy(storeOwner), owners: ledBy(teamLeader) }
}

/** As it is after its first reviewers decided, each some hours after the other. */
export function decided(application: Draft, said: Exclude<Code<typeof stepStates>, typeof stepStates.waiting>[]): Draft {
  // `said` runs parallel to the steps from the first one on, and a refusal has to be its last
  // entry, or `currentStep` would point beyond the step that refused.
  const refused = said.includes(stepStates.refused)
  const over = refused || said.length === application.steps.length
  const { waiting, passed, refused: rejected } = applicationStates
  const steps = application.steps.map((step, index) => {
    const approveStatus = said[index]
    if (!approveStatus) return step
    const approveOpinion = approveStatus === stepStates.passed ? '同意' : '材料不全，请补充后重新提交'
    return { ...step, approveStatus, approveOpinion, approveTime: hoursAgo(toDate(application.applyTime), -4 * (index + 1)) }
  })
  // With two steps, one agreement gives waiting at step 2, two give passed, still at step 2, and a
  // refusal at once gives refused at step 1. These are the states that `decide` leaves too.
  return { ...application, steps, status: !over ? waiting : refused ? rejected : passed, currentStep: said.length + (over ? 0 : 1) }
}
