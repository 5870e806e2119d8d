/** Whether one agent alone may sell a house, or serve a customer: `unilateralStatus`, `unilateralFlag`, `unilateral`. */
export const agencies = { open: 1, sole: 2 } as const

export type TradeType = '出售' | '出租' | '租售'

type Trade = string | null | undefined
export const isForSale = (trade: Trade): boolean => trade === '出售' || trade === '租售'
export const isForRent = (trade: Trade): boolean => trade === '出租' || trade === '租售'
