/** Ids of the ten accounts, in the order of their employee numbers 1000 to 1009. */
export const accountIds = [2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008, 2009, 2010] as const

/** The independent agent 1005, who has two pages of everything. */
export const mainAgent = accountIds[5]

/** The other accounts that work with listings and customers: none of their lists begins empty. */
export const otherAgents: number[] = [accountIds[4], ...accountIds.slice(6)]
