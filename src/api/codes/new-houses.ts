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

/** What somebody does for a project: `type` of its staff. The officer answers its reports. */
export const projectRoles = { officer: 1, manager: 2, director: 3, supervisor: 4 } as const

/** The kinds of buildings in it: `buildType`. */
export const buildingTypes = { villa: 1, apartment: 2, shop: 3, home: 4, shopVilla: 7, office: 8 } as const
