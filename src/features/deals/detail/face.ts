import { confirmedAtStep, dealStages, dealStates, hasChannel } from '@/api/codes/deals'
import { isOfKind, type TransactionReport } from '../report'
import { isVoided } from '../steps'

/** What the three addresses of the detail differ in. */
export interface Face {
  /** The split is shown by sides. This face asks once before a confirmation, and knows no ratio change and no channel. */
  bySides: boolean
  /** The rows of the platform fee call the Alipay fee by its name. */
  feeRule: boolean
}

export const faceOf = (address: string): Face => ({
  bySides: address === '/pages/transactionReport/newHouseList/secondReportDetail/secondReportDetail',
  feeRule: address !== '/pages/transactionReport/transactionDetail',
})

export const awaitsChannelInvoice = (report: TransactionReport, { bySides }: Face): boolean =>
  !bySides && report.status === dealStates.underWay && report.detailStatus === dealStages.payoutReview && hasChannel(report)

interface Actions {
  /** Of whoever is in charge of the deal. */
  phone: string | null | undefined
  objectable?: boolean
  confirmable?: boolean
  ratiosChangeable?: boolean
}

/** The rest of the bottom bar. `received` is missing while it isn't known. */
export function actionsOf(report: TransactionReport, { bySides }: Face, received: number | undefined): Actions {
  const examined = bySides ? confirmedAtStep(report) : isOfKind(report, 'secondHand', 'rental')
  const phone = examined ? report.commissionExaminePhone : report.transactionPhoneNumber
  if (isVoided(report)) return { phone }
  return {
    phone,
    objectable: true,
    confirmable: examined
      ? report.status === dealStates.underWay && report.detailStatus === dealStages.confirming
      : Number(report.status) >= dealStates.underWay,
    ratiosChangeable: !examined && !bySides && received !== undefined && received < 5,
  }
}
