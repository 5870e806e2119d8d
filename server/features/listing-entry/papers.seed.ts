import { certificates } from '../../common/files/recognition'
import { forSale, listings } from '../../common/records/listings'
import { picture } from '../../core'
import { listingCertificates } from '../listing/listing-certificates'
import { placeOf } from '../listing/listing.view'

/** Most houses for sale, and a few that are let. */
const certified = () => listings.where((one) => one.id % 8 === 1 || (forSale(one) && one.id % 7 !== 0))
const pictureOf = (houseId: number) => picture('paper', `${houseId}-c`, '不动产权证')

certificates.seedMore('listing-entry', ({ random }) =>
  certified().map((listing) => {
    const { areaName, estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
    return {
      certificateNumber: `川（${random.between(2016, 2024)}）不动产权第${random.between(1_000_000, 9_999_999)}号`,
      location: areaName + estateName + ridgepole + unitName + roomNumber,
      buildingArea: String(listing.square),
      photoId: 0,
      url: pictureOf(listing.id),
      houseId: listing.id,
    }
  }),
)

listingCertificates.seed(() =>
  certificates.where(({ url, houseId }) => url === pictureOf(houseId)).map(({ id, houseId }) => ({ houseId, certificateId: id })),
)
