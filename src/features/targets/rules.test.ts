/*
 * Checks the pure rules behind the target screens without starting a phone: the state of a
 * quarter, the filling of a year, the days of a week, the managed departments and the percentages.
 * Most cases are tables or small lists with fixed dates, so the results don't depend on the day of
 * the run.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { daysOfWeek } from './agent-week/days'
import { managedIn } from './hub/managed'
import { measuresOf, quartersFrom } from './periods/quarters'
import { percentText, stateOf } from './state'

/**
 * An empty first quarter, on which the cases below lay just the fields they are about.
 */
const [blank] = quartersFrom([], '601', '2025')

// One aim that was missed decides the state even if the other figure is unknown: 2 of 3 persons
// gives 未完成 though the commission is null. If nothing known was missed but a figure is lacking,
// there is no state. Without either aim the quarter is 未设置.
test.each([
  [{ peopleNum: 3, sunPeopleNum: 3, commissionNum: 10, sunCommissionNum: 10 }, '已完成'],
  [{ peopleNum: 3, sunPeopleNum: 3, commissionNum: 10, sunCommissionNum: 9.5 }, '未完成'],
  [{ peopleNum: 0, sunPeopleNum: 0, commissionNum: 5, sunCommissionNum: 5 }, '已完成'],
  [{ peopleNum: 3, sunPeopleNum: 2, commissionNum: 5, sunCommissionNum: null }, '未完成'],
  [{ peopleNum: 0, sunPeopleNum: null, commissionNum: 5, sunCommissionNum: 5 }, undefined],
  [{ peopleNum: 3, commissionNum: 5 }, undefined],
  [{ slogan: '加油' }, '未设置'],
])('the quarter %j is %s', (figures, state) => {
  expect(stateOf(measuresOf({ ...blank!, ...figures }))).toBe(state)
})

test('a year has four quarters: the later of two stored ones, none of another type, and the dates of that year for the rest', () => {
  // The ids become 1, 2 and 3. Ids 1 and 2 share the second quarter, so the later one wins, and
  // type 5 matches no quarter.
  const stored = [2, 2, 5].map((type, index) => ({ ...blank!, type, id: index + 1 }))
  expect(quartersFrom(stored, '601', '2024')).toMatchObject([
    { id: '', type: 1, endDate: '2024-03-31' },
    { id: 2 },
    { id: '', type: 3, startDate: '2024-07-01' },
    { id: '', type: 4, deptId: '601' },
  ])
})

// The list runs from the newest day back to Monday. On 22 May the week is over, so it stops at
// Sunday the 19th with 7 days.
test.each([
  ['2024-05-13', 1, { date: '2024-05-13', day: '星期一' }],
  ['2024-05-15', 3, { date: '2024-05-15', day: '星期三' }],
  ['2024-05-19', 7, { date: '2024-05-19', day: '星期日' }],
  ['2024-05-22', 7, { date: '2024-05-19', day: '星期日' }],
])('on %s the week of 13 May has %i days, back to Monday', (today, length, first) => {
  const days = daysOfWeek('2024-05-13', dayjs(`${today} 23:30`))
  expect([days.length, days[0], days.at(-1)!.day]).toEqual([length, first, '星期一'])
})

test('a later managed department replaces an earlier one, and any other level is the year', () => {
  // The ids are 1 to 4. The team with id 3 replaces the one with id 1, 7 is a store, and 0 falls
  // through to `niandu`.
  const rows = [2, 7, 2, 0].map((deptType, index) => ({ deptType, deptId: index + 1 }))
  expect(managedIn(rows)).toEqual({ yue: 3, jidu: 2, niandu: 4 })
})

test('a rate of nothing is 0', () => {
  // 2 / 3 gives 66.666…, rounded to two digits. A whole of 0 is caught before the division, which
  // would otherwise give NaN.
  expect([percentText(2, 3), percentText(0, 0)]).toEqual(['66.67 %', '0.00 %'])
})
