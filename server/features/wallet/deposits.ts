import { table, timeText, type Row } from '../../core'
import { limits } from '../../limits'

/** One change of an agent's deposit for his listings. That of a franchise is one of the `deductions`. */
interface Deposit extends Row {
  employeeId: number
  /** Its title: "虚假房源处罚". */
  category: string
  remark: string
  /** In yuan; below 0 when it is taken. Screens read the sign as `status`, and the amount without it. */
  amount: number
  createTime: string
}

export const deposits = table<Deposit>('deposits', { from: 2_300_001 })
export const depositsOf = deposits.by((one) => one.employeeId)

interface Reason extends Pick<Deposit, 'category' | 'amount'> {
  why: string
}

export const falseListingPenalty: Reason = { category: '虚假房源处罚', why: '房源信息不实', amount: -limits.falseListingPenalty }
export const reportReward: Reason = { category: '举报奖励', why: '举报属实', amount: limits.reportReward }

export const depositChange = (employeeId: number, { category, why, amount }: Reason, propertyNo: string, now: Date) => ({
  employeeId,
  category,
  remark: `${propertyNo} ${why}`,
  amount,
  createTime: timeText(now),
})
