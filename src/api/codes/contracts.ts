import type { Code } from './code'

/** How an electronic contract stands: `contractType`. */
export const contractStates = { beingSigned: 0, archived: 2, voided: 3 } as const

/** The same in the list of those that the user has signed. */
export const signedListStates = { beingSigned: 0, archived: 1 } as const

/** What an electronic contract is about: `contractTypeSelection`. */
export const contractKinds = {
  /** A sale or a lease. */
  house: 1,
  labour: 2,
  franchise: 3,
  channel: 4,
  agency: 5,
  secrecy: 10,
  cooperation: 14,
  /** The service signs it for a whole company. */
  company: 20,
} as const

/** Whom a signer stands for: `dreamFactory`. The first party is the seller, the landlord or the owner. */
export const contractParties = { first: 1, second: 2, firstAgent: 3, secondAgent: 4 } as const
export type ContractParty = Code<typeof contractParties>

/** Whether a party has signed: `type` of a signature, and of the lists of the user's own ones. */
export const signatureStates = { awaited: 0, given: 1 } as const

/** The contracts that the user has to do with: `type` of their list. */
export const relatedContracts = { house: 0, franchise: 1, agency: 2 } as const

/** How far the application for a sale contract has come: `respondStatus`. */
export const signStages = { filed: 1, responded: 2, beingSigned: 3, closed: 4 } as const
export type SignStage = Code<typeof signStages>

/** Who fills in his part of it: `signType` of the screen. */
export const signSides = { customer: 1, house: 2 } as const

/** Whether one of its steps is done: `flag`. */
export const stepFlags = { open: -1, done: 1 } as const

/** The role of those who draw up sale contracts. */
export const signerRole = 36

/** How the price of a house is paid: `deliveryMethod`. */
export const deliveryMethods = { atOnce: 1, byLoan: 2 } as const

/** Who settles with the tenant of a house that is sold: `rentHandling`. */
export const tenantHandlers = { seller: 1, buyer: 2 } as const

/** Who bears a tax or a fee: `choose`. */
export const taxBearers = { nobody: -1, seller: 1, buyer: 2 } as const

/** Who bears taxes that come up later: `newTaxLiability`. */
export const newTaxRules = { byLaw: 1, oneParty: 2, shares: 3 } as const

/** What a payment is collected with: `type`. */
export const collectionServices = { alipay: 1, wechat: 2 } as const
export type CollectionService = Code<typeof collectionServices>

/** What became of a sole agency at its end: `delayFlag`. */
export const renewals = { refused: 1, done: 2 } as const

/** Which sole agencies a list shows (`performFlag`), and which of those that run (`contractTodoFlag`). */
export const agencyLists = { running: 1, history: 2 } as const
export const runningAgencies = { toDo: 1, signed: -1 } as const

/** Whether the user may put a listing under a sole agency: `status` of that answer. */
export const agencyAllowed = 1

/** `contractType` of every sale contract that is sent from its form. */
export const saleForm = 1
