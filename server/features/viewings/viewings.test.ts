/*
 * Drives viewings, open-house visits, sign applications and VR shootings through named requests,
 * then checks the replies or looks straight into the tables. A test takes a fresh server before it
 * looks for its rows, because its requests go on to change them. The login 1005 is the main agent
 * whose viewings are used; the other logins are colleagues who take part, are refused or see less.
 * A row found in a table is the stored object itself, so a test can bend it before a request and
 * read the outcome from it afterwards.
 */
import { expect, test } from 'vitest'
import { signStages } from '../../../src/api/codes/contracts'
import { intentionStates } from '../../../src/api/codes/customers'
import { viewingStates, viewingTrades, vrTaskStates } from '../../../src/api/codes/viewings'
import { freshServer, sendFile, type OperationName } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { centre } from '../../common/places/city-plan'
import { metres } from '../../common/places/surroundings'
import { vrTasks } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { takeLooks } from '../../common/records/viewings'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { contracts } from '../../common/signing/contracts'
import type { Page } from '../../core'
import { estates } from '../estates/estates'
import { pointRecords } from '../me/points'
import { signApplications } from '../sale-contracts/sign-applications'

const colleague = accounts.storeOwner
/**
 * Looked up at each call, so the answer follows what the test has done so far. A test that
 * finishes several viewings has to take its rows first, as `looks` does below.
 */
const toDo = () => takeLooks.where((one) => one.employeeId === mainAgent && one.STATUS === viewingStates.toDo)
/**
 * Listings this close to the centre let a test send the centre as its own location and pass the
 * distance check for an empty look.
 */
const nearBy = () => listings.where((one) => one.tradeStatus === '有效' && metres(estates.the(one.estateId), centre) < 100)
const refusal = (responseMessage: string) => ({ responseCode: 500, responseMessage })

test('a browser without location stands at the first house of a viewing of today, among listings of 1005 and of others', () => {
  freshServer()
  // The set holds both answers only if one nearby listing belongs to the main agent and another
  // does not. The open-house test needs the second kind.
  expect(new Set(nearBy().map((one) => one.employeeUuid === mainAgent))).toEqual(new Set([true, false]))
  expect(toDo().some((look) => look.lookDate === '2026-05-20' && nearBy().some(({ id }) => id === look.houseIds[0]))).toBe(true)
})

test('a colleague counts after his scan and for one viewing, and nobody is booked twice', async () => {
  const server = freshServer()
  const [agent, other] = [await server.login('1005'), await server.login('1004')]
  const looks = toDo().slice(0, 3)
  const houseId = looks[0]!.houseIds[0]!
  // One house and one start for the three viewings, so neither can decide which of them the
  // colleague is credited for.
  for (const look of looks) Object.assign(look, { houseIds: [houseId], startTime: looks[0]!.startTime })
  const before = pointRecords.all().length
  const finish = (index: number, by = agent) =>
    by.ask('request.employeeEndTakeLook', { takeLookId: looks[index]!.id, accompanyId: colleague })
  const invite = () => agent.ask('saveAccompany', { houseId, apId: colleague, type: 1 })

  // An invitation alone is not enough: viewing 0 names the colleague when it is finished and still
  // ends with an `accompanyId` of 0.
  await invite()
  await finish(0)
  await invite()
  // The answer from the other side, with type 2 and the main agent's id, is what makes the second
  // invitation count.
  await other.ask('saveAccompany', { houseId, apId: mainAgent, type: 2 })
  // A refused finish must not use up the scan; the agent's own finish of the same viewing, next,
  // still has to get it.
  expect(await finish(1, other)).toMatchObject(refusal('只能操作自己的带看'))
  await finish(1)
  expect(await finish(1)).toMatchObject(refusal('该带看已完成'))
  await finish(2)

  // Viewing 1 used the scan, so viewing 2 gets 0 although it names the same colleague.
  expect(looks.map((one) => one.accompanyId)).toEqual([0, colleague, 0])
  // Three finished viewings give four new records: one for the agent each time, and one for the
  // colleague with viewing 1. The two refusals add none.
  expect(
    pointRecords
      .all()
      .slice(before)
      .map((one) => one.employeeId),
  ).toEqual([mainAgent, mainAgent, colleague, mainAgent])
})

