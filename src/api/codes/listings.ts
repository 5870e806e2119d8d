import type { Code } from './code'

/** Whether one agent alone may sell a house, or serve a customer: `unilateralStatus`, `unilateralFlag`, `unilateral`. */
export const agencies = { open: 1, sole: 2 } as const

export type TradeType = '出售' | '出租' | '租售'

type Trade = string | null | undefined
export const isForSale = (trade: Trade): boolean => trade === '出售' || trade === '租售'
export const isForRent = (trade: Trade): boolean => trade === '出租' || trade === '租售'

/** By its `tradeStatus`: sold or let by whomever, so that nobody else gets it. */
export const isTaken = (status: string | null | undefined): boolean => Boolean(status) && status !== '有效' && status !== '暂缓'

/** Whether a listing is a choice one, which stands first in every list: `isHot`. */
export const choiceStates = { ordinary: 0, inReview: 1, choice: 2 } as const

/** Whether its owner has confirmed it: `checkReal`. */
export const verifications = { awaited: 0, done: 1 } as const

/** Whether colleagues may take it over: `isGrab`. */
export const grabStates = { open: 1, protected: 2 } as const

/** How far the service to its owner has come, step by step: `processStatus`. */
export const serviceSteps = {
  inspection: 0,
  pricing: 10,
  marketing: 20,
  grading: 30,
  soleAgency: 40,
  beautification: 50,
  openHouse: 60,
  deal: 70,
  afterSale: 80,
} as const

/** What an entry of its history tells of: `type`. */
export const historyKinds = {
  entry: 1,
  verification: 2,
  status: 3,
  price: 4,
  key: 5,
  ownerPhone: 6,
  soleAgency: 7,
  phoneViewed: 8,
  maintainer: 9,
  deal: 10,
  survey: 11,
  openHouse: 14,
} as const

/** A follow-up in the agent's own words: `type`. */
export const freeFollowUp = 1

/** What its maintainer answers a colleague who wants another status: `confirmStatus`. */
export const statusAnswers = { awaited: -1, refused: 1, agreed: 2 } as const
export type StatusAnswer = Code<typeof statusAnswers>

/** Whether a fact holds: `propertyRight`, `onlyHouse`, `signAble` and the others of its upkeep. Only the parking place of a sale has a no of its own. */
export const houseFacts = { yes: 1, no: -1, noParking: 0 } as const

/** For how many years its owner has had it: `fullYearDesc`. */
export const yearsHeld = { less: -1, two: 2, five: 5 } as const

/** The parts of it that a report can call false, by the report's `type`. Other types mean the whole. */
export const reportedParts = { pictures: 2, texts: 4, facts: 6, tags: 7, followUps: 8 } as const

/** Whether an open day takes place (`isCancel`), and its whole series (`isClose`). */
export const openDayStates = { on: 1, off: -1 } as const

/** Whose listings a list shows: `ascription`. The last three are in the care of the user's group, team or store. */
export const ascriptions = { maintained: 3, entered: 4, group: 5, team: 6, store: 7 } as const

/** Whether somebody can own a house: what `isEmployee` answers about his number. */
export const ownerPhones = { colleagues: -1, possible: 1 } as const

/** In which order a list shows them: `order`. Without one, choice listings come first. */
export const listingOrders = {
  newest: 1,
  cheapest: 2,
  dearest: 3,
  largest: 4,
  smallest: 5,
  dearestPerMetre: 6,
  cheapestPerMetre: 7,
} as const
