import { isForRent, isForSale } from '@/api/codes/listings'
import { grouped, type Value } from '@/runtime/text/values'

type Text = string | null

/** What a row and the detail both tell. */
interface Offer {
  id: number
  propertyNo: Text
  areaName: Text
  tradeType: Text
  tradeStatus: Text
  square: Value
  floor?: Value
  finish: Text
  /** In 万元. */
  sellPrice: Value
  rentPrice: Value
  rentPriceUnit: Text
  enterDate: Text
  checkReal: Value
  /** Set when the agency holds a key. */
  checkRealKey: Value
  /** Empty for a public listing. */
  maintainName: Text
  shopName?: Text
  buildingName?: Text
}

export interface CommercialListRow extends Offer {
  coverUrl: Text
  /** The unit of the sale price. */
  sellProceUnit?: Text
  businessName?: Text
  estateName?: Text
  ridgepoleName?: Text
  unitName?: Text
  roomName?: Text
}

export interface Owner {
  name: Text
  phone: Text
}

/** What the maintainer says of a listing. */
export type Review = Record<'employeeTitle' | 'employeeComment', Text>

interface CommercialFollowUp {
  id: number
  followTime: Text
  employeeName: Text
  deptName: Text
  content: Text
}

export interface CommercialListingDetail extends Offer {
  /** The dictionary's shop, which the photos hang on; empty for a shop with a typed name. */
  shopId?: Value
  /** The office room, which the photos hang on. */
  roomId?: Value
  officeBuildingId?: Value
  ridgepole: Value
  /** The moment by which an unverified listing has to be verified. */
  checkRealTime: Text
  unitPrice: Value
  rentUnitPrice: Value
  entrustSource: Text
  enterName: Text
  maintainUuid: Value
  maintainPhone: Text
  proprietor: Text
  proprietorPhone: Text
  employeeTitle: Text
  employeeComment: Text
  followUp: CommercialFollowUp[] | null
  signAble: Text
  propertyName: Text
  propertyFee: Value
  waterPrice: Value
  electricPrice: Value
  /** The description of both kinds. */
  buildingDescribe: Text
  morphology?: Text
  stateBusiness?: Text
  stateShop?: Text
  industry?: Text
  subsidiaryFacilities?: Text
  subway?: Text
  firstOffice?: Text
  apartment?: Text
  carportPrice?: Value
}

interface Price {
  label: string
  /** "" while nobody knows it. */
  text: string
  unit: string
}

/** What is asked for a listing: of a 租售 one, both prices. */
export const pricesOf = ({ tradeType, sellPrice, rentPrice, rentPriceUnit }: Offer): Price[] => [
  ...(isForSale(tradeType) ? [{ label: '售价', text: grouped(sellPrice), unit: '万元' }] : []),
  ...(isForRent(tradeType) ? [{ label: '租价', text: grouped(rentPrice), unit: rentPriceUnit ?? '' }] : []),
]
