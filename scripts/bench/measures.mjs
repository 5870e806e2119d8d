import { watchRequests } from '../browser.mjs'
import { median, paintedAfter, top } from './slow-phone.mjs'

/** @typedef {import('./slow-phone.mjs').SlowPhone} SlowPhone */

/**
 * @param {SlowPhone} phone one that has never opened the app
 * @param {string} address
 */
export async function login(phone, address) {
  let scripts = 0
  /** @type {Set<string>} */
  const requests = new Set()
  phone.devtools.on('Network.responseReceived', ({ type, requestId }) => type === 'Script' && requests.add(requestId))
  phone.devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (requests.has(requestId)) scripts += encodedDataLength
  })
  await phone.page.goto(`${address}/#/login`, { waitUntil: 'commit' })
  const time = await paintedAfter(phone.page, '.host .login')
  await phone.page.waitForLoadState('networkidle')
  await phone.page.context().close()
  return { time, scripts }
}

/**
 * Opens a screen again and again, and tells how long it usually takes until `content` is painted.
 * @param {SlowPhone} phone
 * @param {Parameters<typeof paintedAfter>[2]} way
 * @param {string} content
 */
export async function firstContent({ page }, way, content) {
  const idle = watchRequests(page)
  const times = []
  for (let round = 0; round < 8; round++) {
    times.push(await paintedAfter(page, `${top} ${content}`, way))
    await idle()
    await page.goBack()
    await page.locator(`${top} ${content}`).first().waitFor({ state: 'detached' })
    await idle()
  }
  // The first time loads its code.
  return median(times.slice(1))
}

/**
 * From the tap on a row of the list to the price.
 * @param {SlowPhone} phone
 */
export async function listingDetail(phone) {
  await phone.page.locator('.house-entries').getByText('二手房').click()
  await phone.page.locator(`${top} .listing-card`).first().waitFor()
  const time = await firstContent(phone, { tap: `${top} .listing-card` }, '.key-facts .price')
  await phone.page.goBack()
  return time
}

/**
 * Types into the longest step of a sale contract that is filled in, and tells how long a key usually takes until it is painted.
 * @param {SlowPhone} phone of a signer
 */
export async function keystroke({ page }) {
  const idle = watchRequests(page)
  await page.evaluate(() => (location.hash = '#/sellContractList'))
  await page.locator(top).getByText('编辑').first().click()
  await page.locator(top).getByText('合约信息').waitFor()
  await idle()
  await page.locator(top).getByText('合约信息').click()
  await page.locator(top).getByText('佣金信息').waitFor()
  await idle()
  const field = page.locator(`${top} input[inputmode=decimal]:enabled:not([readonly])`).first()
  await field.fill('')
  const times = []
  for (const key of '123456789') {
    const painted = await field.evaluateHandle((input) => ({
      after: new Promise((resolve) =>
        input.addEventListener(
          'keydown',
          ({ timeStamp }) => requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - timeStamp))),
          { once: true },
        ),
      ),
    }))
    await page.keyboard.press(key)
    times.push(Number(await painted.evaluate(({ after }) => after)))
    await page.waitForTimeout(200)
  }
  return median(times)
}

/** @param {SlowPhone} phone */
export async function memory({ page, devtools }) {
  const idle = watchRequests(page)
  const visit = async (/** @type {number} */ times) => {
    for (let visit = 0; visit < times; visit++) {
      await page.evaluate(() => (location.hash = '#/gallery?example=Sheet'))
      await page.locator(`${top} .van-cell`).first().waitFor()
      await page.goBack()
      await page.locator(`${top} .van-cell`).first().waitFor({ state: 'detached' })
    }
    // The tab under the screens asks for its figures each time; what waits for an answer is not kept.
    await idle()
    for (let round = 0; round < 3; round++) await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize
  }
  const before = await visit(5)
  return (await visit(100)) / before - 1
}
