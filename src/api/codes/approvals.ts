/** How an application stands: `status`. */
export const applicationStates = { waiting: 1, passed: 2, refused: 3, cancelled: 4 } as const

/** What a reviewer decides: `status` of the request. */
export const decisions = { refused: 2, agreed: 3 } as const
