import { top } from './slow-phone.mjs'

/** @typedef {import('./slow-phone.mjs').SlowPhone} SlowPhone */
/** @typedef {import('playwright-core').Page} Page */

const allLoaded = (/** @type {Page} */ page) =>
  page.waitForFunction((top) => (document.querySelector(`${top} .scroller`)?.scrollHeight ?? 0) > 200_000, top)

/**
 * Opens the gallery's list with 2,000 rows: a picture and four lines each.
 * @param {Page} page
 */
export async function plainRows(page) {
  await page.evaluate(() => (location.hash = '#/gallery?example=PagedList'))
  // The one that is open for the second time: the first may still be on its way out.
  await page.locator(top).getByText('载入2000行').click()
  await allLoaded(page)
}

/**
 * Opens 二手房 with 2,000 rows: those of the server's first page over and over, each with a number and a cover of its own.
 * @param {Page} page
 */
export async function listings(page) {
  await page.route(/selectAllHouseResourceNew/, async (route) => {
    /** @type {{ data: { list: { coverUrl: string }[] } }} */
    const reply = await (await route.fetch()).json()
    const { list } = reply.data
    const rows = Array.from({ length: 2000 }, (_, id) => {
      const row = list[id % list.length]
      return { ...row, id, propertyNo: `CD${10_000_000 + id}`, coverUrl: row?.coverUrl.replace(/[^/]+\.png/, `${id}.png`) }
    })
    await route.fulfill({ json: { ...reply, data: { list: rows, hasNextPage: false } } })
  })
  await page.locator('.house-entries').getByText('二手房').click()
  await allLoaded(page)
  await page.unrouteAll()
}

/**
 * Flings a list for some 20 s, and tells how long the frames of the main thread took and the most elements that the page had.
 * @param {SlowPhone} phone
 * @param {(page: Page) => Promise<void>} openList
 */
export async function fling({ page, devtools }, openList) {
  await openList(page)
  await page.waitForTimeout(1000)
  // What the screens before it left behind is not the list's. Its own garbage is collected on the way, and counts.
  await devtools.send('HeapProfiler.collectGarbage')
  const watching = await page.evaluateHandle(() => {
    const seen = { frames: /** @type {number[]} */ ([]), elements: 0, stop: false }
    const elements = document.getElementsByTagName('*')
    let last = performance.now()
    const frame = () => {
      const now = performance.now()
      seen.frames.push(now - last)
      seen.elements = Math.max(seen.elements, elements.length)
      last = now
      if (!seen.stop) requestAnimationFrame(frame)
    }
    requestAnimationFrame(frame)
    return seen
  })
  // A wheel: a finger would leave the screen at once, and nothing would scroll.
  for (const yDistance of [-6000, -6000, -20_000, 6000, -60_000, 20_000])
    await devtools.send('Input.synthesizeScrollGesture', { x: 180, y: 500, yDistance, speed: 6000, gestureSourceType: 'mouse' })
  const seen = await watching.evaluate((seen) => Object.assign(seen, { stop: true }))
  await page.goBack()
  return seen
}
