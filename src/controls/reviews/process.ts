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
  approveType: number | null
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
  /** 1: its decision is told. */
  type?: number | null
  /** 1 passed, 2 not passed, else pending. */
  approveStatus?: number | null
  approveOpinion?: string | null
  /** A list, its JSON text, or nothing. */
  attachment?: Attachment[] | string | null
  /** "2026-05-20 09:15:00" */
  approveTime?: string | null
}

/** The attachments of a step; their text may have been packed into JSON more than once. */
export function attachmentsOf({ attachment }: ProcessStep): Attachment[] {
  let list: unknown = attachment
  try {
    while (typeof list === 'string') list = JSON.parse(list)
  } catch {
    return []
  }
  return Array.isArray(list) ? list : []
}

export const decisionOf = ({ type, approveStatus }: ProcessStep) =>
  type !== 1 ? '' : approveStatus === 1 ? '(已通过)' : approveStatus === 2 ? '(未通过)' : '(待审批)'
