import { shareStates } from '@/api/codes/customers'
import type { Customer } from '../customer'

export type Action = '修改状态' | '转入公客池' | '转给同事' | '去共享' | '取消共享' | '指定共享' | '单边代理'

/** What can be done with a customer besides the daily work. Only free agents share theirs with everybody. */
export function actionsFor({ isShare, sharedEmployeeId }: Customer, isFreeAgent: boolean): Action[] {
  const isShared = Number(sharedEmployeeId) > 0 || (isFreeAgent && isShare === shareStates.shared)
  const sharing: Action[] = isShared ? ['取消共享'] : isFreeAgent ? ['去共享', '指定共享'] : ['指定共享']
  return ['修改状态', '转入公客池', '转给同事', ...sharing, '单边代理']
}
