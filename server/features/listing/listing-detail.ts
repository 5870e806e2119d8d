/*
 * Answers the requests that read or change one listing: its detail, score, pictures, history,
 * follow-ups, viewings, owners and favourites. askedListing and askedFollow turn the ids of a
 * request into stored rows and refuse what is absent or hidden; since refuse does not return, the
 * lines after a check can rely on it. Reading handlers then map rows through the view functions,
 * while changing handlers either write to the row itself or pass it with doing(call) to
 * listing-work. The rows are live, so an assignment to a field is already the stored change.
 */
import type { FieldOf } from '../../../src/api/requests'
import { employees } from '../../common/people/people'
import {
  favourites,
  isFavourite,
  landlordsOf,
  listings,
  listingsOfRoom,
  listingStatuses,
  type HouseListing,
} from '../../common/records/listings'
import { viewingsOf } from '../../common/records/viewings'
import { answer, answerRequest, doing, groupBy, newest, pageOf, refuse, type Call } from '../../core'
import { scoreOf } from './house-score'
import { emptyLooksOf, followsOf, historyOf, houseFollows, mediaOf, pinFollow, type HouseFollow } from './listing-records'
import { emptyLookRow, followRow, historyRow, mediaRow, viewingRow } from './listing-records.view'
import { changeMaintainer, changePrice, changeStatus, followUp, record, refuseIfSigned, takeOver } from './listing-work'
import { listingDetail, landlordRows } from './listing.view'

/** The listing that a request means by `houseId`, unless it calls it otherwise. */
export function askedListing(call: Call, name = 'houseId'): HouseListing {
  // A hidden listing is refused in the same words as one that does not exist, so the caller cannot
  // tell the two apart.
  const listing = listings.get(call.number(name))
  return listing && !listing.hidden ? listing : refuse('该房源不存在或已被删除')
}

/** The same, for what only its maintainer may do. */
export function maintainedListing(call: Call): HouseListing {
  const listing = askedListing(call)
  return listing.employeeUuid === call.me.id ? listing : refuse('您不是该房源的维护人，无法操作')
}

const detail = (call: Call<FieldOf<'getHouseDetailInfoById'>>) => listingDetail(askedListing(call), call)

/**
 * The maintainer of the listing and the writer of the follow-up both pass; a colleague who is
 * neither is refused. A follow-up whose houseId matches no listing is refused as if it did not
 * exist.
 */
function askedFollow(call: Call): HouseFollow {
  const follow = houseFollows.get(call.number('followId'))
  if (!follow || follow.hidden) refuse('该跟进记录不存在')
  const listing = listings.get(follow.houseId) ?? refuse('该跟进记录不存在')
  if (listing.employeeUuid !== call.me.id && follow.employeeId !== call.me.id) refuse('您暂无权限编辑哦~')
  return follow
}

