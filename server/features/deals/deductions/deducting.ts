import { applicationStates } from '../../../../src/api/codes/approvals'
import { deductionConfirmations, deductionKinds, deductionStates } from '../../../../src/api/codes/deals'
import { management } from '../../../../src/api/codes/type-groups'
import { joined } from '../../../../src/runtime/text/values'
import { file, waitingApplications } from '../../../common/approvals/applications'
import { finishTodos, todoKinds, todos } from '../../../common/approvals/todos'
import { notify } from '../../../common/chat/chat'
import { sentAmount } from '../../../common/figures/fen'
import { ownPictures } from '../../../common/files/files'
import { employees, headOf, nameOf, type Employee } from '../../../common/people/people'
import { answer, newest, on, page, pageOf, refuse, type Call } from '../../../core'
import { payBack } from '../../wallet/amount-records'
import { recordsOf } from '../../wallet/deductions/deduction.view'
import { deductedAmount, deductions, isSettled, takingsOf, type Deduction } from '../../wallet/deductions/deductions'
import type { DepositRefund } from '../deal-applications'
import { refundTodo } from './refund-todo'

const managesDeductions = ({ type }: Employee) => management.includes(type)

function checkManager({ me }: Call): void {
  if (!managesDeductions(me)) refuse('没有扣款管理的权限')
}

/**
 * `field` is there because requests carry the id under different names: `id`, `deductionRecordId`
 * or `deductionId`. Passing means that the caller is either the employee concerned or a manager,
 * so callers that need one of the two check again.
 */
function askedDeduction(call: Call, field = 'id'): Deduction {
  const deduction = deductions.get(call.number(field)) ?? refuse('该扣款不存在')
  return deduction.employeeId === call.me.id || managesDeductions(call.me) ? deduction : refuse('您不能查看这条扣款')
}

/**
 * The manager check comes first, since `askedDeduction` alone would also let the employee change
 * his own debt.
 */
function askedToChange(call: Call): Deduction {
  checkManager(call)
  const deduction = askedDeduction(call)
  return deduction.type === deductionKinds.entered ? deduction : refuse('品质保证金不能修改或删除')
}

function deductionRow(deduction: Deduction) {
  const settled = isSettled(deduction)
  // The stored fields are spread first so that the worked-out ones below replace them. `endTime`
  // is the refund if there was one, else the last taking, and null while the deduction is open.
  return {
    ...deduction,
    deductionRecord: joined([deduction.deductionRecord, deduction.refundTime && '（已退还）'], ''),
    employeeName: nameOf(deduction.employeeId),
    deductedAmount: deductedAmount(deduction),
    status: settled ? deductionStates.settled : deductionStates.open,
    endTime: settled ? (deduction.refundTime ?? takingsOf(deduction.id).at(-1)?.time) : null,
    crateEmployeeName: nameOf(deduction.createBy),
    phoneNumber: employees.get(deduction.createBy)?.phoneNumber,
  }
}

const listOf = (call: Call, test: (deduction: Deduction) => boolean) =>
  pageOf(deductions.where(test).sort(newest('createTime')), call.data, deductionRow)

/**
 * Checks all terms before anything is stored. The start is cut to its date, so '2024-05-01
 * 08:00:00' becomes '2024-05-01', the form that `edit` compares with. Remarks are left out because
 * changing them needs no new consent.
 */
const sentTerms = (call: Call) => ({
  employeeId: (employees.get(call.number('employeeId')) ?? refuse('请选择被扣款人')).id,
  deductionRecord: call.need('deductionRecord', '请输入扣款项'),
  amount: sentAmount(call.text('amount'), '扣款金额须大于0') || refuse('扣款金额须大于0'),
  startTime: /^\d{4}-\d\d-\d\d/.exec(call.day('startTime'))?.[0] ?? refuse('请选择开始时间'),
})

/** Nothing is taken before he agrees. */
function askToConfirm({ id, employeeId, deductionRecord, amount }: Deduction, { moment }: Call): void {
  const text = `${deductionRecord}${amount}元将从您的佣金中扣除，请核对并确认。`
  notify(employeeId, { title: '扣款确认', text, open: `aeductMoneyDetail?id=${id}` }, moment)
}

