/** A yes or no, as most operations write it: `isManager`, `auditable`, `isSign`. What counts otherwise has a table of its own. */
export const flags = { no: 0, yes: 1 } as const
