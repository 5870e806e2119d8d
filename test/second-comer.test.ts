/*
 * Puts two people on the same record: the phone opens a screen, the test then changes the server's
 * records in memory, and the next tap acts on what the screen still shows. Each road waits for the
 * refusal and then for a sign that the screen has caught up. The change has to come after the
 * screen is loaded, or nothing on it would be out of date. The last test turns this round: a
 * customer arrives from a colleague and has to appear in a list that was opened before.
 */
import { test } from 'vitest'
import { stepStates } from '@/api/codes/approvals'
import { customerStates, planStates } from '@/api/codes/customers'
import { keyStates } from '@/api/codes/keys'
import { vrTaskStates } from '@/api/codes/viewings'
import { decide, waitingApplications } from '../server/common/approvals/applications'
import { employees } from '../server/common/people/people'
import { customers, followPlans } from '../server/common/records/customers'
import { houseKeys, vrTasks } from '../server/common/records/keys'
import { mainAgent } from '../server/common/seeding/accounts'
import { transfer } from '../server/features/customers/customer-work'
import { startPhone, type Phone } from './phone'

/**
 * Has to be an employee who exists and who looks after a valid customer, as he is looked up below
 * both as a person and as an owner.
 */
const colleague = 2005

/** What is open, what a colleague does to it meanwhile, what is tapped then, the refusal, and what the screen shows after it. */
const roads: Record<string, (phone: Phone) => Promise<void>> = {
  async 'a key that is already out'(phone) {
    const key = houseKeys.find((one) => one.employeeUuid === mainAgent && one.status === keyStates.inStore)!
    phone.open('keyDtail', { id: key.id, mold: key.mold })
    await phone.tap('借出')
    // The sheet for lending is open by now, so its save meets a key that is already lent to 2005.
    Object.assign(key, { status: keyStates.lent, lenderUuid: colleague })
    await phone.tap('借出人:')
    await phone.tapOn('.found')
    await phone.tap('保存')
    await phone.sees('该钥匙已借出')
    await phone.until(() => phone.shows('.key-detail .tag.gold') && !phone.shows('.handover-sheet'), 'it is shown as lent')
  },
  async 'a shooting that another photographer has taken'(phone) {
    phone.open('vrTaskList')
    const first = () => document.querySelector('.vr-task')?.textContent
    await phone.until(() => Boolean(first()), 'the pool is there')
    const before = first()
    // Takes every free task, not just one, so whichever stands first in the pool is gone when it
    // is tapped.
    for (const task of vrTasks.all()) if (!task.employeeId) Object.assign(task, { status: vrTaskStates.taken, employeeId: colleague })
    await phone.tap('我拍', 0)
    await phone.sees('该任务已被领取')
    // An empty pool passes too: the first row is then undefined, which differs from the text kept
    // before.
    await phone.until(() => first() !== before, 'it has left the pool')
  },
  async 'a customer whom somebody else has claimed'(phone) {
    phone.open('maleGuest')
    const first = () => document.querySelector('.row-card')?.textContent
    await phone.until(() => Boolean(first()), 'the pool is there')
    const before = first()
    // Fills in only a missing owner: a customer without one gets 2005, one who has an owner keeps
    // him.
    for (const customer of customers.all()) customer.employeeId ||= colleague
    await phone.tap('领取', 0)
    await phone.sees('该客户已被领取')
    await phone.until(() => first() !== before, 'he has left the pool')
  },
  async 'a customer who was handed over while a note was written'(phone) {
    const customer = customers.find((one) => one.employeeId === mainAgent && one.status === customerStates.valid)!
    phone.open('customerDtail', { customerId: customer.id })
    await phone.tap('写跟进')
    await phone.tap('电话')
    await phone.tap('无人接听')
    customer.employeeId = colleague
    const refusal = '该客户不存在或已不由您维护'
    await phone.tap('提交')
    await phone.sees(refusal)
    phone.back()
    // Leaving the unsent note has to be confirmed. The customer's screen behind it must then
    // refuse as well, and no longer show his phone number.
    await phone.tap('离开')
    await phone.sees(refusal)
    await phone.misses(customer.phoneNumber)
  },
  async 'a customer who was handed over while the plan for him lay open'(phone) {
    const plan = followPlans.find((one) => one.employeeId === mainAgent && one.flag === planStates.toDo && !one.hidden)!
    phone.open('planDetails', { id: plan.id })
    // Waits for the plan's own text, so that the handover can't overtake the loading of the
    // screen.
    await phone.sees(plan.followPlan)
    transfer(customers.the(plan.customerId), employees.the(colleague), { by: mainAgent, now: new Date() })
    await phone.tap('确认已执行')
    await phone.sees('只能查看和操作自己的跟进计划')
    await phone.until(() => !phone.shows('.dial'), 'he can’t be called any more')
  },
  async 'a claim that its reviewer has refused'(phone) {
    const claim = waitingApplications('报销').find((one) => one.applyEmployeeId === mainAgent)!
    phone.open('submitAccount', { id: claim.id })
    await phone.sees('待审批')
    // The opinion given here is the text that the screen must show after the failed withdrawal.
    decide(claim, { approveStatus: stepStates.refused, approveOpinion: '发票不对', attachment: [] }, new Date())
    await phone.tap('撤销申请')
    await phone.tap('确定')
    await phone.sees('该申请已结束，不能撤销')
    await phone.sees('发票不对')
  },
}

test.each(Object.entries(roads))('%s: who comes second is refused, and sees how things stand', async (_, road) => {
  await road(await startPhone({ as: '1005' }))
})

test('a customer whom a colleague hands over stands in the list as soon as he is counted', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('customers')
  await phone.sees('有效客源')
  phone.open('toDoList')
  await phone.sees('查看统计')
  const customer = customers.find((one) => one.employeeId === colleague && one.status === customerStates.valid)!
  Object.assign(customer, { employeeId: mainAgent, maintainTime: '2026-05-20 10:01:00' })
  // The second opening must ask afresh: an answer kept from the first would lack this customer.
  phone.open('customers')
  await phone.sees(customer.name)
})
