/*
 * Files the report of a deal, books what is due on it, closes its listing and customer, and moves
 * it step by step to its payout. A caller turns listing, project and customer into the plain
 * fields of a draft, which fileDeal stores and splits among the sharers. Then bookReceivables adds
 * the sums due, which also takes the report out of its state before submission. From there
 * moveDeal follows the table that dealSteps gives for the deal. The split rows hang on the
 * report's id and are rebuilt from its commissionMessage, so the two change together through
 * splitAnew.
 */
import { customerStates, customerTrades } from '../../../src/api/codes/customers'
import {
  collectionWays,
  dealSides,
  dealStages,
  dealStates,
  dealTypes,
  groupPlates,
  saleTypes,
  usualCost,
} from '../../../src/api/codes/deals'
import { agencies } from '../../../src/api/codes/listings'
import { difference, product } from '../../../src/runtime/text/money'
import { companyOf } from '../../common/departments/companies'
import { departmentAt, nameOf } from '../../common/people/people'
import { customers, type CustomerRecord } from '../../common/records/customers'
import {
  beginsAt,
  dealSteps,
  distributions,
  distributionsOf,
  isCollected,
  revenues,
  revenuesOf,
  stepIndex,
  transactionReports,
  type Revenue,
  type Sharer,
  type TransactionReport,
} from '../../common/records/deals'
import { houseSideOf, landlordsOf, listings, monthlyRent, type HouseListing } from '../../common/records/listings'
import { dayText, emit, timeText, type Doing } from '../../core'
import { changeCustomerStatus } from '../customers/customer-work'
import { buildingName, estates, ridgepoles, rooms, unitName, units } from '../estates/estates'
import { houseScore } from '../listing/house-score'
import { record } from '../listing/listing-work'
import { newHouses, type Report, type Subscription } from '../new-houses/new-houses'
import { moneyOfDeal } from '../rental-contracts/payments/receipts'
import { partnersFor } from '../sole-agency/agencies'
import { splitOf, taxRates } from './commission'
import { countInReport } from './developer-money'
import { mayBePaid } from './hold-ups'
import { payOut } from './payout'

declare module '../../core/events' {
  // Merged into the event map of the core, so that emit and its listeners know the payload. It
  // goes out after the split is stored, so a listener finds the distributions in place.
  interface Events {
    'deal.filed': Doing & { deal: TransactionReport }
  }
}

/** Where a deal report says that the house is, and whose it was. */
export function placeOnPaper(listing: HouseListing) {
  // Only the first landlord gets onto the paper. Without any, name and phone are empty text, as
  // are the names of an estate or a room that can't be found.
  const owner = landlordsOf(listing.houseId)[0]
  return {
    houseId: listing.id,
    reportId: 0,
    estateName: estates.get(listing.estateId)?.name ?? '',
    buildingName: buildingName(ridgepoles.get(listing.ridgeId)),
    unitName: unitName(units.get(listing.unitId)),
    floor: String(listing.floor),
    roomNo: String(rooms.get(listing.houseId)?.houseNumber ?? ''),
    propertyOwnerName: owner?.landlordName ?? '',
    propertyOwnerPhone: owner?.phone ?? '',
  }
}

/**
 * The houseId of 0 matters: dues takes it as the sign that the developer pays. The floor is the
 * house number without its last two characters, so '1203' gives '12'. Without a subscription the
 * place stays blank and only the project is named.
 */
export const projectOnPaper = ({ id, newHouseId }: Report, bought: Subscription | undefined) => ({
  houseId: 0,
  reportId: id,
  subscriptionId: bought?.id,
  estateName: newHouses.get(newHouseId)?.name ?? '',
  buildingName: bought?.buildingName ?? '',
  unitName: bought?.unitName ?? '',
  floor: bought?.houseNumber.slice(0, -2) ?? '',
  roomNo: bought?.houseNumber ?? '',
  propertyOwnerName: '',
  propertyOwnerPhone: '',
})

export const customerOnPaper = ({ id, name, phoneNumber }: CustomerRecord) => ({
  customerId: id,
  customerName: name,
  customerPhone: phoneNumber,
})

