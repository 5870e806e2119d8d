/*
 * Carries out the changes to customers: entering, claiming, distributing, transferring, returning
 * to a pool, changing the state and following up. A keeper of 0 means that the customer lies in a
 * pool. Claim, distribution and transfer share one step that sets the new keeper, while each
 * writes its own line of history. Entering, moving and following also emit an event for other
 * features. `claim` and `distribute` check the rights to a batch themselves; for the other changes
 * the caller must have checked that the agent may touch the customer.
 */
import { customerRecordKinds, shareStates, type CustomerState } from '../../../src/api/codes/customers'
import { agencies } from '../../../src/api/codes/listings'
import { notify } from '../../common/chat/chat'
import { hierarchyOf } from '../../common/departments/organisation'
import { employees, nameOf, type Employee } from '../../common/people/people'
import {
  customerFollows,
  customerRecords,
  customers,
  type CustomerFollow,
  type CustomerForm,
  type CustomerRecord,
} from '../../common/records/customers'
import { emit, refuse, timeText, type Doing } from '../../core'

/**
 * Adds these names to the core's list of events, so the compiler checks what is emitted under
 * them. It has no effect at run time.
 */
declare module '../../core/events' {
  interface Events {
    'customer.entered': Doing & { customer: CustomerRecord }
    /** He has another keeper; 0 is the public pool. */
    'customer.moved': Doing & { customer: CustomerRecord; from: number }
    'customer.followed': Doing & { follow: CustomerFollow }
  }
}

/**
 * The `status` of a history line is the kind of event, not the state of the customer. `by` is
 * whoever the line is booked to.
 */
export function note(customer: CustomerRecord, kind: keyof typeof customerRecordKinds, { by, now }: Doing, record: string): void {
  customerRecords.add({ customerId: customer.id, employeeId: by, record, status: customerRecordKinds[kind], distributeTime: timeText(now) })
}

/** Refuses a number that belongs to a colleague or to a customer whom the agent has already. */
export function checkPhone(phoneNumber: string, keeper: number, except = 0): void {
  // Eleven digits, beginning with 1 and then 3 to 9.
  if (!/^1[3-9]\d{9}$/.test(phoneNumber)) refuse('请输入正确的手机号码')
  if (employees.find((one) => one.phoneNumber === phoneNumber && one.status === '在职')) refuse('该号码属于公司员工，不能录入为客户')
  // Looks among the customers of this keeper only, so two agents may each have the same number. An
  // edit passes the customer's own id as `except`, or he would be found as his own duplicate.
  const known = customers.find((one) => one.phoneNumber === phoneNumber && one.employeeId === keeper && one.id !== except)
  if (known) refuse(`您已有该号码的客户“${known.name}”`)
}

/**
 * The phone is checked before anything is stored. The event comes last, when the customer has his
 * id and his first line of history. An `importEmployeeId` of 0 marks him as never having been in a
 * pool.
 */
export function enterCustomer(form: CustomerForm, keeper: Employee, now: Date): CustomerRecord {
  checkPhone(form.phoneNumber, keeper.id)
  const moment = timeText(now)
  const customer = customers.add({
    ...form,
    cityId: keeper.cityId,
    employeeId: keeper.id,
    deptId: keeper.employeeDept,
    importEmployeeId: 0,
    importDate: '',
    isShare: shareStates.own,
    sharedEmployeeId: 0,
    unilateralFlag: agencies.open,
    enterTime: moment,
    maintainTime: moment,
  })
  const doing = { by: keeper.id, now }
  note(customer, 'entry', doing, `${keeper.name}录入了客户`)
  emit('customer.entered', { ...doing, customer })
  return customer
}

/** Gives a customer to somebody else. Whoever had him no longer sees him. */
function move(customer: CustomerRecord, keeper: Employee, doing: Doing): void {
  // Must be read before the next line overwrites it, because listeners are told who had the
  // customer before.
  const from = customer.employeeId
  customer.employeeId = keeper.id
  customer.maintainTime = timeText(doing.now)
  // A share was granted by the former keeper, so it ends with him.
  customer.isShare = shareStates.own
  customer.sharedEmployeeId = 0
  emit('customer.moved', { ...doing, customer, from })
  // Whoever claims a customer for himself needs no notice. The event above has gone out all the
  // same.
  if (keeper.id === doing.by) return
  const text = `${nameOf(doing.by)}将客户${customer.name}转给了您，请及时跟进。`
  notify(keeper.id, { title: '客户维护', text, open: `customerDtail?customerId=${customer.id}&share=0` }, timeText(doing.now))
}

