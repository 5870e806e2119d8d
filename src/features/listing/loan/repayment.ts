import { rounded, sum } from '@/runtime/text/money'

export interface Loan {
  /** 万元 */
  money: number
  year: number
  /** For a year, as a fraction: 0.0475. */
  lilv: number
}

/** One month, in yuan. */
interface Instalment {
  topNum: number
  yueToatl: number
  yuebenjin: number
  yuelixi: number
  /** Principal and interest that are still to be paid after it. */
  leftFund: number
}

interface Schedule {
  rows: Instalment[]
  /** Yuan of interest over the whole term. */
  interest: number
  /** By how many yuan the payment falls from month to month. */
  decrease: number
}

/** Pays a loan off, month by month. `principalOf` says how much of it is repaid in a month that costs so much interest. */
function schedule({ money, year, lilv }: Loan, principalOf: (interest: number) => number, decrease = 0): Schedule {
  let owed = money * 10_000
  const months = Array.from({ length: year * 12 }, (_, index) => {
    const yuelixi = (owed * lilv) / 12
    const yuebenjin = principalOf(yuelixi)
    owed -= yuebenjin
    return { topNum: index + 1, yueToatl: yuebenjin + yuelixi, yuebenjin, yuelixi }
  })
  const interest = months.reduce((total, { yuelixi }) => total + yuelixi, 0)
  let left = money * 10_000 + interest
  return { rows: months.map((month) => ({ ...month, leftFund: Math.max(0, (left -= month.yueToatl)) })), interest, decrease }
}

/** Equal instalments. */
export function benxi(loan: Loan): Schedule {
  const [amount, months, rate] = [loan.money * 10_000, loan.year * 12, loan.lilv / 12]
  const payment = rate ? (amount * rate) / (1 - (1 + rate) ** -months) : amount / months
  return schedule(loan, (interest) => payment - interest)
}

/** Equal principal. */
export function benjin(loan: Loan): Schedule {
  const principal = (loan.money * 10_000) / (loan.year * 12)
  return schedule(loan, () => principal, (principal * loan.lilv) / 12)
}

/** Two decimals, halves rounded up. */
const turnString = (amount: number): string => rounded(amount).toFixed(2)

const paymentsOf = (parts: Schedule[], index: number) => parts.map(({ rows }) => rows[index]?.yueToatl ?? 0)

/** One loan, or the commercial and the fund part of a combined one, as the screen shows them. */
export function repaymentOf(loans: Loan[], method: (loan: Loan) => Schedule) {
  const parts = loans.map(method)
  const year = Math.max(...loans.map((loan) => loan.year))
  return {
    totalMoney: sum(...loans.map(({ money }) => money)),
    year,
    yuegong: turnString(sum(...paymentsOf(parts, 0))),
    yuegongdijian: turnString(sum(...parts.map(({ decrease }) => decrease))),
    totalLixi: turnString(sum(...parts.map(({ interest }) => interest)) / 10_000),
    ...(parts.length > 1 ? zuhe(parts, year * 12) : single(parts[0]!)),
  }
}

const single = ({ rows }: Schedule) => ({
  columns: ['期数', '月供金额', '月供本金', '月供利息', '剩余本息'],
  rows: rows.map(({ topNum, yueToatl, yuebenjin, yuelixi, leftFund }) => [
    String(topNum),
    ...[yueToatl, yuebenjin, yuelixi, leftFund].map(turnString),
  ]),
})

/** The parts are rounded before they are added, so that every line adds up. */
const zuhe = (parts: Schedule[], months: number) => ({
  columns: ['期数', '总还款金额', '商贷还款', '公积金还款'],
  rows: Array.from({ length: months }, (_, index) => {
    const payments = paymentsOf(parts, index).map(turnString)
    return [String(index + 1), turnString(sum(...payments)), ...payments]
  }),
})
