import { collectionServices } from '@/api/codes/contracts'
import alipayLogo from './alipay.svg'
import wechatLogo from './wechat-pay.svg'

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
