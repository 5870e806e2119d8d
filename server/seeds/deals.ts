/*
 * Builds the practice deals and the money that follows from them. Each draft becomes a full report
 * by being paired with a listing or a signed new-house report, an agent and a customer, so those
 * tables must be filled first. Revenues and distributions start from the stored transaction
 * reports and therefore have to be seeded after them.
 */
import { addDays, dayText, groupBy, timeText, toDate, type Seeding } from '../core'
import { splitOf } from '../features/commission'
import { customers, type CustomerRecord } from '../features/customers'
import { dealSteps, transactionReports, type Distribution, type Revenue, type TransactionReport } from '../features/deals'
import { buildingName, estates, ridgepoles, rooms, unitName, units } from '../features/estates'
import { landlordsOf, listings, monthlyRent, type HouseListing } from '../features/listings'
import { newHouses, reports, subscriptionsOf, type Report } from '../features/new-houses'
import { colleagues, nameOf } from '../features/people'
import { mainAgent } from './main-agent'
import { spread } from './moments'

type Kind = TransactionReport['dealType']
/**
 * `step` is an index into what `dealSteps` returns, not a status. `short` makes the commission of
 * a rental a whole month's rent, and `voided` replaces the status by 1000 but leaves the detail
 * status of the step.
 */
type Draft = { dealType: Kind; step: number; short?: boolean; voided?: boolean }

/** Every step of every kind once, one voided report, and some more that are settled. */
const drafts: Draft[] = [
  ...([2, 1, 3, 4, 5, 6] as Kind[]).flatMap((dealType) =>
    Array.from({ length: dealType === 3 ? 9 : 10 }, (_, step) => ({ dealType, step })),
  ),
  { dealType: 3, step: 0, short: true },
  { dealType: 3, step: 1, short: true },
  { dealType: 2, step: 4, voided: true },
  ...Array.from({ length: 28 }, (_, index) => ({ dealType: index % 5 < 2 ? (2 as const) : (1 as const), step: 9 - (index % 3) })),
]

/** Newest first within each kind, so that sales, rentals and new houses all have one today. */
export function seedTransactionReports({ random, now, scale }: Seeding): Omit<TransactionReport, 'id'>[] {
  const agents = colleagues(35).filter((one) => one.type >= 3 && one.id !== mainAgent)
  const sold = listings.where((one) => one.tradeStatus === '我售')
  const let_ = listings.where((one) => one.tradeStatus === '我租')
  const signed = reports.where((one) => one.status >= 60)
  // The picks below take a remainder by these lengths, so an empty list would yield no listing or
  // report to build on.
  if (sold.length === 0 || let_.length === 0 || signed.length === 0) return []
  // Customers by their agent, so that a deal can go to somebody whom its agent really looks after.
  const kept = groupBy(customers.all(), (one) => one.employeeId)
  const byPhone = new Map(customers.all().map((one) => [one.phoneNumber, one]))
  const made: Partial<Record<Kind, number>> = {}

  // The drafts are repeated `scale` times. `index` runs on through all the copies, which keeps the
  // transaction numbers apart.
  return Array.from({ length: scale }, () => drafts).flat().map(({ dealType, step, short, voided }, index) => {
    // Counts from 0 within a kind, across the copies too. `spread` puts number 0 on today, so a
    // running index over all kinds would leave most of them without a deal today.
    const nth = (made[dealType] = (made[dealType] ?? 0) + 1) - 1
    const isRental = dealType === 3
    // Kinds 2, 3 and 4 rest on a listing, the others on a new-house report. The remainder starts
    // the list again when there are more deals than listings, so one listing can stand in several
    // deals.
    const listing = isRental ? let_[nth % let_.length] : dealType === 2 || dealType === 4 ? sold[nth % sold.length] : undefined
    const report = listing ? undefined : signed[nth % signed.length]!
    const employeeId = report?.employeeId ?? (index % 2 === 0 ? mainAgent : random.pick(agents).id)
    // The last argument keeps the signing from falling before the listing was made or the report
    // was signed.
    const signingTime = spread(nth, now, random, listing?.createTime ?? report?.signTime)

    const theirs = kept.get(employeeId)?.filter((one) => one.trade === (isRental ? 1 : 2)) ?? []
    // The customer named in the report comes first, found by phone number. Otherwise one of the
    // agent's own with the fitting trade is drawn, and failing that any customer of the main
    // agent, who must therefore have at least one.
    const customer = byPhone.get(report?.customers[0]?.phone ?? '') ?? random.pick(theirs.length ? theirs : kept.get(mainAgent)!)
    // `sellPrice` counts in ten thousands: 150 becomes 1,500,000. A report without a subscription
    // gets a fixed price.
    const price = listing ? (isRental ? monthlyRent(listing) : listing.sellPrice * 10_000) : (subscriptionsOf(report!.id)[0]?.totalPrice ?? 1_200_000)
    const rentMoney = isRental ? price : 0
    // A rent of 3,000 gives 2,400, or 3,000 when `short`; a sale of kind 2 at 1,500,000 gives
    // 30,000.
    const commission = isRental ? Math.round(price * (short ? 1 : 0.8)) : Math.round(price * { 1: 0.025, 2: 0.02, 4: 0.004, 5: 0.006, 6: 0.002 }[dealType])
    // The second payment is later taken as the remainder, so rounding loses nothing: 2,401 splits
    // into 1,201 and 1,200. Without a listing the first payment is the whole.
    const firstPay = listing ? Math.round(commission / 2) : commission
    const steps = dealSteps({ dealType, totalCommission: commission, rentMoney })
    // A draft that reaches past the end of its kind's steps gets the last one.
    const [status, detailStatus] = steps[Math.min(step, steps.length - 1)]!
    const online = index % 3 === 0 ? 2 : 1
    const houseEmployee = listing ? listing.employeeUuid || listing.createBy : 0
    return {
      transactionNo: `CJ${dayText(toDate(signingTime)).replaceAll('-', '')}${String(index + 1).padStart(4, '0')}`,
      dealType,
      saleType: isRental ? 3 : 2,
      status: voided ? 1000 : status,
      detailStatus,
      auditStatus: index === 20 ? 5 : 0,
      costStatus: 1,
      cityId: 35,
      employeeId,
      employeeName: nameOf(employeeId),
      houseEmployeeUuid: houseEmployee,
      houseEmployeeName: nameOf(houseEmployee),
      houseScore: listing ? 60 + (index % 40) : 0,
      unilateral: listing?.unilateralStatus ?? 1,
      isGroupPlate: index % 4 ? -1 : 1,
      transactionPrice: price,
      rentMoney,
      firstPay,
      secondPay: commission - firstPay,
      totalCommission: commission,
      commissionPoint: Number((commission / price).toFixed(4)),
      signingTime,
      subscribeTime: signingTime,
      transferTime: detailStatus > 21 && listing && !isRental ? timeText(addDays(toDate(signingTime), 30)) : '',
      submitTime: signingTime,
      onlineCollection: online,
      commissionSharingRatio: online === 2 ? 0.006 : 0.06,
      commissionMessage: houseEmployee && houseEmployee !== employeeId
        ? [{ tenant: 0, employeeId, ratio: 0.6 }, { tenant: 1, employeeId: houseEmployee, ratio: 0.4 }]
        : [{ tenant: 0, employeeId, ratio: 1 }],
      contractId: '',
      contractHandler: 0,
      remark: '无',
      ...(listing ? placeOfListing(listing) : placeOfReport(report!)),
      ...told(customer),
    }
  })
}

