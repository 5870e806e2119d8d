/*
 * Registers the applications about money and shares, and answers two requests for their details.
 * Passing a receipt or a payment moves the deal report one step on; passing a change of shares
 * replaces the stored distributions. The other kinds have no effect of their own here and at most
 * shape what the reviewer sees. Reports and shares are looked up by id each time, and one that is
 * missing is left out.
 */
import { answer, page } from '../../core'
import { splitOf } from '../deals/commission'
import { dealSteps, distributions, distributionsOf, transactionReports, type Sharer } from '../deals/deals'
import { application, type Application } from './application-kinds'
import { askedApplication } from './applications'

/** A deal report goes on once its money was let through. */
const paid = {
  steps: ['head', 'staff'] as ['head', 'staff'],
  passed({ about }: Application<{ reportId: number }>) {
    const report = transactionReports.get(about.reportId)
    if (!report) return
    const steps = dealSteps(report)
    // A step is the pair of status and detailStatus, so both have to match. With three steps a
    // report at index 1 goes to index 2; at index 2 there is no next one and it stays where it is.
    const next = steps[steps.findIndex(([status, detail]) => status === report.status && detail === report.detailStatus) + 1]
    if (next) [report.status, report.detailStatus] = next
  },
}
// Both kinds share one object, so a change to paid affects receipts and payments alike.
application('收款审批', paid)
application('付款审批', paid)

application<{ reportId: number; sharers: Sharer[] }>('分成人比例变更审批', {
  steps: ['head', 'head'],
  // The filter turns a missing report into an empty list instead of a list that holds undefined.
  detail: ({ about }) => ({ detailList: { data: [reportCard(about.reportId)].filter(Boolean) } }),
  // The mark stays on the report while the change is under review; refusing and passing both set
  // it back to 0.
  filed: ({ about }) => setAudit(about.reportId, 5),
  refused: ({ about }) => setAudit(about.reportId, 0),
  passed({ about }) {
    const report = transactionReports.get(about.reportId)
    if (!report) return
    // The new sharers have to be on the report before splitOf is given it below.
    Object.assign(report, { auditStatus: 0, commissionMessage: about.sharers })
    // The list is copied first, so that removing shares cannot disturb the loop. The old shares go
    // before the new ones are added, or the report would hold both sets.
    for (const { id } of [...distributionsOf(report.id)]) distributions.remove(id)
    for (const share of splitOf(report)) distributions.add(share)
  },
})

function setAudit(reportId: number, auditStatus: number): void {
  const report = transactionReports.get(reportId)
  if (report) report.auditStatus = auditStatus
}

function reportCard(reportId: number) {
  const report = transactionReports.get(reportId)
  if (!report) return undefined
  const { id, costStatus, transactionNo, transactionPrice, estateName, employeeName } = report
  return { id, costStatus, transactionNo, transactionPrice, newHouseName: estateName, employeeName }
}

interface Objection {
  reportId: number
  pictures: string[]
}
application<Objection>('成交报告业绩异议审批', { steps: ['head', 'head'] })

/** The shares that a leaving store has written its invoices for. */
interface LastInvoices {
  distributionIds: number[]
  pictures: string[]
}
application<LastInvoices>('加盟商解约开票审批', { steps: ['head', 'staff'] })

/**
 * Returns a list of one row or none, which flatMap joins: of three ids whose second has no share,
 * two rows remain.
 */
function invoicedShare(distributionId: number) {
  const share = distributions.get(distributionId)
  const report = transactionReports.get(share?.transactionReportId)
  if (!share || !report) return []
  const { employeeName, receiptAmount: amount, transactionReportId } = share
  // An empty description counts as missing too and is shown as '店东'.
  const distributionDescribe = share.distributionDescribe || '店东'
  const { transactionNo, estateName: houseName, costStatus, dealType } = report
  return [{ distributionDescribe, employeeName, amount, transactionReportId, transactionNo, houseName, costStatus, dealType }]
}

answer({
  getPerformanceObjection(call) {
    const { reportId, pictures } = askedApplication<Objection>(call, 'processApplyId', '成交报告业绩异议审批').about
    return { transactionReport: reportCard(reportId), fileInfo: pictures.map((url) => ({ url })) }
  },
  getRescindApprovalDetails(call) {
    const { distributionIds, pictures } = askedApplication<LastInvoices>(call, 'processApplyId', '加盟商解约开票审批').about
    // The page is cut after missing shares were dropped, so they leave no holes in it.
    return { fileInfo: pictures.map((url) => ({ url })), list: page(distributionIds.flatMap(invoicedShare), call.data) }
  },
})

application('乐捐提现', { steps: ['head', 'staff'], processes: [{ id: 1303, description: '乐捐提现流程' }] })

interface SubsidyClaim {
  employeeName: string
  /** The month. */
  date: string
  amount: number
  /** The account that it is paid to. */
  describe: string
  fileList: { url: string }[]
}
application<{ claims: SubsidyClaim[] }>('Brevan行动补贴审批', {
  steps: ['head', 'staff'],
  // One application may carry several claims, and the reviewer sees them all at once.
  detail: ({ about }) => ({ detailList: { data: about.claims } }),
})

application<{ alipayName: string; receipt: string }>('品质金退还', {
  steps: ['head', 'staff'],
  // The receipt goes into showData, which the detail sends as part of a JSON string; the
  // alipayName is sent as a plain field.
  detail: ({ about: { alipayName, receipt } }) => ({ showData: { url: receipt }, detailList: { data: { alipayName } } }),
})
