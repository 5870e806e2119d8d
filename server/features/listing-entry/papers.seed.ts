/*
 * Seeds property certificates for a chosen share of the listings and files them among those
 * listings' papers. The two seeds meet in the picture URL made from the house id, by which the
 * second picks its certificates from the table.
 */
import { certificates } from '../../common/files/recognition'
import { forSale, listings } from '../../common/records/listings'
import { picture } from '../../core'
import { listingCertificates } from '../listing/listing-certificates'
import { seededCertificate } from '../listing/seeded-certificate'

/** Most houses for sale, and a few that are let. */
const certified = () => listings.where((one) => one.id % 8 === 1 || (forSale(one) && one.id % 7 !== 0))
const pictureOf = (houseId: number) => picture('paper', `${houseId}-c`, '不动产权证')

certificates.seedMore('listing-entry', ({ random }) =>
  certified().map((listing) => seededCertificate(listing, pictureOf(listing.id), random)),
)

listingCertificates.seed(() =>
  certificates.where(({ url, houseId }) => url === pictureOf(houseId)).map(({ id, houseId }) => ({ houseId, certificateId: id })),
)
