/*
 * Tests the new-house rules through the server's own requests, and then looks into the tables to
 * see what was really stored. Each test begins with a fresh server, directly or through
 * `reported`, which files a customer report and walks it through the given steps. Refusals come
 * back as response messages or codes, so the tests compare texts instead of catching errors. The
 * cases cover the order of steps, masking, evidence, subscriptions, commission, check-ins and
 * daily figures.
 */
import { expect, test } from 'vitest'
import { dealTypes } from '../../../src/api/codes/deals'
import { evidenceTypes, reportStates } from '../../../src/api/codes/new-houses'
import { freshServer, sendFile } from '../../../test/ask'
import { beginning } from '../../../test/clock'
import { messages } from '../../common/chat/chat'
import { colleagues } from '../../common/people/people'
import { distributionsOf, isCollected, transactionReports } from '../../common/records/deals'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import type { Page } from '../../core'
import { moveDeal } from '../deals/deal-work'
import { receivedOf } from '../deals/deal.view'
import { estates, rooms } from '../estates/estates'
import { pointRecords } from '../me/points'
import { miningDiscs, newHouses, reports, subscriptionsOf } from './new-houses'

const { filed, received, valid, invalid, visited, notVisited, subscribed, notInterested, signed, partlyPaid, paid } = reportStates

const phone = '13912345678'
/**
 * A report is filed with the masked number, in the form 前三后四 that 锦宸府 asks for, and the whole
 * number beside it.
 */
const entry = {
  newHouseId: 104,
  visitTime: '2026-05-21 10:00:00',
  customerName: '顾先生',
  customerSex: '男',
  customerPhone: '139****5678',
  customerPhoneAll: phone,
}
/**
 * A count to compare before and after a step, since the main agent may have earned points of this
 * kind already.
 */
const pointsFor = (work: string) => pointRecords.where((one) => one.employeeId === mainAgent && one.fractionName === work).length

/** A report of 1005 to 锦宸府, taken through these steps. */
async function reported(...way: number[]) {
  const server = freshServer()
  // The agent files the report, the staff member handles it for the project, and the stranger has
  // no part in it.
  const [agent, staff, stranger] = [await server.login('1005'), await server.login('1001'), await server.login('1007')]
  await agent.ask('submitReportNew', { reportList: [entry] })
  // The newest row is the report just filed, and it stays a live record: later assertions see its
  // changes.
  const report = reports.all().at(-1)!
  const { id } = report
  // Uploads a picture as the given person and returns its file id; who uploaded it matters to the
  // evidence checks.
  const photo = async (who = agent) =>
    ((await (await sendFile(server, 'system/file/uploadFile', 'a.png', who.headers)).json()) as { data: { id: number } }).data.id
  // Returns the message instead of failing on a refusal. `more` is spread last, so a test can
  // replace the id with that of a subscription or of another report.
  const step = async (who: typeof agent, nextStatus: number, more = {}) =>
    (await who.ask('changeReportStatus', { id, nextStatus, ...more })).responseMessage
  // Two rooms in the project's estates, so that one report can hold two subscriptions.
  const [first, second] = rooms.where((one) => estates.get(one.estateId)?.newHouseId === 104)
  const bought = (houseId: number) => ({
    reportId: id,
    houseId,
    square: 90,
    usage: '住宅',
    paymentMethod: '公积金',
    totalPrice: 1_000_000,
    dealPropertyConsultant: '郑凯',
    customerName: '顾明远',
    customerPhone: phone,
    customerSource: '门店',
    partner: JSON.stringify([{ partner: { id: mainAgent }, proportion: '100' }]),
  })
  for (const status of way) {
    // The purchase details of both houses have to be saved before the step that subscribes them.
    if (status === subscribed) await agent.ask('insterPurchaseInfo', { reportSubscription: [bought(first!.id), bought(second!.id)] })
    // Steps before the visit belong to the project's staff, the visit and later ones in these
    // walks to the agent.
    await step(status < visited ? staff : agent, status, {
      signEvidenceUrls: status === visited ? await photo() : '',
      remark: '请补全号码',
    })
  }
  // A step refused on the way would go unnoticed, since `step` only returns its message; this
  // check stops the test here instead.
  expect(report.status).toBe(way.at(-1) ?? filed)
  return { agent, staff, stranger, report, id, photo, step, bought }
}

