/*
 * Checks weeks and quarters against fixed days, so the results don't hang on the clock. Where a
 * table is asked for without a day, only its lists are looked at, and these are the same on any
 * day.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { getWeek, quarterTable, weekTable } from './calendar'

// Monday, Thursday and Sunday of one week must give the same answers; Sunday is the edge, as dayjs
// numbers it 0.
test.each(['2024-05-13', '2024-05-16', '2024-05-19'])('the weeks around %s', (day) => {
  const weeks = [0, '1', -1, -2].flatMap((offset) => [getWeek(offset, false, dayjs(day)), getWeek(offset, true, dayjs(day))])
  expect(weeks).toEqual([
    ...['2024-05-13', '2024-05-19', '2024-05-20', '2024-05-26'],
    ...['2024-05-06', '2024-05-12', '2024-04-29', '2024-05-05'],
  ])
})

// A year has 53 weeks when 53 Mondays fall in it: 2024 has Mondays on 1 January and 30 December.
test.each([
  ['2022', 52, '2022-01-03', '2023-01-01'],
  ['2024', 53, '2024-01-01', '2025-01-05'],
  ['2025', 52, '2025-01-06', '2026-01-04'],
  ['2029', 53, '2029-01-01', '2030-01-06'],
])('%s has %i weeks', (year, count, start, end) => {
  const [[years, lists]] = weekTable()
  const weeks = lists[years.indexOf(year)]!
  expect(weeks).toHaveLength(count)
  expect([weeks[0]!.startTime, weeks.at(-1)!.endTime]).toEqual([start, end])
  expect(weeks.at(-1)).toMatchObject({ value: count, name: `第${count}周` })
})

// 3 January 2025 lies in the week from 30 December, so its week is in 2024 (index 2) but its
// quarter in 2025 (index 3). 2031 is past the last year of the table.
test.each([
  ['2024-12-31', [2, 53], [2, 4]],
  ['2025-01-03', [2, 53], [3, 1]],
  ['2025-01-06', [3, 1], [3, 1]],
  ['2031-06-01', [], []],
])('today is %s', (day, week, quarter) => {
  expect(weekTable(dayjs(day))[1]).toEqual(week)
  expect(quarterTable(dayjs(day))[1]).toEqual(quarter)
})

test('a quarter has its months as the server takes them', () => {
  expect(quarterTable()[0][1][2]![0]).toEqual({
    value: 1,
    name: '第1季度',
    startTime: '2024-01-01',
    endTime: '2024-03-31',
    date: [
      { startTime: '2024-01-01', endTime: '2024-01-31' },
      { startTime: '2024-2-1', endTime: '2024-2-29' },
      { startTime: '2024-03-01', endTime: '2024-03-31' },
    ],
  })
})
