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

/** As people group it: "1,200.5". */
const grouped = /^\d{1,3}(,\d{3})+(\.\d*)?$/

/**
 * What an amount field makes of typed text: "1,200" gives "1200", and digits beyond its room can't be typed. What is no such number
 * stays as it is, so that nobody sends 80100 for "80-100".
 */
export function typedAmount(typed: string, { digits = 12, decimals = 2 } = {}): string {
  const text = typed.replace(/\s/g, '')
  const plain = grouped.test(text) ? text.replaceAll(',', '') : text
  const [, whole = '', fraction = ''] = (decimals ? /^(\d*)(\.\d*)?$/ : /^(\d*)$/).exec(plain) ?? []
  return whole || fraction ? whole.slice(0, digits) + fraction.slice(0, decimals + 1) : plain
}

/** Whether a text is an amount that isn't negative. */
export const isAmount = (text: string, decimals = 2): boolean => (decimals ? /^(\d+\.?\d*|\.\d+)$/ : /^\d+$/).test(text)
