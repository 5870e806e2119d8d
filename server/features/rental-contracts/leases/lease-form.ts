import { contractStates } from '../../../../src/api/codes/contracts'
import { areSeparateRooms, listings, type HouseListing } from '../../../common/records/listings'
import { contracts, type Contract } from '../../../common/signing/contracts'
import { refuse } from '../../../core'
import { padded } from '../../../core/time'

/** A lease as the app sends it, and as the `form` of its contract keeps it. What was typed is a text; amounts are yuan. */
export interface LeaseForm {
  waterAndEleType: string
  water: string
  electricity: string
  gas: string
  houseId: number
  /** The estate. */
  houseName: string
  /** The listing's number. */
  houseNum: string
  area: number
  /** What the last certificate says. */
  address: string
  propertyCertificateDtos: { propertyCertificateId: number; certificateNumber: string; url: string }[]
  /** The landlord, party A. */
  lessor: string
  lessorIdCard: string
  phoneA: string
  /** The tenant, party B. */
  leasee: string
  leaseeIdCard: string
  phoneB: string
  /** "2026-05-31" */
  startTime: string
  endTime: string
  rentalProperty: string
  /** How much rent is paid at once: "三个月". */
  payment: string
  /** The rent of a month. */
  sumMoney: string
  /** The rent is paid so many days before it falls due. */
  beforeDay: string
  cashPledge: string
  agencyFee: string
  remark: string
  signYear: number
  signMonth: number
  signDay: number
  /** JSON texts, to be read with `listIn`. */
  landlordIdCardUrl: string
  customerIdCardUrl: string
  waterAndElePhoto: string
  housePhoto: string
  furniture: string
  homeAppliances: string
}

export type Lease = Contract<LeaseForm>

export const isLease = (contract: Contract): contract is Lease => contract.kind === 'lease'
export const leases = (): Lease[] => contracts.all().filter(isLease)

/** The last day of the flat's lease, also where it was let by an earlier listing; undefined when none runs. */
export const leasedUntil = (flat: HouseListing, today: string): string | undefined =>
  leases()
    .filter(({ contractType, houseId, form }) => {
      const other = listings.the(houseId)
      const isSameFlat = other === flat || (other.houseId === flat.houseId && !areSeparateRooms(flat, other))
      return contractType === contractStates.archived && isSameFlat && padded(form.endTime) >= today
    })
    .map(({ form }) => padded(form.endTime))
    .sort()
    .at(-1)

export function listIn<T>(text: string | undefined): T[] {
  try {
    const list: unknown = JSON.parse(text || '[]')
    if (Array.isArray(list)) return list.filter((one) => one !== null)
  } catch {
    // Refused like anything else that is no list.
  }
  return refuse('合同清单格式错误')
}
