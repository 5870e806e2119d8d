/*
 * Saves the form of a listing: with an id it edits that listing, without one it enters a new
 * listing. Both ways read the sent fields, refuse what is incomplete or a duplicate, and only then
 * write. An edit applies price, owners and status through functions of their own, which take the
 * call's doing along, and the remaining fields directly.
 */
import { colleagues } from '../../common/people/people'
import { listings, listingStatuses, type HouseListing } from '../../common/records/listings'
import { answer, doing, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { changePrice, changeStatus, enterListing, refuseIfSigned, type ListingDraft } from '../listing/listing-work'
import { seesOwners } from '../listing/listing.view'
import { refuseSecondListing } from './duplicates'
import { changeOwners, sentOwners } from './owners'
import { refuseIncomplete, sentListing } from './sent-listing'

/** What was typed before the trade type changed is still in the form. */
const withoutSale = { sellPrice: 0, floorPrice: 0 }
const withoutRent = { rentType: '', rentPrice: 0, rentPriceUnit: '', tenancyTerm: '', newRoomName: '' } as const

function enter(call: Call): HouseListing {
  const sent = sentListing(call)
  refuseIncomplete(sent)
  // A missing or zero empId makes the caller the maintainer.
  const maintainerId = call.number('empId') || call.me.id
  if (!colleagues().some(({ id }) => id === maintainerId)) refuse('所选维护人不存在或已离职')
  const draft = {
    ...(sent as ListingDraft),
    ...(sent.tradeType === '出租' && withoutSale),
    ...(sent.tradeType === '出售' && withoutRent),
    // Those of a share code follow in a request of their own.
    panorama: [],
    inputType: call.text('inputType') || '手动录入',
    employeeUuid: maintainerId,
  }
  // The empty rent fields come first, so the draft's own values win. Id 0 excludes no existing
  // listing from the comparison.
  refuseSecondListing({ rentType: '', newRoomName: '', ...draft, id: 0 })
  return enterListing(
    draft,
    sentOwners(call).map(({ facts }) => facts),
    doing(call),
  )
}

function edit(call: Call): HouseListing {
  const listing = askedListing(call, 'id')
  // A listing without a maintainer, or one off the market, is open to colleagues.
  if (listing.employeeUuid && listing.employeeUuid !== call.me.id && listing.tradeStatus === '有效') refuse('你还没有权限编辑哦')
  const status = call.text('tradeStatus') ? call.oneOf('tradeStatus', listingStatuses, '房源状态不正确') : listing.tradeStatus
  // A copy: the listing itself must stay as it is until the checks below are through.
  const edited = { ...listing, ...sentListing(call) }
  const owners = sentOwners(call)
  refuseIncomplete(edited)
  refuseIfSigned(listing, status, call.me.id)
  // Only a listing that is to be on the market can be a duplicate, so closed ones may share a
  // room.
  if (status === '有效') refuseSecondListing(edited)

  // Must be worked out before the new fields are assigned, after which both rooms would be equal.
  const moved = edited.houseId !== listing.houseId
  const sawOwners = !moved && seesOwners(listing, call.me)
  const { sellPrice, floorPrice, rentPrice, rentPriceUnit } = edited
  // Comes before the assignment, while the listing still holds its old prices to compare with.
  changePrice(listing, { sellPrice, floorPrice, rentPrice, rentPriceUnit }, doing(call))
  Object.assign(listing, edited)
  // A direct assignment bypasses the table, so lookups by room would still find the listing in its
  // old one.
  if (moved) listings.forgetIndexes()
  changeOwners(listing, owners, sawOwners, doing(call))
  // A colleague's new status becomes a request here, and the listing keeps its old status until
  // the maintainer decides.
  changeStatus(listing, status, doing(call))
  return listing
}

answer({
  saveHouseResource(call) {
    const { id, propertyNo, checkReal, checkRealTime } = call.text('id') ? edit(call) : enter(call)
    return { id, propertyNo, checkReal, checkRealTime }
  },
})
