import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { dayText } from '../../core'
import { dueCustomers } from './follow-lists'

/** Not of importance A, which would hold back whoever must deal with his urgent to-dos first: some customer is always due. */
duty(todoKinds.followCustomers, (employee, now) =>
  dueCustomers(employee, now).length
    ? [{ content: '跟进到期的客户', pagePath: '/pages/followPlan/followPlan', importance: 'B', timeLimitDate: dayText(now) }]
    : [],
)
