import { keyStates } from '@/api/codes/keys'
import { choiceStates, verifications, type TradeType } from '@/api/codes/listings'
import { joined } from '@/runtime/text/values'

/** One listing, as every list of listings answers it. */
export interface HouseListRow {
  id: number
  propertyUuid: string
  propertyNo: string | null
  tradeType: TradeType | null
  tradeStatus?: string | null
  /** The room in the building dictionary. */
  DHouseId?: number
  estateName: string | null
  areaName: string | null
  ridgepole: string | null
  unitName: string | null
  roomNumber: string | null
  /** Which room of a shared flat it is. */
  roomName?: string | null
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
  tags: { tagId?: number; tagName: string }[] | null
  level: string | null
  isHot: number | null
  unilateralStatus: number | null
  checkReal: number | null
  keyStatus: number | '' | null
  /** The maintainer; nobody for a public listing. */
  employeeName: string | null
  createdTime: string | null
  /** Of its maintenance, 0 to 100. */
  score?: number | null
}

type Place = Pick<HouseListRow, 'ridgepole' | 'unitName' | 'roomNumber' | 'roomName'>

/** "3-1-1202" of 3栋, 1单元, 1202; "3-1-1202-主卧" of a shared flat. */
export const placeOf = ({ ridgepole, unitName, roomNumber, roomName }: Place): string =>
  `${ridgepole ? ridgepole.replace(/号楼$|.$/, '') : '*'}-${unitName ? unitName.slice(0, -2) : '*'}-${joined([roomNumber ?? '', roomName], '-')}`

/** A store has it, or somebody who borrowed it there. */
export const hasKey = ({ keyStatus }: Pick<HouseListRow, 'keyStatus'>): boolean =>
  Number(keyStatus) === keyStates.inStore || Number(keyStatus) === keyStates.lent

export const isChoice = ({ isHot }: { isHot?: number | null }): boolean => Number(isHot) === choiceStates.choice
export const isVerified = ({ checkReal }: Pick<HouseListRow, 'checkReal'>): boolean => Number(checkReal) === verifications.done
