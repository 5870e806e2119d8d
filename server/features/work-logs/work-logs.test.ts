/*
 * Drives meetings, plans and tasks through the server's own actions, mostly as a manager who
 * publishes and an agent who takes part. Before a test the server and both logins are made anew,
 * and time moves only when a test passes a later moment. The usual path is to publish a log, find
 * its dates in the agent's calendar or its row in the manager's list, edit, delete or answer it,
 * and read the result back. A few tests also reach into the tables, to arrange people or to check
 * what was stored.
 */
import { beforeEach, expect, test } from 'vitest'
import { taskPartStates, taskStates } from '../../../src/api/codes/work-logs'
import type { Occurrence, PlanDay, WorkTask } from '../../../src/features/work-logs/occurrence'
import { rulesOfLog } from '../../../src/features/work-logs/participants'
import { freshServer } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { donationsOf } from '../wallet/donations'
import { postsOf } from './posts'
import { tasks } from './tasks'

const { generalManager: managerId, deputy: deputyId, storeOwner: ownerId } = accounts
type Somebody = Awaited<ReturnType<ReturnType<typeof freshServer>['login']>>

/** It is Wednesday, 20 May 2026, ten o'clock. */
let server: ReturnType<typeof freshServer>
let manager: Somebody
let agent: Somebody
beforeEach(async () => {
  // The statement after this one begins with a bracket, so it needs its leading semicolon: without
  // it the list would be read as an index into the result of this call.
  server = freshServer()
  ;[manager, agent] = [await server.login('1000'), await server.login('1005')]
})
const pass = (moment: string) => server.pass(new Date(moment))

/**
 * A rename in these tests only appends to this name, because `ours` recognises their logs by how
 * the name begins.
 */
const logName = '试验会'
const named = (employeeId: number) => ({ type: 6, employeeId })
/**
 * Wednesdays from 15:00 to 16:00. The clock starts on a Wednesday at ten, so the first date is
 * today, 20 May.
 */
const weekly = { logTimeType: 2, logTimeWeek: 3, logTimeNoSingleStart: '15:00', logTimeNoSingleEnd: '16:00' }
const single = { logTimeType: 1, logTimeSingleStart: '2026-05-20 15:00', logTimeSingleEnd: '2026-05-20 16:00' }

/**
 * Checks the reply itself, so that a refused log fails here and not later as an empty calendar.
 * `log` is spread last and can replace the defaults; `more` goes beside the log in the request, as
 * the deductions do.
 */
async function publish(log: object, rules: object[] = [named(mainAgent)], more: object = {}) {
  const employeeTodoLog = { logType: 1, logName, meetingHeadIds: [managerId], ...log }
  expect(await manager.ask('addTodoLog', { employeeTodoLog, employeeTodoLogParticipant: rules, ...more })).toMatchObject({
    responseCode: 200,
  })
}

const ours = (rows: Occurrence[]) => rows.filter((one) => one.employeeTodoLog.logName!.startsWith(logName))
const calendar = async () => ours((await agent.ask<Occurrence[]>('getTodoLog', { start: '2026-05-01', end: '2026-12-31' })).data)
/**
 * Cuts year and seconds off: "2026-05-20T15:00:00" becomes "05-20T15:00". At most `count` dates
 * are compared, so a shorter result means that there are no more.
 */
const times = async (count = 4) => (await calendar()).slice(0, count).map((one) => one.actualTime!.slice(5, 16))
/**
 * Gives undefined when no series is left, whatever the `!` says; the test of deletion counts on
 * that.
 */
const seriesRow = async () => ours((await manager.ask<Occurrence[]>('getAllTodoLog', { logType: 1, meetingType: 2, endState: 1 })).data)[0]!
const detail = async (actualId: number) => (await manager.ask<Occurrence>('getTodoLogById', { actualId })).data

/**
 * Sends the whole detail back with some fields replaced, as a client does that saves an open form.
 * The manager reads it even when somebody else edits, so a refusal can only come from the update.
 * Status 1 changes this one date, 2 the series. The heads are named again because the detail
 * returns them as `meetingHeads`, not as `meetingHeadIds`.
 */
