import { phone, signIn } from '../browser.mjs'

/** @typedef {{ page: import('playwright-core').Page, devtools: import('playwright-core').CDPSession }} SlowPhone */

/** The screen that is in sight. */
export const top = '.host:not(.under)'

/**
 * A phone whose processor is slowed four times, on 1.6 Mbit/s with 150 ms delay.
 * @param {import('playwright-core').Browser} browser
 * @param {{ address: string, account: string }} [login] who has logged in before it gets slow
 * @returns {Promise<SlowPhone>}
 */
export async function slowPhone(browser, login) {
  const page = await (await browser.newContext(phone)).newPage()
  if (login) await signIn(page, login.address, login.account)
  const devtools = await page.context().newCDPSession(page)
  const speed = (1.6 * 1024 * 1024) / 8
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: speed,
    uploadThroughput: speed,
  })
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { page, devtools }
}

export const median = (/** @type {number[]} */ times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0

/**
 * Waits in the page until something is painted, and tells when, in ms since `from`.
 * @param {import('playwright-core').Page} page
 * @param {string} selector
 * @param {{ hash?: string, tap?: string }} [way] an address to go to, or what to tap; without one, time counts from the start of loading
 */
export const paintedAfter = (page, selector, way) =>
  page.evaluate(
    async ({ selector, way }) => {
      const from = way ? performance.now() : 0
      if (way?.hash) location.hash = way.hash
      if (way?.tap) /** @type {HTMLElement} */ (document.querySelector(way.tap)).click()
      const frame = () => new Promise((resolve) => requestAnimationFrame(resolve))
      while (!document.querySelector(selector)?.textContent) {
        if (performance.now() - from > 30_000) throw new Error(`${selector} doesn't show`)
        await frame()
      }
      // The frame that holds it has been handed over when the next task runs.
      await new Promise((resolve) => setTimeout(resolve))
      return performance.now() - from
    },
    { selector, way },
  )
