/*
 * Drives attendance, making up and leave through the server's operations and compares the states,
 * payments and messages that result. A new server and two logins precede each test; the tests then
 * move the clock, send punches or requests, and let the owner decide as the reviewer. Some write
 * straight into the tables to set up a past that no request could make. Results are read partly
 * through the operations and partly from the tables, because a day can be derived without having a
 * record.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { closingStates, shiftStates } from '../../../src/api/codes/attendance'
import { freshServer, sendFile, type Answered } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { messages } from '../../common/chat/chat'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { centre } from '../../common/places/city-plan'
import { metres, type Point } from '../../common/places/surroundings'
import { mainAgent } from '../../common/seeding/accounts'
import { appoint } from '../me/careers/posts'
import { reorganise } from '../me/careers/reorganising'
import { donationsOf } from '../wallet/donations'
import { attendanceOn, markDay } from './attendance-days'
import { groupOf } from './groups'
import { leaveBehind, leaves, leavesOf } from './leave/leaves'

const today = '2026-05-20'
let server: ReturnType<typeof freshServer>
type Somebody = Awaited<ReturnType<typeof server.login>>
let agent: Somebody
let owner: Somebody
// The logins do more than supply headers: a session makes its holder a played employee from that
// day on, so a working day without a punch turns into an absence instead of a normal day.
beforeEach(async () => {
  server = freshServer()
  agent = await server.login('1005')
  owner = await server.login('1004')
})

/**
 * The text has no zone, so it is read as local time, like the times of the shifts.
 */
const at = (time: string, day = today) => server.pass(new Date(`${day}T${time}`))
/**
 * Gives 'taken' or the server's refusal, so that one comparison covers both outcomes. The default
 * position is the centre, where the head office stands in the seeded groups with a range of 300
 * metres.
 */
async function punch(clockType: number, { who = agent, lng = centre.longitude, photo = 'face.png' } = {}) {
  const form = { clockType, lng, lat: centre.latitude }
  const reply = await sendFile(server, 'user/workAttendance/punchTheClock', photo, who.headers, { field: 'newFaceimg', form })
  const { responseCode, responseMessage } = (await reply.json()) as Answered<null>
  return responseCode === 200 ? 'taken' : responseMessage
}
/**
 * The net sum of a day: refunds are stored as negative amounts, so 10, 20 and -20 make 10.
 */
const paidFor = (date: string) => donationsOf(mainAgent).reduce((sum, one) => sum + (one.date === date ? one.amount : 0), 0)
const dayOf = async (date: string) =>
  (await agent.ask<{ dateRecord: { date: string }[] }>('findAttendanceRecord', { date: date.slice(0, 7) })).data.dateRecord.find(
    (one) => one.date === date,
  )
/**
 * Decides the newest application of all, so it has to run before anything else is applied for. The
 * requests name 2005 as their reviewer, and it is the owner who decides.
 */
const decide = (operation: 'approvalLeave' | 'approvalMakeUpCard' | 'approvingTakeLookMarkCard', status = 1) =>
  owner.ask(operation, { processApplyId: applications.all().at(-1)!.id, status })

