import type { Customer } from '../customers'

export const agentName = '李思琪'
export const owner = { name: '林慧', phone: '13912340011', idCard: '510104198001011234' }
/** Of another store. By the owner's contract he gets 30 % of the house side. */
export const partner = { name: '朱峰' }
export const customer: Customer = { name: '闻知秋', phone: '13912340012', trade: '求购' }

/** `asking` is in 万. */
export const house = { estate: '春熙阁', name: '春熙阁9栋2单元301', area: '89.37', asking: '123.45' }

export const price = { whole: '1234567.89', deposit: '50000.05', heldBack: '5000.5', rest: '1179567.34' }
export const commission = { ofSeller: '12345.67', ofBuyer: '11111.12', whole: '23456.79' }

/**
 * Worked out by hand. The costs take 9.2 %. Under a sole agency each side gets half of the rest. The house side pays 2 % of
 * its half for the survey, and 30 % of what is left go to the partner. With four stars, both agents keep 70 % of their shares; a fen that rounding leaves over goes to the largest row.
 */
export const split = {
  costs: { whole: '2158.02', rows: { 税费: '140.74', 平台费: '1172.84', 公摊费: '703.70', 支付宝手续费: '140.74' } },
  survey: '212.99',
  houseSide: { whole: '7305.47', rows: { 经纪人: '5113.83', 店东: '730.55', 总监: '584.44', 副总: '365.27', 个人招募人: '511.38' } },
  partner: { whole: '3130.91', rows: { 经纪人: '2191.64', 店东: '313.09', 总监: '250.47', 副总: '156.55', 个人招募人: '219.16' } },
  customerSide: {
    whole: '10649.40',
    rows: { 经纪人: '7454.58', 店东: '1064.94', 总监: '851.95', 副总: '532.47', 个人招募人: '745.46' },
  },
}

/** The agent's two shares and his partner's, less the 4 % that stay back. */
export const payable = { houseSide: '4909.28', customerSide: '7156.40', partner: '2103.97' }

/** Half of the whole for the customer's side and 70 % of the other half: what the sale counts for the agent in rankings. */
export const performance = '19938.27'

/** The road reckons in whole fen, and so shares no fault with the app's arithmetic. */
export const fen = (yuan: string): number => Math.round(Number(yuan) * 100)
export const yuan = (fen: number): string => (fen / 100).toFixed(fen % 100 ? 2 : 0)
