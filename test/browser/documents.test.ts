// @vitest-environment node
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

test('the history stays in step with the screens after a link was followed inside a contract', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  await page.getByRole('navigation').getByText('客户').click()
  await page.locator('.customer-card', { hasText: '有效', hasNotText: '单边客户' }).first().click()
  await page.getByText('单边代理合同').click()
  await page.getByText('待签署').waitFor()
  // This address is kept because the way back out of the contract must lead exactly here.
  const detail = page.url()
  await page.getByText('待签署').click()
  const contract = page.frameLocator('iframe')
  // This runs in the document of the frame, so `location` moves the frame and not the app around
  // it, yet the page's history grows by it.
  await contract.getByText('委托事项').evaluate(() => (location.href = '/api/store'))
  await contract.getByText('打开应用').waitFor()

  await page.getByLabel('返回').last().click()
  await expect.poll(() => page.url()).toBe(detail)
  // If an entry of the frame were left over, this step would be spent on it and the text would
  // stay.
  await page.evaluate(() => history.back())
  await expect.poll(() => page.getByText('待签署').count()).toBe(0)
})
