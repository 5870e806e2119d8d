/*
 * Files the deal report for a signed subscription to a new house, without any contract. The checks
 * run from the caller's role through the state of the report and its subscriptions to the
 * commission sum, and all come before the first write. Then the deal is filed, its receivables are
 * booked in the same request, and the report it came from is settled.
 */
import { dealSides, dealStates, dealTypes } from '../../../../src/api/codes/deals'
import { reportStates } from '../../../../src/api/codes/new-houses'
import { difference, sum } from '../../../../src/runtime/text/money'
import { amountText } from '../../../../src/runtime/text/values'
import { sentAmount } from '../../../common/figures/fen'
import { customers } from '../../../common/records/customers'
import { transactionReports, type TransactionReport } from '../../../common/records/deals'
import { refuse, type Call } from '../../../core'
import { reports, subscriptionsOf, type Report, type Subscription } from '../../new-houses/new-houses'
import { commissionOf } from '../../new-houses/projects/dossiers'
import { settle } from '../../new-houses/reports/payments'
import { commissionTotal } from '../../new-houses/reports/reports.view'
import { isProjectStaff } from '../access'
import { bookReceivables, dues, fileDeal, projectOnPaper } from '../deal-work'
import { sentPartners } from '../sharers'

/**
 * A voided deal doesn't count, so its subscription can be reported again.
 */
const isReported = (subscriptionId: number) =>
  transactionReports.find(
    (one) => one.dealType === dealTypes.newHouse && one.subscriptionId === subscriptionId && one.status !== dealStates.voided,
  ) !== undefined

/** What has come in is part of what was owed; where it isn't, one of the two sums is wrong. */
function refuseIfLessThanPaid(report: Report, bought: Subscription, totalCommission: number): void {
  const { receivedCommission = 0, newHouseId } = report
  const expected = commissionOf(newHouseId, bought.totalPrice)
  // Puts the entered commission in the place of the expected one. With a report total of 50000,
  // 20000 expected for this house and 15000 entered, 45000 is owed: 45000 received passes, 46000
  // is refused.
  const owed = difference(sum(commissionTotal(report), totalCommission), expected)
  if (owed < receivedCommission) refuse(`已回佣金${amountText(receivedCommission, '元')}，总佣金不能更少。回款填错时，请先更正回款`)
}

/**
 * The project's staff report a signed subscription: `reportId`, `totalCommission`, and perhaps `reportSubscriptionId` (else
 * the first without a report) and `commissionMessage` (else its partners). The developer owes the whole commission.
 */
export function fileNewHouseDeal(call: Call): TransactionReport {
  const report = reports.get(call.number('reportId')) ?? refuse('报备不存在')
  if (!isProjectStaff(call.me, report)) refuse('只有案场人员可以生成成交报告')
  if (report.status < reportStates.signed) refuse('该报备尚未签约')
  const asked = call.number('reportSubscriptionId')
  // Without an id all signed subscriptions stay in the running. With one, at most that one does,
  // so if it is already reported the request is refused below instead of falling to another.
  const candidates = subscriptionsOf(report.id).filter(({ id, status }) => status === reportStates.signed && (!asked || id === asked))
  if (!candidates.length) refuse('该认购不存在或尚未签约')
  const bought = candidates.find(({ id }) => !isReported(id)) ?? refuse('该认购已生成成交报告')
  const { name = '', phone = '' } = report.customers[0] ?? {}
  // An amount of 0 is refused like a missing one.
  const totalCommission = sentAmount(call.text('totalCommission'), '请输入总佣金') || refuse('请输入总佣金')
  refuseIfLessThanPaid(report, bought, totalCommission)
  const doing = { by: call.me.id, now: call.now }
  // The customer is matched by phone number and gets id 0 if unknown. A report without a signing
  // time takes the present moment. Partners taken from the subscription all stand on the customer
  // side.
  const deal = fileDeal(
    {
      dealType: dealTypes.newHouse,
      cityId: report.cityId,
      employeeId: report.employeeId,
      customerId: customers.find((one) => one.phoneNumber === phone)?.id ?? 0,
      customerName: name,
      customerPhone: phone,
      transactionPrice: bought.totalPrice,
      totalCommission,
      signingTime: report.signTime || call.moment,
      subscribeTime: bought.purchaseDate,
      commissionMessage: call.text('commissionMessage')
        ? sentPartners(call, 'commissionMessage')
        : bought.partner.map(({ employeeId, ratio }) => ({ tenant: dealSides.customer, employeeId, ratio })),
      ...projectOnPaper(report, bought),
    },
    doing,
  )
  bookReceivables(deal, dues(deal), call.now)
  // Comes last, when the deal and its receivables already stand.
  settle(report, doing)
  return deal
}