test('a step is refused out of order and from the wrong person, and the other side hears of one that is taken', async () => {
  const { agent, staff, stranger, report, id, step } = await reported()
  // The right step by the wrong person.
  expect(await step(agent, received)).toBe('只有该楼盘的客发人员可以操作')
  // The right person, but `received` has been skipped.
  expect(await step(staff, valid)).toBe('报备状态已变更，请刷新后重试')
  expect((await stranger.ask('getReportDetailById', { id })).responseMessage).toBe('您不能查看这条报备')
  // Filing told the office's account, and the refused steps since then have sent nothing newer.
  expect(messages.all().at(-1)).toMatchObject({ from: 'report', to: `agent${accounts.office}` })
  await step(staff, received)
  expect(messages.all().at(-1)).toMatchObject({ from: 'report', to: `agent${mainAgent}` })
  // The report is received but not yet confirmed as valid, so a visit comes too early.
  expect(await step(agent, visited)).toBe('该报备还未确认有效')
  await step(staff, valid)
  expect(await step(staff, notVisited)).toBe('只有报备的经纪人可以操作')
  // The refused step has left the status where it was.
  expect(report.status).toBe(valid)
})

// Neither a visit nor a customer who lost interest opens the number to the staff; of these three
// ways only a subscription does.
test.each([
  [[received, valid, visited], false],
  [[received, valid, visited, notInterested], false],
  [[received, valid, visited, subscribed], true],
])('after the steps %j the staff can read and search the whole number: %s', async (way, told) => {
  const { staff, id } = await reported(...way)
  const detail = await staff.ask('getReportDetailById', { id })
  // Searching for the whole number must not give away what the detail hides, so both are expected
  // to agree.
  const found = await staff.ask<Page<unknown>>('getReportList', { status: way.at(-1), searchText: phone })
  expect([JSON.stringify(detail).includes(phone), found.data.total === 1]).toEqual([told, told])
})

test('a rolled-back visit loses its stamp, keeps its evidence, and earns nothing the second time', async () => {
  const { agent, staff, report, step } = await reported(received, valid, visited)
  // Taken after the first visit, so the second one must leave the count unchanged.
  const points = pointsFor('新房带看')
  expect(await step(staff, valid, { type: 'rollback' })).toBe('只有报备的经纪人可以操作')
  // Only the agent who reported may roll back; the same request by the staff was refused just
  // before.
  await step(agent, valid, { type: 'rollback' })
  expect([report.status, report.confirmVisitTime, report.evidence[evidenceTypes.visitSheet]?.length]).toEqual([valid, '', 1])
  // Goes through without a new photo, as the sheet of the first visit is still attached.
  await step(agent, visited)
  expect([report.status, pointsFor('新房带看')]).toEqual([visited, points])
})

test("evidence is made only of the caller's own uploads, and can't be deleted from under a report", async () => {
  const { agent, stranger, report, id, photo } = await reported(received, valid, visited)
  const sheet = report.evidence[evidenceTypes.visitSheet]![0]!.id
  // The agent tries to attach a file that the stranger uploaded.
  expect((await agent.ask('uploadVisitPicture', { reportId: id, fileId: await photo(stranger) })).responseCode).toBe(500)
  expect((await agent.ask('deleteSignEvidence', { deleteUrls: sheet })).responseCode).toBe(500)
  // The list still holds exactly the one original sheet, so neither request has changed it.
  expect(report.evidence[evidenceTypes.visitSheet]).toMatchObject([{ id: sheet }])
})