/**
 * The agent defaults to whoever has the house side now. Pass one in when an earlier agent counts,
 * since the name is looked up from the same id.
 */
export function houseSideOnPaper(listing: HouseListing, houseEmployeeUuid = houseSideOf(listing)) {
  return {
    houseEmployeeUuid,
    houseEmployeeName: nameOf(houseEmployeeUuid),
    houseScore: houseScore(listing),
    unilateral: listing.unilateralStatus,
  }
}

export type Receivable = Pick<Revenue, 'moneyType' | 'receiptAmount'>

/** What is due from each side, by the contract. */
export const dues = ({ houseId, firstPay, secondPay }: TransactionReport): Receivable[] =>
  houseId
    ? [
        { moneyType: '业主佣金', receiptAmount: firstPay },
        { moneyType: '客户佣金', receiptAmount: secondPay },
      ]
    : [{ moneyType: '开发商佣金', receiptAmount: firstPay }]

/**
 * Serves both what is due and what came in, told apart by kind. The rows carry no id yet, and name
 * the report's own agent as operator, whoever triggers the booking.
 */
export const revenueRows = (deal: TransactionReport, amounts: readonly Receivable[], kind: Revenue['receiptAndPaymentType'], day: string) =>
  amounts.map(({ moneyType, receiptAmount }) => ({
    transactionReportId: deal.id,
    moneyType,
    receiptAmount,
    paymentAmount: 0,
    receiptAndPaymentType: kind,
    dateOfReceiptAndPayment: day,
    costStatus: usualCost,
    operatorId: deal.employeeId,
  }))

/**
 * What a draft has to bring, besides the fields about place and customer. All else may be left
 * out, because newReport has a default for it.
 */
type Told = 'dealType' | 'cityId' | 'employeeId' | 'transactionPrice' | 'totalCommission' | 'signingTime' | 'commissionMessage'
export type DealDraft = Pick<TransactionReport, Told | keyof ReturnType<typeof placeOnPaper> | keyof ReturnType<typeof customerOnPaper>> &
  Partial<Omit<TransactionReport, 'id'>>

/** A report as it is on the day it is filed, but for its number. */
export function newReport(draft: DealDraft, submitTime: string): Omit<TransactionReport, 'id' | 'transactionNo'> {
  // The draft is spread last below, so whatever it holds wins over the defaults, even a status.
  // The way of collection is read here already because the sharing ratio depends on it. The
  // commission point is kept to four decimals: 20,000 on 1,000,000 gives 0.02, and a price of 0
  // gives 0 instead of a division by zero.
  const { dealType, employeeId, totalCommission, transactionPrice, signingTime, onlineCollection = collectionWays.company } = draft
  const rentMoney = dealType === dealTypes.rental ? transactionPrice : 0
  // A new report stands at the first step of the table for its own terms, which is why type,
  // commission and rent must be known before.
  const [status, detailStatus] = dealSteps({ dealType, totalCommission, rentMoney })[0]!
  return {
    status,
    detailStatus,
    saleType: dealType === dealTypes.rental ? saleTypes.rental : saleTypes.sale,
    auditStatus: 0,
    costStatus: usualCost,
    companyId: companyOf(departmentAt(employeeId, signingTime), signingTime)?.id ?? 0,
    employeeName: nameOf(employeeId),
    houseEmployeeUuid: 0,
    houseEmployeeName: '',
    houseScore: 0,
    unilateral: agencies.open,
    isGroupPlate: groupPlates.no,
    rentMoney,
    firstPay: totalCommission,
    secondPay: 0,
    commissionPoint: transactionPrice ? Number((totalCommission / transactionPrice).toFixed(4)) : 0,
    subscribeTime: signingTime,
    transferTime: '',
    submitTime,
    onlineCollection,
    commissionSharingRatio: taxRates[onlineCollection],
    contractId: '',
    contractHandler: 0,
    remark: '无',
    ...draft,
  }
}