answer({
  getHouseDetailInfoById: detail,
  getSecondHouseDetailInfoById: detail,
  getHouseScoreRecord: (call) => scoreOf(askedListing(call)),

  getHouseImage: (call) => mediaOf(askedListing(call).id).map(mediaRow),
  // Joins the pictures of every listing of one room into a single list. Rows with a video are left
  // out, and the photo address is repeated as url and image.
  getHouseImageByDHouseId: (call) =>
    listingsOfRoom(call.number('DHouseId'))
      .flatMap((listing) => mediaOf(listing.id).filter((one) => !one.videoUrl))
      .map((one) => ({ ...mediaRow(one), url: one.photoUrl, image: one.photoUrl, type: one.subCategoryCnName })),

  getHouseRecordByHouseId(call) {
    // toSorted copies, so the array that historyOf returns keeps its own order.
    const rows = historyOf(askedListing(call).id).toSorted(newest('createTime'))
    return Object.fromEntries(groupBy(rows.map(historyRow), (one) => one.type))
  },
  getHouseRecordByCondition(call) {
    const types = call.list<number>('types').map(Number)
    const [from, to] = [call.day('startTime'), call.day('endTime')]
    const day = call.number('openHouseId')
    // A -1 among the types lets all of them through, an empty end leaves the range open on that
    // side, and an openHouseId of 0 switches the last filter off.
    const rows = historyOf(askedListing(call).id)
      .filter(({ type, createTime }) => (types.includes(-1) || types.includes(type)) && createTime >= from && (!to || createTime <= to))
      .filter(({ openHouseId }) => !day || openHouseId === day)
    return pageOf(rows.sort(newest('createTime')), call.data, historyRow)
  },

  getHouseFollowList: (call) => pageOf(followsOf(call.number('houseId')), call.data, followRow),
  addHouseFollow: (call) => void followUp(askedListing(call).id, call.need('content', '跟进内容不能为空!'), doing(call)),
  /** What the owner would settle for is the new lowest price. */
  saveFollowRecordAndAddDepositRecord(call) {
    const listing = askedListing(call)
    const price = call.number('price')
    // Checked before followUp, so that a refused price leaves no follow-up behind.
    if (price <= 0) refuse('请填写新议价')
    followUp(listing.id, `与业主议价至${price}万元`, doing(call))
    listing.floorPrice = price
  },
  topHouseFollow: (call) => pinFollow(askedFollow(call), call.moment),
  // An empty topTime is what followsOf reads as not pinned. The void keeps the assigned value out
  // of the answer.
  cancelTopHouseFollow: (call) => void (askedFollow(call).topTime = ''),
  // The row stays in the table; followsOf and askedFollow pass over it from now on.
  deleteHouseFollow: (call) => void (askedFollow(call).hidden = true),

  getHouseTakeLookList: (call) => pageOf(viewingsOf(askedListing(call).id), call.data, viewingRow),
  houseEmptyLookList: (call) => pageOf(emptyLooksOf(askedListing(call).id).toSorted(newest('createTime')), call.data, emptyLookRow),

  getLandlords: (call) => landlordRows(askedListing(call)),
  /** A call to an owner leaves its mark before the phone dials. */
  getLandlordPhone(call) {
    const listing = askedListing(call)
    const name = call.text('landlordName')
    // Without a name the first owner is taken; a name has to match exactly, or the request is
    // refused before the count goes up.
    const owner = landlordsOf(listing.houseId).find((one) => !name || one.landlordName === name) ?? refuse('还没有业主，快来添加吧！')
    owner.callNumber++
    record(listing.id, 'phoneViewed', doing(call), `查看了业主${owner.landlordName}的电话`)
  },

  modifyHouseResource(call) {
    const listing = askedListing(call, 'id')
    // A change of maintainer returns early, so prices and status in the same request are ignored.
    if (call.text('operationType') === 'maintainerChange') {
      // A listing without a maintainer has 0 here and skips this refusal.
      if (listing.employeeUuid && listing.employeeUuid !== call.me.id) refuse('只有维护人可以变更维护人')
      const colleague = employees.get(call.number('employeeId')) ?? refuse('请选择新的维护人')
      return changeMaintainer(listing, colleague.id, doing(call))
    }
    // An empty or zero price keeps the stored one: with 500 stored, a sellPrice of 0 stays 500.
    const prices = {
      sellPrice: call.number('sellPrice') || listing.sellPrice,
      floorPrice: call.number('floorPrice') || listing.floorPrice,
      rentPrice: call.number('rentPrice') || listing.rentPrice,
    }
    const status = call.text('tradeStatus') && call.oneOf('tradeStatus', listingStatuses, '房源状态不正确')
    // Stands before changePrice, so that a refused status does not leave new prices behind.
    if (status) refuseIfSigned(listing, status, call.me.id)
    // Prices from anyone but the maintainer are passed over without a refusal, and the status may
    // still change.
    if (listing.employeeUuid === call.me.id) changePrice(listing, prices, doing(call))
    if (status) changeStatus(listing, status, doing(call))
  },
})

/** "true" or "1" collects the listing, anything else gives it back. */
function collect(call: Call<FieldOf<'saveHouseStore'>>) {
  const listing = askedListing(call)
  // The existing row decides: collecting twice adds no second row, and giving back what was not
  // collected does nothing.
  const mine = isFavourite(call.me.id, listing.id)
  if (['true', '1'].includes(call.text('type'))) {
    if (!mine) favourites.add({ employeeId: call.me.id, houseId: listing.id, time: call.moment })
  } else if (mine) favourites.remove(mine.id)
}

answer({ saveHouseStore: collect })

answerRequest({ toBeEmployee: (call) => takeOver(askedListing(call), call.text('way'), doing(call)) })
