import { dealStates, dealTypes } from '../../../src/api/codes/deals'
import { difference, sum } from '../../../src/runtime/text/money'
import { sumOf } from '../../common/figures/fen'
import { isCollected, transactionReports, type TransactionReport } from '../../common/records/deals'
import type { Doing } from '../../core'
import { reports } from '../new-houses/new-houses'
import { settle } from '../new-houses/reports/payments'

/**
 * A developer pays in parts, and they are booked once all is there. Until then the project's staff tell how much has come for
 * all houses of a report: what isn't booked is for the first deal.
 */
export function receivedInParts({ id, dealType, reportId, totalCommission }: TransactionReport): number {
  const received = reports.get(reportId)?.receivedCommission
  if (!received || dealType !== dealTypes.newHouse) return 0
  const paidBefore = transactionReports.where(
    (one) =>
      one.reportId === reportId &&
      one.dealType === dealType &&
      one.status !== dealStates.voided &&
      (one.id < id || (one.id > id && isCollected(one))),
  )
  return Math.max(0, Math.min(totalCommission, difference(received, sumOf(paidBefore, 'totalCommission'))))
}

/** What is about to be booked for a house has come for its report, too, as far as the staff haven't told of it. */
export function countInReport(deal: TransactionReport, doing: Doing): void {
  const report = deal.dealType === dealTypes.newHouse ? reports.get(deal.reportId) : undefined
  if (!report) return
  report.receivedCommission = sum(report.receivedCommission, difference(deal.totalCommission, receivedInParts(deal)))
  settle(report, doing)
}
