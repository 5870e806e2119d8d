import { certificates } from '../../common/files/recognition'
import { table, type Row } from '../../core'

/** A property certificate on file that was saved among a listing's papers. */
interface ListingCertificate extends Row {
  houseId: number
  certificateId: number
}

export const listingCertificates = table<ListingCertificate>('listingCertificates', { from: 3_141_001 })
export const certificatesOf = listingCertificates.by((one) => one.houseId)

export function withdrawCertificates(houseId: number): void {
  for (const { id, certificateId } of [...certificatesOf(houseId)]) {
    listingCertificates.remove(id)
    certificates.the(certificateId).houseId = 0
  }
}
