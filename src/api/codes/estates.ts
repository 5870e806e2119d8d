/** Who cares for an estate: `layer`. */
export const careLayers = { store: 1, team: 2 } as const

/** How far a group of buildings is on its way to a franchise store that keeps it: `status`. */
export const groupStates = { free: 1, inReview: 2, kept: 3, incomplete: 4 } as const
