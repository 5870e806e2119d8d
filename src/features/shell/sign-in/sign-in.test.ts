/*
 * Tests signing in at the office, from the distance formula up to the screen. Before each test the
 * browser's `navigator` is replaced by one whose permission and position come from `state` and
 * `position`, and afterwards it is put back. A test sets these two before it opens the screen,
 * since the screen works with what they say then.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { distanceTo } from './sign-in'

const office = { longitude: 104.037584, latitude: 30.483436 }
/** Degrees of latitude in a metre. */
const metre = 180 / (Math.PI * 6_371_229)

/**
 * What the permission query answers, 'granted' unless a test changes it.
 */
let state: string
/**
 * Without coordinates the stub fails with code 2, the standard's code for a position that is
 * unavailable.
 */
let position: () => object | undefined
beforeEach(() => {
  state = 'granted'
  position = () => undefined
  const getCurrentPosition = (done: (found: object) => void, failed: (error: object) => void) => {
    const coords = position()
    if (coords) done({ coords })
    else failed({ code: 2 })
  }
  vi.stubGlobal('navigator', { permissions: { query: async () => ({ state }) }, geolocation: { getCurrentPosition } })
})
afterEach(() => vi.unstubAllGlobals())

// North and south of the office must give the same whole metres. 1000 is the last distance within
// `reach`, 1001 the first beyond it. The radius in `metre` has to equal the one in `distanceTo`,
// or the results drift apart.
test.each([0, 1000, 1001])('%d m from the office', (distance) => {
  expect(distanceTo({ ...office, latitude: office.latitude + distance * metre })).toBe(distance)
  expect(distanceTo({ ...office, latitude: office.latitude - distance * metre })).toBe(distance)
})

test('signs in at the office, once a day', async () => {
  // A satellite position; the office stands some 370 m away from it on the map.
  position = () => ({ longitude: office.longitude - 0.00246, latitude: office.latitude + 0.00252 })
  const phone = await startPhone({ as: '1005' })
  phone.open('signin')
  await phone.tap('签到')
  await phone.sees('签到成功，祝您中大奖！')
  await phone.tap('确定')
  await phone.until(() => phone.screen !== '/pages/signin/signin', 'the screen is closed')
  phone.open('signin')
  await phone.tap('签到')
  await phone.sees('今天已经签到过了')
  phone.refuse('registration', '')
  await phone.tap('签到')
  await phone.sees('签到失败！')
})

// The reply is held back until the user is two screens further on. When it comes, it must neither
// announce success nor close the screen that is open by then.
test('who has gone on before the answer comes is left alone', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold('registration')
  phone.open('signin')
  await phone.tap('签到')
  phone.back()
  phone.open('mine')
  phone.open('detailsCenter')
  release()
  await phone.sees(/\+\d/)
  await phone.misses('签到成功')
  expect(phone.screen).toBe('/pages/personalCenter/detailsCenter')
})

test('elsewhere there is nothing to tap', async () => {
  // About 19.5 km from the office, far beyond the 1000 m of `reach`.
  position = () => ({ longitude: 104.0657, latitude: 30.6574 })
  const phone = await startPhone({ as: '1005' })
  phone.open('signin')
  await phone.sees('您不在签到范围内，暂时无法签到')
  // The tap must have no effect, so no request goes out.
  await phone.tap('签到')
  expect(phone.requests('registration')).toEqual([])
})

// A position that can't be found counts as 1 m in `distanceToOffice`, which is within reach. A
// denied permission is treated differently and blocks the button's work.
test('a phone that can’t find itself keeps nobody from signing in; one that may not, does', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('signin')
  await phone.tap('签到')
  await phone.sees('签到成功，祝您中大奖！')
  await phone.tap('确定')
  state = 'denied'
  phone.open('signin')
  await phone.sees('请打开系统定位权限重试！')
  await phone.sees('您不在签到范围内，暂时无法签到')
})
