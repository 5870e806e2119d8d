import Big from 'big.js'
import type { Value } from './values'

/**
 * Reckoning in decimals, so that 0.1 and 0.2 make 0.3. What is missing, or no number yet ("."), counts as 0: of a reply that
 * came, `sum(reply.amount)` is the amount also where the server answers null.
 */

const decimal = /^-?(\d+\.?\d*|\.\d+)(e[-+]?\d+)?$/i

function exact(value: Value): Big {
  const text = String(value).trim()
  return new Big(decimal.test(text) ? text : 0)
}

/** Never -0, which would be written with its sign. */
const plain = (value: Big): number => value.toNumber() || 0

export const sum = (...values: Value[]): number => plain(values.reduce((total, value) => total.plus(exact(value)), new Big(0)))

/** What is left of `whole` without its parts. */
export const difference = (whole: Value, ...parts: Value[]): number =>
  plain(parts.reduce((rest, part) => rest.minus(exact(part)), exact(whole)))

export const product = (...values: Value[]): number => plain(values.reduce((total, value) => total.times(exact(value)), new Big(1)))

/** `percentOf(1_000_000, 1.5)` is 15000. */
export const percentOf = (amount: Value, percent: Value): number => product(amount, percent, 0.01)

/** To the fen unless told otherwise; a half goes away from 0. */
export const rounded = (value: Value, decimals = 2): number => plain(exact(value).round(decimals, Big.roundHalfUp))

/** "1200.50": rounded to the fen, with both decimals. */
export const twoDecimals = (value: Value): string => rounded(value).toFixed(2)

/** What an amount field keeps of typed text: "-3.456" gives "3.45", "1,200" gives "1200". */
export function typedAmount(text: string, { digits = 12, decimals = 2 } = {}): string {
  const [, whole = '', fraction = ''] = /^(\d*)(\.\d*)?/.exec(text.replace(/[-,]/g, ''))!
  return whole.slice(0, digits) + (decimals ? fraction.slice(0, decimals + 1) : '')
}
