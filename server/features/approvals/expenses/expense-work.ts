/*
 * Runs expense claims from filing to payment and on to invoices that arrive late. claim checks
 * what was sent, stores a reimbursement and files an application that points to it by recordId.
 * Progress is kept on the application, while items, payee and paying account stay on the
 * reimbursement. At the last step decideClaim also demands an account to pay from. Once a claim
 * has passed, to-dos ask for the outstanding invoices, and receiveEmployeeInvoice takes them in
 * and closes the to-do.
 */
import {
  applicationStates,
  decisions,
  expenseProcesses,
  invoiceFlags,
  stillStands,
  todoStates,
  transferTypes,
} from '../../../../src/api/codes/approvals'
import { sum } from '../../../../src/runtime/text/money'
import { application, type Application } from '../../../common/approvals/application-kinds'
import {
  applications,
  askedApplication,
  attachmentsOf,
  decideAsAsked,
  file,
  isAuditable,
  type Filing,
} from '../../../common/approvals/applications'
import { chosenReviewers } from '../../../common/approvals/processes'
import { finishTodos, todoKinds, todos, type Todo } from '../../../common/approvals/todos'
import { companies, companyAccounts } from '../../../common/departments/companies'
import { cityName } from '../../../common/departments/organisation'
import { employees } from '../../../common/people/people'
import { addDays, answer, answerRequest, dayText, refuse, type Call } from '../../../core'
import { limits } from '../../../limits'
import { pettyCashAccounts, reimbursements, type Expense, type Invoice, type Reimbursement } from './reimbursements'

// Claims go through two steps, head and then staff, and the applicant names the reviewers.
application('报销', {
  steps: ['head', 'staff'],
  choice: true,
  processes: [
    { id: expenseProcesses.usual, description: '日常报销流程' },
    { id: expenseProcesses.ownFinance, description: '城市独立财务报销流程' },
  ],
  // The detail is rebuilt from the reimbursement on each request, so invoices handed in later show
  // up there.
  detail: ({ recordId }) => detailOf(reimbursements.the(recordId)),
  passed(passed, now) {
    for (const todo of invoiceTodos(passed, now)) todos.add(todo)
  },
})

function detailOf({ items, employeeId, companyId, pettyCashAccountId, transferType, payee }: Reimbursement) {
  // The city comes from the petty cash account if one was chosen, otherwise from the employee. It
  // is worked out once and shown on every item.
  const { cityId } = pettyCashAccounts.get(pettyCashAccountId) ?? employees.the(employeeId)
  return {
    ...payee,
    pettyCashAccountId,
    transferType,
    transferTypeStr: transferType === transferTypes.bankCard ? '银行卡' : '支付宝',
    remark: '',
    hideDataInfo: { accountingName: companies.get(companyId)?.companyName },
    detailList: items.map((item) => ({
      ...item,
      cityName: cityName(cityId),
      attachment: JSON.stringify(item.attachment),
      invoiceAttachment: item.invoiceAttachment.length ? JSON.stringify(item.invoiceAttachment) : '',
    })),
  }
}

/**
 * Derives the texts for the reviewer from the items alone, for new claims and seeded ones alike. A
 * type that occurs twice is named once, while each description is kept.
 */
export const filingOf = ({ id, items }: Reimbursement): Filing<object> => ({
  recordId: id,
  about: {},
  showData: {
    报销金额: `${sum(...items.map((item) => item.amount))}元`,
    报销类型: [...new Set(items.map((item) => item.type))].join('、'),
    报销说明: items.map((item) => item.description).join('；'),
  },
})

/** The to-dos by which the applicant hands in the invoices that were to follow. The app knows them by their text. */
export const invoiceTodos = ({ id, applyEmployeeId, recordId }: Application, now: Date): Omit<Todo, 'id'>[] =>
  reimbursements
    .get(recordId)!
    .items.filter((item) => item.invoiceFlag === invoiceFlags.later)
    .map((item) => ({
      employeeId: applyEmployeeId,
      type: todoKinds.invoice,
      content: '通过代办重新上传发票',
      pagePath: `/pages/submitAccount/submitAccount?approveId=${id}&reimbursementApplyDetailId=${item.id}`,
      importance: 'B',
      timeLimitDate: dayText(addDays(now, limits.invoiceDays)),
      timeLimit: '00:00',
      complete: todoStates.open,
    }))

/**
 * Turns one sent item into a stored one or refuses it, naming its place counted from 1. A null
 * item is treated as empty and so fails on its amount.
 */
function expenseOf(sent: Partial<Expense> | null, index: number): Expense {
  const { amount = '', type, description, invoiceFlag = invoiceFlags.notChosen, invoiceAttachment = [], attachment = [] } = sent ?? {}
  // The pattern allows digits with at most two decimals but also lets through an empty text or a
  // lone point. The second check stops those, as they become 0 and NaN, and it stops zero as well.
  if (!/^\d*\.?\d{0,2}$/.test(amount) || !(Number(amount) > 0)) refuse(`报销${index + 1}的金额有误`)
  if (!type || !description) refuse(`报销${index + 1}未填写完整`)
  if (invoiceFlag === invoiceFlags.now && !invoiceAttachment.length) refuse(`报销${index + 1}缺少发票`)
  // Passing through Number tidies the text, so "12.50" is stored as "12.5" and "05" as "5".
  return { id: index + 1, amount: String(Number(amount)), type, description, invoiceFlag, invoiceAttachment, attachment }
}

