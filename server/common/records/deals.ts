import type { Code } from '../../../src/api/codes/code'
import {
  type DealType,
  collectionWays,
  dealSides,
  dealStages,
  dealStates,
  dealTypes,
  invoiceStates,
  saleTypes,
  shareRoles,
  groupPlates,
  confirmations,
  confirmedAtStep,
} from '../../../src/api/codes/deals'
import { agencies } from '../../../src/api/codes/listings'
import { difference, product, rounded, sum } from '../../../src/runtime/text/money'
import { measure, table, type Row } from '../../core'

/** A deal report. It is a paper: names and places are those of the day it was filed. */
export interface TransactionReport extends Row {
  transactionNo: string
  dealType: DealType
  saleType: Code<typeof saleTypes>
  /** With `detailStatus` a pair of `dealSteps`, unless it is voided. */
  status: number
  detailStatus: number
  auditStatus: number
  /** 0 on reports from before there was one; with 3 to 5 a channel party collects its part against an invoice. */
  costStatus: number
  cityId: number
  /** The company that collects the commission, and that the departments invoice for their shares. */
  companyId: number
  employeeId: number
  employeeName: string
  customerId: number
  customerName: string
  customerPhone: string
  propertyOwnerName: string
  propertyOwnerPhone: string
  /** The listing; 0 for the kinds that come from a new house. */
  houseId: number
  /** The report to the project; 0 for the other kinds. */
  reportId: number
  /** Which of that report's subscriptions. */
  subscriptionId?: number
  estateName: string
  buildingName: string
  unitName: string
  floor: string
  roomNo: string
  houseEmployeeUuid: number
  houseEmployeeName: string
  houseScore: number
  unilateral: Code<typeof agencies>
  isGroupPlate: Code<typeof groupPlates>
  /** Yuan, as all amounts here. */
  transactionPrice: number
  rentMoney: number
  firstPay: number
  secondPay: number
  totalCommission: number
  commissionPoint: number
  signingTime: string
  subscribeTime: string
  transferTime: string
  submitTime: string
  /** The tax goes with it. */
  onlineCollection: Code<typeof collectionWays>
  commissionSharingRatio: number
  commissionMessage: Sharer[]
  contractId: string
  contractHandler: number
  remark: string
  changeRecords?: string[]
  /** An objection to its split was granted, and the office has yet to enter the new ratios. */
  toBeSharedAnew?: true
  /** Pictures of the channel party's invoices. */
  channelInvoices?: string[]
}

/** One person's share as it was agreed. */
export interface Sharer {
  tenant: Code<typeof dealSides>
  employeeId: number
  ratio: number
}

/** An amount of a report: "应收", "实收" or "实付". */
export interface Revenue extends Row {
  transactionReportId: number
  moneyType: string
  receiptAmount: number
  paymentAmount: number
  receiptAndPaymentType: '应收' | '实收' | '实付'
  dateOfReceiptAndPayment: string
  costStatus: number
  operatorId: number
}

/** One row of a commission split: a person in a role, or a cost that nobody gets. */
export interface Distribution extends Row {
  transactionReportId: number
  /** 0 for a cost. */
  employeeId: number
  employeeName: string
  deptId: number
  deptName: string
  /** Its side; missing for what is taken off the whole commission. */
  tenant?: Sharer['tenant']
  /** The sharer whose part it comes from; missing for a cost. */
  belongingEmployeeId?: number
  performanceType: Code<typeof shareRoles>
  commissionSharingRatio: number
  confirmFlag: Code<typeof confirmations>
  /** Payable, paid, deducted, net; and of the net amount, what earlier payouts and the last one issued. */
  receiptAmount: number
  paidPerformance: number
  deductionAmount: number
  paidAmount: number
  issuedAmount: number
  thisActualIssue: number
  distributionDescribe: string
  /** When it was settled. */
  payTime?: string
  /** What its department handed in for it. */
  invoice?: ShareInvoice
  /** What was withheld from it has been invoiced, too, and paid. */
  rebated?: true
}

export interface ShareInvoice {
  status: Code<typeof invoiceStates>
  pictures: string[]
  /** Why it was rejected. */
  reason?: string
}

export const transactionReports = table<TransactionReport>('transactionReports', { from: 1_500_001 })
export const revenues = table<Revenue>('revenues', { from: 1_510_001 })
export const distributions = table<Distribution>('distributions', { from: 1_530_001 })

export const distributionsOf = distributions.by((one) => one.transactionReportId)
const revenuesOfReport = revenues.by((one) => one.transactionReportId)
export const revenuesOf = (reportId: number, kind: Revenue['receiptAndPaymentType']) =>
  revenuesOfReport(reportId).filter((one) => one.receiptAndPaymentType === kind)

