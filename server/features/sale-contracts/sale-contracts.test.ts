/*
 * Runs the sale flow through the server's endpoints, from the application to sign, over starting,
 * modifying, signing, voiding and reviving the contract, to the lists, the preview and the saved
 * ID cards. The tests send requests as certain accounts and then look straight into the stores
 * that the server works on, so a record fetched before a request shows the change afterwards. They
 * lean on seeded applications in the several stages, and a fresh server before each test keeps one
 * test's changes out of the next.
 */
import { beforeEach, expect, test } from 'vitest'
import { todoStates } from '../../../src/api/codes/approvals'
import { signStages } from '../../../src/api/codes/contracts'
import { encrypt } from '../../../src/api/password'
import { freshServer } from '../../../test/ask'
import { todoKinds, todos } from '../../common/approvals/todos'
import { persons } from '../../common/people/persons'
import { listings, type TradeStatus } from '../../common/records/listings'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers, contracts } from '../../common/signing/contracts'
import { changeMaintainer, changeStatus } from '../listing/listing-work'
import { matchesOf } from '../viewings/matches'
import { isSale } from './sale-terms'
import { applicationFor, signApplications } from './sign-applications'

let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer()
})

const signerId = accounts.office
const refusal = (responseMessage: string) => ({ responseCode: 500, responseMessage })
/**
 * The terms of the first stored sale contract, complete enough to pass the checks. Tests spread
 * them into what they send and override single fields.
 */
const form = () => contracts.all().find(isSale)!.form
/**
 * The first application in a stage; the seed has to hold one, or the test fails at its first use.
 */
const at = (stage: number) => signApplications.find((one) => one.respondStatus === stage)!
/**
 * Logs in anew for each request, so one test can switch between accounts freely.
 */
const ask = async (account: string, ...asked: Parameters<Awaited<ReturnType<typeof server.login>>['ask']>) =>
  (await server.login(account)).ask<never>(...asked)
/**
 * Gives only the data of the answer, which is null when the list is another's.
 */
const listed = async (account: string, query: object) =>
  (await (await server.login(account)).ask<{ list: { applyContractId: number }[]; total: number }>('getApplyContractList', { ...query }))
    .data

test('a filed application makes two to-dos, which end with the response and the withdrawal; it is filed once', async () => {
  // A listing without any application, so that only the second filing below can run into the first
  // one.
  const { look, listing } = matchesOf(mainAgent, 1).find((match) => !signApplications.find((one) => one.houseId === match.listing.id))!
  const filing = {
    takeLookId: look.id,
    houseId: listing.id,
    contractHandler: signerId,
    customerName: encrypt('王五'),
    customerPhone: encrypt('13900000000'),
    customerGender: '男',
    signDate: '2026-5-21',
    secondInfo: '{"certificate":[]}',
  }
  // A viewing led by somebody else is refused before anything is filed, which is why the same
  // filing still works for 1005 on the next line.
  expect(await ask('1006', 'request.submitApplyContract', filing)).toMatchObject(refusal('只能为自己带看的房源申请签约'))
  await ask('1005', 'request.submitApplyContract', filing)
  expect(await ask('1005', 'request.submitApplyContract', filing)).toMatchObject(refusal('该客户对此房源已有进行中的签约申请'))

  const { id, houseEmpId } = signApplications.all().at(-1)!
  const waiting = () => todos.where((one) => one.about === id && one.complete === todoStates.open).map((one) => one.employeeId)
  expect(waiting()).toEqual([signerId, houseEmpId])
  // Names sent encrypted are read back in plain text, and 2026-5-21 comes back as a padded date
  // with a time.
  expect((await ask('1001', 'getApplyContractInfoById', { applyContractId: id })).data).toMatchObject({
    id,
    customerName: '王五',
    signDate: '2026-05-21 00:00:00',
  })
  // The response ends only the signer's to-do. The house side's stays open until the withdrawal
  // ends it too.
  await ask('1001', 'respondStatusChange', { applyContractId: id, respondStatus: 2 })
  expect(waiting()).toEqual([houseEmpId])
  await ask('1005', 'cancelApplyContract', { id })
  expect(waiting()).toEqual([])
})

