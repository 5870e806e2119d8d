/*
 * Lets the maintainer of a listing see and answer requests to change its status. A request waits
 * with confirmStatus awaited until it is closed in one of two ways: by the maintainer's decision,
 * which also changes the listing when he agrees, or by the listing.gone event. Once closed it
 * can't be answered again.
 */
import { statusAnswers } from '../../../src/api/codes/listings'
import { nameOf } from '../../common/people/people'
import { listings, statusRequests, type StatusRequest } from '../../common/records/listings'
import { answer, doing, newest, on, pageOf, refuse, timeText } from '../../core'
import { changeStatus } from '../listing/listing-work'
import { placeOf } from '../listing/listing.view'
import { refuseSecondListing } from './duplicates'

/**
 * A request whose listing is missing or hidden is for nobody, which also keeps requestRow from
 * looking up a listing that is not there.
 */
function isFor({ houseId }: StatusRequest, employeeId: number): boolean {
  const listing = listings.get(houseId)
  return listing?.employeeUuid === employeeId && !listing.hidden
}

function requestRow({ id, houseId, statusNew, confirmStatus, createTime, employeeId }: StatusRequest) {
  const listing = listings.the(houseId)
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  const houseName = `${estateName} ${ridgepole}${unitName}${roomNumber}`
  return {
    id,
    houseId,
    houseName,
    coverUrl: listing.coverUrl,
    statusNew,
    confirmStatus,
    updataTime: createTime,
    employee: nameOf(employeeId),
  }
}

/** Those that wait have got what they ask for, or come too late. */
on('listing.gone', ({ listing, now }) => {
  for (const request of statusRequests.where((one) => one.houseId === listing.id && one.confirmStatus === statusAnswers.awaited)) {
    // A request for 他售 counts as agreed if the listing is 他售 by now; one for 暂缓 is then refused.
    const confirmStatus = statusAnswers[request.statusNew === listing.tradeStatus ? 'agreed' : 'refused']
    Object.assign(request, { confirmStatus, updataTime: timeText(now) })
  }
})

answer({
  houseResourceStatusTodoList: (call) =>
    pageOf(statusRequests.where((one) => isFor(one, call.me.id)).sort(newest('createTime')), call.data, requestRow),

  houseResourceStatusAgreeOrReject(call) {
    const request = statusRequests.get(call.number('id')) ?? refuse('该申请不存在')
    const decision = call.number('type')
    if (!isFor(request, call.me.id)) refuse('只有维护人可以确认状态变更')
    // Keeps a stale page from deciding a request twice.
    if (request.confirmStatus !== statusAnswers.awaited) refuse('该申请已处理，请刷新后查看')
    if (decision !== statusAnswers.refused && decision !== statusAnswers.agreed) refuse('请选择同意或拒绝')
    if (decision === statusAnswers.agreed) {
      const listing = listings.the(request.houseId)
      // Checked before anything is written, so a refusal here leaves both listing and request as
      // they were.
      if (request.statusNew === '有效') refuseSecondListing(listing)
      changeStatus(listing, request.statusNew, doing(call))
    }
    Object.assign(request, { confirmStatus: decision, updataTime: call.moment })
  },
})
