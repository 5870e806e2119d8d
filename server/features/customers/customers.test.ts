/*
 * Drives the customer operations through the server as two agents, logged in as 1005 and 1006, and
 * checks the replies together with the stores and counters behind them. Each test starts from a
 * new server at a fixed moment, then asks, and sometimes changes a stored record by hand to set up
 * a case. The tests lean on the seed for customers of the needed kind: kept, shared, in a pool
 * within reach or in one out of reach.
 */
import { beforeEach, expect, test } from 'vitest'
import { customerStates, customerTrades, shareStates } from '../../../src/api/codes/customers'
import { freshServer } from '../../../test/ask'
import { noticesTo } from '../../../test/notices'
import { departments, hierarchyOf } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { customers, type CustomerRecord } from '../../common/records/customers'
import { mainAgent } from '../../common/seeding/accounts'
import { count, type Page } from '../../core'
import type { CustomerRow, poolRow } from './customer.view'

type Login = Awaited<ReturnType<ReturnType<typeof freshServer>['login']>>
type PoolRow = ReturnType<typeof poolRow>

/**
 * Dates written out further down, such as the start of the customerIn count and the expected
 * maintainTime, depend on this moment.
 */
const now = new Date('2026-05-20T15:00:00')
let mine: Login
let other: Login
// Tests claim, transfer and overwrite customers without undoing it, so each needs its own start.
beforeEach(async () => {
  const server = freshServer(now)
  mine = await server.login('1005')
  other = await server.login('1006')
})

/**
 * The query is spread last and can override the defaults. The default login is read at each call,
 * after beforeEach has set it; a value taken when the module loads would still be undefined.
 */
const listed = async (query: object, { ask } = mine) =>
  (await ask<Page<CustomerRow>>('getCustomerList', { isBelongTo: 1, status: 1, pageSize: 20, ...query })).data
const pool = async (query: object, { ask } = mine) =>
  (await ask<Page<PoolRow>>('getPublicCustomerDeptList', { pageSize: 30, ...query })).data
/**
 * Tells whether the agent sees the customer: 1 if he does, 0 if not. The null status lifts the
 * default of 1, so a customer in another state is found too.
 */
const told = (customer: CustomerRecord) => listed({ searchText: customer.phoneNumber, status: null }).then((page) => page.total)

// Each case pairs a query with a condition on the rows that must select the same customers.
test.each<[string, object, (row: CustomerRow) => boolean]>([
  ['status', { status: 9 }, (row) => row.status === customerStates.invalid],
  ['a tenant', { trade: '求租' }, (row) => row.trade === customerTrades.rent],
  ['a buyer of a home', { trade: '求购', usage: '住宅' }, (row) => row.trade === customerTrades.buy && row.usage === '住宅'],
  ['grade', { grade: 'A' }, (row) => row.grade === 'A'],
  ['two sources under one name', { source: '58安居客', status: null }, (row) => ['58同城', '安居客'].includes(row.source)],
])('finds customers by %s', async (_, query, holds) => {
  const { list } = await listed({ pageSize: 999, ...query })
  // The list to compare with. A case that names a status is measured against customers in all
  // states, the others only against those in status 1, as the default of listed limits them too.
  const all = (await listed({ pageSize: 999, status: 'status' in query ? null : 1 })).list
  // Without this line a search that finds nobody would agree with a condition that fits nobody.
  expect(list.length).toBeGreaterThan(0)
  // Both sides are sorted alike, so the test checks who is found and not in which order.
  expect(list.map((row) => row.id).toSorted()).toEqual(
    all
      .filter(holds)
      .map((row) => row.id)
      .toSorted(),
  )
})

// A next page means more than 20 customers in his own lists and more than 30 in a pool list, so
// smaller numbers in the seed can break this test.
test('the main agent has two pages of his own, of shared customers and of every pool list', async () => {
  expect((await listed({})).hasNextPage).toBe(true)
  expect((await listed({ isBelongTo: 0, sharedEmployeeId: mainAgent, status: null })).hasNextPage).toBe(true)
  for (const follow of ['', 1, 2]) expect((await pool({ follow })).hasNextPage, `follow ${follow}`).toBe(true)
})

