/*
 * Checks the figures of projects at two levels: the pure calculations directly, and the pages
 * through a simulated phone that is driven by the texts on its screen. The page tests compare what
 * was entered with the rows that platformDaysOf reads from the test server, or look at the
 * requests that the charts sent.
 */
import { expect, test } from 'vitest'
import { storage } from '@/runtime/storage/storage'
import { dateText } from '@/runtime/text/values'
import { platformDaysOf } from '../../../../server/features/new-houses/new-houses'
import { startPhone } from '../../../../test/phone'
import { conversionOf, rankingOf } from './chart-data'
import { visitsPerDeal } from './figures'

/**
 * Its id is the 104 with which the tests read the server's rows.
 */
const ofProject = { newHouseId: 104, newHouseName: '锦宸府' }

// 25 / 10 is 2.5 and rounds up to 3, 24 / 10 is 2.4 and rounds down to 2. A zero or null on either
// side gives no ratio at all.
test.each([
  [25, 10, 3],
  [24, 10, 2],
  [10, 0, undefined],
  [null, 2, undefined],
])('%s visits and %s deals make %s visits for a deal', (visits, deals, ratio) => {
  expect(visitsPerDeal(visits, deals)).toBe(ratio)
})

test("a platform's ranking is found by its id, and a day's ratio has two decimals", () => {
  const row = (name: string, dealCount: number) => ({ name, dealCount, visitCount: 0, newHousePlatformId: 2 })
  const day = (dealCount: number) => ({ platformName: '', date: '05-01', visitCount: 3, dealCount })
  // 甲 and 丙 have one deal each and stand around 乙 with five, so the expected order shows both the
  // sorting and that ties keep their order.
  const data = { pieData: null, lineData: [[day(2), day(0)]], groupList: [[row('甲', 1), row('乙', 5), row('丙', 1)]] }
  const names = (newHousePlatformId: number) => rankingOf(data, { newHousePlatformId, newHousePlatformName: '' }).map(({ name }) => name)
  expect([names(1), names(2)]).toEqual([[], ['乙', '甲', '丙']])
  // The ratio is the tooltip's fourth line, hence [3]. The first day has 3 visits for 2 deals, the
  // second has no deal.
  expect([0, 1].map((at) => conversionOf(data, 0).tooltip(at)[3])).toMatchObject([
    { text: '05-01 转化比：1.50' },
    { text: '05-01 转化比：0' },
  ])
})

test("today's figures reach the dashboard, and a second entry of the day begins with what was saved", async () => {
  const phone = await startPhone({ as: '1001' })
  phone.open('newHouseDataList', ofProject)
  await phone.tap('填写数据')
  await phone.type('带访量', '77')
  await phone.tap('提交数据')
  await phone.sees('到访总量：77组')
  await phone.tap('填写数据')
  // Only the deals are typed this time, so the 77 visits found at the end must come from what the
  // form had loaded.
  await phone.type('成交量', '5')
  await phone.tap('保存修改')
  await phone.sees('到访总量：77组')
  expect(platformDaysOf(104).filter(({ visitCount }) => visitCount === 77)).toMatchObject([{ dealCount: 5 }])
})

test('picking another day on a saved one loads that day, and moves nothing', async () => {
  // The clock is set so that the 19th is already past and the 20th is today.
  const phone = await startPhone({ as: '1001', now: new Date('2020-05-20T10:00:00') })
  // A deep copy, so that later changes to the server's rows cannot change what they are compared
  // with.
  const before = structuredClone(platformDaysOf(104))
  phone.open('fillingData', { ...ofProject, date: '2020-05-19' })
  await phone.sees('保存修改')
  await phone.tap('选择日期')
  await phone.tap('20')
  await phone.tap('确定')
  await phone.sees('带访量')
  await phone.tap('提交数据')
  await phone.sees('提交成功')
  // The old rows must be unchanged and exactly four new ones must follow, since toMatchObject also
  // compares the length of arrays.
  expect(platformDaysOf(104)).toMatchObject([...before, ...Array<object>(4).fill({ date: '2020-05-20', visitCount: 0 })])
})

test("the charts begin with the user's city, and the filter's city is theirs alone", async () => {
  const phone = await startPhone({ as: '1001' })
  // Remembered to show at the end that choosing a city for the charts left the app's city alone.
  const appCity = storage.get('cityId')
  phone.open('charts')
  await phone.sees('老带新')
  // The end date is sent without leading zeros: 2026-05-04 goes out as 2026-5-4.
  expect(phone.requests('getVisualDataForLine')[0]!.data).toMatchObject({
    cityId: '35',
    endDate: dateText(new Date()).replaceAll('-0', '-'),
  })
  await phone.tap('数据筛选')
  await phone.tapOn('.city')
  await phone.tap('西昌')
  await phone.tap('确定')
  await phone.tap('邛海云庭')
  await phone.tap('确定')
  await phone.sees('自然到访')
  expect(phone.text).not.toContain('老带新')
  await phone.tap('数据筛选')
  await phone.until(() => phone.shows('.project-choice[aria-pressed=true]'), 'the project is marked')
  await phone.tap('确定')
  await phone.sees('自然到访')
  await phone.tap('查看全部楼盘')
  await phone.idle()
  // The last two requests: confirming the unchanged filter still asks for city 1 and project 143,
  // and showing all projects drops the project but keeps the city.
  expect(
    phone
      .requests('getVisualDataForLine')
      .slice(-2)
      .map(({ data }) => [data.cityId, data.newHouseId]),
  ).toEqual([
    ['1', '143'],
    ['1', undefined],
  ])
  expect(storage.get('cityId')).toBe(appCity)
})
