/*
 * Answers the list requests for customers: those an agent keeps or has shared with him, those in
 * the public pools above him, and a count by grade. The filters of a request become tests on a
 * single record, and a customer is listed when he passes them all. The result is then sorted by
 * the order the request names and sent as a page. `sharedWith` also decides elsewhere who may open
 * a customer, so a change to it affects both the list and the detail.
 */
import { customerOrders, customerStates, customerTrades, poolLists, poolOrders, shareStates } from '../../../src/api/codes/customers'
import { flags } from '../../../src/api/codes/flags'
import { hierarchyOf } from '../../common/departments/organisation'
import { employees, type Employee } from '../../common/people/people'
import { customers, type CustomerRecord } from '../../common/records/customers'
import { answer, newest, own, pageOf, type Call } from '../../core'
import { customerRow, poolRow } from './customer.view'

type Test = (customer: CustomerRecord) => boolean

/**
 * The trade filter may come as one of these words or as the code itself; other texts are read as a
 * number.
 */
const tradeWords = { 求购: customerTrades.buy, 求租: customerTrades.rent } as Record<string, number>

/** Some filters name two sources at once. */
const sources: Record<string, string[]> = { '58安居客': ['58同城', '安居客'] }

/** Shared with him alone, or by its keeper with the whole store. */
export const sharedWith =
  ({ id, employeeDept }: Employee): Test =>
  ({ employeeId, sharedEmployeeId, isShare }) =>
    isShare === shareStates.shared &&
    (sharedEmployeeId ? sharedEmployeeId === id : employeeId !== id && employees.get(employeeId)?.employeeDept === employeeDept)

/** The agent's own customers, or those that colleagues share with him, narrowed by the filter bar. */
function search(call: Call): CustomerRecord[] {
  const { me } = call
  const words = call.text('searchText')
  const source = call.text('source')
  const wanted = own(sources, source) ?? [source]
  // Builds the test for one field, which lets everybody pass while the filter is empty. Values are
  // compared as text, because the request sends text while `status` is a number.
  const same = (name: 'status' | 'usage' | 'grade') => {
    const value = call.text(name)
    return (customer: CustomerRecord) => !value || String(customer[name]) === value
  }
  // The first test picks whose customers are listed. Unless `isBelongTo` equals `flags.no`, they
  // are the agent's own, so a request without it gets those too.
  const tests: Test[] = [
    call.text('isBelongTo') === String(flags.no) ? sharedWith(me) : (one) => one.employeeId === me.id,
    same('status'),
    same('usage'),
    same('grade'),
    (one) => !source || wanted.includes(one.source),
    (one) => !call.text('trade') || one.trade === (own(tradeWords, call.text('trade')) ?? call.number('trade')),
    (one) => !words || one.name.includes(words) || one.phoneNumber.includes(words),
  ]
  return customers.where((one) => tests.every((test) => test(one))).sort(orderOf(call.number('follow')))
}

type Order = (one: CustomerRecord, other: CustomerRecord) => number

/**
 * Swaps the two arguments, which turns newest first into oldest first without a second comparison.
 */
const opposite =
  (order: Order): Order =>
  (one, other) =>
    order(other, one)

const orders: Record<number, Order> = {
  [customerOrders.maintainedFirst]: opposite(newest('maintainTime')),
  [customerOrders.enteredLast]: newest('enterTime'),
  [customerOrders.enteredFirst]: opposite(newest('enterTime')),
}
/**
 * An unknown or missing code puts the customers maintained last at the top.
 */
const orderOf = (code: number): Order => orders[code] ?? newest('maintainTime')

/** The public pools above the agent. */
function searchPools(call: Call): CustomerRecord[] {
  const { id, employeeDept } = call.me
  // `claim` allows the same departments, so the two must stay in step for an agent to be able to
  // take what he sees here.
  const above = new Set(hierarchyOf(employeeDept).map((dept) => dept.id))
  const pool = call.number('deptId')
  const words = call.text('searchText')
  // The agent's own entries include those a colleague has meanwhile taken, for the keeper is not
  // tested there. Claimable are the free customers whom somebody else put in; for any other code
  // the list shows all free ones.
  const wanted: Record<number, Test> = {
    [poolLists.ownEntries]: (one) => one.importEmployeeId === id,
    [poolLists.claimable]: (one) => one.employeeId === 0 && one.importEmployeeId !== id,
  }
  const belongs = wanted[call.number('follow')] ?? ((one) => one.employeeId === 0)
  const order: Order = newest('importDate')
  // A customer entered directly has an `importEmployeeId` of 0 and so stays out until he is first
  // given to a pool. Without a chosen pool, all those above the agent are searched.
  return customers
    .where((one) => one.importEmployeeId > 0 && above.has(one.deptId) && belongs(one) && (!pool || one.deptId === pool))
    .filter((one) => [one.name, one.phoneNumber, one.remark].some((text) => text.includes(words)))
    .sort(call.number('sort') === poolOrders.enteredFirst ? opposite(order) : order)
}

answer({
  getCustomerList: (call) => pageOf(search(call), call.data, customerRow),
  getPublicCustomerDeptList: (call) => pageOf(searchPools(call), call.data, poolRow),

  /** How many valid customers of each grade the agent keeps. */
  getEffectiveCustomer(call) {
    // Starting at 0 makes a grade without customers appear in the answer too.
    const grades: Record<string, number> = { A: 0, B: 0, C: 0, D: 0 }
    for (const one of customers.all()) if (one.employeeId === call.me.id && one.status === customerStates.valid) grades[one.grade]!++
    return grades
  },
})
