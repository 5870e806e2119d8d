import { careLayers } from '../../../src/api/codes/estates'
import { flags } from '../../../src/api/codes/flags'
import {
  agencies,
  choiceStates,
  grabStates,
  isTaken,
  historyKinds,
  serviceSteps,
  statusAnswers,
  verifications,
} from '../../../src/api/codes/listings'
import { employeeTypes } from '../../../src/api/codes/people'
import { notify } from '../../common/chat/chat'
import { hierarchyOf } from '../../common/departments/organisation'
import { employees, nameOf, type Employee } from '../../common/people/people'
import {
  forSale,
  isGone,
  landlords,
  landlordsOf,
  listings,
  listingsOfRoom,
  propertyNoOf,
  statusRequests,
  type HouseListing,
  type Landlord,
  type StatusRequest,
  type TradeStatus,
} from '../../common/records/listings'
import { voidContract } from '../../common/signing/contract-work'
import { signedFor } from '../../common/signing/contracts'
import { addDays, emit, own, passing, refuse, timeText, type Doing } from '../../core'
import { limits } from '../../limits'
import { caredFor } from '../estates/estates'
import { houseFollows, houseMedia, houseRecords, type HouseFollow } from './listing-records'

declare module '../../core/events' {
  interface Events {
    /** It was sold, let or deleted. Told once more with what follows, such as its deal report: `from` is how it stood before. */
    'listing.gone': Doing & { listing: HouseListing; from: TradeStatus }
    /** It was sold or let, and is to be had again. */
    'listing.offered': Doing & { listing: HouseListing }
    'listing.maintainer': Doing & { listing: HouseListing; from: number }
  }
}

export function record(houseId: number, kind: keyof typeof historyKinds, { by, now }: Doing, houseRecord: string): void {
  houseRecords.add({ houseId, type: historyKinds[kind], employeeId: by, createTime: timeText(now), houseRecord })
}

type Owner = Pick<Landlord, 'landlordName' | 'phone' | 'describe'>
type Required = 'cityId' | 'tradeType' | 'estateId' | 'ridgeId' | 'unitId' | 'floor' | 'houseId' | 'square' | 'countRoom'
export type ListingDraft = Pick<HouseListing, Required> & Partial<Omit<HouseListing, 'id'>>

/** Its owner has some days to confirm it. */
export const unverifiedFrom = (now: Date): Pick<HouseListing, 'checkReal' | 'checkRealTime'> => ({
  checkReal: verifications.awaited,
  checkRealTime: timeText(addDays(now, limits.verifyDays)),
})

/** Owners of whom the room's record knows none have it from those on record, who go with their last listing. */
function addOwners({ id, houseId }: HouseListing, owners: Owner[]): void {
  const onRecord = landlordsOf(houseId)
  const isKnown = ({ phone }: Owner) => onRecord.some((one) => one.phone === phone)
  const isOfferedBesides = listingsOfRoom(houseId).some((other) => other.id !== id && !isGone(other))
  if (owners.length && !owners.some(isKnown) && !isOfferedBesides) for (const former of onRecord) landlords.remove(former.id)
  for (const owner of owners) if (!isKnown(owner)) landlords.add({ ...owner, dictionariesHouseId: houseId, callNumber: 0 })
}

/** A new listing: numbered, not yet verified, its owners kept with the room. */
export function enterListing(draft: ListingDraft, owners: Owner[], doing: Doing): HouseListing {
  const createTime = timeText(doing.now)
  const listing = listings.add({
    propertyNo: '',
    propertyUuid: crypto.randomUUID(),
    rentType: '',
    tradeStatus: '有效',
    dealType: '商品房',
    entrustSource: '',
    inputType: '手动录入',
    newRoomName: '',
    countHall: 0,
    countToilet: 0,
    countBalcony: 0,
    internalSquare: 0,
    direction: '',
    decoration: '',
    sellPrice: 0,
    floorPrice: 0,
    rentPrice: 0,
    rentPriceUnit: '',
    tenancyTerm: '',
    employeeUuid: doing.by,
    title: '',
    comment: '',
    ownerComments: '',
    tags: [],
    level: '',
    coverUrl: '',
    vrDataUrl: '',
    panorama: [],
    propertyCertificateUrl: [],
    landlordIdCardUrl: [],
    ...draft,
    createBy: doing.by,
    createTime,
    ...unverifiedFrom(doing.now),
    isHot: choiceStates.ordinary,
    expirationTime: '',
    isGrab: grabStates.open,
    protectedUntil: '',
    unilateralStatus: agencies.open,
    processStatus: serviceSteps.inspection,
  })
  listing.propertyNo = propertyNoOf(listing.cityId, listing.id)
  addOwners(listing, owners)
  record(listing.id, 'entry', doing, `录入房源${listing.propertyNo}`)
  return listing
}

