/*
 * Builds sample requests about money: payouts and collections on deals, subsidies, refunds,
 * changed shares and invoices. Each entry pairs the texts a reviewer reads with data that points
 * at existing records by id. The deal entries search the transaction reports for one in the state
 * their request needs, while simpler ones use fixed texts. Amounts appear in both halves of some
 * requests and have to agree.
 */
import type { Code } from '../../../../src/api/codes/code'
import { dealSides, dealStages, dealStates, hasChannel, shareRoles } from '../../../../src/api/codes/deals'
import { sum } from '../../../../src/runtime/text/money'
import { drawn, fact, type Examples, type Given } from '../../../common/approvals/examples'
import { companyOf } from '../../../common/departments/companies'
import { deptName } from '../../../common/departments/organisation'
import { employees } from '../../../common/people/people'
import { distributions, transactionReports, type TransactionReport } from '../../../common/records/deals'
import { mainAgent } from '../../../common/seeding/accounts'
import { addDays, dayText } from '../../../core'

const someReport = ({ random }: Given, test: (report: TransactionReport) => boolean) => random.pick(transactionReports.where(test))

/**
 * Makes the entry for one stage of a deal, so payout and collection differ only in the stage
 * passed in. The stage is also stored with the request, beside the report's id.
 */
const payment = (detailStatus: Code<typeof dealStages>) => (given: Given) => {
  // Only deals under way at exactly this stage qualify, and those with a channel are left out.
  const waiting = transactionReports.where(
    (one) => one.status === dealStates.underWay && one.detailStatus === detailStatus && !hasChannel(one),
  )
  const { id, transactionNo, totalCommission, estateName, customerName } = given.random.pick(waiting)
  return fact(
    { 成交编号: transactionNo, 金额: `${totalCommission}元`, 房源: estateName, 付款方: customerName },
    { reportId: id, detailStatus },
  )
}

export const moneyExamples: Examples = {
  付款审批: payment(dealStages.payoutReview),
  收款审批: payment(dealStages.collectionReview),
  乐捐提现: () => fact({ 提现金额: '600元', 提现用途: '团队建设', 收款账户: '支付宝' }),
  Brevan行动补贴审批(given) {
    const { applicant, now } = given
    // Going back by the day of the month lands on the last day of the month before: from 20 May,
    // 20 days back is 30 April. Doing it again from there gives 31 March, so the claims cover
    // March and April, oldest first.
    const lastMonth = addDays(now, -now.getDate())
    const claims = [addDays(lastMonth, -lastMonth.getDate()), lastMonth].map((day) => ({
      employeeName: applicant.name,
      date: dayText(day).slice(0, 7),
      amount: 750,
      describe: companyOf(applicant.employeeDept)?.companyName,
      fileList: [{ url: drawn(given, 'paper', '补贴发票') }],
    }))
    // The total is written out by hand and must stay equal to the two claims of 750.
    return fact({ 补贴月份: claims.map((one) => one.date).join('、'), 金额: '1500元', 说明: '完成当月招募目标' }, { claims })
  },
  品质金退还: (given) =>
    fact(
      { 退还金额: '2000元', 收款方式: '支付宝', 退还原因: '合作到期' },
      { alipayName: `${given.applicant.name}（${given.applicant.phoneNumber}）`, receipt: drawn(given, 'paper', '品质金收据') },
    ),
  分成人比例变更审批(given) {
    const { id, transactionNo, employeeId, employeeName } = someReport(given, ({ status }) => status === dealStates.toSubmit)
    // A ratio of 1 is the whole commission, matching the text that one person takes it all.
    return fact(
      { 成交编号: transactionNo, 成交人: employeeName, 变更说明: '成交人独占全部分成' },
      { reportId: id, sharers: [{ tenant: dealSides.customer, employeeId, ratio: 1 }] },
    )
  },
  成交报告业绩异议审批(given) {
    // The objection concerns a deal of the main agent that is under way and has not reached the
    // confirming stage.
    const isUnpaid = ({ employeeId, status, detailStatus }: TransactionReport) =>
      employeeId === mainAgent && status === dealStates.underWay && detailStatus < dealStages.confirming
    const { id, transactionNo } = someReport(given, isUnpaid)
    const pictures = [drawn(given, 'paper', '带看确认单'), drawn(given, 'paper', '聊天记录')]
    return fact({ 成交编号: transactionNo, 异议内容: '带看人应计入分成' }, { reportId: id, pictures })
  },
  加盟商解约开票审批(given) {
    const ownStore = employees.the(mainAgent).employeeDept
    // Takes at most 25 store-owner shares from stores other than the main agent's. The total below
    // is summed from these same rows, so the amount shown matches the ids sent.
    const shares = distributions.where((one) => one.performanceType === shareRoles.storeOwner && one.deptId !== ownStore).slice(0, 25)
    const total = sum(...shares.map((one) => one.receiptAmount))
    return fact(
      { 加盟店: deptName(given.applicant.employeeDept), 开票金额: `${total}元`, 是否已结清: '是' },
      {
        deptId: given.applicant.employeeDept,
        distributionIds: shares.map(({ id }) => id),
        pictures: [drawn(given, 'paper', '增值税发票')],
      },
    )
  },
}
