import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { chromium } from 'playwright-core'

/** Finds Chromium: by setting, on PATH, or where Playwright installs its own. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim()
    } catch {
      // The next name may be there.
    }
  }
  const own = chromium.executablePath()
  return existsSync(own) ? own : undefined
}

export const phone = {
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
}

export function launch() {
  const args = ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run', '--disable-quic']
  return chromium.launch({
    executablePath: findChromium(),
    args: [...args, '--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  })
}

/**
 * Opens the app and logs in by password, as a person would.
 * @param {import('playwright-core').Page} page
 * @param {string} address of the app
 * @param {string} account employee number or phone number
 */
export async function signIn(page, address, account) {
  await page.goto(address)
  await page.getByText('已有账号，去登录').click()
  await enterPassword(page, account)
}

/**
 * Logs in from the login screen, and waits for the home tab.
 * @param {import('playwright-core').Page} page
 * @param {string} account
 */
export async function enterPassword(page, account) {
  await page.getByText('账号密码登录').click()
  await page.getByPlaceholder('输入工号或手机号').fill(account)
  await page.getByPlaceholder('输入密码').fill('practice')
  await page.getByText('点击登录').click()
  await page.locator('.tab-bar').waitFor()
  await page.locator('.toast').waitFor({ state: 'detached' })
}

/**
 * Waits until the page asks for nothing more, 10 s at most. The live connection of the chat never ends, so it doesn't count.
 * @param {import('playwright-core').Page} page
 */
export function watchRequests(page) {
  const running = new Set()
  page.on('request', (request) => request.url().includes('/chat/live') || running.add(request))
  page.on('requestfinished', (request) => running.delete(request))
  page.on('requestfailed', (request) => running.delete(request))
  return async () => {
    for (let quiet = 0, left = 100; quiet < 5 && left; left--) {
      quiet = running.size ? 0 : quiet + 1
      await page.waitForTimeout(100)
    }
  }
}