/** Whoever verifies a listing with its owner maintains it, and nobody can take it over for some days. */
export function verify(listing: HouseListing, doing: Doing): void {
  const from = listing.employeeUuid
  listing.checkReal = verifications.done
  listing.checkRealTime = timeText(doing.now)
  listing.employeeUuid = doing.by
  listing.isGrab = grabStates.protected
  listing.protectedUntil = timeText(addDays(doing.now, limits.protectionDays))
  record(listing.id, 'verification', doing, '通过业主验证码完成验真')
  tellFormerMaintainer(listing, from, doing)
}

/** Gives it a status, whoever looks after it. `why` begins the entry of its history. */
export function setStatus(listing: HouseListing, status: TradeStatus, doing: Doing, why = '将'): void {
  const from = listing.tradeStatus
  listing.tradeStatus = status
  if (from !== status) record(listing.id, 'status', doing, `${why}房源状态由“${from}”改为“${status}”`)
  if (isGone(listing)) emit('listing.gone', { ...doing, listing, from })
  else if (isTaken(from)) emit('listing.offered', { ...doing, listing })
}

/**
 * A signed contract holds its house until it is voided, or has become a deal report. Nobody can void a lease, but tenants back out:
 * then whoever looks after the flat offers it again.
 */
export function refuseIfSigned(listing: HouseListing, status: TradeStatus, by: number): void {
  const contract = status !== listing.tradeStatus && signedFor(listing.id)
  if (!contract || (contract.kind === 'lease' && status === '有效' && (listing.employeeUuid || contract.employeeId === by))) return
  refuse(`《${contract.docTitle}》已签署完毕，不能修改房源状态`)
}

/** The maintainer changes the status at once; anybody else asks him to, once. */
export function changeStatus(listing: HouseListing, status: TradeStatus, doing: Doing): void {
  const from = listing.tradeStatus
  if (status === from) return
  refuseIfSigned(listing, status, doing.by)
  if (listing.employeeUuid && listing.employeeUuid !== doing.by) {
    const isSame = (one: StatusRequest) => one.houseId === listing.id && one.employeeId === doing.by && one.statusNew === status
    if (statusRequests.find((one) => one.confirmStatus === statusAnswers.awaited && isSame(one))) return
    const time = timeText(doing.now)
    const waits = { houseId: listing.id, employeeId: doing.by, statusOld: from, statusNew: status, confirmStatus: statusAnswers.awaited }
    statusRequests.add({ ...waits, createTime: time, updataTime: time })
    return
  }
  setStatus(listing, status, doing)
  const left = signedFor(listing.id)
  if (left) voidContract(left, doing.now, doing.by)
}

/** Somebody decided that it is not to be offered for now. */
export function suspend(listing: HouseListing, why: string, doing: Doing): void {
  if (!isGone(listing)) setStatus(listing, '暂缓', doing, `${why}，`)
}

/** For what a listing has to be to be had for. */
export function refuseIfGone(listing: HouseListing, purpose: string): void {
  if (listing.hidden) refuse('该房源不存在或已被删除')
  if (isGone(listing)) refuse(`房源${listing.propertyNo}的状态为“${listing.tradeStatus}”，不能${purpose}`)
}

type Prices = Pick<HouseListing, 'sellPrice' | 'floorPrice' | 'rentPrice' | 'rentPriceUnit'>

export function changePrice(listing: HouseListing, prices: Partial<Prices>, doing: Doing): void {
  const before = { ...listing }
  Object.assign(listing, prices)
  const told = [
    listing.sellPrice !== before.sellPrice && `售价由${before.sellPrice}万元调整为${listing.sellPrice}万元`,
    (listing.rentPrice !== before.rentPrice || listing.rentPriceUnit !== before.rentPriceUnit) &&
      `租金由${before.rentPrice}${before.rentPriceUnit}调整为${listing.rentPrice}${listing.rentPriceUnit}`,
  ].filter(Boolean)
  if (!told.length) return
  record(listing.id, 'price', doing, told.join('，'))
}

/** The screen behind a message about it. */
export const detailOf = (listing: HouseListing) => `${forSale(listing) ? 'secondDetailNew' : 'rentHouse'}?id=${listing.id}`

function tellFormerMaintainer(listing: HouseListing, from: number, { by, now }: Doing): void {
  if (from === by || from === listing.employeeUuid) return
  const text = `房源${listing.propertyNo}现在由${nameOf(listing.employeeUuid)}维护，不再由您维护。`
  notify(from, { title: '房源维护', text, open: detailOf(listing) }, timeText(now))
}

export function changeMaintainer(
  listing: HouseListing,
  employeeId: number,
  doing: Doing,
  told = `将维护人变更为${nameOf(employeeId)}`,
): void {
  const from = listing.employeeUuid
  if (from === employeeId) return
  listing.employeeUuid = employeeId
  record(listing.id, 'maintainer', doing, told)
  emit('listing.maintainer', { ...doing, listing, from })
  tellFormerMaintainer(listing, from, doing)
  if (employeeId === doing.by) return
  const text = `${nameOf(doing.by)}将房源${listing.propertyNo}转给了您，请继续维护。`
  notify(employeeId, { title: '房源维护', text, open: detailOf(listing) }, timeText(doing.now))
}

