/*
 * Holds the reckoning, the amount field and the capital words to exact results, mostly at their
 * edges: missing values, halves, zeros inside a number and the largest amount.
 */
import { expect, test } from 'vitest'
import { difference, percentOf, product, rounded, sum, typedAmount } from './money'
import { number2text } from './money-words'

test.each([
  [sum(0.1, 0.2), 0.3],
  [sum('33.3', '33.3', 33.4), 100],
  [sum('.5', '12.', -0.25), 12.25],
  [sum(null, undefined, '', '.', '面议', 7), 7],
  [sum('999999999999.98', 0.01), 999_999_999_999.99],
  [difference(1, 0.9), 0.1],
  [difference('2680000', 50_000.1, ''), 2_629_999.9],
  [product(0.4, 63), 25.2],
  [product(-5, ''), 0],
  [percentOf(123_456, 7), 8641.92],
  [percentOf(1, 0.6), 0.006],
  [rounded(1.005), 1.01],
  [rounded(-1.005), -1.01],
  [rounded('2.5', 0), 3],
])('reckoning is exact: %s is %s', (result, expected) => {
  // `toBe` tells -0 from 0, so the row with `product(-5, '')` also proves that no -0 gets out.
  expect(result).toBe(expected)
})

// Extra digits are cut, not rounded: 12.345 stays at 12.34, and a thirteenth whole digit is
// dropped while the decimals remain. Text that isn't a grouped number, such as "3,5", is left
// alone.
test.each([
  ['12.345', '12.34'],
  ['1,200.5 ', '1200.5'],
  ['12.', '12.'],
  ['80-100', '80-100'],
  ['-5', '-5'],
  ['3,5', '3,5'],
  ['1234567890123.45', '123456789012.45'],
])('"%s" stands as "%s" in an amount field', (typed, kept) => {
  expect(typedAmount(typed)).toBe(kept)
})

// Zeros between groups are the hard cases: 100010000 splits into 0001, 0001 and 0000, and the last
// adds nothing.
test.each([
  [null, '零'],
  ['', '零'],
  ['0.00', '零'],
  [10, '壹拾元'],
  [1001, '壹仟零壹元'],
  [1050, '壹仟零伍拾元'],
  ['2345.67', '贰仟叁佰肆拾伍元陆角柒分'],
  [100_000, '壹拾万元'],
  [10_000_500, '壹仟万零伍佰元'],
  [100_000_001, '壹亿零壹元'],
  [100_010_000, '壹亿零壹万元'],
  [10.5, '壹拾元伍角'],
  [10.05, '壹拾元零伍分'],
  ['.5', '伍角'],
  [0.05, '伍分'],
  [0.125, '壹角叁分'],
  [999_999_999_999.99, '玖仟玖佰玖拾玖亿玖仟玖佰玖拾玖万玖仟玖佰玖拾玖元玖角玖分'],
  [1e12, false],
  [-1, false],
  ['面议', false],
])('%s reads %s', (amount, words) => {
  expect(number2text(amount)).toBe(words)
})
