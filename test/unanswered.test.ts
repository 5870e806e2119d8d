/*
 * Works on faked timeouts, so half a minute of waiting passes at once. Silence comes in two forms:
 * the whole server goes quiet, or a single operation gets a promise that never settles. The tests
 * then leave by the back key, a button or a change of screen, or move the clock on until the app
 * gives up by itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { mask } from '@/runtime/questions/mask'
import { startPhone, type Phone } from './phone'

/**
 * The server takes every request and never answers. Whatever covers the app meanwhile has a way out, and ends by itself.
 */
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

const cover = '.busy-mask'
const unsure = '没有收到回复，可能已经成功，请查看后再试'
/**
 * The async form lets promises settle between timers, so work that a timeout sets off can go on.
 */
const waitTillLate = () => vi.advanceTimersByTimeAsync(30_000)

/** Who sends what: the account, the way to the last tap, and the tap. */
const roads: [name: string, account: string | undefined, way: (phone: Phone) => Promise<void>, button: string][] = [
  [
    'a code for the login',
    undefined,
    async (phone) => {
      phone.open('login')
      await phone.type('输入手机号', '13800001005')
    },
    '获取验证码',
  ],
  ['a sign-in on site', '1005', async (phone) => phone.open('signin'), '签到'],
  [
    'a deletion',
    '1000',
    async (phone) => {
      phone.open('manualDonation')
      await phone.tap('删除', 0)
    },
    '确定',
  ],
]

test.each(roads)('%s without an answer: the back key gets out, and the cover ends in time', async (_, as, way, button) => {
  const phone = await startPhone({ as })
  await way(phone)
  await phone.until(() => phone.text.includes(button), 'it can be sent')
  // Only now, because the way to the button needs answers itself.
  phone.breakAll('silent')
  const screen = phone.screen
  await phone.tap(button)
  await phone.until(() => phone.shows(cover), 'it is covered')
  phone.back()
  await phone.until(() => !phone.shows(cover), 'the back key lifts the cover')
  // The back key may take away the cover but not the screen beneath it.
  expect(phone.screen).toBe(screen)
  // Lifting the cover doesn't end the waiting: the message about the uncertain result still has to
  // come.
  await waitTillLate()
  await phone.sees(unsure)
})

test('lists show what a write without an answer may have changed', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('manualDonation')
  await phone.tap('删除', 0)
  phone.answer('delDonateVoluntarily', () => new Promise(() => {}))
  // Counted before the deletion is confirmed: if it is 1 here, a second request proves the reload.
  const asked = phone.requests('proposeDonateVoluntarilyList').length
  await phone.tap('确定')
  await waitTillLate()
  await phone.sees(unsure)
  await phone.until(() => phone.requests('proposeDonateVoluntarilyList').length > asked, 'the list is asked for again')
  expect(phone.shows(cover)).toBe(false)
})

test('a cover ends with its screen, and its button lifts it over a tab', async () => {
  const phone = await startPhone({ as: '1005' })
  mask()
  await phone.tap('不再等待')
  expect(phone.shows(cover)).toBe(false)
  phone.open('manualDonation')
  await phone.sees('手动乐捐列表')
  mask()
  await phone.until(() => phone.shows(cover), 'it is covered')
  phone.open('signin')
  await phone.until(() => !phone.shows(cover), 'the next screen is free')
})

test('a profile that never comes after a login leaves the way out', async () => {
  const phone = await startPhone()
  // Set before the login, so the sign-in itself is answered and only the profile stays out.
  phone.answer('request.getEmployeeByLoginAfter', () => new Promise(() => {}))
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.type('输入工号或手机号', '1005')
  await phone.type('输入密码', 'practice')
  await phone.tap('点击登录')
  await phone.until(() => phone.requests('request.getEmployeeByLoginAfter').length > 0, 'the profile is asked for')
  await waitTillLate()
  await phone.tap('退出登录')
  await phone.until(() => phone.screen === '/pages/login/login', 'the login screen is open')
})
