/*
 * Checks the rankings, first their pure functions by tables of cases and then the screens on a
 * simulated phone. The range picker is replaced for the whole file and answers with one fixed week
 * in April 2024, so tapping the dates applies it at once. Screen tests prepare replies before
 * opening, and compare the requests sent with the period and department shown.
 */
import dayjs from 'dayjs'
import { expect, test, vi } from 'vitest'
import { daysOf } from '@/controls/figures/periods'
import { topScreen } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { answering, texts } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'
import { scoreText } from './benchmarks'
import { rankingsOf, shareOf } from './performance'
import { presetAround } from './preset-around'

const pickRange = vi.spyOn(questions, 'pickRange').mockResolvedValue(['2024-04-03', '2024-04-09'])

// Without a level the city's is assumed and all four rankings remain. Each lower level drops those
// from the front, and level 5, which is not among the ranked ones, yields none.
test.each([
  [undefined, [4, 1, 2, 3]],
  [7, [1, 2, 3]],
  [0, [3]],
  [5, []],
])('a department of level %s has the rankings %j', (level, types) => expect(rankingsOf(level).map(({ type }) => type)).toEqual(types))

// 29 of 200 is 2900 / 200 = 14.5 and rounds up to 15; dividing before multiplying by 100 would
// land just under 14.5 in floating point. Totals of zero or null give 0 instead of a division by
// zero.
test.each([
  [2, '3', 67],
  [29, 200, 15],
  [5, 0, 0],
  [null, null, 0],
])('%s of %s is %i percent', (part, total, share) => expect(shareOf(part, total)).toBe(share))

test.each([
  [12, 'HousePoints', '12.00'],
  ['12.5', 'HousePoints', '12.50'],
  [12.255, 'HousePoints', '12.255'],
  [12, 'takeLook', '12'],
])('%s of %s is written %s', (score, label, text) => expect(scoreText(score, label)).toBe(text))

// The week runs from Monday 20 to Sunday 26 May. 14 to 16 May also lies in this month, but last
// week is tried first. A single day is compared with today and yesterday only, so 14 May alone
// matches nothing, and 30 April falls just outside the month.
test.each([
  ['05-21', '05-21', '昨天'],
  ['05-14', '05-14', undefined],
  ['05-20', '05-25', '本周'],
  ['05-14', '05-16', '上周'],
  ['05-01', '05-21', '本月'],
  ['04-30', '05-21', undefined],
])('on Wednesday 22 May, %s to %s comes closest to %s', (start, end, preset) =>
  expect(presetAround({ startTime: `2024-${start}`, endTime: `2024-${end}` }, dayjs('2024-05-22'))).toBe(preset),
)

// The picked days run from a Wednesday to the next Tuesday, so they fit within no single week.
test('days that come close to no preset leave the mark of the category ranking where it was', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('housingCategoryRankings')
  await phone.tap('上周')
  await phone.tapOn('.period-header .dates')
  await phone.sees('2024-04-03 至 2024-04-09')
  expect(texts('.period-header .on')).toEqual(['上周'])
})

test('from the home tab the ranking opens on the whole week, and picked days go down with the level', async () => {
  const phone = await startPhone({ as: '1005' })
  // The type is written into the department name, so the text on the screen tells which ranking
  // was asked for.
  answering(phone, 'getTotalCommissionRanking', ({ type }) => [{ id: 604, deptName: `第${type}种`, name: '王芳', commission: 9 }])
  const calendarStart = () => pickRange.mock.lastCall![0]!.from!.getFullYear()
  phone.open('performanceRanking', { type: 'home', deptId: 601, deptName: '成都' })
  await phone.sees('第2种')
  expect(texts('.period-header .on')).toEqual(['本周'])
  // The week is asked for up to its last second, even where it ends after today.
  expect(phone.requests('selectDeptNewCommissionRanking')[0]!.data.endDate).toBe(`${daysOf('本周', { whole: true }).endTime} 23:59:59`)
  await phone.tapOn('.period-header .dates')
  // The calendar reaches back to 2023 when the screen was opened from home, and to 2010 on the
  // level below.
  expect(calendarStart()).toBe(2023)

  await phone.tap('第2种')
  await phone.sees('业绩排行 - 第2种')
  await phone.tap('王芳')
  // These are still the options of the department tapped first, handed on without a time of day.
  // Tapping the person has opened nothing, as the name 第3种 would otherwise stand here.
  expect(topScreen.value!.options).toEqual({
    deptName: '第2种',
    deptId: '604',
    deptType: '0',
    startDate: '2024-04-03',
    endDate: '2024-04-09',
  })
  expect(texts('.tab-heads button')).toEqual(['个人排行'])
  await phone.tapOn('.period-header .dates')
  expect(calendarStart()).toBe(2010)
})

test('without a department the ranking is the user’s own, at its level', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('performanceRanking')
  await phone.sees('业绩排行 - 锦江一队')
  expect(texts('.tab-heads button')).toEqual(['加盟店排行', '个人排行'])
})

test('benchmarks name who is missing, and their full ranking is of the same city and month', async () => {
  const phone = await startPhone({ as: '1000' })
  // The first of the two has no name and must show a dash. Equal scores still get the consecutive
  // ranks 1 and 2.
  const tied = [{ totalCount: 12 }, { employeeName: '王芳', totalCount: 12 }]
  answering(phone, 'secondRankings', { key: [], HousePoints: tied })
  phone.open('benchmarkingList', { cityId: 1 })
  await phone.sees('工分标杆')
  expect(texts('.person-row')).toEqual(['暂无标杆0钥匙', '—12工分'])

  await phone.tap('完整榜单')
  await phone.sees('王芳')
  expect(texts('.rank-row').map((text) => text.replaceAll(' ', ''))).toEqual(['1—12.00', '2王芳12.00'])
  expect(phone.text).not.toContain('没有更多了')
  // Exactly two requests are expected: type -1 for the leaders of all kinds, then 4 for the full
  // ranking of work points.
  expect(phone.requests('secondRankings').map(({ data }) => data)).toMatchObject(
    ['-1', '4'].map((type) => ({ type, cityId: '1', needCityId: 'true', ...daysOf('本月', { whole: true }) })),
  )
})

test('a kind of benchmark that is not known fails the list', async () => {
  const phone = await startPhone({ as: '1000' })
  // The known kind comes first and is valid, yet it must not appear either, because one unknown
  // key fails the whole list.
  answering(phone, 'secondRankings', { house: [], other: [] })
  phone.open('benchmarkingList')
  await phone.sees('标杆排行榜获取失败！')
  expect(phone.text).not.toContain('房增标杆')
})
