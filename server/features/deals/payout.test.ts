/*
 * Follows deals through the server's own requests, from a signed contract or a waiting
 * confirmation to the records in the wallets. The tests share `now` and `server`, which are set
 * anew before each of them, and the helpers bring seeded records into the state a test starts
 * from. Approvals are decided directly and days are skipped, so a payout that takes days is
 * checked in one run. The order inside a test matters, since each step builds on the records the
 * last one left.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates, stepStates } from '../../../src/api/codes/approvals'
import { contractStates } from '../../../src/api/codes/contracts'
import { confirmations, dealStages, dealStates, dealTypes, invoiceStates, shareRoles } from '../../../src/api/codes/deals'
import { freshServer } from '../../../test/ask'
import { applications, decide } from '../../common/approvals/applications'
import { departments } from '../../common/departments/organisation'
import { sumOf } from '../../common/figures/fen'
import { employees } from '../../common/people/people'
import { distributionsOf, transactionReports, type TransactionReport } from '../../common/records/deals'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers, contracts } from '../../common/signing/contracts'
import { addDays } from '../../core'
import { amountRecords } from '../wallet/amount-records'
import { openSharesOf } from './invoices/invoices'

/**
 * The helpers read this when they are called, so a test that moves the clock must set it here and
 * pass it to the server as well.
 */
let now: Date
let server: ReturnType<typeof freshServer>
beforeEach(() => {
  now = new Date('2026-05-20T10:00:00')
  server = freshServer(now)
})

/** Time only passes when somebody asks. */
async function passDays(days: number): Promise<void> {
  now = addDays(now, days)
  server.pass(now)
  // The login is the request that lets the server notice the new time.
  await server.login('1001')
}

/**
 * Takes the application filed last, so it must be called before anything else is filed. One
 * decision passes one step, hence the loop until the application no longer waits.
 */
function passNewest(): void {
  const filed = applications.all().at(-1)!
  while (filed.status === applicationStates.waiting)
    decide(filed, { approveStatus: stepStates.passed, approveOpinion: '同意', attachment: [] }, now)
}

const store = (name: string) => departments.find((one) => one.deptName === name)!
const paidTo = ({ id }: TransactionReport) => amountRecords.where((one) => one.transactionReportId === id)

/** A sale of the main agent that only waits for its sharers. */
function confirmingSale(): TransactionReport {
  // Deals with a share in a department marked `withoutAlipay` are left out, so that this can't be
  // a further reason to hold the money.
  const deal = transactionReports.find(
    (one) =>
      one.employeeId === mainAgent &&
      one.dealType === dealTypes.secondHand &&
      one.status === dealStates.underWay &&
      one.detailStatus === dealStages.confirming &&
      distributionsOf(one.id).every(({ deptId }) => !departments.get(deptId)?.withoutAlipay),
  )!
  // Only the main agent's confirmation is left open, so his `stakeholderCheck` is the last one
  // needed. Rows without an employee are confirmed here too.
  for (const share of distributionsOf(deal.id)) if (share.employeeId !== mainAgent) share.confirmFlag = confirmations.given
  return deal
}

/**
 * Writes the invoices directly on the shares that are open now. Shares made afterwards are not
 * covered.
 */
function invoiceAll(deptName: string): void {
  for (const share of openSharesOf(store(deptName).id)) share.invoice = { status: invoiceStates.handedIn, pictures: [] }
}

test('after a move a deal keeps its store, on paper, in the split and in the rankings', async () => {
  const [agent, owner] = [await server.login('1005'), await server.login('1004')]
  const contract = contracts.find((one) => one.kind === 'lease' && one.contractType === contractStates.beingSigned)!
  // The lease is fully signed while the agent still belongs to his old store. The report filed
  // after the move has to keep to that store.
  for (const signer of contract.fddSignatures) sign(contract, signer, now)
  const ranking = async () => {
    const { data } = await owner.ask<{ type: string; data: { deptName: string; commission: number }[] }[]>('request.getCommissionRank')
    return data.find(({ type }) => type === '加盟店前五')!.data.find(({ deptName }) => deptName === '春熙加盟店')?.commission
  }
  const before = await ranking()
  // Without this check the later comparison would also pass if the store were missing from the
  // ranking both times.
  expect(before).toBeGreaterThan(0)

  now = new Date('2026-05-20T11:00:00')
  server.pass(now)
  const moved = await agent.ask('savePromotedApprove', { beforType: 4, nowType: 4, changeDept: store('合江亭加盟店').id })
  expect(moved.responseCode).toBe(200)
  passNewest()
  // The agent has changed his store, yet the old store's commission in the ranking is the same as
  // before.
  expect([employees.the(mainAgent).employeeDept, await ranking()]).toEqual([store('合江亭加盟店').id, before])

  const asked = { fddContractId: contractNumbers.fddContractId.of(contract.id) }
  const { houseEmployeeUuid } = (await agent.ask<TransactionReport>('getTransactionReportByFddContractId', asked)).data
  const { data: id } = await agent.ask<number>('saveTransactionReport', {
    ...asked,
    totalCommission: 1000,
    commissionMessage: [
      { tenant: 0, employeeId: mainAgent, ratio: 0.7 },
      { tenant: 1, employeeId: houseEmployeeUuid, ratio: 0.3 },
    ],
  })
  // Rows are picked by whom they derive from, not by who is paid. That brings in the store owner's
  // row, which has another `employeeId`.
  const own = distributionsOf(id).filter((one) => one.belongingEmployeeId === mainAgent)
  expect(own.find((one) => one.performanceType === shareRoles.storeOwner)).toMatchObject({ employeeId: accounts.storeOwner })
  expect(own.find((one) => one.performanceType === shareRoles.agent)).toMatchObject({ deptName: '春熙加盟店' })
  type Listed = { list: { id: number; employeeCompany: string }[] }
  const { list } = (await agent.ask<Listed>('getTransactionReportListForAgent', { pageSize: 99 })).data
  expect(list.find((one) => one.id === id)).toMatchObject({ employeeCompany: '春熙加盟店' })
})

