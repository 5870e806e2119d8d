import { on, timeText } from '../../core'
import { notify } from '../chat/chat'

on('application.waiting', ({ application: { title }, reviewer, now }) =>
  notify(reviewer.id, { title: '审批提醒', text: `${title}等待您审批。`, open: 'submitAccountList' }, timeText(now)),
)

on('application.decided', ({ application: { type, status, applyEmployeeId }, now }) => {
  const text = `您发起的${type}${status === 2 ? '已通过' : '未通过'}。`
  notify(applyEmployeeId, { title: '审批结果', text, open: 'submitAccountList?type=myLunch' }, timeText(now))
})
