import type { Code } from './code'

/** Whether a customer wants to rent or to buy: `trade`. */
export const customerTrades = { rent: 1, buy: 2 } as const
export type CustomerTrade = Code<typeof customerTrades>

/** How his search stands: `status`. With us or elsewhere he may have found something. */
export const customerStates = {
  valid: 1,
  reserved: 2,
  boughtElsewhere: 3,
  rentedElsewhere: 4,
  bought: 5,
  rented: 6,
  paused: 7,
  unknown: 8,
  invalid: 9,
} as const

export type CustomerState = Code<typeof customerStates>

/** Whether colleagues see him, too: `isShare`. */
export const shareStates = { own: 0, shared: 1 } as const
export type ShareState = Code<typeof shareStates>

/** What an entry of his history tells of: `status`. */
export const customerRecordKinds = {
  entry: 1,
  claim: 2,
  distribution: 3,
  transfer: 4,
  returned: 5,
  status: 6,
  share: 7,
  call: 20,
} as const

/** Whether a planned contact has been made: `flag`. */
export const planStates = { toDo: 1, done: 2 } as const

/** Whose day has come, is to come or has passed: `status` of the request for plans. */
export const planLists = { today: 1, later: 2, earlier: 3 } as const

/** Follow-ups of yesterday alone: `flag` of the request for them. */
export const ofYesterday = 1

/** Whether a house that he is interested in was shown to him: `cishStatus`, `cinhStatus`. */
export const intentionStates = { open: 0, shown: 1 } as const

/** In which order a list shows customers: `follow`. */
export const customerOrders = { maintainedLast: 1, maintainedFirst: 2, enteredLast: 3, enteredFirst: 4 } as const

/** Which customers of the public pools a list shows: `follow`. Without one, all who lie there. */
export const poolLists = { ownEntries: 1, claimable: 2 } as const

/** In which order: `sort`. */
export const poolOrders = { enteredLast: 1, enteredFirst: 2 } as const
