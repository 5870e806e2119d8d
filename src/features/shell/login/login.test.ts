/*
 * Plays the login screens from the user's side: SMS code, password, reset of a password, and what
 * happens when replies are refused, late or incomplete. Each test starts a phone of its own, types
 * and taps by the visible labels, then checks the screen reached or the requests sent. Replies are
 * held, refused or replaced by request name, which lets a test decide what has happened before an
 * answer arrives. The last cases check the phone number helpers directly.
 */
import { expect, test } from 'vitest'
import { decrypt } from '@/api'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { startPhone, type Phone } from '../../../../test/phone'
import { digitsOf, groupPhone } from './phone-number'

test('logs in by SMS code and stands in the to-do tab', async () => {
  const phone = await startPhone()
  await phone.tap('已有账号，去登录')
  await phone.type('输入手机号', '138 0000 1005')
  await phone.tap('获取验证码')
  // A second may pass before the text is read, so 89 counts as well as 90.
  await phone.sees(/(90|89)s后重新获取/)
  await phone.type('六位验证码', '246810')
  await phone.tap('点击登录')
  await phone.sees('登录成功，即将跳转')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the to-do tab is open')
  const [login] = phone.requests('request.codeLogin')
  // Neither the number nor the code may travel in plain text; login.ts encrypts both.
  expect(JSON.stringify(login!.data)).not.toContain('13800001005')
  expect(JSON.stringify(login!.data)).not.toContain('246810')
  expect(login!.data.deviceUuid).toBe(storage.get('uuid'))
  expect(login!.headers.get('deviceUuid')).toMatch(/./)
})

test('logs in by password and stands in the home tab, with the value lists loaded', async () => {
  const phone = await startPhone()
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.type('输入工号或手机号', '1005')
  await phone.type('输入密码', 'practice')
  await phone.tap('点击登录')
  await phone.until(() => phone.screen === '/pages/index/home', 'the home tab is open')
  const { parameter, store } = await import('@/store/fields')
  expect(parameter('biulding_decoration_house').map(({ label }) => label)).toContain('精装')
  expect(store.userCityId).toBe(35)
})

// The blanks in 138 0000 1005 are dropped before sending, while the trailing blank of the password
// is part of it and must arrive unchanged.
test('a number is pasted with blanks, and one of a password counts', async () => {
  const phone = await startPhone()
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.type('输入工号或手机号', '138 0000 1005')
  await phone.type('输入密码', 'practice ')
  await phone.tap('点击登录')
  await phone.until(() => phone.screen === '/pages/index/home', 'the home tab is open')
  const [login] = phone.requests('request.accountLogin')
  expect([decrypt(login!.data.account), decrypt(login!.data.password)]).toEqual(['13800001005', 'practice '])
})

test('without a login, newcomers can apply, and what needs one leads to the login screen', async () => {
  const phone = await startPhone()
  await phone.tap('独立经纪人')
  await phone.sees('独立经纪人')
  await phone.idle()
  // Requests up to here belong to the start and the application screen. The slice below holds what
  // was sent after opening a screen that needs a login, and that must be nothing.
  const sent = phone.sent.length
  phone.open('mine')
  await phone.until(() => phone.screen === '/pages/login/login', 'the login screen is open')
  await phone.idle()
  expect(phone.sent.slice(sent)).toEqual([])
})

// Incomplete input is stopped on the phone. An incomplete number gets a different message from
// each of the two buttons, and a complete number without a code gets as far as the check of the
// code.
test.each([
  ['输入手机号', '1380000', '点击登录', '请输入正确的11位手机号码'],
  ['输入手机号', '12345', '获取验证码', '请输入正确的手机号码'],
  ['输入手机号', '13800001005', '点击登录', '请输入正确的六位数字验证码'],
])('%s "%s", then %s: %s', async (field, typed, button, message) => {
  const phone = await startPhone()
  phone.open('login')
  await phone.type(field, typed)
  await phone.tap(button)
  await phone.sees(message)
  // Looks at POST requests alone, so other requests made by the phone don't disturb the check.
  expect(phone.sent.filter(({ method }) => method === 'POST')).toEqual([])
})

test('a login code that is answered late doesn’t keep a code for another password waiting', async () => {
  const phone = await startPhone()
  phone.open('login')
  // The reply stays out until release is called, by which time the user is on the form for a new
  // password.
  const release = phone.hold('request.getLoginCode')
  await phone.type('输入手机号', '13800001005')
  await phone.tap('获取验证码')
  phone.back()
  await phone.tap('账号密码登录')
  await phone.tap('忘记密码')
  release()
  await phone.sees('发送成功')
  await phone.type('输入重置密码手机号', '13800001005')
  await phone.tap('获取验证码')
  // The countdown shows that this second request was accepted, although the first one was answered
  // on another form.
  await phone.sees(/(90|89)s后重新获取/)
})

