/*
 * Checks what the data centre shows to a manager, to the head of a department and to somebody
 * without one, and which options its entries pass on. Replies are replaced by `answering` where a
 * test needs a certain one, and `topScreen` reveals what the opened screen was given.
 */
import { expect, test } from 'vitest'
import { mainCity } from '@/api/codes/places'
import { daysOf } from '@/controls/figures/periods'
import { topScreen } from '@/runtime/navigation/stack'
import { answering } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'

test('a manager chooses a city first; its entries get the city, the weekly one the whole week', async () => {
  const phone = await startPhone({ as: '1000' })
  answering(phone, 'judgeTeamFraction', 'yes')
  phone.open('newHouseData')
  await phone.sees('DomvioMLS平台')
  expect(phone.text).not.toContain('人员数据')
  await phone.tap('西昌')
  await phone.idle()
  await phone.tap('客源数据')
  await phone.sees('客源数据 - 西昌')
  // The city appears with two ids: 625 as a department and 1 as `cityId`. `toEqual` also rules out
  // further options.
  const department = { deptName: '西昌', deptId: '625', deptType: '4' }
  expect(topScreen.value!.options).toEqual({ ...department, status: 'yes', cityId: '1' })

  phone.back()
  await phone.tap('周目标数据')
  await phone.until(() => phone.screen === '/pages/newHouseData/target/weeklyGoals1', 'the targets are open')
  // `whole` asks for the full week, which is what the weekly targets are expected to be opened
  // with.
  const { startTime: startDate, endTime: endDate } = daysOf('本周', { whole: true })
  expect(topScreen.value!.options).toEqual({ ...department, type: '4', startDate, endDate })
})

test('a head sees the entries of his own department; somebody without one is sent back', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('newHouseData')
  await phone.sees('二手业务数据')
  await phone.sees('春熙加盟店')
  await phone.tap('团队分')
  await phone.until(() => phone.requests('getTeamFractionRanking').length > 0, 'the teams are asked for')
  // He never chose a city, so the main one is expected in the request.
  expect(phone.requests('getTeamFractionRanking')[0]!.data.cityId).toBe(String(mainCity))
  phone.back()
  phone.back()

  answering(phone, 'getTopDepartment', null)
  // The first visit has already asked for the department. Its requests are counted beforehand, so
  // that the wait below ends only after a new one.
  const asked = phone.requests('getTopDepartment').length
  phone.open('newHouseData')
  await phone.until(() => phone.requests('getTopDepartment').length > asked && phone.screen !== '/pages/newHouseData/index', 'he is back')
})
