/*
 * Checks the lists of to-dos through the phone harness: the month filter, the way on from the list
 * and the way back to the tab.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { addressOf } from '@/runtime/navigation/names'
import { todos } from '../../../../server/common/approvals/todos'
import { startPhone } from '../../../../test/phone'

test('a chosen month is kept to by the tabs, by scrolling and on coming back', async () => {
  const phone = await startPhone({ as: '1005' })
  const invoice = todos.find((one) => one.content === '通过代办重新上传发票')!
  // The server's own to-do is changed to a done one that is due today, so it falls within the
  // chosen month and under 已完成.
  Object.assign(invoice, { complete: 2, timeLimitDate: dayjs().format('YYYY-MM-DD') })
  await phone.idle()
  phone.open('todoTotal')
  await phone.tap('选择时间')
  await phone.tap('确定')
  await phone.sees(dayjs().format('YYYY-MM'))
  await phone.idle()
  const before = phone.requests('getAllTodoList').length

  await phone.tap('已完成', 0)
  await phone.tap(invoice.content)
  // A done to-do opens no invoice sheet when tapped, and the list shows no badge.
  expect(phone.text).not.toMatch(/^上传发票$|紧急|一般/m)
  await phone.scrollToEnd()
  phone.open('mine')
  await phone.idle()
  phone.back()
  await phone.idle()
  // Once a month is chosen, the list without a month is not asked for again.
  expect(phone.requests('getAllTodoList')).toHaveLength(before)
  const month = { startTime: dayjs().format('YYYY-MM-01'), endTime: dayjs().endOf('month').format('YYYY-MM-DD') }
  // One request for choosing the month and one for the tab; scrolling and coming back add none.
  expect(phone.requests('calendarTodoList').map(({ data }) => data)).toMatchObject([month, month])
})

test.each([
  ['1005', false],
  ['1004', true],
])('%s may go on from the list of to-dos: %s', async (as, calm) => {
  const phone = await startPhone({ as })
  phone.open('toDo')
  await phone.sees('去处理')
  expect([phone.text.includes('返回首页'), phone.text.includes('紧急')]).toEqual([calm, !calm])
})

test('the back key leads on from the to-dos that came first once the server has none left to name', async () => {
  const phone = await startPhone({ as: '1005' })
  // Without data `areTodosDemanded` is false, so nothing keeps the user here.
  phone.answerWith('getEmployeeTodoListA', null)
  phone.open('todoTotal', { backIndex: true })
  await phone.sees('进行中')
  phone.back()
  await phone.until(() => phone.screen === addressOf('toDoList').address, 'the day begins')
})
