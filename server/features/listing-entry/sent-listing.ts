/*
 * Turns the fields of a form into a partial listing and checks that a listing has what its trade
 * type needs. Each field has a Read function that parses its value and may refuse it; sentFields
 * runs just the readers whose names are in the request, so a partial form yields a partial object.
 * sentListing adds the place derived from the room and takes content as comment.
 */
import { sentNumber } from '../../common/figures/fen'
import type { HouseListing } from '../../common/records/listings'
import { valuesOf } from '../../common/values/values'
import { refuse, type Call } from '../../core'
import { estates, rooms } from '../estates/estates'
import { sentPanorama } from './pictures'

type Read = (call: Call, name: string) => unknown

export const text: Read = (call, name) => call.text(name)

/** 0 when there is none. */
export const amount = (call: Call, name: string) => sentNumber(call.text(name), `${name}必须是不小于0的数字`)

const oneOf =
  (...values: string[]): Read =>
  (call, name) =>
    call.oneOf(name, values, `${name}的值不正确`)

function tags(call: Call): number[] {
  const ids = call.list('tags').map(Number)
  // The limit counts the ids as sent, before unknown ones are dropped, so six are refused even if
  // one of them is no house_tag.
  if (ids.length > 5) refuse('最多可选5个标签！')
  return ids.filter((id) => valuesOf('house_tag').some((tag) => tag.parameterValueId === id))
}

export type Readers = Partial<Record<keyof HouseListing, Read>>

/** Those of the fields that came with the request: what was not sent is not to be touched. */
export const sentFields = (call: Call, readers: Readers): Partial<HouseListing> =>
  Object.fromEntries(Object.entries(readers).flatMap(([name, read]) => (name in call.data ? [[name, read(call, name)]] : [])))

const entryFields: Readers = {
  tradeType: oneOf('出售', '出租', '租售'),
  rentType: oneOf('', '整租', '合租'),
  dealType: text,
  entrustSource: text,
  newRoomName: text,
  countRoom: amount,
  countHall: amount,
  countToilet: amount,
  countBalcony: amount,
  square: amount,
  internalSquare: amount,
  direction: text,
  sellPrice: amount,
  floorPrice: amount,
  rentPrice: amount,
  rentPriceUnit: oneOf('', '元/月', '元/季', '元/年'),
  tenancyTerm: text,
  title: text,
  tags,
  panorama: sentPanorama,
}

/** Where a listing lies follows from its room, whatever else was sent. */
function sentPlace(call: Call) {
  const { id, estateId, ridgeId, unitId, floorHeight } = rooms.get(call.number('houseId')) ?? refuse('请选择房号')
  return { houseId: id, estateId, ridgeId, unitId, floor: floorHeight, cityId: estates.the(estateId).cityId }
}

/** What an entry form says of a listing. */
export const sentListing = (call: Call): Partial<HouseListing> => ({
  ...sentFields(call, entryFields),
  ...('houseId' in call.data && sentPlace(call)),
  ...('content' in call.data && { comment: call.text('content') }),
})

/**
 * Stops at the first thing that is missing. A number of 0 counts as missing, as amount gives 0 for
 * a blank.
 */
export function refuseIncomplete(listing: Partial<HouseListing>): void {
  const { tradeType } = listing
  if (!tradeType) refuse('请选择委托类型')
  if (!listing.houseId) refuse('请选择房号')
  if (!listing.dealType) refuse('请选择交易权属')
  if (!listing.countRoom) refuse('房间数不能为0')
  if (!listing.square) refuse('请填写建筑面积')
  if (!listing.internalSquare) refuse('请填写使用面积')
  if (tradeType === '出租' && !listing.rentType) refuse('请选择出租类型')
  // A listing of type 租售 is neither of the two, so it passes through both price checks and needs a
  // rent, its unit and a sale price.
  if (tradeType !== '出售' && !(listing.rentPrice && listing.rentPriceUnit)) refuse('请填写租价')
  if (tradeType !== '出租' && !listing.sellPrice) refuse('请填写售价')
}
