/*
 * Builds what is handed on when a listing is shared: a card for a chat, a card for a mini program,
 * or plain text. The functions read the listing, and the mini program card also takes the user's
 * ids from the store; none of them sends anything. `rental` tells which detail screen the card is
 * made for, which is not the same as the listing's own `tradeType`.
 */
import type { MiniProgramCard } from '@/runtime/phone/share'
import { layoutText, withUnit } from '@/runtime/text/values'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import type { HouseListing } from '../listing'

/** All that a chat learns of a listing: nothing of its owners or papers. */
const cardFields = [
  'sellPrice',
  'id',
  'square',
  'dealType',
  'areaId',
  'houseId',
  'estateId',
  'tradeType',
  'coverUrl',
  'propertyNo',
  'areaName',
  'estateName',
  'houseNumber',
  'coveredArea',
  'sellPriceUnit',
  'rentPrice',
  'rentPriceUnit',
  'cityName',
] as const

/** What goes into a chat. The card of the rental detail leads back to that screen. */
export function chatCard(listing: HouseListing, rental: boolean) {
  // An empty text gets the default picture too, hence `||`. The result is set after the copied
  // fields below, so that it wins over theirs.
  const coverUrl = listing.coverUrl || settings.noHousePicture
  const houseInfo = { ...Object.fromEntries(cardFields.map((name) => [name, listing[name] ?? undefined])), coverUrl }
  return rental
    ? { coverUrl: '', desc: '', houseInfo: { ...houseInfo, tradeType: '出租', path: 'rentHouse' } }
    : { coverUrl, desc: '', houseInfo }
}

export function miniProgramCard(listing: HouseListing, rental: boolean, picture?: string | null): MiniProgramCard {
  const { id, countRoom, countHall, countToilet, square } = listing
  const name = listing.estateName ?? ''
  // Either sign is enough: a listing whose `tradeType` is 出租 gets the rental page even when
  // `rental` is false.
  const [page, tradeType] = rental || listing.tradeType === '出租' ? ['rent/rentDetails', '出租'] : ['second/secondDetail', '出售']
  return {
    title: rental ? name : `${name} ${layoutText(countRoom, countHall, countToilet)}${square ? `(${square}㎡)` : ''}`,
    path: `mainPackage/${page}?id=${id}&tradeType=${tradeType}&empId=${rental ? store.id : store.employeeId}`,
    picture: picture || settings.noHousePicture,
  }
}

/** Three lines, to be pasted anywhere. */
export function shortText(listing: HouseListing): string {
  const { estateName, tradeType, sellPrice, rentPrice, rentPriceUnit, countRoom, countHall, countToilet, square, propertyNo } = listing
  // A price of 0 is passed on as "", like a missing one. The space in the unit parts the price
  // from the layout.
  const price = tradeType === '出租' ? withUnit(rentPrice || '', `${rentPriceUnit ?? ''} `) : withUnit(sellPrice || '', '万 ')
  return [
    estateName ?? '',
    `${price}${countRoom ?? 0}室${countHall ?? 0}厅${countToilet ?? 0}卫 ${withUnit(square, '㎡')}`,
    `Domvio[${propertyNo ?? ''}]`,
  ].join('\n')
}
