import { houseFacts } from '../../../src/api/codes/listings'

/** The listing's code for a yes or a no. */
export const listingFact = (yes: boolean) => (yes ? houseFacts.yes : houseFacts.no)