/** What the employee has agreed to can't be changed behind his back: he confirms again. */
function edit(deduction: Deduction, terms: ReturnType<typeof sentTerms>, call: Call): void {
  const deducted = deductedAmount(deduction)
  if (deducted && terms.employeeId !== deduction.employeeId) refuse('已开始扣款，不能更换被扣款人')
  // The amount may equal what is already taken but not fall below it: with 300 taken, 300 passes
  // and 299 is refused.
  if (terms.amount < deducted) refuse(`扣款金额不能小于已扣金额${deducted}元`)
  // Saving the same terms again stops here, so the consent stands and no message goes out.
  const differs = Object.entries(terms).some(([field, value]) => deduction[field as keyof typeof terms] !== value)
  if (!differs) return
  // The new terms are assigned before the message is sent, because its text is built from the
  // deduction.
  Object.assign(deduction, terms, { confirmFlag: deductionConfirmations.awaited })
  askToConfirm(deduction, call)
}

/**
 * The application type. Filing, the search for waiting requests and the handler of decisions must
 * share it, or decided refunds would be passed over.
 */
const refund = '品质金退还'

answer({
  getDeductionRecordList(call) {
    checkManager(call)
    const [cityId, words, type] = [call.number('cityId'), call.text('searchText'), call.number('type')]
    // A zero type or city and empty search words each let every deduction through. The city is
    // that of the employee now, as a deduction doesn't hold one.
    return listOf(
      call,
      (one) =>
        (!type || one.type === type) &&
        one.deductionRecord.includes(words) &&
        (!cityId || employees.get(one.employeeId)?.cityId === cityId),
    )
  },
  getOwnDeductionRecordList: (call) => listOf(call, (one) => one.employeeId === call.me.id),
  getDeductionRecordDetails: (call) => deductionRow(askedDeduction(call)),
  getDetailsRecordList: (call) => page(recordsOf(askedDeduction(call, 'deductionRecordId')), call.data),

  saveDeductionRecord(call) {
    checkManager(call)
    const [terms, remarks] = [sentTerms(call), call.text('remarks')]
    if (!call.number('id')) {
      const added = deductions.add({
        ...terms,
        remarks,
        type: deductionKinds.entered,
        confirmFlag: deductionConfirmations.awaited,
        createBy: call.me.id,
        createTime: call.moment,
      })
      askToConfirm(added, call)
      return added.id
    }
    const deduction = askedToChange(call)
    edit(deduction, terms, call)
    // Set outside `edit`, so a change of remarks alone keeps the confirmation.
    deduction.remarks = remarks
    return deduction.id
  },

  delDeductionRecord(call) {
    const { id } = askedToChange(call)
    // Takings point to the deduction by its id and would be left without it.
    if (takingsOf(id).length) refuse('已开始扣款，不能删除')
    deductions.remove(id)
  },

  confirmDeductionRecord(call) {
    const deduction = askedDeduction(call)
    // Managers pass `askedDeduction` too, but can't agree in someone else's place.
    if (deduction.employeeId !== call.me.id) refuse('只有被扣款人可以确认')
    deduction.confirmFlag = deductionConfirmations.given
  },

  verifyDeductionRecordInvoice(call) {
    const { me } = call
    const deposit = askedDeduction(call, 'deductionId')
    if (deposit.type !== deductionKinds.deposit || deposit.employeeId !== me.id) refuse('只能申请退还自己的品质保证金')
    if (deposit.refundTime || deductedAmount(deposit) <= 0) refuse('没有可退还的品质保证金')
    if (waitingApplications<DepositRefund>(refund).some(({ about }) => about.deductionId === deposit.id))
      refuse('退还申请正在审批中，请勿重复提交')
    const receipt = ownPictures(call, call.listIn('fileId'))[0] ?? refuse('请上传发票')
    // Fixed at filing: the application carries this amount, and it is what gets paid out on
    // approval.
    const amount = deductedAmount(deposit)
    const about = { alipayName: `${me.name}（${me.phoneNumber}）`, receipt, deductionId: deposit.id, amount }
    file<DepositRefund>(refund, me, { about, showData: { 退还金额: `${amount}元`, 收款方式: '支付宝' } }, call.now)
    // Remembers when the refund was asked for; on approval this moment, not that of the decision,
    // becomes `refundTime`.
    deposit.refundAsked = call.moment
    finishTodos((one) => one.type === todoKinds.depositRefund && one.about === deposit.id)
  },
})

on('application.decided', ({ application: { type, status, about }, now }) => {
  if (type !== refund) return
  const { deductionId, amount = 0 } = about as DepositRefund
  const deposit = deductions.get(deductionId)
  if (!deposit) return
  const asked = deposit.refundAsked
  delete deposit.refundAsked
  if (status !== applicationStates.passed) return void todos.add(refundTodo(deposit, now))
  deposit.refundTime = asked
  payBack(deposit.employeeId, amount, now)
})

/** Whoever stays on keeps his deposit where it is. */
on('store.renewed', ({ store }) => {
  const owner = headOf(store.deptId)?.id
  finishTodos((one) => one.type === todoKinds.depositRefund && one.employeeId === owner)
})
