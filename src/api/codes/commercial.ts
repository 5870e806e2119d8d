import type { Code } from './code'

/** Whether it is a shop or an office: `type` everywhere but in the routes of their two forms, which it tells their mode. */
export const commercialTypes = { shop: 1, office: 2 } as const
export type CommercialType = Code<typeof commercialTypes>

/** `type` in the routes of the two forms; a new listing has none. */
export const entryModes = { edit: 1, grab: 2 } as const

/** Whether the user may take over another public listing today: the answer to `isGrabPublicShop`. */
export const takeOvers = { allowed: 1, usedUp: -1 } as const

/** What `repetitionShop` answers as `id` of a shop that has no listing yet. */
export const noListing = -1
