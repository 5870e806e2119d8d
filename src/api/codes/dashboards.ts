/** What each point of a chart stands for: `type`. Some charts count their steps in ways of their own. */
export const chartSteps = { day: 1, week: 2, month: 3 } as const
export const trendSteps = { week: 1, month: 2, day: 3 } as const
export const pointSteps = { month: 1, week: 2 } as const
export const growthSteps = { day: 1, month: 2 } as const

/** Whether somebody's punches were in order: `status` of an employee's attendance. */
export const attendanceResults = { normal: 1, abnormal: 2 } as const

/** The lists of people and records behind figures: `type`, or `flag`. */
export const attendanceLists = { abnormal: 1, normal: 2, onLeave: 3 } as const
export const pointLists = { missed: 1, reached: 2 } as const
export const reportLists = { valid: 1, visited: 2 } as const
export const staffLists = { everybody: 1, independentAgents: 2, freeAgents: 3, channelAgents: 4 } as const

/** Whom somebody recruited: `type` of each count. */
export const recruitKinds = { independentAgents: 4, freeAgents: 5, channelAgents: 6, franchiseStores: 7, teams: 100 } as const

/** The monthly benchmarks by their names in the reply: `type` of the question for them. */
export const benchmarks = { house: 1, key: 2, takeLook: 3, HousePoints: 4, accompany: 5, vrAndPicture: 6 } as const
export const allBenchmarks = -1

/** What a ranking of performance ranks: `type`. */
export const performanceRankings = { teams: 1, franchiseStores: 2, people: 3, stores: 4 } as const

/** What `getTakeLookDateCount` counts, by `type`, and the charts of second-hand houses, by `tab`. */
export const secondHandCounts = { viewings: 1, maintenance: 2 } as const
export const secondHandCharts = { entered: 1, viewings: 2, maintenance: 3, inCare: 4 } as const

/** From this `flag` on, the work of an agent is his viewings, below it his new customers. */
export const viewingsFrom = 4

/** What a company's statement tells of: `type` of its breakdown. */
export const statementTypes = { receivables: 1, receipts: 2, balance: 3 } as const

/** A dashboard that opens with the days of this week: its `type`. */
export const ofThisWeek = 4

/** Of the attendance of a department, how it goes day by day: `type`. */
export const attendanceByDay = 3
