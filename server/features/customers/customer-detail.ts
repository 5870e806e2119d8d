/*
 * Answers the requests about single customers and chosen batches: reading and editing them,
 * handing them on, sharing them, noting calls and follow-ups, and paging through their histories.
 * A handler first turns the ids of the request into customers whom the caller may read, keeps
 * himself or finds in a pool. Then it changes the record or leaves that to the shared customer
 * operations, which also write the history. `refuse` ends a request and gives no value back, which
 * is why the checks stand before the first change.
 */
import { shareStates } from '../../../src/api/codes/customers'
import { notify } from '../../common/chat/chat'
import { departments } from '../../common/departments/organisation'
import { employees, peopleBelow, type Employee } from '../../common/people/people'
import {
  customers,
  customerStatuses,
  historyOfCustomer,
  latestFollows,
  plansOfCustomer,
  type CustomerFollow,
  type CustomerForm,
  type CustomerRecord,
} from '../../common/records/customers'
import { isToDo, takeLooksOf } from '../../common/records/viewings'
import { answer, doing, newest, pageOf, refuse, type Call } from '../../core'
import { reportRow } from '../new-houses/new-house.view'
import { reportsOfPhone } from '../new-houses/new-houses'
import { sharedWith } from './customer-lists'
import {
  changeCustomerStatus,
  checkPhone,
  claim,
  distribute,
  enterCustomer,
  followCustomer,
  note,
  returnToPool,
  transfer,
} from './customer-work'
import { customerFollowRow, customerRecordRow, customerRow, planRow, wishes } from './customer.view'

/** Who may look at a customer: his keeper, whoever he is shared with, and the heads above his keeper. */
export function mayRead(customer: CustomerRecord, me: Employee): boolean {
  // Keeper and share are settled from the customer himself; the departments are searched when both
  // fail.
  if (customer.employeeId === me.id || sharedWith(me)(customer)) return true
  const headed = departments.find((dept) => dept.managerId === me.id)
  return !!headed && peopleBelow(headed.id).has(customer.employeeId)
}

/**
 * An unknown id and a customer whom the caller may not read get the same message, so the answer
 * does not tell which of the two it was.
 */
export function readableCustomer({ me }: Call, id: number): CustomerRecord {
  const customer = customers.get(id)
  return customer && mayRead(customer, me) ? customer : refuse('该客户不存在或已不由您维护')
}

export const askedCustomer = (call: Call, name = 'customerId') => readableCustomer(call, call.number(name))

/** Only the keeper gives customers away, shares them or sets the state of several. */
export function ownCustomer(call: Call, id: unknown): CustomerRecord {
  // An id that finds nobody leaves `customer` undefined, and the comparison below then fails just
  // as it does for somebody else's customer.
  const customer = customers.get(id)
  return customer?.employeeId === call.me.id ? customer : refuse('只能操作自己维护的客户')
}

/**
 * The ids become numbers before the Set drops duplicates, so "7" and 7 count once. Without this, a
 * customer named twice would be transferred twice, and the second round would be refused because
 * he already has the new keeper.
 */
function askedIds(call: Call): number[] {
  const ids = new Set(call.listIn('customerIdList').map(Number))
  return ids.size ? [...ids] : refuse('请选择客户')
}

/**
 * The whole list is checked before the caller's loop begins, so one foreign id refuses the batch
 * while nothing has been changed.
 */
const ownCustomers = (call: Call) => askedIds(call).map((id) => ownCustomer(call, id))

/**
 * Tests only that the customers exist. Whether they are still free, and whether this agent may
 * take or give them, is decided in `claim` and `distribute`.
 */
const poolCustomers = (call: Call) => askedIds(call).map((id) => customers.get(id) ?? refuse('该客户不存在'))

/**
 * The employee must exist and still be employed (在职), so customers are neither handed to nor
 * shared with somebody who has left.
 */
function chosenEmployee(call: Call, name = 'employeeId'): Employee {
  const employee = employees.get(call.number(name)) ?? refuse('请选择同事')
  return employee.status === '在职' ? employee : refuse('该同事已离职')
}

/**
 * Each value names the method of `call` that reads the field. The Record type makes the compiler
 * ask for an entry here whenever `CustomerForm` gains a field.
 */
const formFields: Record<keyof CustomerForm, 'text' | 'number'> = {
  name: 'text',
  phoneNumber: 'text',
  gender: 'text',
  intentionPriceMin: 'text',
  intentionPriceMax: 'text',
  intentionAreaMin: 'text',
  intentionAreaMax: 'text',
  trade: 'number',
  grade: 'text',
  status: 'number',
  permanentResidence: 'text',
  age: 'text',
  houseOwnNumber: 'text',
  payIntention: 'text',
  usage: 'text',
  source: 'text',
  intentionCityAreaId: 'number',
  intention: 'text',
  intentionIsNearSchool: 'text',
  decorationSituation: 'text',
  customerBedRoomNu: 'text',
  hasParkPos: 'text',
  isMarried: 'text',
  remark: 'text',
  hasElevator: 'text',
  intentionBlock: 'text',
}

/**
 * The fields are asked for in this order. Both ends of a range carry the same message, since the
 * user has to give the pair.
 */
const required: Partial<Record<keyof CustomerForm, string>> = {
  name: '请填写客户姓名',
  phoneNumber: '请输入手机号',
  intentionPriceMin: '请选择完整价格区间',
  intentionPriceMax: '请选择完整价格区间',
  intentionAreaMin: '请选择完整面积区间',
  intentionAreaMax: '请选择完整面积区间',
  grade: '请选择客户等级',
  status: '请选择状态',
}

const rangeEnds = ['intentionPriceMin', 'intentionPriceMax', 'intentionAreaMin', 'intentionAreaMax'] as const

