/*
 * Tests the applications through the server, from filing to the last decision and its effects.
 * Most tests start a fresh server, log in as the people involved and pick a seeded application
 * that waits for one of them. The numbers for logging in are not the employee ids: who logs in as
 * 1004 is the reviewer 2005. Where a message or a new reviewer matters, the stores are read
 * directly.
 */
import { expect, test } from 'vitest'
import { applicationStates } from '../../../src/api/codes/approvals'
import { freshServer } from '../../../test/ask'
import { beginning } from '../../../test/clock'
import { application } from '../../common/approvals/application-kinds'
import { applications, file } from '../../common/approvals/applications'
import { messages } from '../../common/chat/chat'
import { departments } from '../../common/departments/organisation'
import { textMessages } from '../../common/outside/messages'
import { employees } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { appoint } from '../me/careers/posts'
import { reorganise } from '../me/careers/reorganising'

interface Detail {
  currentStep: number
  auditable: 0 | 1
  statusStr: string
}

test('an application goes from reviewer to reviewer and takes effect after the last one', async () => {
  const server = freshServer()
  const [agent, owner, director] = await Promise.all(['1005', '1004', '1003'].map((account) => server.login(account)))
  const waits = async (reviewer: typeof owner, id: number) => {
    // The large page makes sure that the application is not missed because it stands on a later
    // one.
    const { data } = await reviewer!.ask<{ list: { id: number }[] }>('getApproveProcessApplyList', { status: 1, pageSize: 100 })
    return data.list.some((one) => one.id === id)
  }
  const { id, applyEmployeeId } = applications.find(
    (one) => one.type === '升降' && one.status === applicationStates.waiting && one.steps[0]!.approveEmployeeId === 2005,
  )!
  // Read anew at each call, so that the value kept in before can show that the first approval
  // changed nothing yet.
  const role = () => employees.the(applyEmployeeId).type
  const before = role()
  const agree = (reviewer: typeof owner, step: number) => reviewer!.ask('approvePromoted', { processApplyId: id, step, status: 1 })

  // The agent is turned away without using up the step, as the owner can still agree to it next.
  expect((await agree(agent, 1)).responseMessage).toBe('当前步骤不由您审批')
  expect(await agree(owner, 1)).toMatchObject({ responseCode: 200 })
  // The first approval moved the application on, so the same step cannot be decided twice.
  expect((await agree(owner, 1)).responseMessage).toBe('该审批已处理，请刷新后查看')
  // It has left the owner's list and reached the director's, while the role is still the old one.
  expect([await waits(owner, id), await waits(director, id), role()]).toEqual([false, true, before])

  const detail = async () => (await director!.ask<Detail>('getReimbursementDetail', { id })).data
  expect(await detail()).toMatchObject({ currentStep: 2, auditable: 1 })
  await agree(director, 2)
  // The role changes only with the director's approval, which is the last.
  expect(role()).toBe(4)
  expect(await detail()).toMatchObject({ auditable: 0, statusStr: '审批通过' })
})

test('after a refusal no further reviewer is waited for', async () => {
  const manager = await freshServer().login('1000')
  const { id, steps } = applications.find(
    (one) => one.type === '乐捐提现' && one.status === applicationStates.waiting && one.steps[0]!.approveEmployeeId === 2001,
  )!
  // Counts the entries of the timeline that the detail shows.
  const shown = async () => {
    const { data } = await manager.ask<{ applyStep: { processStep: unknown[] } }>('getReimbursementDetail', { id })
    return data.applyStep.processStep.length
  }
  // While it waits, both steps are shown, the one to come included. After a refusal at the first
  // step just that one is left.
  expect(await shown()).toBe(steps.length)
  await manager.ask('request.approveReimbursement', { id, step: 1, status: 2 })
  expect(await shown()).toBe(1)
})

