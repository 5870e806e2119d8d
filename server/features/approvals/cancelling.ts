import { applicationStates } from '../../../src/api/codes/approvals'
import type { Application } from '../../common/approvals/application-kinds'
import { finishTodos, todoKinds } from '../../common/approvals/todos'
import { notify } from '../../common/chat/chat'
import { timeText } from '../../core'

/** What the application is about is gone: its reviewer is rid of it, and the applicant reads why. */
export function cancelApplication(application: Application, why: string, now: Date): void {
  application.status = applicationStates.cancelled
  finishTodos(({ type, about }) => type === todoKinds.review && about === application.id)
  const text = `${why}，您发起的${application.type}已撤销。`
  notify(application.applyEmployeeId, { title: '审批结果', text, open: 'submitAccountList?type=myLunch' }, timeText(now))
}