/**
 * The `houseId` of the result is the id of the listing, whereas `listing.houseId` is the key of
 * the room and its landlords.
 */
function placeOfListing(listing: HouseListing) {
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
 * The `houseId` of 0 is what later tells `seedRevenues` that the developer pays. The floor is the
 * house number without its last two characters, so 1203 is on floor 12; with no subscription these
 * fields stay empty.
 */
function placeOfReport({ id, newHouseId }: Report) {
  const bought = subscriptionsOf(id)[0]
  return {
    houseId: 0,
    reportId: id,
    estateName: newHouses.get(newHouseId)?.name ?? '',
    buildingName: bought?.buildingName ?? '',
    unitName: bought?.unitName ?? '',
    floor: bought?.houseNumber.slice(0, -2) ?? '',
    roomNo: bought?.houseNumber ?? '',
    propertyOwnerName: '',
    propertyOwnerPhone: '',
  }
}

const told = ({ id, name, phoneNumber }: CustomerRecord) => ({ customerId: id, customerName: name, customerPhone: phoneNumber })

/** What is receivable from each side, and from collection on what came in. */
export function seedRevenues(): Omit<Revenue, 'id'>[] {
  return transactionReports.all().flatMap(({ id, houseId, firstPay, secondPay, signingTime, employeeId, detailStatus, status }) => {
    // A deal on a listing is owed by two sides, the owner and the customer; any other by the
    // developer alone.
    const due = (houseId ? [['业主佣金', firstPay], ['客户佣金', secondPay]] : [['开发商佣金', firstPay]]) as [string, number][]
    const rows = (receiptAndPaymentType: Revenue['receiptAndPaymentType'], days: number) =>
      due.map(([moneyType, receiptAmount]) => ({
        transactionReportId: id,
        moneyType,
        receiptAmount,
        paymentAmount: 0,
        receiptAndPaymentType,
        dateOfReceiptAndPayment: dayText(addDays(toDate(signingTime), days)),
        costStatus: 1,
        operatorId: employeeId,
      }))
    // Receivables are dated on the day of signing, receipts three days later. The upper bound
    // leaves out voided reports, whose status is 1000 whatever their step.
    return [...rows('应收', 0), ...(status >= 30 && status < 1000 && detailStatus > 20 ? rows('实收', 3) : [])]
  })
}

/** The split, confirmed and paid as far as the report has come. */
export function seedDistributions(): Omit<Distribution, 'id'>[] {
  return transactionReports.all().flatMap((report) => {
    const settled = report.detailStatus === 60
    const confirmed = settled || report.detailStatus > 30
    return splitOf(report).map((row) => {
      // Before the settlement, or in a row without an employee, no paid amounts are filled in;
      // only the confirmation may be raised to 1.
      if (!settled || !row.employeeId) return { ...row, confirmFlag: confirmed ? (1 as const) : row.confirmFlag }
      // Rounds to two decimals. Of 10,000 received, 9,600 is performance and 400 deduction; the
      // 9,200 paid is made up of 5,500 and 3,700.
      const part = (share: number) => Math.round(row.receiptAmount * share * 100) / 100
      return {
        ...row,
        confirmFlag: 1 as const,
        paidPerformance: part(0.96),
        deductionAmount: part(0.04),
        paidAmount: part(0.92),
        issuedAmount: part(0.55),
        thisActualIssue: part(0.37),
      }
    })
  })
}
