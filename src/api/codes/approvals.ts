/** How an application stands: `status`. */
export const applicationStates = { waiting: 1, passed: 2, refused: 3, cancelled: 4 } as const
