/*
 * Drives sole agencies through the server's own answers, and looks into the records for what those
 * answers do not show. Each test begins with `start`, which gives a fresh server, a logged-in
 * account, a listing ready for an agency, a certificate and a form that passes as it is. From
 * there the tests follow signing, refusals, renewal, sale and the right to read, and the last one
 * checks the data that the server begins with.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../src/api/codes/contracts'
import { agencies, serviceSteps } from '../../../src/api/codes/listings'
import { freshServer } from '../../../test/ask'
import { beginning } from '../../../test/clock'
import { chatGroups, messages } from '../../common/chat/chat'
import { departments } from '../../common/departments/organisation'
import { certificates } from '../../common/files/recognition'
import { employees } from '../../common/people/people'
import { transactionReports } from '../../common/records/deals'
import { forSale, landlordsOf, listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers } from '../../common/signing/contracts'
import { addDays, dayText, toDate, type Page } from '../../core'
import { historyOf } from '../listing/listing-records'
import { maySignAgency } from '../listing/listing-work'
import { modes, ownerAgencies } from './agencies'
import type { agencyRow } from './agency.view'

type Row = ReturnType<typeof agencyRow>
/**
 * To-dos and signed ones are both open contracts and differ only in the tab; the history has no
 * tab.
 */
const lists = {
  todos: { performFlag: 1, contractTodoFlag: 1 },
  signed: { performFlag: 1, contractTodoFlag: -1 },
  history: { performFlag: 2 },
}

/**
 * The default account is the main agent's, whose listing is picked below.
 */
async function start(account = '1005') {
  const server = freshServer()
  const { ask } = await server.login(account)
  // The listing has to stand at the very step that signing completes, or its progress could not be
  // seen to move.
  const listing = listings.find(
    (one) => one.employeeUuid === mainAgent && forSale(one) && one.tradeStatus === '有效' && one.processStatus === serviceSteps.soleAgency,
  )!
  // With a `houseId` of 0 it belongs to no house, so drawing up can claim it.
  const paper = certificates.add({
    certificateNumber: '川2020第1号',
    location: '银杏路8号',
    buildingArea: '88',
    photoId: 0,
    url: 'c',
    houseId: 0,
  })
  // Numbers and texts are mixed on purpose, as both can arrive. The two rates for a sale by others
  // differ, 1 and "4", so the paper reveals which was taken.
  const form = {
    unilateralType: '风险代理',
    houseId: listing.id,
    price: '150',
    area: '88',
    firstParty: '陈晓东,何静',
    firstPartyPhone: '13912340001,13912340002',
    idCard: '51010419900101001X,510104199202020022',
    agentType: '业主本人',
    propertyCertificateDtos: [{ propertyCertificateId: paper.id, certificateNumber: paper.certificateNumber, url: paper.url }],
    ratioOfThis: 2,
    commissionOfOther: 1,
    beyondAmount: '4',
    deposit: '3000',
    cooperatorStr: JSON.stringify([{ cooperatorId: mainAgent, cooperatorRatio: 100 }]),
    startTime: '2026-05-20',
    endTime: '2026-05-30',
  }
  // A page of 99 is meant to hold the whole list, so a row that is not found is missing and not
  // just on a later page.
  const rows = async (list: keyof typeof lists, filter = {}) =>
    (await ask<Page<Row>>('getEmpInitUnilateralContract', { ...lists[list], pageSize: 99, ...filter })).data.list
  const refusal = async (...asked: Parameters<typeof ask>) => (await ask(...asked)).responseMessage
  return { server, ask, refusal, rows, listing, paper, form }
}

test("the last owner's signature puts the listing under the agency, and its poster into the agent's group", async () => {
  const { ask, refusal, rows, listing, paper, form } = await start()
  await ask('initiateSigningUnilateral', form)
  const contract = ownerAgencies().at(-1)!
  // In 风险代理 the rate comes from `beyondAmount`, hence 4% and not 1%, and the deposit has a row.
  expect(contract.paper.sections.at(-1)!.facts).toMatchObject({ 其他平台成交委托代理费: '4%', 保证金: '3,000元' })
  expect(paper.houseId).toBe(listing.id)
  expect(await refusal('initiateSigningUnilateral', form)).toBe('该房源的单边代理合同正在签署中')

  const now = new Date('2026-05-20T11:00:00')
  // Signs directly in the records, one owner at a time, to see the state in between.
  sign(contract, contract.fddSignatures[0]!, now)
  expect((await rows('todos')).find((one) => one.contractId === contract.id)!.tips).toBe('确认中')
  // One signature of two changes nothing for the listing yet.
  expect(listing.unilateralStatus).toBe(1)

  // The second signature archives the contract. The handlers have run by the time `sign` returns,
  // so the effects can be read at once.
  sign(contract, contract.fddSignatures[1]!, now)
  expect([listing.unilateralStatus, listing.processStatus, historyOf(listing.id).at(-1)!.type]).toEqual([2, 50, 7])
  expect(await refusal('houseUnilateral', { houseId: listing.id })).toBe('该房源已签订单边代理')
  // The poster is the last thing sent, so it is the newest message.
  const poster = messages.all().at(-1)!
  expect(JSON.stringify(poster.payload)).toMatch(new RegExp(`单边签约图片.*${listing.propertyNo}`))
  expect(poster.from).toBe(employees.the(mainAgent).imId)
  expect(chatGroups.find(({ groupID }) => groupID === poster.to)!.members).toContain(poster.from)
})

