/** What a department's targets are set for: `type` of the operations and of the targets. */
export const targetPeriods = { month: 1, quarter: 2 } as const

/** Whether an agent completed his week: `flag`. */
export const completions = { withoutTarget: 0, missed: 1, completed: 2 } as const

/** The groups of tasks that a week can aim at: `taskType`. */
export const taskGroupTypes = { customers: 1, houses: 2, recruiting: 3 } as const

/** The task of the short video: every agent's week holds it at least once, and it makes no target by itself. */
export const videoTask = 21

/** The evidence of a short video: `status`. */
export const videoStates = { inReview: 10, passed: 20, refused: 30 } as const

/** What a personal target is for: `type`; 0 stands for all of them. */
export const personalTargetTypes = { all: 0, year: 1, month: 2, week: 3, day: 4 } as const

/** Whether a personal target was reached: `finishFlag`. */
export const finishFlags = { open: 0, finished: 1 } as const

/** The `type` by which `getEmployeeDepartment` names the franchise stores that the user heads, in place of the figures. */
export const ownFranchiseStores = 1

/** Of a month's target that is set for the first time: `flag`. */
export const newTarget = 1
