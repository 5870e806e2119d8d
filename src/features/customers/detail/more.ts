import { shareStates } from '@/api/codes/customers'
import { employeeTypes, type EmployeeType } from '@/api/codes/people'
import type { Customer } from '../customer'

export type Action = '修改状态' | '转入公客池' | '转给同事' | '去共享' | '取消共享' | '指定共享' | '单边代理'

interface User {
  employeeId: number | ''
  employeeType?: EmployeeType
}

/** Only free agents share theirs with everybody. Whoever a customer is shared with can't end that. */
function sharingOf({ isShare, sharedEmployeeId, employeeId }: Customer, user: User): Action[] {
  const withOne = Number(sharedEmployeeId) > 0
  if (user.employeeType === employeeTypes.freeAgent)
    return withOne || isShare === shareStates.shared ? ['取消共享'] : ['去共享', '指定共享']
  if (withOne) return employeeId === user.employeeId ? ['取消共享'] : []
  return ['指定共享']
}

/** What can be done with a customer besides the daily work. */
export const actionsFor = (customer: Customer, user: User): Action[] => [
  '修改状态',
  '转入公客池',
  '转给同事',
  ...sharingOf(customer, user),
  '单边代理',
]
