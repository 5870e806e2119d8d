/** `logType` */
export const logTypes = { meeting: 1, activity: 2, plan: 3 } as const

/** Of a meeting that isn't a plain one: `customMeetingType`. */
export const meetingTypes = { business: 1, training: 2 } as const

/** How often something takes place, or is called to mind: `logTimeType`, `logRemindTimeType`. Only plans are daily. */
export const repeats = { once: 1, weekly: 2, monthly: 3, daily: 4 } as const

/** Of one date: `endState`. A plan is over once it is done. */
export const endStates = { over: 0, open: 1 } as const

/** Whether a series goes on: `logStatus`. */
export const seriesStates = { paused: 0, running: 1 } as const

/** What a member answers to a meeting: `isJoin`, null until he does. A request says `joinStatus`, `onLeave` where it asks for leave. */
export const joinAnswers = { onLeave: 0, comes: 1, leaveAsked: 2 } as const

/** How a member signed in: `isLate`. */
export const arrivals = { late: 0, onTime: 1 } as const

/** What a rule names who must attend a meeting: `type`. A business meeting has one of `businessStore` for each store. */
export const ruleTypes = { post: 1, role: 2, store: 3, newcomers: 4, businessStore: 5, colleague: 6 } as const

/** Directors share one role; `customOrHousing` tells whom they lead. */
export const directors = { ofListings: 1, ofCustomers: 2 } as const

/** Roles that may publish for others, beside the general manager's. */
export const publisherRoles = { deputy: 12, director: 54, trainer: 11140, activityManager: 11142 } as const

/** What a screen or request is about: `status`, and `meetingType` of the published ones. */
export const extents = { date: 1, series: 2 } as const

/** Of a series that is deleted: `deleteHistory`. */
export const pasts = { deleted: 1, kept: 2 } as const

/** The lists of plans: `status`. */
export const planLists = { open: 1, done: 2, repeating: 3 } as const

/** `taskStatus` */
export const taskStates = { undispatched: 1, dispatched: 2, closed: 3 } as const

/** The tasks that the user still has to do with: `status` of the request for them. */
export const currentTasks = 1

/** Of a part of a task: `detailTaskStatus`. */
export const taskPartStates = { underWay: 0, completionInReview: 1, done: 2, delayInReview: 3 } as const

/** What its executor asks for: `status`. */
export const taskRequests = { completion: 1, delay: 2 } as const

/** `level` */
export const taskLevels = { normal: 1, urgent: 2, veryUrgent: 3 } as const

/** `deptId` that stands for all departments. */
export const everyDepartment = -1
