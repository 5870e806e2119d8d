/*
 * Takes reports that something about a listing is false. The form first gets the city's report
 * types, then the items of the chosen type, each under a key. Chosen keys come back twice: to show
 * the picture or text behind them, and in the report itself, which checks them against a newly
 * built list of items. A report that passes is filed as an application with the chosen reviewer.
 */
import { reportedParts } from '../../../src/api/codes/listings'
import { file } from '../../common/approvals/applications'
import { processes, stepsFor } from '../../common/approvals/processes'
import { fileUrl } from '../../common/files/files'
import { forRent, forSale, listings, type HouseListing } from '../../common/records/listings'
import { answer, page, refuse, table, type Call, type Row } from '../../core'
import { limits } from '../../limits'
import { askedListing } from '../listing/listing-detail'
import { followsOf, houseFollows, houseMedia, mediaOf } from '../listing/listing-records'
import { falseReport, punishmentOf } from '../listing/listing-service'
import { listingRow, placeOf } from '../listing/listing.view'

/** What can be false about a listing, as a city words it. */
interface ReportType extends Row {
  cityId: number
  type: number
  label: string
}

export const reportTypes = table<ReportType>('reportTypes', { from: 3_149_001 })

/** `filed` is its key, which holds neither ":" nor ","; `score` is its picture or text. */
interface Item {
  filed: string
  filedType?: string
  score?: string
}

/**
 * The text fields that can be reported. shownOf looks names up here too, so a key can't read
 * another field of the listing.
 */
const texts = ['title', 'comment', 'ownerComments'] as const
/**
 * Leaves out false, which is how a sale goes without a rent and a rental without a price. The
 * wording itself serves as the key.
 */
const named = (...names: (string | false)[]) => names.flatMap((filed) => (filed ? [{ filed }] : []))

/** The types that name parts of the listing. */
const itemsOf: Record<number, ((listing: HouseListing) => Item[]) | undefined> = {
  [reportedParts.pictures]: ({ id }) =>
    mediaOf(id)
      .filter((one) => !one.videoUrl)
      .map((one) => ({ filed: String(one.id), filedType: one.subCategoryCnName, score: one.photoUrl })),
  // The key joins listing and field, as in "57-title"; shownOf splits it at the hyphen. Empty
  // texts are not offered.
  [reportedParts.texts]: (listing) =>
    texts.filter((name) => listing[name]).map((name) => ({ filed: `${listing.id}-${name}`, score: listing[name] })),
  // These keys contain the values. If the price goes from 120 to 99 after the form was filled, "售价
  // 120万元" no longer matches and the report is refused.
  [reportedParts.facts]: (one) =>
    named(
      `面积 ${one.square}㎡`,
      `户型 ${one.countRoom}室${one.countHall}厅${one.countToilet}卫`,
      `楼层 ${one.floor}层`,
      forSale(one) && `售价 ${one.sellPrice}万元`,
      forRent(one) && `租价 ${one.rentPrice}${one.rentPriceUnit}`,
    ),
  [reportedParts.tags]: (listing) => named(...listingRow(listing).tags.map(({ tagName }) => tagName)),
  [reportedParts.followUps]: ({ id }) => followsOf(id).map((one) => ({ filed: String(one.id), score: one.content })),
}

/** The picture or text behind a key. */
function shownOf(type: number, key: string): string | undefined {
  if (type === reportedParts.pictures) return houseMedia.get(key)?.photoUrl
  if (type === reportedParts.followUps) return houseFollows.get(key)?.content
  const [houseId, field] = key.split('-')
  const name = texts.find((one) => one === field)
  return name && listings.get(houseId)?.[name]
}

/** What was false about it has been paid for, and it is not offered again yet. */
const isPunished = (listing: HouseListing) => listing.tradeStatus !== '有效' && punishmentOf(listing) !== undefined

const typesOf = (call: Call) => reportTypes.where(({ cityId }) => cityId === call.cityId)

function chosenReviewer(call: Call): number {
  // The reviewer may be the approver of the first step or anyone in its employeeList; later steps
  // don't count.
  const id = call.number('firstApprovalId')
  const [first] = stepsFor(
    processes.find(({ type }) => type === falseReport)!,
    call.me,
  )
  return [first!, ...first!.employeeList].some(({ approveEmployeeId }) => approveEmployeeId === id) ? id : refuse('请选择审批人')
}

answer({
  getReportedItems(call) {
    const type = call.number('type')
    // Type 0 or none asks for the city's types. A type without an entry in itemsOf gives an empty
    // list, and then no listing is looked up either.
    const rows = type ? (itemsOf[type]?.(askedListing(call)) ?? []) : typesOf(call).map((one) => ({ filed: one.label, type: one.type }))
    return page<Item>(rows, call.data)
  },

  // Keys with no picture or text behind them, such as those of facts and tags, drop out.
  getReportedGroup: (call) =>
    call
      .list('group')
      .map((key) => ({ items: shownOf(call.number('type'), key) }))
      .filter(({ items }) => items),

  /** `type` is "listing:items:number", `reason` "explanation:file ids". */
  reportFalseHouseResourceApply(call) {
    // "57:57-title,57-comment:4" means listing 57, two of its texts and type 4. This is why a key
    // can hold neither a colon nor a comma.
    const [houseId, group = '', number] = call.need('type', '请选择举报类型').split(':')
    const [explanation = '', evidence = ''] = call.text('reason').split(':')
    const listing = listings.get(houseId)
    if (!listing || listing.hidden) refuse('该房源不存在或已被删除')
    if (isPunished(listing)) refuse('该房源已因举报属实受到处罚，重新挂牌后才能再次举报')
    const { type, label } = typesOf(call).find((one) => one.type === Number(number)) ?? refuse('请选择举报类型')
    const items = itemsOf[type]?.(listing)
    // An empty group splits into one empty key, which matches nothing, so a type with items needs
    // at least one chosen. For types without items the group is ignored.
    if (items && !group.split(',').every((key) => items.some(({ filed }) => filed === key))) refuse('请选择举报项')
    if (!explanation.trim()) refuse('请填写举报说明')

    const amount = limits.falseListingPenalty
    const showData = {
      举报类型: call.text('type'),
      举报原因: call.text('reason'),
      房源: `${placeOf(listing).estateName} ${listing.propertyNo}`,
      处罚金额: `${amount}元`,
    }
    // File ids that give no address are left out, so a report without evidence can still be filed.
    const images = evidence.split(',').map(fileUrl).filter(Boolean)
    // The maintainer and the amount are kept as they are at filing, whatever becomes of the
    // listing before the decision.
    const about = { houseId: listing.id, typeName: label, reason: explanation, images, reportedId: listing.employeeUuid, amount }
    // The reviewer is checked last, while the arguments are put together, so a wrong one still
    // prevents filing.
    file(falseReport, call.me, { about, showData, reviewers: [chosenReviewer(call)] }, call.now)
  },
})
