/*
 * Merges the two sources of a deduction's history into one list of rows, with the deal's details
 * looked up for each taking.
 */
import { transactionReports } from '../../../common/records/deals'
import { newest } from '../../../core'
import { donationsFrom, takingsOf, type Account } from './deductions'

/** What deals have paid into it and what donations have taken, the newest first. */
export function recordsOf(deduction: Account) {
  const ofDeals = takingsOf(deduction.id).map(({ transactionReportId, amount, time }) => {
    const { dealType, employeeName, estateName, transactionNo, signingTime } = transactionReports.the(transactionReportId)
    return { dealType, employeeName, houseName: estateName, transactionNo, signingTime, amount, creatTime: time }
  })
  // Donations keep their own sign here, although deductedAmount subtracts them: a donation of 20
  // is listed as 20.
  const ofDonations = donationsFrom(deduction).map(({ kind, amount, creatTime }) => ({
    dealType: null,
    commissionDistributionId: kind,
    amount,
    creatTime,
  }))
  return [...ofDeals, ...ofDonations].sort(newest('creatTime'))
}