async function edit(actualId: number, status: 1 | 2, change: object, by = manager, rules?: object[]) {
  const occurrence = await detail(actualId)
  const log = occurrence.employeeTodoLog
  return by.ask('updateTodoLog', {
    employeeTodoLogActual: { ...occurrence, employeeTodoLog: { ...log, meetingHeadIds: [managerId], ...change } },
    employeeTodoLogParticipant: rules ?? rulesOfLog(log),
    status,
  })
}

test.each([
  ['Sunday is 7', { ...weekly, logTimeWeek: 7 }, ['05-24T15:00', '05-31T15:00']],
  ['today counts until it is over', weekly, ['05-20T15:00', '05-27T15:00']],
  ['and not after', { ...weekly, logTimeNoSingleStart: '08:00', logTimeNoSingleEnd: '09:00' }, ['05-27T08:00', '06-03T08:00']],
  ['June has no 31st', { ...weekly, logTimeType: 3, logTimeMonth: 31 }, ['05-31T15:00', '07-31T15:00']],
])('dates of a series: %s', async (_, log, expected) => {
  await publish(log)
  // Repeating dates reach 60 days ahead: from 20 May that is 19 July, too early for 31 July. From
  // 5 June it is 4 August.
  pass('2026-06-05T10:00')
  expect(await times(2)).toEqual(expected)
})

test('every rule comes back with a member, and an edit keeps them all', async () => {
  const deptId = employees.the(ownerId).employeeDept
  const store = departments.find((one) => one.managerId === deputyId)!
  const rules = [
    { type: 3, storeDeptId: store.id },
    { type: 2, roleId: 54, customOrHousing: 2, roleName: '客源总监' },
    { type: 1, deptId, postid: postsOf(deptId)[0]!.id },
    { type: 4, joinWeeks: 1 },
    named(mainAgent),
  ]
  await publish(single, rules)
  const [{ id }] = (await calendar()) as [Occurrence]
  const members = (await detail(id)).employeeTodoLog.employeeTodoLogMembersList!
  // The rules are rebuilt from the members alone, so this holds only if each of the five rules
  // brought in somebody who carries it.
  expect(rulesOfLog({ employeeTodoLogMembersList: members })).toMatchObject(rules)
  const typeOf = (employeeId: number) => members.find((one) => one.id === employeeId)?.employeeTodoLogParticipant?.type
  // The manager heads the meeting but came in by no rule, hence undefined.
  expect([mainAgent, ownerId, deputyId, managerId].map(typeOf)).toEqual([6, 1, 3, undefined])

  await edit(id, 1, { logName: `${logName}二` })
  expect((await detail(id)).employeeTodoLog).toMatchObject({ logName: `${logName}二`, employeeTodoLogMembersList: members })
})

test('an edit keeps a rule that brought in nobody of its own, and the newcomers of the day it was published', async () => {
  const rules = [named(deputyId), { type: 2, roleId: 12, roleName: '业务副总' }, { type: 4, joinWeeks: 1 }]
  // Role 12 is taken from everybody but the deputy, who already stands under the rule that names
  // him. As nobody stands under two rules, the role rule is left without members.
  const deputies = employees.where((one) => one.roleList.includes(12) && one.id !== deputyId)
  for (const one of deputies) one.roleList = []
  // Two days before publishing he counts as a newcomer of one week. On 1 June he no longer would,
  // so he stays a member only if the edit keeps those found at first.
  employees.the(mainAgent).joinDate = '2026-05-18'
  await publish(weekly, rules)
  pass('2026-06-01T10:00')
  const { id } = await seriesRow()
  const memberIds = async () => (await detail(id)).employeeTodoLog.employeeTodoLogMembersList!.map((one) => one.id)
  await edit(id, 2, { logContent: '改了' })
  expect(rulesOfLog((await detail(id)).employeeTodoLog)).toMatchObject(rules)
  expect(await memberIds()).toContain(mainAgent)

  // With the role rule alone, the deputy is no longer claimed by the rule before it and comes in
  // by his role; the agent drops out together with the newcomers' rule.
  await edit(id, 2, {}, manager, rules.slice(1, 2))
  expect(await memberIds()).toEqual([deputyId])
})

