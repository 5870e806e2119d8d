/*
 * Turns deductions and the records behind them into the texts that the screens show. `shownOf`
 * lays out one deduction as a flat list of strings, while `shownRecord` gives a title and facts
 * for one record, which is either a deal or a donation. Codes and empty values are settled here,
 * so what comes out needs no further checks for null.
 */
import { donationKinds } from '@/api/codes/wallet'
import type { Fact } from '@/controls/records/facts'
import { own } from '@/runtime/own'
import { moneyText, joined, type Value } from '@/runtime/text/values'

type Texts = 'deductionRecord' | 'employeeName' | 'createTime' | 'startTime' | 'endTime' | 'remarks' | 'crateEmployeeName' | 'phoneNumber'

/** A sum that is taken from an employee's commission. */
export interface DeductionRecord extends Record<Texts, string | null>, Record<'amount' | 'deductedAmount', Value> {
  id: number
  employeeId: number | null
  type: number | null
  status: number | null
  confirmFlag: number | null
}

/**
 * The order here is the order of the strings in `shownOf`. An empty field gives "" and isn't left
 * out, so the two sums keep the places after these seven.
 */
const shownTexts = ['employeeName', 'deductionRecord', 'startTime', 'createTime', 'endTime', 'crateEmployeeName', 'remarks'] as const

/** What the detail says of a deduction. */
export const shownOf = (one: DeductionRecord | null | undefined): string[] => [
  ...shownTexts.map((name) => one?.[name] ?? ''),
  moneyText(one?.amount),
  moneyText(one?.deductedAmount),
]

/** The parameter `type` of the detail: which list it was opened from. */
export const openedFrom = { cityList: 1, ownList: 2 } as const

/**
 * Object keys are text, which is why `donationKindOf` turns its code into a string before looking
 * it up.
 */
const donationLabels: Record<string, string> = {
  [donationKinds.byHand]: '手动乐捐',
  [donationKinds.late]: '迟到',
  [donationKinds.absent]: '旷工',
  [donationKinds.noPunch]: '未打卡',
  [donationKinds.leave]: '事假',
  [donationKinds.pointsMissed]: '周工分未完成',
  [donationKinds.meetingLate]: '会议迟到',
  [donationKinds.meetingMissed]: '会议缺席',
  [donationKinds.meetingLeave]: '会议请假',
}
/**
 * A code without a label gives "", and so does null, which is looked up as "null".
 */
export const donationKindOf = (code: Value): string => own(donationLabels, String(code)) ?? ''

/** What a deal gave to a deduction, or, without a `dealType`, what a donation took from it. */
export type DeductionDetailRecord = Partial<
  Record<
    'dealType' | 'employeeName' | 'houseName' | 'transactionNo' | 'signingTime' | 'amount' | 'commissionDistributionId' | 'creatTime',
    Value
  >
>

/**
 * The sign is seen from the deduction's side: a deal adds to it, a donation takes from it.
 */
export function shownRecord(record: DeductionDetailRecord): { title: string; facts: Fact[] } {
  const amount = record.amount ?? 0
  // Undefined, null, 0 and "0" all count as no deal and lead to the donation below.
  if (Number(record.dealType))
    return {
      title: joined([record.employeeName, '成交的', record.houseName], ''),
      facts: [
        ['成交报告：', record.transactionNo],
        ['扣款金额：', `+${moneyText(amount)}`, { head: 'amount' }],
        ['成交时间：', record.signingTime],
      ],
    }
  // An amount of -50 is a donation given back: the title gains 退还 and the sum reads "+" with the
  // text of 50. An amount of 50 gets "-", and so does 0.
  const givenBack = Number(amount) < 0
  return {
    title: `乐捐(${donationKindOf(record.commissionDistributionId)})${givenBack ? '退还' : ''}`,
    facts: [
      ['乐捐金额：', givenBack ? `+${moneyText(-amount)}` : `-${moneyText(amount)}`, { head: 'amount' }],
      ['乐捐时间：', record.creatTime],
    ],
  }
}
