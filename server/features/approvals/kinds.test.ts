/*
 * Checks what the different kinds of application do when filed, decided, repeated or cancelled.
 * Requests go through a fresh server as logged-in accounts, while the tests read and sometimes
 * change the tables directly to find a case or set one up. Because server and tests share those
 * tables, a row fetched before a request shows the new state afterwards. The expectations
 * therefore depend on the seeded data, including who reviews what.
 */
import { beforeEach, expect, test } from 'vitest'
import { applicationStates, decisions, stepStates } from '../../../src/api/codes/approvals'
import { taskPartStates, taskStates } from '../../../src/api/codes/work-logs'
import { freshServer, sendFile } from '../../../test/ask'
import type { Application } from '../../common/approvals/application-kinds'
import { applications, applicationsOf, decide, stepOf } from '../../common/approvals/applications'
import { messages } from '../../common/chat/chat'
import { companyAccounts, companyOf } from '../../common/departments/companies'
import { hierarchyOf } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { listings } from '../../common/records/listings'
import { accountIds, accounts, mainAgent } from '../../common/seeding/accounts'
import { choiceListing, falseReport } from '../listing/listing-service'
import { credits } from '../services/credit/credits'
import { depositsOf } from '../wallet/deposits'
import { tasks } from '../work-logs/tasks'
import type { FalseListing } from './applications-houses'
import { rewardApplications } from './recruit-rewards'

let server: ReturnType<typeof freshServer>
// Each test starts from a new server, so claims decided or listings changed in one do not reach
// the next.
beforeEach(() => {
  server = freshServer()
})
/**
 * Finds the waiting applications of one type whose current step lies with this reviewer. Later
 * steps do not count.
 */
const waitingFor = (reviewer: number, type: string) =>
  applications.where((one) => one.type === type && one.status === applicationStates.waiting && stepOf(one)!.approveEmployeeId === reviewer)

test('expenses go by their own number, and are paid from an account, by card with a voucher', async () => {
  const office = await server.login('1001')
  const flag = async () => (await office.ask<{ flag: number }>('getEmployeeTodoListA')).data.flag
  const agree = async (data: object) => (await office.ask('request.approveReimbursement', { step: 2, status: 1, ...data })).responseMessage
  // The second match has to be the claim paid by bank card, or the voucher check below would not
  // trigger.
  const byCard = waitingFor(2002, '报销')[1]!
  const paid = { id: byCard.recordId, paymentAccountId: companyAccounts.of(501), attachment: [{ type: 'img', url: 'a.png' }] }

  // The number of the application is not accepted, because a claim is found by its reimbursement's
  // number.
  expect(await agree({ ...paid, id: byCard.id })).toBe('没有找到这条报销')
  expect(await agree({ ...paid, paymentAccountId: '' })).toBe('请选择打款账户')
  expect(await agree({ ...paid, attachment: [] })).toBe('银行卡转款凭证不能为空')
  // After three refusals the claim is still waiting and the reviewer's flag unchanged, which shows
  // that the checks run before anything is decided.
  expect([byCard.status, await flag()]).toEqual([1, 0])
  await agree(paid)
  expect([byCard.status, await flag()]).toEqual([2, 1])
})

test('nobody picks himself as reviewer, or cancels another’s claim', async () => {
  const agent = await server.login('1005')
  // The claim itself is complete, so the refusal can only come from the choice of reviewers.
  const claim = { detailList: [{ amount: '5', type: '其他', description: '茶水' }], accountingCompanyId: 501, processId: 1246 }
  const refusal = await agent.ask('request.saveReimbursement', { ...claim, approveIdList: `${mainAgent},2002` })
  expect(refusal.responseMessage).toBe('请重新选择上级审批的审批人')
  const others = waitingFor(2005, '报销').find((one) => one.applyEmployeeId !== mainAgent)!
  expect((await agent.ask('request.cancelReimbursement', { id: others.recordId })).responseMessage).toBe('只能撤销自己的申请')
})

