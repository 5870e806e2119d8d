/** A listing as the server lists it to be chosen; there is more in the record. */
export interface HouseChoice {
  id: number
  estateName: string
  propertyNo?: string
  tradeType?: '出售' | '出租' | '租售'
  tradeStatus?: string
  ridgepole?: string
  unitName?: string
  roomNumber?: string
  employeeName?: string
  countRoom?: number
  countHall?: number
  countToilet?: number
  countBalcony?: number
  square?: number
  sellPrice?: number
  sellPriceUnit?: string
  rentPrice?: number
  rentPriceUnit?: string
}

/** "3栋-1单元-1202", as far as it is known. */
export const placeOf = ({ ridgepole, unitName, roomNumber }: HouseChoice) => [ridgepole, unitName, roomNumber].filter(Boolean).join('-')

/** "3室2厅1卫", without what the house doesn't have. */
export function layoutOf({ countRoom, countHall, countToilet, countBalcony }: HouseChoice) {
  const parts = [[countRoom, '室'], [countHall, '厅'], [countToilet, '卫'], [countBalcony, '阳']]
  return parts.filter(([count]) => count).map((part) => part.join('')).join('')
}

/** "128m²-268万元"; for sale and for rent at once has no one price. */
export function sizeAndPriceOf({ square, tradeType, sellPrice, sellPriceUnit, rentPrice, rentPriceUnit }: HouseChoice) {
  const price = tradeType === '出售' ? [sellPrice, sellPriceUnit] : tradeType === '出租' ? [rentPrice, rentPriceUnit] : []
  return [square && `${square}m²`, price[0] && price.join('')].filter(Boolean).join('-')
}
