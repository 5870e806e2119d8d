import { keyChecks } from '@/api/codes/keys'
import type { TradeType } from '@/api/codes/listings'
import type { HouseListRow } from '@/features/house-lists'
import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

export interface Owner {
  name: string | null
  phone: string | null
  describe?: string | null
}

/** What the maintenance forms fill in. Of a yes or no, 1 is yes and 0 or -1 no. */
type SaleFact =
  | 'sellVisitTime'
  | 'houseState'
  | 'onlyHouse'
  | 'fullYearDesc'
  | 'household'
  | 'mortgage'
  | 'propertyRight'
  | 'isOwner'
  | 'schoolArea'
  | 'certificateStatus'
  | 'paymentDemand'
  | 'sellReason'
  | 'purchaseLimit'
  | 'initialPrice'
  | 'guidancePrice'
  | 'originalReceipt'
  | 'entrustSource'
  | 'signAble'
  | 'maritalStatus'
  | 'expectedSellTime'
  | 'parkingPlace'
  | 'decorationYear'
  | 'freeSquare'
  | 'decorationCost'
  | 'deliveryTime'
type RentalFact = 'rentWay' | 'tenancyTerm' | 'rentVisitTime' | 'orientation' | 'elevator'
export type Furnishing =
  | 'bed'
  | 'wardrobe'
  | 'balcony'
  | 'airConditioning'
  | 'refrigerator'
  | 'heater'
  | 'washer'
  | 'broadband'
  | 'gas'
  | 'TV'
/** What comes from its building and estate. */
type EstateFact =
  | 'architecture'
  | 'architectureType'
  | 'architectureDate'
  | 'duration'
  | 'purpose'
  | 'mold'
  | 'waterType'
  | 'electricityType'
  | 'fuelGas'
  | 'fuelGasPrice'
  | 'hotWater'
  | 'hotWaterPrice'
  | 'reclaimedWater'
  | 'reclaimedWaterPrice'
  | 'carportPrice'
  | 'propertyPrice'

/** One listing, as its detail operations answer it. */
export interface HouseListing extends HouseListRow, Partial<Record<SaleFact | RentalFact | Furnishing | EstateFact, Value>> {
  /** The room, not the listing. */
  houseId: number
  estateId: number
  areaId: Value
  cityId: Value
  cityName: string | null
  plateName: string | null
  address: string | null
  roomNo: string | null
  /** What its room is called, where that isn't its number. */
  roomName: string | null
  houseNumber: Value
  longitude: Value
  latitude: Value
  emptyLookDistance: Value

  tradeType: TradeType | null
  tradeStatus: string | null
  canModifyStatus: boolean | null
  dealType: string | null
  sellPriceUnit: string | null
  floorPrice: Value
  coveredArea: Value
  title: string | null
  comment: string | null
  ownerComments: string | null
  /** How many of the fifteen facts that matter most are filled in. */
  importantComplete: Value
  /** Lists as JSON text; the papers are "*" for whoever may not see them. */
  panorama: string | null
  propertyCertificateUrl: string | null
  landlordIdCardUrl: string | null

  /** The deadline of the verification. */
  checkRealTime: string | null
  /** Until when it is a choice listing. */
  expirationTime: string | null
  isGrab: Value
  /** "false" while the user hasn't collected it. */
  isCollection: string | null
  /** Set when a team serves it; `processStatus` is then the step that the service has reached. */
  teamModelPlateId: Value
  /** The team that cares for its estate, whoever maintains it. */
  teamModelPlateName?: string | null
  processStatus: Value
  houseInspectionReportUrl: string | null
  /** Set once there is a pricing report. */
  houseChangeRatio: Value

  keyId: Value
  keyEmployee: Value
  checkKey: Value
  storefront: string | null

  landlordArray: Owner[] | null
  /** The maintainer. The open days know him as `employeeId`. */
  employeeUuid: Value
  employeeId: Value
  employeeAvatar: string | null
  headPortrait: string | null
  employeePhone: string | null
  employeeDept: string | null
  empTeamDeptName: string | null
  /** Who decides whether it becomes a choice listing. */
  shopKeeper: Value
  createBy: Value
  createByName: string | null
  createByDept: string | null
  createByAvatar: string | null
  createTime: string | null
}

/** An empty id is nobody's. */
export const isMe = (employeeId: Value): boolean => Boolean(employeeId) && String(employeeId) === String(store.employeeId)

export const isMine = ({ employeeUuid }: HouseListing): boolean => isMe(employeeUuid)
export const isValid = ({ tradeStatus }: HouseListing): boolean => tradeStatus === '有效'

/** Sold or let, by whomever: there is nothing more to offer. */
export const isGone = ({ tradeStatus }: HouseListing): boolean => /^[我他][租售]$/.test(tradeStatus ?? '')

export const ownersOf = ({ landlordArray }: HouseListing): Owner[] => (Array.isArray(landlordArray) ? landlordArray : [])

export const isKeyVerified = ({ checkKey }: Pick<HouseListing, 'checkKey'>): boolean => Number(checkKey) === keyChecks.done

/** The large map leaves room for the list of places under it. */
export const mapHeight = (): number => window.innerHeight - 350
