/*
 * Drives the screens of second-hand figures and the records behind them through a test phone,
 * checking both what is shown and what was asked of the server. A test sets replies with
 * `answering` or `refuse` before the tap that causes the request, since an answer already received
 * would not change. Waits such as `sees` and `until` stand between taps and assertions because
 * figures arrive later than the tap. `requests` looks back over the calls that were made.
 */
import { expect, test, vi } from 'vitest'
import { daysOf } from '@/controls/figures/periods'
import { topScreen } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { answering, texts } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'

// The range dialog resolves at once with these days. The spy belongs to the module and holds for
// all tests here, though just one taps the dates.
vi.spyOn(questions, 'pickRange').mockResolvedValue(['2024-04-03', '2024-04-09'])

async function dataOfCity() {
  const phone = await startPhone({ as: '1000' })
  phone.open('/pages/data/secondData/index', { deptId: 601, deptName: '成都' })
  await phone.sees('锦江店')
  return phone
}

test('tab and period survive every step down, and the records are those of the row', async () => {
  const phone = await dataOfCity()
  // Period and tab both differ from those the screen opens with, so a level that fell back to its
  // defaults would be noticed.
  await phone.tap('上周')
  await phone.tap('带看')
  await phone.tap('锦江店')
  await phone.tap('锦江一队')
  await phone.sees('春熙加盟店')
  expect(texts('.period-header .on, .tab-heads [aria-selected=true]')).toEqual(['上周', '带看'])
  // This list belongs to the tab 房源增量. A lower level that first opened there and then switched
  // would leave a request for another department.
  expect(phone.requests('getDepartmentIdList').filter(({ data }) => data.departmentId !== '601')).toEqual([])

  await phone.tap('春熙加盟店')
  await phone.sees('已经是最小构架了哦！')
  await phone.tapOn('.figure-row td > button')
  await phone.sees('数据范围')
  await phone.idle()
  // The department is 604, not the 601 where the walk began, and the days are still those of 上周.
  expect(phone.requests('getTakeLookDateInfo')[0]!.data).toMatchObject({ departmentId: '604', type: '1', ...daysOf('上周') })
})

test('picked days stand and travel without a tag; each card asks once for them, the chart not at all', async () => {
  const phone = await dataOfCity()
  await phone.tap('昨天')
  await phone.tapOn('.period-header .dates')
  await phone.sees('2024-04-03 至 2024-04-09')
  await phone.idle()
  // The start date separates these requests from those for the periods shown before.
  const asked = phone.requests('houseResourceOperationData').filter(({ data }) => data.startDate === '2024-04-03')
  // Sorted as text, "-601" comes first. A department asked twice would lengthen the list.
  expect(asked.map(({ data }) => data.departmentId).sort()).toEqual(['-601', '601', '602', '610', '618'])
  // One request over the whole test so far: neither 昨天 nor the picked days caused another.
  expect(phone.requests('getCharts').map(({ data }) => [data.type, data.tab])).toEqual([['2', '1']])

  await phone.tap('锦江店')
  await phone.sees('锦江一队')
  // Numbers have become strings, and the exact match would fail if a period tag travelled along.
  expect(topScreen.value!.options).toEqual({ deptName: '锦江店', deptId: '602', id: '0', startTime: '2024-04-03', endTime: '2024-04-09' })
  expect(texts('.period-header .on')).toEqual([])
})

test('a reply without data shows zeros; a failed one says so and can be tried again', async () => {
  const phone = await dataOfCity()
  const firstRow = () => texts('.figure-row td').slice(0, 5).join()
  // `sellNumber` is text and `buildingNumber` is absent: 4 + 2 + 1 + 0 makes the 7 in front, and
  // the gap shows as 0.
  answering(phone, 'houseResourceOperationData', { sellNumber: '4', rentNumber: 2, shopNumber: 1 })
  await phone.tap('昨天')
  await phone.until(() => firstRow() === '7,4,2,1,0', 'the row is added up')

  phone.refuse('houseResourceOperationData', '系统维护中')
  await phone.tap('上周')
  await phone.sees('系统维护中，点击重试')
  // The text "null" is truthy, so it checks another path than an answer of null would.
  answering(phone, 'houseResourceOperationData', 'null')
  await phone.tap('系统维护中，点击重试')
  await phone.until(() => firstRow() === '0,0,0,0,0', 'the row shows zeros')
  await phone.misses('点击重试')
})