describe('punching', () => {
  // Only hours and minutes count: 09:00:59 is 0 minutes after nine and still normal, 09:01 is 1
  // minute late, and 11:01 is 121 minutes late, which is beyond the limit and makes an absence.
  test.each([
    ['09:00:59', 1, 0],
    ['09:01:00', 2, 10],
    ['11:01:00', 3, 50],
  ])('a clock-in at %s has the state %i and costs %i', async (time, shiftStatus, cost) => {
    const before = paidFor(today)
    at(time)
    expect(await punch(2)).toBe('taken')
    expect(await dayOf(today)).toMatchObject({ shiftStatus, shiftTime: time, shiftFaceImage: expect.stringContaining('/files/') })
    expect(paidFor(today) - before).toBe(cost)
  })

  test('nobody is late on the day on which he joins', async () => {
    // On the joining day `dueAt` gives no time, so there is nothing to derive before the punch,
    // and 16:30 isn't measured against nine o'clock.
    employees.the(mainAgent).joinDate = today
    at('16:30:00')
    expect(await dayOf(today)).toBeUndefined()
    expect(await punch(2)).toBe('taken')
    expect(await dayOf(today)).toMatchObject({ shiftStatus: shiftStates.normal })
  })

  test('what is refused leaves no trace, and a second clock-in is no clock-out', async () => {
    expect(await punch(2, { lng: centre.longitude + 0.1 })).toBe('不在考勤范围内')
    expect(await punch(2, { photo: 'blurred.png' })).toBe('人脸识别失败，请重新拍摄')
    expect(await punch(3)).toBe('请先打上班卡')
    // The table is asked here, since the operation may show a day derived from the time alone,
    // even where nothing was stored.
    expect(attendanceOn(mainAgent, today)).toBeUndefined()
    await punch(4)
    expect(await punch(4)).toBe('请勿重复打卡')
    await punch(3)
    expect(await dayOf(today)).toMatchObject({ closingStatus: 4 })
    expect(await punch(3)).toBe('请勿重复打卡')
  })

  test('a make-up gives back what its punch cost, and not what the other one did', async () => {
    const before = paidFor(today)
    await punch(4)
    at('08:00', '2026-05-21')
    await agent.ask('makeUpCard', { makeupTime: today, abnormalType: 5 })
    // 10 for the late clock-in, 20 for the clock-out that was lacking when the day was over, and
    // -20 for making that one up. The clock-in's 10 stays paid until it is made up too, which
    // brings the sum back to `before`.
    expect(
      donationsOf(mainAgent)
        .slice(-3)
        .map((one) => one.amount),
    ).toEqual([10, 20, -20])
    await agent.ask('makeUpCard', { makeupTime: today, abnormalType: 2 })
    expect(paidFor(today)).toBe(before)
  })

  const skipDay = () => server.app.request('http://x/practice/day', { method: 'POST' })
  const makeUp = (makeupTime: string, abnormalType: number) => agent.ask('makeUpCard', { makeupTime, abnormalType })

  test('a day costs what went wrong once it is really over, and once only', async () => {
    await punch(4)
    const before = paidFor(today)
    // Skipping ahead, even twice, must not charge for the lacking clock-out; the 20 fall due after
    // the clock itself has reached the next morning.
    await skipDay()
    await skipDay()
    expect(paidFor(today)).toBe(before)
    at('08:00', '2026-05-21')
    await dayOf(today)
    expect(paidFor(today) - before).toBe(20)
  })

  test('whoever never came pays for an absence, and gets it back with both punches or with a leave', async () => {
    // Taken before the clock moves on, while neither day is over, so that the later differences
    // hold just what the two absences cost.
    const costs = [paidFor(today), paidFor('2026-05-21')]
    at('08:00', '2026-05-22')
    expect(await dayOf(today)).toMatchObject({ shiftStatus: shiftStates.absent, closingStatus: '' })
    // A past day without a punch is measured up to 24:00, 900 minutes after nine, hence absent: 50
    // for that and 20 for the lacking clock-out.
    expect([paidFor(today) - costs[0]!, paidFor('2026-05-21') - costs[1]!]).toEqual([70, 70])

    // The first day is mended punch by punch, its 50 and its 20 apart; the second gets its 70 back
    // as a whole through the leave, once that is agreed to.
    await makeUp(today, 3)
    await makeUp(today, 5)
    const ill = { leaveType: 2, startTime: '2026-05-21', endTime: '2026-05-21', days: 1, processId: 1276, approveIdList: [2005] }
    await agent.ask('askForLeave', ill)
    await decide('approvalLeave')
    expect([paidFor(today), paidFor('2026-05-21')]).toEqual(costs)
  })

  test('only 1001 is reminded, until she has punched', async () => {
    const office = await server.login('1001')
    expect((await office.ask('getEmployeeWorkTime')).data).toMatchObject({ isLocation: 0, isInOn: true, onNum: 0 })
    await punch(4, { who: office })
    expect((await office.ask('getEmployeeWorkTime')).data).toMatchObject({ onNum: 1, isInOff: false })
    expect((await agent.ask('getEmployeeWorkTime')).data).toMatchObject({ isLocation: 1 })
  })

  test('a temporary place counts until its day is over, and only those above the group add one', async () => {
    const { id, address } = groupOf(employees.the(mainAgent))!
    const lng = centre.longitude + 0.1
    const fair = { site: '房交会', longitude: lng, latitude: centre.latitude, range: 500, addressType: 1, overdueTime: today }
    // Saving replaces the whole list and refuses a changed number of fixed places, so the existing
    // ones have to be sent along with the new one.
    const save = async (account: string, place: object) =>
      (await (await server.login(account)).ask('saveAddATemporaryAttendanceLocation', { id, address: [...address, place] })).responseCode
    // The three run in order: 1005 may not keep places, 1003 is refused without a last day, and
    // the same place with one is taken.
    expect([await save('1005', fair), await save('1003', { ...fair, overdueTime: undefined }), await save('1003', fair)]).toEqual([
      500, 500, 200,
    ])
    // `save` has logged in as 1005 as well, so the agent takes a new login before he punches.
    agent = await server.login('1005')
    expect(await punch(4, { lng })).toBe('taken')
    // The place lasts through its `overdueTime`, 2026-05-20, and is gone the next morning,
    // although it still stands in the group.
    at('08:00', '2026-05-21')
    expect(await punch(2, { lng })).toBe('不在考勤范围内')
  })
})

