import { deductionKinds } from '../../../../src/api/codes/deals'
import { storeOwners } from '../../../../src/api/codes/type-groups'
import type { Employee } from '../../../common/people/people'
import { answer, newest, page } from '../../../core'
import { recordsOf } from './deduction.view'
import { deductedAmount, deductions, type Account } from './deductions'

const allDepositsOf = ({ id }: Employee) => deductions.where((one) => one.employeeId === id && one.type === deductionKinds.deposit)

/** The deposit that runs. A store owner who has paid none in, or has got his back, owes his donations all the same. */
function depositOf(employee: Employee): Account | undefined {
  const { id: employeeId, type } = employee
  const last = allDepositsOf(employee).at(-1)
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
  /** What went into a deposit that was given back stays to be read. */
  getQualityDetails({ me, data }) {
    const running = depositOf(me)
    const returned = allDepositsOf(me).filter(({ refundTime }) => refundTime)
    return page([...returned, ...(running ? [running] : [])].flatMap(recordsOf).sort(newest('creatTime')), data)
  },
})
