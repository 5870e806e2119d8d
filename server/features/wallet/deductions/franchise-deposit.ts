import { deductionKinds } from '../../../../src/api/codes/deals'
import { storeOwners } from '../../../../src/api/codes/type-groups'
import type { Employee } from '../../../common/people/people'
import { answer, page } from '../../../core'
import { recordsOf } from './deduction.view'
import { deductedAmount, deductions, type Account } from './deductions'

/** The deposit that runs. A store owner who has paid none in, or has got his back, owes his donations all the same. */
function depositOf({ id: employeeId, type }: Employee): Account | undefined {
  const last = deductions.where((one) => one.employeeId === employeeId && one.type === deductionKinds.deposit).at(-1)
  if (last && !last.refundTime) return last
  return storeOwners.includes(type) ? { id: 0, type: deductionKinds.deposit, employeeId, startTime: last?.refundTime ?? '' } : undefined
}

/** What can still be taken from it: once its owner has asked for it, that is nothing. */
export function freeDepositOf(employee: Employee): number {
  const deposit = depositOf(employee)
  return deposit && !deposit.refundAsked ? Math.max(0, deductedAmount(deposit)) : 0
}

answer({
  getDepositJoining({ me }) {
    const deposit = depositOf(me)
    return deposit ? deductedAmount(deposit) : 0
  },
  getQualityDetails({ me, data }) {
    const deposit = depositOf(me)
    return page(deposit ? recordsOf(deposit) : [], data)
  },
})
