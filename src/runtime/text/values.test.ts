/*
 * Tables of values and the exact text that the writers of `./values` make of them, first for
 * missing values, then for given ones.
 */
import { expect, test } from 'vitest'
import {
  amountText,
  areaText,
  dateText,
  fixedText,
  floorText,
  joined,
  layoutText,
  momentText,
  withPlainTimes,
  withUnit,
  yuanText,
} from './values'

test.each([null, undefined, ''])('%j is written as nothing, without its unit', (none) => {
  const written = [withUnit(none, '万'), areaText(none), amountText(none, '元'), fixedText(none, 2, '%'), dateText(none)]
  // Everything is joined into one string, so a single leftover unit or separator fails the test.
  expect([...written, layoutText(none, none), floorText(none, 16), joined([none, none])].join('')).toBe('')
})

// Moments are built from local parts and read back as local ones, so these rows hold in any time
// zone. "5000-8000" stays ungrouped because grouping wants the digits to run to the end or to a
// decimal point.
test.each([
  [withUnit(0, '套'), '0套'],
  [withUnit(1800, null), '1800'],
  [withUnit(1170000, '元'), '1,170,000元'],
  [withUnit(1170000, '万'), '1170000万'],
  [yuanText('-43149.40'), '-￥43,149.40'],
  [yuanText('999.5'), '￥999.50'],
  [yuanText('5000-8000'), '￥5000-8000'],
  [amountText('21300.456', '元'), '21,300.46元'],
  [amountText('面议', '元'), ''],
  [fixedText('86.5', 2, '㎡'), '86.50㎡'],
  [layoutText(3, null, '1', '0'), '3室1卫'],
  [floorText(12, null), '12'],
  [floorText(12, 16), '12/16'],
  [dateText('2026-5-1'), '2026-05-01'],
  [dateText('很久以前'), ''],
  [momentText('2026-05-01T09:30:00'), '2026-05-01 09:30'],
  [dateText(new Date(2026, 4, 1, 9).getTime(), 'MM月DD日 HH时'), '05月01日 09时'],
  [momentText(new Date(2026, 4, 1, 9, 5).toISOString()), '2026-05-01 09:05'],
  [withPlainTimes('2026/05/20  09:00-11:00'), '2026-05-20  09:00 至 11:00'],
  [withPlainTimes('3/12-05-0102'), '3/12-05-0102'],
  [joined(['南', null, false, 0], '·'), '南·0'],
])('%s is %s', (written, expected) => {
  expect(written).toBe(expected)
})
