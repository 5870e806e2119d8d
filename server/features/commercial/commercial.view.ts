/*
 * Turns shop and office records into the plain objects that lists, edit forms and detail pages
 * receive. One base of common fields is spread into both the list row and the form entry, and a
 * detail merges form, row, extra fields and tags on top of each other. Where two of these parts
 * hold the same key, the later spread wins, so the order inside the two detail functions matters.
 * Ids of places are resolved to names on each call, and an id that finds nothing gives an empty
 * string.
 */
import { keyStates } from '../../../src/api/codes/keys'
import { areas, cities } from '../../common/departments/organisation'
import { nameOf } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { keyOf } from '../../common/records/keys'
import { monthlyRent, unitPrice } from '../../common/records/listings'
import { followsOf } from '../listing/listing-records'
import { followRow } from '../listing/listing-records.view'
import { businessStreets, officePlaces, shopPlaces, type CommercialListing, type Office, type Shop } from './commercial'

/** What lists, forms and the detail all tell. A 0 that stands for "none" travels as empty. */
const offer = (listing: CommercialListing) => ({
  id: listing.id,
  propertyNo: listing.propertyNo,
  cityId: listing.cityId,
  areaId: listing.areaId,
  tradeType: listing.tradeType,
  tradeStatus: listing.tradeStatus,
  square: listing.square,
  sellPrice: listing.sellPrice || null,
  sellPriceUnit: listing.sellPriceUnit,
  rentPrice: listing.rentPrice || null,
  rentPriceUnit: listing.rentPriceUnit,
  maintainUuid: listing.maintainUuid || null,
})

/**
 * The key mark is 1 while a key record exists whose status is not `returned`. It is null both when
 * there is no key record and when the key has been returned.
 */
function row(listing: CommercialListing) {
  const key = keyOf(listing.id)
  return {
    ...offer(listing),
    /** The key form reads the unit under this name. */
    sellProceUnit: listing.sellPriceUnit,
    areaName: areas.get(listing.areaId)?.areaName ?? '',
    coverUrl: listing.coverUrl,
    finish: listing.finish,
    enterDate: listing.enterDate,
    checkReal: listing.checkReal,
    checkRealKey: key && key.status !== keyStates.returned ? 1 : null,
    maintainName: nameOf(listing.maintainUuid),
  }
}

const entry = (listing: CommercialListing) => ({
  ...offer(listing),
  cityName: cities.get(listing.cityId)?.cityName ?? '',
  internalSquare: listing.internalSquare,
  floorPrice: listing.floorPrice || null,
  proprietor: listing.proprietor,
  proprietorPhone: listing.proprietorPhone,
  proprietorDescribe: listing.proprietorDescribe,
  entrustSource: listing.entrustSource,
})

/**
 * A rent of 3650 yuan a month for 100 square metres makes 43800 a year, 120 a day and so a
 * `rentUnitPrice` of 1.2. `Number` turns the text from `toFixed` back into a number, so that a
 * rent rounded to 0 becomes null.
 */
const detail = (listing: CommercialListing) => ({
  checkRealTime: listing.checkRealTime,
  unitPrice: unitPrice(listing) || null,
  /** Yuan for a square metre and a day. */
  rentUnitPrice: Number(((monthlyRent(listing) * 12) / 365 / listing.square).toFixed(2)) || null,
  enterName: nameOf(listing.createBy),
  maintainPhone: agentOf(listing.maintainUuid).employeePhone,
  employeeTitle: listing.employeeTitle,
  employeeComment: listing.employeeComment,
  followUp: followsOf(listing.id).map(followRow),
})

/**
 * A name from the shop directory goes before the one typed by hand. `newShopName` shows when
 * `businessShopId` finds no entry there.
 */
export const shopNames = (shop: Shop) => ({
  businessName: businessStreets.get(shop.businessId)?.name ?? '',
  estateName: shop.businessEstateName,
  shopName: shopPlaces.get(shop.businessShopId)?.shopName ?? shop.newShopName,
})

