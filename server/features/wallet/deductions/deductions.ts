import type { Code } from '../../../../src/api/codes/code'
import { deductionConfirmations, deductionKinds } from '../../../../src/api/codes/deals'
import { difference, sum } from '../../../../src/runtime/text/money'
import type { Distribution } from '../../../common/records/deals'
import { dayText, table, timeText, type Row } from '../../../core'
import { donationsOf } from '../donations'

/** A sum that is taken from an employee's commission, once he has confirmed it. */
export interface Deduction extends Row {
  /** Entered by the office, or the quality deposit of a store owner. */
  type: Code<typeof deductionKinds>
  employeeId: number
  /** What for. */
  deductionRecord: string
  amount: number
  confirmFlag: Code<typeof deductionConfirmations>
  /** The day from which it runs. */
  startTime: string
  remarks: string
  createBy: number
  createTime: string
  /** When its owner asked for a deposit: while that is decided nothing more goes in. */
  refundAsked?: string
  /** Up to when a deposit was given back. */
  refundTime?: string
}

/** What was taken from one share for one deduction. */
interface Taking extends Row {
  deductionId: number
  transactionReportId: number
  amount: number
  time: string
}

export const deductions = table<Deduction>('deductions', { from: 1_570_001 })
export const takings = table<Taking>('deductionTakings', { from: 1_580_001 })
export const takingsOf = takings.by((one) => one.deductionId)

/** What is needed of a deduction to find its records. */
export type Account = Pick<Deduction, 'id' | 'type' | 'employeeId' | 'startTime' | 'refundTime' | 'refundAsked'>

/** A store owner's donations are paid from his deposit. */
export const donationsFrom = ({ type, employeeId, startTime, refundTime = '9999' }: Account) =>
  type === deductionKinds.deposit
    ? donationsOf(employeeId).filter((one) => !one.hidden && one.creatTime >= startTime && one.creatTime < refundTime)
    : []

/** The sum of its records, with the signs that they are shown with. */
export const deductedAmount = (deduction: Account) =>
  difference(sum(...takingsOf(deduction.id).map((one) => one.amount)), ...donationsFrom(deduction).map((one) => one.amount))

const lacking = (deduction: Deduction) => Math.max(0, difference(deduction.amount, deductedAmount(deduction)))

/** Nothing more goes into a deposit that was asked back; it is settled once it was given. */
const stillOwed = (deduction: Deduction) => (deduction.refundTime || deduction.refundAsked ? 0 : lacking(deduction))
export const isSettled = (deduction: Deduction): boolean => Boolean(deduction.refundTime) || !lacking(deduction)

/** Takes what its recipient owes from a share that is being paid, the oldest deduction first. Answers how much that was. */
export function deductFrom({ employeeId, transactionReportId }: Distribution, available: number, now: Date): number {
  let left = available
  for (const deduction of deductions.where(
    (one) => one.employeeId === employeeId && one.confirmFlag === deductionConfirmations.given && one.startTime <= dayText(now),
  )) {
    const amount = Math.min(left, stillOwed(deduction))
    if (amount > 0) takings.add({ deductionId: deduction.id, transactionReportId, amount, time: timeText(now) })
    left = difference(left, amount)
  }
  return difference(available, left)
}
