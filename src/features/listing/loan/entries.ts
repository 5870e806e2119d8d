import { product, sum } from '@/runtime/text/money'
import type { Loan } from './repayment'

export const loanKinds = ['商业贷款', '公积金贷款', '组合贷款'] as const
type LoanKind = (typeof loanKinds)[number]

/** The rate that each mode begins with, in percent. */
export const rateModes = { 按最新LPR: '4.75', 按旧版基准利率: '4.9' }
export const reserveRates = { '最新基准利率(3.25%)': 3.25, '最新基准利率上浮10%(3.575%)': 3.575 }
/** The most that the housing fund lends, in 万元. */
export const reserveCap = 70

/** What is entered, as typed; all tabs share it. Amounts are 万元. */
export const freshEntries = () => ({
  basis: '按贷款总额',
  commercialLoanAmount: '',
  reserveAmount: '',
  /** Of a single loan; the parts of a combined one have terms of their own. */
  year: 30,
  sdyear: 30,
  gjjyear: 30,
  rateMode: '按最新LPR' as keyof typeof rateModes,
  lpr: rateModes.按最新LPR,
  basisPoint: '',
  reserve: 3.25 as number | '',
})
export type Entries = ReturnType<typeof freshEntries>

/** In percent. */
export const commercialLoanRate = ({ rateMode, lpr, basisPoint }: Entries): number =>
  sum(lpr, rateMode === '按最新LPR' ? product(basisPoint, 0.01) : 0)

/** What the calculator hands to the schedule. */
export function datasOf(kind: LoanKind, entries: Entries): Record<string, number> {
  const { year, sdyear, gjjyear } = entries
  const [sdmoney, sdlilv] = [sum(entries.commercialLoanAmount), product(commercialLoanRate(entries), 0.01)]
  const [gjjmoney, gjjlilv] = [sum(entries.reserveAmount), product(entries.reserve, 0.01)]
  if (kind === '商业贷款') return { money: sdmoney, year, lilv: sdlilv }
  if (kind === '公积金贷款') return { money: gjjmoney, year, lilv: gjjlilv }
  return { sdmoney, sdyear, sdlilv, gjjmoney, gjjyear, gjjlilv }
}

const isSound = ({ money, year, lilv }: Loan) => money >= 0 && Number.isInteger(year) && year >= 1 && year <= 30 && Number.isFinite(lilv)

/** The loans in what was handed over; none when it holds none. */
export function loansIn(title: string, datas: string): Loan[] {
  try {
    const values = JSON.parse(datas) as Record<string, unknown>
    const loans = (title === '组合贷款' ? ['sd', 'gjj'] : ['']).map((part) => ({
      money: Number(values[`${part}money`]),
      year: Number(values[`${part}year`]),
      lilv: Number(values[`${part}lilv`]),
    }))
    return loans.every(isSound) ? loans : []
  } catch {
    return []
  }
}
