/*
 * Checks the pure functions behind the home figures with small inputs: ranges and ratios as text,
 * head counts, the deals of a city, period labels, chart series and rankings. No phone is started
 * and nothing is loaded; dates are passed in, so the results don't depend on the day of the run.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { monthLabel, periodLabel, trendOf, wholeLabel, withRoom } from '../periods'
import { commissionRanks, performanceRanks } from '../rankings/rankings'
import { dayQuery, dealsByArea, unitOrStroke } from './city'
import { conversion, headCounts, rangeText, type Range } from './overview'

test.each<[Range, string]>([
  [['2024-05-01', '2024-05-31'], '2024-05-01 至 05-31'],
  [['2023-12-30', '2024-01-05'], '2023-12-30 至 2024-01-05'],
])('%s is written %s', (range, text) => {
  expect(rangeText(range)).toBe(text)
})

test('viewings for one deal', () => {
  // Without a deal the visits stand as they are, which avoids dividing by 0; 10 / 3 is rounded to
  // 3.
  expect([conversion(7, 0), conversion(10, 3)]).toEqual(['7 ： 0', '3 ： 1'])
})

test('a role that nobody has counts 0, and only growth is marked', () => {
  // The value comes from `endData`, where null counts as 0, and the mark from `statisticData`: 2
  // is growth, -1 isn't.
  const roles = headCounts({ statisticData: { director: 2, freeAgent: -1 }, endData: { director: 5, freeAgent: null } })
  expect(roles.find((one) => one.label === '总监')).toMatchObject({ value: 5, grown: true })
  expect(roles.find((one) => one.label === '自由')).toMatchObject({ value: 0, grown: false })
})

// A leap day and the end of a year, where adding one day changes the month or the year as well.
test.each([
  ['2024-02-29', '2024-03-01'],
  ['2024-12-31', '2025-01-01'],
])('the deals of %s are asked for until %s', (startTime, endTime) => {
  expect(dayQuery(dayjs(startTime))).toEqual({ startTime, endTime })
})

test('a city’s deals stand in the column of their area, a later row in place of an earlier one', () => {
  const row = (tradeType: number, area: string, suit: number) => ({ tradeType, area, suit })
  // For new houses the later 5 replaces 3, 郊区城区 matches no column and is left out. Types 2 and 3
  // both count as second-hand, and the 0 of the last row becomes a stroke.
  const rows = [row(1, '全市', 3), row(2, '全市', 9), row(1, '郊区城区', 4), row(1, '全市', 5), row(3, '郊区新城', 0)]
  const shown = (newHouse: boolean) => dealsByArea(rows, newHouse).map(({ suit }) => unitOrStroke(suit, '套'))
  expect(shown(true)).toEqual(['5套', '—', '—'])
  expect(shown(false)).toEqual(['9套', '—', '—'])
})

test.each([
  [periodLabel, 1, '2023-10-07:周六', '10-07'],
  [periodLabel, 2, '第41周:10.09-10.15', '第41周'],
  [periodLabel, 3, '2023-10', '2023-10'],
  [monthLabel, 3, '2023-10', '10月'],
  [monthLabel, 2, '10.09-10.15:', '10.09-10.15'],
  [wholeLabel, 1, '10-07：周六', '10-07'],
] as const)('%o writes the period %i "%s" as "%s"', (label, step, key, text) => {
  expect(label(key, step)).toBe(text)
})

test('each line of a chart has a value for every period', () => {
  // A period without figures still takes its place as 0, so labels and values stay in step.
  // `other` is named by no line and is ignored.
  const periods = [{ '2023-09': { visitNumber: 2 } }, { '2023-10': undefined }, { '2023-11': { visitNumber: 4, other: 1 } }]
  const trend = trendOf(periods, { 带看: 'visitNumber' }, (key) => key)
  expect(trend).toEqual({ labels: ['2023-09', '2023-10', '2023-11'], series: [{ name: '带看', data: [2, 0, 4] }] })
  expect(withRoom(trend)).toEqual({ labels: ['2023-09', '2023-10', '2023-11', ''], series: [{ name: '带看', data: [2, 0, 4, null] }] })
})

test('departments are ranked by their names, wherever these travel', () => {
  // On a team page the department moves from `dept` to `name`. The third page has no `data` and
  // must not break the mapping.
  const entry = { employeeName: '林一诺', deptName: '天府一组', commission: 8 }
  const [people, teams] = commissionRanks([
    { type: '本周五虎', data: [entry] },
    { type: '团队前五', data: [entry] },
    { type: '加盟店前五' },
  ])
  expect(people![0]).toMatchObject({ name: '林一诺', dept: '天府一组' })
  expect(teams![0]).toMatchObject({ name: '天府一组' })

  const achiever = { name: '林一诺', dept_name: '天府店', deptName: '天府一组', totalReceive: '99.5' }
  // The keys are arbitrary because pages are told apart by position: the fifth takes `deptName`,
  // the sixth `dept_name`. 99.5 is rounded to 100.
  const pages = performanceRanks(Object.fromEntries(['a', 'b', 'c', 'd', 'e', 'f'].map((page) => [page, [achiever]])))
  expect(pages.map(([first]) => first!.name)).toEqual(['林一诺', '林一诺', '林一诺', '林一诺', '天府一组', '天府店'])
  expect(pages[0]![0]).toMatchObject({ dept: '天府店', amount: 100 })
})
