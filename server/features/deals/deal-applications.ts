import { dealStages, invoiceStates } from '../../../src/api/codes/deals'
import { application, type ApplicationKind } from '../../common/approvals/application-kinds'
import { askedApplication } from '../../common/approvals/applications'
import { distributions, transactionReports, type Sharer } from '../../common/records/deals'
import { answer, page } from '../../core'
import { subscriptions } from '../new-houses/new-houses'
import { moveDeal, splitAnew } from './deal-work'
import { objectionKind, type Objection } from './hold-ups'

/** Money of a deal report that stands at the step `detailStatus`. */
export interface DealMoney {
  reportId: number
  detailStatus: number
}

/** The report goes on once its money was let through, unless it has gone on meanwhile. */
const paid: ApplicationKind<DealMoney> = {
  steps: ['head', 'staff'],
  passed({ about, steps }, now) {
    const report = transactionReports.get(about.reportId)
    if (report?.detailStatus === about.detailStatus) moveDeal(report, { by: steps.at(-1)!.approveEmployeeId, now })
  },
}
application('收款审批', paid)
application('付款审批', paid)

/** New ratios for a deal report, for a subscription, or for both where the one was made of the other. */
export interface RatioChange {
  reportId?: number
  subscriptionId?: number
  sharers: Sharer[]
}
application<RatioChange>('分成人比例变更审批', {
  steps: ['head', 'head'],
  detail: ({ about }) => ({ detailList: { data: [reportCard(about.reportId)].filter(Boolean) } }),
  filed: ({ about }) => setAudit(about.reportId, 5),
  refused: ({ about }) => setAudit(about.reportId, 0),
  passed({ about: { reportId, subscriptionId, sharers } }) {
    setAudit(reportId, 0)
    const [report, subscription] = [transactionReports.get(reportId), subscriptions.get(subscriptionId)]
    // What has been paid can't be shared anew.
    if (report?.detailStatus === dealStages.paid) return
    if (report) splitAnew(report, sharers)
    if (subscription) subscription.partner = sharers.map(({ employeeId, ratio }) => ({ employeeId, ratio }))
  },
})

function setAudit(reportId: number | undefined, auditStatus: number): void {
  const report = transactionReports.get(reportId)
  if (report) report.auditStatus = auditStatus
}

function reportCard(reportId: number | undefined) {
  const report = transactionReports.get(reportId)
  if (!report) return undefined
  const { id, costStatus, transactionNo, transactionPrice, estateName, employeeName } = report
  return { id, costStatus, transactionNo, transactionPrice, newHouseName: estateName, employeeName }
}

application<Objection>(objectionKind, {
  steps: ['head', 'head'],
  passed({ about }) {
    const report = transactionReports.get(about.reportId)
    // Once half of it is paid out, the office settles the difference with the sharers.
    if (report && report.detailStatus !== dealStages.paid) report.toBeSharedAnew = true
  },
})

/** The shares that a leaving store has written its invoices for. */
export interface LastInvoices {
  deptId: number
  distributionIds: number[]
  pictures: string[]
}
application<LastInvoices>('加盟商解约开票审批', {
  steps: ['head', 'staff'],
  passed({ about: { deptId, distributionIds, pictures } }) {
    for (const share of distributionIds.map((id) => distributions.get(id)))
      if (share?.deptId === deptId) share.invoice = { status: invoiceStates.received, pictures }
  },
})

export function invoicedShare(distributionId: number) {
  const share = distributions.get(distributionId)
  const report = transactionReports.get(share?.transactionReportId)
  if (!share || !report) return []
  const { distributionDescribe, employeeName, receiptAmount: amount, transactionReportId } = share
  const { transactionNo, estateName: houseName, costStatus, dealType } = report
  return [{ distributionDescribe, employeeName, amount, transactionReportId, transactionNo, houseName, costStatus, dealType }]
}

answer({
  getPerformanceObjection(call) {
    const { reportId, pictures } = askedApplication<Objection>(call, 'processApplyId', objectionKind).about
    return { transactionReport: reportCard(reportId), fileInfo: pictures.map((url) => ({ url })) }
  },
  getRescindApprovalDetails(call) {
    const { distributionIds, pictures } = askedApplication<LastInvoices>(call, 'processApplyId', '加盟商解约开票审批').about
    return { fileInfo: pictures.map((url) => ({ url })), list: page(distributionIds.flatMap(invoicedShare), call.data) }
  },
})

export interface DepositRefund {
  alipayName: string
  receipt: string
  deductionId?: number
  /** What is to be approved, in yuan. */
  amount?: number
}
application<DepositRefund>('品质金退还', {
  steps: ['head', 'staff'],
  detail: ({ about: { alipayName, receipt } }) => ({ showData: { url: receipt }, detailList: { data: { alipayName } } }),
})