test('a claimed customer leaves the pool, and nobody else can claim him', async () => {
  const [row] = (await pool({ follow: 2 })).list
  const customerIdList = JSON.stringify([row!.id])
  // Taken before the claim, because claiming must leave the points as they were.
  const points = count('points', { who: mainAgent })
  expect(await mine.ask('employeeReceiveCustomer', { customerIdList })).toMatchObject({ responseCode: 200 })
  expect(await other.ask('employeeReceiveCustomer', { customerIdList })).toMatchObject({ responseMessage: '该客户已被领取' })
  // The large page matters: on a short one the customer could be absent merely for standing
  // further down.
  expect((await pool({ follow: 2, pageSize: 999 })).list.some((one) => one.id === row!.id)).toBe(false)
  expect(await told(customers.the(row!.id))).toBe(1)
  expect(count('points', { who: mainAgent })).toBe(points)
})

test('a pool of another store gives nobody away', async () => {
  const above = hierarchyOf(employees.the(mainAgent).employeeDept)
  // Looks for an unclaimed customer whose department is not in the main agent's hierarchy; the
  // seed puts a few there.
  const foreign = customers.find((one) => !one.employeeId && !above.includes(departments.the(one.deptId)))!
  expect(await mine.ask('employeeReceiveCustomer', { customerIdList: `[${foreign.id}]` })).toMatchObject({ responseCode: 500 })
})

test('whoever gives a customer away no longer sees him', async () => {
  // He must not be shared, or the transfer would not be the only thing that decides who may see
  // him.
  const customer = customers.find((one) => one.employeeId === mainAgent && one.isShare === shareStates.own)!
  const colleague = employees.find((one) => one.employeeNo === '1008')!
  await mine.ask('transferCustomer', { customerIdList: JSON.stringify([customer.id]), employeeId: colleague.id })
  expect(await told(customer)).toBe(0)
  expect(await mine.ask('getCustomerDetail', { id: customer.id })).toMatchObject({ responseCode: 500 })
  // Having given him away, the agent cannot fetch him back by a second transfer either.
  expect(await mine.ask('transferCustomer', { customerIdList: JSON.stringify([customer.id]), employeeId: mainAgent })).toMatchObject({
    responseCode: 500,
  })
})

/**
 * A form the server accepts as it stands. Tests spread it and replace single fields, so that a
 * refusal has one cause.
 */
const form = {
  name: '陈先生',
  phoneNumber: '13612340001',
  gender: '男',
  intentionPriceMin: '100',
  intentionPriceMax: '150',
  intentionAreaMin: '80',
  intentionAreaMax: '110',
  trade: 2,
  grade: 'A',
  status: 1,
  isMarried: 0,
  hasParkPos: '0',
  intentionCityAreaId: 301,
}

test('a new customer is counted, rewarded and first in the list, and comes back as he was typed', async () => {
  const before = count('customerIn', { from: '2026-05-20', who: mainAgent })
  const points = count('points', { who: mainAgent })
  const { data: id } = await mine.ask<number>('savetransactionCustomer', form)
  // The default page is enough here, as the new customer has to stand at its very top.
  expect((await listed({ follow: 3 })).list[0]!.id).toBe(id)
  expect(count('customerIn', { from: '2026-05-20', who: mainAgent })).toBe(before + 1)
  expect(count('points', { who: mainAgent })).toBe(points + 1)
  const { data } = await mine.ask<CustomerRow>('getCustomerDetail', { id })
  // isMarried goes in as the number 0 and comes back as the text '0'; the district is looked up
  // from area 301.
  expect(data).toMatchObject({ ...form, isMarried: '0', intentionLocation: '锦江区' })
})