test('what the report names as a reason keeps the money back, until it is seen to', async () => {
  const agent = await server.login('1005')
  const deal = Object.assign(confirmingSale(), { signingTime: '2026-05-12 10:00:00' })
  const about = { transactionReportId: deal.id }
  // With the last confirmation given, only the missing invoice can hold the money.
  await agent.ask('stakeholderCheck', about)
  await passDays(6)
  const reasons = async () => (await agent.ask<Record<string, { deptName?: string }[]>>('getUnpaidReason', about)).data
  expect((await reasons()).deptNotInvoicedList).toMatchObject([{ deptName: '春熙加盟店' }])
  // The deal has reached the paying stage after six days, but no record has been booked.
  expect([deal.detailStatus, paidTo(deal)]).toEqual([dealStages.paying, []])

  invoiceAll('春熙加盟店')
  expect(Object.values(await reasons()).flat()).toEqual([])
  await passDays(2)
  expect(deal.status).toBe(dealStates.settled)
  // The first payout and the rest are booked separately, and together they must come to the
  // `paidAmount` of the shares.
  expect(sumOf(paidTo(deal), 'amount')).toBe(sumOf(distributionsOf(deal.id), 'paidAmount'))
})

test('an objection holds confirmations and money; once granted, the office shares anew and everybody confirms again', async () => {
  const [agent, owner] = [await server.login('1005'), await server.login('1004')]
  const deal = confirmingSale()
  const about = { transactionReportId: deal.id }
  // The invoices are in from the start, so what holds this deal is the objection alone.
  invoiceAll('春熙加盟店')
  const object = () => agent.ask('savePerformanceObjection', { ...about, reason: '带看人应计入分成' })
  await object()
  // The second call is turned down while the first objection waits.
  expect(await object()).toMatchObject({ responseMessage: '您已提出该异议，正在审批中' })
  const dispute = async () => (await owner.ask<{ disputeList: unknown[] }>('getUnpaidReason', about)).data.disputeList
  expect(await dispute()).toEqual([{ employeeName: '李思琪', progress: '审批中' }])
  expect(await agent.ask('stakeholderCheck', about)).toMatchObject({ responseCode: 500, responseMessage: '分成有异议，处理后才能确认' })

  passNewest()
  await passDays(6)
  // Granting the objection doesn't end the dispute: one entry remains, the deal still stands at
  // confirming after six days, and nothing is paid. The empty object matches an entry whatever it
  // contains.
  expect([await dispute(), deal.detailStatus, paidTo(deal)]).toMatchObject([[{}], dealStages.confirming, []])

  const page = await (await server.app.request('http://x/practice')).text()
  // Cuts out the form of this one deal, from its hidden id to the next closing tag, since the page
  // may list several. `[^]` also matches line breaks.
  const [form] = new RegExp(`name="id" value="${deal.id}"[^]*?</form>`).exec(page)!
  // Collects the percentages under the field names the form gave them, so they can be sent back
  // unchanged apart from the first.
  const ratios = Object.fromEntries([...form.matchAll(/name="(\d-\d+)" value="([\d.]+)"/g)].map(([, name, value]) => [name, value]))
  const [first] = Object.keys(ratios)
  const share = async (ratio: number) => {
    // The first ratio gives up 10 points and employee 1006 is added with `ratio`. Only a `ratio`
    // of 10 therefore keeps the old sum.
    const body = new URLSearchParams({ id: String(deal.id), ...ratios, [first!]: String(Number(ratios[first!]) - 10), added: '1006' })
    body.set('ratio', String(ratio))
    await server.app.request('http://x/practice/shareAnew', { method: 'POST', body, headers: { origin: 'http://x' } })
  }
  // Twenty points make the sum 10 too high, so the split is refused and the deal still waits to be
  // shared anew.
  await share(20)
  expect(deal.toBeSharedAnew).toBe(true)
  await share(10)
  const shares = distributionsOf(deal.id)
  expect(shares.some((one) => one.employeeId === accounts.freeAgent && one.performanceType === shareRoles.agent)).toBe(true)
  // The new shares add up to the full commission, nobody's earlier confirmation has survived, and
  // the dispute is gone.
  expect([sumOf(shares, 'receiptAmount'), shares.filter((one) => one.employeeId && one.confirmFlag), await dispute()]).toEqual([
    deal.totalCommission,
    [],
    [],
  ])
})
