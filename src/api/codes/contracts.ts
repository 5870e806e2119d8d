/** How an electronic contract stands: `contractType`. */
export const contractStates = { beingSigned: 0, archived: 2, voided: 3 } as const
