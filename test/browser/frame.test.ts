// @vitest-environment node
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

test('going back and reloading keep the open screens', async () => {
  const page = await app.newPhone()
  const errors: string[] = []
  page.on('pageerror', ({ message }) => errors.push(message))
  await signIn(page, app.address, '1005')
  const title = page.locator('.host:not(.under) .title-bar h1')

  await page.evaluate(() => (location.hash = '#/mine'))
  await expect.poll(() => page.locator('.host').count()).toBe(2)
  await page.goBack()
  await expect.poll(() => page.locator('.host').count()).toBe(1)
  await page.evaluate(() => (location.hash = '#/mine'))
  await page.evaluate(() => (location.hash = '#/privacyPolicy?type=1'))
  await expect.poll(() => page.url()).toContain('#/privacyPolicy?type=1')
  await page.reload()
  await expect.poll(() => page.locator('.host').count()).toBe(3)
  await expect.poll(() => page.url()).toContain('#/privacyPolicy?type=1')

  await page.goBack()
  await expect.poll(() => title.innerText()).toBe('设置')
  await page.getByLabel('返回').locator('visible=true').click()
  await expect.poll(() => page.locator('.host').count()).toBe(1)
  await page.getByRole('navigation').getByText('客户').click()
  await expect.poll(() => page.url()).toContain('customer1')

  const next = await page.context().newPage()
  await next.goto(app.address)
  await next.locator('.tab-bar').waitFor()
  await next.evaluate(() => (location.hash = '#/mine'))
  await expect.poll(() => next.locator('.host').count()).toBe(2)
  await next.goBack()
  await expect.poll(() => next.locator('.host').count()).toBe(1)
  expect(errors).toEqual([])
}, 60_000)