// A refusal must not start the countdown, or the second tap would send nothing and the count would
// stay at 1.
test('a refused code can be asked for again at once', async () => {
  const phone = await startPhone()
  phone.open('login')
  phone.refuse('request.getLoginCode', '该手机号未注册')
  await phone.type('输入手机号', '13900000000')
  await phone.tap('获取验证码')
  await phone.sees('该手机号未注册')
  await phone.tap('获取验证码')
  await phone.until(() => phone.requests('request.getLoginCode').length === 2, 'a second request went out')
})

test('a login that the server ends with 401 frees the button', async () => {
  const phone = await startPhone()
  // The number comes in with the opening parameters, so the test types just the code.
  phone.open('login', { phoneNumber: '13800001005' })
  phone.fail('request.codeLogin', 401)
  await phone.type('六位验证码', '246810')
  await phone.tap('点击登录')
  // Makes sure the failing request is out before the route is mended; otherwise the first tap
  // could already succeed.
  await phone.until(() => phone.requests('request.codeLogin').length === 1, 'the request went out')
  phone.mend('request.codeLogin')
  await phone.tap('点击登录')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the to-do tab is open')
})

// Without a token or without any data, loginByAccount ends in the same Refusal with an empty text,
// so both cases show the general message. A failure with status 0 stands for a missing network.
test.each([
  ['no network', (phone: Phone) => phone.fail('request.accountLogin', 0), '请求失败：请检查网络'],
  ['a reply without a token', (phone: Phone) => phone.answerWith('request.accountLogin', {}), '请求失败，请稍后再试或反馈问题'],
  ['a reply without data', (phone: Phone) => phone.answerWith('request.accountLogin', null), '请求失败，请稍后再试或反馈问题'],
])('%s ends the login with a message', async (_, prepare, message) => {
  const phone = await startPhone()
  prepare(phone)
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.type('输入工号或手机号', '1005')
  await phone.type('输入密码', 'practice')
  await phone.tap('点击登录')
  await phone.sees(message)
  expect(phone.screen).toBe('/pages/login/login')
})

// The reply is released after the user has moved on to the application screen. It must neither
// change that screen nor log him in.
test('a late reply throws nobody out of what he opened meanwhile', async () => {
  const phone = await startPhone()
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.type('输入工号或手机号', '1005')
  await phone.type('输入密码', 'practice')
  const release = phone.hold('request.accountLogin')
  await phone.tap('点击登录')
  await phone.tap('合作申请')
  release()
  await phone.idle()
  expect([phone.screen, store.loginStatus]).toEqual(['/pages/entryApply/cooperationMode', false])
})

test('a new password is set with a code and works', async () => {
  const phone = await startPhone()
  phone.open('login')
  await phone.tap('账号密码登录')
  await phone.tap('忘记密码')
  await phone.type('输入重置密码手机号', '13800001006')
  await phone.tap('获取验证码')
  await phone.sees('发送成功')
  await phone.type('六位验证码', '246810')
  await phone.type('输入新密码', 'abc12')
  // This also differs from the five characters typed above, yet the complaint about the length
  // comes first; the comparison is reached once the new password has seven.
  await phone.type('确认新密码', 'different')
  await phone.tap('重置密码')
  await phone.sees('密码长度不能小于6位')
  await phone.type('输入新密码', 'better1')
  await phone.tap('重置密码')
  await phone.sees('两次输入的密码不一致')
  await phone.type('确认新密码', 'better1')
  await phone.tap('重置密码')
  await phone.sees('忘记密码')
  await phone.type('输入工号或手机号', '1006')
  await phone.type('输入密码', 'better1')
  await phone.tap('点击登录')
  await phone.until(() => phone.screen === '/pages/index/home', 'the home tab is open')
})

// For "+86 138 0000 1005" the country code goes first, then the blanks, leaving 13800001005. The
// thirteen digits of the last case are cut to eleven. "1380" splits into "138", "0" and an empty
// part, which is dropped, so no hyphen trails.
test.each([
  ['138-0000-1005', '13800001005', '138-0000-1005'],
  ['+86 138 0000 1005', '13800001005', '138-0000-1005'],
  ['1380', '1380', '138-0'],
  ['1380000100599', '13800001005', '138-0000-1005'],
])('a phone number typed as %s', (typed, digits, shown) => {
  expect(digitsOf(typed)).toBe(digits)
  expect(groupPhone(digits)).toBe(shown)
})
