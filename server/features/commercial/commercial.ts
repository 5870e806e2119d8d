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

/** What a shop and an office offered for sale or rent have in common. Prices of a sale in 万元. */
interface CommercialListing extends Row {
  propertyNo: string
  cityId: number
  areaId: number
  tradeType: '出售' | '出租' | '租售'
  tradeStatus: '有效' | '暂缓' | '他租' | '他售' | '我租' | '我售' | '已租' | '已售'
  square: number
  internalSquare: number
  sellPrice: number
  floorPrice: number
  sellPriceUnit: string
  rentPrice: number
  rentPriceUnit: string
  proprietor: string
  proprietorPhone: string
  proprietorDescribe: string
  entrustSource: string
  /** The maintainer; 0 for a public listing. */
  maintainUuid: number
  createBy: number
  enterDate: string
  checkReal: 0 | 1
  checkRealTime: string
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
  /** The dictionary's shop, or a name of its own. */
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

export const businessStreets = table<BusinessStreet>('businessStreets', { from: 70_001 })
export const shopPlaces = table<ShopPlace>('shopPlaces', { from: 70_501 })
export const officePlaces = table<OfficePlace>('officePlaces', { from: 71_001 })
export const shops = table<Shop>('shops', { from: 72_001 })
export const offices = table<Office>('offices', { from: 75_001 })

measure('shopIn', { of: shops, at: (one) => one.enterDate, who: (one) => one.createBy })
measure('officeIn', { of: offices, at: (one) => one.enterDate, who: (one) => one.createBy })