function claim(call: Call): void {
  const items = call.listIn<Partial<Expense> | null>('detailList').map(expenseOf)
  if (!items.length) refuse('请填写报销明细')
  const company = companies.get(call.number('accountingCompanyId')) ?? refuse('请选择记账公司')
  const processId = call.number('processId')
  // Reviewers are settled before the reimbursement is added, so a refused choice leaves no record
  // without an application.
  const reviewers = chosenReviewers('报销', processId, call.me, call.list('approveIdList').map(Number))
  // The record comes first because the application needs its id as recordId.
  const reimbursement = reimbursements.add({
    employeeId: call.me.id,
    createTime: call.moment,
    items,
    companyId: company.id,
    pettyCashAccountId: pettyCashAccounts.get(call.number('pettyCashAccountId'))?.id,
    transferType: transferTypes.alipay,
  })
  file('报销', call.me, { ...filingOf(reimbursement), processId, reviewers }, call.now)
}

/** Expenses and withdrawn donations are asked for by the number of their own record. */
function askedClaim(call: Call, ...types: string[]): Application {
  const id = call.number('id')
  // A withdrawn donation without a record of its own is found by its application id instead. The
  // types passed in limit the search, since the same number may occur under another type.
  return applications.find((one) => types.includes(one.type) && (one.recordId ?? one.id) === id) ?? refuse('没有找到这条报销')
}

function decideClaim(call: Call): void {
  const claimed = askedClaim(call, '报销', '乐捐提现')
  const reimbursement = reimbursements.get(claimed.recordId)
  // True only if this reviewer may decide now, the claim is at its last step, and the answer is
  // not a refusal. It is worked out before decideAsAsked, which changes the application it reads.
  const paying =
    isAuditable(claimed, call.me) && claimed.currentStep === claimed.steps.length && call.number('status') !== decisions.refused
  const account = companies.get(companyAccounts.idOf(call.number('paymentAccountId')))
  // Both payment checks come before the decision, so a refusal here leaves the claim waiting.
  // Withdrawn donations have no reimbursement and skip them.
  if (reimbursement && paying) {
    if (!account) refuse('请选择打款账户')
    if (reimbursement.transferType === transferTypes.bankCard && !attachmentsOf(call).length) refuse('银行卡转款凭证不能为空')
  }
  decideAsAsked(claimed, call)
  if (!reimbursement) return
  // The account is known to exist, because paying without one was refused above.
  if (paying) reimbursement.paymentAccountId = account!.id
  finishTodos((todo) => todo.employeeId === call.me.id && todo.type === todoKinds.expenses)
}

answerRequest({
  saveReimbursement: claim,
  approveReimbursement: decideClaim,

  cancelReimbursement(call) {
    const claimed = askedClaim(call, '报销')
    if (claimed.applyEmployeeId !== call.me.id) refuse('只能撤销自己的申请')
    // Only a waiting claim can be withdrawn, so a decision already made is not overwritten.
    if (claimed.status !== applicationStates.waiting) refuse('该申请已结束，不能撤销')
    claimed.status = applicationStates.cancelled
  },

  addProcessApplyRemark(call) {
    const claimed = askedApplication(call, 'id', '报销')
    if (claimed.applyEmployeeId !== call.me.id) refuse('只能为自己的申请补充凭证')
    if (!stillStands(claimed.status)) refuse('该申请已结束，不能补充凭证')
    const remark = { approveOpinion: call.text('opinion'), attachment: attachmentsOf(call), approveTime: call.moment }
    // Counts the steps already decided, to place the remark among them: with the head's answer
    // given and the staff's open, it stands after step 1.
    const afterStep = claimed.steps.filter((step) => step.approveStatus).length
    // Builds a new list because an application may have no remarks yet.
    claimed.remarks = [...(claimed.remarks ?? []), { ...remark, afterStep }]
  },
})

answer({
  // Without a city, or with 0, all accounts are returned.
  getPettyCashList: (call) => pettyCashAccounts.where(({ cityId }) => !call.number('cityId') || cityId === call.number('cityId')),

  receiveEmployeeInvoice(call) {
    const reimbursement = reimbursements.get(applications.get(call.need('approveId'))?.recordId)
    const item = reimbursement?.items.find((one) => one.id === call.number('reimbursementApplyDetailId'))
    const todo = todos.get(call.need('employeeToDoId'))
    // Both the reimbursement and the to-do must belong to the caller, and the item must exist in
    // that reimbursement.
    if (!item || reimbursement?.employeeId !== call.me.id || todo?.employeeId !== call.me.id) refuse('没有找到这条报销')
    const invoices = call.listIn<Invoice>('invoiceList')
    if (!invoices.length) refuse('请上传发票')
    // The sent invoices replace the item's list, and the flag now says the invoice was given.
    Object.assign(item, { invoiceFlag: invoiceFlags.now, invoiceAttachment: invoices })
    todo.complete = todoStates.done
  },
})
