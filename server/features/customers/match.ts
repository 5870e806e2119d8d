import type { CustomerForm } from '../../common/records/customers'

/** From the least to the most. */
export type Span = [number, number]

/** What a house is measured by. A listing has one size and one price, a project a span of them. */
export interface Traits {
  areaId: number
  square: Span
  /** 万元: of the whole house, or a month's rent. */
  price: Span
  bedRooms: number[]
}

export type Wishes = Pick<
  CustomerForm,
  'intentionCityAreaId' | 'intentionPriceMin' | 'intentionPriceMax' | 'intentionAreaMin' | 'intentionAreaMax' | 'customerBedRoomNu'
>

const weights = { district: 0.3, price: 0.3, size: 0.25, bedRooms: 0.15 }

/** 1 where the offer meets what is wished for, down to 0 where it misses by half. */
function closeness([least, most]: Span, from: string, to: string): number {
  const [low, high] = [Number(from), Number(to)]
  const missed = most < low ? 1 - most / low : least > high ? least / high - 1 : 0
  return Math.max(0, 1 - 2 * missed)
}

/** How well a house fits, from 0 to 1. What the customer left open, every house fulfils. */
export function matchOf(wishes: Wishes, house: Traits): number {
  const rooms = Number(wishes.customerBedRoomNu)
  const roomsOff = rooms ? Math.min(2, ...house.bedRooms.map((count) => Math.abs(count - rooms))) : 0
  const match =
    weights.district * Number(!wishes.intentionCityAreaId || wishes.intentionCityAreaId === house.areaId) +
    weights.price * closeness(house.price, wishes.intentionPriceMin, wishes.intentionPriceMax) +
    weights.size * closeness(house.square, wishes.intentionAreaMin, wishes.intentionAreaMax) +
    weights.bedRooms * (1 - roomsOff / 2)
  return Number(match.toFixed(4))
}
