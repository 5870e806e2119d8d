import { ascriptions } from '../../../src/api/codes/listings'
import { monthlyRent } from '../../common/records/listings'
import { answer, newest, own, pageOf, type Call } from '../../core'
import { offices, shops, type CommercialListing } from './commercial'
import { officeNames, officeRow, shopNames, shopRow } from './commercial.view'

/** In yuan: the rent of a month where rentals are asked for or nothing else is offered, else the sale price. */
const priceOf = (listing: CommercialListing, asked: string) =>
  asked === '出租' || listing.tradeType === '出租' ? monthlyRent(listing) : listing.sellPrice * 10_000

type Order = (one: CommercialListing, other: CommercialListing, tradeType: string) => number
const orders: Record<string, Order> = {
  priceHighFloor: (one, other, asked) => priceOf(other, asked) - priceOf(one, asked),
  priceFloorHigh: (one, other, asked) => priceOf(one, asked) - priceOf(other, asked),
  squareMaxMin: (one, other) => other.square - one.square,
}

/** The listings of the city that a query finds, by their number or by any name of their place. */
function found<T extends CommercialListing>(all: T[], namesOf: (listing: T) => Record<string, string>, call: Call): T[] {
  const words = (call.text('searchName') || call.text('myHouseSearchText')).toUpperCase()
  const [areaId, tradeType, tradeStatus] = [call.number('areaId'), call.text('tradeType'), call.text('tradeStatus')]
  const order = own(orders, call.text('order'))
  return all
    .filter((one) => !one.hidden && one.cityId === call.cityId && (!areaId || one.areaId === areaId))
    .filter((one) => !tradeType || one.tradeType === tradeType || one.tradeType === '租售')
    .filter((one) => !tradeStatus || one.tradeStatus === tradeStatus)
    .filter((one) => !words || [one.propertyNo, ...Object.values(namesOf(one))].some((name) => name.toUpperCase().includes(words)))
    .sort((one, other) => order?.(one, other, tradeType) || newest('enterDate')(one, other))
}

const isMine = (call: Call) => (one: CommercialListing) =>
  (call.number('ascription') === ascriptions.entered ? one.createBy : one.maintainUuid) === call.me.id

answer({
  getAllShopResource: (call) => pageOf(found(shops.all(), shopNames, call), call.data, shopRow),
  getAllBuildingResource: (call) => pageOf(found(offices.all(), officeNames, call), call.data, officeRow),
  getAllShopResourceNew: (call) => pageOf(found(shops.where(isMine(call)), shopNames, call), call.data, shopRow),
  getAllBuildingResourceNew: (call) => pageOf(found(offices.where(isMine(call)), officeNames, call), call.data, officeRow),
})
