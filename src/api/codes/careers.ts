/** The processes on which a change of post is approved: `processId`. */
export const careerProcesses = {
  department: 1286,
  recruiter: 1296,
  team: 1299,
  personalMove: 1324,
  upOrDown: 1340,
  endOfStore: 1341,
} as const

/** How the contract of a head ends: `type` of `joinTermination`. */
export const terminationKinds = { regular: 1, withoutDeal: 2, breach: 3 } as const

/** Whether somebody has the certificate that full-time work needs: the answer of `needCertificate`. */
export const certificateAnswers = { held: 0, missing: 1 } as const

/** Whether a new store owner chooses his recruiter: the answer of `findIndependenceToFreedom`. */
export const recruiterAnswers = { chosen: 1, settled: 2 } as const

/** How long somebody has owned his store, if he does: `internship`. */
export const ownerStages = { intern: 1, regular: 2, none: 3 } as const

/** Whether somebody looks after a group of buildings, and earns points for its houses: `isGroupPlateEmployee`. */
export const houseKeeping = { yes: 1, no: 2 } as const

/** Among the points that a city gives for work on houses, the rule with the target of a week: its `type`. */
export const weeklyTarget = 11

/** What a change of post is: `type` of its application. */
export const postChanges = { up: 1, downOrAside: 2, replacement: 5 } as const

/** A side of an ID card: `idCardType`. */
export const cardSides = { front: 1, back: 2 } as const
