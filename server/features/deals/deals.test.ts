/*
 * Runs deals from contract or subscription to payout, mostly through the server's operations as
 * different employees, and partly by calling the deal functions directly. Each test gets a fresh
 * server with seeded records at a fixed time, picks the record it needs by its state, and often
 * changes it in place to set the scene. Records are shared with the server, so a test sees what an
 * operation did by reading the same object again. Many tests first collect the refusals, one wrong
 * detail at a time, and then let the right request through.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates, stepStates, todoStates } from '../../../src/api/codes/approvals'
import { contractStates } from '../../../src/api/codes/contracts'
import { customerStates, customerTrades } from '../../../src/api/codes/customers'
import {
  confirmations,
  dealStages,
  dealStates,
  dealTypes,
  deductionConfirmations,
  deductionKinds,
  deductionStates,
  invoiceStates,
  shareRoles,
} from '../../../src/api/codes/deals'
import { agencies } from '../../../src/api/codes/listings'
import { projectRoles, reportStates } from '../../../src/api/codes/new-houses'
import { sum } from '../../../src/runtime/text/money'
import { freshServer, sendFile, type OperationName } from '../../../test/ask'
import type { Application } from '../../common/approvals/application-kinds'
import { applications, decide } from '../../common/approvals/applications'
import { todoKinds, todos } from '../../common/approvals/todos'
import { sumOf } from '../../common/figures/fen'
import { files } from '../../common/files/files'
import { customers } from '../../common/records/customers'
import { distributions, distributionsOf, revenuesOf, transactionReports, type TransactionReport } from '../../common/records/deals'
import { forSale, listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers, contracts } from '../../common/signing/contracts'
import { newHouses, reports, subscriptionsOf } from '../new-houses/new-houses'
import { ownerAgencies } from '../sole-agency/agencies'
import { amountRecords } from '../wallet/amount-records'
import { deductedAmount, deductFrom, deductions, takings } from '../wallet/deductions/deductions'
import { closeListing, moveDeal } from './deal-work'
import { receivedOf, shareRow } from './deal.view'
import { isDisputed } from './hold-ups'

/**
 * Fixed, because the tests name days and months around it, such as a deduction that starts
 * tomorrow or the rebates of April.
 */
const now = new Date('2026-05-20T10:00:00')
let server: ReturnType<typeof freshServer>
beforeEach(() => {
  // Rebuilds the records before each test, which is why tests may overwrite and remove them
  // freely.
  server = freshServer(now)
})

type Asker = Awaited<ReturnType<typeof server.login>>
/**
 * Folds a reply into one text, so that accepted and refused requests can be compared in the same
 * list. An accepted one reads 'done', a refused one gives its message.
 */
async function said(asker: Asker, name: OperationName, data: Record<string, unknown>): Promise<string> {
  const { responseCode, responseMessage } = await asker.ask(name, data)
  return responseCode === 200 ? 'done' : responseMessage
}
/**
 * The first report of the main agent that fits and isn't voided. The seed has to contain one for
 * each condition used below, or the test breaks on undefined.
 */
const own = (test: (deal: TransactionReport) => boolean) =>
  transactionReports.find((one) => one.employeeId === mainAgent && one.status !== dealStates.voided && test(one))!
const newest = () => applications.all().at(-1)!
/**
 * An application can have several steps, and each decision passes only one of them, so this goes
 * on until it no longer waits.
 */
function pass(application: Application): void {
  while (application.status === applicationStates.waiting)
    decide(application, { approveStatus: stepStates.passed, approveOpinion: '同意', attachment: [] }, now)
}
/**
 * Sent with the asker's own headers, so the file counts as his. The invoice test relies on that.
 */
async function uploaded({ headers }: Asker): Promise<number> {
  return ((await (await sendFile(server, 'system/file/uploadFile', 'a.png', headers)).json()) as { data: { id: number } }).data.id
}

/**
 * Clients know contracts by these numbers and not by their ids, so requests go through them.
 */
const { fddContractId, fddUnilateralRecordId } = contractNumbers

