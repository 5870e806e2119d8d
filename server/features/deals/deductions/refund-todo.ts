import { todoStates } from '../../../../src/api/codes/approvals'
import { todoKinds, type Todo } from '../../../common/approvals/todos'
import { addDays, dayText } from '../../../core'
import { limits } from '../../../limits'
import type { Deduction } from '../../wallet/deductions/deductions'

/** The only way to the button that asks for a deposit back. */
export const refundTodo = ({ id, employeeId }: Deduction, now: Date): Omit<Todo, 'id'> => ({
  employeeId,
  type: todoKinds.depositRefund,
  content: '申请退还品质保证金',
  pagePath: `/pages/finance/aeductMoneyDetail?id=${id}&returnOrNot=1`,
  importance: 'B',
  timeLimitDate: dayText(addDays(now, limits.invoiceDays)),
  timeLimit: '00:00',
  complete: todoStates.open,
  about: id,
})