test('an authorised person signs alone; voiding frees the listing, and his letter stays on record', async () => {
  const { ask, rows, listing, form } = await start()
  const agent = { firstAgent: '顾明远', firstAgentPhone: '13912340003', firstAgentIdCard: '510104198001010033' }
  await ask('initiateSigningUnilateral', { ...form, ...agent, agentType: '委托人', authorizationUrl: '["letter"]' })
  const { id, fddSignatures } = ownerAgencies().at(-1)!
  // The form still names two owners, but the authorised person's is the only signature asked for.
  expect(fddSignatures).toMatchObject([{ name: '顾明远', dreamFactory: 3 }])
  await ask('cancellationContract', { contractId: id })
  // Voided contracts are left out of `ownerAgencies`, and with that out of the lists and of the
  // check whether the listing is free.
  expect((await rows('todos')).map((one) => one.contractId)).not.toContain(id)
  expect(await ask('houseUnilateral', { houseId: listing.id })).toMatchObject({ responseCode: 200 })
  // The letter is still given, although the contract that it came with was voided.
  expect((await ask('getLandlordByHouseId', { houseId: listing.id })).data).toMatchObject({ authorizationUrl: '["letter"]' })
})

test('what would make a wrong paper is refused', async () => {
  const { refusal, form } = await start()
  // Already tied to another house, so it cannot be claimed for this listing.
  const elsewhere = certificates.find((one) => one.houseId > 0 && one.houseId !== form.houseId)!
  const shares = (...ratios: number[]) => JSON.stringify(ratios.map((cooperatorRatio) => ({ cooperatorId: mainAgent, cooperatorRatio })))
  const notHis = listings.find((one) => forSale(one) && !maySignAgency(one, employees.the(mainAgent)))!
  // Each case changes one field of a form that would pass, so the message is due to that field. A
  // single ID number leaves the second owner, 何静, without one, and 2026-5-29 is nine days after
  // the start. The shares of 33.3, 33.3 and 33.4 make 100 and must pass; they come last because
  // success puts the listing under signing.
  const cases: [object, string][] = [
    [{ houseId: notHis.id }, '您无权为该房源签订单边代理'],
    [{ idCard: '51010419900101001X' }, '何静的身份证号不正确'],
    [{ cooperatorStr: shares(60, 50) }, '分成比例和不得大于100'],
    [{ price: '0' }, '委托价格需大于0'],
    [{ beyondAmount: '101' }, '委托代理费比例应在0到100之间'],
    [{ endTime: '2026-5-29' }, '合同期限需大于10天'],
    [{ propertyCertificateDtos: [{ propertyCertificateId: elsewhere.id }] }, '该产权证属于其他房源'],
    [{ cooperatorStr: shares(33.3, 33.3, 33.4) }, '操作成功'],
  ]
  // Runs one after another on the same listing: had a refused form left a contract behind, the
  // last case could not succeed.
  for (const [change, message] of cases) expect(await refusal('initiateSigningUnilateral', { ...form, ...change })).toBe(message)
})

test('at its end a contract is renewed, unless notice was given', async () => {
  const { server, ask, rows } = await start()
  // The button shows on contracts that are near their end and would be renewed. Sorted by end, the
  // one given notice runs out no later than the other.
  const [noticed, renewed] = (await rows('todos')).filter((one) => one.noDelayButton).sort((a, b) => a.endTime.localeCompare(b.endTime))
  await ask('changeUnilateralContract', { fddUnilateralRecordId: noticed!.fddUnilateralRecordId, type: 'nonDelay' })
  const again = async (list: keyof typeof lists, { contractId }: Row) => (await rows(list)).find((one) => one.contractId === contractId)

  // Late on the last day the contract still runs: the tip counts one day, and the button is gone
  // since notice was given.
  server.pass(toDate(`${noticed!.endTime} 23:00`))
  expect(await again('todos', noticed!)).toMatchObject({ tips: '1天后到期', delayFlag: 1, noDelayButton: false })

  // A day after the later of the two ends, both have been settled: one expired and freed its
  // listing, the other went on.
  server.pass(addDays(toDate(renewed!.endTime), 1))
  expect(await again('history', noticed!)).toBeDefined()
  expect(await ask('houseUnilateral', { houseId: noticed!.houseId })).toMatchObject({ responseCode: 200 })
  // The tip is back to 待成交 because the new last day is too far off for a count of days.
  expect(await again('signed', renewed!)).toMatchObject({ delayFlag: 2, tips: '待成交' })
})

