/*
 * Carries a sole agency from the drawing up to its end. A contract is put before its signers,
 * comes into force when the signing archives it, and then ends by a filed sale or by its last day,
 * unless it is renewed. Events from signing, listings and deals move it on, and a daily pass
 * settles what has run out. The state is spread over the contract (`contractType`, `delayFlag`,
 * `renewedUntil`, `closeTime`) and its listing (`unilateralStatus`), so a change to one often
 * needs a look at the other.
 */
import { contractStates, renewals } from '../../../src/api/codes/contracts'
import { dealStates, dealTypes } from '../../../src/api/codes/deals'
import { agencies, isTaken } from '../../../src/api/codes/listings'
import { chatGroups, post } from '../../common/chat/chat'
import { certificates } from '../../common/files/recognition'
import { employees } from '../../common/people/people'
import { personOf } from '../../common/people/persons'
import { transactionReports } from '../../common/records/deals'
import { forSale, listings, type HouseListing } from '../../common/records/listings'
import { startSigning } from '../../common/signing/contract-work'
import { addDays, dayText, emit, on, passing, refuse, timeText, toDate, type Doing } from '../../core'
import { limits } from '../../limits'
import { finishStep } from '../inspection/inspections'
import { record, setStatus } from '../listing/listing-work'
import { isOwnerAgency, lastDayOf, ownerAgencies, ownersOf, type AgencyForm, type OwnerAgency } from './agencies'
import { ownerAgency } from './agency-paper'
import { posterText } from './poster'

/**
 * Makes the event known to `on` and `emit`, which then check the name and what is handed over.
 */
declare module '../../core/events' {
  interface Events {
    'soleAgency.signed': Doing & { listing: HouseListing; contract: OwnerAgency }
  }
}

/**
 * Asked twice: when the app wants to know whether a listing can be signed, and again on drawing
 * up, since things may have changed in between.
 */
export function checkFree(listing: HouseListing): void {
  if (!forSale(listing)) refuse('出租房源不能签订单边代理')
  if (listing.unilateralStatus === agencies.sole) refuse('该房源已签订单边代理')
  // The listing's own status turns to sole only once the contract is archived, so one still being
  // signed has to be looked up among the contracts.
  if (ownerAgencies().some((one) => one.houseId === listing.id && one.contractType === contractStates.beingSigned))
    refuse('该房源的单边代理合同正在签署中')
  if (listing.tradeStatus !== '有效') refuse(`该房源的状态为“${listing.tradeStatus}”，不能签订单边代理`)
}

/** Puts the contract before the owners. Their ID numbers and the certificates stay on record for the listing. */
export function drawUp(listing: HouseListing, form: AgencyForm, { by, now }: Doing): void {
  checkFree(listing)
  const papers = form.propertyCertificateDtos.map((one) => certificates.get(one.propertyCertificateId) ?? refuse('请完善产权信息'))
  // A `houseId` of 0 marks a certificate that belongs to no house yet. Both checks on certificates
  // come before the first write, so a refusal here ties none of them to the listing.
  if (papers.some(({ houseId }) => houseId && houseId !== listing.id)) refuse('该产权证属于其他房源')
  for (const paper of papers) paper.houseId = listing.id
  for (const { name, phone, idCard } of ownersOf(form)) Object.assign(personOf(phone), { name, identityNumber: idCard })
  startSigning(ownerAgency(form, by), now)
}

// Archiving is reported for other kinds of contract too, hence the filter. What follows is
// recorded in the name of the agent who drew the contract up, not of the last signer.
on('contract.archived', ({ contract, now }) => {
  if (!isOwnerAgency(contract)) return
  const listing = listings.the(contract.houseId)
  const doing = { by: contract.employeeId, now }
  listing.unilateralStatus = agencies.sole
  finishStep(listing, 'soleAgency')
  record(listing.id, 'soleAgency', doing, '与业主签订了单边代理合同')
  emit('soleAgency.signed', { ...doing, listing, contract })
})

/** The poster goes to the agent's work group, in his name: what the official account says in a group is drawn as a deal. */
on('soleAgency.signed', ({ listing, by, now }) => {
  const { imId } = employees.the(by)
  const group = chatGroups.find(({ members, introduction }) => !introduction && members.includes(imId))
  const payload = { text: posterText(listing, by) }
  if (group) post({ from: imId, to: group.groupID, time: timeText(now), type: 'TIMTextElem', payload })
})