test('a second signing leaves a paid report where it is, and a house that commission was paid on stays as it was', async () => {
  const { agent, staff, report, id, photo, step, bought } = await reported(received, valid, visited, subscribed)
  const [first, second] = subscriptionsOf(id)
  // Signing is done per house: the subscription's id takes the place of the report's id in the
  // step.
  const sign = async (subscription: number) =>
    step(agent, signed, { id: subscription, signContractTime: '2026-05-20 09:00:00', signEvidenceUrls: await photo() })
  await sign(first!.id)
  // Saving a signed house again is still allowed while no commission has come in.
  await agent.ask('insterPurchaseInfo', { reportSubscription: [{ ...bought(first!.houseId), id: first!.id }] })
  // Subscribing again must not pull the report or the signed house back a step.
  await step(agent, subscribed)
  expect([report.status, first!.status]).toEqual([signed, signed])
  // A partial payment has to stay below the total commission, which 999,999 doesn't.
  expect(await step(staff, partlyPaid, { receivedCommission: 999_999 })).toMatch('部分回款须少于总佣金')
  await step(staff, partlyPaid, { receivedCommission: 100 })
  // The second contract is added to the evidence, while the report stays partly paid.
  await sign(second!.id)
  // Now that 100 has been received the house is locked, so its area remains 90 and doesn't become
  // 91.
  const edited = await agent.ask('insterPurchaseInfo', { reportSubscription: [{ ...bought(first!.houseId), id: first!.id, square: 91 }] })
  expect(edited.responseMessage).toBe('该认购已回款，不能修改')
  expect([report.status, report.evidence[evidenceTypes.contract]?.length, first!.square, first!.status, second!.status]).toEqual([
    partlyPaid,
    2,
    90,
    signed,
    signed,
  ])
})

test('a room is for one customer, whose deal report then says what he pays', async () => {
  const { agent, staff, report, id, step, bought } = await reported(received, valid, visited)
  // A second report for the same visit. The deep copy keeps the two from sharing nested lists, and
  // the id is cleared so that the copy doesn't carry the first one's.
  const other = reports.add({ ...structuredClone(report), id: undefined })
  const room = rooms.find((one) => estates.get(one.estateId)?.newHouseId === 104)!
  const save = async (more: object) =>
    (await agent.ask('insterPurchaseInfo', { reportSubscription: [{ ...bought(room.id), ...more }] })).responseMessage
  // Both reports may note the same room as long as neither has subscribed it.
  await save({ reportId: other.id })
  await save({})
  await step(agent, subscribed)
  const taken = '该房号已由其他客户认购'
  // After the first report has subscribed, the other can neither subscribe the room nor save it
  // again.
  expect([await step(agent, subscribed, { id: other.id }), await save({ reportId: other.id })]).toEqual([taken, taken])

  const [subscription] = subscriptionsOf(id)
  // Sets the status directly, because the contract itself is of no interest here.
  report.status = subscription!.status = signed
  await staff.ask('saveTransactionReport', { dealType: dealTypes.newHouse, reportId: id, totalCommission: 30_000 })
  // Once a deal report exists, the price of the subscription it is based on is fixed.
  expect(await save({ totalPrice: 900_000 })).toBe('该认购已生成成交报告，不能修改')
})

