/** The query of every second-hand and rental list. "No limit" is 0 and 9999999, 0 and 0, or an empty text. */
export interface HouseSearchQuery {
  beLong: string
  /** Smallest room count of each chosen layout. */
  roomCout: (number | string)[]
  /** The chosen district; `areaList` holds its chosen sub-areas, -1 for all of them. */
  areaName: string
  areaList: (number | string)[]
  /** The sub-area that was chosen last. */
  citySecondAreaId: number | string
  secondAreaName: string
  searchTypeAgent: string
  tradeType: '出售' | '出租'
  tradeStatus: string
  searchText: string
  cityAreaId: number | string
  /** Whose listings: one of `ascriptions`. */
  ascription: number | ''
  minRentPrice: number | string
  maxRentPrice: number | string
  minSellPrice: number | string
  maxSellPrice: number | string
  minCountRoom: number | string
  maxCountRoom: number | string
  minHouseScore: number | string
  maxHouseScore: number | string
  minFloor: number | string
  maxFloor: number | string
  minSquare: number | string
  maxSquare: number | string
  startDate: string
  endDate: string
  direction: string
  houseAge: string | null
  deal: string | null
  /** Only the pop-up of all conditions sets it. */
  dealType?: string
  architecture: string | null
  decoration: string | null
  fullYearDesc: string
  onlyHouse: number
  withVR: number
  elevator: number
  usageType: string
  withKey: number
  withPhoto: number
  certificateStatus: string
  houseState: string
  countToilet: number | string
  index: number
  pageSize: number
  order: number | string
  cityId: number | string
  /** `choiceStates.choice`, or "0" for all others. */
  isHot: number | string
  /** Employee who entered the listing. */
  input: number | string
  maintainers: number | string
  landlordPhone: string
  propertyNo: string
  estateId: number | string
  level: string
  tags: (number | string)[]
  dicRidgepoleIds: (number | string)[]
  isCollection: number | string
}

export const houseSearch = (tradeType: HouseSearchQuery['tradeType']): HouseSearchQuery => ({
  beLong: '',
  roomCout: [],
  areaName: '',
  areaList: [],
  citySecondAreaId: '',
  secondAreaName: '',
  searchTypeAgent: '',
  tradeType,
  tradeStatus: '有效',
  searchText: '',
  cityAreaId: '',
  ascription: '',
  minRentPrice: 0,
  maxRentPrice: 9999999,
  minSellPrice: 0,
  maxSellPrice: 9999999,
  minCountRoom: '',
  maxCountRoom: '',
  minHouseScore: '',
  maxHouseScore: '',
  minFloor: '',
  maxFloor: '',
  minSquare: 0,
  maxSquare: 0,
  startDate: '',
  endDate: '',
  direction: '',
  houseAge: null,
  deal: null,
  architecture: null,
  decoration: null,
  fullYearDesc: '',
  onlyHouse: 0,
  withVR: 0,
  elevator: 0,
  usageType: '',
  withKey: 0,
  withPhoto: 0,
  certificateStatus: '',
  houseState: '',
  countToilet: '',
  index: 1,
  pageSize: 20,
  order: '',
  cityId: '',
  isHot: '',
  input: '',
  maintainers: '',
  landlordPhone: '',
  propertyNo: '',
  estateId: '',
  level: '',
  tags: [],
  dicRidgepoleIds: [],
  isCollection: '',
})
