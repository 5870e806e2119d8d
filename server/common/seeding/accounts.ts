/** Ids of the ten accounts, in the order of their employee numbers 1000 to 1009. */
export const accounts = {
  generalManager: 2001,
  office: 2002,
  deputy: 2003,
  director: 2004,
  storeOwner: 2005,
  agent: 2006,
  freeAgent: 2007,
  channelAgent: 2008,
  channelOwner: 2009,
  centreHead: 2010,
} as const
export const accountIds: readonly number[] = Object.values(accounts)

/** The independent agent 1005, who has two pages of everything. */
export const mainAgent = accounts.agent

/** The other accounts that work with listings and customers: none of their lists begins empty. */
export const otherAgents: number[] = [accounts.storeOwner, ...accountIds.slice(6)]
