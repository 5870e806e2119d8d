import type { Code } from '../../../src/api/codes/code'
import { agencies, choiceStates, grabStates, isTaken, statusAnswers, verifications, type TradeType } from '../../../src/api/codes/listings'
import { secondCity } from '../../../src/api/codes/places'
import { table, type Row } from '../../core'

export type { TradeType }
export const listingStatuses = ['有效', '暂缓', '他租', '他售', '我租', '我售'] as const
export type TradeStatus = (typeof listingStatuses)[number]
/** A fact of a listing: 1 yes, -1 no, missing while nobody filled it in. */
type Fact = 1 | -1

/** What the two maintenance forms fill in. */
export interface ListingFacts {
  sellVisitTime?: string
  rentVisitTime?: string
  houseState?: string
  onlyHouse?: Fact
  /** Years since the purchase that count for taxes: 2, 5 or -1 for less. */
  fullYearDesc?: 2 | 5 | -1
  household?: string
  mortgage?: string
  propertyRight?: Fact
  isOwner?: Fact
  schoolArea?: string
  certificateStatus?: string
  paymentDemand?: string
  sellReason?: string
  purchaseLimit?: Fact
  initialPrice?: number
  guidancePrice?: number
  originalReceipt?: Fact
  signAble?: Fact
  maritalStatus?: string
  expectedSellTime?: string
  parkingPlace?: Fact
  decorationYear?: string
  freeSquare?: number
  decorationCost?: number
  deliveryTime?: string
  bed?: Fact
  wardrobe?: Fact
  balcony?: Fact
  airConditioning?: Fact
  refrigerator?: Fact
  heater?: Fact
  washer?: Fact
  broadband?: Fact
  gas?: Fact
  TV?: Fact
}

/** A second-hand house for sale, for rent or both. Where it lies follows from its room. */
export interface HouseListing extends Row, ListingFacts {
  /** The number that users see. */
  propertyNo: string
  propertyUuid: string
  cityId: number
  tradeType: TradeType
  rentType: '' | '整租' | '合租'
  tradeStatus: TradeStatus
  /** Ownership of the house: a value of the list `biulding_deal`. */
  dealType: string
  entrustSource: string
  inputType: string
  estateId: number
  ridgeId: number
  unitId: number
  floor: number
  /** The room in the dictionary, not the listing. */
  houseId: number
  newRoomName: string
  countRoom: number
  countHall: number
  countToilet: number
  countBalcony: number
  square: number
  internalSquare: number
  direction: string
  decoration: string
  /** Prices of a sale in 万元; 0 when the house is only let. */
  sellPrice: number
  floorPrice: number
  /** 0 when the house is only sold. */
  rentPrice: number
  rentPriceUnit: '' | '元/月' | '元/季' | '元/年'
  tenancyTerm: string
  /** The maintainer; 0 for a public listing. */
  employeeUuid: number
  createBy: number
  createTime: string
  title: string
  comment: string
  ownerComments: string
  /** `parameterValueId`s of the list `house_tag`, at most five. */
  tags: number[]
  level: '' | 'A级' | 'B级' | 'C级'
  coverUrl: string
  vrDataUrl: string
  panorama: { front: string }[]
  /** Pictures of the 产调证明; the 不动产证 are in `listingCertificates`. */
  propertyCertificateUrl: string[]
  landlordIdCardUrl: string[]
  /** Until it is verified, `checkRealTime` is the day by which that has to happen. */
  checkReal: Code<typeof verifications>
  checkRealTime: string
  /** A choice listing is one until `expirationTime`. */
  isHot: Code<typeof choiceStates>
  expirationTime: string
  /** Protected until `protectedUntil`. */
  isGrab: Code<typeof grabStates>
  protectedUntil: string
  unilateralStatus: Code<typeof agencies>
  /** One of `serviceSteps`. */
  processStatus: number
  /** Set once the house has been inspected. */
  houseInspectionReportUrl?: string
  /** Set once there is a pricing report: by how many percent it moves the price. */
  houseChangeRatio?: number
  /** Gone from every list, but still counted. */
  hidden?: boolean
}

/** An owner belongs to the room, not to a listing of it. */
export interface Landlord extends Row {
  /** The contract or deal report by which he sold it, or bought it. */
  soldBy?: number
  boughtBy?: number
  dictionariesHouseId: number
  landlordName: string
  phone: string
  describe: string
  callNumber: number
}

export interface Favourite extends Row {
  employeeId: number
  houseId: number
  time: string
}

/** Who stands on the house side: of a public listing, whoever entered it. */
export const houseSideOf = ({ employeeUuid, createBy }: HouseListing) => employeeUuid || createBy

/** Somebody other than the maintainer wants another status. */
export interface StatusRequest extends Row {
  houseId: number
  employeeId: number
  statusOld: TradeStatus
  statusNew: TradeStatus
  confirmStatus: Code<typeof statusAnswers>
  createTime: string
  updataTime: string
}

export const listings = table<HouseListing>('listings', { from: 50_001 })
export const landlords = table<Landlord>('landlords', { from: 30_001 })
export const favourites = table<Favourite>('favourites', { from: 400_001 })
export const statusRequests = table<StatusRequest>('statusRequests', { from: 410_001 })

export const listingsOfRoom = listings.by((one) => one.houseId)
export const listingsOfEstate = listings.by((one) => one.estateId)
/** Those who own it by now. */
export const landlordsOf = landlords.by((one) => (one.soldBy ? undefined : one.dictionariesHouseId))

/** Sold or let by whomever, or deleted: nobody else gets it. */
export const isGone = ({ tradeStatus, hidden }: HouseListing) => Boolean(hidden) || isTaken(tradeStatus)

/** What became of it, as messages tell it: "房源CD0050042已转为“他售”". */
export const tellGone = ({ propertyNo, tradeStatus, hidden }: HouseListing) =>
  `房源${propertyNo}${hidden ? '已删除' : `已转为“${tradeStatus}”`}`

export const forSale = (listing: HouseListing) => listing.tradeType !== '出租'
export const forRent = (listing: HouseListing) => listing.tradeType !== '出售'

/** Two rooms of one shared flat, which are let to different people. */
export const areSeparateRooms = (one: Pick<HouseListing, 'rentType' | 'newRoomName'>, other: HouseListing): boolean =>
  one.rentType === '合租' && other.rentType === '合租' && (!one.newRoomName || one.newRoomName !== other.newRoomName)

/** Yuan for a square metre; 0 for a house that is not for sale. */
export const unitPrice = ({ sellPrice, square }: Pick<HouseListing, 'sellPrice' | 'square'>) =>
  sellPrice && square ? Math.round((sellPrice * 10_000) / square) : 0

const months = { '': 1, '元/月': 1, '元/季': 3, '元/年': 12 }

/** The rent in yuan for a month, whatever it is asked for by. */
export const monthlyRent = ({ rentPrice, rentPriceUnit }: Pick<HouseListing, 'rentPrice' | 'rentPriceUnit'>) =>
  rentPrice / months[rentPriceUnit]

export const isFavourite = (employeeId: number, houseId: number) =>
  favourites.find((one) => one.employeeId === employeeId && one.houseId === houseId)

export const propertyNoOf = (cityId: number, id: number) => `${cityId === secondCity ? 'XC' : 'CD'}${String(id).padStart(7, '0')}`
