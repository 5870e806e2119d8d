/*
 * Checks follow-up plans, the search through follow-ups and the lists of what is due, by way of
 * requests to the server. Each test logs in as 1005 on a new server whose clock stands at 15:00 on
 * 20 May 2026. Cases are set up partly by requests and partly by changing stored customers,
 * listings and follow-ups directly. The server is kept at hand to log in a second account or to
 * move the clock.
 */
import { beforeEach, expect, test } from 'vitest'
import { customerStates } from '../../../src/api/codes/customers'
import { freshServer } from '../../../test/ask'
import { employees } from '../../common/people/people'
import { customerFollows, customers, followsOfCustomer } from '../../common/records/customers'
import { listings } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import type { Page } from '../../core'
import { followsOf } from '../listing/listing-records'

type Login = Awaited<ReturnType<ReturnType<typeof freshServer>['login']>>
type Listed = { id: number; followType: string; followTime: string }

let server: ReturnType<typeof freshServer>
let mine: Login
beforeEach(async () => {
  server = freshServer(new Date('2026-05-20T15:00:00'))
  mine = await server.login('1005')
})

/**
 * Read from the store at each call, so a customer given away or put in another state drops out.
 */
const own = () => customers.where((one) => one.employeeId === mainAgent && one.status === customerStates.valid)
const rows = async (operation: Parameters<Login['ask']>[0], query: object) =>
  (await mine.ask<Page<Listed>>(operation, { pageSize: 999, ...query })).data.list
/**
 * Saves a plan for his first valid customer unless told otherwise. An id among the extra fields
 * turns the request into an edit, and the second argument lets another account send it.
 */
const savePlan = (more: object = {}, { ask } = mine) =>
  ask<number>('saveCustomerFollowPlan', {
    customerId: own()[0]!.id,
    followType: '回访',
    followPlan: '问预算',
    followTime: '2026-05-20 18:00:00',
    ...more,
  })
/**
 * Gives the numbers of the lists in which the plan stands: [2] means the second only, [] means
 * none. This also uncovers a plan that stands in two lists at once.
 */
const listsWith = async (id: number) => {
  const lists = await Promise.all([1, 2, 3].map((status) => rows('getCustomerFollowPlan', { status })))
  return lists.flatMap((list, index) => (list.some((one) => one.id === id) ? index + 1 : []))
}

// The first case has a month without its zero. Compared as text, '2026-5-20' would sort after
// '2026-05-20' and land in list 2, so the time has to be rewritten before it is stored. The others
// lie just on either side of midnight.
test.each([
  ['2026-5-20 00:00:00', 1],
  ['2026-05-20 23:59:00', 1],
  ['2026-05-21 00:00:00', 2],
  ['2026-05-19 23:59:00', 3],
])('a plan for %s stands in list %i', async (followTime, status) => {
  expect(await listsWith((await savePlan({ followTime })).data)).toEqual([status])
})

test('a plan is read and changed only by its agent, and not changed once it is done', async () => {
  const { data: id } = await savePlan()
  const head = await server.login('1004')
  for (const operation of ['getCustomerFollowPlanById', 'updateCustomerFollowPlanFlag', 'deleteCustomerFollowPlan'] as const)
    expect((await head.ask(operation, { id })).responseCode, operation).toBe(500)
  // Saving with a known id is an edit and must be refused to a stranger like the other three.
  expect((await savePlan({ id }, head)).responseCode).toBe(500)
  await mine.ask('updateCustomerFollowPlanFlag', { id })
  expect((await savePlan({ id })).responseMessage).toBe('已完成计划，不可编辑')
})

test('a plan moves to another customer, and goes out of sight with him', async () => {
  const [first, second] = own().map((one) => one.id)
  // Uses id, which is declared on the next line; this works because has is first called after
  // that.
  const has = async (customerId?: number) => (await rows('getCustomerFollowPlanByCustomerId', { customerId })).some((one) => one.id === id)
  const { data: id } = await savePlan()
  expect(await has(first)).toBe(true)
  await savePlan({ id, customerId: second })
  // Asking for both customers shows that the edit moved the plan and did not leave a second one
  // behind.
  expect([await has(first), await has(second)]).toEqual([false, true])
  await mine.ask('transferCustomer', { customerIdList: `[${second}]`, employeeId: employees.find((one) => one.employeeNo === '1008')!.id })
  // With the customer transferred, the plan is gone from all three lists of the agent who wrote
  // it.
  expect(await listsWith(id)).toEqual([])
})

test.each<[object, (row: Listed) => boolean]>([
  [{ type: '带看' }, (row) => row.followType === '看房'],
  [{ flag: 1, startTime: '', endTime: '' }, (row) => row.followTime.startsWith('2026-05-19')],
  [{ startTime: '2026-5-20 00:00:00', endTime: '2026-5-20 23:59:59' }, (row) => row.followTime.startsWith('2026-05-20')],
])('follow-ups are found by %j', async (query, holds) => {
  // Comparing with the full list filtered by the condition checks the order as well as the choice.
  const found = await rows('getALLCustomerFollow', query)
  expect(found.length).toBeGreaterThan(0)
  expect(found).toEqual((await rows('getALLCustomerFollow', {})).filter(holds))
})

test('a customer is due after the days of his grade, until he is followed up', async () => {
  const customer = own()[0]!
  // The reply may lack the customer's grade altogether, which counts as not due.
  const isDue = async () =>
    (await mine.ask<Record<string, Listed[] | undefined>>('getCustomerResourceOfNeedFollow')).data[customer.grade]?.some(
      (one) => one.id === customer.id,
    ) ?? false
  // Clears what the seed wrote, so that he starts as a customer never followed up, who is due at
  // once.
  for (const follow of followsOfCustomer(customer.id)) customerFollows.remove(follow.id)
  expect(await isDue()).toBe(true)
  await mine.ask('saveCustomerFollow', { customerId: customer.id, followType: '电话', content: '下周看房' })
  expect(await isDue()).toBe(false)
  // Four days after the follow-up, to the hour. That is still within the limit of grade B but past
  // that of grade A, so changing the grade alone changes the answer.
  server.pass(new Date('2026-05-24T15:00:00'))
  customer.grade = 'B'
  expect(await isDue()).toBe(false)
  customer.grade = 'A'
  expect(await isDue()).toBe(true)
})

test('a listing is due by its newest follow-up, whichever is pinned', async () => {
  // Needs at least two follow-ups, one to pin and one to make newer.
  const listing = listings.find((one) => one.employeeUuid === mainAgent && one.tradeStatus === '有效' && followsOf(one.id).length > 1)!
  const isDue = async () =>
    (await mine.ask<Record<string, Listed[] | undefined>>('getHouseResourceOfNeedFollow')).data.A级?.some((one) => one.id === listing.id) ??
    false
  // Decides both the limit in days and the group under which isDue looks.
  listing.level = 'A级'
  // Object.assign returns the stored follow-ups themselves, so all of them now lie on 1 May and
  // none is pinned.
  const [pinned, other] = followsOf(listing.id).map((one) => Object.assign(one, { followTime: '2026-05-01 10:00:00', topTime: '' }))
  pinned!.topTime = pinned!.followTime
  expect(await isDue()).toBe(true)
  // The pinned one stays at 1 May while this one is a day old. Were the pinned one taken as the
  // last, the listing would still be due.
  other!.followTime = '2026-05-19 10:00:00'
  expect(await isDue()).toBe(false)
})
