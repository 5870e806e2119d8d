import type { Application } from '../../../common/approvals/application-kinds'
import { daysFrom, table, type Row } from '../../../core'

export const leaveTypes = [
  { id: 1, name: '事假' },
  { id: 2, name: '病假' },
  { id: 3, name: '调休' },
  { id: 4, name: '年假' },
  { id: 5, name: '婚假' },
  { id: 6, name: '产假' },
  { id: 7, name: '丧假' },
] as const

export const leaveProcesses = { request: 1276, revocation: 1370, change: 1371 } as const
export const treats = { request: 1, revocation: 3, change: 5 } as const
export type Treat = (typeof treats)[keyof typeof treats]

export const leaveStates = {
  waiting: 1,
  approved: 2,
  refused: 3,
  cancelled: 4,
  revoked: 5,
  revocationWaiting: 6,
  revocationDropped: 7,
  changeWaiting: 8,
  changed: 9,
  changeRefused: 10,
} as const
type LeaveState = (typeof leaveStates)[keyof typeof leaveStates]

/** What an application of the kind 休假 is about. Both days belong to the leave. */
export interface LeaveTerms {
  leaveType: number
  startTime: string
  endTime: string
  remarks: string
  /** Ids of pictures. */
  files: number[]
}

export interface Leave extends Row, LeaveTerms {
  employeeId: number
  status: LeaveState
  applyTime: string
  /** Its request, then every change and revocation. */
  applicationIds: number[]
}

export const leaves = table<Leave>('leaves', { from: 2_480_001 })
export const leavesOf = leaves.by((one) => one.employeeId)

export const leaveTypeName = ({ leaveType }: LeaveTerms): string => leaveTypes.find(({ id }) => id === leaveType)?.name ?? ''

export const dayCount = ({ startTime, endTime }: LeaveTerms): number => daysFrom(startTime, endTime)

/** Approved, whatever is being decided about it since. */
export const isInForce = ({ status }: Pick<Leave, 'status'>): boolean => status === leaveStates.approved || status > leaveStates.revoked

export const leaveOn = (employeeId: number, date: string): Leave | undefined =>
  leavesOf(employeeId).find((one) => isInForce(one) && one.startTime <= date && date <= one.endTime)

export const leaveBehind = ({ id, applyEmployeeId }: Application): Leave | undefined =>
  leavesOf(applyEmployeeId).find((one) => one.applicationIds.includes(id))

const { waiting, approved, refused, cancelled, revoked, revocationWaiting, revocationDropped, changeWaiting, changed, changeRefused } =
  leaveStates

/** By what was applied for, and whether that waits (1), passed (2), was refused (3) or cancelled (4). */
const statesAfter: Record<Treat, Record<Application['status'], LeaveState>> = {
  [treats.request]: { 1: waiting, 2: approved, 3: refused, 4: cancelled },
  [treats.revocation]: { 1: revocationWaiting, 2: revoked, 3: approved, 4: revocationDropped },
  [treats.change]: { 1: changeWaiting, 2: changed, 3: changeRefused, 4: approved },
}

/** Brings a leave to where its newest application stands. */
export function follow(leave: Omit<Leave, 'id'>, { id, treat = treats.request, status, about }: Application<LeaveTerms>): void {
  if (!leave.applicationIds.includes(id)) leave.applicationIds.push(id)
  leave.status = statesAfter[treat][status]
  if (leave.status === changed) Object.assign(leave, about)
}

/** The leave that an application asks for. */
export function leaveAskedBy(application: Application<LeaveTerms>): Omit<Leave, 'id'> {
  const { about, applyEmployeeId, applyTime } = application
  const leave: Omit<Leave, 'id'> = { ...about, employeeId: applyEmployeeId, applyTime, status: waiting, applicationIds: [] }
  follow(leave, application)
  return leave
}

const processes = { 1: leaveProcesses.request, 3: leaveProcesses.revocation, 5: leaveProcesses.change }

export const leaveFiling = (treat: Treat, terms: LeaveTerms) => ({
  treat,
  processId: processes[treat],
  about: terms,
  showData: {
    休假类型: leaveTypeName(terms),
    休假时间: `${terms.startTime} 至 ${terms.endTime}`,
    [treat === treats.revocation ? '撤销理由' : '休假原因']: terms.remarks || '未填写',
    休假天数: `${dayCount(terms)}天`,
  },
})
