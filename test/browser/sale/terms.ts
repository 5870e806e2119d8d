import type { Customer } from '../customers'

export const agentName = '李思琪'
export const owner = { name: '林慧', phone: '13912340011' }
export const customer: Customer = { name: '闻知秋', phone: '13912340012', trade: '求购' }

/** `asking` is in 万. */
export const house = { estate: '春熙阁', name: '春熙阁9栋2单元301', area: '89.37', asking: '123.45' }

export const price = { whole: '1234567.89', deposit: '50000.05', heldBack: '5000.5', rest: '1179567.34' }
export const commission = { ofSeller: '12345.67', ofBuyer: '11111.12', whole: '23456.79' }

/**
 * Worked out by hand. The costs take 9.2 %. Of the rest the house side gets 8 % for its score of 20 and pays 2 % of that for
 * the survey; the customer side gets 92 %. The agent has both sides, and keeps 65 % of each.
 */
export const split = {
  costs: { whole: '2158.02', rows: { 税费: '140.74', 平台费: '1172.84', 公摊费: '703.7', 支付宝手续费: '140.74' } },
  survey: '34.08',
  houseSide: { whole: '1669.83', rows: { 经纪人: '1085.39', 店东: '250.47', 总监: '133.59', 副总: '83.49', 个人招募人: '116.89' } },
  customerSide: {
    whole: '19594.86',
    rows: { 经纪人: '12736.66', 店东: '2939.23', 总监: '1567.59', 副总: '979.74', 个人招募人: '1371.64' },
  },
}

/** The agent's two shares, less the 4 % that stay back. */
export const payable = { houseSide: '1041.97', customerSide: '12227.19' }

/** The road reckons in whole fen, and so shares no fault with the app's arithmetic. */
export const fen = (yuan: string): number => Math.round(Number(yuan) * 100)
export const yuan = (fen: number): string => String(fen / 100)
