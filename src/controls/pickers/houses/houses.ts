import { api } from '@/api'
import { isTaken, type TradeType } from '@/api/codes/listings'
import { layoutText } from '@/runtime/text/values'
import { store } from '@/store/fields'

/** A listing as the server lists it to be chosen; there is more in the record. */
export interface HouseChoice {
  id: number
  estateName: string | null
  propertyNo?: string | null
  tradeType?: TradeType | null
  tradeStatus?: string | null
  ridgepole?: string | null
  unitName?: string | null
  roomNumber?: string | null
  /** Which room of a shared flat it is. */
  roomName?: string | null
  employeeName?: string | null
  countRoom?: number | null
  countHall?: number | null
  countToilet?: number | null
  countBalcony?: number | null
  square?: number | null
  sellPrice?: number | null
  sellPriceUnit?: string | null
  rentPrice?: number | null
  rentPriceUnit?: string | null
}

/** Second-hand and rental listings of the user's city. */
export const findHouses = async (searchText: string, more: { haveVr?: 1 } = {}) =>
  (await api.getHouseForSelectNew({ cityId: store.userCityId, searchText, index: 1, pageSize: 20, ...more })).data

/** A rule for `check`: what was sold or let is no more to be had for anybody. */
export const stillToBeHad = ({ tradeStatus }: Pick<HouseChoice, 'tradeStatus'>, purpose: string): true | string =>
  !isTaken(tradeStatus) || `该房源的状态为“${tradeStatus}”，不能${purpose}`

/** "3栋-1单元-1202", as far as it is known. */
export const placeOf = ({ ridgepole, unitName, roomNumber, roomName }: HouseChoice) =>
  [ridgepole, unitName, roomNumber, roomName].filter(Boolean).join('-')

/** "3室2厅1卫", without what the house doesn't have. */
export const layoutOf = ({ countRoom, countHall, countToilet, countBalcony }: HouseChoice) =>
  layoutText(countRoom, countHall, countToilet, countBalcony)

/** "128㎡-268万元"; for sale and for rent at once has no one price, unless the sale is what counts. */
export function sizeAndPriceOf({ square, tradeType, sellPrice, sellPriceUnit, rentPrice, rentPriceUnit }: HouseChoice, sale = false) {
  const sold = tradeType === '出售' || (sale && tradeType === '租售')
  const price = sold ? [sellPrice, sellPriceUnit ?? '万元'] : tradeType === '出租' ? [rentPrice, rentPriceUnit] : []
  return [square && `${square}㎡`, price[0] && price.join('')].filter(Boolean).join('-')
}
