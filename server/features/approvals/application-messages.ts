import { applicationStates } from '../../../src/api/codes/approvals'
import { notify } from '../../common/chat/chat'
import { sendText } from '../../common/outside/messages'
import { on, timeText } from '../../core'

on('application.waiting', ({ application: { title }, reviewer, now }) =>
  notify(reviewer.id, { title: '审批提醒', text: `${title}等待您审批。`, open: 'submitAccountList' }, timeText(now)),
)

on('application.decided', ({ application: { type, status, applyEmployeeId, newcomer }, now }) => {
  const text = `您发起的${type}${status === applicationStates.passed ? '已通过' : '未通过'}。`
  if (newcomer) return sendText(newcomer.phoneNumber, `【经纪人】${text}`, timeText(now))
  notify(applyEmployeeId, { title: '审批结果', text, open: 'submitAccountList?type=myLunch' }, timeText(now))
})
