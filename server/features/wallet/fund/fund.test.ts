/*
 * Tests the donation fund through the server's own requests: who sees it, how withdrawals hold and
 * remove money, and how donations by hand touch a store owner's deposit. Before each test a fresh
 * server is started and four accounts log in, so no test depends on what another has booked. The
 * helpers wrap single requests and return either their data or their message, which the tests
 * compare directly.
 */
import { beforeEach, expect, test } from 'vitest'
import { decisions } from '../../../../src/api/codes/approvals'
import { mainCity, secondCity } from '../../../../src/api/codes/places'
import { donationKinds } from '../../../../src/api/codes/wallet'
import { difference, sum } from '../../../../src/runtime/text/money'
import { freshServer } from '../../../../test/ask'
import { applications } from '../../../common/approvals/applications'
import { messages } from '../../../common/chat/chat'
import { companies } from '../../../common/departments/companies'
import { totalOf } from '../../../common/figures/fen'
import { employees } from '../../../common/people/people'
import { donations, type Donation } from '../donations'
import { partsFor } from './fund'

type Someone = Awaited<ReturnType<ReturnType<typeof freshServer>['login']>>
type Statistics = { list: { deptId?: number; amount: number }[]; count: number; IsManager: boolean }
type Fund = { amount: number; donateVoluntarilyRecordsList: { content: string }[] }

const done = '操作成功'
let manager: Someone, office: Someone, director: Someone, owner: Someone, team: number
beforeEach(async () => {
  const { login } = freshServer()
  ;[manager, office, director, owner] = await Promise.all([login('1000'), login('1001'), login('1003'), login('1004')])
  team = employees.the(2004).employeeDept
})

const fundOf = async (who: Someone, deptId?: number) => (await who.ask<Fund>('getDonateVoluntarilyWallet', { deptId })).data
const statistics = async (who: Someone, deptId?: number) =>
  (await who.ask<Statistics>('getDonateVoluntarilyRecords', { deptId, startDate: '2026-05-01', endDate: '2026-05-20' })).data
/**
 * The defaults make a valid application; a test passes in `differs` just the field that it wants
 * to be wrong.
 */
const apply = async (who: Someone, amount: unknown, differs = {}) =>
  (await who.ask('donateVoluntarilyApply', { amount, alipayId: 501, firstApprovalId: 2001, secondApprovalId: 2002, ...differs }))
    .responseMessage
/**
 * Decides the application added last, so it must follow the apply it belongs to. The reviewers
 * answer one after the other, the manager before the office, as there are two steps to pass.
 */
async function decide(status: typeof decisions.passed | typeof decisions.refused) {
  const { id } = applications.all().at(-1)!
  for (const reviewer of [manager, office]) await reviewer.ask('request.approveReimbursement', { id, status })
}
/**
 * The answer is not checked: had the request been refused, this would return the id of an older
 * donation.
 */
async function enter(employeeId: number, amount: string) {
  await manager.ask('proposeDonateVoluntarily', { employeeId, amount, reason: '卫生' })
  return donations.all().at(-1)!.id
}
const remove = async (who: Someone, id: number) => (await who.ask('delDonateVoluntarily', { id })).responseMessage

test('every row is the total of the level below it, and only heads see the fund', async () => {
  // Goes down through every row that has a deptId and compares the total found below with the
  // amount in the row. Rows without one end the descent and count only in their list's sum.
  const walk = async (deptId?: number): Promise<number> => {
    const { list, count } = await statistics(manager, deptId)
    for (const row of list.filter((one) => one.deptId)) expect(await walk(row.deptId)).toBe(row.amount)
    expect(count).toBe(totalOf(list))
    return count
  }
  // Without this, a fund of nothing but zeros would satisfy the comparisons.
  expect(await walk()).toBeGreaterThan(0)
  const sees = await Promise.all([manager, director, office].map(async (who) => (await statistics(who, team)).IsManager))
  expect(sees).toEqual([true, true, false])
  expect([await fundOf(office, team), await statistics(owner, team)]).toEqual([null, null])
  expect(await apply(office, 1, { deptId: team })).toBe('只有部门负责人可以查看和提取乐捐')
})

test('the accounts offered are those of the user’s own city, whichever is chosen', async () => {
  // Asks for the second city but expects companies of the main city alone.
  const { data } = await manager.ask<{ id: number }[]>('getAlipayAccount', { cityId: secondCity, type: 4 })
  const cities = data.map(({ id }) => companies.the(id).cityId)
  expect([cities.length > 0, new Set(cities)]).toEqual([true, new Set([mainCity])])
})

