/**
 * Takes a picture of a screen of the app that `npm run dev` serves:
 *   node scripts/look.mjs out.png [route name, or "#/name?id=1"] [--as 1005] [--tap text]… [--fill "placeholder=text"]… [--at http://…]
 * Steps run in their order. Errors of the page are printed.
 */
import { launch, phone, signIn, watchRequests } from './browser.mjs'

const [file = 'look.png', ...rest] = process.argv.slice(2)
let [account, address, route] = ['1005', `http://127.0.0.1:${process.env.PORT || 5173}`, '']
/** @type {[string, string][]} */
const steps = []
while (rest.length) {
  const word = /** @type {string} */ (rest.shift())
  if (word === '--as') account = rest.shift() ?? ''
  else if (word === '--at') address = rest.shift() ?? ''
  else if (word.startsWith('--')) steps.push([word.slice(2), rest.shift() ?? ''])
  else route = word
}

const browser = await launch()
const page = await (await browser.newContext(phone)).newPage()
page.setDefaultTimeout(10_000)
const said = new Set()
/** @param {string} text */
const say = (text) => {
  const line = text.split('\n').slice(0, 2).join(' ').slice(0, 300)
  if (!said.has(line)) console.error(line)
  said.add(line)
}
page.on('pageerror', (error) => say(`page: ${error.message}`))
page.on('console', (message) => message.type() === 'error' && say(`console: ${message.text()}`))

const idle = watchRequests(page)

try {
  if (account) await signIn(page, address, account)
  else await page.goto(address)
  if (route) await page.evaluate((hash) => (location.hash = hash), route.startsWith('#') ? route : `#/${route}`)
  for (const [step, text] of steps) {
    const top = page.locator('#app')
    if (step === 'tap') await top.getByText(text, { exact: true }).locator('visible=true').last().click()
    else if (step === 'click') await page.locator(text).locator('visible=true').last().click()
    else if (step === 'wait') await page.waitForTimeout(Number(text))
    else if (step === 'scroll') await page.mouse.move(180, 400).then(() => page.mouse.wheel(0, Number(text)))
    else if (step === 'fill') await top.getByPlaceholder(text.split('=')[0] ?? '').locator('visible=true').last().fill(text.slice(text.indexOf('=') + 1))
    else throw new Error(`There is no step --${step}`)
  }
  await idle()
  await page.waitForTimeout(500)
} catch (error) {
  say(`look: ${error}`)
  process.exitCode = 1
} finally {
  await page.screenshot({ path: file })
  await browser.close()
}