const tookOver = '成为该房源的维护人'

export function refuseIfProtected(listing: HouseListing): void {
  if (listing.isGrab === grabStates.protected) refuse('该房源处于验真保护期，暂不可抢')
}

/** Whether somebody's team cares for the listing's estate. */
export const isInTeamCare = ({ estateId }: HouseListing, { employeeDept }: Employee): boolean =>
  caredFor(new Set(hierarchyOf(employeeDept).map(({ id }) => id)), careLayers.team).has(estateId)

export const maySignAgency = (listing: HouseListing, employee: Employee): boolean =>
  listing.employeeUuid === employee.id || employee.isManager === flags.yes || isInTeamCare(listing, employee)

/** The grounds on which a listing can be taken over, each with what speaks against it. */
const ways: Record<string, (listing: HouseListing, taker: Employee) => string | false> = {
  公盘: ({ employeeUuid }) => employeeUuid > 0 && '该房源已有维护人，不是公盘',
  自由经纪人: ({ employeeUuid }) => employees.get(employeeUuid)?.type !== employeeTypes.freeAgent && '该房源的维护人不是自由经纪人',
  组对盘: (listing, taker) => !isInTeamCare(listing, taker) && '该房源不在您所在团队的对盘范围内',
}

export function takeOver(listing: HouseListing, way: string, doing: Doing): void {
  if (listing.employeeUuid === doing.by) refuse('您已经是该房源的维护人')
  const against = (own(ways, way) ?? refuse('请选择成为维护人的方式'))(listing, employees.the(doing.by))
  if (against) refuse(against)
  const today = timeText(doing.now).slice(0, 10)
  const taken = houseRecords.where((one) => one.employeeId === doing.by && one.houseRecord === tookOver && one.createTime.startsWith(today))
  if (taken.length >= limits.takeOversPerDay) refuse('今天的抢公次数已经耗尽了')
  refuseIfProtected(listing)
  changeMaintainer(listing, doing.by, doing, tookOver)
}

/** Whoever agrees on a new price with the owner maintains the listing from then on. */
export function grabByBargain(listing: HouseListing, price: number, doing: Doing): void {
  changePrice(listing, { sellPrice: price, floorPrice: Math.min(listing.floorPrice, price) }, doing)
  changeMaintainer(listing, doing.by, doing, '通过议价抢盘成为维护人')
}

/** A follow-up on a listing, a shop or an office. */
export function followUp(houseId: number, content: string, doing: Doing): HouseFollow {
  return houseFollows.add({ houseId, employeeId: doing.by, followTime: timeText(doing.now), content, topTime: '' })
}

/** A picture or video; the first one of a listing is its cover. */
export function addMedia(listing: HouseListing, subCategoryCnName: string, photoUrl: string, doing: Doing, videoUrl = ''): void {
  const uploadTime = timeText(doing.now)
  houseMedia.add({ houseId: listing.id, subCategoryCnName, photoUrl, noWatermark: photoUrl, videoUrl, employeeId: doing.by, uploadTime })
  listing.coverUrl ||= photoUrl
  record(listing.id, 'survey', doing, `上传了${subCategoryCnName}`)
}

/** Of a shop or an office, too. */
export const unverified = ({ propertyNo }: Pick<HouseListing, 'propertyNo'>) => ({
  title: '房源已删除',
  text: `房源${propertyNo}未在规定时间内完成验真，已自动删除。`,
})

const holds: ((listing: HouseListing) => boolean)[] = []

/** Names something that an unverified listing stays for, whatever its deadline, as long as it is under way. */
export function staysFor(isUnderWay: (listing: HouseListing) => boolean): void {
  holds.push(isUnderWay)
}

const isOverdue = (listing: HouseListing, moment: string) =>
  !listing.hidden && !listing.checkReal && listing.checkRealTime < moment && !isGone(listing) && !holds.some((hold) => hold(listing))

/** Time runs out: for listings that nobody verified, for choice listings and for protection. */
passing('day', (now) => {
  const moment = timeText(now)
  for (const listing of listings.all()) {
    if (isOverdue(listing, moment)) {
      listing.hidden = true
      notify(listing.employeeUuid || listing.createBy, unverified(listing), moment)
      emit('listing.gone', { by: 0, now, listing, from: listing.tradeStatus })
    }
    if (listing.isHot === choiceStates.choice && listing.expirationTime < moment) listing.isHot = choiceStates.ordinary
    if (listing.isGrab === grabStates.protected && listing.protectedUntil < moment) listing.isGrab = grabStates.open
  }
})
