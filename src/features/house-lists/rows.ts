/** One listing, as every list of listings answers it. */
export interface HouseListRow {
  id: number
  propertyUuid: string
  propertyNo: string
  /** The room in the building dictionary. */
  DHouseId?: number
  estateName: string
  areaName: string
  ridgepole: string
  unitName: string
  roomNumber: string
  floor: number
  totalFloor: number
  countRoom: number
  countHall: number
  countToilet: number
  countBalcony: number
  square: number
  decoration: string
  direction: string
  /** 万元 */
  sellPrice: number
  /** 元 for a square metre */
  unitPrice: number
  rentPrice: number
  rentPriceUnit: string
  coverUrl: string
  vrDataUrl: string
  tags: { tagName: string }[] | null
  level: string
  /** 2: choice listing */
  isHot: number
  /** 2: under sole agency */
  unilateralStatus: number
  /** 1: verified with the owner */
  checkReal: number
  /** 1 at the store, 2 lent */
  keyStatus: number | ''
  /** The maintainer; nobody for a public listing. */
  employeeName: string
  createdTime: string
}

type Place = Pick<HouseListRow, 'ridgepole' | 'unitName' | 'roomNumber'>

/** "3-1-1202" of 3栋, 1单元, 1202. */
export const placeOf = ({ ridgepole, unitName, roomNumber }: Place): string =>
  `${ridgepole ? ridgepole.slice(0, -1) : '*'}-${unitName ? unitName.slice(0, -2) : '*'}-${roomNumber ?? ''}`

export const hasKey = ({ keyStatus }: Pick<HouseListRow, 'keyStatus'>): boolean => Number(keyStatus) === 1 || Number(keyStatus) === 2