const timedOut = '该带看已取消或已超时'
// A viewing of today or of an earlier day can be finished until the day it was entered is over:
// one of the 18th, entered on the 20th, is still accepted at 23:59 on the 20th. One of the 21st is
// refused on the 20th, yet accepted at 07:30 on its day, before its start at 10:00.
test.each([
  ['2026-05-20', '2026-05-20 23:59', ''],
  ['2026-05-20', '2026-05-21 00:00', timedOut],
  // Entered afterwards.
  ['2026-05-18', '2026-05-20 23:59', ''],
  ['2026-05-18', '2026-05-21 00:00', timedOut],
  // The customer came early.
  ['2026-05-21', '2026-05-21 07:30', ''],
  ['2026-05-21', '2026-05-20 23:59', '带看还没有开始，不能完成'],
])('a viewing of %s that was entered on 2026-05-20 is finished at %s: %s', async (lookDate, moment, refused) => {
  const server = freshServer()
  const agent = await server.login('1005')
  const look = toDo()[0]!
  const plan = { customerId: look.customerId, houseId1: look.houseIds[0], trade: look.trade, remark: '带合同' }
  await agent.ask('saveTakeLook', { ...plan, lookDate, startTime: `${lookDate} 10:00:00`, endTime: `${lookDate} 11:00:00` })
  // The newest row is the viewing just entered.
  const { id: takeLookId } = takeLooks.all().at(-1)!

  // The added half minute makes the moments 23:59:30 and 00:00:30, one on each side of midnight.
  // The offset keeps them there whatever time zone the machine is in.
  server.pass(new Date(`${moment}:30+08:00`))
  const answer = await agent.ask('request.employeeEndTakeLook', { takeLookId, remark: '很满意' })
  expect(answer).toMatchObject(refused ? refusal(refused) : { responseCode: 200 })
  // The closing remark goes on a line of its own below the first; a refused finish leaves the
  // first as it was.
  expect((await agent.ask<{ remark: string }>('getTakeLookDetail', { takeLookId })).data.remark).toBe(refused ? '带合同' : '带合同\n很满意')
})

test('a customer has seen a house once its viewing is finished; one that is cancelled has no number among his viewings', async () => {
  const agent = await freshServer().login('1005')
  const look = toDo().find(({ lookDate, trade }) => lookDate === '2026-05-20' && trade === viewingTrades.buy)!
  const { id: takeLookId, customerId, startTime } = look
  const house = { cishCustomerId: customerId, cishSecondHouseId: look.houseIds[0] }
  await agent.ask('insertSecondSelective', house)
  // A page of 99 keeps the wanted row from landing on a later page.
  const rows = async (name: OperationName, query = {}) =>
    (await agent.ask<Page<Record<string, unknown>>>(name, { customerId, pageSize: 99, ...query })).data.list
  const wish = async () => (await rows('selectSecondHouseInfo')).find(({ id }) => id === house.cishSecondHouseId)!.cishStatus
  const timeOfSheet = async () => (await rows('getTakeLookByCustomerId')).find((one) => one.takeLookId === takeLookId)!.submitTime
  // Until the viewing is finished, its sheet shows the planned start as the time.
  expect([await wish(), await timeOfSheet()]).toEqual([intentionStates.open, startTime])

  // Without the id the copy becomes a row of its own. Its start in 2020 would put it ahead of
  // later viewings if cancelled ones were numbered.
  const cancelled = takeLooks.add({ ...look, id: undefined, STATUS: viewingStates.notDone, startTime: '2020-01-01 10:00:00' })
  look.startTime = '2026-05-20 09:00:00'
  await agent.ask('request.employeeEndTakeLook', { takeLookId })
  expect([await wish(), await timeOfSheet()]).toEqual([intentionStates.shown, look.finishTime])
  const listed = await rows('getTakeLookList')
  expect(listed.find(({ id }) => id === cancelled.id)!.lookCount).toBeNull()
})

