/*
 * Lets sharers confirm or dispute their part of a deal, and files requests to change the ratios or
 * to review a channel's invoices. The actions first find a deal that isn't voided, or a
 * subscription, then check its state and refuse with a message before anything is written.
 * Confirming writes to the shares directly and may move the deal on; the other actions file an
 * application that carries the ids in about and the readable text in showData. A pending ratio
 * change and an open objection both block confirmation.
 */
import { changingSplit, confirmations, confirmedAtStep, dealStages, dealStates, dealTypes, hasChannel } from '../../../src/api/codes/deals'
import { product } from '../../../src/runtime/text/money'
import { file, waitingApplications } from '../../common/approvals/applications'
import { ownPictures } from '../../common/files/files'
import { nameOf } from '../../common/people/people'
import { distributionsOf, transactionReports, type Sharer, type TransactionReport } from '../../common/records/deals'
import { answer, refuse, type Call } from '../../core'
import { newHouses, reports, subscriptions } from '../new-houses/new-houses'
import { actsFor, askedDeal, isProjectStaff, sharesOf } from './access'
import type { DealMoney, RatioChange } from './deal-applications'
import { moveDeal } from './deal-work'
import { channelAmount, receivedOf } from './deal.view'
import { isDisputed, objectionKind, objectionsTo, type Objection } from './hold-ups'
import { sentPartners } from './sharers'

function askedValidDeal(call: Call): TransactionReport {
  const deal = askedDeal(call)
  return deal.status === dealStates.voided ? refuse('该成交报告已作废') : deal
}

/**
 * Called for a deal named directly and for one found through its subscription, so both ways to a
 * ratio change obey the same limits.
 */
function checkChangeable(deal: TransactionReport): void {
  if (deal.dealType === dealTypes.secondHand || deal.dealType === dealTypes.rental) refuse('二手和租赁的成交报告不能变更分成比例')
  if (receivedOf(deal).amount >= 5) refuse('该成交已回款，不能变更分成比例')
  if (deal.auditStatus === changingSplit) refuse('分成比例变更正在审批中')
}

/**
 * The ratio is a fraction of one: 0.6 is shown as 60%, and several sharers are joined into one
 * line.
 */
export const sharersText = (sharers: Sharer[]) =>
  sharers.map(({ employeeId, ratio }) => `${nameOf(employeeId)} ${product(ratio, 100)}%`).join('、')

function changeOfDeal(call: Call) {
  const deal = askedValidDeal(call)
  checkChangeable(deal)
  // Only a new-house deal passes its subscription on, which lets a change asked through the deal
  // collide with one asked through the subscription.
  const subscriptionId = deal.dealType === dealTypes.newHouse ? deal.subscriptionId : undefined
  return { about: { reportId: deal.id, subscriptionId }, showData: { 成交编号: deal.transactionNo, 成交人: deal.employeeName } }
}

function changeOfSubscription(call: Call) {
  const { id, reportId, houseNumber } = subscriptions.get(call.number('reportSubscriptionId')) ?? refuse('认购不存在')
  const report = reports.the(reportId)
  if (!actsFor(call.me, report.employeeId) && !isProjectStaff(call.me, report)) refuse('您不能变更该认购的分成比例')
  // A voided deal doesn't count, so the subscription is then treated as one without a deal.
  const deal = transactionReports.find(
    (one) => one.dealType === dealTypes.newHouse && one.subscriptionId === id && one.status !== dealStates.voided,
  )
  if (deal) checkChangeable(deal)
  const showData = { 认购房源: `${newHouses.get(report.newHouseId)?.name ?? ''} ${houseNumber}`, 成交人: nameOf(report.employeeId) }
  // The reportId stays undefined while the subscription has no deal yet.
  return { about: { reportId: deal?.id, subscriptionId: id }, showData }
}

const ratioChange = '分成人比例变更审批'

answer({
  stakeholderCheck(call) {
    const deal = askedValidDeal(call)
    const open = sharesOf(deal, call.me.id).filter((one) => !one.confirmFlag)
    if (!open.length) refuse('没有待您确认的分成')
    // Deals that confirm at a step of their own accept it at exactly that stage; the others accept
    // it from the under-way state onwards.
    if (confirmedAtStep(deal) ? deal.detailStatus !== dealStages.confirming : deal.status < dealStates.underWay)
      refuse('该成交报告还未到分成人确认的步骤')
    if (deal.auditStatus === changingSplit) refuse('分成比例变更正在审批中')
    if (isDisputed(deal)) refuse('分成有异议，处理后才能确认')
    for (const share of open) share.confirmFlag = confirmations.given
    // The last confirmation moves the deal on. With three shares and one still open nothing moves,
    // nor does a deal that stands at another stage.
    if (deal.detailStatus === dealStages.confirming && distributionsOf(deal.id).every((one) => one.confirmFlag))
      moveDeal(deal, { by: call.me.id, now: call.now })
  },

  savePerformanceObjection(call) {
    const deal = askedValidDeal(call)
    const about = { reportId: deal.id, pictures: ownPictures(call, call.list('fileList')) }
    const showData = { 成交编号: deal.transactionNo, 异议内容: call.text('reason') || '未填写' }
    // Whoever got no answer sends the same once more.
    const isKnown = objectionsTo(deal).some(
      (one) =>
        one.applyEmployeeId === call.me.id &&
        one.showData.异议内容 === showData.异议内容 &&
        one.about.pictures.join() === about.pictures.join(),
    )
    if (isKnown) refuse('您已提出该异议，正在审批中')
    file<Objection>(objectionKind, call.me, { about, showData }, call.now)
  },

  updateRatioByAgentApprove(call) {
    const { about, showData } = call.number('reportSubscriptionId') ? changeOfSubscription(call) : changeOfDeal(call)
    const waiting = waitingApplications<RatioChange>(ratioChange).map((one) => one.about)
    // A subscription without a deal has no audit status to look at, so the waiting applications
    // themselves are searched for it.
    if (about.subscriptionId && waiting.some((one) => one.subscriptionId === about.subscriptionId)) refuse('分成比例变更正在审批中')
    const sharers = sentPartners(call, 'list')
    file<RatioChange>(
      ratioChange,
      call.me,
      { about: { ...about, sharers }, showData: { ...showData, 变更说明: sharersText(sharers) } },
      call.now,
    )
  },

  startChannelCollectionApproval(call) {
    const deal = askedValidDeal(call)
    if (!hasChannel(deal) || deal.detailStatus !== dealStages.payoutReview) refuse('该成交报告当前不需要上传发票')
    // Several invoices arrive in one field, joined by hyphens.
    const pictures = ownPictures(call, call.need('fileId', '请上传发票').split('-'))
    // One picture that the deal doesn't hold yet is enough to go on; a request that only repeats
    // known ones is refused.
    if (pictures.every((one) => deal.channelInvoices?.includes(one))) refuse('该发票已上传，正在审批中')
    const showData = {
      成交编号: deal.transactionNo,
      金额: `${channelAmount(deal)}元`,
      房源: deal.estateName,
      渠道发票: `${pictures.length}张`,
    }
    file<DealMoney>('收款审批', call.me, { about: { reportId: deal.id, detailStatus: deal.detailStatus }, showData }, call.now)
    // Noted after filing, because the check above reads this list to recognise a repeated upload.
    deal.channelInvoices = [...(deal.channelInvoices ?? []), ...pictures]
  },
})
