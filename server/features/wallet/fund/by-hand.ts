/*
 * Lets management charge store owners a donation by hand, list such donations and delete them.
 * Each request first builds the check from chargeable, which limits it to employees within the
 * caller's reach. Nothing is written to the deposit itself: its balance is worked out from the
 * donations, so adding one lowers it and hiding one raises it again. The owner is told of both.
 */
import { applicationStates } from '../../../../src/api/codes/approvals'
import { management, storeOwners } from '../../../../src/api/codes/type-groups'
import { donationKinds, donationStates } from '../../../../src/api/codes/wallet'
import { notify } from '../../../common/chat/chat'
import { deptName } from '../../../common/departments/organisation'
import { reaches } from '../../../common/departments/reach'
import { sentAmount } from '../../../common/figures/fen'
import { colleagues, employees, nameOf, type Employee } from '../../../common/people/people'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { freeDepositOf } from '../deductions/franchise-deposit'
import { donate, donations, type Donation } from '../donations'
import { partsOf, withdrawals } from './fund'

/** Tells whose donations the caller may enter and delete. */
function chargeable(call: Call): (employee: Employee) => boolean {
  // This runs when the check is built, so a caller without the right is refused even where there
  // is nothing to filter.
  if (!management.includes(call.me.type)) refuse('没有手动乐捐的权限')
  const cityId = call.number('cityId')
  return (employee) => (!cityId || employee.cityId === cityId) && reaches(call.me, employee.employeeDept)
}

const ownersFor = (call: Call) =>
  colleagues()
    .filter(({ type }) => storeOwners.includes(type))
    .filter(chargeable(call))

function enteredFor(call: Call): Donation[] {
  const mayCharge = chargeable(call)
  // Deleted donations are left out, so deleting one twice is answered as if it did not exist.
  return donations.where(({ kind, hidden, employeeId }) => kind === donationKinds.byHand && !hidden && mayCharge(employees.the(employeeId)))
}

const tellCharged = (employeeId: number, text: string, { moment }: Call) =>
  notify(employeeId, { title: '手动乐捐', text, open: 'wallet' }, moment)

answer({
  shopOwnerList: (call) =>
    ownersFor(call)
      .filter(({ name }) => name.includes(call.text('name')))
      .map(({ id, name, employeeDept }) => ({ id, name, deptName: deptName(employeeDept) })),

  proposeDonateVoluntarily(call) {
    const owner = ownersFor(call).find(({ id }) => id === call.number('employeeId')) ?? refuse('请选择乐捐经纪人')
    // An amount of 0 is refused here too, since 0 is falsy.
    const amount = sentAmount(call.text('amount'), '请输入金额') || refuse('请输入金额')
    const reason = call.text('reason')
    if (reason.length < 2) refuse('理由不能少于2个字')
    const free = freeDepositOf(owner)
    // The whole deposit may be used up: with 50 free, 50 passes and 50.01 is refused.
    if (amount > free) refuse(free ? `${owner.name}的加盟品质金只有${free}元，乐捐不能超过余额` : `${owner.name}没有可扣的加盟品质金`)
    donate({ employeeId: owner.id, kind: donationKinds.byHand, amount, reason }, call.now)
    tellCharged(owner.id, `${call.me.name}为您登记乐捐${amount}元（${reason}），已从加盟品质金中扣除。`, call)
  },

  proposeDonateVoluntarilyList(call) {
    const [first, last, words] = [call.day('startTime'), call.day('endTime') || '9999', call.text('searchName')]
    // Times are compared as text. The end is cut to its day because '2026-05-20 18:00:00' sorts
    // after '2026-05-20' and would be lost from the last day; '9999' stands for no end.
    const found = enteredFor(call)
      .filter(({ employeeId, creatTime }) => creatTime >= first && creatTime.slice(0, 10) <= last && nameOf(employeeId).includes(words))
      .reverse()
      .sort(newest('creatTime'))
    return pageOf(found, call.data, ({ id, employeeId, amount, reason, creatTime, withdrawal }) => ({
      id,
      name: nameOf(employeeId),
      amount,
      reason,
      creatTime,
      withdrawal,
    }))
  },

  delDonateVoluntarily(call) {
    const donation = enteredFor(call).find(({ id }) => id === call.number('id')) ?? refuse('该乐捐不存在')
    if (donation.withdrawal !== donationStates.inFund) refuse('该乐捐已提现，不能删除')
    // A waiting application leaves the donation's own state at inFund, so its parts have to be
    // searched as well.
    const appliedFor = withdrawals(applicationStates.waiting).flatMap(partsOf)
    if (appliedFor.some(({ donationId }) => donationId === donation.id)) refuse('该乐捐正在提现审批中，不能删除')
    // The row stays in the table; donationsFrom and the statistics skip hidden ones.
    donation.hidden = true
    const { employeeId, amount, reason } = donation
    tellCharged(employeeId, `${call.me.name}删除了您的乐捐${amount}元（${reason}），已退回加盟品质金。`, call)
  },
})
