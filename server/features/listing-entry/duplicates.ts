/*
 * Decides when a room already has a listing that stands in the way of another. Saving calls
 * refuseSecondListing, which stops the request, while the three answers let the form ask
 * beforehand. All of them look through othersOn, so hidden listings and the listing being edited
 * never count.
 */
import { areSeparateRooms, forRent, forSale, listingsOfRoom, type HouseListing } from '../../common/records/listings'
import { answer, newest, refuse, type Call } from '../../core'
import { listingRow } from '../listing/listing.view'

const isOpen = (listing: HouseListing) => listing.tradeStatus === '有效'
const isShared = (listing: Pick<HouseListing, 'rentType'>) => listing.rentType === '合租'

/**
 * A new listing passes 0 as its own id.
 */
const othersOn = (roomId: number, ownId: number) => listingsOfRoom(roomId).filter((one) => !one.hidden && one.id !== ownId)

type Offer = Pick<HouseListing, 'id' | 'houseId' | 'tradeType' | 'rentType' | 'newRoomName'>

/** A room is on the market once for sale and once for rent; of a shared flat, each of its rooms is. */
export function refuseSecondListing(offer: Offer): void {
  // A trade type that is neither 出售 nor 出租 has to pass both tests. A rental next to a sale is no
  // conflict, and neither are two rentals that areSeparateRooms tells apart.
  const first = othersOn(offer.houseId, offer.id)
    .filter(isOpen)
    .find(
      (other) =>
        (offer.tradeType !== '出租' && forSale(other)) || (offer.tradeType !== '出售' && forRent(other) && !areSeparateRooms(offer, other)),
    )
  if (first) refuse(`该房间已有有效房源${first.propertyNo}，不能重复录入`)
}

const askedOthers = (call: Call) => othersOn(Number(call.need('dictionariesHouseId', '请选择房号')), call.number('houseId'))

answer({
  getRepeatHouse(call) {
    const first = askedOthers(call).find((one) => isOpen(one) && forSale(one))
    return first && listingRow(first)
  },

  houseRentGetRepeatHouse(call) {
    const rentals = askedOthers(call).filter((one) => isOpen(one) && forRent(one))
    // The flag is true if the room can still be let: with one 合租 listing there, a request for 合租
    // gets true and one for 整租 gets false.
    return {
      list: rentals.map((one) => ({ ...listingRow(one), rentWay: one.rentType })),
      flag: !rentals.length || (call.text('rentWay') !== '整租' && rentals.every(isShared)),
    }
  },

  /** The room's last listing of this kind that is off the market. */
  getHouseIdByDictionariesHouseId(call) {
    const rentWay = call.text('rentWay')
    // Without a rentWay, rentals of either kind fit.
    const fits = call.text('tradeType') === '出租' ? (one: HouseListing) => forRent(one) && (!rentWay || one.rentType === rentWay) : forSale
    return askedOthers(call)
      .filter((one) => !isOpen(one) && fits(one))
      .sort(newest('createTime'))[0]?.id
  },
})
