/*
 * Tests uniLogin with the outcome of the phone's one-tap page set by hand, while the exchange for
 * a session runs against the simulated server. Each case checks the notice, what was sent and when
 * the page closes.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as oneTap from '@/runtime/phone/one-tap'
import { notices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { session } from '@/store/session'
import { startPhone } from '../../../../test/phone'
import { uniLogin } from './one-tap-login'

const openOneTap = vi.spyOn(oneTap, 'openOneTap')
const closeOneTap = vi.spyOn(oneTap, 'closeOneTap')
beforeEach(() => {
  // Clears the counted calls; notices.text is shared by the tests as well and would carry over the
  // last notice.
  vi.clearAllMocks()
  notices.text = ''
})
const proof = { access_token: 'from the carrier', openid: 'o1' }

test('the carrier’s proof is exchanged for a session', async () => {
  const phone = await startPhone()
  const { token, phoneNumber } = await phone.login('1005')
  const data = { Authorization: token, user: { phoneNumber } }
  phone.answerWith('userLoginphoneNumber', data)
  openOneTap.mockResolvedValueOnce(proof)
  await uniLogin()
  expect(phone.requests('userLoginphoneNumber')[0]!.data).toMatchObject({ accessToken: 'from the carrier', openid: 'o1', cid: '' })
  expect([notices.text, phone.screen]).toEqual(['登录成功！', '/pages/toDo/index'])
  await session.ready
  expect(store.profile.employeeNo).toBe('1005')
  expect(closeOneTap).toHaveBeenCalledOnce()
})

test('a refused proof is told, and the page closes a little later', async () => {
  const phone = await startPhone()
  openOneTap.mockResolvedValueOnce(proof)
  // No reply is prepared for this proof, so the server turns it down.
  await uniLogin()
  expect([store.loginStatus, notices.text]).toEqual([false, '登录失败，请尝试其他登录方式！'])
  expect(phone.refused).toHaveLength(1)
  expect(closeOneTap).not.toHaveBeenCalled()
  // The page closes by a timer of 1000 ms, hence the polling after the check that it is still
  // open.
  await expect.poll(() => closeOneTap).toHaveBeenCalledOnce()
})

test.each([
  ['the user takes another login', 30002, ''],
  ['the user closes the page', 30003, ''],
  ['the phone does not offer it', undefined, '本机不支持一键登录'],
])('nothing is sent when %s', async (_, code, said) => {
  const phone = await startPhone()
  // Without a code no outcome is prepared, and the real openOneTap runs and reports that the phone
  // doesn't offer it.
  if (code) openOneTap.mockResolvedValueOnce({ code, message: '用户取消' })
  await uniLogin()
  expect([phone.requests('userLoginphoneNumber'), notices.text]).toEqual([[], said])
  expect(closeOneTap).toHaveBeenCalledOnce()
})