test('a signed contract brings a to-do and gives one report, also when the first reply was lost', async () => {
  const [agent, stranger] = [await server.login('1005'), await server.login('1006')]
  const contract = contracts.find((one) => one.kind === 'lease' && one.contractType === contractStates.beingSigned)!
  const asked = { fddContractId: fddContractId.of(contract.id) }
  expect(await said(agent, 'getTransactionReportByFddContractId', asked)).toBe('该合同尚未签署完成')
  // One signature isn't enough: the to-do is looked up only after all have signed.
  for (const signer of contract.fddSignatures) sign(contract, signer, now)
  const todo = todos.find((one) => one.type === todoKinds.dealReport && one.about === contract.id)!
  const listing = listings.the(contract.houseId)
  const houseAgent = listing.employeeUuid || listing.createBy
  // The listing changes hands after signing. The report must still name the agent from before,
  // whose id was noted one line earlier.
  listing.employeeUuid = 2001

  const { houseEmployeeUuid } = (await agent.ask<TransactionReport>('getTransactionReportByFddContractId', asked)).data
  expect(houseEmployeeUuid, 'whoever took the flat over later let nobody in').toBe(houseAgent)
  // Valid as it stands, with 0.7 and 0.3 adding up to 1. Each refusal below changes a single
  // argument: 0.8 makes the sum 1.1, 2001 is the listing's new agent, and 2007 isn't the agent on
  // the customer side.
  const form = (totalCommission: number, ratio = 0.7, houseSide = houseEmployeeUuid, customerSide: number = mainAgent) => ({
    ...asked,
    totalCommission,
    commissionMessage: [
      { tenant: 0, employeeId: customerSide, ratio },
      { tenant: 1, employeeId: houseSide, ratio: 0.3 },
    ],
  })
  expect(await said(stranger, 'saveTransactionReport', form(100))).toBe('您不能查看这份合同')
  expect(await said(agent, 'saveTransactionReport', form(100, 0.8))).toBe('请填写正确的分成比例')
  expect(await said(agent, 'saveTransactionReport', form(100, 0.7, 2001))).toBe('不能修改房源方信息')
  expect(await said(agent, 'saveTransactionReport', form(100, 0.7, houseEmployeeUuid, 2007))).toContain('客源方经纪人是李思琪')
  const { data: id } = await agent.ask<number>('saveTransactionReport', form(100))
  // Saving again before the hand-in changes the same report, as if the first reply had never
  // arrived. The total is 200 from here on.
  expect((await agent.ask('saveTransactionReport', form(200))).data).toBe(id)
  expect([transactionReports.the(id).status, todo.complete], 'what lacks its receivables is still to be handed in').toEqual([
    dealStates.toSubmit,
    todoStates.open,
  ])

  const batch = (receiptAmount: number) => ({ commissionRevenueList: [{ transactionReportId: id, moneyType: '客户佣金', receiptAmount }] })
  // Measured against the second total: 100 would have matched the first one.
  expect(await said(agent, 'saveBatchCommissionRevenue', batch(100))).toBe('应收金额之和与总佣金不一致')
  expect(await said(stranger, 'saveBatchCommissionRevenue', batch(200))).toBe('您不能查看这份合同')
  await agent.ask('saveBatchCommissionRevenue', batch(200))
  // Repeated on purpose. The sums below would be 400 if receivables were added instead of
  // replaced.
  await agent.ask('saveBatchCommissionRevenue', batch(200))
  expect([sumOf(revenuesOf(id, '应收'), 'receiptAmount'), sumOf(distributionsOf(id), 'receiptAmount'), todo.complete]).toEqual([
    200, 200, 2,
  ])
  expect(transactionReports.the(id).status).toBe(dealStates.underWay)
  // Once the report is under way, the form that was accepted twice before is refused.
  expect(await said(agent, 'saveTransactionReport', form(200))).toBe('该合同已生成成交报告')
  // A copy without id and report number counts as a new contract, yet for the same house. So the
  // refusal comes from the house and not from the contract.
  const other = contracts.add({ ...contract, id: undefined, transactionReportId: undefined })
  expect(await said(agent, 'saveTransactionReport', { ...form(200), fddContractId: fddContractId.of(other.id) })).toContain(
    '该房源已有成交报告',
  )
})

