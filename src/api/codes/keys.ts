/** Where a key is: `status`, on listings `keyStatus`. */
export const keyStates = { inStore: 1, lent: 2, returned: 3 } as const

/** Whether the owner has confirmed it: `checkTrue`, on listings `checkKey`. */
export const keyChecks = { awaited: 1, done: 2 } as const
