/*
 * Reminds field staff who have no target for the current week to fill one in.
 */
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { weekOf } from '../../common/figures/figures'
import { isFieldStaff } from '../../common/people/people'
import { weekTargetOf } from './progress'

duty(todoKinds.weekTarget, (employee, now) => {
  const { from } = weekOf(now)
  if (!isFieldStaff(employee) || weekTargetOf(employee.id, from)) return []
  // Somebody who joins on Wednesday of this week gets that day as his limit, not the Monday before
  // it.
  const timeLimitDate = employee.joinDate > from ? employee.joinDate : from
  return [{ content: '填写本周目标', pagePath: '/pages/index/target/index', importance: 'B', timeLimitDate }]
})
