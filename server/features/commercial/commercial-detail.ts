/*
 * Answers what the detail pages of shops and offices ask for: the listing, its photos, follow-ups,
 * the owner's data, the review and the tags. The details and a new follow-up need a listing that
 * isn't hidden. Owner data, verification, review and tags go through `maintained` as well, which
 * refuses anyone but the maintainer. Where one operation serves both kinds, the `type` in the call
 * chooses the table.
 */
import { commercialTypes } from '../../../src/api/codes/commercial'
import { keepFile } from '../../common/files/files'
import { answer, answerPath, doing, refuse, type Call } from '../../core'
import { houseFollows, pinFollow, type HouseFollow } from '../listing/listing-records'
import { followUp } from '../listing/listing-work'
import { askedByType, askedOffice, askedShop, maintained } from './asked'
import { isShop, offices, photosOf, placeIdOf, shops, type CommercialListing, type Office, type Shop } from './commercial'
import { addPhoto, review, sendOwnerCode, verify } from './commercial-work'
import { officeDetail, officeTags, shopDetail, shopTags, tagsOf } from './commercial.view'

/**
 * Looks the listing up first, so a missing one is reported as missing and not as a lack of rights.
 */
const ownListing = (call: Call) => maintained(askedByType(call), call)

const ownerOf = ({ proprietor, proprietorPhone }: CommercialListing) => ({ name: proprietor, phone: proprietorPhone })

/** A follow-up of a shop or an office that the caller maintains. */
function askedFollow(call: Call): HouseFollow {
  const follow = houseFollows.get(call.number('id'))
  // A follow-up names its listing by id alone, so shops are tried first and then offices. This
  // counts on the two tables not sharing ids. A follow-up of any other listing finds neither and
  // is refused.
  const listing = shops.get(follow?.houseId) ?? offices.get(follow?.houseId)
  if (!follow || follow.hidden || !listing) refuse('该跟进记录不存在')
  maintained(listing, call)
  return follow
}

answer({
  getShopDetailsById: (call) => shopDetail(askedShop(call)),
  getBuildingDetailsById: (call) => officeDetail(askedOffice(call)),

  getImgByShopId: (call) => photosOf(call.number('shopId')).map(({ id, url }) => ({ id, fileUrl: url })),
  getOfficeBuildingImg: (call) => photosOf(call.number('id')).map(({ id, url }) => ({ id, photoUrl: url })),

  // `void` keeps the result of `followUp` out of the reply.
  writeToFollow: (call) => void followUp(askedByType(call).id, call.need('content', '跟进内容不能为空'), doing(call)),
  topFollow: (call) => pinFollow(askedFollow(call), call.moment),
  // The follow-up is only marked as hidden; its row stays, and `askedFollow` refuses it from then
  // on.
  removeFollow: (call) => void (askedFollow(call).hidden = true),

  getProprietor: (call) => ownerOf(maintained(askedShop(call), call)),
  getBuildingProprietor: (call) => ownerOf(maintained(askedOffice(call), call)),
  sendCheckShop: (call) => sendOwnerCode(ownListing(call), call.secret('phoneNumber'), call.now),
  checkShopByCode: (call) => verify(ownListing(call), call.secret('phoneNumber'), call.secret('verificationCode'), call.now),

  writingRoomReviewEcho(call) {
    const { id, employeeTitle, employeeComment } = ownListing(call)
    return { id, type: call.number('type'), employeeTitle, employeeComment }
  },
  writingRoomReview: (call) => review(ownListing(call), call.text('employeeTitle'), call.text('employeeComment')),

  stickUpForShopEcho(call) {
    const listing = ownListing(call)
    // The form is filled from the same tag lists that `stickUpForShop` saves by, so the two must
    // stay in step.
    return isShop(listing)
      ? { id: listing.id, type: commercialTypes.shop, ...tagsOf(listing, shopTags) }
      : { id: listing.id, type: commercialTypes.office, officeBuildingId: listing.officeBuildingId, ...tagsOf(listing, officeTags) }
  },
  stickUpForShop(call) {
    const listing = ownListing(call)
    const tags = isShop(listing) ? tagsOf(listing, shopTags) : tagsOf(listing, officeTags)
    // The saved value decides how the new one is read: an array as a list, anything else as text.
    // As the names come from the listing's tags and not from the request, other fields can't be
    // changed this way.
    for (const [name, saved] of Object.entries(tags))
      Object.assign(listing, { [name]: Array.isArray(saved) ? call.list(name) : call.text(name) })
  },
})

function takePhoto(listing: Shop | Office, placeId: number, call: Call) {
  // A place id of 0 is refused by itself, as it would otherwise match a listing that has 0 too.
  // The check comes before `keepFile`, so a refused upload stores nothing.
  if (!placeId || placeId !== placeIdOf(listing)) refuse('请关联楼盘字典后再来吧！')
  const file = keepFile(call)
  addPhoto(listing, file.url)
  return file
}

answer({ uploadShopFile: (call) => takePhoto(askedShop(call), call.number('shopId'), call) })
// Here `buildingId` names the listing and `id` the place, while for a shop `id` names the listing
// and `shopId` the place.
answerPath('POST /second/office/uploadOfficeBuildingImg', (call) => takePhoto(askedOffice(call, 'buildingId'), call.number('id'), call))
