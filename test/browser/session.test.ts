// @vitest-environment node
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { enterPassword, signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

/**
 * Covered screens stay in the document with the class `under`, so a search of the whole page could
 * hit their text as well.
 */
const top = (page: Page) => page.locator('.host:not(.under)')
const tab = (page: Page) => page.locator('.tab-bar [aria-current]').innerText()
/**
 * Changes only the hash, so the running app moves to the screen without loading anew.
 */
const openSettings = (page: Page) => page.evaluate(() => (location.hash = '#/mine'))
const loginScreen = (page: Page) => top(page).getByText('欢迎登录').waitFor()

test('a login by code survives a reload on any screen, until the user logs out', async () => {
  const page = await app.newPhone()
  await page.goto(`${app.address}/#/mine`)
  await loginScreen(page)
  await page.getByPlaceholder('输入手机号').fill('13800001000')
  await page.getByText('获取验证码').click()
  await page.getByText('s后重新获取').waitFor()
  await page.getByPlaceholder('六位验证码').fill('246810')
  await page.getByText('点击登录').click()
  await expect.poll(() => tab(page)).toBe('待办')

  // The chosen city is there to be looked for after the reload, beside the login itself.
  await openSettings(page)
  await top(page).getByText('切换城市').click()
  await page.locator('.van-picker__confirm').waitFor()
  const wheel = page.locator('.van-picker-column').last()
  await wheel.getByText('西昌').click()
  await page.locator('.van-picker__confirm').click()
  // The row must show the new city before the reload, or the page could be gone before the choice
  // has taken effect.
  await top(page).locator('.van-cell', { hasText: '切换城市' }).getByText('西昌').waitFor()
  await page.reload()
  await top(page).getByText('【1000】').waitFor()
  await top(page).locator('.van-cell', { hasText: '切换城市' }).getByText('西昌').waitFor()

  await top(page).getByText('退出登录').click()
  await page.getByText('确认', { exact: true }).click()
  await loginScreen(page)
  // A second reload shows that logging out has lasted, and not just changed the screen.
  await page.reload()
  await loginScreen(page)
  // One host means that the login screen lies on no other, so there is nothing to go back to.
  expect(await page.locator('.host').count()).toBe(1)
})

test('a start on which a part of the app can’t be loaded says so, and the next one goes on', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1006')
  // Set after signing in, so that the app first starts whole and only the reload misses this part.
  await page.route('**/directory-*.js', (route) => route.abort())
  await page.reload()
  await page.getByText('应用加载失败').waitFor()
  // The block must be lifted before the next reload, which has to fetch the same part.
  await page.unroute('**/directory-*.js')
  await page.reload()
  await expect.poll(() => tab(page)).toBe('首页')
})

// The reset goes by the phone number and the login by the account number. Both have to lead to the
// same account, or the new password wouldn't fit.
test('a forgotten password is replaced, and the new one opens the home tab', async () => {
  const page = await app.newPhone()
  await page.goto(`${app.address}/#/login`)
  await page.getByText('账号密码登录').click()
  await page.getByText('忘记密码').click()
  await page.getByPlaceholder('输入重置密码手机号').fill('13800001006')
  await page.getByText('获取验证码').click()
  await page.getByText('s后重新获取').waitFor()
  await page.getByPlaceholder('六位验证码').fill('246810')
  await page.getByPlaceholder('输入新密码').fill('better1')
  await page.getByPlaceholder('确认新密码').fill('better1')
  await page.getByText('重置密码').click()
  await page.getByPlaceholder('输入工号或手机号').fill('1006')
  await page.getByPlaceholder('输入密码').fill('better1')
  await page.getByText('点击登录').click()
  await expect.poll(() => tab(page)).toBe('首页')
})

// The third entry is both the button on the practice page and what tells the cases apart further
// down.
test.each([
  ['1005', '李思琪', '登录失效', '登陆失效，请重新登陆'],
  ['1007', '张佳怡', '在别处登录', '检测到异地登录，如非本人操作，请及时变更密码'],
])('the login of %s ends from outside: %s, %s', async (account, name, what, message) => {
  const page = await app.newPhone()
  await signIn(page, app.address, account)
  await openSettings(page)
  // A second tab in the same context, so the app's own page stays open meanwhile.
  const outside = await page.context().newPage()
  await outside.goto(`${app.address}/practice`)
  await outside.locator('tr', { hasText: name }).getByText(what).click()
  // The app learns of it only with its next request, which the reload below brings about. Without
  // this wait the reload might come too early.
  await outside.getByText('下一个请求会被告知').waitFor()

  await page.reload()
  await page.locator('.toast, .question-cover', { hasText: message }).waitFor()
  // The login from elsewhere is told in a question that has to be confirmed. The expired one needs
  // no answer.
  if (what === '在别处登录') await page.getByText('确定', { exact: true }).click()
  await loginScreen(page)
  // Polled, since the login screen can be there before the others have gone.
  await expect.poll(() => page.locator('.host').count()).toBe(1)
  await enterPassword(page, account)
})
