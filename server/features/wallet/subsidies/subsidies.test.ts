/*
 * Checks the subsidy calls as store owners and approvers make them, from login to the answer. The
 * first test takes an activity: the refusals, then the one success, then the place and the months
 * it leaves behind. The second calls `monthsFor` alone for the rounding. The third follows two
 * months through claim, refusal, new claim and both approvals, and ends by moving the clock into
 * the next month.
 */
import { expect, test } from 'vitest'
import { subsidyStates } from '../../../../src/api/codes/wallet'
import { sum } from '../../../../src/runtime/text/money'
import { freshServer, sendFile } from '../../../../test/ask'
import { applications } from '../../../common/approvals/applications'
import { monthsFor, type SubsidyActivity } from './subsidies'

type Month = { id: number; date: string; amount: number; status: number }
type Activity = { id: number; balanceNum: number; monthNum: number; status: number }

test('an activity is taken once, while it runs and has places', async () => {
  const server = freshServer()
  const [owner, agent] = [await server.login('1008'), await server.login('1005')]
  const activities = async () => (await owner.ask<{ list: Activity[] }>('getFranchiseSubsidyList')).data.list
  const months = async () => (await owner.ask<Month[]>('getFranchiseSubsidyRecordList')).data
  const take = async ({ id }: Activity, who = owner) =>
    (await who.ask('saveFranchiseSubsidyEmployee', { franchiseSubsidyId: id })).responseMessage
  const [free, full, over] = (await activities()) as [Activity, Activity, Activity]

  // `free` is running and has places, as the owner's take below shows, so the agent's refusal can
  // only be due to who asks.
  expect([await take(full), await take(over), await take(free, agent)]).toEqual([
    '名额已领完',
    '不在活动时间内',
    '只有本城市的加盟店东可以领取',
  ])
  expect([await take(free), await take(free)]).toEqual(['操作成功', '您已领取过补贴，不能重复领取'])
  expect((await activities())[0]!.balanceNum).toBe(free.balanceNum - 1)
  const takers = await owner.ask<{ list: object[] }>('getFranchiseSubsidyEmList', { id: free.id })
  expect(takers.data.list[0]).toMatchObject({ employeeName: '何永康', receivedAmount: 0, totalAmount: 6000 })
  // Taking makes all months at once; the length is right only while this owner has no months of
  // another activity.
  expect(await months()).toHaveLength(free.monthNum)
})

test('the months add up to the subsidy', () => {
  // Starts in November so that the months run into the next year. 1000 / 3 is rounded to 333.33,
  // and the last month gets 1000 - 666.66 = 333.34.
  const months = monthsFor({ validTime: '2026-11-01', monthNum: 3, amount: 1000 } as SubsidyActivity, 1)
  expect(months.map(({ date, amount }) => `${date} ${amount}`)).toEqual(['2026-11 333.33', '2026-12 333.33', '2027-01 333.34'])
})

test('a refused claim gives its months back, a passed one pays them; the next can be claimed when it is over', async () => {
  const server = freshServer()
  const [owner, director, office] = await Promise.all([server.login('1004'), server.login('1003'), server.login('1001')])
  const { data: invoice } = await (await sendFile(server, 'system/file/uploadFile', 'a.png', owner.headers)).json()
  const months = async () => (await owner.ask<Month[]>('getFranchiseSubsidyRecordList')).data
  const balance = async () => (await owner.ask<{ banlance: number }>('getAmount')).data.banlance
  expect(new Set((await months()).map(({ status }) => status))).toEqual(new Set([1, 2, 3, 4, 5, 6]))

  const ids = (await months()).flatMap(({ id, status }) => (status === subsidyStates.toClaim ? id : [])).slice(0, 2)
  const claim = async (idList = ids) =>
    (await owner.ask('emSaveFile', { idList: JSON.stringify(idList), fileId: `[${invoice.id}]` })).responseMessage
  const states = async () => (await months()).flatMap(({ id, status }) => (ids.includes(id) ? status : []))
  // Decides on the newest application, so it has to follow the claim it is meant for.
  const decide = (who: typeof owner, status: number) =>
    who.ask('signSubsidyForBrevanLeave', { processApplyId: applications.all().at(-1)!.id, status })
  const before = await balance()

  // The third call sends the same ids as the second, which has already moved them out of
  // `toClaim`.
  expect([await claim([]), await claim(), await claim()]).toEqual(['请选择要领取的补贴月份', '操作成功', '所选月份不能申领，请重新选择'])
  expect(await states()).toEqual([5, 5])
  await decide(director, 2)
  expect([await states(), await balance()]).toEqual([[2, 2], before])
  await claim()
  await decide(director, 1)
  await decide(office, 1)
  expect([await states(), await balance()]).toEqual([[1, 1], sum(before, 1500)])

  // The day handler acts only on the first of a month: on 1 June it turns the unmet month 2026-05
  // into `toClaim`.
  server.pass(new Date('2026-06-01T09:00:00'))
  expect((await months()).find(({ date }) => date === '2026-05')!.status).toBe(2)
})