function checkRunning({ contractType, closeTime }: OwnerAgency): void {
  if (contractType !== contractStates.archived) refuse('该合同尚未生效')
  if (closeTime) refuse('该合同已结束')
}

/**
 * Goes by the ending of the status, so it holds for 我售 and for a sale by others whose status ends
 * alike, but not for 有效.
 */
const isSold = ({ houseId }: OwnerAgency) => listings.the(houseId).tradeStatus.endsWith('售')

/** The house leaves the market. Its contract waits for the deal report, and the commission is split by it. */
export function markSold(contract: OwnerAgency, doing: Doing): void {
  checkRunning(contract)
  if (isSold(contract)) refuse('该房源已售出，请提交成交报告')
  setStatus(listings.the(contract.houseId), '我售', doing)
}

/** The report of its sale, be it by the buyer's contract. */
export const reportOf = ({ transactionReportId, houseId, finishTime }: OwnerAgency) =>
  transactionReportId ??
  transactionReports.find(
    (deal) =>
      deal.houseId === houseId &&
      deal.dealType === dealTypes.secondHand &&
      deal.status !== dealStates.voided &&
      finishTime !== '' &&
      deal.submitTime >= finishTime,
  )?.id

/**
 * While this holds, the daily pass leaves the contract alone, so it can stay open long after its
 * last day.
 */
export const awaitsReport = (contract: OwnerAgency) => isSold(contract) && !reportOf(contract)

const running = () => ownerAgencies().filter((one) => one.contractType === contractStates.archived && !one.closeTime)

on('listing.gone', ({ listing, from, now }) => {
  // A house that leaves the market without a sale gets no `soldTime`, nor does one whose earlier
  // status already counted as taken.
  if (isTaken(from) || !listing.tradeStatus.endsWith('售')) return
  for (const contract of running()) if (contract.houseId === listing.id) contract.soldTime = timeText(now)
})

// A filed deal for the same house is not enough: `reportOf` has to find a report for the contract.
// A deal of another type, or one submitted before the contract's `finishTime`, does not count as
// one.
on('deal.filed', ({ deal, now }) => {
  for (const contract of running()) if (contract.houseId === deal.houseId && reportOf(contract)) contract.closeTime = timeText(now)
})

/** Whoever offers a house that was sold is free to sign another agency. */
on('listing.offered', ({ listing }) => {
  // Closing a contract by a report leaves the listing's status at sole, so it is opened here. If a
  // contract is still running, the listing stays bound to it.
  if (!running().some((one) => one.houseId === listing.id)) listing.unilateralStatus = agencies.open
})

/**
 * Notice ends nothing at once: the contract runs on to its last day, and the daily pass then lets
 * it expire.
 */
export function refuseRenewal(contract: OwnerAgency): void {
  checkRunning(contract)
  contract.delayFlag = renewals.refused
}

/** Whether it goes on after its last day: nobody gave notice, and the house is still on the market. */
export const renews = ({ delayFlag, houseId }: OwnerAgency) =>
  delayFlag !== renewals.refused && listings.get(houseId)?.tradeStatus === '有效'

function renew(contract: OwnerAgency): void {
  // Counted from the last day in force and not from today, so renewals join without a gap. If the
  // renewal were 30 days, a term ending on 2026-05-30 would go on to 2026-06-29, and the next one
  // would count from there. The flag set below does not stop a further renewal.
  contract.renewedUntil = dayText(addDays(toDate(lastDayOf(contract)), limits.soleAgency.renewalDays))
  contract.delayFlag = renewals.done
}

function expire(contract: OwnerAgency): void {
  // Closed as of the end of its last day, whenever the pass comes by, so the history finds it
  // under that day.
  contract.closeTime = `${lastDayOf(contract)} 23:59:59`
  listings.the(contract.houseId).unilateralStatus = agencies.open
}

passing('day', (now) => {
  for (const contract of running()) {
    // Days are compared as padded texts, which sort like dates. The last day still belongs to the
    // term: a contract ending on 2026-05-30 is left alone that day and settled from 2026-05-31 on.
    if (lastDayOf(contract) >= dayText(now) || awaitsReport(contract)) continue
    // A house that is off the market without being sold fails `renews` as well, so its contract
    // expires even if nobody gave notice.
    if (renews(contract)) renew(contract)
    else expire(contract)
  }
})