test("the partner of a sole agency gets his part of the house side, as the owner's contract says", async () => {
  const agent = await server.login('1005')
  const contract = ownerAgencies().find((one) => one.employeeId === mainAgent && one.contractType === contractStates.archived)!
  // Changes the stored listing itself. Only a sole agency has partners share the house side, and
  // the listing must still be on offer.
  const listing = Object.assign(listings.the(contract.houseId), { unilateralStatus: agencies.sole, tradeStatus: '有效' })
  const [partner, buyersAgent] = [mainAgent + 1, mainAgent + 2]
  // Gives the main agent 70 and the colleague with the next id 30, in percent.
  const ratios = [70, 30].map((cooperatorRatio, index) => ({ cooperatorId: mainAgent + index, cooperatorRatio }))
  contract.form.cooperatorStr = JSON.stringify(ratios)
  const sides = [
    { tenant: 0, employeeId: buyersAgent, ratio: 1 },
    { tenant: 1, employeeId: listing.employeeUuid, ratio: 1 },
  ]
  const asked = {
    fddContractId: -1,
    fddUnilateralRecordId: fddUnilateralRecordId.of(contract.id),
    totalCommission: '20000',
    commissionMessage: sides,
  }
  const { data: id } = await agent.ask<number>('saveSecondTransactionReport', asked)
  // The side's ratio is 1, so the partner gets 1 × 0.3 and the holder keeps 0.7. The holder's row
  // comes first, as withPartners puts the remainder before the shares.
  const houseSide = [
    { ...sides[1], ratio: 0.7 },
    { ...sides[1], employeeId: partner, ratio: 0.3 },
  ]
  expect(transactionReports.the(id).commissionMessage).toEqual([sides[0], ...houseSide])

  const buyer = customers.find(({ trade, status }) => trade === customerTrades.buy && status === customerStates.valid)!
  // Here one agent has both sides. They stay two rows under a sole agency, so cutting off the
  // first leaves the same house side as in the report saved by form.
  expect(closeListing(listing, buyer, { by: listing.employeeUuid, now }).commissionMessage.slice(1)).toEqual(houseSide)
})

test('the staff of a project report each signed subscription once', async () => {
  const [staff, agent] = [await server.login('1001'), await server.login('1005')]
  // Exactly one subscription, so that after one report there is nothing left to file.
  const report = reports.find((one) => one.status === reportStates.subscribed && subscriptionsOf(one.id).length === 1)!
  // Makes the employee who logs in as 1001 an officer of this project, since only its staff may
  // file.
  newHouses.the(report.newHouseId).mangerList = [{ employeeId: 2002, type: projectRoles.officer }]
  const form = { dealType: 1, reportId: report.id, totalCommission: 30_000 }
  expect(await said(staff, 'saveTransactionReport', form)).toBe('该报备尚未签约')
  // Report and subscription have to agree, so both are set at once.
  report.status = subscriptionsOf(report.id)[0]!.status = 60
  expect(await said(agent, 'saveTransactionReport', form)).toBe('只有案场人员可以生成成交报告')
  const { data: id } = await staff.ask<number>('saveTransactionReport', form)
  // A project deal has its receivable right after saving, as one row from the developer. A
  // contract deal needs a second request for that.
  expect(revenuesOf(id, '应收')).toMatchObject([{ moneyType: '开发商佣金', receiptAmount: 30_000 }])
  expect(await said(staff, 'saveTransactionReport', form)).toBe('该认购已生成成交报告')

  const received = async () => (await agent.ask('getCommissionRealListForApp', { transactionReportId: id })).data
  expect(await received()).toMatchObject({ amount: { amount: 0 } })
  // The part payment is entered on the project's report, not on the deal, and the deal still shows
  // 20,000 of its 30,000.
  await staff.ask('changeReportStatus', { id: report.id, nextStatus: reportStates.partlyPaid, receivedCommission: 20_000 })
  expect(await received()).toMatchObject({ amount: { amount: 20_000 } })
})

