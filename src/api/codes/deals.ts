import type { Code } from './code'

/** What was sold, let or arranged: `dealType` of a report. */
export const dealTypes = { newHouse: 1, secondHand: 2, rental: 3, finance: 4, decoration: 5, reward: 6 } as const
export type DealType = Code<typeof dealTypes>

/** The contract behind a report: `saleType`. */
export const saleTypes = { sale: 2, rental: 3 } as const

/** How a report stands: `status`. A rental that earns a month's rent or more goes from `unpaid` to `settled` at once. */
export const dealStates = { unpaid: 0, toSubmit: 10, toSign: 20, underWay: 30, settled: 40, voided: 1000 } as const

/** How far it has come while it is under way: `detailStatus`. */
export const dealStages = {
  begun: 0,
  collecting: 10,
  collectionReview: 20,
  transfer: 21,
  confirming: 30,
  toPay: 35,
  payoutReview: 40,
  paying: 50,
  paid: 60,
} as const

/** `auditStatus` while the split of a report is being changed. */
export const changingSplit = 5

/** `costStatus` of every report and every receivable that is filed now; reports from before there was one have none. */
export const usualCost = 1

/** With these a channel party collects its part against an invoice: `costStatus`. */
const channelCosts = [3, 4, 5]
export const hasChannel = ({ costStatus }: { costStatus?: number | null }): boolean => channelCosts.includes(Number(costStatus))

/** These kinds have a step of their own at which the sharers confirm. Those of the others do so whenever they like, once it is signed. */
export const confirmedAtStep = ({ dealType }: { dealType?: number | null }): boolean =>
  dealType === dealTypes.secondHand || dealType === dealTypes.rental || dealType === dealTypes.finance

/** Whether a sharer has confirmed his share: `confirmFlag` of a row, and of a report in lists if it is `confirmedAtStep`. */
export const confirmations = { awaited: 0, given: 1 } as const
/** The same of the other reports in lists: `shareConfirmation`. */
export const shareConfirmations = { given: 0, awaited: 1 } as const

/** Whether a franchise store keeps the building of a house: `isGroupPlate`, and the answer to `isGroupPlateInTransport`. */
export const groupPlates = { yes: 1, no: -1 } as const

/** What the list of reports can be asked for: `commissionStatus`, `order` and `relation`. */
export const commissionStates = { open: 1, settled: 2 } as const
export const dealOrders = { signedLast: 1, signedFirst: 2, filedLast: 3, filedFirst: 4 } as const
export const dealRelations = { sharer: 1, agent: 2 } as const

/** How a commission is collected: `onlineCollection`. */
export const collectionWays = { company: 1, alipay: 2 } as const

/** Whose side a sharer is on: `tenant`. */
export const dealSides = { customer: 0, house: 1 } as const

/** What a row of a split is for: `performanceType`. */
export const shareRoles = {
  director: 1,
  storeRecruiter: 2,
  store: 3,
  storeOwner: 4,
  recruiter: 5,
  agent: 6,
  partner: 7,
  shared: 8,
  tax: 9,
  platform: 10,
  projectSite: 11,
  survey: 12,
  paperwork: 13,
  key: 14,
  upkeep: 15,
  customerCare: 16,
  companion: 18,
  promoter: 19,
  teamRecruiter: 20,
  deputy: 21,
  rentalReward: 22,
  cityRecruiter: 23,
  cityService: 24,
  channelRecruiter: 25,
  independentAgent: 26,
  quality: 27,
} as const

/** Of a company that is sent special invoices. */
export const specialTaxRate = 0.06

/** The invoice for a share; a rejected one counts as open again. */
export const invoiceStates = { open: 10, handedIn: 20, received: 30, rebateDue: 35, rebatePaid: 36, rebated: 40, inReview: 50 } as const

/** What is taken off somebody's pay: its `type`, `status` and `confirmFlag`. */
export const deductionKinds = { entered: 1, deposit: 2 } as const
export const deductionStates = { open: 10, settled: 20 } as const
export const deductionConfirmations = { awaited: 1, given: 2 } as const
