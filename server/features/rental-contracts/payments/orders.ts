import { collectionServices, contractStates, type CollectionService } from '../../../../src/api/codes/contracts'
import { amountText } from '../../../../src/runtime/text/values'
import { notify } from '../../../common/chat/chat'
import { employees } from '../../../common/people/people'
import { listings } from '../../../common/records/listings'
import { contracts, staffOf, type Contract } from '../../../common/signing/contracts'
import { table, timeText, toDate, type Row } from '../../../core'
import { here } from '../../../core/pictures'
import { limits } from '../../../limits'

export const services = { [collectionServices.alipay]: '支付宝', [collectionServices.wechat]: '微信' }

/** Where a city's payments go with one service. */
interface CollectionAccount extends Row {
  cityId: number
  type: CollectionService
  /** Missing until the office has named who collects. */
  companyName?: string
}

/** A payment that is asked of one of a contract's parties. Its names are those of the day it was made. */
export interface PaymentOrder extends Row {
  orderNo: string
  type: CollectionService
  contractId: number
  /** The payer. */
  userId: number
  payerName: string
  companyName: string
  /** Yuan, with two decimals. */
  amount: string
  moneyType: string
  /** Who asked for it. */
  employeeId: number
  createTime: string
  /** Empty until it is paid. */
  payTime: string
  /** Of its pages. */
  key: string
}

export const collectionAccounts = table<CollectionAccount>('collectionAccounts', { from: 1_659_901 })
export const paymentOrders = table<PaymentOrder>('paymentOrders', { from: 1_660_001 })

export const accountOf = (cityId: number, type: number) => collectionAccounts.find((one) => one.cityId === cityId && one.type === type)

/** A contract's payments go to the city of its house. */
export const cityOf = ({ houseId, employeeId }: Contract) => (listings.get(houseId) ?? employees.get(employeeId))?.cityId ?? 0

/** The parties from outside the agency. They have no account here, so their place in the contract gives their number. */
export const payersOf = ({ id, fddSignatures }: Contract) =>
  fddSignatures.flatMap(({ name, employeeId }, index) => (employeeId ? [] : { id: index + 1, userId: id * 100 + index + 1, name }))

export const orderNumber = (createTime: string, serial: number) => createTime.replaceAll(/\D/g, '') + String(serial).padStart(6, '0')

/** Nobody pays for a contract that was voided while its code was out. */
export function tradeStatus({ payTime, createTime, contractId }: PaymentOrder, now: Date) {
  if (payTime) return 'TRADE_SUCCESS'
  const isInTime = now.getTime() - toDate(createTime).getTime() <= limits.payMinutes * 60_000
  return isInTime && contracts.get(contractId)?.contractType === contractStates.archived ? 'WAIT_BUYER_PAY' : 'TRADE_CLOSED'
}

export const isPayable = (order: PaymentOrder, now: Date) => tradeStatus(order, now) === 'WAIT_BUYER_PAY'

/** False when it is paid already, or too late. Whoever asked for it may have left the code long ago, so he is told. */
export function pay(order: PaymentOrder, now: Date): boolean {
  if (!isPayable(order, now)) return false
  order.payTime = timeText(now)
  const contract = contracts.the(order.contractId)
  const text = `${order.payerName}已支付《${contract.docTitle}》的${order.moneyType}${amountText(order.amount, '元')}。`
  for (const employeeId of new Set([order.employeeId, ...staffOf(contract)]))
    notify(employeeId, { title: '收款到账', text, open: `contractDetail?contractId=${contract.id}` }, order.payTime)
  return true
}

export const ordersOf = paymentOrders.by((one) => one.contractId)
export const paidOn = (contractId: number) => ordersOf(contractId).filter((one) => one.payTime !== '')

export const payAddress = ({ key }: PaymentOrder) => `${here}/pages/pay/${key}`
export const receiptAddress = ({ key }: PaymentOrder) => `${here}/pages/receipt/${key}`
