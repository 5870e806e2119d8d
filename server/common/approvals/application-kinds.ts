import { applicationStates, stepStates } from '../../../src/api/codes/approvals'
import { leaveTreats } from '../../../src/api/codes/attendance'
import type { Code } from '../../../src/api/codes/code'
import type { Call, Row } from '../../core'
import type { Department } from '../departments/organisation'
import type { Employee } from '../people/people'

/** Who decides a step: the next head above the applicant, his city's general manager, or a colleague of the staff function, who also pays. */
export type Reviewer = 'head' | 'generalManager' | 'staff'

export interface Attachment {
  type: string
  url: string
  name?: string
}

export interface ApplicationStep {
  stepName: string
  approveEmployeeId: number
  /** Of what kind of department above the applicant he was the head when it was filed. */
  headOf?: Department['deptType']
  approveStatus: Code<typeof stepStates>
  approveOpinion: string
  attachment: Attachment[]
  approveTime: string
}

/** Somebody who applies to join: no list, figure or login knows him yet. `employeeDept` is where he wants to work. */
export type Newcomer = Pick<Employee, 'name' | 'phoneNumber' | 'employeeDept' | 'cityId'> & { id?: undefined }

export type Applicant = Employee | Newcomer

/** Something that an employee or a newcomer asks for and others decide. */
export interface Application<About = unknown> extends Row {
  type: string
  title: string
  /** Of a leave. */
  treat?: Code<typeof leaveTreats>
  status: Code<typeof applicationStates>
  /** The number of the kind's own record, where screens ask by that one. */
  recordId?: number
  /** 0 for a newcomer, until the kind's `passed` has made him an employee. */
  applyEmployeeId: number
  newcomer?: Newcomer
  deptId: number
  applyTime: string
  /** From 1. */
  currentStep: number
  steps: ApplicationStep[]
  /** What the applicant added later, when so many steps were decided. */
  remarks?: (Pick<ApplicationStep, 'approveOpinion' | 'attachment' | 'approveTime'> & { afterStep: number })[]
  /** What lists show, by its labels: the names are those of the day it was filed. */
  showData: Record<string, string>
  /** What the kind needs to bring about what was asked for. */
  about: About
}

export interface ApplicationKind<About> {
  steps: Reviewer[]
  /** The applicant picks the reviewer of the first step. */
  choice?: true
  /** Processes of the kind; screens test these ids. A kind without any gets a free one. */
  processes?: { id: number; description: string }[]
  /** The kind's own record, which the application's detail adds to what all kinds have; its `showData` adds entries that no list shows. */
  detail?: (application: Application<About>, call: Call) => object
  filed?: (application: Application<About>, now: Date) => void
  /** Runs after the last step agreed. */
  passed?: (application: Application<About>, now: Date) => void
  refused?: (application: Application<About>, now: Date) => void
}

const kinds = new Map<string, ApplicationKind<unknown>>()

/** Describes one kind of application: who decides it, and what follows. */
export function application<About>(type: string, kind: ApplicationKind<About>): void {
  kinds.set(type, kind as ApplicationKind<unknown>)
}

export const applicationKinds = (): ReadonlyMap<string, ApplicationKind<unknown>> => kinds