test('a business meeting has a head for each store, also after an edit', async () => {
  // One rule without a store goes in; the detail shows one for each of three stores.
  await publish({ ...weekly, customMeetingType: 1 }, [{ type: 5 }])
  const { id } = await seriesRow()
  await edit(id, 2, { logContent: '改了' })
  const { headDtos, employeeTodoLogMembersList: members } = (await detail(id)).employeeTodoLog
  expect(headDtos!.map((head) => head.deptName)).toEqual(['锦江店', '武侯店', '青羊店'])
  // Ties the agent to a store: his rule and that of the first head must be the same one.
  expect(members!.find((one) => one.id === mainAgent)!.employeeTodoLogParticipant!.id).toBe(headDtos![0]!.employeeTodoLogParticipant!.id)
})

test('an edit of the series leaves the past, and dates that were changed or deleted by themselves', async () => {
  await publish(weekly)
  const [, second, third] = await calendar()
  // The second date moves by itself from 27 to 28 May, and the third, 3 June, is deleted by
  // itself.
  await edit(second!.id, 1, { logTimeSingleStart: '2026-05-28 09:00', logTimeSingleEnd: '2026-05-28 10:00' })
  await manager.ask('delTodoLog', { logIds: [third!.id], status: 1 })
  pass('2026-05-21T10:00')

  const { id } = await seriesRow()
  await edit(id, 2, { logName: `${logName}新`, logTimeNoSingleStart: '14:00' })
  // 20 May is past and keeps 15:00, 28 May keeps its own time, 3 June does not come back, and only
  // from 10 June on does the new start of 14:00 show.
  expect(await times()).toEqual(['05-20T15:00', '05-28T09:00', '06-10T14:00', '06-17T14:00'])
  expect((await calendar()).slice(0, 3).map((one) => one.employeeTodoLog.logName)).toEqual([logName, logName, `${logName}新`])

  // The open detail asks for the same date again, although its weekday is gone.
  await edit(id, 2, { logTimeWeek: 5 })
  // Fridays replace Wednesdays from 22 May on. The date moved to 28 May stays, and does not stand
  // in for Friday the 29th.
  expect(await times()).toEqual(['05-20T15:00', '05-22T14:00', '05-28T09:00', '05-29T14:00'])
  expect(await detail(id)).toMatchObject({ actualTime: '2026-05-22T14:00:00', employeeTodoLog: { logTimeWeek: 5 } })
})

test.each([
  ['deleted', (id: number) => manager.ask('delTodoLog', { logIds: [id], status: 1 })],
  ['moved to another day', (id: number) => edit(id, 1, { logTimeSingleStart: '2026-05-21 15:00', logTimeSingleEnd: '2026-05-21 16:00' })],
  ['made a series', (id: number) => edit(id, 1, { ...weekly, logTimeWeek: 4 })],
])('leave that was asked for a meeting ends when that is %s', async (_how, change) => {
  await publish(single)
  const [{ id: actualId } = { id: 0 }] = await calendar()
  await agent.ask('joinTodoLogSure', { actualId, joinStatus: 0, rejectReason: '约了客户' })
  // The request for leave has just been made, so it is the last application in the table.
  const leave = applications.all().at(-1)!
  await change(actualId)
  const owner = await server.login('1004')
  expect(await owner.ask('processEmployeeLogVacation', { processApplyId: leave.id, step: 1, status: 2 })).toMatchObject({
    responseMessage: '该申请已撤销',
  })
  expect((await calendar()).map(({ isJoin }) => isJoin).filter(Boolean)).toEqual([])
})

test('a single meeting can become a series', async () => {
  await publish(single)
  // Weekday 4 is Thursday: the meeting of Wednesday the 20th gives way to 21 and 28 May.
  await edit((await calendar())[0]!.id, 1, { ...weekly, logTimeWeek: 4 })
  expect(await times(2)).toEqual(['05-21T15:00', '05-28T15:00'])
})

