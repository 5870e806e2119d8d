import { afterEach, expect, test, vi } from 'vitest'
import { sendHttp } from './http'

const phone = vi.hoisted(() => ({ here: false, asking: 0 }))
vi.mock('@/runtime/phone/platform', () => ({
  get onPhone() {
    return phone.here
  },
}))
vi.mock('@capacitor/core', async (original) => ({
  ...(await original()),
  CapacitorHttp: {
    /** A server that never answers. The phone's client goes on asking until the time that it was given is over. */
    async request(options: { data?: string; connectTimeout?: number; readTimeout?: number }) {
      if ('data' in options && typeof options.data !== 'string') throw new Error('An iPhone can’t send this body')
      phone.asking++
      await new Promise((_, fail) =>
        setTimeout(fail, options.connectTimeout ?? options.readTimeout ?? 600_000, new Error('timeout')),
      ).finally(() => phone.asking--)
    },
  },
}))

afterEach(() => {
  phone.here = false
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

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
  ['POST', 'content=1', undefined, 30_000],
  ['GET', undefined, 10_000, 10_000],
])('a %s that was given up doesn’t reach the server after it was sent again', async (method, body, timeout, until) => {
  vi.useFakeTimers()
  phone.here = true
  const reply = sendHttp({ method, url: 'https://agency.example/api/follow', headers: {}, body, timeout })
  await vi.advanceTimersByTimeAsync(until - 1)
  expect(phone.asking).toBe(1)
  await vi.advanceTimersByTimeAsync(1)
  expect([(await reply).status, phone.asking]).toEqual([408, 0])
})
