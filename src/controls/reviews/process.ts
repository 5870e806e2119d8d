import { stepStates, timelineKinds, reviewerChoices } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
/** Somebody who may review a step. */
export interface Reviewer {
  approveEmployeeId: number | ''
  /** Department and name: "天府一组-王芳". */
  approveEmployeeName: string | null
  approveEmployeeUrl?: string | null
}

/** A step that an application will go through, as it is offered to the applicant. */
export interface ApplyProcessStep extends Reviewer {
  stepName: string | null
  /** 2: the applicant chooses the reviewer from `employeeList`; else the process sets him. */
  approveType: Code<typeof reviewerChoices> | null
  employeeList?: Reviewer[] | null
  processId?: number
}

export interface Attachment {
  /** "img" for a picture, anything else for a file. */
  type: string
  url: string
  name?: string
}

/** A step of a running application. */
export interface ProcessStep {
  stepName: string | null
  approveEmployeeId?: number | ''
  approveEmployeeName?: string | null
  /** The role that reviews, when no person is set. */
  approveRoleName?: string | null
  approveEmployeeUrl?: string | null
  type?: Code<typeof timelineKinds> | null
  approveStatus?: Code<typeof stepStates> | null
  approveOpinion?: string | null
  /** A list, its JSON text, or nothing. */
  attachment?: Attachment[] | string | null
  /** "2026-05-20 09:15:00" */
  approveTime?: string | null
}

/** A list or record of an application, which may have been packed into JSON text once or more; nothing when that is damaged. */
export function unpacked<T extends object>(packed: unknown): T | undefined {
  let value = packed
  try {
    while (typeof value === 'string') value = JSON.parse(value)
  } catch {
    return undefined
  }
  return value && typeof value === 'object' ? (value as T) : undefined
}

export function attachmentsOf({ attachment }: Partial<ProcessStep>): Attachment[] {
  const list = unpacked(attachment)
  return Array.isArray(list) ? list.filter((one) => one?.url) : []
}

export const decisionOf = ({ type, approveStatus }: ProcessStep) =>
  type !== timelineKinds.decision
    ? ''
    : approveStatus === stepStates.passed
      ? '已通过'
      : approveStatus === stepStates.refused
        ? '未通过'
        : '待审批'
