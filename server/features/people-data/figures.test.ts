/*
 * Tests the figures on people, scores and attendance through the server's operations, as the
 * screens would ask for them. Each test starts with a fresh server, logs in as an account whose
 * reach matters to the case, often changes the tables directly, and then compares answers with
 * each other or with fixed values. Many cases set a summary against the list behind it, or an
 * earlier week against itself after a change. The dates are fixed, so the expectations hold only
 * for the seeded day.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { sum } from '../../../src/runtime/text/money'
import { freshServer, type OperationName } from '../../../test/ask'
import { reassign } from '../../common/departments/history'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import type { Page } from '../../core'
import { attendanceDays, attendanceDaysOf, markDay } from '../attendance/attendance-days'
import { appoint, giveRecruiter } from '../me/careers/posts'
import { reorganise } from '../me/careers/reorganising'
import { employeeChanges } from '../me/employee-changes'
import { pointRecords } from '../me/points'

type Row = Record<string, number>

/**
 * The name must exist in the seed: `!` hides a miss from the types, and reading `id` would then
 * throw.
 */
const idOf = (name: string) => departments.find((one) => one.deptName === name)!.id
const [yesterday, today] = ['2026-05-19', '2026-05-20']
/**
 * Monday to Sunday of the week before `today`. Some operations read `startDate` and `endDate`,
 * others `startTime` and `endTime`, so both pairs are sent.
 */
const lastWeek = { startDate: '2026-05-11', endDate: '2026-05-17', startTime: '2026-05-11', endTime: '2026-05-17' }
/**
 * Large enough to get a list in one page; a sum over a cut list would be too small.
 */
const all = { pageSize: 1000 }

let server: ReturnType<typeof freshServer>
// Tests move people and remove rows, so without a new server one test would change the figures of
// the next.
beforeEach(() => {
  server = freshServer()
})

/**
 * Logs in and hands back a function that gives only the data of an answer. Where the message of a
 * refusal matters, the plain `ask` is used instead.
 */
async function as(account: string) {
  const { ask } = await server.login(account)
  return async <T = Row>(name: OperationName, data?: Record<string, unknown>) => (await ask<T>(name, data)).data
}

test('a week that is over keeps the scores of its teams when somebody changes to another', async () => {
  const ask = await as('1000')
  const before = await ask<Row[]>('getTeamFractionRanking', lastWeek)
  const mover = employees.the(mainAgent)
  // The move is dated after the week in question. Scores reckoned with today's teams would carry
  // his points over to the new team and differ from `before`.
  reassign(mover, { employeeDept: idOf('武侯一队') }, new Date('2026-05-20T09:00:00'))
  expect(await ask<Row[]>('getTeamFractionRanking', lastWeek)).toEqual(before)
})

