import { yearsHeld } from './listings'

/** What stays in a house, or leaves it: `type` of a piece, and its `isRetention`. */
export const pieceKinds = { furniture: 1, appliance: 2 } as const
export const pieceFates = { stays: 0, takenAway: 1 } as const

/** Whether a house has a room of this kind: `target`. */
export const roomMarks = { absent: 0, there: 1 } as const

/** How bad a problem is: `loss`. */
export const lossLevels = { slight: 1, medium: 2, severe: 3 } as const

/** Whether there is a loan on a house, and whether several own it: `loan`, `propertyRight`. */
export const titleAnswers = { yes: 1, no: 2 } as const
/** All other questions of an inspection: `onlyHouse`, `death`, `fire`, `explosion`, `marry`. */
export const inspectionAnswers = { yes: 1, no: 0 } as const

/** Of an owner: `gender`. */
export const ownerGenders = { unknown: 0, man: 1, woman: 2 } as const

/** Of an owner whom an inspection enters: `type`. */
export const ownerTypes = { landlord: 1 } as const

/** For how many years its owner has had it: `fullYearDesc`. The listing itself has another number for `less`. */
export const inspectedYears = { ...yearsHeld, less: 0 } as const

/** Goes with the prices that an agent settles on: `status`. */
export const pricingStates = { settled: 1 } as const
