import { planLists, planStates } from '../../../src/api/codes/customers'
import { customers, followPlans, plansOfCustomer, type FollowPlan } from '../../common/records/customers'
import { answer, newest, on, pageOf, refuse, timeText, toDate, type Call } from '../../core'
import { askedCustomer, mayRead } from './customer-detail'
import { planRow } from './customer.view'

/** A plan is its agent's alone, and only as long as he may look at its customer. */
function isOwn({ employeeId, customerId, hidden }: FollowPlan, { me }: Call): boolean {
  const customer = customers.get(customerId)
  return !hidden && employeeId === me.id && !!customer && mayRead(customer, me)
}

function askedPlan(call: Call): FollowPlan {
  const plan = followPlans.get(call.number('id'))
  if (!plan || plan.hidden) refuse('该跟进计划不存在')
  return isOwn(plan, call) ? plan : refuse('只能查看和操作自己的跟进计划')
}

function readPlan(call: Call) {
  const moment = toDate(call.need('followTime', '请选择计划时间'))
  const followPlan = call.need('followPlan', '请输入计划内容')
  if (Number.isNaN(moment.getTime())) refuse('计划时间格式错误')
  if (followPlan.length > 200) refuse('计划内容不能超过200字')
  return {
    customerId: askedCustomer(call).id,
    followType: call.need('followType', '请输入计划主题'),
    followTime: timeText(moment),
    followPlan,
  }
}

/** The list in which a plan stands. */
function statusOf({ followTime }: FollowPlan, today: string): number {
  const day = followTime.slice(0, 10)
  return day === today ? planLists.today : day > today ? planLists.later : planLists.earlier
}

/** What is still planned with a customer goes with him to his new keeper. */
on('customer.moved', ({ customer, from }) => {
  for (const plan of plansOfCustomer(customer.id))
    if (customer.employeeId && plan.employeeId === from && plan.flag === planStates.toDo) plan.employeeId = customer.employeeId
})

answer({
  /** What is nearest to today comes first. */
  getCustomerFollowPlan(call) {
    const status = call.number('status')
    const found = followPlans.where((one) => statusOf(one, call.today) === status && isOwn(one, call)).sort(newest('followTime'))
    return pageOf(status === planLists.earlier ? found : found.reverse(), call.data, planRow)
  },
  getCustomerFollowPlanById: (call) => planRow(askedPlan(call)),

  saveCustomerFollowPlan(call) {
    const known = call.text('id') ? askedPlan(call) : undefined
    if (known?.flag === planStates.done) refuse('已完成计划，不可编辑')
    const plan = readPlan(call)
    // It may now be another customer's, under whom it has to be found.
    if (known) followPlans.remove(known.id)
    return followPlans.add({ ...plan, id: known?.id, employeeId: call.me.id, flag: planStates.toDo }).id
  },
  updateCustomerFollowPlanFlag(call) {
    askedPlan(call).flag = planStates.done
  },
  deleteCustomerFollowPlan(call) {
    askedPlan(call).hidden = true
  },
})