describe('a figure and the list behind it agree', () => {
  test.each([
    ['getWorkAttendanceTotal', 'getWorkAttendanceUnqualifiedAgent', { qualifiedNum: 2, unQualifiedNum: 1, vacation: 3 }],
    ['queryScoreInformation', 'unqualifiedAgent', { qualified: 2, disqualification: 1 }],
  ] as const)('%s, for each row and for their sum', async (summary, list, types) => {
    const ask = await as('1000')
    // An agent who sits in no franchise store.
    employees.the(mainAgent).employeeDept = idOf('锦江一队')
    // City, store and team, so that the rows are units at different depths.
    for (const deptId of ['成都', '锦江店', '锦江一队'].map(idOf)) {
      const rows = await ask<Row[]>(summary, { deptId, ...lastWeek, ...all })
      for (const [figure, type] of Object.entries(types)) {
        const listed = async (id: number) => (await ask<Page<Row>>(list, { deptId: id, type, ...lastWeek })).total
        // Each row's own id must lead to a list as long as its figure. The message names the row
        // and figure that failed.
        for (const row of rows) expect(await listed(row.deptId!), `${row.deptName} ${figure}`).toBe(row[figure])
        // The list of the whole department must be as long as its rows together, so nobody is lost
        // between two rows or counted in both.
        expect(await listed(deptId)).toBe(sum(...rows.map((row) => row[figure])))
      }
      // The second key of `types` is the unqualified figure, so the order of the keys matters.
      // Without this check, rows full of zeros would agree with empty lists.
      expect(sum(...rows.map((row) => row[Object.keys(types)[1]!]))).toBeGreaterThan(0)
    }
  })

  test.each([
    ['employeeOperationData', 'houseNumber', 'getHouseOperationDataDetail'],
    ['employeeOperationData', 'takeLookNumber', 'getTakeLookOperationDataDetail'],
    ['employeeOperationData', 'followNumber', 'getFollowOperationDataDetail'],
    ['employeeOperationData', 'keyNumber', 'getKeyEmployeeOperationDataDetail'],
    ['employeeOperationData', 'taskNumber', 'getTaskOperationDataDetail'],
    ['getCustomerByEmployee', 'customerNumber', 'getCustomerDetailsByEmployee'],
    ['getCustomerByEmployee', 'customerFollowNumber', 'getCustomerFollowDetailsByEmployee'],
  ] as const)('%s: %s', async (figures, figure, list) => {
    const ask = await as('1005')
    const month = { startTime: '2026-5-1', endTime: '2026-5-31' }
    const rows = await ask<Record<string, string>[]>(list, { ...month, ...all })
    expect(rows).toHaveLength((await ask(figures, month))[figure]!)
    // The lists name their date differently, so the first one present is taken. '2026-05-03 10:00'
    // is cut to '2026-05'. An empty list fails as well, since its set has no month in it.
    expect(new Set(rows.map((row) => (row.createTime ?? row.takeTime ?? row.followTime)!.slice(0, 7)))).toEqual(new Set(['2026-05']))
    // Empty dates set no limit. More must be found than in May alone, which shows that the month
    // really narrows the figure.
    expect((await ask(figures, { startTime: '', endTime: '' }))[figure]).toBeGreaterThan(rows.length)
  })

  test('commissions add up to the fen, kind by kind', async () => {
    const ask = await as('1005')
    const totals = await ask('selectPersonalCommission')
    // The place in this array gives the flag: 1, 2 and 3 in this order. A list must not be empty,
    // or a sum of 0 could match a total of 0.
    for (const [index, figure] of ['newHouseCommission', 'secondCommission', 'leaseCommission'].entries()) {
      const { list } = await ask<Page<Row>>('selectPersonalCommissionDetails', { flag: index + 1, ...all })
      expect(list).not.toEqual([])
      expect(sum(...list.map((row) => row.receiptAmount))).toBe(totals[figure])
    }
  })

  test('a director has recruited store owners, and with them their stores', async () => {
    const ask = await as('1003')
    const counts = await ask<Row[]>('queryRecruitment')
    const lists = await ask<Record<string, Page<Record<string, string>>>>('queryRecruitmentRecord', { deptId: 0 })
    expect(lists.franchisee!.list.map((one) => one.deptName).sort()).toEqual(['东大渠道店', '合江亭加盟店', '春熙加盟店'])
    expect(lists.aloneAgent!.list.map((one) => one.masterId)).toEqual(['赵雅婷', '赵雅婷', '赵雅婷'])
    // Type 4 comes twice, with 1 and with 2, so rows are compared as texts such as '4:1'; an
    // object keyed by type would lose one of them. Sorting makes the order of the answer
    // irrelevant.
    expect(
      counts
        .filter(({ count }) => count)
        .map(({ type, count }) => `${type}:${count}`)
        .sort(),
    ).toEqual(['4:1', '4:2', '7:3'])
  })

  test("a team's heads are those of its stores and its director", async () => {
    const ask = await as('1003')
    // The first element holds the totals and the rest one unit each, as an object with a single
    // key. That key is a label of parts joined by colons, so the size is read from its only value.
    const [totals, ...children] = await ask<Record<string, Row[]>[]>('employeeDataUnderTheCity')
    const sizes = children.map((child) => Object.values(child)[0]![0]!.roleNum)
    expect(sum(...Object.values(totals!.统计![0]!))).toBe(sum(...sizes))
    // A store's label begins with its id. The last unit is the people directly in the team, and
    // its label has no id.
    expect([children[0], children.at(-1)].flatMap((child) => Object.keys(child!))).toEqual([
      `${idOf('春熙加盟店')}:春熙加盟店:35:0`,
      ':锦江一队（直属）:35:2',
    ])
    expect((await ask<Page<Row>>('findTypeEmployeeData', { deptId: idOf('春熙加盟店'), type: 1 })).total).toBe(sizes[0])
  })
})

/**
 * A regular punch at closing time, for cases where only the morning is at fault.
 */
