/*
 * Runs the target operations through a fresh server for each test, logged in as accounts of
 * different rank. Small builders make the request bodies, one table lists what is refused and with
 * which message, and the later tests follow saved targets into what is read back. Some tests also
 * look into the tables directly or change their rows, which works because server and test share
 * one process.
 */
import { beforeEach, expect, test } from 'vitest'
import { freshServer, sendFile, type Answered, type OperationName } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { departments } from '../../common/departments/organisation'
import { customers } from '../../common/records/customers'
import { mainAgent } from '../../common/seeding/accounts'
import { completedWeek } from './progress'
import { weekTargets } from './targets'

/**
 * Both are Mondays, as weeks are stored by their Monday. The server's clock has to stand in the
 * week of the first, or the refusals of a week that is over no longer hold.
 */
const [thisWeek, lastWeek] = ['2026-05-18', '2026-05-11']
/**
 * The employee behind account 1006, whose week the video test sets and completes.
 */
const freeAgent = 2007
let server: ReturnType<typeof freshServer>
// `void` keeps the hook from returning anything; vitest would take a returned function for a
// cleanup and call it after the test.
beforeEach(() => void (server = freshServer()))

/**
 * Needs the seeded departments, so it can only be called while a test is running.
 */
const idOf = (name: string) => departments.find(({ deptName }) => deptName === name)!.id
const ask = async <T>(account: string, name: OperationName, data: Record<string, unknown>) =>
  (await server.login(account)).ask<T>(name, data)
/**
 * `Object.entries` turns the ids into strings, so `taskId` is sent as "1" and the server has to
 * convert it. The marks are repeated on each row because the rows of one list must agree on them.
 */
const tasksOf = (counts: Record<number, number>, marks: object) =>
  Object.entries(counts).map(([taskId, num]) => ({ taskId, num, ...marks }))

const quarter = (name: string, more = {}) => ({
  departmentCityTarget: [{ deptId: idOf(name), startDate: '2026-07-01', peopleNum: 1, ...more }],
})
/**
 * Type 2 is sent for a store's month and type 1 for a team's.
 */
const month = (name: string, type: number) => ({ departmentTargetList: [{ deptId: idOf(name), type, startTime: '2026-05-01' }] })
const storeWeek = (name: string, counts: Record<number, number> = { 1: 1 }, staretDete = thisWeek) => ({
  departmentWeekTarget: tasksOf(counts, { deptId: idOf(name), staretDete }),
})
/**
 * An empty date stands for the team's baseline instead of a week. The main agent's id is sent
 * whoever calls; with `saveTarget`, account 1006 still sets its own week.
 */
const week = (counts: Record<number, number>, date = thisWeek) => ({ targetList: tasksOf(counts, { date, employeeId: mainAgent }) })

const notYours = '您不能设置该部门的目标'
// The bodies are functions because this table is built while the tests are collected, before
// `beforeEach` has made a server whose departments `idOf` can find.
test.each<[string, string, OperationName, () => Record<string, unknown>, string]>([
  ['another city', '1000', 'saveDepartmentCityTarget', () => quarter('西昌'), notYours],
  ['less than nothing', '1000', 'saveDepartmentCityTarget', () => quarter('成都', { commissionNum: -1 }), '目标须为不小于0的数字'],
  ['another store', '1002', 'setDepartmentTarget', () => month('武侯店', 2), notYours],
  ['a team below his store', '1002', 'setDepartmentTarget', () => month('锦江一队', 1), notYours],
  ['the franchise store one works in', '1005', 'saveDepartmentWeekTarget', () => storeWeek('春熙加盟店'), notYours],
  ["another store's agent", '1008', 'updateEmployeeWeekTarget', () => week({ 1: 1 }), notYours],
  ['a week that is over', '1005', 'saveTarget', () => week({ 1: 1 }, lastWeek), '该周已结束，不能再修改目标'],
  [
    "a store's week that is over",
    '1004',
    'saveDepartmentWeekTarget',
    () => storeWeek('春熙加盟店', { 1: 1 }, lastWeek),
    '该周已结束，不能再修改目标',
  ],
  ['videos alone', '1005', 'saveTarget', () => week({ 21: 3 }), '请填写周目标'],
  ['a baseline without a team', '1004', 'saveTarget', () => week({ 1: 1 }, ''), '只有团队负责人可以设置保底目标'],
  [
    "the week of another store's agent",
    '1008',
    'getTargetByDate',
    () => ({ startDate: thisWeek, employeeId: mainAgent }),
    '没有查看该员工的权限',
  ],
  ['a second summary', '1005', 'saveSummary', () => ({ startTime: lastWeek, summary: '改一下' }), '该周已提交过，不能修改'],
])('refused: %s', async (_, account, operation, data, message) => {
  // A refusal is an ordinary answer with a message, so the call resolves and nothing has to be
  // caught.
  expect((await ask(account, operation, data())).responseMessage).toBe(message)
})

