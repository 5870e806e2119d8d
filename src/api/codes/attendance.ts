import type { Code } from './code'

/** What is due today: `clockType`. */
export const clockTypes = { done: 0, restDay: 1, clockIn: 2, clockOut: 3, late: 4, absent: 5 } as const

/** How the clock-in and the clock-out of a day went: `shiftStatus` and `closingStatus`. */
export const shiftStates = { normal: 1, late: 2, absent: 3, missing: 4, leave: 5 } as const
export const closingStates = { normal: 1, early: 4, leave: 5 } as const

/** What a make-up mends: `abnormalType`. At the clock-in it bears the state's number. */
export const punchFaults = { late: 2, absent: 3, missing: 4, clockOut: 5 } as const

/** `makeUpStatus` of a day for which a make-up stands. */
export const madeUp = 1

/** The part of the day for which field work makes up: `flag`. */
export const halvesOfDay = { morning: 1, afternoon: 2 } as const
export type HalfOfDay = Code<typeof halvesOfDay>

/** The field work that kept somebody from punching: `makeCardType`. The last three are after-sales services. */
export const fieldWork = { newHouseVisit: 1, revisit: 2, newHouseSigning: 3, viewing: 4, loan: 5, transfer: 6, handover: 7 } as const

/** Whether a place to punch at lasts: `addressType`. */
export const placeKinds = { fixed: 0, temporary: 1 } as const

/** How a leave stands: `status`. */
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

/** The same on the leave card: `approverStatus`. */
export const leaveCardStates = { approved: 0, refused: 1, rescinded: 2, waiting: 3 } as const

/** What is asked of the reviewer of a leave: `treat`, and the process that decides it: `processId`. */
export const leaveTreats = { request: 1, revocation: 3, change: 5 } as const
export const leaveProcesses = { request: 1276, revocation: 1370, change: 1371 } as const

/** A leave is taken back, or its revocation that still waits: `type` of `revokeLeave`. */
export const revocations = { revoke: 1, withdraw: 2 } as const

/** `workShift` of a day whose shift goes back as it came. */
export const shiftAsItCame = 1