/** A deal report with its split. Its receivables follow by `bookReceivables`. */
export function fileDeal(draft: DealDraft, doing: Doing): TransactionReport {
  const deal = transactionReports.add({ ...newReport(draft, timeText(doing.now)), transactionNo: '' })
  // The number needs the id, which exists only after adding. Id 12345 filed on 2026-05-20 becomes
  // CJ202605202345: the day, then at most the last four digits.
  deal.transactionNo = `CJ${dayText(doing.now).replaceAll('-', '')}${String(deal.id).slice(-4)}`
  splitAnew(deal)
  emit('deal.filed', { ...doing, deal })
  return deal
}

/** These are its receivables from now on. With them it is handed in. */
export function bookReceivables(deal: TransactionReport, amounts: Receivable[], now: Date): void {
  // Only a report not yet submitted jumps to its beginning step. One that is further on keeps its
  // place when its receivables are booked again.
  if (deal.status === dealStates.toSubmit) [deal.status, deal.detailStatus] = dealSteps(deal)[beginsAt(deal)]!
  // Old receivables go first, so booking twice doesn't double them. Rows of money received are of
  // another kind and stay.
  for (const { id } of revenuesOf(deal.id, '应收')) revenues.remove(id)
  for (const row of revenueRows(deal, amounts, '应收', dayText(now))) revenues.add(row)
}

/**
 * Without new sharers the present ones are split again, as on filing. The sharers are set on the
 * deal first because splitOf is given nothing else. Rows are replaced, not updated, so
 * confirmations on the old ones are gone afterwards.
 */
export function splitAnew(deal: TransactionReport, sharers: Sharer[] = deal.commissionMessage): void {
  deal.commissionMessage = sharers
  delete deal.toBeSharedAnew
  // Iterates over a copy, since the loop removes the very rows it walks through.
  for (const { id } of [...distributionsOf(deal.id)]) distributions.remove(id)
  for (const row of splitOf(deal)) distributions.add({ ...row, transactionReportId: deal.id })
}

/** Listing and customer of a sale or a rental are done. Without a customer side, somebody else has sold the house. */
export function closeDeal({ dealType, houseId, customerId, commissionMessage }: TransactionReport, doing: Doing): void {
  const [listing, customer] = [listings.the(houseId), customers.get(customerId)]
  // Kept before the status is overwritten, because the event at the end tells listeners what the
  // listing was.
  const from = listing.tradeStatus
  const rental = dealType === dealTypes.rental
  const ours = commissionMessage.some(({ tenant }) => tenant === dealSides.customer)
  listing.tradeStatus = rental ? '我租' : ours ? '我售' : '他售'
  record(listing.id, 'deal', doing, '房源已成交')
  // A customer who isn't on record is passed over, and the listing is closed all the same.
  if (customer)
    changeCustomerStatus(customer, rental ? customerStates.rented : ours ? customerStates.bought : customerStates.boughtElsewhere, doing)
  emit('listing.gone', { ...doing, listing, from })
}

/** A colleague sold or let a listing, on the usual terms. */
export function closeListing(listing: HouseListing, customer: CustomerRecord, doing: Doing): TransactionReport {
  const rental = customer.trade === customerTrades.rent
  // The sale price is held in units of 10,000 yuan, so 100.04 becomes 1,000,400. Whether it is a
  // sale or a rental follows from the customer's trade, not from the listing.
  const transactionPrice = rental ? monthlyRent(listing) : product(listing.sellPrice, 10_000)
  const totalCommission = Math.round(transactionPrice * (rental ? 0.8 : 0.02))
  // The second half is what remains, so both add up even for an odd total: 2,001 gives 1,001 and
  // 1,000.
  const firstPay = Math.round(totalCommission / 2)
  const houseSide = houseSideOnPaper(listing)
  const sharers = usualSharers(doing.by, houseSide.houseEmployeeUuid, houseSide.unilateral)
  const deal = fileDeal(
    {
      dealType: rental ? dealTypes.rental : dealTypes.secondHand,
      cityId: listing.cityId,
      employeeId: doing.by,
      transactionPrice,
      totalCommission,
      firstPay,
      secondPay: totalCommission - firstPay,
      signingTime: timeText(doing.now),
      commissionMessage: withPartners(sharers, { houseId: listing.id, unilateral: houseSide.unilateral }),
      ...houseSide,
      ...placeOnPaper(listing),
      ...customerOnPaper(customer),
    },
    doing,
  )
  // Needs the stored deal, as the rows refer to its id.
  bookReceivables(deal, dues(deal), doing.now)
  closeDeal(deal, doing)
  return deal
}

