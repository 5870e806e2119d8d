import { landlords, landlordsOf, type HouseListing, type Landlord } from '../../common/records/listings'
import type { Call, Doing } from '../../core'
import { record } from '../listing/listing-work'

interface SentOwner {
  /** Of one that the form was shown. */
  id?: number
  facts: Pick<Landlord, 'landlordName' | 'phone' | 'describe'>
}

const trimmed = (value: unknown) => String(value ?? '').trim()

/** A block of the form that was left empty is no owner. */
export const sentOwners = (call: Call): SentOwner[] =>
  call
    .listIn<Record<string, unknown> | null>('landlordArray')
    .map((one) => ({
      id: Number(one?.houseLandlordId) || undefined,
      facts: { landlordName: trimmed(one?.name), phone: trimmed(one?.phone), describe: trimmed(one?.describe) },
    }))
    .filter(({ facts }) => facts.landlordName || facts.phone)

/** Gives the listing's room these owners. Those who are not among them go only where the sender had them before his eyes. */
export function changeOwners(listing: HouseListing, owners: SentOwner[], sawAll: boolean, doing: Doing): void {
  if (!owners.length) return
  const phones = () =>
    landlordsOf(listing.houseId)
      .map((one) => one.phone)
      .sort()
      .join()
  const before = phones()
  const unnamed = new Set(landlordsOf(listing.houseId))
  for (const { id, facts } of owners) {
    const known = [...unnamed].find((one) => one.id === id) ?? [...unnamed].find((one) => one.phone === facts.phone)
    if (known) unnamed.delete(Object.assign(known, facts))
    else landlords.add({ ...facts, dictionariesHouseId: listing.houseId, callNumber: 0 })
  }
  if (sawAll) for (const { id } of unnamed) landlords.remove(id)
  if (phones() !== before) record(listing.id, 'ownerPhone', doing, '修改了业主电话')
}
