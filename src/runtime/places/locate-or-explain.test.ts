/*
 * Plays a phone whose permission, fix and answers are set in one shared object, and checks where
 * locateOrExplain leads the user. The mocks for the plugin, the dialogs and the settings screens
 * read that object and write each step into `seen`, in order. The real location code runs in
 * between, so its retries and its recovery after a failure are covered too. Each test changes the
 * state after beforeEach has reset it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { notices } from '@/runtime/questions/notices'
import { locateOrExplain } from './locate-or-explain'

/**
 * Mock factories run before the rest of the module, so the state they use has to be hoisted with
 * them.
 */
const phone = vi.hoisted(() => ({
  platform: '',
  access: '',
  grants: false,
  fix: false,
  indoors: false,
  agrees: true,
  /** The iPhone's plugin hears no position any more after one has failed. */
  deaf: false,
  seen: [] as string[],
}))
const found = vi.hoisted(() => ({ coords: { longitude: 104, latitude: 30 } }))
vi.mock('@/runtime/phone/platform', () => ({
  onPhone: true,
  // A getter, because a plain value would stay what it was when the mock was made, while the
  // platform changes from case to case.
  get platform() {
    return phone.platform
  },
}))
vi.mock('@capacitor/geolocation', () => ({
  Geolocation: {
    // A failing check is how locationAccess recognises, on a phone, that the whole service is off.
    checkPermissions: async () => (phone.access === 'off' ? Promise.reject(new Error('off')) : { location: phone.access }),
    async requestPermissions() {
      phone.fix = phone.grants
      return { location: phone.grants ? 'granted' : 'denied' }
    },
    // Android's plugin needs Google's services.
    async getCurrentPosition() {
      // Never settles, so a test that gets here without clearWatch having run would time out.
      if (phone.deaf) return new Promise(() => {})
      if (phone.fix && phone.platform === 'ios') return found
      phone.deaf = true
      throw new Error('no fix')
    },
    clearWatch: async () => void (phone.deaf = false),
  },
}))
vi.mock('@/runtime/navigation/back', async (load) => ({ ...(await load<object>()), back: () => phone.seen.push('back') }))
vi.mock('@/runtime/phone/app-settings', () => ({
  openAppSettings: () => phone.seen.push('permissions'),
  openLocationSettings: () => phone.seen.push('switch'),
}))
vi.mock('@/runtime/questions', () => ({
  // Records the question, then answers with `agrees`. The "!" that `tell` adds below sets a notice
  // without a choice apart from it.
  confirm: async ({ text }: { text: string }) => (phone.seen.push(text), phone.agrees),
  tell: async ({ text }: { text: string }) => phone.seen.push(`${text}!`),
}))

const webView = {
  getCurrentPosition(resolve: (place: object) => void, reject: (error: object) => void, { enableHighAccuracy }: PositionOptions) {
    // Indoors only the exact request fails, with code 3 for a timeout, and the second, rougher one
    // succeeds. Code 1 is a refusal, after which fromWebView doesn't ask again.
    if (phone.fix && !(phone.indoors && enableHighAccuracy)) resolve(found)
    else reject({ code: phone.fix ? 3 : 1, PERMISSION_DENIED: 1 })
  },
}

beforeEach(() => {
  vi.stubGlobal('navigator', { geolocation: webView })
  Object.assign(phone, {
    platform: 'ios',
    access: 'denied',
    grants: false,
    fix: false,
    indoors: false,
    agrees: true,
    deaf: false,
    seen: [],
  })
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
  // The "定位中" mask must be lifted after a failed attempt as well.
  expect(notices.masks).toEqual([])
})

test.each([
  ['gives the position at once', false],
  ['gives a rougher one indoors', true],
])('a permission that Android grants on asking %s', async (_, indoors) => {
  // The first attempt is refused, the request then grants and sets `fix`, and the second attempt
  // finds the place without any dialog.
  Object.assign(phone, { platform: 'android', access: 'prompt-with-rationale', grants: true, indoors })
  expect(await locateOrExplain()).toMatchObject({ longitude: expect.any(Number) })
  expect(phone.seen).toEqual([])
})

test('a phone that may tell but has no fix is not sent to the settings', async () => {
  phone.access = 'granted'
  expect(await locateOrExplain()).toBeUndefined()
  expect([phone.seen, notices.text]).toEqual([[], '获取定位失败，请重试'])
})

test('an iPhone that had no fix once finds the next one', async () => {
  phone.access = 'granted'
  await locateOrExplain()
  phone.fix = true
  expect(await locateOrExplain()).toMatchObject({ longitude: expect.any(Number) })
})
