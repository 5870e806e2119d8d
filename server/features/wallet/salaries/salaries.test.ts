/*
 * Tests the monthly salary from its creation to its payment, through the server's own calls. Each
 * test starts a fresh server whose seeded salaries lie in the months before its clock, and moves
 * that clock with pass where a month has to end. The cases cover who may confirm and when, a
 * change of post within a month, and the approval that brings the money into the wallet.
 */
import { expect, test } from 'vitest'
import { decisions, salaryAnswers } from '../../../../src/api/codes/approvals'
import { employeeTypes } from '../../../../src/api/codes/people'
import { sum } from '../../../../src/runtime/text/money'
import { freshServer, sendFile } from '../../../../test/ask'
import { applications } from '../../../common/approvals/applications'
import { departments } from '../../../common/departments/organisation'
import { employees } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { count } from '../../../core'
import { appoint } from '../../me/careers/posts'
import { reorganise } from '../../me/careers/reorganising'
import { award } from '../../me/points'

test('only its agent confirms a finished month, once, and a new one comes when a month is over', async () => {
  // Seen from 31 May, the seed leaves April ready to confirm, March with an invoice already and
  // February unfinished. The months asked for below depend on this.
  const server = freshServer(new Date('2026-05-31T10:00:00'))
  const [agent, other] = [await server.login('1005'), await server.login('1006')]
  const { data: invoice } = await (await sendFile(server, 'system/file/uploadFile', 'a.png', agent.headers)).json()
  const month = async (date: string) => (await agent.ask<{ id: number } | null>('houseBrokerSalaryDetailByDate', { date })).data
  // The id is looked up as the agent even when someone else confirms, so the other one sends the
  // id of a record that is not his.
  const confirm = async (date: string, who = agent, file = invoice.id) =>
    (await who.ask('houseBrokerSalaryConfirm', { id: (await month(date))!.id, invoice: file })).responseMessage

  expect(await confirm('2026-04', other)).toBe('没有这条薪酬记录')
  expect(await confirm('2026-04', agent, 1)).toBe('图片不存在，请重新上传')
  expect(await confirm('2026-02')).toBe('该月薪酬尚未完善，暂不能确认')
  expect([await confirm('2026-04'), await confirm('2026-04')]).toEqual(['操作成功', '该月薪酬已确认'])

  expect(await month('2026-05')).toBeNull()
  // Passing into the first day of June makes the server settle May.
  server.pass(new Date('2026-06-01T09:00:00'))
  expect(await month('2026-05')).toMatchObject({ status: 2, invoice: null })
})

test('whoever takes a store over in the middle of a month is paid for his points as an agent, and finds them', async () => {
  const server = freshServer(new Date('2026-05-20T10:00:00'))
  const agent = employees.the(mainAgent)
  // Counted before the change of post, as the figure that the salary must still show afterwards.
  const earned = count('points', { from: '2026-05-01', to: '2026-05-20', who: agent.id })
  const store = departments.find((one) => one.deptName === '科华加盟店')!
  const now = new Date('2026-05-20T23:59:59')
  // The post changes in the last second of 20 May, so the points up to then were earned as an
  // agent. Those awarded on the 25th fall to a store owner and must not count.
  reorganise(now, () => appoint(agent, { type: employeeTypes.storeOwner, deptId: store.id, heads: [store] }, now))
  award(agent.id, '售房成交', new Date('2026-05-25T10:00:00'))

  server.pass(new Date('2026-06-01T09:00:00'))
  const { ask } = await server.login('1005')
  const { data } = await ask<{ totalPoint: number }>('houseBrokerSalaryDetailByDate', { date: '2026-05' })
  expect(data.totalPoint).toBe(earned)
  const menu = (await ask<{ desc: string }[]>('getEmployeeRoleAccessByType', { routerPath: 'personalCenter' })).data
  // He is a store owner by now, so the entry shows because he has salary records, not because of
  // his type.
  expect(menu.map(({ desc }) => desc)).toContain('工分薪酬')
})

test('what an agent has confirmed is what his store owner approves, and comes into the wallet then, once', async () => {
  const { login } = freshServer()
  const [agent, owner] = [await login('1005'), await login('1004')]
  type Salary = Record<'id' | 'payrollPayable' | 'netSalary' | 'status', number>
  // March already carries the seeded invoice, so confirming it with that same id needs no upload.
  const salary = async () => (await agent.ask<Salary>('houseBrokerSalaryDetailByDate', { date: '2026-03' })).data
  const balance = async () => (await agent.ask<{ banlance: number }>('getAmount')).data.banlance
  const confirm = async () => (await agent.ask('houseBrokerSalaryConfirm', { id: (await salary()).id, invoice: 899_999 })).responseCode
  // Looks up the latest application at each call, so the second decision falls on the one filed by
  // the second confirmation.
  const decide = (status: number) =>
    owner.ask('houseBrokerSalaryApplyProcessOrReject', { processApplyId: applications.all().at(-1)!.id, step: 1, status })
  const before = await balance()

  expect(await confirm()).toBe(200)
  const { id, type } = applications.all().at(-1)!
  const asked = await owner.ask<{ detailList: { data: object } }>('getReimbursementDetail', { id, type })
  const { payrollPayable, netSalary } = await salary()
  expect(asked.data.detailList.data).toMatchObject({ amount: payrollPayable, brokerList: [{ payrollPayable, name: '李思琪' }] })

  await decide(decisions.refused)
  await agent.ask('launchHouseBrokerSalaryApplyProcess', { processApplyId: id, target: salaryAnswers.giveUp })
  // The balance is read before the new confirmation is sent. Confirming works again because giving
  // up has reopened the salary.
  expect([await balance(), await confirm()]).toEqual([before, 200])
  await decide(decisions.passed)
  // The application names the pay before tax, while the wallet receives the net amount.
  expect(await balance()).toBe(sum(before, netSalary))
})
