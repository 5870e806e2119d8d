/** What the city's figures of the market count: `tradeType`. */
export const marketTrades = { newHouse: 1, secondHand: 2 } as const

/** What one point of their chart stands for: `timeType`. */
export const marketSteps = { week: 1, month: 2 } as const
