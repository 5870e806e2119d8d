/*
 * Describes the two services that payments are collected with, and sums up what was paid on a
 * contract. Both descriptions have the same keys, so a screen can take either and call the
 * operations it names.
 */
import { api } from '@/api'
import { collectionServices } from '@/api/codes/contracts'
import { amountText, type Value } from '@/runtime/text/values'
import alipayLogo from './alipay.svg'
import wechatLogo from './wechat-pay.svg'

/**
 * `order` and `state` name the operations that create an order and ask how it stands; `as const`
 * keeps them as literal types.
 */
export const alipay = {
  type: collectionServices.alipay,
  word: '支付宝',
  logo: alipayLogo,
  colour: 'var(--link)',
  order: 'saveCustomerCommissionOrder',
  state: 'getCustomerCommissionOrderNew',
} as const

export const wechat = {
  type: collectionServices.wechat,
  word: '微信',
  logo: wechatLogo,
  colour: 'var(--good)',
  order: 'saveWechatCustomerCommissionOrder',
  state: 'getWechatPayOrderStatus',
} as const

/** What a payment is collected with. */
export type Service = typeof alipay | typeof wechat

export const isPaid = (tradeStatus: string | null): boolean => tradeStatus === 'TRADE_SUCCESS'

/** "代收定金15,000元、客户佣金500元": what was paid on a contract, named by its `fddRecordId`; "" when nothing was. */
export async function collectedOn(fddRecordId: Value): Promise<string> {
  // Unpaid orders are in the list too and are left out. A payment without a kind shows its amount
  // alone.
  const { data } = await api.getOrderInfoByRecordId({ recordId: fddRecordId })
  const paid = data?.list?.filter(({ tradeStatus }) => isPaid(tradeStatus)) ?? []
  return paid.map(({ moneyType, receiptAmount }) => `${moneyType ?? ''}${amountText(receiptAmount, '元')}`).join('、')
}
