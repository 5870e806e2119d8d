import { html } from 'hono/html'
import { dayText, newest, outside, outsideButton } from '../../core'
import { skipDay } from '../../core/clock'
import { nameOf, sessions, type Session } from '../people/people'
import { smsCode, textMessages } from './messages'

const end = (state: Session['state'], done: string) => (fields: Record<string, string>) => {
  const session = sessions.get(fields.id)
  if (!session) return '这次登录已经不在了'
  session.state = state
  return `${nameOf(session.employeeId)}：${done}`
}

outside({
  title: '短信',
  show() {
    const sent = textMessages.all().sort(newest('time')).slice(0, 20)
    return sent.length
      ? html`<table>
          ${sent.map(
            ({ phoneNumber, text, time }) =>
              html`<tr>
                <th>${phoneNumber}<br />${time.slice(5, 16)}</th>
                <td>${text}</td>
              </tr>`,
          )}
        </table>`
      : html`<p class="soft">还没有发出短信。验证码总是 ${smsCode}。</p>`
  },
})

outside({
  title: '登录',
  show() {
    const open = sessions
      .where((one) => one.state === 'open')
      .sort(newest('since'))
      .slice(0, 20)
    return open.length
      ? html`<table>
          ${open.map(
            ({ id, employeeId, since }) =>
              html`<tr>
                <td>${nameOf(employeeId)}<br /><small>${since.slice(5, 16)}</small></td>
                <td>${outsideButton('expire', '登录失效', { id })} ${outsideButton('elsewhere', '在别处登录', { id })}</td>
              </tr>`,
          )}
        </table>`
      : html`<p class="soft">现在没有人登录。</p>`
  },
  actions: {
    expire: end('expired', '下一个请求会被告知登录失效'),
    elsewhere: end('elsewhere', '下一个请求会被告知账号在别处登录'),
  },
})

outside({
  title: '时间',
  show: (now) =>
    html`<p>今天是 ${dayText(now)}。提前发生明天会发生的事：到期的房源下架、办公室确认报备与收款……</p>
      ${outsideButton('day', '过一天')}`,
  actions: { day: (_, now) => `${dayText(skipDay(now))} 该发生的事已经发生` },
})
