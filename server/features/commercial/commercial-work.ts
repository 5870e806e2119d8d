import { verifications } from '../../../src/api/codes/listings'
import { notify } from '../../common/chat/chat'
import { checkCode, sendCode } from '../../common/outside/messages'
import { colleagues } from '../../common/people/people'
import { addDays, dayText, passing, refuse, timeText, type Doing } from '../../core'
import { limits } from '../../limits'
import { unverified } from '../listing/listing-work'
import {
  allCommercial,
  grabs,
  isShop,
  listingAt,
  offices,
  photosOf,
  placeIdOf,
  placePhotos,
  propertyNoOf,
  shopPlaces,
  shops,
  type CommercialListing,
  type Office,
  type Shop,
} from './commercial'

type Area = 'cityId' | 'areaId' | 'square' | 'internalSquare'
type Trade = 'tradeType' | 'tradeStatus' | 'entrustSource' | 'sellPrice' | 'floorPrice' | 'rentPrice' | 'rentPriceUnit'
type Owner = 'proprietor' | 'proprietorPhone' | 'proprietorDescribe'

/** What the entry forms decide. Everything else of a listing is the server's, whatever a request carries. */
export type Entry = Pick<CommercialListing, Area | Trade | Owner>
export type ShopEntry = Entry & Pick<Shop, 'businessId' | 'businessShopId' | 'newShopName' | 'businessEstateName' | 'ridgepole' | 'floor'>
export type OfficeEntry = Entry & Pick<Office, 'officeBuildingId' | 'officeRidgepoleId' | 'officeUnitId' | 'officeRoomId'>

const coverAt = (placeId: number) => photosOf(placeId)[0]?.url ?? ''

const newListing = (placeId: number, { by, now }: Doing) => ({
  propertyNo: '',
  sellPriceUnit: '万元',
  maintainUuid: by,
  createBy: by,
  enterDate: timeText(now),
  checkReal: verifications.awaited,
  checkRealTime: timeText(addDays(now, limits.verifyDays)),
  coverUrl: coverAt(placeId),
  employeeTitle: '',
  employeeComment: '',
  finish: '',
  signAble: '',
  propertyName: '',
  propertyFee: '',
  waterPrice: '',
  electricPrice: '',
})

function admit({ proprietorPhone }: Entry, placeId: number, edited?: Shop | Office): void {
  const moves = !edited || placeIdOf(edited) !== placeId
  if (moves && listingAt(placeId)) refuse('该位置已有房源，请勿重复录入')
  if (colleagues().some((one) => one.phoneNumber === proprietorPhone)) refuse('业主电话不能是员工的电话，请更换业主电话')
}

export function enterShop(entry: ShopEntry, doing: Doing): Shop {
  admit(entry, entry.businessShopId)
  const tags = { morphology: '', industry: [], subsidiaryFacilities: [], stateBusiness: '', stateShop: '', shopDescribe: '' }
  const shop = shops.add({ ...newListing(entry.businessShopId, doing), ...tags, ...entry })
  shop.propertyNo = propertyNoOf('shop', shop.id)
  return inDictionary(shop)
}

/** A shop that was typed is one of the dictionary from now on: its photos hang there. */
function inDictionary(shop: Shop): Shop {
  if (shop.businessShopId) return shop
  const { businessId, newShopName: shopName, businessEstateName } = shop
  return Object.assign(shop, { businessShopId: shopPlaces.add({ businessId, shopName, businessEstateName }).id, newShopName: '' })
}

export function enterOffice(entry: OfficeEntry, doing: Doing): Office {
  admit(entry, entry.officeRoomId)
  const tags = { subway: '', carport: '', carportPrice: '', firstOffice: '', apartment: [], buildingDescribe: '' }
  const office = offices.add({ ...newListing(entry.officeRoomId, doing), ...tags, ...entry })
  office.propertyNo = propertyNoOf('office', office.id)
  return office
}

/** A listing that moves to another place leaves its photos behind. */
export function edit<T extends Shop | Office>(listing: T, entry: Entry & Partial<T>): T {
  const placeId = placeIdOf({ ...listing, ...entry })
  admit(entry, placeId, listing)
  if (placeId !== placeIdOf(listing)) listing.coverUrl = coverAt(placeId)
  const edited = Object.assign(listing, entry)
  if (isShop(edited)) inDictionary(edited)
  return edited
}

/** Shops and offices count together. */
export const mayGrab = ({ by, now }: Doing): boolean =>
  grabs.where(({ employeeId, time }) => employeeId === by && time.startsWith(dayText(now))).length < limits.takeOversPerDay

export function grab(listing: CommercialListing, doing: Doing): void {
  if (listing.maintainUuid) refuse('该房源已有维护人')
  if (!mayGrab(doing)) refuse(`每天只能抢${limits.takeOversPerDay}个房源，今天的次数已经用完了`)
  listing.maintainUuid = doing.by
  grabs.add({ listingId: listing.id, employeeId: doing.by, time: timeText(doing.now) })
}

export function sendOwnerCode(listing: CommercialListing, phoneNumber: string, now: Date): void {
  if (phoneNumber !== listing.proprietorPhone) refuse('该电话不是业主的电话')
  sendCode(phoneNumber, `确认委托房源${listing.propertyNo}`, timeText(now))
  listing.codeSentTo = phoneNumber
}

export function verify(listing: CommercialListing, phoneNumber: string, code: string, now: Date): void {
  if (phoneNumber !== listing.proprietorPhone || phoneNumber !== listing.codeSentTo) refuse('请先获取验证码')
  checkCode(code)
  Object.assign(listing, { checkReal: verifications.done, checkRealTime: timeText(now), codeSentTo: '' })
}

const isBetween = (text: string, least: number, most: number) => [...text].length >= least && [...text].length <= most

export function review(listing: CommercialListing, employeeTitle: string, employeeComment: string): void {
  if (!isBetween(employeeTitle, 20, 35)) refuse('房源标题需要20~35字')
  if (!isBetween(employeeComment, 20, 150)) refuse('房源评价需要20~150字')
  Object.assign(listing, { employeeTitle, employeeComment })
}

export function addPhoto(listing: Shop | Office, url: string): void {
  placePhotos.add({ placeId: placeIdOf(listing), url })
  listing.coverUrl ||= url
}

passing('day', (now) => {
  for (const listing of allCommercial()) {
    if (listing.hidden || listing.checkReal || listing.checkRealTime >= timeText(now)) continue
    listing.hidden = true
    notify(listing.maintainUuid || listing.createBy, unverified(listing), timeText(now))
  }
})