/** Customers leave a pool all together or not at all. Of several, the one who stands in the way is named. */
function checkAllFree(batch: CustomerRecord[], obstacleOf: (customer: CustomerRecord) => string | false): void {
  // Runs through the whole batch before `claim` or `distribute` moves the first customer. Somebody
  // who already has a keeper is stopped before `obstacleOf` is asked, and that function returns
  // false when nothing stands in the way.
  for (const customer of batch) {
    const obstacle = customer.employeeId ? '该客户已被领取' : obstacleOf(customer)
    if (obstacle) refuse(batch.length > 1 ? `${customer.name}：${obstacle}` : obstacle)
  }
}

/** An agent takes customers out of pools that are his own or lie above him. */
export function claim(batch: CustomerRecord[], agent: Employee, now: Date): void {
  const pools = hierarchyOf(agent.employeeDept).map((dept) => dept.id)
  // The expression gives the message when the pool is not among the agent's departments, and false
  // otherwise.
  checkAllFree(batch, ({ deptId }) => !pools.includes(deptId) && '您不能领取该公客池的客户')
  for (const customer of batch) {
    move(customer, agent, { by: agent.id, now })
    note(customer, 'claim', { by: agent.id, now }, `${agent.name}从公客池领取了客户`)
  }
}

/** Whoever put customers into a pool gives them to a colleague. */
export function distribute(batch: CustomerRecord[], keeper: Employee, doing: Doing): void {
  // `importEmployeeId` is whoever last put the customer into a pool, so an agent may distribute
  // what he returned himself.
  checkAllFree(batch, ({ importEmployeeId }) => importEmployeeId !== doing.by && '只能分配自己录入的客户')
  for (const customer of batch) {
    move(customer, keeper, doing)
    note(customer, 'distribution', doing, `${nameOf(doing.by)}将客户分配给${keeper.name}`)
  }
}

export function transfer(customer: CustomerRecord, keeper: Employee, doing: Doing): void {
  // Stops before `move`, which would otherwise end a share and announce a new keeper although
  // nothing had changed hands.
  if (customer.employeeId === keeper.id) refuse('该客户已由他维护')
  move(customer, keeper, doing)
  note(customer, 'transfer', doing, `${nameOf(doing.by)}将客户转给${keeper.name}`)
}

/**
 * Does without `move`, since there is no new keeper to notify, and leaves `maintainTime` as it
 * was. With `importEmployeeId` set to the person returning him, the customer appears among that
 * agent's own entries and can be distributed by him.
 */
export function returnToPool(customer: CustomerRecord, deptId: number, doing: Doing): void {
  const from = customer.employeeId
  const given = {
    employeeId: 0,
    deptId,
    importEmployeeId: doing.by,
    importDate: timeText(doing.now),
    isShare: shareStates.own,
    sharedEmployeeId: 0,
  } as const
  Object.assign(customer, given)
  note(customer, 'returned', doing, `${nameOf(doing.by)}将客户转入公客池`)
  // By now the customer's keeper is 0, so `from` is what still tells listeners who gave him up.
  emit('customer.moved', { ...doing, customer, from })
}

/**
 * Writes a line of history even if the state stays the same; a caller who does not want that
 * compares first, as the edit form does.
 */
export function changeCustomerStatus(customer: CustomerRecord, status: CustomerState, doing: Doing): void {
  customer.status = status
  note(customer, 'status', doing, `${nameOf(doing.by)}修改了客户状态`)
}

/**
 * The follow-up and the customer's `maintainTime` get the same moment, which moves him up in lists
 * sorted by maintenance. The event carries the stored follow-up.
 */
export function followCustomer(customer: CustomerRecord, followType: CustomerFollow['followType'], content: string, doing: Doing): void {
  const followTime = timeText(doing.now)
  const follow = customerFollows.add({ customerId: customer.id, employeeId: doing.by, followType, content, followTime })
  customer.maintainTime = followTime
  emit('customer.followed', { ...doing, follow })
}