test('each sharer confirms his own rows, and the last one moves the report on', async () => {
  const [agent, owner, stranger] = [await server.login('1005'), await server.login('1004'), await server.login('1009')]
  const deal = own((one) => one.dealType === dealTypes.secondHand && one.detailStatus === dealStages.confirming)
  // Employee 2005 logs in as 1004. With his rows open again, two people are yet to confirm, so the
  // first one can't finish the step alone.
  for (const share of distributionsOf(deal.id)) if (share.employeeId === 2005) share.confirmFlag = confirmations.awaited
  const about = { transactionReportId: deal.id }
  expect(await said(stranger, 'getCommissionListForAgent', about)).toBe('您不能查看这份成交报告')
  // Stages are ordered numbers, so a smaller one means that the report hasn't come to the
  // confirmation yet.
  expect(
    await said(agent, 'stakeholderCheck', {
      transactionReportId: own((one) => one.dealType === dealTypes.secondHand && one.detailStatus < dealStages.confirming).id,
    }),
  ).toBe('该成交报告还未到分成人确认的步骤')
  await agent.ask('stakeholderCheck', about)
  // Still at the confirming stage, because the other sharer's rows are open. His confirmation
  // brings it to 35.
  expect(deal.detailStatus).toBe(30)
  await owner.ask('stakeholderCheck', about)
  expect(deal.detailStatus).toBe(35)
})

test('new ratios count once they were agreed to, and not after money came in', async () => {
  const agent = await server.login('1005')
  const deal = own((one) => one.dealType === dealTypes.newHouse && one.detailStatus === dealStages.collecting)
  // The first ratio stays at 0.75, so the default of 0.25 completes it, while 0.3 makes 1.05 and
  // is refused.
  const change = ({ id }: TransactionReport, ratio = 0.25) => ({
    transactionReportId: id,
    list: [
      { employeeId: mainAgent, ratio: 0.75 },
      { employeeId: 2007, ratio },
    ],
  })
  // Other roles have rows in the split too. Only those of the agents follow the ratios being
  // changed here.
  const agents = () => distributionsOf(deal.id).flatMap((one) => (one.performanceType === shareRoles.agent ? one.employeeId : []))
  expect(
    await said(
      agent,
      'updateRatioByAgentApprove',
      change(own((one) => one.dealType === dealTypes.newHouse && one.detailStatus === dealStages.payoutReview)),
    ),
  ).toBe('该成交已回款，不能变更分成比例')
  expect(await said(agent, 'updateRatioByAgentApprove', change(deal, 0.3))).toBe('请填写正确的分成比例')
  await agent.ask('updateRatioByAgentApprove', change(deal))
  expect(await said(agent, 'updateRatioByAgentApprove', change(deal))).toBe('分成比例变更正在审批中')
  // The application is waiting, and until it is passed the old split stands with the main agent
  // alone.
  expect(agents()).toEqual([mainAgent])
  pass(newest())
  // An audit status of 0 shows that the change is no longer pending and another could be asked
  // for.
  expect([agents(), deal.auditStatus]).toEqual([[mainAgent, 2007], 0])
})

test('a house that goes at a price with decimals is reported to the yuan', () => {
  const listing = listings.find((one) => one.tradeStatus === '有效' && forSale(one))!
  const buyer = customers.find(({ trade, status }) => trade === customerTrades.buy && status === customerStates.valid)!
  // In units of 10,000 yuan, so the report should say 1,000,400 without a trace of binary
  // fractions.
  listing.sellPrice = 100.04
  expect(closeListing(listing, buyer, { by: mainAgent, now }).transactionPrice).toBe(1_000_400)
})

