/** Whether a customer wants to rent or to buy: `trade`. */
export const customerTrades = { rent: 1, buy: 2 } as const

/** How his search stands: `status`. With us or elsewhere he may have found something. */
export const customerStates = {
  valid: 1,
  reserved: 2,
  boughtElsewhere: 3,
  rentedElsewhere: 4,
  bought: 5,
  rented: 6,
  paused: 7,
  unknown: 8,
  invalid: 9,
} as const
