/*
 * Tells people what happens to applications. The handlers are registered when the module loads: a
 * reviewer hears that something waits for him, the applicant that his reviewer changed or that a
 * decision was made. Messages to the applicant go through tellApplicant, which picks the channel.
 */
import { applicationStates, stepStates } from '../../../src/api/codes/approvals'
import type { Application } from '../../common/approvals/application-kinds'
import { notify } from '../../common/chat/chat'
import { sendText } from '../../common/outside/messages'
import { nameOf } from '../../common/people/people'
import { on, timeText } from '../../core'

on('application.waiting', ({ application: { title }, reviewer, now }) =>
  notify(reviewer.id, { title: '审批提醒', text: `${title}等待您审批。`, open: 'submitAccountList' }, timeText(now)),
)

/** Who applies to join has no account yet: he gets a text message. */
function tellApplicant({ applyEmployeeId, newcomer }: Application, title: string, text: string, now: Date): void {
  if (newcomer) sendText(newcomer.phoneNumber, `【经纪人】${text}`, timeText(now))
  else notify(applyEmployeeId, { title, text, open: 'submitAccountList?type=myLunch' }, timeText(now))
}

on('application.handedOver', ({ application, reviewer, now }) =>
  tellApplicant(application, '审批提醒', `您发起的${application.type}改由${nameOf(reviewer)}审批。`, now),
)

/** Why a reviewer refused, where he wrote more than the refusal itself. */
function reasonOf({ steps }: Application): string {
  // The empty object lets the destructuring work where no step was refused; the reason is then
  // left out.
  const { approveOpinion } = steps.find(({ approveStatus }) => approveStatus === stepStates.refused) ?? {}
  // The bare '拒绝' repeats the outcome and gives no text, whereas '资料不全' gives '原因：资料不全'.
  return approveOpinion && approveOpinion !== '拒绝' ? `原因：${approveOpinion}` : ''
}

on('application.decided', ({ application, now }) => {
  const { type, status } = application
  // Whatever is not passed reads as refused here. A refused 休假 with the opinion '人手不足' becomes
  // '您发起的休假未通过。原因：人手不足'.
  const outcome = status === applicationStates.passed ? '已通过。' : `未通过。${reasonOf(application)}`
  tellApplicant(application, '审批结果', `您发起的${type}${outcome}`, now)
})
