import { Refusal } from '@/api'
import { open } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import type { Value } from '@/runtime/text/values'

type Texts =
  | 'transactionNo'
  | 'employeeName'
  | 'dealCompany'
  | 'employeeCompany'
  | 'customerName'
  | 'customerPhone'
  | 'customerSource'
  | 'propertyOwnerName'
  | 'propertyOwnerPhone'
  | 'estateName'
  | 'buildingName'
  | 'unitName'
  | 'houseEmployeeName'
  | 'signingTime'
  | 'subscribeTime'
  | 'transferTime'
  | 'commissionExaminePhone'
  | 'transactionPhoneNumber'
  | 'remark'
type Codes =
  | 'dealType'
  | 'saleType'
  | 'status'
  | 'detailStatus'
  | 'auditStatus'
  | 'costStatus'
  | 'unilateral'
  | 'isGroupPlate'
  | 'onlineCollection'
  | 'employeeId'
  | 'customerId'
  | 'houseId'
  | 'houseEmployeeUuid'
  | 'contractHandler'
type Figures =
  | 'floor'
  | 'roomNo'
  | 'houseScore'
  | 'transactionPrice'
  | 'commissionPoint'
  | 'commissionSharingRatio'
  | 'firstPay'
  | 'secondPay'
  | 'agencyFee'
  | 'totalCommission'
  | 'rentMoney'

/** A deal report. Amounts are yuan; `commissionPoint` and the tax `commissionSharingRatio` are fractions. */
export interface TransactionReport extends Partial<Record<Texts, string | null> & Record<Codes, number | null> & Record<Figures, Value>> {
  id: number
  /** In lists, for the kinds that are `confirmedAtStep`: 1 the user has confirmed his share, 0 not yet. */
  confirmFlag?: number | null
  /** In lists, for the other kinds: 0 he has confirmed it, 1 not yet. */
  shareConfirmation?: number | null
}

export const dealTypes = { newHouse: 1, secondHand: 2, rental: 3, finance: 4, decoration: 5, reward: 6 } as const

/** Of `status`, those that decide something. */
export const dealStates = { underWay: 30, settled: 40, voided: 1000 } as const
/** Of `detailStatus`, which tells how far a report that is under way has come. */
export const dealStages = { confirming: 30, payoutReview: 40 } as const

const kindLabels: Record<string, string> = { 1: '新房', 2: '二手', 3: '租赁', 4: '金融', 5: '装修', 6: '成交奖' }
export const kindOf = ({ dealType }: Pick<TransactionReport, 'dealType'>): string => own(kindLabels, String(dealType)) ?? ''

export const isOfKind = ({ dealType }: Pick<TransactionReport, 'dealType'>, ...kinds: (keyof typeof dealTypes)[]): boolean =>
  kinds.some((kind) => dealTypes[kind] === dealType)

/** These kinds have a step of their own at which the sharers confirm. */
export const confirmedAtStep = (report: TransactionReport): boolean => isOfKind(report, 'secondHand', 'rental', 'finance')

/** The server accepted a request, and left out what it was asked for. */
export const incomplete = () => new Refusal('数据获取失败', 200)

/** A channel party collects its part against an invoice. */
export const hasChannel = ({ costStatus }: TransactionReport): boolean => [3, 4, 5].includes(Number(costStatus))

export const openReport = (bySides: boolean, id: Value, costStatus: Value): void =>
  open(bySides ? 'secondReportDetail' : 'newReportDtail', { id: id ?? '', costStatus: costStatus ?? '' })

/** How a commission is collected (`onlineCollection`), and the percent of tax that goes with it. */
export const collections = [
  { label: '对公户收款', value: 1, tax: 6 },
  { label: '支付宝收款', value: 2, tax: 0.6 },
]
