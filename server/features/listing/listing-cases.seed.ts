import type { TradeType } from '../../common/records/listings'

/** What is special about a listing. In the main city it may be the main agent's, or have nobody who maintains it. */
interface Case {
  maintained?: 'by the main agent' | 'by nobody'
  enteredByMain?: boolean
  /** Unless it is of this month: then the month's best agent entered it, as he did in all later blocks. */
  byTheLeader?: boolean
  unverified?: boolean
  /** Signed as a sole agency in the first blocks; in the later ones, so that the main agent has two pages of them. */
  soleAgency?: boolean
  laterSoleAgency?: boolean
  /** A choice listing, or one that asks to be. */
  choice?: boolean
  isProtected?: boolean
  /** Nobody has taken pictures yet. */
  withoutPictures?: boolean
}

const plain = (count: number): Case[] => Array.from({ length: count }, () => ({}))
const kept: Case = { maintained: 'by the main agent' }
const own: Case = { ...kept, enteredByMain: true }
const given: Case = { enteredByMain: true }
const inPool: Case = { maintained: 'by nobody' }

const forSaleCases: Case[] = [
  { ...own, isProtected: true },
  own,
  { ...own, laterSoleAgency: true, byTheLeader: true },
  { ...kept, unverified: true },
  { ...kept, soleAgency: true, laterSoleAgency: true },
  { ...kept, choice: true },
  inPool,
  inPool,
  given,
  given,
  given,
  { isProtected: true },
  { unverified: true },
  { soleAgency: true },
  { choice: true },
  ...plain(2),
  { withoutPictures: true },
  ...plain(4),
  { isProtected: true },
  ...plain(2),
]
const toLetCases: Case[] = [
  own,
  own,
  { ...own, unverified: true },
  kept,
  inPool,
  given,
  given,
  { choice: true, isProtected: true },
  { withoutPictures: true },
  ...plain(1),
]

/** Listings are made in blocks like this one. */
export const block: (Case & { tradeType: TradeType })[] = [
  ...forSaleCases.map((one) => ({ ...one, tradeType: '出售' as const })),
  { tradeType: '租售' },
  ...toLetCases.map((one) => ({ ...one, tradeType: '出租' as const })),
]
export const blocks = 10