/**
 * Buildings, ridgepoles, units and rooms lie in one table, so one lookup serves all four ids.
 */
const placeName = (id: number) => officePlaces.get(id)?.name ?? ''

export const officeNames = (office: Office) => ({
  buildingName: placeName(office.officeBuildingId),
  ridgepoleName: placeName(office.officeRidgepoleId),
  unitName: placeName(office.officeUnitId),
  roomName: placeName(office.officeRoomId),
})

/**
 * The floor belongs to the room in the directory, not to the listing itself. It is null when the
 * room is not found.
 */
const floorOf = (office: Office) => officePlaces.get(office.officeRoomId)?.floorHeight ?? null

export const shopRow = (shop: Shop) => ({ ...row(shop), ...shopNames(shop) })
export const officeRow = (office: Office) => ({ ...row(office), ...officeNames(office), floor: floorOf(office) })

/**
 * `newShopName` leaves here with the resolved name, so the form shows a text for a shop picked
 * from the directory as well as for a typed one. A `businessShopId` of 0 travels as null.
 */
export function shopForm(shop: Shop) {
  const { businessId, businessShopId, businessEstateName, ridgepole, floor, morphology } = shop
  const { businessName, shopName } = shopNames(shop)
  const place = { businessId, businessName, businessShopId: businessShopId || null, newShopName: shopName, businessEstateName }
  return { ...entry(shop), ...place, ridgepole, floor, morphology }
}

export function officeForm(office: Office) {
  const { officeBuildingId, officeRidgepoleId, officeUnitId, officeRoomId } = office
  const place = { officeBuildingId, officeRidgepoleId, officeUnitId, officeRoomId, floorHeight: floorOf(office) }
  return { ...entry(office), ...place, ...officeNames(office) }
}

/**
 * `as const` keeps the literal names, from which `tagsOf` derives the exact type of what it picks.
 */
const sharedTags = ['finish', 'signAble', 'propertyName', 'propertyFee', 'waterPrice', 'electricPrice'] as const
export const shopTags = [
  ...sharedTags,
  'subsidiaryFacilities',
  'industry',
  'morphology',
  'stateBusiness',
  'stateShop',
  'shopDescribe',
] as const
export const officeTags = [...sharedTags, 'apartment', 'subway', 'carport', 'carportPrice', 'firstOffice', 'buildingDescribe'] as const

/**
 * Copies the named fields and leaves their values as they are, arrays included. The cast brings
 * back the key names that `Object.fromEntries` loses.
 */
export const tagsOf = <T, Name extends keyof T>(listing: T, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, listing[name]])) as Pick<T, Name>

/**
 * The joins must stay below `tagsOf`, which copies `industry` and `subsidiaryFacilities` as
 * arrays; placed above it, they would be overwritten. A list of two industries, a and b, travels
 * as "a,b".
 */
export const shopDetail = (shop: Shop) => ({
  ...shopForm(shop),
  ...shopRow(shop),
  ...detail(shop),
  ...tagsOf(shop, shopTags),
  shopId: shop.businessShopId || null,
  industry: shop.industry.join(','),
  subsidiaryFacilities: shop.subsidiaryFacilities.join(','),
  buildingDescribe: shop.shopDescribe,
})

/**
 * `apartment` is joined after `tagsOf` for the same reason as the lists of a shop. The name of the
 * ridgepole travels twice, as `ridgepoleName` and as `ridgepole`, and the floor as `floorHeight`
 * and `floor`.
 */
export const officeDetail = (office: Office) => ({
  ...officeForm(office),
  ...officeRow(office),
  ...detail(office),
  ...tagsOf(office, officeTags),
  roomId: office.officeRoomId,
  ridgepole: placeName(office.officeRidgepoleId),
  apartment: office.apartment.join(','),
})
