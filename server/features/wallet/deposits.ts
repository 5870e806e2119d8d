import { table, type Row } from '../../core'

/** One change of a quality deposit. What a donation takes from a franchise's deposit stands in `donations` alone. */
interface Deposit extends Row {
  employeeId: number
  /** The agent's deposit for his listings, or the store owner's for his franchise. */
  fund: 'house' | 'franchise'
  /** Its title: "虚假房源处罚". */
  category: string
  remark: string
  /** In yuan; below 0 when it is taken. Screens read the sign as `status`, and the amount without it. */
  amount: number
  createTime: string
  /** The deal whose commission it was kept from. */
  transactionReportId?: number
}

export const deposits = table<Deposit>('deposits', { from: 2_300_001 })
export const depositsOf = deposits.by((one) => one.employeeId)