// '1..2' and '.' consist only of digits and dots yet are no numbers, so a check of the characters
// alone would let them through.
test.each([
  [{ phoneNumber: '12345' }, '请输入正确的手机号码'],
  [{ phoneNumber: '13800001004' }, '该号码属于公司员工，不能录入为客户'],
  [{ grade: '' }, '请选择客户等级'],
  [{ intentionPriceMax: '1..2' }, '请选择完整价格区间'],
  [{ intentionAreaMin: '.' }, '请选择完整面积区间'],
])('refuses a customer with %o', async (wrong, responseMessage) => {
  expect(await mine.ask('savetransactionCustomer', { ...form, ...wrong })).toMatchObject({ responseCode: 500, responseMessage })
})

// Duplicates are judged per agent: the second entry by 1005 is refused, the first by 1006 is not.
test('the same number is entered once by one agent, but by another as well', async () => {
  await mine.ask('savetransactionCustomer', form)
  expect(await mine.ask('savetransactionCustomer', form)).toMatchObject({ responseMessage: '您已有该号码的客户“陈先生”' })
  expect(await other.ask('savetransactionCustomer', form)).toMatchObject({ responseCode: 200 })
})

test('whoever a customer is shared with notes what he wishes, and nobody else', async () => {
  const { data: id } = await other.ask<number>('savetransactionCustomer', form)
  // A function, so that the same request can be sent before and after the sharing and only the
  // sharing explains the different reply.
  const note = async () => (await mine.ask('updateCustomerDetails', { ...form, id, remark: '要一楼带花园' })).responseCode
  expect(await note()).toBe(500)
  await other.ask('shareCustomer', { customerId: id, sharedEmployeeId: mainAgent })
  expect(noticesTo(mainAgent).at(-1)).toMatch(/将客户陈先生共享给了您。$/)
  expect(await note()).toBe(200)
  // The note is stored, but the customer still belongs to 1006: sharing does not change the
  // keeper.
  expect(customers.the(id)).toMatchObject({
    remark: '要一楼带花园',
    employeeId: employees.find(({ employeeNo }) => employeeNo === '1006')!.id,
  })
})

test('a follow-up is what the card tells of the customer', async () => {
  const { id } = customers.find((one) => one.employeeId === mainAgent && one.status === customerStates.valid)!
  await mine.ask('saveCustomerFollow', { customerId: id, followType: '面谈', content: '周六再来看房' })
  const [first] = (await listed({ follow: 1 })).list
  // Saving the follow-up also sets maintainTime to the server's present moment.
  expect(first).toMatchObject({ id, followInfo: '周六再来看房', maintainTime: '2026-05-20 15:00:00' })
})

test.each([
  ['employeeReceiveCustomer', 2],
  ['distributionCustomer', 1],
] as const)('%s moves nobody when one of the batch is taken', async (operation, follow) => {
  // The pool rows are copies, so the records are fetched by id; only a change to those reaches the
  // store.
  const [free, taken] = (await pool({ follow })).list.map(({ id }) => customers.the(id)) as [CustomerRecord, CustomerRecord]
  // Plays a colleague who claimed him after the list was read. The free customer stands first in
  // the batch, so the whole batch has to be checked before anybody is moved.
  taken.employeeId = employees.find((one) => one.employeeNo === '1008')!.id
  const reply = await mine.ask(operation, { customerIdList: JSON.stringify([free.id, taken.id]), employeeId: taken.employeeId })
  expect(reply.responseMessage).toBe(`${taken.name}：该客户已被领取`)
  expect(free.employeeId).toBe(0)
})

test('a customer gets no status that there is not', async () => {
  const { id } = (await listed({})).list[0]!
  expect((await mine.ask('updateCustomerStatusList', { customerIdList: `[${id}]`, status: 10 })).responseMessage).toBe('请选择状态')
  // The list was asked for status 1, so this shows that the refused request left the record alone.
  expect(customers.the(id).status).toBe(1)
})
