/*
 * Pins down what `stepsFor`, `offersRollback` and `timeLineOf` give for a status, and the wording
 * in which a report is copied. The functions are called directly with small literals, without a
 * screen. Statuses stand as bare numbers, so a changed code in `reportStates` fails here too.
 */
import { expect, test } from 'vitest'
import { numberText, reportText } from './copy-text'
import { offersRollback, stepsFor, timeLineOf } from './progress'
import type { NewHouseReport } from './report'

const [agent, staff, reader] = [
  { isAgent: true, isStaff: false },
  { isAgent: false, isStaff: true },
  { isAgent: false, isStaff: false },
]

test.each([
  [10, [], [20], []],
  [20, [], [35, 30], []],
  [30, [45, 40], [], [staff]],
  [40, [56, 50], [], [agent]],
  [56, [], [], [agent]],
  [95, [], [95], []],
  [100, [], [], []],
])('at %i the agent can take %j and the staff %j', (status, ofAgent, ofStaff, rollers) => {
  // The reader, who is neither agent nor staff, gets no step at any of these statuses.
  expect([agent, staff, reader].map((who) => stepsFor(status, who).map(({ nextStatus }) => nextStatus))).toEqual([ofAgent, ofStaff, []])
  expect([agent, staff].filter((who) => offersRollback(status, who))).toEqual(rollers)
})

test.each([
  [{ status: 35, feedbackTime: 't' }, ['驻场响应', '报备无效']],
  [{ status: 40 }, ['驻场响应', '客户已到访']],
  [{ status: 56, feedbackTime: 't' }, ['驻场响应', '报备成功', '客户已到访', '客户无意向']],
])('the time line of %j goes on with %j', (report, titles) => {
  // Status 40 without a `feedbackTime` leaves out the staff's answer, while 56 with one keeps it.
  expect(timeLineOf(report as NewHouseReport).map(({ title }) => title)).toEqual(['经纪人发起报备', ...titles])
})

const report = {
  newHouseName: '锦宸府',
  customerName: '甲,乙',
  customerSex: '男,女',
  customerPhone: '139***45678,138***00001',
  agentName: '李思琪',
  agentArea: '锦江',
}

test.each([
  [1, 115, '物业类型：商铺\n渠道公司：Domvio\n渠道大区：锦江'],
  [1, 93, '公司名称：Domvio\n指定置业顾问：\n客户姓名：甲\n客户性别：男\n客户联系方式：139***45678\n客户姓名：乙'],
  [35, 115, '所属公司：Domvio\n所属门店：'],
  [23, 1, '报备项目：锦宸府\n所属公司：Domvio\n渠道：'],
  [42, 1, '报备项目：锦宸府\n客户姓名：甲\n客户电话：139***45678\n客户姓名：乙'],
  [99, 1, '指定置业顾问：\n所属公司：Domvio\n渠道：'],
])('a report in city %i to project %i is copied in its wording', (cityId, newHouseId, part) => {
  expect(reportText({ ...report, cityId, newHouseId })).toContain(part)
})

test('a copy without numbers has no customer lines, and only one project gets zeros for stars', () => {
  expect(reportText({ ...report, customerPhone: null })).toContain('报备人电话：\n报备时间：')
  // Three stars become three zeros, so `139***45678` turns into eleven digits for project 143 and
  // stays masked for 104.
  expect([143, 104].map((newHouseId) => numberText({ newHouseId, customerPhone: '139***45678' }))).toEqual(['13900045678', '139***45678'])
})
