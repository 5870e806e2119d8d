import Big from 'big.js'
import { refuse } from '../../core'

/** An amount in yuan as it is booked: to the fen. */
export const toFen = (amount: number): number => (Number.isFinite(amount) ? Big(amount).round(2).toNumber() : refuse('请输入金额'))
