/*
 * Registers three sections of the practice page: text messages sent, open logins and the passing
 * of time. `show` draws a section, and its buttons name an entry in `actions`, which changes the
 * records and returns the sentence to display. Ended sessions keep their row and only change
 * `state`, which takes them off the list.
 */
import { html } from 'hono/html'
import { dayText, groupBy, newest, outside, outsideButton } from '../../core'
import { skipDay } from '../../core/clock'
import { nameOf, sessions, type Session } from '../people/people'
import { smsCode, textMessages } from './messages'
import { newestRows } from './rows'

const openSessions = () => sessions.where((one) => one.state === 'open').sort(newest('since'))

/** On whatever phones he is logged in. */
const end = (state: Session['state'], done: string) => (fields: Record<string, string>) => {
  // Form fields arrive as text, so the id is made a number before the strict comparison. On a page
  // that is out of date the list may be empty, and then nothing changes.
  const his = openSessions().filter(({ employeeId }) => employeeId === Number(fields.id))
  for (const session of his) session.state = state
  return his.length ? `${nameOf(fields.id)}：${done}` : '他已经不在登录状态'
}

outside({
  title: '短信',
  place: 'codes',
  show() {
    // At most 20 messages: `newestRows` shows six and folds away up to 14.
    const sent = textMessages.all().sort(newest('time')).slice(0, 20)
    return sent.length
      ? newestRows(
          sent.map(
            ({ phoneNumber, text, time }) =>
              html`<tr>
                <th>${phoneNumber}<br />${time.slice(5, 16)}</th>
                <td>${text}</td>
              </tr>`,
          ),
        )
      : html`<p class="soft">还没有发出短信。验证码总是 ${smsCode}。</p>`
  },
})

outside({
  title: '登录',
  place: 'logins',
  show() {
    // Sessions come newest first, so the first of a group is the latest login, the one whose time
    // is shown.
    const people = [...groupBy(openSessions(), ({ employeeId }) => employeeId)]
    return people.length
      ? html`<table>
          ${people.map(
            ([id, [last]]) =>
              html`<tr>
                <td>${nameOf(id)}<br /><small>${last!.since.slice(5, 16)}</small></td>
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
