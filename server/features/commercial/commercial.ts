import type { Code } from '../../../src/api/codes/code'
import type { verifications } from '../../../src/api/codes/listings'
import { measure, table, type Row } from '../../core'

/** A business street of the small dictionary that shops stand on. */
export interface BusinessStreet extends Row {
  name: string
  cityId: number
  areaId: number
}

export interface ShopPlace extends Row {
  /** Its street. */
  businessId: number
  shopName: string
  businessEstateName: string
}

/** A node of the office dictionary: building → tower → unit → room. */
export interface OfficePlace extends Row {
  level: 'building' | 'ridgepole' | 'unit' | 'room'
  parentId: number
  name: string
  cityId: number
  areaId: number
  /** Of a room. */
  floorHeight?: number
}

export const tradeTypes = ['出售', '出租', '租售'] as const
export const tradeStatuses = ['有效', '暂缓', '他租', '他售', '我租', '我售', '已租', '已售'] as const

/** What a shop and an office offered for sale or rent have in common. Prices of a sale in 万元. */
export interface CommercialListing extends Row {
  propertyNo: string
  cityId: number
  areaId: number
  /** An office can be entered without one. */
  tradeType: (typeof tradeTypes)[number] | ''
  tradeStatus: (typeof tradeStatuses)[number]
  square: number
  internalSquare: number
  sellPrice: number
  floorPrice: number
  sellPriceUnit: string
  rentPrice: number
  rentPriceUnit: '' | '元/月' | '元/季' | '元/年'
  proprietor: string
  proprietorPhone: string
  proprietorDescribe: string
  entrustSource: string
  /** The maintainer; 0 for a public listing. */
  maintainUuid: number
  createBy: number
  enterDate: string
  /** Until it is verified, `checkRealTime` is the moment by which that has to happen. */
  checkReal: Code<typeof verifications>
  checkRealTime: string
  /** The phone that a code to verify it went to. */
  codeSentTo?: string
  coverUrl: string
  employeeTitle: string
  employeeComment: string
  finish: string
  signAble: string
  propertyName: string
  propertyFee: string
  waterPrice: string
  electricPrice: string
  hidden?: boolean
}

export interface Shop extends CommercialListing {
  businessId: number
  /** The dictionary's shop; 0 when it has a name of its own. */
  businessShopId: number
  newShopName: string
  businessEstateName: string
  ridgepole: string
  floor: string
  morphology: string
  industry: string[]
  subsidiaryFacilities: string[]
  stateBusiness: string
  stateShop: string
  shopDescribe: string
}

export interface Office extends CommercialListing {
  officeBuildingId: number
  officeRidgepoleId: number
  officeUnitId: number
  officeRoomId: number
  subway: string
  carport: string
  carportPrice: string
  firstOffice: string
  apartment: string[]
  buildingDescribe: string
}

/** Photos hang on the dictionary's shop or room, and outlast a listing of it. */
interface PlacePhoto extends Row {
  placeId: number
  url: string
}

/** Somebody took over a public shop or office. */
interface Grab extends Row {
  listingId: number
  employeeId: number
  time: string
}

export const businessStreets = table<BusinessStreet>('businessStreets', { from: 70_001 })
export const shopPlaces = table<ShopPlace>('shopPlaces', { from: 70_501 })
export const officePlaces = table<OfficePlace>('officePlaces', { from: 71_001 })
export const shops = table<Shop>('shops', { from: 72_001 })
export const offices = table<Office>('offices', { from: 75_001 })
export const placePhotos = table<PlacePhoto>('placePhotos', { from: 7_200_001 })
export const grabs = table<Grab>('commercialGrabs', { from: 7_300_001 })

export const photosOf = placePhotos.by((photo) => photo.placeId)

export const isShop = (listing: Shop | Office): listing is Shop => 'businessId' in listing

/** The dictionary's shop or room that a listing is for; 0 for a shop with a name of its own. */
export const placeIdOf = (listing: Shop | Office) => (isShop(listing) ? listing.businessShopId : listing.officeRoomId)

export const allCommercial = (): (Shop | Office)[] => [...shops.all(), ...offices.all()]

/** The listing that a shop or room of the dictionary has. */
export const listingAt = (placeId: number) =>
  placeId ? allCommercial().find((one) => !one.hidden && placeIdOf(one) === placeId) : undefined

export const propertyNoOf = (kind: 'shop' | 'office', id: number) => `${kind === 'shop' ? 'SP' : 'XZ'}${String(id).padStart(7, '0')}`

measure('shopIn', { of: shops, at: (one) => one.enterDate, who: (one) => one.createBy })
measure('officeIn', { of: offices, at: (one) => one.enterDate, who: (one) => one.createBy })
