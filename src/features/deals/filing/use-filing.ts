/*
 * Sends a filled deal report in steps that can be resumed: the report, its receivables, then the
 * follow-ups. The kept report id steers the path: without it a try begins by saving the report,
 * with it the try goes straight to the receivables. A failed follow-up doesn't fail the filing but
 * comes back as a text, which `send` appends to its success message.
 */
import { api } from '@/api'
import { dealRelations, saleTypes } from '@/api/codes/deals'
import type { SavedForm } from '@/controls/saving/edits'
import { everyRow } from '@/controls/saving/found'
import { isSame } from '@/controls/saving/same'
import { sendOnce } from '@/controls/saving/send-once'
import { because, submit, writeFailure } from '@/controls/saving/submit'
import { changed } from '@/runtime/changes'
import { keptRef } from '@/runtime/navigation/keeping'
import { report } from '@/runtime/report'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { incomplete } from '../report'
import { isOutside, sentReceivables, sentReport, type ReportForm } from './report-form'
import { sidesStandApart } from './split-case'

const reportTodo = 42

/** "" when it worked, else what to say. */
const failureOf = (request: Promise<unknown>, text: string) =>
  request.then(
    () => '',
    (error: unknown) => {
      // The error ends here as a text, so that a failed follow-up doesn't make the `Promise.all`
      // in `file` reject.
      report(error)
      return text
    },
  )

/** What tells a report from others. */
const subjectOf = ({ fddContractId, fddUnilateralRecordId, report: { saleType, estateName, houseId } }: ReportForm) => ({
  fddContractId,
  fddUnilateralRecordId,
  saleType,
  searchText: estateName ?? '',
  houseId,
})

/** What the contract has been reported with; one that nobody applied for, or a sole agency, stands among the agent's own reports. */
async function reportsOf(subject: ReturnType<typeof subjectOf>): Promise<{ all: { id: Value; houseId?: Value }[] }> {
  const { fddContractId, fddUnilateralRecordId, saleType: dealType, searchText } = subject
  // A row in the apply list settles the question: it gives its one report, or an empty list when
  // it has none. Only without such a row are the agent's own reports asked.
  if (!fddUnilateralRecordId) {
    const { all } = await everyRow((page) => api.getApplyContractList({ ...page, searchText }))
    const row = all.find((one) => String(one.fddContractId) === fddContractId)
    if (row) return { all: row.transactionReportId ? [{ id: row.transactionReportId }] : [] }
  }
  const query = { searchText, dealType, relation: dealRelations.agent, status: '', commissionStatus: '', detailStatus: '', order: '' }
  return everyRow((page) => api.getTransactionReportListForAgent({ ...page, ...query }))
}

/** Files a report, then its receivables, then what follows. A second try goes on where the first one failed. */
export function useFiling(form: () => ReportForm, saves: SavedForm) {
  /** Once the server has the report, what it says can't be changed any more. */
  const reportId = keptRef<number | undefined>('report', undefined)

  /** The report as it went out last. */
  let sent = ''
  async function add(filled: ReportForm): Promise<{ id: Value }> {
    const isSale = filled.report.saleType === saleTypes.sale
    // Noted before the request goes out, so that the text is there to compare even if the reply
    // gets lost.
    sent = JSON.stringify(sentReport(filled))
    const { data } = await api[isSale ? 'saveSecondTransactionReport' : 'saveTransactionReport'](sentReport(filled))
    // The receivables need the id, so a reply without one counts as a failure.
    if (!data) throw incomplete()
    return { id: data }
  }
  const addOnce = sendOnce(subjectOf, () => add(form()), {
    form: saves,
    list: reportsOf,
    by: 'own',
    // Rows made from the apply list carry no `houseId` and were already matched by contract; the
    // agent's reports have to be about the same house.
    is: ({ houseId }, subject) => houseId === undefined || isSame(houseId, subject.houseId),
  })

  async function file(filled: ReportForm): Promise<string[]> {
    const isSale = filled.report.saleType === saleTypes.sale
    if (!reportId.value) {
      reportId.value = Number((await addOnce(filled)).id)
      // Announced before the receivables go out, because the report exists even if they fail.
      changed('deals', 'contracts', 'listings', 'customers')
    }
    const transactionReportId = reportId.value
    const commissionRevenueList = JSON.stringify(sentReceivables(filled, transactionReportId))
    // Not wrapped in `failureOf`: a rejection here fails the whole try, and the next one repeats
    // this step with the kept id.
    await api[isSale ? 'saveSecondBatchCommissionRevenue' : 'saveBatchCommissionRevenue']({ commissionRevenueList })

    const parameter = `/pages/signerForSellContract/pages/addTransactionReport/addTransactionReport?fddContractId=${filled.fddContractId}`
    const changeRecord = isOutside(filled) ? '单边房源平台外成交' : '单边房源平台内成交'
    // Edits made between two tries don't reach a report that is already saved, so a form that
    // differs from what was sent adds a text about it.
    const failures = await Promise.all([
      sent && sent !== JSON.stringify(sentReport(filled)) ? '之后修改的报告信息未能保存' : '',
      failureOf(api.updateCompleteByTrId({ empId: store.employeeId, type: reportTodo, parameter }), '待办未能标记完成'),
      isSale && sidesStandApart(filled.splitCase)
        ? failureOf(api.saveTransactionChangeRecord({ changeRecord, transactionReportId }), '变更记录保存失败')
        : '',
    ])
    return failures.filter(Boolean)
  }

  const send = submit(() => file(form()), {
    saves,
    busy: '正在提交...',
    done: (failures) => (failures.length ? `报告新增成功，但${failures.join('、')}` : '报告新增成功'),
    // The id tells which step failed: once it is set, only the receivables are missing.
    failed: (error) => (reportId.value ? because('应收信息保存失败')(error) : writeFailure(error, '数据获取失败')),
    changes: ['deals', 'todos'],
    back: 1,
  })
  return { reportId, send }
}
