/** What came of an application to join: `approval_status`, or `approvalStatus`. */
export const joiningStates = { passed: 0, refused: 1, waiting: 2 } as const

/** How a sign-up for the training stands: `status`. The certificate follows the training. */
export const signUpStates = { issued: 0, open: 1, refused: 2 } as const

/** The reward for somebody recruited: its `status`. */
export const rewardStates = { tooFewDays: 1, toClaim: 2, paid: 3, voided: 4, refused: 5, claimed: 6 } as const

/** What the signing service knows of a store: its `status` and `autoType`. */
export const storeVerified = 2
export const signsAutomatically = 3000

/** What a store's owner has to see to: `type` of the to-do. The first three can be put off. */
export const storeTodos = { verification: 4, contract: 5, licence: 8, termination: 9 } as const
const deferrable: number[] = [storeTodos.verification, storeTodos.contract, storeTodos.licence]
export const canBePutOff = ({ type }: { type?: number | null }): boolean => deferrable.includes(Number(type))

/** A franchise store that is open: `status` in the list of a group's stores. */
export const openStore = 1

/** Who applies to work with the channel: `type` of the screens. The second stands for its company. */
export const channelForms = { agent: 1, company: 2 } as const

/** What the screen of the rent and sale centre shows an applicant: `type`. */
export const centreScreens = { form: 2, branches: 3 } as const

/** With this `type`, a franchisee's application is found by the department. */
export const byDepartment = 1

/** What the question for the user's own franchise contract is asked with. */
export const ownFranchiseContract = { internalFlag: 2, type: 2 } as const
