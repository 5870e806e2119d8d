/*
 * Makes up a certificate that agrees with its listing: place and area are taken from the listing,
 * while the year and number in certificateNumber are drawn from the given random source.
 */
import type { Certificate } from '../../common/files/recognition'
import type { HouseListing } from '../../common/records/listings'
import type { Random } from '../../core'
import { placeOf } from './listing.view'

/** What would be read from the picture of a listing's property certificate. */
export function seededCertificate(listing: HouseListing, url: string, random: Random): Omit<Certificate, 'id'> {
  // The parts are joined without separators, from the area down to the room, to form location.
  const { areaName, estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  return {
    certificateNumber: `川（${random.between(2016, 2024)}）不动产权第${random.between(1_000_000, 9_999_999)}号`,
    location: areaName + estateName + ridgepole + unitName + roomNumber,
    buildingArea: String(listing.square),
    photoId: 0,
    url,
    houseId: listing.id,
  }
}
