import type { Code } from './code'

/** How a viewing stands: `STATUS`, and `status` of its lists. */
export const viewingStates = { toDo: 1, unconfirmed: 11, done: 21, notDone: 22 } as const
export type ViewingState = Code<typeof viewingStates>

/** With this `status`, the screen of a viewing only shows it. */
export const onlyShown = 2

/** Why one was not done, or whether one that was done is rated: `businessType`. */
export const viewingOutcomes = { cancelledByAgent: 0, cancelledByCustomer: 1, timedOut: 2, unrated: 3, rated: 4 } as const

/** What the customer looks for: `trade` of a viewing, the reverse of his own. */
export const viewingTrades = { buy: 1, rent: 2 } as const
export type ViewingTrade = Code<typeof viewingTrades>

/** Whose viewings a list shows: `searchType`. */
export const viewingLists = { own: 1 } as const

/** How a companion comes to a viewing: `type`. The agent shows a code, the companion scans it, the agent says that he did. */
export const companionSteps = { shown: 1, scanned: 2, reported: 3 } as const

/** Whether an agent who looks at a house alone does so on its open day: `isOpenHouse`. */
export const emptyLookKinds = { openHouse: 1, plain: -1 } as const

/** How the task to shoot a house stands: `status`. */
export const vrTaskStates = { public: 2, taken: 0, done: 1 } as const
export type VrTaskState = Code<typeof vrTaskStates>

/** Whether the agent who booked the shooting came along: `isAccompany`. */
export const vrCompany = { unknown: 0, came: 1, missed: -1 } as const