test('leave from a meeting is asked for, refused and given', async () => {
  const server = freshServer()
  const [agent, owner] = await Promise.all(['1005', '1004'].map((account) => server.login(account)))
  const day = { start: '2026-05-21 00:00:00', end: '2026-05-21 23:59:59' }
  // Asks the server again each time, so the states collected below are what the agent would see.
  const answer = async () => (await agent!.ask<{ id: number; isJoin: number }[]>('getTodoLog', { logType: 1, ...day })).data[0]!
  const { id: actualId } = await answer()
  const states: number[] = []
  // Here 2 refuses and 3 agrees. The second round also shows that leave can be asked for again
  // after a refusal.
  for (const status of [2, 3]) {
    await agent!.ask('joinTodoLogSure', { actualId, joinStatus: 0, rejectReason: '约了客户' })
    states.push((await answer()).isJoin)
    // The application filed just now is the last in the store.
    const { id } = applications.all().at(-1)!
    expect(await owner!.ask('processEmployeeLogVacation', { processApplyId: id, step: 1, status })).toMatchObject({ responseCode: 200 })
    states.push((await answer()).isJoin)
  }
  // The first round goes from asked, 2, to coming, 1; the second from asked, 2, to on leave, 0.
  expect(states).toEqual([2, 1, 2, 0])

  const toldTo = (employeeId: number) =>
    messages
      .where(({ from, to }) => from === 'administrator' && to === employees.the(employeeId).imId)
      .map(({ payload }) => JSON.stringify(payload))
  // The agent's last two messages are the two decisions in their order. The owner's last one is
  // the request, since the decisions are told to the applicant.
  expect(toldTo(2006).slice(-2)).toEqual([expect.stringContaining('会议请假未通过'), expect.stringContaining('会议请假已通过')])
  expect(toldTo(2005).at(-1)).toContain('发起的会议请假等待您审批')
})

test('a newcomer applies to the head of the store he wants to join, who sees the kind’s own record', async () => {
  const owner = await freshServer().login('1004')
  // The kind is registered with a detail that claims auditable 0. The answer below still has 1,
  // which proves that the shared fields win over those of the kind.
  application<{ idCard: string }>('宝妈申请', { steps: ['head'], detail: ({ about }) => ({ idCard: about.idCard, auditable: 0 }) })
  const { employeeDept, cityId } = employees.find((one) => one.employeeNo === '1004')!
  const newcomer = { name: '新来的', phoneNumber: '13912340000', employeeDept, cityId }
  // A newcomer is given in place of an employee, with the department he wants to join; its head
  // becomes the reviewer.
  const { id } = file('宝妈申请', newcomer, { about: { idCard: '5101' }, showData: {} }, new Date('2026-05-20T10:00:00'))

  const { data } = await owner.ask('getReimbursementDetail', { id })
  expect(data).toMatchObject({ applyEmployeeName: '新来的', idCard: '5101', auditable: 1 })
  // Here 2 refuses. The newcomer has no account, so the outcome has to arrive as a text message at
  // his number.
  await owner.ask('approveBabyMom', { id, status: 2 })
  expect(textMessages.all().at(-1)).toMatchObject({ phoneNumber: '13912340000', text: expect.stringContaining('未通过') })
})

test('what waits goes along to the heads of the new store; what the office decides stays', () => {
  freshServer()
  const [store, team] = ['三圣加盟店', '锦江二队'].map((name) => departments.find(({ deptName }) => deptName === name)!)
  // Lists the reviewers of all the steps, in order, for the main agent's waiting application of a
  // type.
  const reviewersOf = (type: string) =>
    applications
      .find((one) => one.applyEmployeeId === mainAgent && one.status === applicationStates.waiting && one.type === type)!
      .steps.map(({ approveEmployeeId }) => approveEmployeeId)
  const now = new Date(beginning)
  // The appointment is made inside reorganise, and the reviewers are read afterwards.
  reorganise(now, () => appoint(employees.the(mainAgent), { deptId: store!.id }, now))
  // The first step of both goes to the manager of the new store. The second step stays with the
  // office for 报销, but moves to the manager of the team for the change of shares.
  expect(['报销', '分成人比例变更审批'].map(reviewersOf)).toEqual([
    [store!.managerId, accounts.office],
    [store!.managerId, team!.managerId],
  ])
})

test('the office is let out of its to-dos from outside, and keeps those that did not hold it', async () => {
  const { app, login } = freshServer()
  const office = await login('1001')
  const read = async () => (await office.ask<{ flag: number; list: { importance: string }[] }>('getEmployeeTodoListA')).data
  const before = await read()
  // These have to outlast the call from outside. The check further down that there are some keeps
  // the last comparison from passing on an empty list.
  const others = before.list.filter(({ importance }) => importance !== 'A')
  expect(before.flag).toBe(0)
  expect(others).not.toEqual([])
  // The call goes straight to the app, not through the session of the office.
  await app.request('http://x/practice/todosDone', { method: 'POST' })
  // The flag turns from 0 to 1, and the list holds exactly the others, in the same order.
  expect(await read()).toMatchObject({ flag: 1, list: others })
})
