/**
 * Prints the budgets of the app with what was measured: on the production build, with the processor slowed four times
 * and 1.6 Mbit/s with 150 ms delay. It is a report, not a test.
 */
import { launch, phone, signIn, watchRequests } from './browser.mjs'
import { buildAll } from './prepare.mjs'
import { startServer } from './server.mjs'

// Long lists and plain screens to open come from the developers' gallery.
process.env.VITE_GALLERY = '1'
buildAll()

const server = await startServer()
const { address } = server
const browser = await launch()

/** @typedef {{ page: import('playwright-core').Page, devtools: import('playwright-core').CDPSession }} SlowPhone */

/** @returns {Promise<SlowPhone>} */
async function newPhone() {
  const page = await (await browser.newContext(phone)).newPage()
  return { page, devtools: await page.context().newCDPSession(page) }
}

/** @param {SlowPhone} phone */
async function slowDown({ devtools }) {
  const speed = (1.6 * 1024 * 1024) / 8
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: speed,
    uploadThroughput: speed,
  })
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/**
 * Waits in the page until something is painted, and tells when, in ms since `from`.
 * @param {import('playwright-core').Page} page
 * @param {string} selector
 * @param {string} [hash] where to go first; without it, time counts from the start of loading
 */
const paintedAfter = (page, selector, hash) =>
  page.evaluate(
    async ([selector, hash]) => {
      const from = hash ? performance.now() : 0
      if (hash) location.hash = hash
      const frame = () => new Promise((resolve) => requestAnimationFrame(resolve))
      while (!document.querySelector(/** @type {string} */ (selector))?.textContent) await frame()
      // The frame that holds it has been handed over when the next task runs.
      await new Promise((resolve) => setTimeout(resolve))
      return performance.now() - from
    },
    [selector, hash],
  )

async function login() {
  const phone = await newPhone()
  await slowDown(phone)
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

/** @param {SlowPhone} phone */
async function pushedScreen({ page }) {
  const times = []
  for (let round = 0; round < 8; round++) {
    times.push(await paintedAfter(page, '.host:not(.under) .van-cell', '#/gallery'))
    await page.goBack()
    await page.locator('.host:not(.under) .van-cell').first().waitFor({ state: 'detached' })
    await page.waitForTimeout(400)
  }
  // The first time loads its code.
  return median(times.slice(1))
}

const median = (/** @type {number[]} */ times) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0

/** @param {SlowPhone} phone */
async function longList({ page, devtools }) {
  // Lists show photos. The drawings of the practice server take longer to paint without a graphics processor.
  const photo = await page.screenshot({ type: 'jpeg', clip: { x: 0, y: 100, width: 224, height: 184 } })
  await page.route('**/pictures/house/*', (route) => route.fulfill({ contentType: 'image/jpeg', body: photo }))
  await page.evaluate(() => (location.hash = '#/gallery?example=PagedList'))
  await page.getByText('载入2000行').click()
  await page.waitForFunction(() => (document.querySelector('.host:not(.under) .scroller')?.scrollHeight ?? 0) > 200_000)
  await page.waitForTimeout(1000)
  await page.evaluate(() => {
    const seen = { frame: 0, elements: 0, stop: false }
    Object.assign(window, { seen })
    let last = performance.now()
    const frame = () => {
      const now = performance.now()
      seen.frame = Math.max(seen.frame, now - last)
      seen.elements = Math.max(seen.elements, document.querySelectorAll('*').length)
      last = now
      if (!seen.stop) requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
  })
  // A wheel: a finger would leave the screen at once, and nothing would scroll.
  for (const yDistance of [-6000, -6000, -20_000, 6000, -60_000, 20_000])
    await devtools.send('Input.synthesizeScrollGesture', { x: 180, y: 500, yDistance, speed: 6000, gestureSourceType: 'mouse' })
  const seen = await page.evaluate(() => {
    const { seen } = /** @type {{ seen: { frame: number, elements: number, stop: boolean } }} */ (/** @type {unknown} */ (window))
    seen.stop = true
    return seen
  })
  await page.goBack()
  return seen
}

/** @param {SlowPhone} phone */
async function memory({ page, devtools }) {
  const idle = watchRequests(page)
  const visit = async (/** @type {number} */ times) => {
    for (let visit = 0; visit < times; visit++) {
      await page.evaluate(() => (location.hash = '#/gallery?example=Sheet'))
      await page.locator('.host:not(.under) .van-cell').first().waitFor()
      await page.goBack()
      await page.locator('.host:not(.under) .van-cell').first().waitFor({ state: 'detached' })
    }
    // The tab under the screens asks for its figures each time; what waits for an answer is not kept.
    await idle()
    for (let round = 0; round < 3; round++) await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize
  }
  const before = await visit(5)
  return (await visit(100)) / before - 1
}

/** @type {{ what: string, budget: string, measured: string, kept: boolean }[]} */
const rows = []
const add = (/** @type {string} */ what, /** @type {number} */ measured, /** @type {number} */ budget, /** @type {string} */ unit) =>
  rows.push({ what, budget: `${budget} ${unit}`, measured: `${Math.round(measured * 10) / 10} ${unit}`, kept: measured <= budget })

try {
  const { time, scripts } = await login()
  const times = [time]
  while (times.length < 5) times.push((await login()).time)
  add('JavaScript for the login screen, compressed', scripts / 1024, 100, 'KB')
  add('first content on the login screen', median(times), 1200, 'ms')

  const phone = await newPhone()
  await signIn(phone.page, address, '1005')
  await slowDown(phone)
  add("a pushed screen's first content, code already loaded", await pushedScreen(phone), 100, 'ms')
  const { frame, elements } = await longList(phone)
  add('longest frame while scrolling 2,000 loaded rows', frame, 50, 'ms')
  add('elements in the page while scrolling them', elements, 1500, '')
  add('memory kept after opening and closing 100 screens', (await memory(phone)) * 100, 10, '%')
  console.table(rows)
} finally {
  await browser.close()
  await server.stop()
}
