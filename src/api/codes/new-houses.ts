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

/** What somebody does for a project: `type` of its staff. The officer answers its reports; the channel has a man on site. */
export const projectRoles = { agent: 0, officer: 1, manager: 2, director: 3, supervisor: 4, channel: 5 } as const

/** The kinds of buildings in it: `buildType`. */
export const buildingTypes = { villa: 1, apartment: 2, shop: 3, home: 4, shopVilla: 7, office: 8 } as const

/** How good a project is for the agency: `grade`. */
export const projectGrades = { a: 1, b: 2, c: 3, d: 4, none: 1000 } as const

/** Whether it takes reports (`enable`), and whether they have to come some time before the visit (`turnReportChecked`). */
export const intakes = { closed: 0, open: 1 } as const
export const advanceRules = { off: 0, on: 1 } as const

/** How the developer pays: `type` of the terms. */
export const commissionTypes = { percent: 1, fixed: 2 } as const

/** What a photo of a report proves: `type` of an upload, `rejectType`, `photoType`. */
export const evidenceTypes = { subscription: 1, posSlip: 2, receipt: 3, contract: 4, visitSheet: 5, watermark: 6 } as const

/** The project's staff as its reports know them: `type` in their `mangerList`. */
export const reportStaff = { officer: 1, resident: 2, manager: 3 } as const

/** Whether a deal report was made of a report, or of a subscription: `generateStatus`. */
export const dealReports = { none: 0, made: 1 } as const

/** What news of a project are about: `type`. */
export const newsTypes = {
  visit: 1,
  sales: 2,
  campaign: 3,
  prices: 4,
  discounts: 5,
  project: 6,
  construction: 7,
  other: 8,
  cooperation: 9,
} as const

/** By what projects are like another one: `type` of the question. */
export const likeness = { price: 0, place: 1 } as const

/** What a panorama from the air is of: `type` beside its `typeId`. */
export const aerialSubjects = { newHouse: 2 } as const

/** Where the screen of a report opens: its `type`. */
export const reportViews = { facts: 7, rules: 8 } as const
