import { signSides } from '@/api/codes/contracts'
import { viewingTrades } from '@/api/codes/viewings'
import { pointIn, type Point } from '@/runtime/places/points'
import { joined, type Value } from '@/runtime/text/values'
import { slotNumbers, type TakeLookStatus } from '../state'

type TextField = 'estateName' | 'propertyNo' | 'tradeStatus' | 'sellPriceUnit' | 'rentPriceUnit'
type NumberField = 'houseId' | 'square' | 'sellPrice' | 'rentPrice' | 'longitude' | 'latitude'
type Slots<Field extends string, V> = { [Name in `${Field}${(typeof slotNumbers)[number]}`]?: V }

/** A viewing sheet. The fields of its listings carry the number of their slot: `estateName1` to `estateName5`. */
export interface TakeLook extends TakeLookStatus, Slots<TextField, string | null>, Slots<NumberField, Value> {
  takeLookId: number
  trade: number | null
  customerId?: number | null
  customerName: string | null
  customerPhone: string | null
  customerGender: string | null
  lookDate?: string | null
  startTime?: string | null
  endTime?: string | null
  remark?: string | null
  accompanyName?: string | null
  /** Its pictures. */
  phones: string[] | null
}

/** A listing of a viewing, with the price that counts for its trade. */
export interface ShownHouse {
  houseId: Value
  estateName?: string | null
  propertyNo?: string | null
  tradeStatus?: string | null
  square: Value
  price: Value
  priceUnit?: string | null
  point?: Point
}

export const isRental = ({ trade }: TakeLook) => trade === viewingTrades.rent

export const housesOf = (look: TakeLook): ShownHouse[] =>
  slotNumbers
    .filter((slot) => look[`houseId${slot}`])
    .map((slot) => ({
      houseId: look[`houseId${slot}`],
      estateName: look[`estateName${slot}`],
      propertyNo: look[`propertyNo${slot}`],
      tradeStatus: look[`tradeStatus${slot}`],
      square: look[`square${slot}`],
      price: look[isRental(look) ? (`rentPrice${slot}` as const) : (`sellPrice${slot}` as const)],
      priceUnit: look[isRental(look) ? (`rentPriceUnit${slot}` as const) : (`sellPriceUnit${slot}` as const)],
      point: pointIn({ longitude: look[`longitude${slot}`], latitude: look[`latitude${slot}`] }),
    }))

/** What is to be told of a listing that is not on offer as usual. */
export const offMarket = ({ tradeStatus }: ShownHouse) => (tradeStatus === '有效' ? '' : (tradeStatus ?? ''))

export const houseName = ({ estateName, propertyNo }: ShownHouse) => joined([estateName, propertyNo], '-')

/** What the form of a sale or a lease is opened with. */
export const signingData = (look: TakeLook, house: ShownHouse) => ({
  houseId: house.houseId,
  houseName: houseName(house),
  customerName: look.customerName,
  customerPhone: look.customerPhone,
  customerGender: look.customerGender,
  price: house.price,
  priceUnit: house.priceUnit,
  tradeType: isRental(look) ? '出租' : '出售',
  houseNum: house.propertyNo,
  squre: house.square,
  takeLookId: look.takeLookId,
  signType: signSides.customer,
})
