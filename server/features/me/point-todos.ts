import { todoStates } from '../../../src/api/codes/approvals'
import { duty } from '../../common/approvals/duties'
import { todoKinds, todos } from '../../common/approvals/todos'
import { monthOf } from '../../common/figures/figures'
import { count } from '../../core'

/** Once a month, from the first points on. Looking at them is all there is to do. */
duty(
  todoKinds.workPoints,
  ({ id: employeeId }, now) => {
    const { from, to, label } = monthOf(now)
    const about = Number(label.replace('-', ''))
    const seen = todos.find(
      (one) =>
        one.type === todoKinds.workPoints && one.employeeId === employeeId && one.about === about && one.complete === todoStates.done,
    )
    if (seen || !count('points', { from, to, who: employeeId })) return []
    return [{ content: '查看本月工分', pagePath: '/pages/personalCenter/detailsCenter', importance: 'C', timeLimitDate: to, about }]
  },
  () => false,
)
