import { Refusal } from '@/api'
import { collectionWays, dealTypes } from '@/api/codes/deals'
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
  /** In lists: whether the user has confirmed his share. Which of the two counts hangs on the kind (`confirmedAtStep`). */
  confirmFlag?: number | null
  shareConfirmation?: number | null
}

const kindLabels: Record<string, string> = {
  [dealTypes.newHouse]: '新房',
  [dealTypes.secondHand]: '二手',
  [dealTypes.rental]: '租赁',
  [dealTypes.finance]: '金融',
  [dealTypes.decoration]: '装修',
  [dealTypes.reward]: '成交奖',
}
export const kindOf = ({ dealType }: Pick<TransactionReport, 'dealType'>): string => own(kindLabels, String(dealType)) ?? ''

export const isOfKind = ({ dealType }: Pick<TransactionReport, 'dealType'>, ...kinds: (keyof typeof dealTypes)[]): boolean =>
  kinds.some((kind) => dealTypes[kind] === dealType)

/** The server accepted a request, and left out what it was asked for. */
export const incomplete = () => new Refusal('数据获取失败', 200)

export const openReport = (bySides: boolean, id: Value, costStatus: Value): void =>
  open(bySides ? 'secondReportDetail' : 'newReportDtail', { id: id ?? '', costStatus: costStatus ?? '' })

/** How a commission is collected (`onlineCollection`), and the percent of tax that goes with it. */
export const collections = [
  { label: '对公户收款', value: collectionWays.company, tax: 6 },
  { label: '支付宝收款', value: collectionWays.alipay, tax: 0.6 },
]
