import type { Code } from '../../../src/api/codes/code'
import type { donationKinds } from '../../../src/api/codes/wallet'
import { donationStates } from '../../../src/api/codes/wallet'
import { toFen } from '../../common/figures/fen'
import { measure, table, timeText, type Row } from '../../core'

/** A penalty that an employee pays into his department's fund. */
export interface Donation extends Row {
  employeeId: number
  kind: Code<typeof donationKinds>
  /** In yuan. Below 0 it gives a donation back, after a make-up punch. */
  amount: number
  reason: string
  /** The day that it is paid for, by which a make-up punch finds it, and which of the day's punches. */
  date: string
  punch?: 'shift' | 'closing'
  creatTime: string
  withdrawal: Code<typeof donationStates>
  hidden?: boolean
}

export const donations = table<Donation>('donations', { from: 2_100_001 })
export const donationsOf = donations.by((one) => one.employeeId)

measure('donation', {
  of: donations,
  at: (one) => one.creatTime,
  who: (one) => one.employeeId,
  when: (one) => !one.hidden,
  worth: (one) => one.amount,
})

/** Books a donation; it is for today unless `date` says otherwise. */
export function donate(
  given: Pick<Donation, 'employeeId' | 'kind' | 'amount' | 'reason' | 'punch'> & { date?: string },
  now: Date,
): Donation {
  const creatTime = timeText(now)
  return donations.add({
    ...given,
    amount: toFen(given.amount),
    date: given.date ?? creatTime.slice(0, 10),
    creatTime,
    withdrawal: donationStates.inFund,
  })
}
