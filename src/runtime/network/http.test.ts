import { afterEach, expect, test, vi } from 'vitest'
import { sendHttp } from './http'

afterEach(() => {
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