test("a store's quarter is its three months, February without zeros included, and saving again replaces them", async () => {
  const deptId = idOf('锦江店')
  // The second round must replace the first: 0.1 for three months gives 0.3, whereas adding to the
  // 9s would give 27.3. Plain addition of 0.1 three times gives 0.30000000000000004, so the
  // expected 0.3 also asks for a rounded sum.
  for (const commissionTarget of [9, 0.1]) {
    const months = ['2027-01-01', '2027-2-1', '2027-03-01'].map((startTime) => ({
      deptId,
      type: 2,
      startTime,
      peopleTarget: 1,
      commissionTarget,
    }))
    await ask('1002', 'setDepartmentTarget', { departmentTargetList: months })
  }
  const listed = async (type: number) =>
    (await ask('1005', 'selectDepartmentTarget', { deptId, type, startDate: '2027-1-1', endDate: '2027-3-31' })).data
  // `toMatchObject` wants arrays of equal length, so this also proves that there is one store with
  // exactly three months, and no second set from the first round.
  expect(await listed(2)).toMatchObject({
    hashMapList: [
      { id: deptId, sunMap: { peopleTarget: 3, commissionTarget: 0.3 }, targetMap: [{ num: 1 }, { endTime: '2027-02-28' }, {}] },
    ],
  })
  // The store's months must not leak into the list of its teams.
  expect(await listed(1)).toMatchObject({ totalMap: { peopleTarget: 0 } })
})

test('the baseline is read back without dates and touches no week', async () => {
  // Kept as text, since a row changed in place would otherwise look the same before and after.
  const before = JSON.stringify(weekTargets.all())
  await ask('1003', 'saveTarget', week({ 3: 2 }, ''))
  expect((await ask('1003', 'getTargetByDate', {})).data).toMatchObject({ fraction: 7, realityFraction: 0 })
  expect(JSON.stringify(weekTargets.all())).toBe(before)
})

test("a franchise store's saved week replaces the one before", async () => {
  await ask('1004', 'saveDepartmentWeekTarget', storeWeek('春熙加盟店', { 1: 5, 2: 5 }))
  // Task 1 is absent from the second save and has to disappear, and task 2 becomes 8, not 13.
  await ask('1004', 'saveDepartmentWeekTarget', storeWeek('春熙加盟店', { 2: 8 }))
  const { data } = await ask('1003', 'getDepartmentWeekTarget', { deptId: idOf('春熙加盟店'), date: thisWeek })
  expect(data).toMatchObject({ totalMap: [{ task: '客源跟进', num: 8 }] })
})

test('a week is completed by its work and a video that passed; more of one task makes up for no other', async () => {
  const agent = await server.login('1006')
  const dates = { startDate: thisWeek }
  await agent.ask('saveTarget', week({ 1: 1 }))
  // Three customers against a target of one. The score below stays at 1 of 2, so the two extra
  // ones earn nothing towards the rest.
  for (const customer of customers.all().slice(0, 3)) Object.assign(customer, { employeeId: freeAgent, enterTime: `${thisWeek} 09:00:00` })
  expect((await agent.ask('getTargetByDate', dates)).data).toMatchObject({ fraction: 2, realityFraction: 1 })

  const { data: picture } = (await (await sendFile(server, 'system/file/uploadFile', 'a.png', agent.headers)).json()) as Answered<{
    id: number
  }>
  // The picture was uploaded by account 1006, and another account cannot hand it in as its own.
  expect((await ask('1005', 'uploadTiktokTask', { ...dates, fileId: picture.id })).responseMessage).toBe('图片不存在，请重新上传')
  // Status 2 turns the video down and 3 passes it. The refused one comes first to show that
  // another may be handed in afterwards.
  for (const [status, isCompleted] of [
    [2, false],
    [3, true],
  ] as const) {
    await agent.ask('uploadTiktokTask', { ...dates, fileId: picture.id })
    // A video that still waits for its decision does not complete the week.
    expect(completedWeek(freeAgent, thisWeek)).toBe(false)
    // The application that the upload has just made is the last one in the table.
    await ask('1004', 'reviewAndApproval', { processApplyId: applications.all().at(-1)!.id, status })
    expect(completedWeek(freeAgent, thisWeek)).toBe(isCompleted)
  }
  // The newest comes first: the passed video, then the refused one.
  expect((await agent.ask('getTiktokTaskListForAgent', dates)).data).toMatchObject([{ status: 30 }, { status: 20 }])
})

test('the counts of a city are the lists behind them', async () => {
  const query = { deptId: idOf('成都'), startDate: '2026-05-04' }
  const { data } = await ask<{ completeTotal: number; noCompleteTotal: number }>('1000', 'getDepartmentTargetComplete', query)
  const listed = async (flag: number) =>
    (await ask<{ total: number }>('1000', 'getDepartmentTargetCompleteDetails', { ...query, flag })).data.total
  // With equal numbers, the comparison below would pass even if the two flags were swapped.
  expect(data.completeTotal).not.toBe(data.noCompleteTotal)
  expect([await listed(2), await listed(1)]).toEqual([data.completeTotal, data.noCompleteTotal])
})
