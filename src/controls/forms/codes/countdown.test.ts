import { afterEach, expect, test, vi } from 'vitest'
import { startPhone } from '../../../../test/phone'

afterEach(() => void vi.useRealTimers())

test('another code can be asked for after 90 seconds, some of them in the background, and nothing runs on behind', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'Form' })
  await phone.sees('获取验证码')
  await phone.idle()
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  await phone.tap('获取验证码')
  await phone.sees('90s后重试')
  vi.advanceTimersByTime(1000)
  await phone.sees('89s后重试')
  // The phone stops timers of an app that nobody sees.
  vi.setSystemTime(Date.now() + 60_000)
  vi.advanceTimersByTime(1000)
  await phone.sees('28s后重试')
  vi.advanceTimersByTime(28_000)
  await phone.sees('获取验证码')
  expect(vi.getTimerCount()).toBe(0)

  await phone.tap('获取验证码')
  phone.back()
  // The tab underneath has a clock of its own, which goes on as it is seen again.
  await phone.until(() => vi.getTimerCount() === 1, 'nothing counts down')
})