test('two passed invoices of a channel move its report one step', async () => {
  const [agent, owner] = [await server.login('1005'), await server.login('1004')]
  const deal = own((one) => one.costStatus === 3)
  const handIn = (fileId: number) => said(agent, 'startChannelCollectionApproval', { transactionReportId: deal.id, fileId })
  // Whoever uploads, the agent hands in. The owner's picture is therefore refused, as the agent
  // has no such file.
  const invoice = async (by: Asker) => handIn(await uploaded(by))
  expect([await invoice(owner), await invoice(agent), await invoice(agent)]).toEqual(['图片不存在，请重新上传', 'done', 'done'])
  // The same file once more, while its approval is running. Only the two accepted invoices have
  // made applications, which the next line passes.
  expect(await handIn(files.all().at(-1)!.id)).toBe('该发票已上传，正在审批中')
  applications.all().slice(-2).forEach(pass)
  // One step only, although two applications were passed for the same report.
  expect(deal.detailStatus).toBe(50)
})

test('a report that runs to its end pays what is left after confirmed deductions into the wallets', () => {
  const deal = own((one) => one.dealType === dealTypes.newHouse && one.detailStatus === dealStages.collecting)
  // Clears the seeded deductions of the main agent, so that only the four below can lower his
  // payout.
  for (const { id } of deductions.where((one) => one.employeeId === mainAgent)) deductions.remove(id)
  const owed = (amount: number, facts = {}) =>
    deductions.add({
      type: deductionKinds.entered,
      employeeId: mainAgent,
      deductionRecord: '',
      amount,
      confirmFlag: deductionConfirmations.given,
      startTime: '2026-05-20',
      remarks: '',
      createBy: 0,
      createTime: '',
      ...facts,
    })
  // Just the first and the last count: the second isn't confirmed, and the third starts a day
  // after the payout. Together they take 100.1 + 0.2 = 100.3.
  const all = [owed(100.1), owed(50, { confirmFlag: deductionConfirmations.awaited }), owed(50, { startTime: '2026-05-21' }), owed(0.2)]
  // moveDeal stops before the paid stage as long as mayBePaid refuses, so the rows are confirmed
  // and taken out of their stores first.
  for (const one of distributionsOf(deal.id)) Object.assign(one, { confirmFlag: 1, deptId: 0 })
  // More rounds than there are steps left. At the end of its table moveDeal does nothing, so the
  // surplus does no harm.
  for (let step = 0; step < 10; step++) moveDeal(deal, { by: 0, now })

  const shares = distributionsOf(deal.id)
  const share = shares.find((one) => one.employeeId === mainAgent)!
  // The received amount equals the whole commission because the collecting step books whatever was
  // still open.
  expect([all.map(deductedAmount), share.deductionAmount, receivedOf(deal).amount]).toEqual([
    [100.1, 0, 0, 0.2],
    100.3,
    deal.totalCommission,
  ])
  // Payout and deductions together make up the share. It is the first payout of this share, so the
  // amount issued so far is the same as the amount paid.
  expect([sum(share.paidAmount, share.deductionAmount), shareRow(share).issuedAmount]).toEqual([share.paidPerformance, share.paidAmount])
  // Compares the whole report and not just one sharer: every yuan paid on a share must turn up as
  // a wallet record.
  expect(
    sumOf(
      amountRecords.where((one) => one.transactionReportId === deal.id),
      'amount',
    ),
  ).toBe(sumOf(shares, 'paidAmount'))
})

test('only the office keeps deductions, only the employee confirms, and what was taken stays', async () => {
  const [office, agent, other] = [await server.login('1001'), await server.login('1005'), await server.login('1006')]
  // Taken from the list of takings, so something has already been deducted from this one. That is
  // what forbids deleting it or lowering it to 0.01.
  const running = deductions.the(takings.all()[0]!.deductionId)
  const { id } = running
  // The requests run one after the other, and since all are refused, the deduction is unchanged
  // for the steps below.
  expect([
    await said(agent, 'saveDeductionRecord', { ...running }),
    await said(agent, 'delDeductionRecord', { id }),
    await said(agent, 'getDeductionRecordList', {}),
    await said(other, 'getDetailsRecordList', { deductionRecordId: id }),
    await said(office, 'confirmDeductionRecord', { id }),
    await said(office, 'delDeductionRecord', { id }),
    await said(office, 'saveDeductionRecord', { ...running, amount: 0.01 }),
  ]).toEqual([
    ...Array<string>(3).fill('没有扣款管理的权限'),
    '您不能查看这条扣款',
    '只有被扣款人可以确认',
    '已开始扣款，不能删除',
    expect.stringContaining('不能小于已扣金额'),
  ])

  // New remarks leave the employee's confirmation in force. A new amount below sets the flag back
  // to 1.
  await office.ask('saveDeductionRecord', { ...running, remarks: '改备注' })
  expect(running.confirmFlag).toBe(2)
  await office.ask('saveDeductionRecord', { ...running, amount: 99_999 })
  expect(running.confirmFlag).toBe(1)
})

