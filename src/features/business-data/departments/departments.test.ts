/*
 * Exercises the department dashboards for new houses and customers, and the record screens behind
 * them. Replies are fixed with `answering`, and the checks compare both the rendered texts and the
 * periods and departments requested. Several tests pass through two levels: department 603 has
 * lower ones, while 604 is one of the lowest and lists its people.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { daysOf } from '@/controls/figures/periods'
import { answering, tapFigure, texts } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'

test('it starts on today without leading zeros, and people appear only at the lowest level, for the period chosen above', async () => {
  const phone = await startPhone({ as: '1003' })
  answering(phone, 'getNewHouseEmployeeDetails', { dealReportList: [{ name: '王芳', role: '独立经纪人', total: 2 }] })
  phone.open('newDataDetail', { deptId: 603, deptName: '锦江一队' })
  await phone.sees('春熙加盟店')
  // Single `M` and `D` leave out leading zeros: the fifth of March ends in 3-5 and not in 03-05.
  const today = dayjs().format('YYYY-M-D')
  expect(phone.requests('getNewHouseData')[0]!.data).toMatchObject({ startDate: `${today} 00:00:00`, endDate: `${today} 23:59:59` })
  expect(texts('.period-header .on')).toEqual(['今天'])
  expect(texts('.chart-legend [aria-pressed=true]')).toEqual(['有效报备'])
  await phone.tapOn('.chart-legend button:nth-child(2)')
  expect(texts('.chart-legend [aria-pressed=true]')).toEqual(['带看量'])

  await phone.tap('上周')
  await phone.idle()
  const { startTime, endTime } = daysOf('上周')
  const lastWeek = { startDate: `${startTime} 00:00:00`, endDate: `${endTime} 23:59:59` }
  // Opening the screen has already asked for today, so only the requests that start with last week
  // are kept.
  const asked = phone.requests('getNewHouseData').filter(({ data }) => data.startDate === lastWeek.startDate)
  // Department 603 is asked for along with the three below it. They are sorted because the order
  // in which the requests go out doesn't matter.
  expect(asked.map(({ data }) => data.deptId).sort()).toEqual(['603', '604', '605', '606'])
  // 603 still has departments below it, so nobody's details may have been requested yet.
  expect(phone.requests('getNewHouseEmployeeDetails')).toEqual([])

  await phone.tap('春熙加盟店')
  await phone.sees('新房数据 - 春熙加盟店')
  await phone.tap('新房成交')
  // The row's texts run together: name, role, department, then the total 2 with the unit 套 of the
  // third figure.
  expect(texts('.person-row')).toEqual(['王芳独立经纪人春熙加盟店2套'])
  // Matching against an array also checks its length: exactly one request, for 604, and still for
  // last week.
  expect(phone.requests('getNewHouseEmployeeDetails').map(({ data }) => data)).toMatchObject([{ deptId: '604', ...lastWeek }])
})

test('who did something in one period is not shown under another', async () => {
  const phone = await startPhone({ as: '1003' })
  answering(phone, 'getNewHouseEmployeeDetails', { validReportList: [{ name: '王芳', total: 2 }] })
  phone.open('newDataDetail', { deptId: 604, deptName: '春熙加盟店' })
  await phone.sees('王芳')
  // With the new period failing, no fresh reply can replace the old people. They have to vanish by
  // themselves, or 王芳 would seem to belong to last week.
  phone.fail('getNewHouseEmployeeDetails')
  await phone.tap('上周')
  await phone.sees('重新加载')
  expect(phone.text).not.toContain('王芳')
})

test('a figure of a lower department opens its own records, on its tab', async () => {
  const phone = await startPhone({ as: '1003' })
  answering(phone, 'getCustomerDetails', {
    list: [{ employeeName: '王芳', customerName: '刘先生', phoneNumber: '13812345678', content: '约了周末' }],
  })
  phone.open('customerDate', { deptId: 603, deptName: '锦江一队' })
  await tapFigure(phone, '东大渠道店', '兼职推客')
  await phone.sees('收到的')
  expect(texts('.work-record')).toEqual(['王芳收到的兼职推客刘先生13812345678'])
  // There are three requests for one tap because the record screen loads its three tabs at once,
  // all for the department whose figure was tapped.
  expect(phone.requests('getCustomerDetails').map(({ data }) => data.deptId)).toEqual(['606', '606', '606'])
  await phone.tap('客源跟进')
  await phone.sees('约了周末')
  expect(texts('.work-record')).toEqual(['王芳新增的客源跟进跟进内容：约了周末'])
})

test('records and estates each keep a tab of their own', async () => {
  const phone = await startPhone({ as: '1003' })
  // `num` echoes the `type` asked for, so the number shown reveals which tab's request was
  // answered: 2 for 新房带看, 3 for 新房成交.
  answering(phone, 'getLookNewHouseTopThree', ({ type }) => [{ name: '锦城府', areaName: '锦江', buildType: '住宅', num: type }])
  phone.open('peopleDate', { deptId: 603, deptName: '锦江一队', index: 1 })
  await phone.tap('楼盘统计')
  await phone.sees('锦城府')
  expect(texts('article')).toEqual(['锦城府锦江 - 住宅2 组'])
  await phone.tap('新房成交')
  expect(texts('article')).toEqual(['锦城府锦江 - 住宅3 套'])
  await phone.tap('明细')
  // `index` 1 opened the records on 新房带看. Choosing 新房成交 among the estates must leave that as it
  // was.
  expect(texts('.tab-heads [aria-selected=true]')).toEqual(['新房带看'])
})

test('the trend is drawn oldest first, and asked for again only for another grouping', async () => {
  const phone = await startPhone({ as: '1003' })
  // The reply runs from the third month back to the first, while the label below expects 1，2，3:
  // the screen has to reverse it.
  answering(
    phone,
    'getCustomerChart',
    [3, 2, 1].map((a) => ({ date: `${a}月`, data: { a, b: 0, c: 0 } })),
  )
  phone.open('customerDate')
  await phone.until(() => phone.shows('[role=img][aria-label="新增客户 1，2，3"]'), 'the first series is drawn')
  // The screen opens by month, so the first tap asks nothing, nor does the second 按天查看. That
  // leaves three requests: month 2, day 3, week 1.
  for (const grouping of ['按月查看', '按天查看', '按天查看', '按周查看']) await phone.tap(grouping)
  await phone.idle()
  expect(phone.requests('getCustomerChart').map(({ data }) => data.type)).toEqual(['2', '3', '1'])
})