test('what falls into a pause never takes place', async () => {
  await publish(weekly)
  pass('2026-05-21T10:00')
  await manager.ask('changeTodoLogStatus', { actualId: (await seriesRow()).id, logStatus: 0 })
  expect(await times()).toEqual(['05-20T15:00'])
  // More than three months later, far beyond the 60 days of the calendar, the paused series must
  // still be listed, or nobody could resume it.
  pass('2026-09-01T10:00')
  const paused = await seriesRow()
  expect(paused.employeeTodoLog.logStatus).toBe(0)
  await manager.ask('changeTodoLogStatus', { actualId: paused.id, logStatus: 1 })
  // 1 September is a Tuesday. The Wednesdays from 27 May to 26 August are not made up for; the
  // series goes on with 2 September.
  expect(await times(2)).toEqual(['05-20T15:00', '09-02T15:00'])
})

test.each([
  [1, []],
  [2, ['05-20T15:00']],
])('deleting a series with deleteHistory %i', async (deleteHistory, left) => {
  await publish(weekly)
  pass('2026-05-21T10:00')
  // Editing first makes the series differ from its past date, so the deletion has to deal with the
  // date of 20 May as well as with the series as it is now.
  await edit((await seriesRow()).id, 2, { logContent: '改了' })
  // With status 2 the ids are those of logs, with status 1 those of single dates.
  await manager.ask('delTodoLog', { logIds: [(await seriesRow()).employeeTodoLog.id], status: 2, deleteHistory })
  pass('2026-05-29T10:00')
  expect(await times()).toEqual(left)
  expect(await seriesRow()).toBeUndefined()
})

test('only the publisher changes a log, and only who has to do with it reads or answers it', async () => {
  await publish(weekly)
  const { id, employeeTodoLog: log } = await seriesRow()
  const stranger = await server.login('1004')
  // The calls run one after the other on the same series, and the messages below are compared in
  // this order. The stranger is neither member nor head.
  const refusals = [
    await edit(id, 2, {}, agent),
    await agent.ask('changeTodoLogStatus', { actualId: id, logStatus: 0 }),
    await agent.ask('delTodoLog', { logIds: [id], status: 1 }),
    await agent.ask('delTodoLog', { logIds: [log.id], status: 2 }),
    await agent.ask('addTodoLog', { employeeTodoLog: log }),
    await stranger.ask('getTodoLogById', { actualId: id }),
    await stranger.ask('joinTodoLogSure', { actualId: id, joinStatus: 0 }),
  ]
  expect(refusals.map((one) => one.responseMessage)).toEqual([
    ...Array.from({ length: 4 }, () => '只有发布人可以操作'),
    '您没有发布此类日志的权限',
    '您不能查看这条日志',
    '您不在这次会议的名单里',
  ])
})

test('who has answered today’s date of a series is not asked about next week’s', async () => {
  await publish(weekly)
  const reminded = async () => (await agent.ask<Occurrence[]>('getRemindLog')).data
  const [today, ...more] = await reminded()
  expect([today!.actualTime, more]).toEqual(['2026-05-20T15:00:00', []])
  await agent.ask('joinTodoLogSure', { actualId: today!.id, joinStatus: 1 })
  expect(await reminded()).toEqual([])
})

