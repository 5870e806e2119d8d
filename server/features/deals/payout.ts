import { confirmations, dealStates } from '../../../src/api/codes/deals'
import { walletTypes } from '../../../src/api/codes/wallet'
import { difference, product, rounded } from '../../../src/runtime/text/money'
import { distributionsOf, type Distribution, type TransactionReport } from '../../common/records/deals'
import { timeText } from '../../core'
import { payouts } from '../../limits'
import { bookAmount } from '../wallet/amount-records'
import { deductFrom } from '../wallet/deductions/deductions'

/** What is paid for a share, before any deduction. */
const payable = ({ receiptAmount }: Pick<Distribution, 'receiptAmount'>) =>
  difference(receiptAmount, rounded(product(receiptAmount, payouts.withheld)))

/** The amounts of a share after the first payout, or after the last. */
export function paidAmounts(share: Pick<Distribution, 'receiptAmount'>, deductionAmount: number, last: boolean) {
  const paidPerformance = payable(share)
  const paidAmount = difference(paidPerformance, deductionAmount)
  const first = rounded(product(paidAmount, payouts.first))
  const issued = last
    ? { issuedAmount: first, thisActualIssue: difference(paidAmount, first) }
    : { issuedAmount: 0, thisActualIssue: first }
  return { confirmFlag: confirmations.given, paidPerformance, deductionAmount, paidAmount, ...issued }
}

/** What the sharer's wallet says of a payout. */
export const payoutOf = ({ employeeId, distributionDescribe }: Distribution, deal: TransactionReport) => ({
  employeeId,
  walletType: walletTypes.commission,
  type: '佣金入账',
  remark: `${deal.estateName} ${distributionDescribe}分成`,
  transactionReportId: deal.id,
})

/** Pays what is due at the report's step into the sharers' wallets. Deductions are taken at the first payout. */
export function payOut(deal: TransactionReport, now: Date): void {
  for (const share of distributionsOf(deal.id).filter((one) => one.employeeId)) {
    const issuedBefore = share.thisActualIssue
    const deducted = share.payTime ? share.deductionAmount : deductFrom(share, payable(share), now)
    Object.assign(share, paidAmounts(share, deducted, deal.status === dealStates.settled), { payTime: share.payTime ?? timeText(now) })
    const amount = deal.status === dealStates.settled ? difference(share.paidAmount, issuedBefore) : share.thisActualIssue
    if (amount > 0) bookAmount({ ...payoutOf(share, deal), amount }, now)
  }
}
