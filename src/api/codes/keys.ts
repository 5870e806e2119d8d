/** Where a key is: `status`, on listings `keyStatus`. */
export const keyStates = { inStore: 1, lent: 2, returned: 3 } as const

/** Whether the owner has confirmed it: `checkTrue`, on listings `checkKey`. */
export const keyChecks = { awaited: 1, done: 2 } as const

/** Whose keys a list shows: `flag`. */
export const keyLists = { own: 1 } as const

/** What the form of a key is opened for: `keyName` of the screen. */
export const keyForms = { newOfListing: 1, change: 2 } as const

/** With this `key`, the screen of a key lets its records be reported as false. */
export const reportsFalseKeys = 2
