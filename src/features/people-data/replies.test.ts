/*
 * Checks the functions that turn replies into what the screens show: rates, head counts, growth,
 * chart labels, summaries, punches and recruits. They are called directly on small made-up
 * replies, with no server or screen between. The samples favour the awkward cases, such as null
 * counts, absent fields, repeated rows and keys with an extra colon.
 */
import { expect, test } from 'vitest'
import { rateText } from '@/runtime/text/rates'
import { punchesOf } from './attendance/punches'
import { summaryOf as attendanceOf } from './attendance/summary'
import { chartOf, periodLabel, steps } from './hub/sections'
import { recruitCounts } from './mine/cards'
import { summaryOf as pointsOf } from './points/points'
import { lineForEach, lineOfSum, rolesOf } from './staff/growth'
import { fullTimeOnly, growthRanking, readHeadCounts } from './staff/head-counts'

/**
 * Relies on the order of `steps`: month, week, day.
 */
const [month, week, day] = steps

// The rate is the good ones over both together, 7 of 8 in the first row. With nobody on either
// side there is nothing to divide by, and the text is "0%" whatever the decimals.
test.each([
  [7, 1, 2, '87.50%'],
  [0, 3, 2, '0.00%'],
  [0, 0, 2, '0%'],
  [2, 1, 0, '67%'],
])('%d against %d with %d decimals is %s', (good, bad, decimals, text) => {
  expect(rateText(good, bad, decimals)).toBe(text)
})

test('head counts are read from their keys, sorted and renamed, and can be had without the part-timers', () => {
  // 总人数 is itself a total: the other four add up to 5, and counting it too would give 10.
  const roles = { 自由经纪人: 2, 总人数: 5, 业务副总: 1, 职能: 1, 子公司总经理: 1 }
  // The department's name has a colon of its own, so the key can't just be split into four: the id
  // comes from the front, the city and type from the end.
  const heads = readHeadCounts([
    { '7:店:东区:35:0': Object.entries(roles).map(([roleName, roleNum]) => ({ roleName, roleNum })) },
    { 统计: [{ 总监: 3, 自由经纪人: 2, 全民经纪人: 1, 职能: null }] },
  ])!
  // The overall sum comes from the 统计 record, 3 + 2 + 1 with null as 0, and not from the
  // departments.
  expect(heads).toMatchObject({ sum: 6, departments: [{ deptId: '7', deptName: '店:东区', cityId: '35', deptType: '0', sum: 5 }] })
  // Two roles come out under shorter names, 子公司总经理 as 总经理 and 业务副总 as 副总.
  expect(heads.departments[0]!.data.map(({ roleName }) => roleName)).toEqual(['职能', '总经理', '副总', '自由经纪人'])
  // Both 自由经纪人 and 全民经纪人 drop out, so 6 falls to 3 overall and 5 to 3 in the department.
  expect(fullTimeOnly(heads)).toMatchObject({ sum: 3, departments: [{ sum: 3, data: { length: 3 } }] })
  // An empty 统计 gives no result at all, which is why the call above needs its `!`.
  expect(readHeadCounts([{ 统计: [] }])).toBeUndefined()
})

test('growth is ranked by the first key with a colon', () => {
  // `id` has no colon and is passed over. The name is what follows the last colon, so "2:35:乙"
  // reads 乙.
  expect(growthRanking([{ id: 9, '1:甲': 2 }, { '2:35:乙': 5 }])).toEqual([
    { name: '乙', num: 5 },
    { name: '甲', num: 2 },
  ])
})

test('a period that lacks a series leaves a gap in its line', () => {
  const growth = [{ '2024-03-05': { freeAgent: 1 } }, { '2024-03-06': { director: 2, freeAgent: 3 } }] as Parameters<typeof lineOfSum>[0]
  const shown = lineForEach(growth, rolesOf(false)).filter(({ hidden }) => !hidden)
  expect(shown, 'of roles that changed').toMatchObject([{ name: '总监', data: [null, 2] }, { name: '自由经纪人' }])
  // In a sum an absent role counts as 0, unlike the null in its own line: all roles give 1, then 2
  // + 3. `rolesOf(true)` leaves the free agents out, and nothing ticked is a line of zeros.
  expect([rolesOf(false), rolesOf(true), []].map((ticked) => lineOfSum(growth, ticked)[0]!.data)).toEqual([
    [1, 5],
    [0, 2],
    [0, 0],
  ])
  // Here both periods share one record, where the growth above has a record for each.
  expect(chartOf([{ '2024-03': { secondHand: 1 }, '2024-04': { rent: 4 } }], month, { 租房: 'rent' })).toEqual({
    labels: ['2024-03', '2024-04'],
    series: [{ name: '租房', data: [null, 4] }],
  })
})

// A week without a colon has no label. For a month, the text may start at once or after a prefix
// and colon; both give the same seven characters.
test.each([
  ['2024-03-05', day, '03-05'],
  ['第10周:03.04', week, '第10周'],
  ['第10周', week, ''],
  ['2024-03-01', month, '2024-03'],
  ['3:2024-03-01', month, '2024-03'],
])('the period %s is labelled', (key, step, label) => {
  expect(periodLabel(key, step)).toBe(label)
})

test('the summaries are counted from departments or from people', () => {
  // The rows carry the fields of both summaries, so one sample serves attendance and points. Each
  // has a null that must count as 0.
  const departments = [
    { qualifiedNum: 2, unQualifiedNum: 1, workLateNum: 1, qualified: 1, disqualification: 2 },
    { qualifiedNum: 5, unQualifiedNum: null, vacation: 2, qualified: null, disqualification: 1 },
  ]
  expect(attendanceOf(departments).total).toMatchObject({ qualifiedNum: 7, workLateNum: 1, vacation: 2, rate: '87.50%' })
  expect(pointsOf(departments).total).toEqual({ qualified: 1, disqualification: 3, yield: '25.00%' })

  // Only the first person, whose id is 0, gets status 2; attendance thus finds two of three, while
  // points find just the one with 15.
  const people = [14.5, 15, 14.5].map((fractionScore, employeeId) => ({ employeeId, fractionScore, status: employeeId ? 1 : 2 }))
  expect(attendanceOf({ employeeWorkAttendanceRecord: people }).total).toEqual({ qualifiedNum: 2, unQualifiedNum: 1, rate: '66.67%' })
  const { total, agents } = pointsOf({ employeeFractionRecord: people })
  expect([total.yield, agents!.map(({ employeeId }) => employeeId)]).toEqual(['33.33%', [1, 0, 2]])
})

// Late and normal punches show their time, a holiday or a missing punch doesn't. 旷工 empties the
// whole day, even with a late closing beside it.
test.each([
  ['迟到', '正常', ['09:12上班迟到', '18:00考勤正常']],
  ['休假', '下班未打卡', ['休假', '下班未打卡']],
  ['旷工', '迟到', []],
])('a day with %s and %s', (shiftStatus, closingStatus, texts) => {
  expect(punchesOf({ shiftStatus, shiftTime: '09:12', closingStatus, closingTime: '18:00' }).map(({ text }) => text)).toEqual(texts)
})

test('independent recruits are added up; of the others the later row counts', () => {
  // Type 4 has rows of 1 and 3, which add up to 4; type 5 has 2 and 4, of which the later stays.
  expect(recruitCounts([4, 5, 4, 5].map((type, index) => ({ type, count: index + 1 })))).toEqual({ 4: 4, 5: 4 })
})
