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
 * its half for the survey, and 30 % of what is left go to the partner. Whoever has a share keeps 65 % of it.
 */
export const split = {
  costs: { whole: '2158.02', rows: { 税费: '140.74', 平台费: '1172.84', 公摊费: '703.70', 支付宝手续费: '140.74' } },
  survey: '212.99',
  houseSide: { whole: '7305.47', rows: { 经纪人: '4748.56', 店东: '1095.82', 总监: '584.44', 副总: '365.27', 个人招募人: '511.38' } },
  partner: { whole: '3130.92', rows: { 经纪人: '2035.10', 店东: '469.64', 总监: '250.47', 副总: '156.55', 个人招募人: '219.16' } },
  customerSide: {
    whole: '10649.39',
    rows: { 经纪人: '6922.10', 店东: '1597.41', 总监: '851.95', 副总: '532.47', 个人招募人: '745.46' },
  },
}

/** The agent's two shares and his partner's, less the 4 % that stay back. */
export const payable = { houseSide: '4558.62', customerSide: '6645.22', partner: '1953.70' }

/** The road reckons in whole fen, and so shares no fault with the app's arithmetic. */
export const fen = (yuan: string): number => Math.round(Number(yuan) * 100)
export const yuan = (fen: number): string => (fen / 100).toFixed(fen % 100 ? 2 : 0)
