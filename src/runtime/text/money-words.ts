/*
 * Turns an amount into words by rounding it to two decimals, then reading the whole part in three
 * groups of four digits and adding the decimals. Zeros shrink to a single 零 or vanish.
 */
import type { Value } from './values'

const numerals = '零壹贰叁肆伍陆柒捌玖'
const places = ['仟', '佰', '拾', '']
const groups = ['亿', '万', '']
const largest = 999_999_999_999.99

/** An amount in the capital words of a contract: 1050.5 is "壹仟零伍拾元伍角". False for what has no such words. */
export function number2text(amount: Value): string | false {
  const value = Number(amount ?? 0)
  // Written as a negation so that NaN is refused as well.
  if (!(value >= 0 && value <= largest)) return false
  const [whole, [jiao, fen]] = value.toFixed(2).split('.') as [string, string]
  const yuan = wholeWords(whole)
  const tenths = jiao === '0' ? '' : `${numerals[Number(jiao)]}角`
  // 10.05 needs 零 for the skipped place, while 0.05 has no yuan before it and is just 伍分.
  const hundredths = fen === '0' ? '' : `${yuan && !tenths ? '零' : ''}${numerals[Number(fen)]}分`
  return (yuan && `${yuan}元`) + tenths + hundredths || '零'
}

function wholeWords(digits: string): string {
  // `largest` keeps the digits to twelve, so there are exactly three groups: 1050 gives 0000, 0000
  // and 1050.
  const fours = digits.padStart(12, '0').match(/\d{4}/g)!
  return fours
    .map((four, index) => (four === '0000' ? '' : groupWords(four) + groups[index]))
    .join('')
    .replace(/^零/, '')
}

/**
 * A leading zero stays to mark the gap and a trailing one goes: 0500 is 零伍佰, 1050 is 壹仟零伍拾.
 */
const groupWords = (four: string): string =>
  four
    .replace(/\d/g, (digit, at: number) => (digit === '0' ? '零' : `${numerals[Number(digit)]}${places[at]}`))
    .replace(/零+/g, '零')
    .replace(/零$/, '')
