import Big from 'big.js'
import { sum } from '../../../src/runtime/text/money'
import { refuse } from '../../core'

/** An amount in yuan as it is booked: to the fen. */
export const toFen = (amount: number): number => (Number.isFinite(amount) ? Big(amount).round(2).toNumber() : refuse('请输入金额'))

export const totalOf = (records: readonly { amount: number }[]): number => sum(...records.map(({ amount }) => amount))

/** An amount of a request: yuan with two decimals at most, and not negative. */
export const sentAmount = (value: unknown, refusal: string): number =>
  /^\d{1,12}(\.\d{0,2})?$/.test(String(value)) ? Number(value) : refuse(refusal)
