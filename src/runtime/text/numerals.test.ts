/*
 * Checks counts where zeros are merged, dropped or added, and where a leading 一 falls away.
 */
import { expect, test } from 'vitest'
import { convertToChineseNumeral } from './numerals'

test.each([
  [0, '零'],
  [3, '三'],
  [10, '十'],
  [11, '十一'],
  [20, '二十'],
  [101, '一百零一'],
  [110, '一百一十'],
  [1001, '一千零一'],
  [10_000, '一万'],
  [100_020, '十万零二十'],
])('%i is %s', (count, numeral) => {
  expect(convertToChineseNumeral(count)).toBe(numeral)
})
