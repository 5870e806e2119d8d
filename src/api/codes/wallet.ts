/** Whose money changed: `walletType`. */
export const walletTypes = { redPacket: 1, commission: 2, storefront: 3 } as const

/** Whether a donation was paid out to its department: `withdrawal`. Until then it can be deleted. */
export const donationStates = { withdrawn: 1, inFund: 2 } as const

/** A month of a store owner's subsidy: `status`. */
export const subsidyStates = { paid: 1, toClaim: 2, notMet: 3, toCheck: 4, inReview: 5, checked: 6 } as const

/** Whether a subsidy can still be taken: `status` of the activity. */
export const subsidyActivityStates = { running: 10, over: 30 } as const

/** Which activities of subsidies are asked for: `status`. */
export const subsidyActivityLists = { open: 20 } as const

/** A month's salary: `status`. */
export const salaryStates = { incomplete: 1, toConfirm: 2, confirmed: 3 } as const

/** What a donation is for: `kind`, and in the records of a deduction `commissionDistributionId`. */
export const donationKinds = {
  byHand: -1,
  late: -2,
  absent: -3,
  noPunch: -4,
  leave: -5,
  pointsMissed: -6,
  meetingLate: -7,
  meetingMissed: -8,
  meetingLeave: -9,
} as const

/** The accounts that a fund can be paid out to: `type` of the request for them. */
export const fundAccounts = 4

/** Why the wallet asks for its password: `type` of the screen. */
export const toOpenWallet = 1
