import { customerTrades } from '../../../src/api/codes/customers'
import { choiceStates } from '../../../src/api/codes/listings'
import { projectGrades } from '../../../src/api/codes/new-houses'
import type { CustomerRecord } from '../../common/records/customers'
import { forRent, forSale, monthlyRent, unitPrice, type HouseListing } from '../../common/records/listings'
import { estates } from '../estates/estates'
import { listingRow } from '../listing/listing.view'
import { newHouseRow } from '../new-houses/new-house.view'
import type { NewHouse } from '../new-houses/new-houses'
import type { Traits } from './match'

/** A listing or a project, as it is offered to one customer. */
export interface Offer extends Traits {
  id: number
  secondAreaId: number
  /** What a price filter compares, in yuan: a ㎡ for a buyer, the month's rent for a tenant. */
  askedPrice: number
  /** What a search looks through. */
  words: string
  /** Its card; made only for the rows that are answered. */
  card: () => { id: number }
}

export const isOfTrade = (listing: HouseListing, { trade }: CustomerRecord) =>
  trade === customerTrades.buy ? forSale(listing) : forRent(listing)

export function listingOffer(listing: HouseListing, customer: CustomerRecord): Offer {
  const { id, square, countRoom, sellPrice, propertyNo } = listing
  const estate = estates.get(listing.estateId)
  const rents = customer.trade === customerTrades.rent
  const askedPrice = rents ? monthlyRent(listing) : unitPrice(listing)
  const price = rents ? askedPrice / 10_000 : sellPrice
  return {
    id,
    areaId: estate?.areaId ?? 0,
    secondAreaId: estate?.citySecondAreaId ?? 0,
    square: [square, square],
    price: [price, price],
    bedRooms: [countRoom],
    askedPrice,
    words: [estate?.name, estate?.site, propertyNo].join(' '),
    card() {
      const { estateName, areaName, coverUrl, tradeType, unilateralStatus, employeeName, tags } = listingRow(listing)
      return {
        id,
        estateName,
        areaName,
        coverUrl,
        tradeType,
        unilateralStatus,
        employeeName,
        is_hot: Number(listing.isHot === choiceStates.choice),
        /** A tenant is told the month's rent for a ㎡. */
        unitPrice: Math.round(rents ? askedPrice / square : askedPrice) || null,
        tag: tags.map(({ tagName }) => tagName).join(','),
        /** The card of an intention is headed by `address`, and has `name` for its place. */
        address: estateName,
        name: areaName,
      }
    },
  }
}

const layouts = ['套一', '套二', '套三', '套四', '套五']

export function projectOffer(project: NewHouse): Offer {
  const { id, name, address, areaId, price, minSquare, maxSquare, coverImageUrl, grade, status } = project
  return {
    id,
    areaId,
    secondAreaId: project.citySecondAreaId,
    square: [minSquare, maxSquare],
    price: [(price * minSquare) / 10_000, (price * maxSquare) / 10_000],
    bedRooms: project.houseModel.map((layout) => layouts.indexOf(layout) + 1).filter(Boolean),
    askedPrice: price,
    words: `${name} ${address}`,
    card() {
      const { areaName, secondAreaName, characteristicTag: tag } = newHouseRow(project)
      const covers = { coverImageUrl, coverUrl: coverImageUrl }
      return {
        id,
        name,
        adress: address,
        areaName,
        secondAreaName,
        price,
        grade,
        status,
        tag,
        is_hot: Number(grade === projectGrades.a),
        ...covers,
      }
    },
  }
}
