import { contractStates } from '../../../src/api/codes/contracts'
import { dealSides, dealStates, dealTypes } from '../../../src/api/codes/deals'
import { certificates } from '../../common/files/recognition'
import { transactionReports, type TransactionReport } from '../../common/records/deals'
import { landlords, landlordsOf, listings, type HouseListing, type Landlord } from '../../common/records/listings'
import { contracts, type Contract } from '../../common/signing/contracts'
import { addDays, on, onceSeeded, timeText, toDate } from '../../core'
import { limits } from '../../limits'
import { withdrawCertificates } from '../listing/listing-certificates'
import { unverifiedFrom } from '../listing/listing-work'
import { isSale } from './sale-terms'
import { forgetSeller } from './sellers-facts'

/** By the contract or the deal report `soldBy` the house is the buyers'. Who had it before stays on record, in case it comes to nothing. */
function handOver(houseId: number, names: string, phones: string, soldBy: number): void {
  const dictionariesHouseId = listings.the(houseId).houseId
  const numbers = phones.split(',')
  if (!numbers[0]) return
  for (const owner of landlordsOf(dictionariesHouseId)) owner.soldBy = soldBy
  landlords.forgetIndexes()
  for (const [index, landlordName] of names.split(',').entries())
    landlords.add({ dictionariesHouseId, landlordName, phone: numbers[index] ?? '', describe: '', callNumber: 0, boughtBy: soldBy })
}

function takeBack(soldBy: number): void {
  for (const buyer of landlords.where((one) => one.boughtBy === soldBy)) landlords.remove(buyer.id)
  for (const owner of landlords.where((one) => one.soldBy === soldBy)) delete owner.soldBy
  landlords.forgetIndexes()
}

function bySignature(contract: Contract): void {
  if (isSale(contract) && contract.finishTime) handOver(contract.houseId!, contract.form.secondName, contract.form.partyBPhone, contract.id)
}

/** A report may be all that tells of a sale, as that of a sole agency does. */
function byReport({ id, dealType, houseId, contractId, commissionMessage, customerName, customerPhone }: TransactionReport): void {
  const contract = contracts.get(contractId)
  const isOurs = dealType === dealTypes.secondHand && commissionMessage.some(({ tenant }) => tenant === dealSides.customer)
  if (isOurs && !(contract && isSale(contract))) handOver(houseId, customerName, customerPhone, id)
}

on('contract.archived', ({ contract }) => bySignature(contract))
on('contract.revived', ({ contract }) => bySignature(contract))
on('contract.voided', ({ contract }) => isSale(contract) && contract.finishTime && takeBack(contract.id))
on('deal.filed', ({ deal }) => byReport(deal))

/** When he bought it, unless that came to nothing. */
function boughtOn({ boughtBy }: Landlord): string {
  const contract = contracts.get(boughtBy)
  if (contract) return contract.contractType === contractStates.voided ? '' : contract.finishTime
  return transactionReports.get(boughtBy)?.submitTime ?? ''
}

/** When it was verified, or else entered. */
const ownersKnownSince = ({ checkReal, checkRealTime }: HouseListing) =>
  checkReal ? checkRealTime : timeText(addDays(toDate(checkRealTime), -limits.verifyDays))

/** Its buyers offer it: the seller's papers are none of theirs, and what he has told and confirmed doesn't count for them. */
on('listing.offered', ({ listing, now }) => {
  const bought = landlordsOf(listing.houseId).map(boughtOn).sort().at(-1) ?? ''
  if (bought <= ownersKnownSince(listing)) return
  withdrawCertificates(listing.id)
  // Others came with its inspection, or with a sole agency.
  for (const paper of certificates.where(({ houseId }) => houseId === listing.id)) paper.houseId = 0
  forgetSeller(listing, bought, now)
  Object.assign(listing, { landlordIdCardUrl: [], propertyCertificateUrl: [], ...unverifiedFrom(now) })
})

onceSeeded(() => {
  const isSold = (houseId?: number) => listings.get(houseId)?.tradeStatus === '我售'
  for (const deal of transactionReports.where((one) => one.status !== dealStates.voided && isSold(one.houseId))) byReport(deal)
  for (const contract of contracts.where((one) => one.contractType === contractStates.archived && isSold(one.houseId)))
    bySignature(contract)
})