test('an application ends when others sell its listing; marked as ours without a report, the listing may be this very sale', async () => {
  const application = at(signStages.filed)
  const listing = listings.the(application.houseId)
  const sell = (tradeStatus: TradeStatus) => changeStatus(listing, tradeStatus, { by: listing.employeeUuid, now: new Date() })

  // This has to come before the sale by others: once that has closed the application, nothing
  // could show that 我售 leaves it alone.
  sell('我售')
  expect(application.respondStatus).toBe(signStages.filed)
  sell('他售')
  expect(application).toMatchObject({ respondStatus: signStages.closed, cancelled: true })
  expect(todos.where((one) => one.about === application.id && one.complete === todoStates.open)).toEqual([])
  expect(await ask('1002', 'appInitiateSigning', { ...form(), houseId: listing.id })).toMatchObject(
    refusal(`房源${listing.propertyNo}的状态为“他售”，不能签约`),
  )
})

test('the house side of an application goes to whoever maintains the listing by now', () => {
  // Without expandInfo the house side still owes its answers, so there is an open to-do that can
  // move.
  const application = signApplications.find((one) => one.respondStatus === signStages.filed && !one.expandInfo)!
  const listing = listings.the(application.houseId)
  // The taker must differ from the present maintainer, or the change would prove nothing.
  const taker = application.houseEmpId === mainAgent ? accounts.storeOwner : mainAgent
  changeMaintainer(listing, taker, { by: taker, now: new Date() })
  const waiting = todos.where((one) => one.about === application.id && one.complete === todoStates.open).map((one) => one.employeeId)
  // Only the house side's to-do changes hands; the signer keeps his.
  expect(waiting).toEqual([application.contractHandler, taker])
  expect(application.houseEmpId).toBe(taker)
})

test('an application is started once, by its signer, and its contract can be modified until it is archived', async () => {
  // Responded to, but not started yet.
  const application = at(2)
  const start = (account: string, terms = {}) =>
    ask(account, 'appInitiateSigning', { ...form(), ...terms, applyContractId: application.id })
  expect(await start('1005')).toMatchObject(refusal('只有指定的签约专员可以发起签约'))
  // The seeded payments already add up to the price, so a single cent more is refused. The refusal
  // leaves the application as it was, and the next start succeeds.
  expect(await start('1001', { downPaymentAfter: '0.01' })).toMatchObject(refusal('各期付款之和不能超过成交价'))
  await start('1001')
  expect(await start('1001')).toMatchObject(refusal('该签约申请已发起签约'))

  const contract = contracts.the(application.contractId)
  // Sent without an application's id: the server finds the application by its contract.
  const modify = (account = '1001') =>
    ask(account, 'modifyAppSecondContractInfo', {
      ...form(),
      secondName: '甲,乙',
      secondAgent: '丙',
      id: contractNumbers.fddRecordId.of(contract.id),
      applyContractId: '',
    })
  // One signature is given beforehand, to show that rewriting the contract discards it.
  sign(contract, contract.fddSignatures[0]!, new Date())
  expect(await modify('1000')).toMatchObject(refusal('只能处理自己发起的合同'))
  await modify()
  // "甲,乙" makes two signers with the party number 2, and the buyers' agent 丙 follows with 4.
  expect(contract.fddSignatures.slice(-3).map(({ name, dreamFactory }) => name + dreamFactory)).toEqual(['甲2', '乙2', '丙4'])
  // No signature is left, and the contract still belongs to the same application.
  expect([contract.fddSignatures.some(({ type }) => type), applicationFor(contract.id)]).toEqual([false, application])

  // The last signature archives the contract and takes the application to stage 4, after which the
  // terms are fixed.
  for (const signer of contract.fddSignatures) sign(contract, signer, new Date())
  expect(application).toMatchObject({ respondStatus: 4, cancelled: false })
  expect(await modify()).toMatchObject(refusal('该合同已归档或已作废'))
  // An id of a report is enough to block the voiding; no such report needs to exist.
  contract.transactionReportId = 1
  expect(await ask('1001', 'cancelContract', { contractId: contract.id })).toMatchObject(refusal('该合同已生成成交报告，不可作废！'))
})

