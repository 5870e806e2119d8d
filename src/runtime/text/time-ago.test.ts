/*
 * Holds `timeAgo` to a fixed local noon, with ages in seconds at and between its steps: 35 days
 * before 31 May is 2026-04-26.
 */
import { expect, test } from 'vitest'
import { timeAgo } from './time-ago'

const now = new Date('2026-05-31T12:00:00').getTime() / 1000
const [minute, hour, day, week] = [60, 3600, 86_400, 604_800]

test.each([
  [-1, ''],
  [0, '刚刚'],
  [59, '刚刚'],
  [minute, '1分钟前'],
  [59.5 * minute, '59分钟前'],
  [hour, '1小时前'],
  [23.5 * hour, '23小时前'],
  [6.5 * day, '6天前'],
  [week, '1周前'],
  [4 * week + 6 * day, '4周前'],
  [5 * week, '2026-04-26'],
])('%s seconds ago: "%s"', (age, text) => {
  expect(timeAgo(now - age, now)).toBe(text)
})
