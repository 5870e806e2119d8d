/*
 * Holds the leaves and the rules by which applications move them from state to state.
 * `leaveFiling` shapes what is filed, `leaveAskedBy` makes a leave from a request, and `follow`
 * brings it up to date whenever an application is filed or decided. The lookups below answer which
 * leave covers a day and which one an application belongs to.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { leaveProcesses, leaveStates, leaveTreats } from '../../../../src/api/codes/attendance'
import type { Code } from '../../../../src/api/codes/code'
import type { Application } from '../../../common/approvals/application-kinds'
import { daysFrom, table, type Row } from '../../../core'

/**
 * The menu offers the first entry as a shortcut, so the order matters as well as the ids.
 */
export const leaveTypes = [
  { id: 1, name: '事假' },
  { id: 2, name: '病假' },
  { id: 3, name: '调休' },
  { id: 4, name: '年假' },
  { id: 5, name: '婚假' },
  { id: 6, name: '产假' },
  { id: 7, name: '丧假' },
] as const

export type Treat = Code<typeof leaveTreats>
type LeaveState = Code<typeof leaveStates>

/** What an application of the kind 休假 is about. Both days belong to the leave. */
export interface LeaveTerms {
  leaveType: number
  /**
   * Days as text with year, month and day in that order, so that they can be compared with `<=`.
   */
  startTime: string
  endTime: string
  remarks: string
  /** Ids of pictures. */
  files: number[]
}

/**
 * The terms lie flat in the row, which lets `follow` overwrite them in one go when a change
 * passes.
 */
export interface Leave extends Row, LeaveTerms {
  employeeId: number
  status: LeaveState
  /**
   * The time of the first application; later ones leave it alone.
   */
  applyTime: string
  /** Its request, then every change and revocation. */
  applicationIds: number[]
}

export const leaves = table<Leave>('leaves', { from: 2_480_001 })
export const leavesOf = leaves.by((one) => one.employeeId)

/**
 * An unknown number gives an empty name, by which `sentTerms` recognises a type that does not
 * exist.
 */
export const leaveTypeName = ({ leaveType }: LeaveTerms): string => leaveTypes.find(({ id }) => id === leaveType)?.name ?? ''

export const dayCount = ({ startTime, endTime }: LeaveTerms): number => daysFrom(startTime, endTime)

/** Approved, whatever is being decided about it since. */
export const isInForce = ({ status }: Pick<Leave, 'status'>): boolean => status === leaveStates.approved || status > leaveStates.revoked

/**
 * The first and the last day are included, so a leave of one day covers that day.
 */
export const leaveOn = (employeeId: number, date: string): Leave | undefined =>
  leavesOf(employeeId).find((one) => isInForce(one) && one.startTime <= date && date <= one.endTime)

/**
 * Finds nothing until the leave is stored, as for a request that was filed a moment ago.
 */
export const leaveBehind = ({ id, applyEmployeeId }: Application): Leave | undefined =>
  leavesOf(applyEmployeeId).find((one) => one.applicationIds.includes(id))

const { waiting, approved, refused, cancelled, revoked, revocationWaiting, revocationDropped, changeWaiting, changed, changeRefused } =
  leaveStates

/** The states of a leave after something was applied for: while that waits, and once it has passed, was refused or cancelled. */
const statesBy = (...states: [LeaveState, LeaveState, LeaveState, LeaveState]): Record<Application['status'], LeaveState> => ({
  [applicationStates.waiting]: states[0],
  [applicationStates.passed]: states[1],
  [applicationStates.refused]: states[2],
  [applicationStates.cancelled]: states[3],
})
/**
 * Read by what was applied for, then by how it stands. A refused revocation returns the leave to
 * approved, while a withdrawn one ends in `revocationDropped`; for a change it is the other way
 * round, and the refusal has the state of its own.
 */
const statesAfter: Record<Treat, Record<Application['status'], LeaveState>> = {
  [leaveTreats.request]: statesBy(waiting, approved, refused, cancelled),
  [leaveTreats.revocation]: statesBy(revocationWaiting, revoked, approved, revocationDropped),
  [leaveTreats.change]: statesBy(changeWaiting, changed, changeRefused, approved),
}

/** Brings a leave to where its newest application stands. */
export function follow(leave: Omit<Leave, 'id'>, { id, treat = leaveTreats.request, status, about }: Application<LeaveTerms>): void {
  // The same application comes by when filed and again when decided, yet its id may be listed
  // once, with the newest last.
  if (!leave.applicationIds.includes(id)) leave.applicationIds.push(id)
  leave.status = statesAfter[treat][status]
  // Until a change has passed, the leave keeps its old terms. Then all of them are replaced,
  // remarks and pictures included.
  if (leave.status === changed) Object.assign(leave, about)
}

/** The leave that an application asks for. */
export function leaveAskedBy(application: Application<LeaveTerms>): Omit<Leave, 'id'> {
  const { about, applyEmployeeId, applyTime } = application
  // Waiting is just a start: `follow` sets the real state and enters the id, so an application
  // that is already decided works too.
  const leave: Omit<Leave, 'id'> = { ...about, employeeId: applyEmployeeId, applyTime, status: waiting, applicationIds: [] }
  follow(leave, application)
  return leave
}

const processes = {
  [leaveTreats.request]: leaveProcesses.request,
  [leaveTreats.revocation]: leaveProcesses.revocation,
  [leaveTreats.change]: leaveProcesses.change,
}

/**
 * Used for real calls and for seeding alike, so both show the same lines. The remark is labelled
 * as the reason for the revocation or for the leave, depending on `treat`.
 */
export const leaveFiling = (treat: Treat, terms: LeaveTerms) => ({
  treat,
  processId: processes[treat],
  about: terms,
  showData: {
    休假类型: leaveTypeName(terms),
    休假时间: `${terms.startTime} 至 ${terms.endTime}`,
    [treat === leaveTreats.revocation ? '撤销理由' : '休假原因']: terms.remarks || '未填写',
    休假天数: `${dayCount(terms)}天`,
  },
})
