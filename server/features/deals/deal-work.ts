import { nameOf } from '../../common/people/people'
import { dayText, emit, timeText } from '../../core'
import { changeCustomerStatus } from '../customers/customer-work'
import type { CustomerRecord } from '../customers/customers'
import { buildingName, estates, ridgepoles, rooms, unitName, units } from '../estates/estates'
import { houseScore } from '../listing/house-score'
import { record, type Doing } from '../listing/listing-work'
import { landlordsOf, monthlyRent, type HouseListing } from '../listing/listings'
import { settled, splitOf } from './commission'
import { dealSteps, distributions, distributionsOf, revenues, transactionReports, type Revenue, type TransactionReport } from './deals'

declare module '../../core/events' {
  interface Events {
    'deal.filed': Doing & { deal: TransactionReport }
    'deal.step': Doing & { deal: TransactionReport }
  }
}

/** Where a deal report says that the house is, and whose it was. */
export function placeOnPaper(listing: HouseListing) {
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

export const customerOnPaper = ({ id, name, phoneNumber }: CustomerRecord) => ({
  customerId: id,
  customerName: name,
  customerPhone: phoneNumber,
})

/** What is due from each side. */
export function dues(
  { id, houseId, firstPay, secondPay, employeeId }: TransactionReport,
  kind: Revenue['receiptAndPaymentType'],
  day: string,
) {
  const amounts: [string, number][] = houseId
    ? [
        ['业主佣金', firstPay],
        ['客户佣金', secondPay],
      ]
    : [['开发商佣金', firstPay]]
  return amounts.map(([moneyType, receiptAmount]) => ({
    transactionReportId: id,
    moneyType,
    receiptAmount,
    paymentAmount: 0,
    receiptAndPaymentType: kind,
    dateOfReceiptAndPayment: day,
    costStatus: 1,
    operatorId: employeeId,
  }))
}

type Filed = Omit<TransactionReport, 'id' | 'transactionNo' | 'status' | 'detailStatus' | 'submitTime'>

/** A deal report with its amounts and its split. */
export function fileDeal(draft: Filed, doing: Doing): TransactionReport {
  const [status, detailStatus] = dealSteps(draft)[0]!
  const deal = transactionReports.add({ ...draft, transactionNo: '', status, detailStatus, submitTime: timeText(doing.now) })
  deal.transactionNo = `CJ${dayText(doing.now).replaceAll('-', '')}${String(deal.id).slice(-4)}`
  for (const row of dues(deal, '应收', dayText(doing.now))) revenues.add(row)
  for (const row of splitOf(deal)) distributions.add(row)
  emit('deal.filed', { ...doing, deal })
  return deal
}

/** The agency sold or let a listing itself: listing and customer are done. */
export function closeListing(listing: HouseListing, customer: CustomerRecord, doing: Doing): TransactionReport {
  const rental = customer.trade === 1
  const price = rental ? monthlyRent(listing) : listing.sellPrice * 10_000
  const commission = Math.round(price * (rental ? 0.8 : 0.02))
  const houseEmployee = listing.employeeUuid || listing.createBy
  const shared = houseEmployee !== doing.by
  const now = timeText(doing.now)

  listing.tradeStatus = rental ? '我租' : '我售'
  record(listing.id, 'deal', doing, '房源已成交')
  changeCustomerStatus(customer, rental ? 6 : 5, doing)
  return fileDeal(
    {
      dealType: rental ? 3 : 2,
      saleType: rental ? 3 : 2,
      auditStatus: 0,
      costStatus: 1,
      cityId: listing.cityId,
      employeeId: doing.by,
      employeeName: nameOf(doing.by),
      houseEmployeeUuid: houseEmployee,
      houseEmployeeName: nameOf(houseEmployee),
      houseScore: houseScore(listing),
      unilateral: listing.unilateralStatus,
      isGroupPlate: -1,
      transactionPrice: price,
      rentMoney: rental ? price : 0,
      firstPay: Math.round(commission / 2),
      secondPay: commission - Math.round(commission / 2),
      totalCommission: commission,
      commissionPoint: Number((commission / price).toFixed(4)),
      signingTime: now,
      subscribeTime: now,
      transferTime: '',
      onlineCollection: 1,
      commissionSharingRatio: 0.06,
      commissionMessage: [
        { tenant: 0, employeeId: doing.by, ratio: shared ? 0.6 : 1 },
        ...(shared ? [{ tenant: 1 as const, employeeId: houseEmployee, ratio: 0.4 }] : []),
      ],
      contractId: '',
      contractHandler: 0,
      remark: '无',
      ...placeOnPaper(listing),
      ...customerOnPaper(customer),
    },
    doing,
  )
}

/** The next step: the money comes in, the sharers agree, the split is paid. */
export function moveDeal(deal: TransactionReport, doing: Doing): void {
  const steps = dealSteps(deal)
  const next = steps[steps.findIndex(([status, detail]) => status === deal.status && detail === deal.detailStatus) + 1]
  if (!next) return
  ;[deal.status, deal.detailStatus] = next
  if (deal.detailStatus === 20) for (const row of dues(deal, '实收', dayText(doing.now))) revenues.add(row)
  if (deal.detailStatus === 60) for (const row of distributionsOf(deal.id)) Object.assign(row, settled(row))
  emit('deal.step', { ...doing, deal })
}