function readForm(call: Call): CustomerForm {
  for (const [name, message] of Object.entries(required)) call.need(name, message)
  // Takes plain decimals such as 80, 80.5 or .5 and refuses signs, units and forms like 1e3.
  for (const end of rangeEnds) if (!/^(\d+\.?\d*|\.\d+)$/.test(call.text(end))) refuse(required[end]!)
  // Takes over the fields of `formFields` and nothing else from the request. This matters because
  // the result is assigned straight onto the stored customer, whose keeper or department must not
  // change that way.
  return Object.fromEntries(Object.entries(formFields).map(([name, kind]) => [name, call[kind](name) || ''])) as unknown as CustomerForm
}

answer({
  getCustomerDetail: (call) => customerRow(askedCustomer(call, 'id')),
  selectByCustomerId: (call) => wishes(askedCustomer(call)),

  savetransactionCustomer: (call) => enterCustomer(readForm(call), call.me, call.now).id,
  /** Whoever looks after him, too, notes what he wishes. */
  updateCustomerDetails(call) {
    const customer = askedCustomer(call, 'id')
    const form = readForm(call)
    // The number is checked against the customers of his keeper, not of the caller, who may be a
    // colleague he is shared with. His own id is left out of that search.
    if (form.phoneNumber !== customer.phoneNumber) checkPhone(form.phoneNumber, customer.employeeId, customer.id)
    // This must come before the assignment below. Afterwards both states would be equal and the
    // history would miss the change.
    if (form.status !== customer.status) changeCustomerStatus(customer, form.status, doing(call))
    Object.assign(customer, form)
  },

  updateCustomerStatusList(call) {
    const status = call.oneOf('status', customerStatuses, '请选择状态')
    for (const customer of ownCustomers(call)) changeCustomerStatus(customer, status, doing(call))
  },
  employeeReceiveCustomer: (call) => claim(poolCustomers(call), call.me, call.now),
  distributionCustomer: (call) => distribute(poolCustomers(call), chosenEmployee(call), doing(call)),
  transferCustomer(call) {
    // The caller keeps all these customers, so choosing himself is refused at the first one,
    // before any has moved.
    for (const customer of ownCustomers(call)) transfer(customer, chosenEmployee(call), doing(call))
  },
  returnPublicSea(call) {
    const pool = departments.get(call.number('deptId')) ?? refuse('请选择公客池')
    const given = ownCustomers(call)
    // A loop of its own, run before the first customer is returned: one open viewing of the caller
    // refuses the whole batch, and no part of it has reached the pool by then.
    for (const { id, name } of given)
      if (takeLooksOf(id).some((look) => isToDo(look) && look.employeeId === call.me.id))
        refuse(`${name}还有待进行的带看，请先完成或取消带看`)
    for (const customer of given) returnToPool(customer, pool.id, doing(call))
  },

  /** Ending a share ends one with a single colleague too. */
  updateIsShare(call) {
    const customer = ownCustomer(call, call.text('customerId'))
    customer.isShare = call.number('isShare') === shareStates.shared ? shareStates.shared : shareStates.own
    // While the customer is shared, 0 stands for the whole store, as `sharedWith` reads it.
    // Starting a share with the store therefore clears a single colleague as well.
    customer.sharedEmployeeId = 0
    note(customer, 'share', doing(call), customer.isShare ? '共享了客户' : '取消了客户共享')
  },
  shareCustomer(call) {
    const customer = ownCustomer(call, call.text('customerId'))
    const colleague = chosenEmployee(call, 'sharedEmployeeId')
    if (colleague.id === customer.employeeId) refuse('不能共享给自己')
    // There is room for one colleague. Sharing again replaces the earlier one, or narrows a share
    // with the store to this colleague.
    customer.isShare = shareStates.shared
    customer.sharedEmployeeId = colleague.id
    note(customer, 'share', doing(call), `将客户共享给${colleague.name}`)
    const text = `${call.me.name}将客户${customer.name}共享给了您。`
    notify(colleague.id, { title: '客户共享', text, open: `customerDtail?customerId=${customer.id}&share=1` }, call.moment)
  },

  /** A phone call renews the time of maintenance. It is booked to the keeper, whoever called. */
  saveRecord(call) {
    const customer = askedCustomer(call)
    note(customer, 'call', { by: customer.employeeId, now: call.now }, call.need('record'))
    customer.maintainTime = call.moment
  },
  saveCustomerFollow(call) {
    const kind = call.need('followType', '请选择跟进方式') as CustomerFollow['followType']
    followCustomer(askedCustomer(call), kind, call.need('content', '请填写跟进内容'), doing(call))
  },

  getCustomerFollowByCustomerId: (call) => pageOf(latestFollows(askedCustomer(call).id), call.data, customerFollowRow),
  getCustomerFollowPlanByCustomerId: (call) =>
    pageOf(
      plansOfCustomer(askedCustomer(call).id)
        .filter((one) => !one.hidden)
        .sort(newest('followTime')),
      call.data,
      planRow,
    ),
  // `toSorted` leaves the array of `historyOfCustomer` in its own order. The plans and reports can
  // be sorted in place, because `filter` has already made a new array.
  getCustomerDistributeRecord: (call) =>
    pageOf(historyOfCustomer(askedCustomer(call).id).toSorted(newest('distributeTime')), call.data, customerRecordRow),
  // Reports are tied to the customer by his phone number, so editing the number changes which ones
  // appear here.
  getReportByCustomerId: (call) =>
    pageOf(
      reportsOfPhone(askedCustomer(call).phoneNumber)
        .filter((one) => !one.hidden)
        .sort(newest('submitTime')),
      call.data,
      reportRow,
    ),
})
