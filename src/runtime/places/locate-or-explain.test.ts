import { beforeEach, expect, test, vi } from 'vitest'
import { notices } from '@/runtime/questions/notices'
import { locateOrExplain } from './locate-or-explain'

const phone = vi.hoisted(() => ({ platform: '', access: '', grants: false, fix: false, agrees: true, seen: [] as string[] }))
vi.mock('@/runtime/phone/platform', () => ({
  onPhone: true,
  get platform() {
    return phone.platform
  },
}))
vi.mock('@capacitor/geolocation', () => ({
  Geolocation: {
    checkPermissions: async () => (phone.access === 'off' ? Promise.reject(new Error('off')) : { location: phone.access }),
    async requestPermissions() {
      phone.fix = phone.grants
      return { location: phone.grants ? 'granted' : 'denied' }
    },
    getCurrentPosition: async () => (phone.fix ? { coords: { longitude: 104, latitude: 30 } } : Promise.reject(new Error('no fix'))),
  },
}))
vi.mock('@/runtime/navigation/stack', async (load) => ({ ...(await load<object>()), back: () => phone.seen.push('back') }))
vi.mock('@/runtime/phone/app-settings', () => ({
  openAppSettings: () => phone.seen.push('permissions'),
  openLocationSettings: () => phone.seen.push('switch'),
}))
vi.mock('@/runtime/questions', () => ({
  confirm: async ({ text }: { text: string }) => (phone.seen.push(text), phone.agrees),
  tell: async ({ text }: { text: string }) => phone.seen.push(`${text}!`),
}))

beforeEach(() => {
  Object.assign(phone, { platform: 'ios', access: 'denied', grants: false, fix: false, agrees: true, seen: [] })
  notices.text = ''
})

const onIos = '请在iOS"设置"-"隐私"-"定位服务"中打开'

test.each([
  [{}, false, [onIos, 'permissions']],
  [{ agrees: false }, false, [onIos]],
  [{ agrees: false }, true, [onIos, 'back']],
  [{ platform: 'android' }, false, [expect.stringContaining('请在系统'), 'permissions']],
  [{ access: 'off' }, false, ['请打开定位服务功能', 'switch']],
  [{ access: 'off', agrees: false }, false, ['请打开定位服务功能']],
  [{ access: 'off', agrees: false }, true, ['请打开定位服务功能!', 'switch']],
])('a phone that does not tell (%o, insisting: %s) leads the user on', async (state, insist, seen) => {
  Object.assign(phone, state)
  expect(await locateOrExplain({ insist })).toBeUndefined()
  expect(phone.seen).toEqual(seen)
  expect(notices.masks).toEqual([])
})

test('a permission that Android grants on asking gives the position at once', async () => {
  Object.assign(phone, { platform: 'android', access: 'prompt-with-rationale', grants: true })
  expect(await locateOrExplain()).toMatchObject({ longitude: expect.any(Number) })
  expect(phone.seen).toEqual([])
})

test('a phone that may tell but has no fix is not sent to the settings', async () => {
  phone.access = 'granted'
  expect(await locateOrExplain()).toBeUndefined()
  expect([phone.seen, notices.text]).toEqual([[], '获取定位失败，请重试'])
})