/**
 * The house side is one person's, unless a sole agency has partners: then each gets what the paper says, and he the rest. A lease
 * is no matter of theirs.
 */
export function withPartners(sharers: Sharer[], { houseId, unilateral }: Pick<TransactionReport, 'houseId' | 'unilateral'>): Sharer[] {
  const agreed = unilateral === agencies.sole ? partnersFor(listings.the(houseId)) : []
  // The agreed ratio is a percentage: 30 becomes a part of 0.3.
  const partners = agreed.map((one) => ({ employeeId: Number(one.cooperatorId), part: product(one.cooperatorRatio, 0.01) }))
  return sharers.flatMap((side) => {
    if (side.tenant !== dealSides.house) return side
    // Whoever holds the side is left out here even if the paper names him, because he gets the
    // remainder. Parts of 0 make no row.
    const others = partners.filter((one) => one.employeeId !== side.employeeId && one.part > 0)
    const shares = others.map(({ employeeId, part }) => ({ ...side, employeeId, ratio: product(side.ratio, part) }))
    // A house side of 0.4 with a partner at 0.3 gives him 0.12 and leaves 0.28. If the partners
    // take everything, the holder gets no row at all.
    const rest = { ...side, ratio: difference(side.ratio, ...shares.map(({ ratio }) => ratio)) }
    return rest.ratio > 0 ? [rest, ...shares] : shares
  })
}

/** Under a sole agency each side stands for itself, even when one agent has both. */
export function usualSharers(agent: number, houseAgent: number, unilateral: TransactionReport['unilateral'] = agencies.open): Sharer[] {
  const customerSide = { tenant: dealSides.customer, employeeId: agent, ratio: 1 }
  const houseSide = { tenant: dealSides.house, employeeId: houseAgent, ratio: 1 }
  // Each side has the full ratio of 1, so here the ratios add up per side and not over the whole
  // list.
  if (unilateral === agencies.sole) return [customerSide, houseSide]
  // Without a house agent, or with the same one on both sides, the customer side takes all.
  // Otherwise it is 60 to 40.
  if (!houseAgent || houseAgent === agent) return [customerSide]
  return [
    { ...customerSide, ratio: 0.6 },
    { ...houseSide, ratio: 0.4 },
  ]
}

/** The office collects what the parties haven't paid on their contract. */
function collectRest(deal: TransactionReport, doing: Doing): void {
  // Takes only what is still open, so a later call books nothing for sums already received.
  const open = moneyOfDeal(deal).open.filter((one) => one.receiptAmount > 0)
  if (open.length) countInReport(deal, doing)
  for (const row of revenueRows(deal, open, '实收', dayText(doing.now))) revenues.add(row)
}

/** The next step: the money comes in, the house is transferred, the sharers agree, the split is paid, unless something holds it up. */
export function moveDeal(deal: TransactionReport, doing: Doing): void {
  const at = stepIndex(deal)
  // The check for a negative index matters: a report that isn't in its table gives -1, and adding
  // 1 would send it back to the first step. At the last step there is no next one and nothing
  // happens.
  const next = at >= 0 && dealSteps(deal)[at + 1]
  if (!next || (next[1] === dealStages.paid && !mayBePaid(deal))) return
  // Asks for the step being left, so it must come before the new one is assigned. A transfer time
  // that was entered earlier is kept.
  if (deal.detailStatus === dealStages.transfer) deal.transferTime ||= timeText(doing.now)
  ;[deal.status, deal.detailStatus] = next
  // Looks at the step just reached, and comes before the payout so that the money is booked before
  // it is shared out.
  if (isCollected(deal)) collectRest(deal, doing)
  if (deal.detailStatus === dealStages.paid) payOut(deal, doing.now)
}
