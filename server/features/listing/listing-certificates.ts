/*
 * Links certificates on file to listings and keeps both ends in step: a row in listingCertificates
 * and houseId on the certificate itself. Adding and withdrawing have to change the two together,
 * since a houseId of 0 is taken as free to file.
 */
import { certificates } from '../../common/files/recognition'
import type { HouseListing } from '../../common/records/listings'
import { table, type Row } from '../../core'

/** A property certificate on file that was saved among a listing's papers. */
interface ListingCertificate extends Row {
  houseId: number
  certificateId: number
}

export const listingCertificates = table<ListingCertificate>('listingCertificates', { from: 3_141_001 })
export const certificatesOf = listingCertificates.by((one) => one.houseId)

/** Pictures of the certificates and of the title investigations. */
export const paperPictures = ({ id, propertyCertificateUrl }: HouseListing): string[] => [
  ...certificatesOf(id).flatMap(({ certificateId }) => certificates.the(certificateId).url || []),
  ...propertyCertificateUrl,
]

export function addCertificate(houseId: number, certificateId: number): void {
  certificates.the(certificateId).houseId = houseId
  // Adding the same one twice leaves a single row.
  if (!certificatesOf(houseId).some((one) => one.certificateId === certificateId)) listingCertificates.add({ houseId, certificateId })
}

/**
 * Without only, all are withdrawn; an empty array withdraws none.
 */
export function withdrawCertificates(houseId: number, only?: number[]): void {
  // The copy keeps the loop steady while rows are removed.
  for (const { id, certificateId } of [...certificatesOf(houseId)]) {
    if (only && !only.includes(certificateId)) continue
    listingCertificates.remove(id)
    certificates.the(certificateId).houseId = 0
  }
}
