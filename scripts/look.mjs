/**
 * Takes pictures of the app that `npm run dev` serves, and prints the errors of the page.
 *   node scripts/look.mjs out.png customerDtail?customerId=500001 --tap 跟进    a route name or address, then steps
 *   node scripts/look.mjs out.png customerDtail --feature customers            that screen, as its openings.ts opens it
 *   node scripts/look.mjs folder --feature customers                           every opening of the feature
 * Steps, in their order: --tap text, --click selector, --fill "placeholder=text", --scroll px, --wait ms, --shot file.
 * Also: --as 1005 ("" for nobody), --width 320, --letters 130 (as a phone enlarges them, in %), --at http://…
 */
import { join } from 'node:path'
import { launch, phone, signIn, watchRequests } from './browser.mjs'

/** @typedef {{ address: string, name?: string, as: string, params?: object, store?: object }} Opening */

const [out = 'look.png', ...rest] = process.argv.slice(2)
/** @type {Record<string, string | undefined>} */
const options = { at: `http://127.0.0.1:${process.env.PORT || 5173}`, width: '375', letters: '100', as: undefined, feature: undefined }
/** @type {[string, string][]} */
const steps = []
let route = ''
while (rest.length) {
  const word = /** @type {string} */ (rest.shift())
  if (!word.startsWith('--')) route = word.replace(/^#\//, '')
  else if (word.slice(2) in options) options[word.slice(2)] = rest.shift()
  else steps.push([word.slice(2), rest.shift() ?? ''])
}
const { feature } = options
const at = (options.at ?? '').replace(/\/$/, '')

const said = new Set()
/** @param {string} text */
function say(text) {
  const line = text.split('\n').slice(0, 2).join(' ').slice(0, 300)
  if (!said.has(line)) console.error(line)
  said.add(line)
}

/** @returns {Promise<Opening[]>} */
async function wanted() {
  if (!feature) return [{ address: route, as: '1005' }]
  /** @type {Opening[]} */
  const all = await (await fetch(`${at}/openings/${feature}`)).json()
  if (!route) return all
  const found = all.find(({ address, name }) => name === route || address.endsWith(route))
  if (!found) throw new Error(`${feature} has no opening for ${route}`)
  return [found]
}

/** @param {string} account */
async function newPhone(account) {
  const page = await (await browser.newContext({ ...phone, viewport: { width: Number(options.width), height: 812 } })).newPage()
  page.on('pageerror', (error) => say(`page: ${error.message}`))
  page.on('console', (message) => message.type() === 'error' && say(`console: ${message.text()}`))
  const idle = watchRequests(page)
  page.setDefaultTimeout(60_000)
  if (account) await signIn(page, at, account)
  else await page.goto(at)
  await idle()
  await page.addStyleTag({ content: `body { -webkit-text-size-adjust: ${options.letters}% !important }` })
  page.setDefaultTimeout(15_000)
  return { page, idle }
}

/**
 * @param {Awaited<ReturnType<typeof newPhone>>} phone
 * @param {Opening} opening
 */
async function show({ page, idle }, opening) {
  await page.evaluate(async ({ address, params, store }) => {
    // The app's own copy of a module, whatever mark of its last change the address bears.
    const own = (/** @type {string} */ path) =>
      import(performance.getEntriesByType('resource').find(({ name }) => name.includes(path))?.name ?? path)
    // Openings are made on the server, which doesn't know its own address.
    const here = (values = {}) => JSON.parse(JSON.stringify(values).replaceAll('"/api/', `"${location.origin}/api/`))
    Object.assign((await own('/src/store/fields.ts')).store, here(store))
    ;(await own('/src/runtime/questions/notices.ts')).clearNotices()
    if (address) (await own('/src/runtime/navigation/stack.ts')).openLink(address, here(params))
  }, opening)
  const app = page.locator('#app')
  for (const [step, text] of steps) {
    await idle()
    const [placeholder = '', ...typed] = text.split('=')
    if (step === 'tap') await app.getByText(text, { exact: true }).locator('visible=true').last().click()
    else if (step === 'click') await page.locator(text).locator('visible=true').last().click()
    else if (step === 'wait') await page.waitForTimeout(Number(text))
    else if (step === 'scroll') await page.mouse.move(160, 400).then(() => page.mouse.wheel(0, Number(text)))
    else if (step === 'fill') await app.getByPlaceholder(placeholder).locator('visible=true').last().fill(typed.join('='))
    else if (step === 'shot') await page.screenshot({ path: text })
    else throw new Error(`There is no step --${step}`)
  }
  await idle()
  await page.waitForTimeout(300)
}

const openings = await wanted()
const browser = await launch()
/** @type {Map<string, Awaited<ReturnType<typeof newPhone>>>} */
const phones = new Map()
try {
  for (const [index, opening] of openings.entries()) {
    const account = options.as ?? opening.as
    const one = phones.get(account) ?? (await newPhone(account))
    phones.set(account, one)
    await show(one, opening).catch((error) => {
      say(`look: ${error}`)
      process.exitCode = 1
    })
    const name = `${String(index + 1).padStart(2, '0')}-${opening.address.split('/').slice(-2).join('-')}.png`
    await one.page.screenshot({ path: feature && !route ? join(out, name) : out })
  }
} finally {
  await browser.close()
}
