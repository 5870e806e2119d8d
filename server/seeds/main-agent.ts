import { accountIds } from './departments'

/** The independent agent with the employee number 1005: whatever an agent does has at least two pages there. */
export const mainAgent = accountIds[5]
