import { colleagues, nameOf } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { spread } from '../../common/seeding/moments'
import { addDays, dayText, groupBy, timeText, toDate, type Seeding } from '../../core'
import { customers } from '../customers/customers'
import { listings, monthlyRent } from '../listing/listings'
import { newHouses, reports, subscriptionsOf, type Report } from '../new-houses/new-houses'
import { settled, splitOf } from './commission'
import { customerOnPaper, dues, placeOnPaper } from './deal-work'
import { distributions, revenues, dealSteps, transactionReports, type Distribution, type Revenue, type TransactionReport } from './deals'

type Kind = TransactionReport['dealType']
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
function seedTransactionReports({ random, now, scale }: Seeding): Omit<TransactionReport, 'id'>[] {
  const agents = colleagues(35).filter((one) => one.type >= 3 && one.id !== mainAgent)
  const sold = listings.where((one) => one.tradeStatus === '我售')
  const let_ = listings.where((one) => one.tradeStatus === '我租')
  const signed = reports.where((one) => one.status >= 60)
  if (sold.length === 0 || let_.length === 0 || signed.length === 0) return []
  const kept = groupBy(customers.all(), (one) => one.employeeId)
  const byPhone = new Map(customers.all().map((one) => [one.phoneNumber, one]))
  const made: Partial<Record<Kind, number>> = {}

  return Array.from({ length: scale }, () => drafts)
    .flat()
    .map(({ dealType, step, short, voided }, index) => {
      const nth = (made[dealType] = (made[dealType] ?? 0) + 1) - 1
      const isRental = dealType === 3
      const listing = isRental ? let_[nth % let_.length] : dealType === 2 || dealType === 4 ? sold[nth % sold.length] : undefined
      const report = listing ? undefined : signed[nth % signed.length]!
      const employeeId = report?.employeeId ?? (index % 2 === 0 ? mainAgent : random.pick(agents).id)
      const signingTime = spread(nth, now, random, listing?.createTime ?? report?.signTime)

      const theirs = kept.get(employeeId)?.filter((one) => one.trade === (isRental ? 1 : 2)) ?? []
      const customer = byPhone.get(report?.customers[0]?.phone ?? '') ?? random.pick(theirs.length ? theirs : kept.get(mainAgent)!)
      const price = listing
        ? isRental
          ? monthlyRent(listing)
          : listing.sellPrice * 10_000
        : (subscriptionsOf(report!.id)[0]?.totalPrice ?? 1_200_000)
      const rentMoney = isRental ? price : 0
      const commission = isRental
        ? Math.round(price * (short ? 1 : 0.8))
        : Math.round(price * { 1: 0.025, 2: 0.02, 4: 0.004, 5: 0.006, 6: 0.002 }[dealType])
      const firstPay = listing ? Math.round(commission / 2) : commission
      const steps = dealSteps({ dealType, totalCommission: commission, rentMoney })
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
        commissionMessage:
          houseEmployee && houseEmployee !== employeeId
            ? [
                { tenant: 0, employeeId, ratio: 0.6 },
                { tenant: 1, employeeId: houseEmployee, ratio: 0.4 },
              ]
            : [{ tenant: 0, employeeId, ratio: 1 }],
        contractId: '',
        contractHandler: 0,
        remark: '无',
        ...(listing ? placeOnPaper(listing) : placeOfReport(report!)),
        ...customerOnPaper(customer),
      }
    })
}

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

/** What is receivable from each side, and from collection on what came in. */
function seedRevenues(): Omit<Revenue, 'id'>[] {
  return transactionReports.all().flatMap((deal) => {
    const signed = toDate(deal.signingTime)
    const collected = deal.status >= 30 && deal.status < 1000 && deal.detailStatus >= 20
    return [...dues(deal, '应收', dayText(signed)), ...(collected ? dues(deal, '实收', dayText(addDays(signed, 3))) : [])]
  })
}

/** The split, confirmed and paid as far as the report has come. */
const seedDistributions = (): Omit<Distribution, 'id'>[] =>
  transactionReports.all().flatMap((deal) =>
    splitOf(deal).map((row) => ({
      ...row,
      ...(deal.detailStatus > 30 && { confirmFlag: 1 as const }),
      ...(deal.detailStatus === 60 && settled(row)),
    })),
  )

transactionReports.seed(seedTransactionReports)
revenues.seed(seedRevenues)
distributions.seed(seedDistributions)
