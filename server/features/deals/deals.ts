import { measure, table, type Row } from '../../core'

/** A deal report. It is a paper: names and places are those of the day it was filed. */
export interface TransactionReport extends Row {
  transactionNo: string
  /** 1 new house, 2 second-hand, 3 rental, 4 finance, 5 decoration, 6 reward */
  dealType: 1 | 2 | 3 | 4 | 5 | 6
  /** Kind of its contract: 2 sale, 3 rental. */
  saleType: 2 | 3
  /** A pair of `dealSteps`; `status` 1000 when voided. */
  status: number
  detailStatus: number
  /** 5 while its split is being changed. */
  auditStatus: number
  costStatus: number
  cityId: number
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
  estateName: string
  buildingName: string
  unitName: string
  floor: string
  roomNo: string
  houseEmployeeUuid: number
  houseEmployeeName: string
  houseScore: number
  unilateral: 1 | 2
  isGroupPlate: 1 | -1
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
  /** 1 company account, 2 Alipay; the tax goes with it. */
  onlineCollection: 1 | 2
  commissionSharingRatio: number
  commissionMessage: Sharer[]
  contractId: string
  contractHandler: number
  remark: string
}

/** One person's share as it was agreed: `tenant` 0 on the customer's side, 1 on the house's. */
export interface Sharer {
  tenant: 0 | 1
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
  deptName: string
  /** 9 tax, 10 platform, 8 shared cost; 6 agent, 4 store owner, 1 director, 21 deputy, 5 recruiter */
  performanceType: number
  commissionSharingRatio: number
  confirmFlag: 0 | 1
  /** Payable, paid, deducted, net, issued so far, issued this time. */
  receiptAmount: number
  paidPerformance: number
  deductionAmount: number
  paidAmount: number
  issuedAmount: number
  thisActualIssue: number
  distributionDescribe: string
}

export const transactionReports = table<TransactionReport>('transactionReports', { from: 1_500_001 })
export const revenues = table<Revenue>('revenues', { from: 1_510_001 })
export const distributions = table<Distribution>('distributions', { from: 1_530_001 })

export const distributionsOf = distributions.by((one) => one.transactionReportId)

type Step = readonly [status: number, detailStatus: number]
const newHouse: Step[] = [
  [10, 0],
  [20, 0],
  [30, 0],
  [30, 10],
  [30, 20],
  [30, 35],
  [30, 40],
  [30, 50],
  [30, 60],
  [40, 60],
]
const secondHand: Step[] = [
  [10, 0],
  [30, 10],
  [30, 20],
  [30, 21],
  [30, 30],
  [30, 35],
  [30, 40],
  [30, 50],
  [30, 60],
  [40, 60],
]
const rental: Step[] = [
  [10, 0],
  [30, 10],
  [30, 20],
  [30, 35],
  [30, 30],
  [30, 40],
  [30, 50],
  [30, 60],
  [40, 60],
]

/** The steps that a report goes through, in order. A rental that earns a month's rent or more is settled at once. */
export function dealSteps({
  dealType,
  totalCommission,
  rentMoney,
}: Pick<TransactionReport, 'dealType' | 'totalCommission' | 'rentMoney'>): Step[] {
  if (dealType === 2 || dealType === 4) return secondHand
  if (dealType !== 3) return newHouse
  return totalCommission < rentMoney
    ? rental
    : [
        [0, 0],
        [40, 60],
      ]
}

const filed = {
  of: transactionReports,
  at: (one: TransactionReport) => one.signingTime,
  who: (one: TransactionReport) => one.employeeId,
}
const valid = (dealType: TransactionReport['dealType']) => (one: TransactionReport) => one.dealType === dealType && one.status !== 1000

measure('saleDeal', { ...filed, when: valid(2) })
measure('rentDeal', { ...filed, when: valid(3) })
measure('financeDeal', { ...filed, when: valid(4) })
/** What an agent's deals earned the agency. */
measure('performance', { ...filed, when: (one) => one.status !== 1000, worth: (one) => one.totalCommission })
/** What each sharer gets of it. */
measure('commission', {
  of: distributions,
  at: (one) => transactionReports.get(one.transactionReportId)?.signingTime,
  who: (one) => one.employeeId,
  when: (one) => one.employeeId > 0 && transactionReports.get(one.transactionReportId)?.status !== 1000,
  worth: (one) => one.receiptAmount,
})
