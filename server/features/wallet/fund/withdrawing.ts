/*
 * Lets the leader of a department see its donation fund and apply to withdraw from it. The balance
 * is not stored: it is summed from the donations and the passed withdrawals. An application fixes
 * at filing which donations it takes, so waiting ones already lessen what is free, and the
 * donations are marked when the approval passes.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { sum } from '../../../../src/runtime/text/money'
import { application, type Application } from '../../../common/approvals/application-kinds'
import { file, type Filing } from '../../../common/approvals/applications'
import { chosenReviewers } from '../../../common/approvals/processes'
import { companies, type Company } from '../../../common/departments/companies'
import type { Department } from '../../../common/departments/organisation'
import { askedDepartment, leads } from '../../../common/departments/reach'
import { sentAmount, totalOf } from '../../../common/figures/fen'
import { nameOf } from '../../../common/people/people'
import { answer, newest, on, page, refuse, type Call } from '../../../core'
import { donationsBelow, freeIn, markWithdrawn, partsFor, partsOf, withdrawalKind, withdrawals, type FundWithdrawal } from './fund'

const processId = 1303
const describe = '支付宝'

application(withdrawalKind, { steps: ['generalManager', 'staff'], processes: [{ id: processId, description: '乐捐提现流程' }] })

function ledDepartment(call: Call): Department {
  const department = askedDepartment(call)
  return leads(call.me, department.id) ? department : refuse('只有部门负责人可以查看和提取乐捐')
}

/** What came into a department's fund and what left it, the newest first. */
function movesOf(deptId: number) {
  const paid = donationsBelow(deptId)
  const ids = new Set(paid.map(({ id }) => id))
  // A withdrawal by another department may take donations of this one too, so each counts with its
  // share here. If it took 100 and 40 of that was paid here, this fund shows -40.
  const withdrawn = withdrawals(applicationStates.passed).map((one) => ({
    id: one.id,
    creatTime: one.steps.at(-1)!.approveTime,
    amount: -totalOf(partsOf(one).filter(({ donationId }) => ids.has(donationId))),
    why: `${nameOf(one.applyEmployeeId)} 乐捐提现`,
  }))
  // Withdrawals that took nothing from this department come to zero and are dropped.
  return [
    ...withdrawn.filter(({ amount }) => amount).reverse(),
    ...paid.map(({ id, creatTime, amount, employeeId, reason }) => ({ id, creatTime, amount, why: `${nameOf(employeeId)} ${reason}` })),
  ].sort(newest('creatTime'))
}

/**
 * The parts are picked from what is free at this moment. partsFor stops quietly when the donations
 * run out, so the amount must be checked against the free total first.
 */
export const withdrawalFiling = ({ id, deptName }: Department, amount: number, account: Company): Filing<FundWithdrawal> => ({
  about: { parts: partsFor(amount, freeIn(id)) },
  showData: { 提现部门: deptName, 提现金额: `${amount}元`, 收款账户: `${describe}-${account.companyName}` },
  processId,
})

answer({
  getDonateVoluntarilyWallet(call) {
    const moves = movesOf(ledDepartment(call).id)
    const balance = totalOf(moves)
    // The moves run from newest to oldest, so the walk starts at today's balance and undoes each
    // move. With 50 and 30 paid and then 60 withdrawn, the balance is 20: the first row reads 80
    // before and 20 after, the next 50 and 80, the last 0 and 50.
    let before = balance
    const changes = moves.map(({ id, creatTime, amount, why }) => {
      const after = before
      before = sum(after, -amount)
      return { id, creatTime, content: `原有${before}、${amount < 0 ? '支出' : '收入'}${Math.abs(amount)}、结余${after}。${why}` }
    })
    return { amount: balance, donateVoluntarilyRecordsList: page(changes, call.data).list }
  },

  /** Those of the city whose funds he leads, whichever he has chosen for his work. */
  getAlipayAccount: ({ me }) =>
    companies.where((one) => one.deptId > 0 && one.cityId === me.cityId).map(({ id, companyName }) => ({ id, companyName, describe })),

  donateVoluntarilyApply(call) {
    const department = ledDepartment(call)
    const account = companies.get(call.number('alipayId')) ?? refuse('请选择账户')
    if (account.cityId !== department.cityId) refuse(`${department.deptName}的乐捐只能提现到本城市公司的账户`)
    const amount = sentAmount(call.text('amount'), '请正确填写提现金额') || refuse('请填写提现金额')
    // Money given back after its donation was withdrawn can push the sum below zero, which counts
    // as nothing free.
    const free = Math.max(0, totalOf(freeIn(department.id)))
    if (amount > free) refuse(`可提现金额不足：除去审批中的申请，还可提现${free}元`)
    const sent = [call.number('firstApprovalId'), call.number('secondApprovalId')]
    const reviewers = chosenReviewers(withdrawalKind, processId, call.me, sent)
    file(withdrawalKind, call.me, { ...withdrawalFiling(department, amount, account), reviewers }, call.now)
  },
})

// A refused withdrawal needs no step here, because freeIn counts just the waiting and passed ones
// as taken.
on('application.decided', ({ application }) => {
  if (application.type === withdrawalKind && application.status === applicationStates.passed)
    markWithdrawn(partsOf(application as Application<FundWithdrawal>))
})