const left = { closingStatus: 1, closingTime: '18:01:00' } as const
// Each case gives the day, its marks, the one figure that must count it, and the words for coming
// and leaving. Two faults on one day still make one figure: late and gone without a punch is late,
// though the words tell both.
test.each([
  ['late', yesterday, { shiftStatus: 2, shiftTime: '09:12:00', ...left }, 'workLateNum', ['迟到', '正常']],
  ['late, and gone without a punch', yesterday, { shiftStatus: 2, shiftTime: '09:12:00' }, 'workLateNum', ['迟到', '下班未打卡']],
  ['absent', yesterday, { shiftStatus: 3 }, 'absenteeismNum', ['上班未打卡', '下班未打卡']],
  ['gone early', yesterday, { shiftStatus: 1, closingStatus: 4, closingTime: '16:00:00' }, 'defectNum', ['正常', '下班未打卡']],
  ['still at work', today, { shiftStatus: 1, shiftTime: '08:50:00' }, 'qualifiedNum', ['正常', '']],
] as const)('whoever is %s counts once', async (_, date, marks, figure, words) => {
  const ask = await as('1003')
  const director = employees.find((one) => one.employeeNo === '1003')!
  // The spread copies the list first, so that removing rows can't disturb the loop. Only the day
  // marked next is then left to count.
  for (const { id } of [...attendanceDaysOf(director.id)]) attendanceDays.remove(id)
  markDay(director.id, date, marks)

  const own = (await ask<Row[]>('getWorkAttendanceTotal', { startDate: date, endDate: date })).at(-1)!
  const kinds = ['qualifiedNum', 'workLateNum', 'absenteeismNum', 'defectNum', 'vacation']
  // Keeps the names of the figures above zero, so a second kind counted for the same day would
  // fail the test too.
  expect(kinds.filter((kind) => own[kind])).toEqual([figure])
  const [day] = await ask<Row[]>('getAgentWorkAttendRecord', { emId: director.id, startTime: date, endTime: date })
  expect([day!.shiftStatus, day!.closingStatus]).toEqual(words)
})

// The time, the words before the owner logs in, and the figure that he moves to afterwards. At
// 08:30 the day doesn't count yet, so there is neither.
test.each([
  ['08:30', undefined, undefined],
  ['10:00', ['正常', ''], 'workLateNum'],
  ['18:30', ['正常', '正常'], 'absenteeismNum'],
] as const)(
  'at %s colleagues have punched as far as the day has come, and whoever is played counts as if he came now',
  async (time, words, figure) => {
    // Replaces the server made before each test, since the hour has to be set from the start.
    server = freshServer(new Date(`${today}T${time}`))
    const ask = await as('1003')
    const owner = employees.find((one) => one.employeeDept === idOf('合江亭加盟店') && one.type === employeeTypes.storeOwner)!
    // Gives undefined when the day has no record, which is how a day that doesn't count shows
    // itself.
    const punches = async (day = today) =>
      (await ask<Row[]>('getAgentWorkAttendRecord', { emId: owner.id, startTime: day, endTime: day })).map((one) => [
        one.shiftStatus,
        one.closingStatus,
      ])[0]
    const storeRow = async (day = today) =>
      (await ask<Row[]>('getWorkAttendanceTotal', { startDate: day, endDate: day })).find(({ deptId }) => deptId === owner.employeeDept)!
    // Has to be read before the login, because the login itself changes how the owner's day is
    // counted.
    const before = await storeRow()
    expect(await punches()).toEqual(words)

    await server.login(owner.employeeNo)
    // At 08:30 `figure` is undefined and so is the expected value. Later he has no punch for
    // coming, while the missing one for leaving isn't held against him as long as the day lasts.
    expect(await punches()).toEqual(figure && ['上班未打卡', ''])
    // One person moves from regular to the other figure: at 10:00 he is late, at 18:30 absent.
    // Colleagues in the store keep their places, or the difference would be more than 1.
    if (figure) expect(await storeRow()).toMatchObject({ [figure]: before[figure]! + 1, qualifiedNum: before.qualifiedNum! - 1 })

    const { joinDate } = owner
    // Somebody who joins today has no record for today. The old date is put back, as the last
    // check needs the day to count again.
    owner.joinDate = today
    expect(await punches()).toBeUndefined()
    owner.joinDate = joinDate
    // The next morning the same day is asked for once more. It is over now, so the missing punch
    // for leaving counts too.
    server.pass(new Date('2026-05-21T08:00'))
    expect(await punches()).toEqual(['上班未打卡', '下班未打卡'])
  },
)

