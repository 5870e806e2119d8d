/*
 * Checks that to-dos follow the records behind them, by sending operations as logged-in employees
 * and reading their lists again afterwards. The lists are compared as arrays of states: `[1]` is
 * one open to-do, `[2]` one that was done, and `[]` none at all, whether it never came or was
 * taken away. Two of the tests first alter a row directly, a joining date and an address, to set
 * up the case they need.
 */
import { beforeEach, expect, test } from 'vitest'
import { groupStates } from '../../../src/api/codes/estates'
import { keyStates } from '../../../src/api/codes/keys'
import { freshServer } from '../../../test/ask'
import { beginning } from '../../../test/clock'
import { addDays } from '../../core'
import { estatesOfGroup } from '../../features/estates/care/groups'
import { ridgepolePlates } from '../../features/estates/estates'
import { isComplete } from '../../features/estates/facts/completeness'
import { employees } from '../people/people'
import { houseKeys } from '../records/keys'
import { listings } from '../records/listings'
import { accounts, mainAgent } from '../seeding/accounts'
import { todos as standing } from './todos'

let server: ReturnType<typeof freshServer>
// `void` makes the hook return undefined, since vitest takes a function returned from `beforeEach`
// for a clean-up.
beforeEach(() => void (server = freshServer()))

/** Somebody at work, and how his to-dos with these words stand: 1 open, 2 done. */
async function atWork(account: string) {
  const { ask } = await server.login(account)
  // Asks the server anew at each call, so a call before and one after an operation show what it
  // changed.
  const todos = async (words: string) => {
    const { data } = await ask<{ content: string; complete: number }[]>('calendarTodoList', { startTime: '2026-01-01' })
    return data.filter(({ content }) => content.includes(words)).map(({ complete }) => complete)
  }
  return { ask, todos }
}

test('the verification of a listing goes with its maintainer, and ends with it', async () => {
  const [enterer, taker] = [await atWork('1005'), await atWork('1004')]
  const { id: houseId, propertyNo } = listings.the(50029)
  expect([await enterer.todos(propertyNo), await taker.todos(propertyNo)]).toEqual([[1], []])
  await taker.ask('request.toBeEmployee', { houseId, way: '组对盘' })
  expect([await enterer.todos(propertyNo), await taker.todos(propertyNo)]).toEqual([[], [1]])
  // Four days after `beginning` the to-do is expected to be gone from both lists, not to stay
  // there as 2.
  server.pass(addDays(new Date(beginning), 4))
  expect([await enterer.todos(propertyNo), await taker.todos(propertyNo)]).toEqual([[], []])
})

test('whoever has a key out is to return it', async () => {
  const [lender, borrower] = [await atWork('1005'), await atWork('1006')]
  // The key must belong to the main agent and be in store, or it could not go out; without such a
  // key the destructuring throws and the test fails here.
  const { id: keyId, keyNo } = houseKeys.find(
    ({ status, type, employeeUuid }) => status === keyStates.inStore && type === '机械锁' && employeeUuid === mainAgent,
  )!
  await lender.ask('lendKey', { keyId, lenderUuid: accounts.freeAgent })
  expect([await lender.todos(keyNo), await borrower.todos(keyNo)]).toEqual([[], [1]])
  await lender.ask('returnKey', { keyId })
  expect(await borrower.todos(keyNo)).toEqual([2])
})

test('a week without a target is to get one, and the points of a month are to be seen once', async () => {
  // 20 May 2026 is a Wednesday, and the target saved below is for Monday the 18th of that week. So
  // the deadline can show that it moves to the first day at work.
  employees.the(accounts.freeAgent).joinDate = '2026-05-20'
  const { ask, todos } = await atWork('1006')
  expect([await todos('填写本周目标'), await todos('查看本月工分')]).toEqual([[1], [1]])
  const due = standing.find((one) => one.employeeId === accounts.freeAgent && one.content === '填写本周目标')
  expect(due?.timeLimitDate, 'nobody is late before his first day').toBe('2026-05-20')
  await ask('saveTarget', { targetList: [{ taskId: 1, num: 1, date: '2026-05-18', employeeId: accounts.freeAgent }] })
  // Asking for the points is itself what finishes the second to-do; nothing else is sent for it.
  await ask('findFractionSituation')
  expect([await todos('填写本周目标'), await todos('查看本月工分')]).toEqual([[2], [2]])
})

test('what is lacking of estates is asked of the department that wants to care for them', async () => {
  const { ask, todos } = await atWork('1005')
  const group = ridgepolePlates.find((one) => one.status === groupStates.free)!
  const [estate] = estatesOfGroup(group)
  // Makes one estate of the group incomplete, which the next line confirms, so that the
  // application below has something to ask for.
  estate!.address = ''
  expect(isComplete(estate!)).toBe(false)
  await ask('applyRidgepolePlate', { id: group.id })
  expect(await todos(group.name)).toEqual([1])
  // Once the group is free again the to-do vanishes instead of turning to 2, as nobody supplied
  // the address.
  await ask('updateRidgepolePlate', { id: group.id, status: groupStates.free })
  expect(await todos(group.name)).toEqual([])
})
