import type { Code } from '../../../src/api/codes/code'
import { contractStates, renewals } from '../../../src/api/codes/contracts'
import { agencies } from '../../../src/api/codes/listings'
import type { HouseListing } from '../../common/records/listings'
import { contracts, type Contract } from '../../common/signing/contracts'
import { padded } from '../../core/time'

export const modes = ['普通代理', '保价代理', '风险代理'] as const

/** Typed numbers arrive as texts. */
type Typed = number | string

/** An owner's sole agency as the app sends it; there is more in the record. */
export interface AgencyForm {
  unilateralType: (typeof modes)[number]
  houseId: number
  /** 万元 */
  price: Typed
  houseCondition: string
  /** The owners' names, phones and ID numbers, each joined by "," and in one order. */
  firstParty: string
  firstPartyPhone: string
  idCard: string
  /** With "委托人", `firstAgent` signs for the owners. */
  agentType: '业主本人' | '委托人'
  firstAgent: string
  firstAgentPhone: string
  firstAgentIdCard: string
  /** JSON text of a list of pictures. */
  authorizationUrl: string
  address: string
  area: Typed
  propertyCertificateDtos: { propertyCertificateId: Typed; certificateNumber: string; url: string }[]
  /** Percent of the price, for a sale by the agency. */
  ratioOfThis: Typed
  /** The same for a sale by others: the first in 普通代理, the second in the other modes. */
  commissionOfOther: Typed
  beyondAmount: Typed
  /** Yuan; counts in 风险代理 only. */
  deposit: Typed
  /** JSON text of a list of `Partner`s. */
  cooperatorStr: string
  startTime: string
  endTime: string
  /** The term in days. */
  sumMonth: Typed
  signYear: Typed
  signMonth: Typed
  signDay: Typed
}

export interface Partner {
  cooperatorId: number
  cooperatorRatio: Typed
}

/** The fields here tell what became of it after it was signed. */
export interface OwnerAgency extends Contract<AgencyForm> {
  kind: 'ownerAgency'
  houseId: number
  delayFlag?: Code<typeof renewals>
  /** Its last day, once that is no longer the one on the paper. */
  renewedUntil?: string
  /** When its house left the market, by whomever it was sold. */
  soldTime?: string
  /** When it went to the history: the house was sold, or the term was over. */
  closeTime?: string
}

export const isOwnerAgency = (contract: Contract): contract is OwnerAgency => contract.kind === 'ownerAgency'

/** All that were not voided. */
export const ownerAgencies = () =>
  contracts.where((one) => isOwnerAgency(one) && one.contractType !== contractStates.voided) as OwnerAgency[]

export const lastDayOf = ({ renewedUntil, form }: OwnerAgency) => renewedUntil ?? padded(form.endTime)

export function ownersOf({ firstParty = '', firstPartyPhone = '', idCard = '' }: Partial<AgencyForm>) {
  const [phones, cards] = [firstPartyPhone.split(','), idCard.split(',')]
  return firstParty ? firstParty.split(',').map((name, index) => ({ name, phone: phones[index] ?? '', idCard: cards[index] ?? '' })) : []
}

export const partnersOf = ({ cooperatorStr }: Partial<AgencyForm>) => JSON.parse(cooperatorStr || '[]') as Partner[]

/** The contract that a listing under sole agency has with its owner. */
export const agencyOf = ({ id, unilateralStatus }: HouseListing) =>
  unilateralStatus === agencies.sole
    ? ownerAgencies().findLast((one) => one.houseId === id && one.contractType === contractStates.archived)
    : undefined

/** Who shares the house side of a listing by its sole agency, in percent; nobody else does where there is none. */
export const partnersFor = (listing: HouseListing): Partner[] => partnersOf(agencyOf(listing)?.form ?? {})

/** Pictures of the letter by which the owners have authorised somebody. */
export const authorisationIn = ({ agentType, authorizationUrl }: Partial<AgencyForm>): string[] =>
  agentType === '委托人' ? (JSON.parse(authorizationUrl || '[]') as string[]).filter(Boolean) : []

/** The one that came with a listing's last contract, even if that was voided. */
export const authorisationOf = (houseId: number): string[] =>
  authorisationIn(
    contracts
      .all()
      .filter(isOwnerAgency)
      .findLast((one) => one.houseId === houseId)?.form ?? {},
  )

/** Percent of the price that the owner pays when somebody else sells the house. */
export const outsideRate = ({ unilateralType, commissionOfOther, beyondAmount }: Partial<AgencyForm>) =>
  unilateralType === '普通代理' ? commissionOfOther : beyondAmount
