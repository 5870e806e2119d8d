/*
 * Answers the requests around filing a deal report: filling the form from a contract, looking up a
 * house or customers, saving the report, then its receivables and change records. For a contract
 * the order matters: the report is saved first and its id returned, and the receivables sent next
 * must name that id. Booking them also ends the reminder to file. Later additions go through one
 * check that the report hasn't moved past its beginning.
 */
import { dealSides, dealTypes, groupPlates } from '../../../../src/api/codes/deals'
import type { FieldOf } from '../../../../src/api/requests'
import { finishTodos } from '../../../common/approvals/todos'
import { sentAmount, sumOf } from '../../../common/figures/fen'
import { nameOf } from '../../../common/people/people'
import { customers } from '../../../common/records/customers'
import { beginsAt, stepIndex, transactionReports, type Revenue, type TransactionReport } from '../../../common/records/deals'
import { listings } from '../../../common/records/listings'
import { readContract } from '../../../common/signing/signing'
import { answer, pageOf, refuse, type Call } from '../../../core'
import { rentalHousePercent } from '../../../limits'
import { actsFor } from '../access'
import { bookReceivables, withPartners, type Receivable } from '../deal-work'
import { fileContractDeal } from './contract-deal'
import { contractToReport, isInGroupPlate, prefilled } from './from-contract'
import { fileNewHouseDeal } from './new-house-deal'
import { finishReportTodos } from './report-todos'

const askedListing = (call: Call) => listings.get(call.number('houseId')) ?? refuse('该房源不存在')

/** A report that is being filed, or was just handed in: who may read its contract may complete it. */
function freshDeal(call: Call, reportId: unknown): TransactionReport {
  const deal = transactionReports.get(reportId) ?? refuse('成交报告不存在')
  readContract(Number(deal.contractId), call.me)
  // A negative index is refused like one past the beginning, with the same message.
  const at = stepIndex(deal)
  return at >= 0 && at <= beginsAt(deal) ? deal : refuse('该成交报告已提交，不能再修改')
}

/** Sent twice, they stand once. */
function saveReceivables(call: Call): void {
  const rows = call.listIn<Partial<Revenue> | null>('commissionRevenueList')
  // The first row decides the report for the whole list; ids in later rows aren't looked at.
  const deal = freshDeal(call, rows[0]?.transactionReportId)
  const receivables = rows.map((row): Receivable => ({
    moneyType: String(row?.moneyType || refuse('请将应收信息填写完整')),
    receiptAmount: sentAmount(row?.receiptAmount, '请将应收信息填写完整'),
  }))
  if (sumOf(receivables, 'receiptAmount') !== deal.totalCommission) refuse('应收金额之和与总佣金不一致')
  bookReceivables(deal, receivables, call.now)
  finishReportTodos(Number(deal.contractId))
}

/** Its split tells who shares the house side. */
function prefill(call: Call<FieldOf<'getTransactionReportByFddContractId'>>) {
  const report = prefilled(contractToReport(call), call.moment)
  const houseSide = { tenant: dealSides.house, employeeId: report.houseEmployeeUuid, ratio: 1 }
  const sharers = withPartners([houseSide], report).map((one) => ({ ...one, employeeName: nameOf(one.employeeId) }))
  // These two override the spread: the time is cut to its day, "2024-05-06 10:00:00" to
  // "2024-05-06", and the sharers travel as JSON text.
  return { ...report, signingTime: report.signingTime.slice(0, 10), commissionMessage: JSON.stringify(sharers) }
}

answer({
  getTransactionReportByFddContractId: prefill,
  getUniTransactionReportByFddContractId: prefill,
  isGroupPlateInTransport: (call) => (isInGroupPlate(askedListing(call)) ? groupPlates.yes : groupPlates.no),
  // The lookup only serves to refuse an unknown house; the percentage is the same for all.
  getHouseRatio: (call) => askedListing(call) && rentalHousePercent,

  getCustomerLists(call) {
    const [employeeId, words] = [call.number('employeeId') || call.me.id, call.text('searchText')]
    if (!actsFor(call.me, employeeId)) refuse('您不能查看该经纪人的客户')
    // An empty search text matches all customers of the agent, since every string includes it.
    const found = customers.where((one) => one.employeeId === employeeId && (one.name.includes(words) || one.phoneNumber.includes(words)))
    return pageOf(found, call.data, ({ id, name, phoneNumber, source }) => ({
      customerId: id,
      customerName: name,
      customerPhone: phoneNumber,
      customerSource: source,
    }))
  },

  saveTransactionReport: (call) => (call.number('dealType') === dealTypes.newHouse ? fileNewHouseDeal(call) : fileContractDeal(call)).id,
  // Saving again for a contract whose report has no receivables yet rewrites that report, so the
  // same id comes back.
  saveSecondTransactionReport: (call) => fileContractDeal(call).id,
  saveBatchCommissionRevenue: saveReceivables,
  saveSecondBatchCommissionRevenue: saveReceivables,

  saveTransactionChangeRecord(call) {
    const deal = freshDeal(call, call.number('transactionReportId'))
    deal.changeRecords = [...(deal.changeRecords ?? []), call.need('changeRecord')]
  },

  updateCompleteByTrId(call) {
    if (call.number('empId') !== call.me.id) refuse('只能完成自己的待办')
    finishTodos((one) => one.employeeId === call.me.id && one.type === call.number('type') && one.pagePath === call.text('parameter'))
  },
})