test("a colleague sees a viewing without its customer's phone", async () => {
  const { ask } = await freshServer().login('1006')
  expect(await ask('getTakeLookDetail', { takeLookId: toDo()[0]!.id })).toMatchObject({ data: { STATUS: 1, customerPhone: null } })
})

test('visits of an open house file their applications, once; only the maintainer can be named to decide', async () => {
  const server = freshServer()
  const { ask, headers } = await server.login('1005')
  const upload = async (name: string, type: string) =>
    ((await (await sendFile(server, 'system/file/uploadFile', name, headers, { type })).json()) as { data: { id: number } }).data.id
  const [photo, video] = [await upload('a.png', 'image/png'), await upload('a.mp4', 'video/mp4')]
  const listing = nearBy().find((one) => one.employeeUuid && one.employeeUuid !== mainAgent)!
  const filed = () => applications.all().at(-1)!

  // The id sent is the maintainer's, so the one step of the application is his.
  await ask('saveOpenHouseTakeLooks', { houseId1: listing.id, evidenceIds: photo, approvalEmpList: listing.employeeUuid })
  expect(filed()).toMatchObject({ type: 'openHouse带看审批', steps: [{ approveEmployeeId: listing.employeeUuid }] })
  // A visit is known by its first picture, so a second visit needs a new one; with the old picture
  // the request would return the first visit.
  const other = await upload('b.png', 'image/png')
  const visit = () => ask('saveOpenHouseTakeLooks', { houseId1: listing.id, evidenceIds: other, approvalEmpList: mainAgent })
  expect((await visit()).data).toBe((await visit()).data)
  // The sender named himself, which is ignored.
  expect(filed().steps[0]!.approveEmployeeId).not.toBe(mainAgent)

  const selfLocation = `${centre.longitude},${centre.latitude}`
  const before = applications.all().length
  // The second round sends the same pictures and returns before anything is filed, so exactly one
  // application is new.
  for (let tries = 0; tries < 2; tries++)
    await ask('addHouseEmptyLook', { houseId: listing.id, files: [photo, video], evaluate: '好', selfLocation, isOpenHouse: 1 })
  expect(applications.all().slice(before)).toMatchObject([{ type: 'openHouse空看审批', applyEmployeeId: mainAgent }])
})

test('cancelling a sign application voids its contract, and only its own people can', async () => {
  const server = freshServer()
  const application = signApplications.find((one) => one.respondStatus === signStages.beingSigned)!
  const cancel = async (account: string) => (await server.login(account)).ask('cancelApplyContract', { id: application.id })
  expect(await cancel('1006')).toMatchObject(refusal('只能撤销自己的签约申请'))
  await cancel('1005')
  expect(application).toMatchObject({ respondStatus: 4, cancelled: true })
  expect(contracts.the(application.contractId).contractType).toBe(3)
})

test('a shooting is taken once, and finished at /practice the listing has its VR', async () => {
  const server = freshServer()
  const [photographer, other] = [await server.login('1001'), await server.login('1006')]
  const { id, houseId } = vrTasks.find((one) => one.status === vrTaskStates.public && one.appointEmployeeId === mainAgent)!
  await photographer.ask('dispatchVrTask', { houseId })
  // A taken task is still open, so it is found by its house and refused as taken, not as missing.
  expect(await other.ask('dispatchVrTask', { houseId })).toMatchObject(refusal('该任务已被领取'))
  expect(await other.ask('cancelVrTask', { taskId: id })).toMatchObject(refusal('该任务您不可操作'))
  expect(await other.ask('saveVrTask', { houseId })).toMatchObject({ responseCode: 500 })

  await server.app.request('http://x/practice/finishVrTask', { method: 'POST', body: new URLSearchParams({ id: String(id) }) })
  expect(listings.the(houseId).vrDataUrl).toContain('/vr?')
  // The finished task is listed under status 1. Dates are compared as text, so `2026-5-20` has to
  // be padded first: unpadded it would sort after `2026-05-20` and hide the task.
  expect(await photographer.ask('getVrTaskList', { status: 1, startDate: '2026-5-20 00:00:00' })).toMatchObject({
    data: { list: expect.arrayContaining([expect.objectContaining({ id })]) },
  })
})