test('a member’s days are shown only to those above him', async () => {
  const codeFor = async (who: Somebody, employeeUid: number) => (await who.ask('findAttendanceRecord', { employeeUid })).responseCode
  // Looking down is allowed; looking up at 2005, or at the agent from 1008, is refused. The list
  // of members doesn't refuse the agent but comes back empty.
  expect([await codeFor(owner, mainAgent), await codeFor(agent, 2005), await codeFor(await server.login('1008'), mainAgent)]).toEqual([
    200, 500, 500,
  ])
  expect((await agent.ask('findAttendanceMessage')).data).toMatchObject({ list: [] })
})

test('a team’s day counts that day alone, its month all of them', async () => {
  // The clock-out is normal, yet the late clock-in keeps the day out of `normal` and puts it into
  // `notCheckedDays`.
  markDay(mainAgent, '2026-05-18', { shiftStatus: shiftStates.late, closingStatus: closingStates.normal })
  async function countsOf(date: string) {
    const { list } = (await owner.ask<{ list: Record<string, number>[] }>('findAttendanceMessage', { date, pageSize: 99 })).data
    const { normal, notCheckedDays } = list.find(({ employeeId }) => employeeId === mainAgent)!
    return [normal, notCheckedDays]
  }
  expect(await countsOf('2026-05-18')).toEqual([0, 1])
  expect((await countsOf('2026-05'))[0]).toBeGreaterThan(1)
})