test('the detail tells who was late or on leave, and heads pay at the end', async () => {
  // The members come back in this order, which the expected states below rely on.
  const rules = [mainAgent, ownerId, deputyId, managerId].map(named)
  await publish({ ...single, logSignState: 1 }, rules, { employeeTodoLogDonate: { shopLate: '2', shopRoleAbsent: '100' } })
  const [{ id }] = (await calendar()) as [Occurrence]
  const owner = await server.login('1004')
  await agent.ask('joinTodoLogSure', { actualId: id, joinStatus: 0, rejectReason: '带看' })
  await owner.ask('processEmployeeLogVacation', { processApplyId: applications.all().at(-1)!.id, status: 3 })
  // Signing in opens 30 minutes before the start, at 14:30, so 14:50 is allowed and on time.
  pass('2026-05-20T14:50')
  await manager.ask('joinTodoLogSign', { actualId: id })
  pass('2026-05-20T15:07')
  await owner.ask('joinTodoLogSign', { actualId: id })
  // He signed at 14:50 already; a second time at 15:07 must not make him late.
  await manager.ask('joinTodoLogSign', { actualId: id })

  // Looked at twice after the end, because the deductions may be charged only once.
  for (const moment of ['2026-05-20T16:05', '2026-05-20T16:10']) {
    pass(moment)
    expect((await detail(id)).employeeTodoLog.employeeTodoLogMembersList).toMatchObject([
      { signState: 0, isVocation: 1, rejectReason: '带看' },
      { signState: 1, isLate: 0 },
      { signState: 0, isVocation: 0 },
      { signState: 1, isLate: 1 },
    ])
  }
  const paid = (employeeId: number) => donationsOf(employeeId).flatMap((one) => (one.reason.includes(logName) ? one.amount : []))
  // The owner came 7 minutes late at 2 yuan a minute, which makes 14; the deputy was absent and
  // pays 100; the manager was on time and has no entry at all.
  expect([ownerId, deputyId, managerId].map(paid)).toEqual([[14], [100], []])
})

test('a plan that repeats is listed once, with a date that is still to come', async () => {
  const { data } = await agent.ask<PlanDay[]>('getPlans', { status: 3 })
  const dates = data.flatMap((day) => day.employeeTodoLogActualList!)
  // As many different logs as dates: no series appears twice.
  expect(new Set(dates.map((one) => one.employeeTodoLog!.id)).size).toBe(dates.length)
  expect(new Set(dates.map((one) => one.employeeTodoLog!.logTimeType))).toEqual(new Set([2, 3, 4]))
  expect(dates.filter((one) => one.actualTime! < '2026-05-20T10:00')).toEqual([])
})

test('a plan that was done early outlives its series', async () => {
  await agent.ask('addTodoLog', { employeeTodoLog: { ...weekly, logType: 3, logName, importantLevel: 'A', remindAdvance: 1 } })
  const plans = async (status: number) =>
    ours((await agent.ask<PlanDay[]>('getPlans', { status })).data.flatMap((day) => day.employeeTodoLogActualList as Occurrence[]))
  const [{ id, employeeTodoLog }] = (await plans(1)) as [Occurrence]
  // It is ten o'clock and the plan is due at 15:00, so it is done before its time.
  await agent.ask('closeTodoLog', { actualId: id, endState: 0 })
  await agent.ask('delTodoLog', { logIds: [employeeTodoLog.id], status: 2, deleteHistory: 2 })
  expect([await plans(1), await plans(2)]).toMatchObject([[], [{ id }]])
})

test('only its head edits a task; parts keep their state, and one under review stays', async () => {
  const task = tasks.find((one) => one.headId === ownerId && one.taskStatus === taskStates.dispatched)!
  const owner = await server.login('1004')
  const [{ employeeTodoLog, employeeTodoLogTaskDetailList: parts }] = (await owner.ask<[WorkTask]>('getTask', { taskId: task.id })).data
  const update = async (rows: object[], by = owner) =>
    (await by.ask('updateTask', { employeeTodoLog, employeeTodoLogTaskDetailList: rows })).responseMessage
  expect(await update(parts!, agent)).toBe('只有负责人可以派发任务')
  expect(await update(parts!.filter((one) => one.detailTaskStatus !== taskPartStates.completionInReview))).toBe('审批中的细节任务不能删除')

  // Claims state 2 for the parts there are, and adds a copy of the first under an id of the
  // client's choosing.
  await update([...parts!.map((one) => ({ ...one, detailTaskStatus: 2 })), { ...parts![0], id: 4 }])
  // The first three keep the states they had; the added one starts at 0.
  expect(task.details.map((one) => one.detailTaskStatus)).toEqual([0, 1, 2, 0])
  const ids = tasks.all().flatMap((one) => one.details.map(({ id }) => id))
  // The id 4 that was sent is not taken over: the new part gets one that no part of any task has.
  expect([new Set(ids).size, ids.includes(4)]).toEqual([ids.length, false])
})
