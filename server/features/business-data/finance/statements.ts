/*
 * Turns a list of bookings into the two sides of a month, as named categories with their sums.
 * bookedOn picks the bookings of an account within some days, category adds them up, and three
 * statements arrange the results. The two profits look at the month alone, while balance looks at
 * everything up to its end and builds on realProfit.
 */
import { difference } from '../../../../src/runtime/text/money'
import { sumOf } from '../../../common/figures/fen'
import { tradeOf } from '../../../common/records/deals'
import type { Account, Booking } from './books'

/**
 * Both ends belong to the span. Days are compared as text, so they need the form 2026-05-31.
 */
interface Days {
  from: string
  to: string
}

export interface Category {
  describe: string
  amount: number
}

/** The two sides of a month. */
export type Statement = (books: Booking[], month: Days) => { propertyList: Category[]; liabilitiesList: Category[] }

/** Of one trade, or of all. */
export const bookedOn = (books: Booking[], account: Account, { from, to }: Days, trade = 0) =>
  books.filter(
    (one) => one.account === account && one.day >= from && one.day <= to && (!trade || (one.deal && tradeOf(one.deal) === trade)),
  )

const category = (describe: string, bookings: Booking[]): Category => ({ describe, amount: sumOf(bookings, 'amount') })

/**
 * The position gives the trade's number, so the names have to stay in this order: 租赁 at index 2
 * asks for trade 3. The 1 is added because 0 would mean all trades.
 */
const byTrade = (name: string, books: Booking[], account: Account, month: Days) =>
  ['新房', '二手', '租赁'].map((trade, index) => category(trade + name, bookedOn(books, account, month, index + 1)))

export const receivableProfit: Statement = (books, month) => ({
  propertyList: [...byTrade('应收佣金', books, 'commissionDue', month), category('待收税费', bookedOn(books, 'taxDue', month))],
  liabilitiesList: [category('待付佣金', bookedOn(books, 'sharesDue', month))],
})

export const realProfit: Statement = (books, month) => ({
  propertyList: [
    ...byTrade('实收佣金', books, 'commissionIn', month),
    category('已收税费', bookedOn(books, 'taxIn', month)),
    category('交房保证金', bookedOn(books, 'handoverDeposit', month)),
  ],
  liabilitiesList: [
    category('已付佣金', bookedOn(books, 'sharesPaid', month)),
    category('客情费', bookedOn(books, 'customerCare', month)),
    category('服务及公摊费', bookedOn(books, 'services', month)),
    category('报销', bookedOn(books, 'expenses', month)),
  ],
})

/** As things stood at the end of the month: what was settled later was still open then. */
export const balance: Statement = (books, { to }) => {
  // Any day sorts at or after '', so this span reaches back to the first booking.
  const soFar = { from: '', to }
  const real = realProfit(books, soFar)
  // Takes what is still due, and what was settled after the month's end. A commission of a deal
  // signed on 10 April and paid on 20 May is open on 30 April, for its day lies after `to`, but no
  // longer on 31 May. Bookings without a deal stay out.
  const openThen = (due: Account[], settling: Account[]) =>
    books.filter(
      ({ account, day, deal }) =>
        !!deal && deal.signingTime.slice(0, 10) <= to && (due.includes(account) || (settling.includes(account) && day > to)),
    )
  // The bank holds all that ever came in less all that went out, not the month's share alone.
  return {
    propertyList: [
      { describe: '银行存款', amount: difference(sumOf(real.propertyList, 'amount'), sumOf(real.liabilitiesList, 'amount')) },
      category('应收账款', openThen(['commissionDue', 'taxDue'], ['commissionIn', 'taxIn', 'handoverDeposit'])),
    ],
    liabilitiesList: [
      category('应付账款', openThen(['sharesDue'], ['sharesPaid', 'keptBack'])),
      category('品质金', bookedOn(books, 'keptBack', soFar)),
    ],
  }
}