type Step = readonly [status: number, detailStatus: number]
const { unpaid, toSubmit, toSign, underWay, settled } = dealStates
const { begun, collecting, collectionReview, transfer, confirming, toPay, payoutReview, paying, paid } = dealStages
const newHouse: Step[] = [
  [toSubmit, begun],
  [toSign, begun],
  [underWay, begun],
  [underWay, collecting],
  [underWay, collectionReview],
  [underWay, toPay],
  [underWay, payoutReview],
  [underWay, paying],
  [underWay, paid],
  [settled, paid],
]
const secondHand: Step[] = [
  [toSubmit, begun],
  [underWay, collecting],
  [underWay, collectionReview],
  [underWay, transfer],
  [underWay, confirming],
  [underWay, toPay],
  [underWay, payoutReview],
  [underWay, paying],
  [underWay, paid],
  [settled, paid],
]
const rental: Step[] = [
  [toSubmit, begun],
  [underWay, collecting],
  [underWay, collectionReview],
  [underWay, toPay],
  [underWay, confirming],
  [underWay, payoutReview],
  [underWay, paying],
  [underWay, paid],
  [settled, paid],
]

/** The steps that a report goes through, in order. A rental that earns a month's rent or more is settled at once. */
export function dealSteps({
  dealType,
  totalCommission,
  rentMoney,
}: Pick<TransactionReport, 'dealType' | 'totalCommission' | 'rentMoney'>): Step[] {
  if (dealType === dealTypes.secondHand || dealType === dealTypes.finance) return secondHand
  if (dealType !== dealTypes.rental) return newHouse
  return totalCommission < rentMoney
    ? rental
    : [
        [unpaid, begun],
        [settled, paid],
      ]
}

/** The step of a report that was handed in: until then one on a contract lacks its receivables. */
export const beginsAt = (deal: Parameters<typeof dealSteps>[0]): number =>
  dealSteps(deal).findIndex(([status]) => status !== toSubmit || !confirmedAtStep(deal))

const trades = {
  [dealTypes.newHouse]: dealTypes.newHouse,
  [dealTypes.decoration]: dealTypes.newHouse,
  [dealTypes.reward]: dealTypes.newHouse,
  [dealTypes.secondHand]: dealTypes.secondHand,
  [dealTypes.finance]: dealTypes.secondHand,
  [dealTypes.rental]: dealTypes.rental,
}

/** Whose commission it adds to: finance goes with the sale, decoration and rewards with the new house that they come from. */
export const tradeOf = ({ dealType }: Pick<TransactionReport, 'dealType'>) => trades[dealType]

/** Its place among its steps; -1 when it is voided. */
export const stepIndex = (deal: TransactionReport) =>
  dealSteps(deal).findIndex(([status, detail]) => status === deal.status && detail === deal.detailStatus)

/** The commission has come in. */
export const isCollected = ({ status, detailStatus }: Pick<TransactionReport, 'status' | 'detailStatus'>) =>
  status !== dealStates.voided && detailStatus >= dealStages.collectionReview

const filed = {
  of: transactionReports,
  at: (one: TransactionReport) => one.signingTime,
  who: (one: TransactionReport) => one.employeeId,
}
const valid = (dealType: TransactionReport['dealType']) => (one: TransactionReport) =>
  one.dealType === dealType && one.status !== dealStates.voided

measure('saleDeal', { ...filed, when: valid(dealTypes.secondHand) })
measure('rentDeal', { ...filed, when: valid(dealTypes.rental) })
/** What somebody's part of a deal earned the agency: its commission from one fraction up to another. */
export interface Earning extends Row {
  deal: TransactionReport
  employeeId: number
  from: number
  to: number
}

/** The whole commission by those who share the deal, whatever their ratios make in all. */
function earningsOf(deal: TransactionReport): Earning[] {
  const { id, commissionMessage, employeeId } = deal
  let whole = 0
  const parts = commissionMessage.map((one) => ({ employeeId: one.employeeId, from: whole, to: (whole = sum(whole, one.ratio)) }))
  if (!whole) return [{ id, deal, employeeId, from: 0, to: 1 }]
  return parts.map((one) => ({ ...one, id, deal, from: one.from / whole, to: one.to / whole }))
}

/** To the fen, so that the parts of a deal add up. */
export const amountOf = ({ deal, from, to }: Earning): number => {
  const [before, after] = [from, to].map((part) => rounded(product(deal.totalCommission, part)))
  return difference(after, before)
}

measure<Earning>('performance', {
  of: { where: (test) => transactionReports.all().flatMap((deal) => earningsOf(deal).filter(test)) },
  at: ({ deal }) => deal.signingTime,
  who: (one) => one.employeeId,
  when: ({ deal }) => deal.status !== dealStates.voided,
  worth: amountOf,
})
/** What each sharer gets of it. */
measure('commission', {
  of: distributions,
  at: (one) => transactionReports.get(one.transactionReportId)?.signingTime,
  who: (one) => one.employeeId,
  when: (one) => one.employeeId > 0 && transactionReports.get(one.transactionReportId)?.status !== dealStates.voided,
  worth: (one) => one.receiptAmount,
})