test('what is applied for is held back, and leaves the funds above and below when it passes', async () => {
  const [{ amount }, city] = [await fundOf(director), await fundOf(manager)]
  expect([await apply(director, -1), await apply(director, 1, { firstApprovalId: 2003 })]).toEqual([
    '请正确填写提现金额',
    '请重新选择城市总经理的审批人',
  ])
  const elsewhere = companies.find(({ cityId }) => cityId === secondCity)!
  expect(await apply(director, 1, { alipayId: elsewhere.id })).toContain('只能提现到本城市公司的账户')
  // Leaves 0.5 unclaimed. With 100 in the fund, 99.5 is now waiting, so the next request for 0.51
  // is one fen too much.
  expect(await apply(director, difference(amount, 0.5))).toBe(done)
  expect(await apply(director, 0.51)).toContain('还可提现0.5元')
  // Waiting money can't be applied for again, yet the fund still shows it in full.
  expect((await fundOf(director)).amount).toBe(amount)
  await decide(decisions.refused)

  // The full amount can be asked for only because the refusal released what was held back.
  expect(await apply(director, amount)).toBe(done)
  await decide(decisions.passed)
  const after = await fundOf(director)
  // The same donations make up the funds of the team, of the store below it and of the city above
  // it. The first two fall to 0 and the city loses exactly what was withdrawn.
  expect([after.amount, (await fundOf(owner)).amount, (await fundOf(manager)).amount]).toEqual([0, 0, difference(city.amount, amount)])
  expect(after.donateVoluntarilyRecordsList[0]!.content).toBe(`原有${amount}、支出${amount}、结余0。赵雅婷 乐捐提现`)
  expect(await apply(owner, 0.01)).toContain('可提现金额不足')
})

test('a withdrawal takes nothing that was given back', () => {
  // The cast allows partial donations, with just the id, the owner and the amount.
  const paid = (id: number, employeeId: number, amount: number) => ({ id, employeeId, amount }) as Donation
  // The 10 and the -10 of employee 7 cancel out, so donations 1 and 3 give nothing. Of the 25.1,
  // donation 2 covers 20 and donation 4 the remaining 5.1, although it holds 30.
  expect(partsFor(25.1, [paid(1, 7, 10), paid(2, 8, 20), paid(3, 7, -10), paid(4, 9, 30)])).toEqual([
    { donationId: 2, amount: 20 },
    { donationId: 4, amount: 5.1 },
  ])
})

test('a manual donation counts in the statistics and for its store owner, until it is deleted', async () => {
  // The owner's login belongs to employee 2005, so his own requests show what the manager charges
  // him.
  const [charged, employeeId] = [owner, 2005]
  const figures = async () => [(await statistics(manager)).count, (await charged.ask<number>('getDepositJoining')).data]
  const [count, deposit] = await figures()
  const id = await enter(employeeId, '20.5')
  // One donation moves both figures by 20.5: the statistics go up and the deposit goes down.
  expect(await figures()).toEqual([sum(count, 20.5), difference(deposit, 20.5)])
  const { list } = (await charged.ask<{ list: object[] }>('getQualityDetails')).data
  expect(list[0]).toMatchObject({ commissionDistributionId: donationKinds.byHand, amount: 20.5 })
  // The owner is turned away for lack of the right, even though the donation is his own. The
  // manager's request has to come second, as it removes the donation.
  expect([await remove(charged, id), await remove(manager, id)]).toEqual(['没有手动乐捐的权限', done])
  expect(await figures()).toEqual([count, deposit])
})

test('a store owner is charged by hand for no more than lies in his deposit, and reads of it', async () => {
  const charge = async (employeeId: number, amount: number) =>
    (await manager.ask('proposeDonateVoluntarily', { employeeId, amount, reason: '卫生' })).responseMessage
  const told = () => messages.where(({ payload }) => JSON.stringify(payload).includes('为您登记乐捐')).map(({ to }) => to)
  const free = (await owner.ask<number>('getDepositJoining')).data
  // One fen above the deposit is refused, and the next check makes sure that no message went out
  // for it.
  expect(await charge(2005, sum(free, 0.01))).toContain(`只有${free}元`)
  expect(told()).toEqual([])
  // The first charge empties the deposit, so the second meets the other refusal, the one for a
  // deposit with nothing left.
  expect([await charge(2005, free), await charge(2005, 0.01)]).toEqual([done, '刘建国没有可扣的加盟品质金'])
  expect(told()).toEqual([employees.the(2005).imId])
})

test('a donation that is being withdrawn, or was, stays', async () => {
  const id = await enter(2005, '30')
  // Applying for the whole fund makes certain that the donation just entered is among the parts.
  await apply(director, (await fundOf(director)).amount)
  expect(await remove(manager, id)).toBe('该乐捐正在提现审批中，不能删除')
  // Once it has passed, the application is no longer waiting; now the donation's own state is what
  // keeps it from being deleted.
  await decide(decisions.passed)
  expect(await remove(manager, id)).toBe('该乐捐已提现，不能删除')
})
