/** Where a report stands, in the order of its way. A subscription is `subscribed` or `signed`. */
export const reportStates = {
  filed: 10,
  received: 20,
  valid: 30,
  invalid: 35,
  visited: 40,
  notVisited: 45,
  subscribed: 50,
  notInterested: 56,
  signed: 60,
  partlyPaid: 95,
  paid: 100,
} as const
