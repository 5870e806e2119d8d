/*
 * Moves a listing through its service steps, tells whether the caller may sign a sole agency, and
 * files applications for a choice listing. The checks run from the listing itself to its state,
 * and the change or the filing comes last, so a refused request stores nothing. An upheld false
 * report, found by punishmentOf, is shown in a new application.
 */
import { applicationStates } from '../../../src/api/codes/approvals'
import { agencyAllowed } from '../../../src/api/codes/contracts'
import { flags } from '../../../src/api/codes/flags'
import { serviceSteps } from '../../../src/api/codes/listings'
import { applicationsOf, file } from '../../common/approvals/applications'
import { isGone, listings, type HouseListing } from '../../common/records/listings'
import { answer, refuse } from '../../core'
import { askedListing, maintainedListing } from './listing-detail'
import { maySignAgency, refuseIfGone } from './listing-work'
import { placeOf } from './listing.view'

/**
 * Both texts are keys as well as labels: applications are filed and looked up by them, and
 * approvalType must equal the first one exactly.
 */
export const choiceListing = '精选好房审批'
export const falseReport = '虚假房源信息处罚'

/** The last report that was right about it. */
export const punishmentOf = ({ id }: HouseListing) =>
  applicationsOf<{ houseId: number; typeName: string }>(falseReport).findLast(
    ({ status, about }) => status === applicationStates.passed && about.houseId === id,
  )

answer({
  /** The service goes on step by step, and never back. */
  saveHouseProcessStatus(call) {
    const listing = maintainedListing(call)
    const status = call.number('status')
    // A step already reached is passed over quietly, so repeating a request does no harm. At 50, a
    // request for 50 changes nothing, 60 is accepted and 80 is refused.
    if (status <= listing.processStatus) return
    if (status !== listing.processStatus + 10 || status > serviceSteps.afterSale) refuse('请先完成前面的服务步骤')
    listing.processStatus = status
  },

  /** Whether the caller may sign a sole agency for the listing. */
  unilateralContractAuthority(call) {
    const listing = askedListing(call)
    // Comes before the question of who maintains the listing, so that the message names the
    // status. A no is an ordinary answer here, not a refusal.
    if (isGone(listing)) return { status: flags.no, msg: `该房源的状态为“${listing.tradeStatus}”，不能签订单边代理` }
    if (maySignAgency(listing, call.me)) return { status: agencyAllowed, msg: null }
    return { status: flags.no, msg: listing.employeeUuid ? '该房源由其他同事维护，您不能签订单边代理' : '请先成为该房源的维护人' }
  },

  /** The applicant's head decides, whoever the request names. */
  saveCommonApplication(call) {
    if (call.text('approvalType') !== choiceListing) refuse('不支持该审批类型')
    // Only the first key is read; further ones are ignored.
    const listing = listings.get(call.list('businessKeyList')[0]) ?? refuse('该房源不存在或已被删除')
    if (listing.employeeUuid !== call.me.id) refuse('您不是该房源的维护人，无法操作')
    refuseIfGone(listing, '申请精选好房')
    if (listing.tradeStatus !== '有效') refuse(`房源状态为“${listing.tradeStatus}”，不能申请精选好房`)
    if (!listing.checkReal) refuse('请先完成房源验真')
    if (listing.isHot) refuse('该房源已经申请过精选好房')
    // Without an upheld report this is undefined, and the spread below then adds no line to
    // showData.
    const punishment = punishmentOf(listing)
    const showData = {
      房源: `${placeOf(listing).estateName} ${listing.propertyNo}`,
      ...(punishment && { 举报处罚: `${punishment.steps.at(-1)!.approveTime.slice(0, 10)} ${punishment.about.typeName}` }),
      交易类型: listing.tradeType,
      面积: `${listing.square}㎡`,
    }
    file(choiceListing, call.me, { about: { houseId: listing.id }, showData }, call.now)
  },
})