describe('making up', () => {
  test('three punches of a month are mended at once; a fourth needs a reason and a reviewer', async () => {
    const dates = ['2026-05-11', '2026-05-12', '2026-05-18', '2026-05-19']
    const said: string[] = []
    // Overwrites both states, whatever the seeded days held, so that all four dates have the same
    // fault to mend.
    for (const date of dates) markDay(mainAgent, date, { shiftStatus: shiftStates.late, closingStatus: closingStates.normal })
    for (const makeupTime of dates) said.push((await agent.ask('makeUpCard', { makeupTime, abnormalType: 2 })).responseMessage)
    expect(said.map((text) => text.includes('已用完'))).toEqual([false, false, false, true])

    // The fourth goes to a reviewer instead. Asking again is refused while it waits, and the day
    // stays late until the decision.
    const reasoned = { makeupTime: '2026-05-19 09:00:00', abnormalType: 2, remark: '堵车', approveIdList: [2005] }
    await agent.ask('makeUpCard', reasoned)
    expect((await agent.ask('makeUpCard', reasoned)).responseMessage).toBe('该班次的补卡正在审批中')
    expect(await dayOf('2026-05-19')).toMatchObject({ shiftStatus: 2, makeUpStatus: 0 })
    await decide('approvalMakeUpCard')
    expect(await dayOf('2026-05-19')).toMatchObject({ shiftStatus: 1, makeUpStatus: 1 })
  })

  test.each([1, 2])('with flag %i the main agent has field work of every kind in range, and some too far away', async (flag) => {
    const distances = async (list: 'getReportRecord' | 'getReTakeLookRecord' | 'getSignRecord' | 'getTakeLookRecord') =>
      (await agent.ask<Point[]>(list, { flag })).data.map((one) => metres(one, centre))
    // An empty list fails here as well, because the minimum of nothing is Infinity; likewise the
    // maximum below would be -Infinity.
    for (const list of ['getReportRecord', 'getReTakeLookRecord', 'getSignRecord', 'getTakeLookRecord'] as const)
      expect(Math.min(...(await distances(list))), list).toBeLessThan(990)
    expect(Math.max(...(await distances('getTakeLookRecord')))).toBeGreaterThan(1010)
    expect((await agent.ask('getAfterSalesRecord', { flag })).data).not.toEqual([])
  })

  test('a viewing of one’s own mends today once the head agrees', async () => {
    const [viewing] = (await agent.ask<{ id: number }[]>('getTakeLookRecord', { flag: 1 })).data
    const request = { flag: 1, recordId: viewing!.id, makeCardType: 4 }
    // The viewing is the agent's, so the owner gets the refusal for it before the agent's own
    // request goes through.
    expect((await owner.ask('commonMakeCardApproval', request)).responseMessage).toBe('请选择今天的记录')
    await agent.ask('commonMakeCardApproval', request)
    await decide('approvingTakeLookMarkCard', 3)
    expect(await dayOf(today)).toMatchObject({ shiftStatus: 1, closingStatus: '', makeUpStatus: 1 })
  })
})

