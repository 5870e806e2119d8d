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
  changeRecords?: string[]
  /** Pictures of the channel party's invoices. */
  channelInvoices?: string[]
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
  deptId: number
  deptName: string
  /** Its side; missing for what is taken off the whole commission. */
  tenant?: Sharer['tenant']
  /** The sharer whose part it comes from; missing for a cost. */
  belongingEmployeeId?: number
  /** 9 tax, 10 platform, 8 shared cost; 6 agent, 4 store owner, 1 director, 21 deputy, 5 recruiter */
  performanceType: number
  commissionSharingRatio: number
  confirmFlag: 0 | 1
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
}

export interface ShareInvoice {
  /** 10 rejected, and so open again; 20 invoiced, 30 received, 35 and 36 rebate due, 40 rebated, 50 in review */
  status: number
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

export const voided = 1000
/** Its sharers confirm at the step 30/30; those of the other kinds whenever they like, once it is signed. */
export const confirmsAtStep = ({ dealType }: Pick<TransactionReport, 'dealType'>) => [2, 3, 4].includes(dealType)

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

/** Its place among its steps; -1 when it is voided. */
export const stepIndex = (deal: TransactionReport) =>
  dealSteps(deal).findIndex(([status, detail]) => status === deal.status && detail === deal.detailStatus)

/** The commission has come in. */
export const isCollected = ({ status, detailStatus }: Pick<TransactionReport, 'status' | 'detailStatus'>) =>
  status !== voided && detailStatus >= 20

const filed = {
  of: transactionReports,
  at: (one: TransactionReport) => one.signingTime,
  who: (one: TransactionReport) => one.employeeId,
}
const valid = (dealType: TransactionReport['dealType']) => (one: TransactionReport) => one.dealType === dealType && one.status !== voided

measure('saleDeal', { ...filed, when: valid(2) })
measure('rentDeal', { ...filed, when: valid(3) })
measure('financeDeal', { ...filed, when: valid(4) })
/** What an agent's deals earned the agency. */
measure('performance', { ...filed, when: (one) => one.status !== voided, worth: (one) => one.totalCommission })
/** What each sharer gets of it. */
measure('commission', {
  of: distributions,
  at: (one) => transactionReports.get(one.transactionReportId)?.signingTime,
  who: (one) => one.employeeId,
  when: (one) => one.employeeId > 0 && transactionReports.get(one.transactionReportId)?.status !== voided,
  worth: (one) => one.receiptAmount,
})