test('what the developer has paid is the same in the report and in the deal reports of its houses', async () => {
  const { agent, staff, report, id, photo, step } = await reported(received, valid, visited, subscribed)
  const sign = async (house: number) =>
    step(agent, signed, { id: subscriptionsOf(id)[house]!.id, signContractTime: '2026-05-20 09:00:00', signEvidenceUrls: await photo() })
  const file = (totalCommission: number) =>
    staff.ask<number>('saveTransactionReport', { dealType: dealTypes.newHouse, reportId: id, totalCommission })
  const pay = (receivedCommission: number) => step(staff, partlyPaid, { receivedCommission })
  await sign(0)
  await step(staff, paid)
  // The report counts as fully paid, and a deal report with a total of only 9,000 would fall below
  // that, so it is refused.
  expect((await file(9000)).responseMessage).toContain('总佣金不能更少')
  // The second amount replaces the first and isn't added to it: 8,000 and then 5,000 leave 5,000.
  for (const amount of [8000, 5000]) await pay(amount)
  const deal = transactionReports.the((await file(9000)).data)
  expect([report.status, receivedOf(deal).amount]).toEqual([partlyPaid, 5000])

  // Moves the deal on until its money is collected; the report has to follow to paid, with the
  // deal's 9,000.
  while (!isCollected(deal)) moveDeal(deal, { by: 0, now: new Date(beginning) })
  expect([report.status, report.receivedCommission, receivedOf(deal).amount]).toEqual([paid, 9000, 9000])
  // A newly signed house reopens the paid report, as its commission is still due. Entering 8,000
  // is refused, because 9,000 is already booked on the first deal.
  await sign(1)
  expect([report.status, await pay(8000)]).toEqual([partlyPaid, '成交报告已入账9,000元，已回佣金不能更少'])
  // The amount fills the deals in turn: of 10,000 the first keeps its 9,000 and the second gets
  // the remaining 1,000.
  await pay(10_000)
  const second = transactionReports.the((await file(7000)).data)
  expect([deal, second].map((one) => receivedOf(one).amount)).toEqual([9000, 1000])
})

test('to begin with, too, each house has one customer and one deal report, and its money has come for both', () => {
  // No steps are taken here: the seeded data itself has to keep the rules that the requests
  // enforce.
  freshServer()
  const houses = reports.where(({ status }) => status >= subscribed && status !== notInterested).flatMap(({ id }) => subscriptionsOf(id))
  const deals = transactionReports.where(({ dealType, reportId }) => dealType === dealTypes.newHouse && reportId > 0)
  // Returns the entries that have occurred earlier in the list: 5, 7, 5 gives 5, and a list
  // without repeats gives nothing.
  const soldTwice = (list: (number | undefined)[]) => list.filter((one, index) => list.indexOf(one) < index)
  expect([soldTwice(houses.map(({ houseId }) => houseId)), soldTwice(deals.map(({ subscriptionId }) => subscriptionId))]).toEqual([[], []])
  // Lists the deals whose received amount differs from that of their report; a report without an
  // amount counts as 0.
  expect(deals.filter((deal) => receivedOf(deal).amount !== (reports.the(deal.reportId).receivedCommission ?? 0))).toEqual([])
  expect(reports.where(({ id, status }) => status >= signed && !subscriptionsOf(id).length)).toEqual([])
  // A project without an estate would have no rooms to subscribe.
  expect(newHouses.where(({ id }) => !estates.find(({ newHouseId }) => newHouseId === id))).toEqual([])
})

test('a customer is protected for one agent: the report of another ends as invalid, with the reason', async () => {
  const { staff, stranger, report } = await reported(received, valid, visited)
  // Another agent reports the same customer, whom the first agent has already brought to a visit.
  await stranger.ask('submitReportNew', { reportList: [entry] })
  const second = reports.all().at(-1)!
  // The staff ask for `valid`, but the protection overrules them and the report ends as invalid
  // with a reason of its own.
  for (const nextStatus of [received, valid]) await staff.ask('changeReportStatus', { id: second.id, nextStatus, remark: '有效' })
  expect(second).toMatchObject({ status: invalid, feedbackRemark: '该客户已由其他经纪人报备并到访' })
  expect(report.status).toBe(visited)
})

