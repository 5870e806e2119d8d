import { applicationStates } from '../../../../src/api/codes/approvals'
import { donationStates } from '../../../../src/api/codes/wallet'
import { difference, sum } from '../../../../src/runtime/text/money'
import type { Application } from '../../../common/approvals/application-kinds'
import { applicationsOf } from '../../../common/approvals/applications'
import { totalOf } from '../../../common/figures/fen'
import { everBelow } from '../../../common/people/people'
import { newest } from '../../../core'
import { donations, type Donation } from '../donations'

export const withdrawalKind = '乐捐提现'

/** What a withdrawal takes of one donation. */
interface Part {
  donationId: number
  amount: number
}

/**
 * A donation lies in the fund of its payer's department and of all above it. So a withdrawal names the donations that it
 * takes: whichever of those departments withdraws them, they are gone for the others.
 */
export interface FundWithdrawal {
  parts?: Part[]
}

export const withdrawals = (...states: Application['status'][]) =>
  applicationsOf<FundWithdrawal>(withdrawalKind).filter(({ status }) => states.includes(status))

export const partsOf = ({ about }: Application<FundWithdrawal>): Part[] => about.parts ?? []

/** What was paid in a department and in all below it, the newest first; for its row in the list of one above it, `within` that. */
export function donationsBelow(deptId: number, within?: number): Donation[] {
  const people = everBelow(deptId, within)
  return donations
    .where(({ employeeId, hidden, creatTime }) => !hidden && people.has(employeeId, creatTime))
    .reverse()
    .sort(newest('creatTime'))
}

/** What is neither withdrawn nor applied for of each donation, the oldest first. */
export function freeIn(deptId: number): Donation[] {
  const taken = withdrawals(applicationStates.waiting, applicationStates.passed).flatMap(partsOf)
  return donationsBelow(deptId)
    .reverse()
    .map((one) => ({ ...one, amount: difference(one.amount, totalOf(taken.filter(({ donationId }) => donationId === one.id))) }))
}

/** Takes an amount from the oldest donations on, and from nobody what he was given back. */
export function partsFor(amount: number, free: Donation[]): Part[] {
  const leftOf = new Map<number, number>()
  for (const one of free) leftOf.set(one.employeeId, sum(leftOf.get(one.employeeId), one.amount))
  let wanted = amount
  return free.flatMap(({ id, employeeId, amount: there }) => {
    const taken = Math.min(wanted, there, leftOf.get(employeeId)!)
    if (taken <= 0) return []
    wanted = difference(wanted, taken)
    leftOf.set(employeeId, difference(leftOf.get(employeeId), taken))
    return { donationId: id, amount: taken }
  })
}

export function markWithdrawn(parts: Part[]): void {
  for (const { donationId } of parts) donations.the(donationId).withdrawal = donationStates.withdrawn
}
