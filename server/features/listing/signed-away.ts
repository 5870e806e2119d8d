/*
 * Keeps a listing's trade status in step with the contracts that sell or let it. A finished or
 * revived contract marks the listing as taken, and a voided one may put it on offer again. When a
 * listing is gone, the contracts still being signed for it are voided and their staff are told.
 * The status is changed through setStatus, except after seeding, when it is written directly.
 */
import { contractParties, contractStates } from '../../../src/api/codes/contracts'
import { dealStates } from '../../../src/api/codes/deals'
import { choiceStates } from '../../../src/api/codes/listings'
import { notify } from '../../common/chat/chat'
import { transactionReports } from '../../common/records/deals'
import { listings, tellGone, type HouseListing, type TradeStatus } from '../../common/records/listings'
import { voidContract } from '../../common/signing/contract-work'
import { closesDeal, contracts, signedFor, staffOf, type Contract } from '../../common/signing/contracts'
import { on, onceSeeded, timeText } from '../../core'
import { refuseIfGone, setStatus, staysFor } from './listing-work'

/**
 * Gives undefined for a contract that doesn't close a deal, so such a contract never touches a
 * listing's status.
 */
const soldBy = (contract: Contract) => (closesDeal(contract) ? listings.get(contract.houseId) : undefined)
const statusBy = ({ kind }: Contract): TradeStatus => (kind === 'lease' ? '我租' : '我售')

/**
 * A voided report doesn't count. With since, neither does one submitted earlier: a report of
 * 2024-03-01 says nothing about a contract finished after it.
 */
const isReported = (houseId: number, since = '') =>
  transactionReports.find((deal) => deal.houseId === houseId && deal.status !== dealStates.voided && deal.submitTime >= since) !== undefined

/** Marked as sold or let by ourselves, but to nobody that we know: its contract is still on its way. */
export const lacksContract = ({ id, tradeStatus, hidden }: HouseListing): boolean =>
  !hidden && tradeStatus.startsWith('我') && !signedFor(id) && !isReported(id)

/** For what may be that very contract. */
export function refuseIfTaken(listing: HouseListing, purpose: string): void {
  if (!lacksContract(listing)) refuseIfGone(listing, purpose)
}

/** With the last signature the house is sold or let, and nobody else gets it. */
function take(contract: Contract, now: Date): void {
  const listing = soldBy(contract)
  // signedFor must already find the contract at this point; otherwise the listing would seem to
  // lack one, and the rival contracts would be left standing.
  if (listing) setStatus(listing, statusBy(contract), { by: contract.employeeId, now }, '合同签署完毕，')
}

on('contract.archived', ({ contract, now }) => take(contract, now))
// A contract voided before its last signature has no finishTime; revived, it doesn't take the
// house yet.
on('contract.revived', ({ contract, now }) => contract.finishTime && take(contract, now))

on('contract.voided', ({ contract, by, now }) => {
  const listing = contract.finishTime ? soldBy(contract) : undefined
  // A missing listing stops here too, as undefined equals no status. The house also stays taken if
  // its status has changed since, another signed contract holds it, or the deal was reported after
  // this contract was finished.
  if (listing?.tradeStatus !== statusBy(contract) || signedFor(listing.id) || isReported(listing.id, contract.finishTime)) return
  setStatus(listing, '有效', { by, now }, '合同已作废，')
})

const beingSignedFor = (listing: HouseListing) =>
  contracts.where((one) => one.houseId === listing.id && one.contractType === contractStates.beingSigned)

staysFor((listing) => beingSignedFor(listing).length > 0)

/** Contracts of one house bear one title. */
const customersIn = ({ fddSignatures }: Contract) =>
  fddSignatures.filter((one) => one.dreamFactory === contractParties.second && !one.employeeId).map(({ name }) => name)

/** What is still being signed for a house that somebody else got is withdrawn. */
on('listing.gone', ({ listing, now }) => {
  // Here one of the unfinished contracts may be the very one the mark stands for, so none is
  // withdrawn.
  if (lacksContract(listing)) return
  for (const contract of beingSignedFor(listing)) {
    voidContract(contract, now)
    const text = `${tellGone(listing)}，${customersIn(contract).join('、')}签署中的《${contract.docTitle}》已撤销。`
    const open = closesDeal(contract) ? `contractDetail?contractId=${contract.id}` : 'myContract'
    for (const employeeId of staffOf(contract)) notify(employeeId, { title: '合同已撤销', text, open }, timeText(now))
  }
})

onceSeeded(() => {
  // Aligns seeded listings with their archived contracts, leaving out contracts that already have
  // a report.
  for (const contract of contracts.where((one) => closesDeal(one) && one.contractType === contractStates.archived))
    if (!contract.transactionReportId)
      Object.assign(listings.the(contract.houseId), { tradeStatus: statusBy(contract), isHot: choiceStates.ordinary })
})