test('of a deposit just what was approved is given back, and once', async () => {
  const owner = await server.login('1004')
  const deposit = deductions.find((one) => one.type === deductionKinds.deposit)!
  // Each call uploads a new picture, so the second refusal is about the pending application and
  // not about a repeated file. The file id travels as text in brackets.
  const apply = async () => said(owner, 'verifyDeductionRecordInvoice', { deductionId: deposit.id, fileId: `[${await uploaded(owner)}]` })
  const approved = deductedAmount(deposit)
  // Leaves the deposit 1,000 short of its full amount, so it is still open while the refund is
  // applied for.
  deposit.amount = approved + 1000
  type Wallet = { banlance: number; totalGetAmount: number }
  const wallet = async () => {
    const { banlance, totalGetAmount } = (await owner.ask<Wallet>('getAmount')).data
    return { banlance, totalGetAmount }
  }
  const status = async () => (await owner.ask<{ status: number }>('getDeductionRecordDetails', { id: deposit.id })).data.status
  const before = await wallet()
  const history = (await owner.ask<{ total: number }>('getQualityDetails')).data.total
  expect([await apply(), await apply(), await status()]).toEqual(['done', '退还申请正在审批中，请勿重复提交', deductionStates.open])
  // Another 500 is taken between application and approval. The refund must not grow by it, since
  // nobody approved that sum.
  deductFrom(
    distributions.find((one) => one.employeeId === deposit.employeeId)!,
    500,
    now,
  )
  pass(newest())
  // Two records that cancel each other out: the refund enters the wallet and leaves it at once.
  expect(amountRecords.all().slice(-2)).toMatchObject([{ employeeId: 2005, amount: approved }, { amount: -approved }])
  expect([await wallet(), await status()], 'what goes to his Alipay is neither income nor withdrawn').toEqual([
    before,
    deductionStates.settled,
  ])
  // The 500 taken in the meantime isn't part of the deposit any more.
  expect(deductedAmount(deposit)).toBe(approved)
  expect(await apply()).toBe('没有可退还的品质保证金')

  // Hides the helper of the same name until the end of this test.
  const { list: own } = (await owner.ask<{ list: object[] }>('getOwnDeductionRecordList')).data
  expect(own).toContainEqual(expect.objectContaining({ id: deposit.id, deductionRecord: '品质保证金（已退还）' }))
  const { total } = (await owner.ask<{ total: number }>('getQualityDetails')).data
  // The number of entries is the one from before the 500 were taken, so that taking has left no
  // entry behind.
  expect([(await owner.ask('getDepositJoining')).data, total]).toEqual([0, history])
})

test.each(['2026-05-20T10:00:00', '2026-06-01T00:30:00'])(
  'on %s the store owner has two pages to invoice, which add up to the total',
  async (moment) => {
    // Replaces the server made before the test, because the seed depends on the moment. The second
    // moment lies half an hour into a new month, when hardly any of it has passed.
    server = freshServer(new Date(moment))
    const [owner, agent] = [await server.login('1004'), await server.login('1005')]
    type Month = { list: { list: { paidPerformance: number }[] }; hashMap: { sumPaidPerformance: number } }
    // Asks for 99 rows at once, so that the list is complete and its sum can be held against the
    // total.
    const { list, hashMap } = (await owner.ask<Month>('selectTaxRebate', { status: invoiceStates.open, pageSize: 99 })).data
    expect(list.list.length).toBeGreaterThan(10)
    expect(sumOf(list.list, 'paidPerformance')).toBe(hashMap.sumPaidPerformance)
    // The agent may not open the invoice page, but the question of what is left to invoice answers
    // him with an empty list.
    expect(await said(agent, 'selectTaxRebate', {})).toBe('只有部门负责人可以查看和提交开票信息')
    expect((await agent.ask('getSettledNotInvoiced')).data).toEqual([])
  },
)

