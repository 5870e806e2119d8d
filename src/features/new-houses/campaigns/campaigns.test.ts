/*
 * Tests the check-in rule by itself and then the whole check-in on a simulated phone. The table
 * feeds `mayCheckIn` positions at measured distances from one site and times around one window.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { mayCheckIn } from './campaign'

const site = { longitude: 104, latitude: 30 }
/**
 * Goes due north, where a degree of latitude is about 111,319.49 metres: 500 metres become some
 * 0.00449 degrees.
 */
const north = (metres: number) => ({ longitude: 104, latitude: 30 + metres / 111_319.49 })
const campaign = { startTime: '2026-05-20 09:00:00', endTime: '2026-05-20 18:00:00', range: 500 }

// The first two rows stand exactly on a limit, 500 metres and both ends of the window, and pass. A
// tenth of a metre or one second more is refused.
test.each([
  [site, north(500), '09:00:00', true],
  [site, north(0), '18:00:00', true],
  [site, north(500.1), '12:00:00', '请在正确位置踩盘'],
  [site, north(0), '08:59:59', '不是踩盘时间哦'],
  [site, north(0), '18:00:01', '不是踩盘时间哦'],
  [site, {}, '12:00:00', '请检查定位是否打开'],
  [{}, north(0), '12:00:00', '请联系客发添加楼盘定位'],
])('at %j, from %j at %s: %s', (place, here, time, verdict) => {
  expect(mayCheckIn(campaign, place, here, new Date(`2026-05-20T${time}`))).toBe(verdict)
})

test('the project asks by itself for the check-in, which then holds for the campaign list', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('onDisk')
  await phone.sees('文案素材')
  await phone.tap('锦宸府')
  await phone.tap('打卡')
  await phone.sees('已踩盘')
  phone.back()
  await phone.until(() => phone.shows('[aria-disabled="true"]'), 'the button is grey')
  await phone.tap('踩盘打卡')
  await phone.tap('历史踩盘')
  await phone.sees('软文推广时间：')
  expect(phone.requests('saveWorkPoints')).toHaveLength(1)
  expect(phone.requests('getMiningDiscListForAgent').at(-1)!.data).toMatchObject({ startDate: '', endDate: '' })
})