test('a house that was marked as sold leaves the market; its contract waits for the report, and is in the history by that day', async () => {
  const { server, ask, refusal, rows } = await start()
  const { contractId: id, fddUnilateralRecordId, houseId, endTime } = (await rows('signed'))[0]!
  const listing = listings.the(houseId)
  const sold = { fddUnilateralRecordId, type: 'sold' }
  await ask('changeUnilateralContract', sold)
  expect(listing.tradeStatus).toBe('我售')
  // The mark cannot be set twice; from here on only the report is missing.
  expect(await refusal('changeUnilateralContract', sold)).toBe('该房源已售出，请提交成交报告')

  // Two days past its end an unsold contract would have been renewed or closed. This one is held
  // open by the missing report.
  server.pass(addDays(toDate(endTime), 2))
  const row = (await rows('todos')).find((one) => one.contractId === id)
  expect(row).toMatchObject({ tips: '待成交报告', transactionReportId: null })
  const sides = [
    { tenant: 0, employeeId: mainAgent, ratio: 1 },
    { tenant: 1, employeeId: listing.employeeUuid, ratio: 1 },
  ]
  const buyer = { customerName: '司马买家', customerPhoneNumber: '13900000001' }
  const report = { fddContractId: -1, fddUnilateralRecordId, totalCommission: '20000', commissionMessage: sides, ...buyer }
  const { data: dealId } = await ask<number>('saveSecondTransactionReport', report)
  // The report is filed after the clock has moved on, yet it carries the day of the sale, which
  // was the server's first.
  expect(transactionReports.the(dealId).signingTime, 'the day on which it was marked').toContain(dayText(new Date(beginning)))
  // With the report the buyer takes the place of the former owner.
  expect(landlordsOf(listing.houseId)).toMatchObject([{ landlordName: '司马买家', phone: '13900000001' }])

  // The range covers only the day of filing, two days after the last day of the term, so it is
  // `closeTime` that finds the contract.
  const day = dayText(addDays(toDate(endTime), 2))
  const thatDay = { startTime: `${day} 00:00:00`, endTime: `${day} 24:00:00` }
  expect((await rows('history', thatDay)).map((one) => one.contractId)).toContain(id)
  expect((await rows('todos')).map((one) => one.contractId)).not.toContain(id)

  // Its new owner is free to sign an agency of his own.
  await ask('modifyHouseResource', { id: houseId, tradeStatus: '有效' })
  // The report has closed the contract, so offering the house again opens its status.
  expect(await ask('houseUnilateral', { houseId })).toMatchObject({ responseCode: 200 })
})

test("heads read their departments' contracts and change none; others read none", async () => {
  // This account is a head's, not the agent's who drew the contracts up.
  const { server, ask, refusal } = await start('1003')
  const { id } = ownerAgencies().find((one) => one.employeeId === mainAgent && one.contractType === contractStates.archived)!
  const query = { performFlag: 1, pageSize: 99, deptIds: [employees.the(mainAgent).employeeDept] }
  const { list } = (await ask<Page<Row>>('getUnilateralContractListByDeptIds', query)).data
  // Comparing sets rules out both a foreign department and an empty list.
  expect(new Set(list.map((one) => one.deptName))).toEqual(new Set([departments.the(query.deptIds[0]).deptName]))
  expect(
    await refusal('changeUnilateralContract', { fddUnilateralRecordId: contractNumbers.fddUnilateralRecordId.of(id), type: 'sold' }),
  ).toBe('只能操作自己发起的合同')

  // Another account on the same server, so the very same contract and query are refused for want
  // of reach.
  const stranger = await server.login('1007')
  expect((await stranger.ask('getUnilateralContractListByDeptIds', query)).responseMessage).toBe('没有该部门的权限')
  expect(
    (await stranger.ask('getFddUnilateralRecordInfoById', { fddUnilateralRecordId: contractNumbers.fddUnilateralRecordId.of(id) }))
      .responseMessage,
  ).toBe('您不能查看这份合同')
})

test('every listing under sole agency has its contract, and the main agent two pages of every mode in each list', async () => {
  const { rows } = await start()
  const running = ownerAgencies().filter((one) => one.contractType === contractStates.archived && !one.closeTime)
  // Works in both directions: a listing without a running contract, a contract without such a
  // listing, or two for one house would each make the lists differ.
  expect(running.map((one) => one.houseId).sort((a, b) => a - b)).toEqual(
    listings.where((one) => one.unilateralStatus === agencies.sole).map(({ id }) => id),
  )
  for (const list of ['todos', 'signed', 'history'] as const) {
    const found = await rows(list)
    expect(found.length, list).toBeGreaterThan(10)
    // Sets are equal only if each of the modes occurs in the list at least once.
    expect(new Set(found.map((one) => one.unilateralType)), list).toEqual(new Set(modes))
  }
})