// The limit itself is enough: 15 points are on list 2, the qualified, and 14.5 on list 1.
test.each([
  [15, 2],
  [14.5, 1],
])('%d points are on the list %d', async (fraction, type) => {
  const ask = await as('1004')
  // Clears his other points, so that the single record added below makes up the whole score.
  for (const { id } of pointRecords.where((one) => one.employeeId === mainAgent)) pointRecords.remove(id)
  // Late on the Sunday, so the week must reach to the end of its last day for these points to
  // count.
  pointRecords.add({ employeeId: mainAgent, fractionName: '踩二手', fraction, time: '2026-05-17 23:30:00' })
  const { list } = await ask<Page<Row>>('unqualifiedAgent', { type, ...lastWeek })
  expect(list).toContainEqual(expect.objectContaining({ employeeId: mainAgent, fractionScore: fraction }))
})

test('changes of all five kinds are listed, the latest first, and a store without any has no data', async () => {
  const ask = await as('1000')
  expect(new Set(employeeChanges.all().map(({ type }) => type))).toEqual(new Set([1, 2, 3, 4, 5]))
  // The seed leaves this store without changes. The answer is then null and not an empty page.
  expect(await ask('employeeDataChangeRecord', { deptId: idOf('合江亭加盟店') })).toBeNull()
  giveRecruiter(employees.the(mainAgent), 2004, new Date('2026-05-20T10:00:01'))
  const { list } = await ask<Page<Row>>('employeeDataChangeRecord')
  expect(list[0]).toMatchObject({ empName: '李思琪', empChangeRecordList: [{ type: 5, changeFrom: '刘建国', changeInfo: '赵雅婷' }] })
})

test('a move is told by both departments', async () => {
  const ask = await as('1000')
  const now = new Date('2026-05-20T10:00:01')
  const [from, to] = ['春熙加盟店', '合江亭加盟店'].map(idOf) as [number, number]
  // Asks anew at each call, so the move below is seen when the two stores are read after it.
  const newest = async (deptId: number) => (await ask<Page<Row>>('employeeDataChangeRecord', { deptId })).list[0]
  reorganise(now, () => appoint(employees.the(mainAgent), { deptId: to }, now))
  const moved = { empName: '李思琪', empChangeRecordList: [{ type: 4, changeFrom: '春熙加盟店', changeInfo: '合江亭加盟店' }] }
  // He no longer sits in the first store, so a list made from its present people would miss the
  // move there.
  expect([await newest(from), await newest(to)]).toMatchObject([moved, moved])
})

test('whoever has moved is listed for an earlier week with his store of that time', async () => {
  const ask = await as('1000')
  const [from, to] = ['春熙加盟店', '合江亭加盟店'].map(idOf) as [number, number]
  const now = new Date('2026-05-20T10:00:01')
  reorganise(now, () => appoint(employees.the(mainAgent), { deptId: to }, now))
  // Which of the two lists he is on depends on his points, so both are fetched and joined. The
  // department asked for is the store he has since left.
  const lists = [1, 2].map((type) => ask<Page<Row>>('unqualifiedAgent', { type, deptId: from, pageSize: 99, ...lastWeek }))
  const rows = (await Promise.all(lists)).flatMap(({ list }) => list)
  expect(rows.find(({ employeeId }) => employeeId === mainAgent)).toMatchObject({ deptName: '春熙加盟店' })
})

test("the weeks of the hub's four trends have a colon after their label", async () => {
  const ask = await as('1003')
  for (const name of ['secondHandTransactionVolume', 'queryHousingData', 'queryCustomerSourceData', 'queryLeDonationData'] as const)
    expect(Object.keys((await ask<Row[]>(name, { type: 2 })).at(-1)!)[0]).toMatch(/^05\.18-05\.24:/)
})

