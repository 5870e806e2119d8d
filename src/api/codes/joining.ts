/** What came of an application to join: `approval_status`, or `approvalStatus`. */
export const joiningStates = { passed: 0, refused: 1, waiting: 2 } as const

/** How a sign-up for the training stands: `status`. The certificate follows the training. */
export const signUpStates = { issued: 0, open: 1, refused: 2 } as const

/** The reward for somebody recruited: its `status`. */
export const rewardStates = { tooFewDays: 1, toClaim: 2, paid: 3, voided: 4, refused: 5, claimed: 6 } as const