test('a refused salary payment is filed again from its to-do, once', async () => {
  const [owner, director] = await Promise.all(['1004', '1003'].map((account) => server.login(account)))
  // Collects the remarks of the listed to-dos and skips those without one. For a refused salary
  // payment the remark is the application's number.
  const remarks = async () =>
    (await owner!.ask<{ list: { remark?: string }[] }>('getAllTodoList', { complete: 1, pageSize: 99 })).data.list.flatMap(
      (one) => one.remark ?? [],
    )
  const again = (processApplyId: unknown) => owner!.ask('launchHouseBrokerSalaryApplyProcess', { processApplyId, target: 1 })
  const [first] = await remarks()
  expect(await again(first)).toMatchObject({ responseCode: 200 })
  // The first filing used up the to-do, so the same number is refused the second time.
  expect(await again(first)).toMatchObject({ responseCode: 500 })
  expect(await remarks()).toEqual([])

  // The new application is the last in the table. Refusing it must bring back a to-do that carries
  // the new number, not the old one.
  const { id } = applications.all().at(-1)!
  await director!.ask('houseBrokerSalaryApplyProcessOrReject', { processApplyId: id, step: 1, status: 2 })
  expect(await remarks()).toEqual([String(id)])
})

test('a part of a task takes one request at a time, from its executor', async () => {
  const [agent, owner] = await Promise.all(['1005', '1004'].map((account) => server.login(account)))
  // Needs a dispatched task whose first part is still under way, since only such a part can ask
  // for completion.
  const task = tasks.find(
    (one) => one.taskStatus === taskStates.dispatched && one.details[0]!.detailTaskStatus === taskPartStates.underWay,
  )!
  const part = task.details[0]!
  const done = { status: 1, taskId: task.id, detailsId: part.id, completeTime: '2026-05-20', completeDescription: '做完了' }
  // The owner is tried first, while the part is still open, so the refusal is about the person and
  // not the state.
  expect((await owner!.ask('handleTaskApply', done)).responseMessage).toBe('只有执行人可以提交申请')
  await agent!.ask('handleTaskApply', done)
  // The part is the stored row itself and shows the change without being fetched again.
  expect(part.detailTaskStatus).toBe(1)
  expect((await agent!.ask('handleTaskApply', done)).responseMessage).toBe('该任务已完成或正在审批中')
})

test('a recruit brings one reward', async () => {
  const agent = await server.login('1005')
  // The dates compare as text: "2026-03-31" comes before "2026-04", but "2026-04-01" does not, so
  // only people who joined before April qualify. Recruits who already have a reward application
  // are passed over.
  const recruit = employees.find((one) => one.masterId === mainAgent && one.joinDate < '2026-04' && !rewardApplications(one.id).length)!
  const { data } = (await (await sendFile(server, 'system/file/uploadFile', 'a.png', agent.headers)).json()) as { data: { id: number } }
  const invoice = { employeeId: recruit.id, fileId: `[${data.id}]`, idList: `[${companyOf(recruit.employeeDept)!.id}]` }
  // The uploaded invoice is verified for the recruit's company first, and the same file then goes
  // with the application.
  expect(await agent.ask('verifyInvoice', invoice)).toMatchObject({ responseCode: 200 })
  const apply = () => agent.ask('recruitmentIncentiveApplication', { recruitId: recruit.id, fileList: `[${data.id}]` })
  expect(await apply()).toMatchObject({ responseCode: 200 })
  expect((await apply()).responseMessage).toBe('该招募奖励已申请，请勿重复提交')
})

