import alipayLogo from './alipay.svg'
import wechatLogo from './wechat-pay.svg'

export const alipay = {
  type: 1,
  word: '支付宝',
  logo: alipayLogo,
  colour: 'var(--link)',
  order: 'saveCustomerCommissionOrder',
  state: 'getCustomerCommissionOrderNew',
} as const

export const wechat = {
  type: 2,
  word: '微信',
  logo: wechatLogo,
  colour: 'var(--good)',
  order: 'saveWechatCustomerCommissionOrder',
  state: 'getWechatPayOrderStatus',
} as const

/** What a payment is collected with. */
export type Service = typeof alipay | typeof wechat

export const isPaid = (tradeStatus: unknown): boolean => tradeStatus === 'TRADE_SUCCESS'
