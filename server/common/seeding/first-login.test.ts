import { beforeEach, expect, test } from 'vitest'
import { isKnown } from '../../../src/runtime/navigation/names'
import '../../../src/directory'
import { freshServer } from '../../../test/ask'
import type { MenuEntry } from '../menus/menus'

let server: ReturnType<typeof freshServer>
beforeEach(() => {
  server = freshServer()
})

test('the first login of the main agent is quiet: nothing opens by itself', async () => {
  const agent = await server.login('1005')
  const todos = await agent.ask<{ list: unknown[]; flag: number }>('getEmployeeTodoListA')
  expect(todos.data.list.length).toBeGreaterThan(20)
  expect(todos.data.flag).toBe(1)
  expect((await agent.ask('getRemindLog')).data).toEqual([])
  expect((await agent.ask('request.getAPPVersion')).data).toBeNull()
  expect((await agent.ask('whetherFace')).data).toMatch(/录入人脸/)
})

test('the other accounts show what the main one hides', async () => {
  const office = await server.login('1001')
  expect((await office.ask('getEmployeeTodoListA')).data).toMatchObject({ flag: 0, list: expect.arrayContaining([expect.anything()]) })
  const [meeting] = (await office.ask<{ id: number; isJoin: null }[]>('getRemindLog')).data
  expect(meeting).toMatchObject({ isJoin: null, endState: 1, employeeTodoLog: { logType: 1, logTimeType: 1 } })

  // Answering the invitation takes it off the reminders, which the next line checks.
  await office.ask('joinTodoLogSure', { actualId: meeting!.id, joinStatus: 1 })
  expect((await office.ask('getRemindLog')).data).toEqual([])
  expect((await (await server.login('1007')).ask('whetherFace')).data).toBeNull()
})

test('every day of the month has something in the calendar', async () => {
  const agent = await server.login('1005')
  const logs = await agent.ask<{ actualTime: string }[]>('getTodoLog', { start: '2026-05-01 00:00:00', end: '2026-05-31 23:59:59' })
  // Log times are cut to their first ten characters, "2026-05-01", to match the dates of the
  // plans; a day that has both counts once.
  const days = new Set(logs.data.map((one) => one.actualTime.slice(0, 10)))
  for (const status of [1, 2]) {
    const plans = await agent.ask<{ date: string }[]>('getPlans', { status, start: '2026-05-01', end: '2026-05-31' })
    for (const { date } of plans.data) days.add(date)
  }
  expect(days.size).toBe(31)
})

test('every menu entry of every employee type opens a screen that exists', async () => {
  for (let account = 1000; account <= 1009; account++) {
    const somebody = await server.login(String(account))
    const { data } = await somebody.ask<{ roleAccess: MenuEntry[] }>('request.getEmployeeByLoginAfter')
    expect(data.roleAccess.map((group) => group.routerPath)).toEqual(['2', '3', '4', '5', '6', '7', '8'])
    const entries = data.roleAccess.flatMap((group) => group.children)
    // Comparing the unknown entries with an empty list, rather than checking a boolean, makes a
    // failure print the entries themselves.
    expect(entries.filter((one) => !isKnown(one.routerPath))).toEqual([])
  }
})

test.each(['1001', '1004', '1006'])('%s finds his contracts and customers in a menu that a screen shows', async (account) => {
  const somebody = await server.login(account)
  const { data } = await somebody.ask<{ roleAccess: MenuEntry[] }>('request.getEmployeeByLoginAfter')
  const opened = (...groups: string[]) =>
    data.roleAccess.filter((group) => groups.includes(group.routerPath)).flatMap((group) => group.children.map((one) => one.routerPath))
  // Whatever groups 5 and 7 hold must also be in 2, 3, 4 or 8, which may hold more.
  expect(opened('2', '3', '4', '8')).toEqual(expect.arrayContaining(opened('5', '7')))
})
