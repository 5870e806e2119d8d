/*
 * Drives whole screens through a test phone to check two rules: failed loads run again without a
 * tap, and a delayed close spares whatever is on top by then.
 */
import { expect, test } from 'vitest'
import { turnClock } from '../../../test/clock'
import { startPhone } from '../../../test/phone'

test('what failed without a network is there once the network is back', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.fail('getCustomerList')
  phone.fail('getHouseDetailInfoById')
  await phone.tap('客户')
  await phone.sees('重新加载')
  phone.open('secondDetailNew', { id: 50007 })
  await phone.misses('我的客源')
  await phone.sees('重新加载')

  phone.mend('getCustomerList')
  phone.mend('getHouseDetailInfoById')
  window.dispatchEvent(new Event('online'))
  await phone.sees('建筑面积')
  // A covered screen isn't visible and so skips the retry; the customer list loads again only once
  // going back uncovers it.
  phone.back()
  await phone.sees('打电话')
  expect(phone.text).not.toContain('重新加载')
})

test('a screen that closes after its message leaves alone what was opened over it meanwhile', async () => {
  const phone = await startPhone({ as: '1003' })
  const pass = turnClock()
  phone.answerWith('employeeDataChangeRecord', null)
  phone.open('personnelTurnover')
  await phone.sees('下无人员异动')
  phone.open('killAppNumber')
  const opened = phone.screen
  // `close` acts only while its own screen is on top, so the screen opened last must outlive the
  // wait.
  await pass(1200)
  expect(phone.screen).toBe(opened)
})
