/*
 * Follows the reminders through the running app, where each one has to wait until the last is
 * dealt with, and checks the rules for a due punch and for the create menu on their own.
 */
import { expect, test } from 'vitest'
import { addressOf } from '@/runtime/navigation/names'
import { relaunch, topScreen } from '@/runtime/navigation/stack'
import { startPhone } from '../../../../test/phone'
import { creatable } from './create-menu'
import { duePunch } from './reminders'

test('to-dos that can’t wait, meetings to answer and the punch come one after another', async () => {
  const phone = await startPhone({ as: '1001' })
  const time = { isLocation: 0, isInOn: true, isInOff: false, onNum: 0, offNum: 0 }
  // Time to clock in and no punch so far, so the punch is due throughout the test and its absence
  // shows that it is waiting.
  phone.answer('getEmployeeWorkTime', async () => Response.json({ responseCode: 200, responseMessage: '', data: time }))
  const isOn = (name: string) => phone.until(() => phone.screen === addressOf(name).address, `${name} is open`)
  await isOn('todoTotal')
  // The demanded to-dos stopped the round, so the meetings have not been asked for yet.
  expect(phone.requests('getRemindLog')).toHaveLength(0)

  // How that screen brings the user back.
  relaunch('toDoList', { isEntryList: true })
  await isOn('fullScreen')
  // The meetings hold the punch back until their screen is left.
  await phone.misses('上班打卡')
  phone.back()
  await phone.sees('是否进行上班打卡？')
  await phone.tap('稍后')
  await isOn('toDoList')
  // Coming back to the tab has not asked for the to-dos a second time.
  expect(phone.requests('getEmployeeTodoListA')).toHaveLength(1)
})

// When both punches are due, as in the fifth row, clocking out wins. A punch already made is not
// asked for again.
test.each([
  [null, undefined],
  [{ isLocation: 1, isInOn: true }, undefined],
  [{ isInOn: true, onNum: 0 }, '上班'],
  [{ isInOn: true, onNum: 1, isInOff: false, offNum: 0 }, undefined],
  [{ isInOn: true, onNum: 0, isInOff: true, offNum: 0 }, '下班'],
  [{ isInOff: true, onNum: 0, offNum: 1 }, undefined],
])('the punch that is due: %o', (time, due) => {
  expect(duePunch(time)).toBe(due)
})

test('what can be created depends on the roles', async () => {
  const phone = await startPhone({ as: '1002' })
  await phone.tap('新建')
  expect(phone.text).not.toContain('经营会')
  await phone.tap('培训会')
  // Three entries are open to role 12, so it is listed three times.
  expect(topScreen.value).toMatchObject({
    address: addressOf('logsCreate').address,
    options: { title: '培训会', roleIdList: '[12,12,12]' },
  })
  phone.back()
  await phone.tap('工作日志')
  expect(phone.screen).toBe(addressOf('logsList').address)

  // Role 22 is in no entry's list, which leaves the plan, the entry open to anybody with a role.
  expect(creatable([22])).toMatchObject({ entries: [{ title: '计划' }], roleIdList: [] })
  expect(creatable([])).toEqual({ entries: [], roleIdList: [] })
})
