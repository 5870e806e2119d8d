/**
 * Prints the budgets of the app with what was measured: on the production build, with the processor slowed four times
 * and 1.6 Mbit/s with 150 ms delay. It is a report, not a test. `npm run bench -- lists` measures that part alone.
 */
import { fling, listings, plainRows } from './bench/long-list.mjs'
import { firstContent, keystroke, listingDetail, login, memory } from './bench/measures.mjs'
import { median, slowPhone } from './bench/slow-phone.mjs'
import { launch } from './browser.mjs'
import { buildAll } from './prepare.mjs'
import { startServer } from './server.mjs'

// Long lists and plain screens to open come from the developers' gallery.
process.env.VITE_GALLERY = '1'
buildAll()

const server = await startServer()
const { address } = server
const browser = await launch()

/** @type {{ what: string, budget: string, measured: string, kept: boolean }[]} */
const rows = []
const add = (/** @type {string} */ what, /** @type {number} */ measured, /** @type {number} */ budget, /** @type {string} */ unit) =>
  rows.push({ what, budget: `${budget} ${unit}`, measured: `${Math.round(measured * 10) / 10} ${unit}`, kept: measured <= budget })

const parts = {
  async login() {
    const logins = []
    while (logins.length < 5) logins.push(await login(await slowPhone(browser), address))
    add('JavaScript for the login screen, compressed', median(logins.map(({ scripts }) => scripts)) / 1024, 80, 'KB')
    add('first content on the login screen', median(logins.map(({ time }) => time)), 1200, 'ms')
  },

  async lists() {
    const agent = await slowPhone(browser, { address, account: '1005' })
    for (const [what, openList] of Object.entries({ 'loaded rows': plainRows, 'listings of 二手房': listings })) {
      const flings = []
      while (flings.length < 3) flings.push(await fling(agent, openList))
      const longest = flings.map(({ frames }) => Math.round(Math.max(...frames)))
      const frames = flings.flatMap(({ frames }) => frames)
      const share = ((frames.filter((time) => time > 50).length / frames.length) * 100).toFixed(1)
      add(`longest frame while scrolling 2,000 ${what} (${longest.join(', ')}; ${share}% over 50)`, median(longest), 50, 'ms')
      add('elements in the page while scrolling them', Math.max(...flings.map(({ elements }) => elements)), 1500, '')
    }
    await agent.page.close()
  },

  async screens() {
    const agent = await slowPhone(browser, { address, account: '1005' })
    add("a pushed screen's first content, code already loaded", await firstContent(agent, { hash: '#/gallery' }, '.van-cell'), 100, 'ms')
    add('first content of the listing detail, code already loaded', await listingDetail(agent), 200, 'ms')
    add('memory kept after opening and closing 100 screens', (await memory(agent)) * 100, 10, '%')
    await agent.page.close()
  },

  async typing() {
    const signer = await slowPhone(browser, { address, account: '1001' })
    add('a keystroke in the sale contract form', await keystroke(signer), 50, 'ms')
  },
}

const asked = process.argv.slice(2)
try {
  for (const [name, measure] of Object.entries(parts)) if (!asked.length || asked.includes(name)) await measure()
  console.table(rows)
} finally {
  await browser.close()
  await server.stop()
}
