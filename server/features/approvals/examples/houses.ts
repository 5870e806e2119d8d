/*
 * Builds sample requests about house listings, each pairing the labelled texts shown to a reviewer
 * with the data the request carries. Each entry gets its listing from someListing, directly or
 * through falseListing, so the request concerns the applicant's own city where possible.
 * falseListing is exported with the report type as a parameter, while the table here uses only
 * type 1.
 */
import { choiceStates } from '../../../../src/api/codes/listings'
import { drawn, fact, type Examples, type Given } from '../../../common/approvals/examples'
import { nameOf } from '../../../common/people/people'
import { listings, type HouseListing } from '../../../common/records/listings'
import { here } from '../../../core/pictures'
import { followsOf, mediaOf } from '../../listing/listing-records'
import { nameOfListing } from '../../listing/listing.view'
import type { FalseListing } from '../applications-houses'

/**
 * Picks at random among listings on offer in the applicant's city that pass the test. If none
 * passes, the first listing of the table is returned, and that one need not meet any of the
 * conditions.
 */
function someListing({ applicant, random }: Given, test: (one: HouseListing) => boolean = () => true): HouseListing {
  const open = listings.where((one) => one.tradeStatus === '有效' && one.cityId === applicant.cityId && !one.hidden && test(one))
  return open.length ? random.pick(open) : listings.all()[0]!
}

const keys = (rows: readonly { id: number }[]) => rows.slice(0, 2).map(({ id }) => id)

/** By the number of its type: what it is called, why it is reported, and which items of the listing. */
const reports = {
  1: ['价格不实', '挂牌价与业主报价不符', () => ['价格不实']],
  2: ['图片不实', '照片不是这套房源的', ({ id }) => keys(mediaOf(id))],
  8: ['跟进不实', '业主称从未接到过电话', ({ id }) => keys(followsOf(id))],
  4: ['描述不实', '标题和描述与实际不符', ({ id }) => [`${id}-title`, `${id}-comment`]],
} satisfies Record<number, [string, string, (listing: HouseListing) => (string | number)[]]>

export function falseListing(given: Given, type: keyof typeof reports) {
  const [typeName, reason, itemsOf] = reports[type]
  // The listing must have something to report under this type, a maintainer whose name is known,
  // and a comment.
  const one = someListing(given, (listing) => itemsOf(listing).length > 0 && Boolean(nameOf(listing.employeeUuid) && listing.comment))
  const about: FalseListing = {
    houseId: one.id,
    typeName,
    amount: 50,
    reportedId: one.employeeUuid,
    reason,
    images: [drawn(given, 'paper', '聊天记录')],
  }
  // The report type is packed as listing, items and type number: listing 12 under type 4 gives
  // "12:12-title,12-comment:4".
  return fact({ 举报类型: `${one.id}:${itemsOf(one).join()}:${type}`, 举报原因: reason, 房源: nameOfListing(one), 处罚金额: '50元' }, about)
}

export const houseExamples: Examples = {
  精选好房审批(given) {
    const one = someListing(given, ({ isHot }) => isHot === choiceStates.inReview)
    return fact({ 房源: nameOfListing(one), 交易类型: one.tradeType, 面积: `${one.square}㎡` }, { houseId: one.id })
  },
  虚假房源信息处罚: (given) => falseListing(given, 1),
  openHouse带看审批(given) {
    const description = '采光好，客户意向较强'
    return fact(
      { 房源: nameOfListing(someListing(given)), 带看组数: '3组', 带看评价: description },
      { description, pictures: [drawn(given, 'room'), drawn(given, 'room')] },
    )
  },
  openHouse空看审批: (given) =>
    fact(
      { 房源: nameOfListing(someListing(given)), 金额: '20元', 发起人: given.applicant.name },
      { pictures: [drawn(given, 'room'), drawn(given, 'room')], videos: [`${here}/films/room.mp4`] },
    ),
}
