import type { TradeType } from '@/api/codes/listings'

/** One listing, as every list of listings answers it. */
export interface HouseListRow {
  id: number
  propertyUuid: string
  propertyNo: string | null
  tradeType: TradeType | null
  /** The room in the building dictionary. */
  DHouseId?: number
  estateName: string | null
  areaName: string | null
  ridgepole: string | null
  unitName: string | null
  roomNumber: string | null
  floor: number | null
  totalFloor: number | null
  countRoom: number | null
  countHall: number | null
  countToilet: number | null
  countBalcony: number | null
  square: number | null
  decoration: string | null
  direction: string | null
  /** 万元 */
  sellPrice: number | null
  /** 元 for a square metre */
  unitPrice: number | null
  rentPrice: number | null
  rentPriceUnit: string | null
  coverUrl: string | null
  vrDataUrl: string | null
  tags: { tagName: string }[] | null
  level: string | null
  /** 2: choice listing */
  isHot: number | null
  /** 2: under sole agency */
  unilateralStatus: number | null
  /** 1: verified with the owner */
  checkReal: number | null
  /** 1 at the store, 2 lent */
  keyStatus: number | '' | null
  /** The maintainer; nobody for a public listing. */
  employeeName: string | null
  createdTime: string | null
  /** Of its maintenance, 0 to 100. */
  score?: number | null
}

type Place = Pick<HouseListRow, 'ridgepole' | 'unitName' | 'roomNumber'>

/** "3-1-1202" of 3栋, 1单元, 1202. */
export const placeOf = ({ ridgepole, unitName, roomNumber }: Place): string =>
  `${ridgepole ? ridgepole.replace(/号楼$|.$/, '') : '*'}-${unitName ? unitName.slice(0, -2) : '*'}-${roomNumber ?? ''}`

export const hasKey = ({ keyStatus }: Pick<HouseListRow, 'keyStatus'>): boolean => Number(keyStatus) === 1 || Number(keyStatus) === 2