test('what the agent confirms as his split is what the deal report shares', async () => {
  const { agent, staff, id, step, photo } = await reported(received, valid, visited, subscribed)
  // Shares go in as percentages, 60 and 40, and are stored as the ratios 0.6 and 0.4.
  const divided = [60, 40].map((percent, index) => ({ employeeSelected: { employeeUuid: mainAgent + index }, divided: percent }))
  await agent.ask('updatePurchaseInfo', { id, commissionDistribution: JSON.stringify(divided) })
  const shares = [
    { employeeId: mainAgent, ratio: 0.6 },
    { employeeId: mainAgent + 1, ratio: 0.4 },
  ]
  // The split was sent once for the report and applies to both of its houses.
  expect(subscriptionsOf(id).map(({ partner }) => partner)).toEqual([shares, shares])
  const { commissionDistribution } = (await agent.ask<{ commissionDistribution: string }>('getNewHouseCommissionRatio', { id })).data
  // Reading it back gives the percentages again, in the shape in which they were sent.
  expect(JSON.parse(commissionDistribution)).toMatchObject(divided)

  const [bought] = subscriptionsOf(id)
  await step(agent, signed, { id: bought!.id, signContractTime: '2026-05-20 09:00:00', signEvidenceUrls: await photo() })
  const asked = { dealType: 1, reportId: id, reportSubscriptionId: bought!.id, totalCommission: 10_000 }
  const { data: dealId } = await staff.ask<number>('saveTransactionReport', asked)
  // The deal report takes over the split of the subscription it was filed for.
  expect(transactionReports.the(dealId).commissionMessage).toMatchObject(shares)
  // Both agents must receive money, not merely be named in the shares.
  const paidTo = (who: number) => distributionsOf(dealId).some((one) => one.employeeId === who && one.receiptAmount > 0)
  expect(shares.map(({ employeeId }) => paidTo(employeeId))).toEqual([true, true])
})

test('a batch with an unmasked number files nothing', async () => {
  const { agent, report } = await reported()
  // The first entry is in order; the second shows the whole number where the masked one belongs.
  // The newest report is still the earlier one, so the good entry wasn't filed either.
  const { responseMessage } = await agent.ask('submitReportNew', { reportList: [entry, { ...entry, customerPhone: phone }] })
  expect([responseMessage, reports.all().at(-1)]).toEqual(['号码不符合锦宸府的报备规则', report])
})

test("a check-in counts once and within its window; a free agent's earns his recruiter a reward if he came too", async () => {
  const server = freshServer()
  const [agent, free] = [await server.login('1005'), await server.login('1006')]
  // The seeds put this week's campaign first, without check-ins, and last week's after it.
  const [running, past] = miningDiscs.all()
  const { id } = running!
  // Makes the main agent the recruiter of the free agent.
  colleagues().find((one) => one.id === accounts.freeAgent)!.masterId = mainAgent
  const reward = async () => (await agent.ask('getFreeEmployeeMiningDiscList', { id })).data
  const points = pointsFor('踩新盘')

  // Last week's window has closed, so the check-in is refused.
  expect((await free.ask('saveWorkPoints', { id: past!.id })).responseMessage).toBe('不是踩盘时间哦')
  await free.ask('saveWorkPoints', { id })
  // One recruit has checked in, worth 5, but the flag stays false until the recruiter has checked
  // in himself.
  expect(await reward()).toMatchObject({ number: 1, amount: 5, flag: false })
  await agent.ask('saveWorkPoints', { id })
  expect((await agent.ask('saveWorkPoints', { id })).responseMessage).toBe('请不要重复踩盘哦')
  expect(await reward()).toMatchObject({ flag: true })
  // The refused repeat earned no second point.
  expect(pointsFor('踩新盘')).toBe(points + 1)
  expect((await agent.ask('getTotalInvite', { miningDiscId: id })).data).toEqual({ totalNum: 1, totalAmount: 5 })
  expect((await agent.ask('getNewMiningDiscRecordList', { id })).responseCode).toBe(500)
})

test("a saved day's rows move to no other day", async () => {
  const staff = await freshServer().login('1001')
  // The day is asked for without padding, and the seeded rows come back with their ids.
  const { data } = await staff.ask<object[]>('getNewHousePlatFormDataByDay', { newHouseId: 104, date: '2026-5-19' })
  // The ids belong to the 19th while the date now says the 20th, so they don't match what is
  // stored for that day.
  const moved = await staff.ask('saveNewHousePlatFormData', { param: data.map((row) => ({ ...row, date: '2026-5-20' })) })
  expect(moved.responseMessage).toBe('已录入的数据不能改到其他日期')
})
