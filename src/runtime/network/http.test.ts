/*
 * Checks which status `sendHttp` answers when a connection fails, and that the phone's client has
 * stopped asking by the time the app gives up. Platform and native client are mocked around one
 * shared `phone` object, which the tests set and `afterEach` partly resets; time is faked, so
 * timeouts of many seconds pass at once.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { sendHttp } from './http'

/**
 * Hoisted, because the mock factories below are moved above the imports and use it.
 */
const phone = vi.hoisted(() => ({ here: false, platform: 'ios', asking: 0 }))
vi.mock('@/runtime/phone/platform', () => ({
  // Getters, so that a change made by a test is seen after the module has been imported.
  get onPhone() {
    return phone.here
  },
  get platform() {
    return phone.platform
  },
}))
vi.mock('@capacitor/core', async (original) => ({
  ...(await original()),
  CapacitorHttp: {
    /**
     * A server that never answers. The phone's client goes on asking until the time that it was given is over, which an Android phone
     * counts anew for the server's second address.
     */
    async request(options: { data?: string; connectTimeout?: number; readTimeout?: number }) {
      // Looks for the key, not its value: a GET has to leave `data` out altogether.
      if ('data' in options && typeof options.data !== 'string') throw new Error('An iPhone can’t send this body')
      phone.asking++
      const time = options.connectTimeout ?? options.readTimeout ?? 600_000
      await new Promise((_, fail) => setTimeout(fail, phone.platform === 'android' ? 2 * time : time, new Error('timeout'))).finally(
        () => phone.asking--,
      )
    },
  },
}))

afterEach(() => {
  phone.here = false
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

// The limit lies at 500 ms: a failure after 0 ms keeps status 0, one after 2000 ms becomes 408.
test.each([
  ['fails at once: nothing went out', 0, 0],
  ['breaks while the reply is awaited: the request may have arrived', 2000, 408],
])('a connection that %s', async (_, after, status) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => new Promise((_, fail) => setTimeout(fail, after, new TypeError('Failed to fetch'))))
  const reply = sendHttp({ method: 'POST', url: 'https://agency.example/api/follow', headers: {} })
  await vi.advanceTimersByTimeAsync(after)
  expect((await reply).status).toBe(status)
})

test.each([
  ['POST', 'ios', 'content=1', undefined, 30_000],
  ['GET', 'ios', undefined, 10_000, 10_000],
  ['POST', 'android', 'content=1', undefined, 20_000],
])('a %s that was given up on %s doesn’t reach the server after it was sent again', async (method, platform, body, timeout, until) => {
  vi.useFakeTimers()
  Object.assign(phone, { here: true, platform })
  const reply = sendHttp({ method, url: 'https://agency.example/api/follow', headers: {}, body, timeout })
  await vi.advanceTimersByTimeAsync(until - 1)
  expect(phone.asking).toBe(1)
  await vi.advanceTimersByTimeAsync(1)
  expect(phone.asking).toBe(0)
  expect((await reply).status).toBe(408)
})