test('nobody looks into a department, or at a colleague, beyond his own', async () => {
  const { ask } = await server.login('1003')
  const deptId = idOf('武侯一队')
  // The head of a team outside the reach of 1003, for the operations that ask for a person and not
  // a department.
  const stranger = departments.the(deptId).managerId
  const requests: [OperationName, Record<string, unknown>][] = [
    ...(
      ['employeeDataUnderTheCity', 'findTypeEmployeeData', 'employeeDataSearch', 'employeeDataChangeRecord', 'queryLeDonationData'] as const
    ).map((name): [OperationName, Record<string, unknown>] => [name, { deptId, searchText: '1' }]),
    ['getWorkAttendanceTotal', { deptId }],
    ['getWorkAttendanceUnqualifiedAgent', { deptId: -deptId }],
    ['queryScoreInformation', { deptId }],
    ['teamFractionMessage', { deptId: departments.find((one) => one.deptType === departmentTypes.team && one.cityId === 1)!.id }],
    ['getAgentWorkAttendRecord', { emId: stranger }],
    ['findFractionSituation', { emId: stranger }],
    ['findMessage', { employeeId: stranger }],
    ['getFractionRecordByDate', { employeeUuid: stranger }],
    ['getTeamFractionRanking', { cityId: 1 }],
    ['setTeamExhibitionScore', { teamId: idOf('锦江一队'), teamExhibitionScore: 10 }],
  ]
  // A refusal comes back as an answer with a message and doesn't throw, so the text is what is
  // tested. The name tells which operation let the request through.
  for (const [name, data] of requests) expect((await ask(name, data)).responseMessage, name).toContain('权限')
})

test('a team’s week counts people as regular or not, and every day on which one was late or absent', async () => {
  const ask = await as('1000')
  const { id } = employees.find((one) => one.employeeNo === '1003')!
  const attendance = async () =>
    (await ask<Record<string, Row>>('teamFractionMessage', { ...lastWeek, deptId: idOf('锦江一队') })).workAttendanceMessage!
  // Without his marks the director counts as regular for the week, which makes the differences
  // below exact.
  for (const day of [...attendanceDaysOf(id)]) attendanceDays.remove(day.id)
  const before = await attendance()
  for (const [date, shiftStatus] of [
    ['2026-05-11', 2],
    ['2026-05-12', 2],
    ['2026-05-13', 3],
  ] as const)
    markDay(id, date, { shiftStatus, shiftTime: '09:30:00', ...left })
  // Three bad days make one person irregular, so he moves once from regular to not. The days are
  // counted singly: two late and one absent.
  const change = { qualifiedNum: -1, unQualifiedNum: 1, workLateNum: 2, absenteeismNum: 1, defectNum: 0 }
  const after = await attendance()
  expect(Object.keys(change).map((figure) => after[figure]! - before[figure]!)).toEqual(Object.values(change))
})

test('a head opens every team of the ranking, not only his own', async () => {
  const ask = await as('1004')
  const startDate = '2026-05-11'
  // The score in the ranking must be the one on the team's own page, for teams of other heads too.
  // A team that was refused would have no `totalScore` to match.
  for (const { deptId, totalScore } of await ask<Row[]>('getTeamFractionRanking', { startDate }))
    expect(await ask('teamFractionMessage', { deptId, startDate })).toMatchObject({ totalScore })
})

test("a team's score is the sum of five parts; a second exhibition score replaces the first, in this week only", async () => {
  const ask = await as('1001')
  const teamId = idOf('锦江一队')
  const rowOf = async (startDate: string) =>
    (await ask<Row[]>('getTeamFractionRanking', { startDate })).find((row) => row.deptId === teamId)!
  // Both weeks are read before any score is set, to compare with afterwards.
  const [before, earlier] = [await rowOf('2026-05-18'), await rowOf('2026-05-11')]
  const { fractionScore, workAttendanceScore, weekTargetScore, teamExhibitionScore, listScore, totalScore } = earlier
  expect(sum(fractionScore, workAttendanceScore, weekTargetScore, teamExhibitionScore, listScore)).toBe(totalScore)
  // Makes sure that this part adds something to the sum; at 0 it could be left out unnoticed.
  expect(weekTargetScore).toBeGreaterThan(0)

  // 8.5 replaces 4, while 11 and 'many' leave it as it is.
  for (const score of [4, 8.5, 11, 'many']) await ask('setTeamExhibitionScore', { teamId, teamExhibitionScore: score })
  // The total grows by 8.5 and not by 12.5, as it would if both scores were added.
  expect(await rowOf('2026-05-18')).toEqual({ ...before, teamExhibitionScore: 8.5, totalScore: sum(before.totalScore, 8.5) })
  expect(await rowOf('2026-05-11')).toEqual(earlier)
})
