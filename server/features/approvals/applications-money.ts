import { addDays, answer, dayText, refuse } from '../../core'
import { limits } from '../../limits'
import { splitOf } from '../deals/commission'
import { dealSteps, distributions, distributionsOf, transactionReports, type Sharer } from '../deals/deals'
import { application, type Application } from './application-kinds'
import { applications } from './applications'
import { todoKinds, todos, type Todo } from './todos'

interface Invoice {
  isInvoice: true
  fileId: number
  fileUrl: string
}

export interface Expense {
  id: number
  amount: string
  type: string
  description: string
  /** 1 invoice given, 2 there is none, 3 it follows */
  invoiceFlag: 1 | 2 | 3
  invoiceAttachment: Invoice[]
}

/** By this text the app knows a to-do that asks for an invoice. */
export const invoiceTodo = '通过代办重新上传发票'

application<{ items: Expense[] }>('报销', {
  steps: ['head', 'staff'],
  choice: true,
  processes: [
    { id: 1246, description: '日常报销流程' },
    { id: 1316, description: '城市独立财务报销流程' },
  ],
  passed(application, now) {
    for (const item of application.about.items) if (item.invoiceFlag === 3) todos.add(askForInvoice(application, item, now))
  },
})

/** The to-do by which the applicant hands in an invoice that an expense still lacks. */
export const askForInvoice = (
  { id, applyEmployeeId }: Pick<Application, 'id' | 'applyEmployeeId'>,
  item: Expense,
  now: Date,
): Omit<Todo, 'id'> => ({
  employeeId: applyEmployeeId,
  type: todoKinds.invoice,
  content: invoiceTodo,
  pagePath: `/pages/submitAccount/submitAccount?approveId=${id}&reimbursementApplyDetailId=${item.id}`,
  importance: 'B',
  timeLimitDate: dayText(addDays(now, limits.invoiceDays)),
  timeLimit: '00:00',
  complete: 1,
})

answer({
  receiveEmployeeInvoice(call) {
    const application = applications.get(call.need('approveId')) as Application<{ items: Expense[] }> | undefined
    const item = application?.about.items.find((one) => one.id === call.number('reimbursementApplyDetailId'))
    const todo = todos.get(call.need('employeeToDoId'))
    if (!item || application?.applyEmployeeId !== call.me.id || todo?.employeeId !== call.me.id) refuse('没有找到这条报销')
    const invoices = call.list<Invoice>('invoiceList')
    if (!invoices.length) refuse('请上传发票')
    Object.assign(item, { invoiceFlag: 1, invoiceAttachment: invoices })
    todo.complete = 2
  },
})

/** A deal report goes on once its money was let through. */
const paid = {
  steps: ['head', 'staff'] as ['head', 'staff'],
  passed({ about }: Application<{ reportId: number }>) {
    const report = transactionReports.get(about.reportId)
    if (!report) return
    const steps = dealSteps(report)
    const next = steps[steps.findIndex(([status, detail]) => status === report.status && detail === report.detailStatus) + 1]
    if (next) [report.status, report.detailStatus] = next
  },
}
application('收款审批', paid)
application('付款审批', paid)

application<{ reportId: number; sharers: Sharer[] }>('分成人比例变更审批', {
  steps: ['head', 'head'],
  filed: ({ about }) => setAudit(about.reportId, 5),
  refused: ({ about }) => setAudit(about.reportId, 0),
  passed({ about }) {
    const report = transactionReports.get(about.reportId)
    if (!report) return
    Object.assign(report, { auditStatus: 0, commissionMessage: about.sharers })
    for (const { id } of [...distributionsOf(report.id)]) distributions.remove(id)
    for (const share of splitOf(report)) distributions.add(share)
  },
})

function setAudit(reportId: number, auditStatus: number): void {
  const report = transactionReports.get(reportId)
  if (report) report.auditStatus = auditStatus
}

application('成交报告业绩异议审批', { steps: ['head', 'head'] })
application('加盟商解约开票审批', { steps: ['head', 'staff'] })
application('房源经纪人薪酬付款审批', { steps: ['head', 'staff'] })
application('乐捐提现', { steps: ['head', 'staff'], processes: [{ id: 1303, description: '乐捐提现流程' }] })
application('Brevan行动补贴审批', { steps: ['head', 'staff'] })
application('品质金退还', { steps: ['head', 'staff'] })
