import { hierarchyOf } from '../../common/departments/organisation'
import { employees, type Employee } from '../../common/people/people'
import { customers, type CustomerRecord } from '../../common/records/customers'
import { answer, newest, own, pageOf, type Call } from '../../core'
import { customerRow, poolRow } from './customer.view'

type Test = (customer: CustomerRecord) => boolean

const tradeWords = { 求购: 2, 求租: 1 } as Record<string, number>

/** Some filters name two sources at once. */
const sources: Record<string, string[]> = { '58安居客': ['58同城', '安居客'] }

/** Shared with him alone, or by its keeper with the whole store. */
export const sharedWith =
  ({ id, employeeDept }: Employee): Test =>
  ({ employeeId, sharedEmployeeId, isShare }) =>
    isShare === 1 &&
    (sharedEmployeeId ? sharedEmployeeId === id : employeeId !== id && employees.get(employeeId)?.employeeDept === employeeDept)

/** The agent's own customers, or those that colleagues share with him, narrowed by the filter bar. */
function search(call: Call): CustomerRecord[] {
  const { me } = call
  const words = call.text('searchText')
  const source = call.text('source')
  const wanted = own(sources, source) ?? [source]
  const same = (name: 'status' | 'usage' | 'grade') => {
    const value = call.text(name)
    return (customer: CustomerRecord) => !value || String(customer[name]) === value
  }
  const tests: Test[] = [
    call.text('isBelongTo') === '0' ? sharedWith(me) : (one) => one.employeeId === me.id,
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

const opposite =
  (order: Order): Order =>
  (one, other) =>
    order(other, one)

/** 1 and 2 by maintenance, 3 and 4 by entry; the even ones begin with the oldest. */
function orderOf(code: number): Order {
  const order: Order = code > 2 ? newest('enterTime') : newest('maintainTime')
  return code === 2 || code === 4 ? opposite(order) : order
}

/**
 * The public pools above the agent: `follow` 1 those he put there, 2 those he can claim, else everybody who lies there.
 */
function searchPools(call: Call): CustomerRecord[] {
  const { id, employeeDept } = call.me
  const above = new Set(hierarchyOf(employeeDept).map((dept) => dept.id))
  const pool = call.number('deptId')
  const words = call.text('searchText')
  const wanted: Record<number, Test> = {
    1: (one) => one.importEmployeeId === id,
    2: (one) => one.employeeId === 0 && one.importEmployeeId !== id,
  }
  const belongs = wanted[call.number('follow')] ?? ((one) => one.employeeId === 0)
  const order: Order = newest('importDate')
  return customers
    .where((one) => one.importEmployeeId > 0 && above.has(one.deptId) && belongs(one) && (!pool || one.deptId === pool))
    .filter((one) => [one.name, one.phoneNumber, one.remark].some((text) => text.includes(words)))
    .sort(call.number('sort') === 2 ? opposite(order) : order)
}

answer({
  getCustomerList: (call) => pageOf(search(call), call.data, customerRow),
  getPublicCustomerDeptList: (call) => pageOf(searchPools(call), call.data, poolRow),

  /** How many valid customers of each grade the agent keeps. */
  getEffectiveCustomer(call) {
    const grades: Record<string, number> = { A: 0, B: 0, C: 0, D: 0 }
    for (const one of customers.all()) if (one.employeeId === call.me.id && one.status === 1) grades[one.grade]!++
    return grades
  },
})