test('whatever waiting application is agreed to, the practice accounts stay where they are', () => {
  // Records the whole chain of departments above each account together with the managers. A moved
  // account, a store under a new parent or a replaced manager would all show as a difference.
  const places = () => accountIds.map((id) => hierarchyOf(employees.the(id).employeeDept).map((dept) => [dept.id, dept.managerId]))
  const before = places()
  const yes = { approveStatus: stepStates.passed, approveOpinion: '同意', attachment: [] }
  // Each decision settles one step, so the loop repeats until the application no longer waits.
  for (const one of applications.all()) while (one.status === applicationStates.waiting) decide(one, yes, new Date('2026-05-20T10:00:00'))
  expect(places()).toEqual(before)
})

// Each row gives the decision and its consequences: upheld, the maintainer loses 50 and 5 points
// of credit, the reporter gains 30, the other report is cancelled and one message is sent.
// Dismissed, nothing is booked and the other report keeps waiting.
test.each([
  ['upheld', decisions.agreed, { maintainer: [-50], reporter: [30], credit: [-5], other: applicationStates.cancelled, told: 1 }],
  ['dismissed', decisions.refused, { maintainer: [], reporter: [], credit: [], other: applicationStates.waiting, told: 0 }],
])('a false listing that two have reported costs and pays once: the first report is %s', async (_, status, follows) => {
  const owner = await server.login('1004')
  const [first, other] = waitingFor(2005, falseReport) as Application<FalseListing>[]
  const { reportedId, houseId } = first!.about
  // The second report is pointed at the same listing, as the samples may concern different ones.
  other!.about.houseId = houseId
  // Remembers how many rows there are now and returns a function that reads the field from later
  // rows only: with three before and four after, it gives one value. It must be called before the
  // decision, and new rows must come at the end.
  const added = <T extends object, K extends keyof T>(rows: () => readonly T[], field: K) => {
    const before = rows().length
    return () =>
      rows()
        .slice(before)
        .map((one) => one[field])
  }
  const maintainer = added(() => depositsOf(reportedId), 'amount')
  const reporter = added(() => depositsOf(first!.applyEmployeeId), 'amount')
  const credit = added(() => credits.where((one) => one.employeeId === reportedId), 'score')
  const reply = await owner.ask('falseHouseResourceApplyProcessOrReject', { processApplyId: first!.id, step: 1, status, opinion: '已核实' })
  expect(reply.responseCode).toBe(200)
  // Counts the messages to the maintainer that say the report was upheld.
  const told = messages
    .where(({ to }) => to === employees.the(reportedId).imId)
    .filter((one) => JSON.stringify(one.payload).includes('被举报属实')).length
  expect({ maintainer: maintainer(), reporter: reporter(), credit: credit(), other: other!.status, told }).toEqual(follows)

  // What was false is no choice listing, and once it is offered again its reviewer knows.
  const listing = Object.assign(listings.the(houseId), { employeeUuid: accounts.storeOwner, checkReal: 1, isHot: 0 })
  const chosen = () => owner.ask('saveCommonApplication', { approvalType: choiceListing, businessKeyList: [houseId] })
  // The listing was just given values that allow it to be chosen, so the refusal after an upheld
  // report comes from its market state. After a dismissal the same request goes through.
  expect((await chosen()).responseCode).toBe(follows.told ? 500 : 200)
  // Puts the listing back on offer and clears its choice state, so that it can be proposed again
  // in both cases.
  Object.assign(listing, { tradeStatus: '有效', isHot: 0 })
  await chosen()
  // The note about the penalty must appear only if the report was upheld.
  expect('举报处罚' in applicationsOf(choiceListing).at(-1)!.showData).toBe(follows.told > 0)

  // Taken off the market in another way, it is still not offered anew.
  listings.the(houseId).tradeStatus = '他售'
  // The type packs listing, items and type number, with the items left empty here.
  const again = { type: `${houseId}::1`, reason: '不符:', firstApprovalId: 2005 }
  const refusal = (await owner.ask('reportFalseHouseResourceApply', again)).responseMessage
  // In the dismissed case the request may get any other answer, as only the mention of a past
  // penalty is checked.
  expect(refusal.includes('已因举报属实受到处罚')).toBe(follows.told > 0)
})