test('a contract withdrawn before it was signed waits for its parties again when it is revived', async () => {
  // Its contract exists but isn't signed by all, so the revival has to lead back to stage 3 and
  // clear the finish time.
  const application = at(3)
  await ask('1005', 'cancelApplyContract', { id: application.id })
  await ask('1001', 'reviveContract', { contractId: application.contractId })
  expect(application).toMatchObject({ respondStatus: 3, cancelled: false, finishTime: '' })
})

test('a signed contract that was voided by mistake asks for its deal report again when it is revived', async () => {
  const contract = contracts.the(at(signStages.beingSigned).contractId)
  for (const signer of contract.fddSignatures) sign(contract, signer, new Date())
  // Counts the open to-dos that ask for this contract's deal report.
  const asks = () =>
    todos.where((one) => one.type === todoKinds.dealReport && one.about === contract.id && one.complete === todoStates.open).length
  const seen = [asks()]
  for (const change of ['cancelContract', 'reviveContract'] as const) {
    await ask('1001', change, { contractId: contract.id })
    seen.push(asks())
  }
  // One after the last signature, none once the contract is voided, one again after the revival.
  expect(seen).toEqual([1, 0, 1])
})

test("a contract without an application stands in its starter's two lists, and nobody reads another's", async () => {
  // Another buyer's phone, so that the first sending doesn't clash with a contract already being
  // signed for this house.
  const sent = { ...form(), partyBPhone: '13900000000' }
  expect(await ask('1007', 'appInitiateSigning', sent)).toMatchObject({ responseCode: 500 })
  // Taken before the start, to tell the new entry from those that were there.
  const earlier = (await listed('1002', {})).list
  await ask('1002', 'appInitiateSigning', sent)
  expect(await ask('1002', 'appInitiateSigning', sent)).toMatchObject(refusal('该客户对此房源已有签署中的合同'))
  const own = await listed('1002', {})
  // The new contract stands first, and the earlier entries follow unchanged.
  expect(own.list).toMatchObject([
    { firstName: form().firstName, fddRecordId: contractNumbers.fddRecordId.of(contracts.all().at(-1)!.id) },
    ...earlier,
  ])
  // The starter is also the signer of his own contract, so the list asked for by handler and stage
  // shows the same entries.
  expect((await listed('1002', { contractHandler: accounts.deputy, respondStatus: 3, contractType: 0 })).list).toEqual(own.list)
  expect((await listed('1001', { contractHandler: signerId, respondStatus: 2 })).total).toBeGreaterThan(20)
  expect(await listed('1002', { contractHandler: signerId })).toBeNull()
  expect(await ask('1008', 'getApplyContractInfoById', { applyContractId: at(2).id })).toMatchObject(refusal('您不能查看该签约申请'))
})

test('the preview shows the names, amounts and words that were sent', async () => {
  const { data } = await ask('1001', 'viewAppSecondSigning', {
    ...form(),
    firstName: '张三,李四',
    makePrice: '10.5',
    upMakePrice: '壹拾元伍角',
  })
  // The answer holds the page's address as JSON, and the page is then fetched from the same
  // server.
  const page = await (await server.app.request(JSON.parse(data).viewpdf_url)).text()
  for (const text of ['张三、李四', '10.5元（大写：壹拾元伍角）']) expect(page).toContain(text)
})

test('saving persons skips one without a phone, and loses no name or number', async () => {
  const known = persons.all()[0]!
  // Kept apart before the request, since the stored person is changed in place.
  const { identityNumber } = known
  // The row without a phone comes first, to show that it doesn't stop the one after it. The empty
  // identity number of the second must not overwrite the one on record.
  const modifyIdcardDtos = [
    { tel: '', name: '无号', identityNumber: '1' },
    { tel: known.phone, name: '改名', identityNumber: '' },
  ]
  await ask('1001', 'modifyIdCardByPhone', { modifyIdcardDtos })
  expect(known).toMatchObject({ name: '改名', identityNumber })
})
