import Big from 'big.js'
import { sum } from '../../../src/runtime/text/money'
import { refuse } from '../../core'

/** An amount in yuan as it is booked: to the fen. */
export const toFen = (amount: number): number => (Number.isFinite(amount) ? Big(amount).round(2).toNumber() : refuse('请输入金额'))

export const sumOf = <K extends string>(rows: readonly Record<K, number>[], field: K): number => sum(...rows.map((row) => row[field]))

export const totalOf = (records: readonly { amount: number }[]): number => sumOf(records, 'amount')

/** An amount of a request: yuan with two decimals at most, and not negative. */
export const sentAmount = (value: unknown, refusal: string): number =>
  /^\d{1,12}(\.\d{0,2})?$/.test(String(value)) ? Number(value) : refuse(refusal)

/** A price, an area or a count of a request, with any decimals; 0 when it is missing. */
export const sentNumber = (text: string, refusal: string): number =>
  Number.isFinite(Number(text)) && Number(text) >= 0 ? Number(text) : refuse(refusal)