test('departments and trend stay while another period loads, but none of their figures', async () => {
  const phone = await dataOfCity()
  await phone.tap('带看')
  const figures = () => texts('.figure-card .figure, .figure-row td').join('')
  // Figures have to be there first, or the blank found later would prove nothing.
  await phone.until(() => /[1-9]/.test(figures()), 'the figures of today are there')
  // The totals come from another operation that still answers, yet they go blank too, because
  // `load` waits for both.
  phone.refuse('getTakeLookDate', '系统维护中')
  await phone.tap('上周')
  await phone.sees('系统维护中，点击重试')
  // Two chart requests: one for the tab at opening, one for 带看, none for the new period.
  expect([figures(), texts('.figure-row th')[0], phone.requests('getCharts').length]).toEqual(['', '锦江店', 2])
  phone.mend('getTakeLookDate')
  await phone.tap('系统维护中，点击重试')
  await phone.until(() => /[1-9]/.test(figures()), 'the figures of last week are there')
})

test('对盘 adds its rows up and opens no records; an empty tab has neither totals nor chart', async () => {
  const phone = await dataOfCity()
  // Number, text and null are mixed on purpose. Two such rows give 6 and 4, together 10, then 2
  // and 0, together 2.
  const row = { sellCount: 3, rentCount: '2', sellCountOfLand: 1, rentCountOfLand: null }
  answering(
    phone,
    'allMaintenanceHouseResourceOperationData',
    [1, 2].map((deptId) => ({ deptId, deptName: '某店', ...row })),
  )
  await phone.tap('对盘')
  await phone.until(() => texts('.figure-card .figure').slice(0, 6).join() === '10,6,4,2,2,0', 'the totals have counted up')
  expect(phone.shows('.figure-cells > button')).toBe(false)

  // Both operations of 维护 have to be empty, since either could otherwise bring something to show.
  for (const operation of ['getMaintainDate', 'getTakeLookDateCount'] as const) answering(phone, operation, null)
  await phone.tap('维护')
  await phone.sees('暂无信息')
  expect(phone.text).not.toMatch(/总数据|按月查看/)
})

test('a store without departments below it sees its own totals and their chart', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('/pages/data/secondData/index', { ...daysOf('本月'), id: 2 })
  await phone.sees('总带看')
  await phone.sees('按月查看')
  expect(phone.text).not.toContain('暂无信息')

  await phone.tap('房源增量')
  // 房源总量 has just the sums of its rows and no chart, so without rows there is nothing to offer.
  await phone.misses('房源总量')
  await phone.tap('对盘')
  // 对盘 adds up rows as well, but its chart remains, and this is one of the chart's names.
  await phone.sees('店对盘二手房')
  expect(phone.text).not.toMatch(/总数据|暂无信息/)
})

test('a viewing is worded by its tab, hides the phone, and opens read-only for its house', async () => {
  const phone = await startPhone({ as: '1000' })
  const row = { takeLookId: 570_001, houseId: 7, takeName: '王芳', estateName: '春熙阁', customerName: '刘先生' }
  answering(phone, 'getTakeLookDateInfo', {
    list: [
      { ...row, customerPhone: '13812345678' },
      { ...row, customerPhone: '' },
    ],
  })
  phone.open('secondDataDetail', { names: 'tarv1', deptId: 601, deptName: '总数据', ...daysOf('今天') })
  await phone.sees('带看了')
  await phone.tap('陪看')
  await phone.sees('陪看了')
  // Pages of other tabs stay in the document as inert, hence the selector. The middle four digits
  // of the number are starred, and an empty number leaves no gap.
  expect(texts('.tab-page:not([inert]) .work-record')).toEqual([
    '王芳陪看了春熙阁房号：客户：刘先生 138****5678带看人：—',
    '王芳陪看了春熙阁房号：客户：刘先生带看人：—',
  ])
  await phone.tapOn('.tab-page:not([inert]) .work-record')
  await phone.sees('签约信息')
  expect(topScreen.value!.options).toMatchObject({ takeLookId: '570001', houseId: '7', status: '2' })
})

test('a first page of rentals only does not leave the tab of sales empty', async () => {
  const phone = await startPhone({ as: '1000' })
  const rentals = Array.from({ length: 20 }, () => ({ tradeType: '出租', estateName: '租的' }))
  // Pages other than index 3 hold twenty rentals, so the screen has to keep asking by itself until
  // a sale turns up.
  answering(phone, 'houseResourceDetailOperationData', ({ index }) =>
    index === '3' ? [{ tradeType: '出售', estateName: '卖的' }] : rentals,
  )
  // Two departments are given; the requests below show that 602 is the one used.
  phone.open('secondDataDetail', { names: 'ost', deptId: 601, departmentId: 602, departmentName: '锦江店', ...daysOf('今天') })
  await phone.sees('卖的')
  expect(phone.text).not.toMatch(/租的|暂无信息/)
  expect(new Set(phone.requests('houseResourceDetailOperationData').map(({ data }) => data.departmentId))).toEqual(new Set(['602']))
})
