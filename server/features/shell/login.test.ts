/*
 * Checks login from the outside, through HTTP requests to a practice server whose clock is fixed.
 * The post helper sends the login forms and hands back the parsed body, while profile tries a
 * token on a call that needs a login. A refusal is read from responseCode in the body, but an
 * unusable token shows in the HTTP status. One test also reaches into sessions directly, to put a
 * login into states that no request here produces.
 */
import { beforeEach, expect, test } from 'vitest'
import { encrypt } from '../../../src/api/password'
import { sessions } from '../../common/people/people'
import { practiceServer } from '../../practice'

let app: ReturnType<typeof practiceServer>
// The last test logs in to account 1005 with the password that the test before it replaced, so the
// tests rely on this call to start from fresh data.
beforeEach(() => {
  app = practiceServer({ now: () => new Date('2026-05-20T10:00:00') })
})

/**
 * Encrypts the values but not the field names. Typing data as never lets a test pass it on as a
 * token without a cast.
 */
async function post(path: string, secrets: Record<string, string>) {
  const body = new URLSearchParams(Object.entries(secrets).map(([name, value]) => [name, encrypt(value)]))
  const reply = await app.request(`http://x/api/user/login/${path}`, { method: 'POST', body })
  return (await reply.json()) as { responseCode: number; responseMessage: string; data: never }
}

const profile = (token: string) => app.request('http://x/api/user/employee/getEmployeeByLoginAfter?deviceUuid=1', { headers: { token } })

test('each account logs in by code and by password, and gets a profile of its own type', async () => {
  // Account numbers follow the type: -1 is 1000, 4 is 1005 and 8 is 1009, with phone numbers
  // running in step.
  for (let type = -1; type <= 8; type++) {
    const phoneNumber = String(13_800_001_001 + type)
    const byCode = await post('employeeCodeLogin', { phoneNumber, verificationCode: '246810' })
    const { data } = await (await profile(byCode.data)).json()
    expect(data).toMatchObject({ type, phoneNumber, employeeNo: String(1001 + type) })

    const byNumber = await post('employeeLogin', { account: String(1001 + type), password: 'practice' })
    expect(byNumber.data).toMatchObject({ phoneNumber })
  }
})

test.each([
  ['employeeCodeLogin', { phoneNumber: '13912345678', verificationCode: '246810' }, '该手机号尚未注册，请先提交合作申请'],
  ['employeeCodeLogin', { phoneNumber: '13800001005', verificationCode: '111111' }, '验证码错误'],
  ['employeeLogin', { account: '1005', password: 'wrong' }, '账号或密码错误'],
  ['employeeLogin', { account: '9999', password: 'practice' }, '账号或密码错误'],
  ['getEmployeeLoginCode', { phoneNumber: '12' }, '请输入正确的手机号码'],
  ['changePassword', { phoneNumber: '13800001005', verificationCode: '246810', newPassword: '12345' }, '密码长度不能小于6位'],
])('%s refuses %o', async (path, secrets, message) => {
  expect(await post(path, secrets as never)).toMatchObject({ responseCode: 500, responseMessage: message, data: null })
})

test('a password that was reset replaces the old one', async () => {
  await post('changePassword', { phoneNumber: '13800001005', verificationCode: '246810', newPassword: 'secret' })
  expect(await post('employeeLogin', { account: '1005', password: 'practice' })).toMatchObject({ responseCode: 500 })
  expect(await post('employeeLogin', { account: '1005', password: 'secret' })).toMatchObject({ responseCode: 200 })
})

test('a login can end or be taken over, without touching others of the same account', async () => {
  const [first, second] = await Promise.all([1, 2].map(() => post('employeeLogin', { account: '1005', password: 'practice' })))
  const [one, other] = [first, second].map((reply) => (reply!.data as { token: string }).token)
  const session = sessions.find(({ token }) => token === one)!

  // This is the server's own record, so the next request with that token meets the changed state.
  session.state = 'elsewhere'
  expect((await profile(one!)).status).toBe(402)
  session.state = 'expired'
  expect((await profile(one!)).status).toBe(401)
  expect((await profile(other!)).status).toBe(200)
  expect((await profile('unknown')).status).toBe(401)
})
