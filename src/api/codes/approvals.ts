/** How an application stands: `status`. */
export const applicationStates = { waiting: 1, passed: 2, refused: 3, cancelled: 4 } as const

/** It waits or has passed; neither was it refused nor cancelled. */
export const stillStands = (status: number): boolean => status < applicationStates.refused

/** What lists of applications are asked for: `status`. Those that somebody filed himself are asked for without. */
export const applicationLists = { waiting: 1, decided: 23 } as const

/** What a reviewer decides: `status` of the request. Some operations call an agreement `passed`, the others `agreed`. */
export const decisions = { passed: 1, refused: 2, agreed: 3 } as const

/** How a step was decided: `approveStatus`. */
export const stepStates = { waiting: 0, passed: 1, refused: 2 } as const

/** The same of leave from a meeting, which has an operation of its own. */
export const meetingLeaveStates = { waiting: 1, refused: 2, agreed: 3 } as const

/** Whether a refused payment of salaries is filed again: `target`. */
export const salaryAnswers = { fileAgain: 1, giveUp: 2 } as const

/** Of a to-do: `complete`. */
export const todoStates = { open: 1, done: 2 } as const

/** The `type` of to-dos whose screen can be opened even when they are done. */
export const reopenedTodo = 27

/** How expenses are paid back: `transferType`. */
export const transferTypes = { bankCard: 1, alipay: 2 } as const

/** Whether an expense has its invoice: `invoiceFlag`. */
export const invoiceFlags = { notChosen: 0, now: 1, none: 2, later: 3 } as const

/** The processes by which expenses are approved. */
export const expenseProcesses = { usual: 1246, ownFinance: 1316 } as const

/** What an entry of an application's timeline is: `type`. The applicant may add vouchers to his. */
export const timelineKinds = { decision: 1, addition: 2 } as const

/** Whether the applicant may choose the reviewer of a step: `approveType`. */
export const reviewerChoices = { fixed: 1, free: 2 } as const
