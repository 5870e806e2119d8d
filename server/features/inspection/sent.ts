import { Call } from '../../core'

/** The records of a list in a request, each to be read like a request of its own. */
export const sentRows = (call: Call, name: string): Call[] =>
  call.list<Record<string, unknown> | null>(name).map((row) => new Call({ ...row }, call.now, call.headers, call.who))

/** The listing's code for a yes or a no. */
export const listingFact = (yes: boolean) => (yes ? 1 : -1)
