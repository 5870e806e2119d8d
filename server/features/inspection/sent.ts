/** The listing's code for a yes or a no. */
export const listingFact = (yes: boolean) => (yes ? 1 : -1)