test('what was withheld reaches the wallets with the rebate invoice of its month, and what comes later in it needs another', async () => {
  const owner = await server.login('1004')
  type Month = { taxRebateData: { id: number; sumAmount: number }[] }
  const open = async () =>
    (await owner.ask<Month>('selectTaxRebate', { status: invoiceStates.open, startDate: '2026-04' })).data.taxRebateData
  const handIn = async (companyId: number) => said(owner, 'changeStatus', { date: '2026-04', companyId, photoUrl: await uploaded(owner) })

  // Reads the one company that is open for April. Its sum is what was withheld there.
  const [{ id, sumAmount }] = (await open()) as [Month['taxRebateData'][number]]
  // Marks the end of the wallet records, so that only those made by the invoice are added up.
  const before = amountRecords.all().length
  expect(await handIn(id)).toBe('done')
  expect(sumOf(amountRecords.all().slice(before), 'amount')).toBe(sumAmount)
  expect([await open(), await handIn(id)]).toEqual([[], '该月没有返税需要开票'])

  const late = distributions.find((one) => one.rebated === true)!
  // A copy of a share whose rebate is done, with a new id and without that mark. Of 100 only 96
  // were paid, so 4 are withheld and the month opens again for this company.
  distributions.add({ ...late, id: undefined, rebated: undefined, receiptAmount: 100, paidPerformance: 96 })
  expect(await open()).toMatchObject([{ sumAmount: 4 }])
})

test('whose turn it is reads so among his to-dos, until he has had it', async () => {
  const agent = await server.login('1005')
  // Counts the to-dos that mention the words, so that others in the list don't matter.
  const todosWith = async (words: string) =>
    (await agent.ask<{ list: { content: string }[] }>('getAllTodoList', { complete: 1, pageSize: 99 })).data.list.filter(({ content }) =>
      content.includes(words),
    ).length
  // A disputed report is left out, because the test needs one where the agent's confirmation is
  // simply awaited.
  const deal = own((one) => one.dealType === dealTypes.secondHand && one.detailStatus === dealStages.confirming && !isDisputed(one))
  const seen = [await todosWith(deal.transactionNo)]
  await agent.ask('stakeholderCheck', { transactionReportId: deal.id })
  // Counted before and after he confirmed, so the to-do must have been there and then be gone.
  expect([...seen, await todosWith(deal.transactionNo)]).toEqual([1, 0])

  const lease = contracts.find(
    (one) =>
      one.contractType === contractStates.beingSigned &&
      one.fddSignatures.some(({ employeeId, type }) => employeeId === mainAgent && !type),
  )!
  expect(await todosWith(lease.docTitle)).toBe(1)
  // Only his own signature is given. His to-do goes away with it, whether or not others have yet
  // to sign.
  sign(
    lease,
    lease.fddSignatures.find(({ employeeId }) => employeeId === mainAgent)!,
    now,
  )
  expect(await todosWith(lease.docTitle)).toBe(0)
})

test('each reason why nothing is paid occurs among the reports of the main agent', async () => {
  const agent = await server.login('1005')
  const waiting = transactionReports.where((one) => one.employeeId === mainAgent && one.status === dealStates.underWay)
  const replies = await Promise.all(
    waiting.map(({ id }) => agent.ask<Record<string, unknown[]>>('getUnpaidReason', { transactionReportId: id })),
  )
  // Gathers the names of the lists that aren't empty, over all reports that are under way.
  const reasons = replies.flatMap(({ data }) => Object.keys(data).filter((name) => data[name]!.length))
  // Compared as sets, so it doesn't matter how often a reason occurs. Each of the four has to turn
  // up in the seeded reports, and no fifth one may.
  expect(new Set(reasons)).toEqual(new Set(['deptNotInvoicedList', 'deptAlipayList', 'notConfirmedList', 'disputeList']))
})