describe('leave', () => {
  // Both ends count, so the 22nd to the 23rd are 2 days. The tests change single fields and leave
  // the rest valid.
  const terms = { leaveType: 1, startTime: '2026-05-22', endTime: '2026-05-23', days: 2, processId: 1276, approveIdList: [2005] }

  test('every application has its leave, and the main agent one in every state', () => {
    expect(applications.where((one) => one.type === '休假' && !leaveBehind(one))).toEqual([])
    expect(new Set(leavesOf(mainAgent).map((one) => one.status)).size).toBe(10)
  })

  // Each row spoils one thing. The June dates still make 2 days, so it is the overlap with an
  // existing leave that refuses them, not the count.
  test.each([
    [{ startTime: '2026-06-02', endTime: '2026-06-03' }, /重叠/],
    [{ days: 1 }, /天数/],
    [{ endTime: '2026-05-21' }, /时间不正确/],
    [{ approveIdList: [mainAgent] }, /审批人/],
    [{ approveIdList: [2003] }, /审批人/],
    [{ files: [1] }, /图片/],
  ])('%o is refused', async (change, message) => {
    expect((await agent.ask('askForLeave', { ...terms, ...change })).responseMessage).toMatch(message)
  })

  test.each([
    [1, 9, undefined],
    [2, 10, { shiftStatus: 5, vacationName: '事假' }],
  ])('a change that is decided with %i leaves the state %i', async (decision, status, lastDay) => {
    await agent.ask('askForLeave', terms)
    // A day to come shows nothing until the leave is agreed to.
    expect(await dayOf('2026-05-23')).toBeUndefined()
    await decide('approvalLeave')
    // This is the stored row itself, so its status and dates can be read again after each later
    // request.
    const leave = leaves.all().at(-1)!
    const change = { ...terms, id: leave.id, processId: 1371 }
    expect((await agent.ask('askForLeave', { ...change, endTime: '2026-05-24', days: 3 })).responseMessage).toBe('只能选择假期内的时间')
    await agent.ask('askForLeave', { ...change, endTime: '2026-05-22', days: 1 })
    // The change is merely asked for: the leave waits in state 8 and keeps its old end. Agreement
    // then frees the 23rd, a refusal leaves it a day of leave.
    expect(leave).toMatchObject({ status: 8, endTime: '2026-05-23' })
    await decide('approvalLeave', decision)
    expect(leave.status).toBe(status)
    expect(await dayOf('2026-05-23')).toEqual(lastDay && expect.objectContaining(lastDay))
  })

  test('a waiting leave is cancelled, a short one revoked at once, a long one with approval; nobody revokes another’s', async () => {
    const [waiting, short, long] = ['家长会', '体检', '带孩子出游'].map((remarks) => leaves.find((one) => one.remarks === remarks)!)
    expect((await owner.ask('revokeLeave', { id: short!.id, type: 1 })).responseCode).toBe(500)
    // The long leave has to come last, as `decide` below takes the newest application and must
    // meet the one for its revocation.
    for (const leave of [waiting!, short!, long!]) await agent.ask('revokeLeave', { id: leave.id, type: 1, approveIdList: [2005] })
    expect([waiting!.status, short!.status, long!.status]).toEqual([4, 5, 6])
    expect(applications.the(waiting!.applicationIds[0]).status).toBe(4)
    await decide('approvalLeave')
    expect(long!.status).toBe(5)
  })

  const listed = async (asker: typeof agent, status: string) =>
    (await asker.ask<{ list: { id: number; statusStr: string }[] }>('getApproveProcessApplyList', { type: '休假', status, pageSize: 99 }))
      .data.list
  const newest = () => leaves.all().at(-1)!.applicationIds[0]

  test('whoever takes back an agreed leave knows that it was agreed to, and its head is told', async () => {
    await agent.ask('askForLeave', terms)
    const leave = leaves.all().at(-1)!
    // The status is copied before the approval and is therefore outdated afterwards. The server
    // compares it with the present one and refuses, so the leave stays at 2.
    const entry = { id: leave.id, type: 1, approveIdList: [2005], status: leave.status }
    await decide('approvalLeave')
    expect((await agent.ask('revokeLeave', entry)).responseMessage).toBe('该请假的审批状态已变化，请刷新后再操作')
    expect(leave.status).toBe(2)
    await agent.ask('revokeLeave', { ...entry, status: leave.status })
    // Looks for the leave's first application, the one that the owner agreed to, which has to show
    // as revoked in his list.
    expect((await listed(owner, '23')).find(({ id }) => id === newest())).toMatchObject({ statusStr: '已撤销' })
    const told = messages.where(({ to }) => to === employees.the(2005).imId).at(-1)
    expect(JSON.stringify(told)).toContain('李思琪撤销了2026-05-22至2026-05-23的事假。')
  })

  test('a leave that waits goes along to the head of the new store', async () => {
    const newStore = departments.find(({ deptName }) => deptName === '合江亭加盟店')!
    const newHead = await server.login(employees.the(newStore.managerId).employeeNo)
    await agent.ask('askForLeave', terms)
    const isListed = async (asker: typeof agent) => (await listed(asker, '1')).some(({ id }) => id === newest())
    // Asked before and after the move, so that the request is seen to leave the old head's list as
    // well as to enter the new one's.
    expect([await isListed(owner), await isListed(newHead)]).toEqual([true, false])
    const at = new Date('2026-05-20T10:00:00')
    reorganise(at, () => appoint(employees.the(mainAgent), { deptId: newStore.id }, at))
    expect([await isListed(owner), await isListed(newHead)]).toEqual([false, true])
  })
})
