import { difference, sum } from '../../../../src/runtime/text/money'
import { sumOf } from '../../../common/figures/fen'
import { revenuesOf, type Revenue, type TransactionReport } from '../../../common/records/deals'
import { contracts, type Contract } from '../../../common/signing/contracts'
import { groupBy } from '../../../core'
import { isSale } from '../../sale-contracts/sale-terms'
import { isLease } from '../leases/lease-form'
import { paidOn } from './orders'

type Money = Pick<Revenue, 'moneyType' | 'receiptAmount'>

export interface Receipt extends Money {
  time: string
}

/** What each side owes the agency by its contract. */
function agreedIn(contract: Contract): Money[] {
  if (isLease(contract)) return [{ moneyType: '客户佣金', receiptAmount: sum(contract.form.agencyFee) }]
  if (!isSale(contract)) return []
  return [
    { moneyType: '业主佣金', receiptAmount: sum(contract.form.firstPay) },
    { moneyType: '客户佣金', receiptAmount: sum(contract.form.secondPay) },
  ]
}

/** What is left of each kind. Who has paid one kind for another doesn't owe it twice: in all it is no more than the whole lacks. */
function stillOwed(due: readonly Money[], received: readonly Money[]): Money[] {
  let left = difference(sumOf(due, 'receiptAmount'), sumOf(received, 'receiptAmount'))
  return [...groupBy([...due], (one) => one.moneyType)].map(([moneyType, rows]) => {
    const paid = received.filter((one) => one.moneyType === moneyType)
    const lacking = difference(sumOf(rows, 'receiptAmount'), sumOf(paid, 'receiptAmount'))
    const receiptAmount = Math.max(0, Math.min(left, lacking))
    left = difference(left, receiptAmount)
    return { moneyType, receiptAmount }
  })
}

function moneyOf(contract: Contract | undefined, reportId = 0) {
  const reported = revenuesOf(reportId, '应收')
  const due: readonly Money[] = reported.length || !contract ? reported : agreedIn(contract)
  // A deposit that is held for the other side earns nothing, unless the report says so.
  const counts = ({ moneyType }: Money) => moneyType.endsWith('佣金') || due.some((one) => one.moneyType === moneyType)
  const paid = paidOn(contract?.id ?? 0).map(({ moneyType, amount, payTime: time }) => ({ moneyType, receiptAmount: Number(amount), time }))
  const collected = revenuesOf(reportId, '实收').map(({ dateOfReceiptAndPayment: time, ...row }) => ({ ...row, time }))
  const received: Receipt[] = [...paid.filter(counts), ...collected].sort((one, other) => (one.time < other.time ? -1 : 1))
  return { due, received, open: stillOwed(due, received) }
}

/**
 * What is due, what came in and what is open. The parties pay on the contract and the office collects the rest for its report:
 * each receipt stands once, and whatever shows money that came in counts them here.
 */
export const moneyOfDeal = ({ id, contractId }: TransactionReport) => moneyOf(contracts.get(contractId), id)
export const moneyOfContract = (contract: Contract) => moneyOf(contract, contract.transactionReportId)
