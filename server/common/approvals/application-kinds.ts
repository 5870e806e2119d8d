import type { Call, Row } from '../../core'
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
  /** 1 passed, 2 not passed */
  approveStatus: 0 | 1 | 2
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
  /** Of a leave: 1 asks for it, 3 revokes it, 5 changes it. */
  treat?: 1 | 3 | 5
  /** 1 waiting, 2 passed, 3 refused, 4 cancelled */
  status: 1 | 2 | 3 | 4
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
