import type { Code } from '../../../src/api/codes/code'
import { walletTypes } from '../../../src/api/codes/wallet'
import { toFen, totalOf } from '../../common/figures/fen'
import { table, timeText, type Row } from '../../core'

/** One change of an employee's wallet. The balance is their sum. */
export interface AmountRecord extends Row {
  employeeId: number
  walletType: Code<typeof walletTypes>
  /** Its title: "佣金入账", "提现". */
  type: string
  remark: string
  /** In yuan; below 0 when money leaves the wallet. */
  amount: number
  recordTime: string
  /** The deal report that it came from. */
  transactionReportId?: number
  /** Money that came in is paid out once. */
  withdrawn: boolean
}

export const amountRecords = table<AmountRecord>('amountRecords', { from: 2_200_001 })
export const amountRecordsOf = amountRecords.by((one) => one.employeeId)

export const bookAmount = (change: Omit<AmountRecord, 'id' | 'recordTime' | 'withdrawn'>, now: Date): AmountRecord =>
  amountRecords.add({ ...change, amount: toFen(change.amount), recordTime: timeText(now), withdrawn: false })

const refund = '品质保证金退还'

/** A deposit goes back to its owner's Alipay, which the wallet shows; it was his before, so it is no income. */
export function payBack(employeeId: number, amount: number, now: Date): void {
  const change = { employeeId, walletType: walletTypes.storefront }
  bookAmount({ ...change, type: refund, remark: '', amount }, now).withdrawn = true
  bookAmount({ ...change, type: '退还到支付宝', remark: refund, amount: -amount }, now)
}

export const isIncome = ({ amount, type }: AmountRecord): boolean => amount > 0 && type !== refund

export const isOpen = ({ amount, withdrawn }: AmountRecord): boolean => amount > 0 && !withdrawn

/** The change that pays these records out. */
export const withdrawalOf = (employeeId: number, records: AmountRecord[]) => ({
  employeeId,
  walletType: walletTypes.commission,
  type: '提现',
  remark: `${records.length}笔收入提现到支付宝`,
  amount: -totalOf(records),
})
