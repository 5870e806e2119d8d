/*
 * Pairs viewing states with the words of their tags, joined by spaces. An empty string means no
 * tag, as for an unknown status or a finished viewing without a rating.
 */
import { expect, test } from 'vitest'
import { stateTags } from './state'

test.each([
  [{ STATUS: 1, prewarning: 1 }, '快过期 待进行'],
  [{ STATUS: 11, prewarning: '' }, '客户未确认'],
  [{ STATUS: 22, businessType: 0, prewarning: 1 }, '我取消'],
  [{ STATUS: 22, businessType: '' }, '未带看'],
  [{ STATUS: 22, businessType: 5 }, '未带看'],
  [{ STATUS: 21, businessType: 4 }, '已评价'],
  [{ STATUS: 21, businessType: null }, ''],
  [{ STATUS: 7 }, ''],
])('%j reads "%s"', (state, words) => {
  expect(
    stateTags(state)
      .map(([text]) => text)
      .join(' '),
  ).toBe(words)
})
