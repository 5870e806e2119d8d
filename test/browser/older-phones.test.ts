// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { parse } from 'acorn'
import type { Browser, Page } from 'playwright-core'
import { afterEach, expect, test } from 'vitest'
import { phone, signIn } from '../../scripts/browser.mjs'
import { launchOld } from '../../scripts/old-chromium.mjs'
import { startServer } from '../../scripts/server.mjs'

/**
 * Kept out here so that `afterEach` can close them even when a test fails halfway.
 */
let server: Awaited<ReturnType<typeof startServer>> | undefined
let browser: Browser | undefined
/**
 * Filled by the page's listeners in `oldPhone` and judged after each test, so an error fails a
 * test whose own checks all passed.
 */
const errors: string[] = []
afterEach(async () => {
  await browser?.close()
  await server?.stop()
  server = undefined
  // `splice(0)` empties the list while handing it over, so one test's errors don't fail the next.
  // It comes last because a failure here would otherwise leave browser and server running.
  expect(errors.splice(0)).toEqual([])
})

/** Such a phone, and the address of a fresh practice server. */
async function oldPhone(version: 88 | 92): Promise<{ page: Page; address: string }> {
  // Assigned before the browser is launched, so that the server is stopped even if the launch
  // fails.
  server = await startServer()
  browser = await launchOld(version)
  const page = await (await browser.newContext({ ...phone, deviceScaleFactor: 1, reducedMotion: 'reduce' })).newPage()
  page.on('pageerror', ({ message }) => errors.push(message))
  page.on('console', (said) => said.type() === 'error' && errors.push(said.text()))
  page.setDefaultTimeout(90_000)
  return { page, address: server.address }
}

test.each([88, 92] as const)('in Chromium %i an agent looks at a listing, enters a customer and writes to colleagues', async (version) => {
  const { page, address } = await oldPhone(version)
  // Screens that were left stay in the page beneath the current one. A locator is looked up anew
  // at each use, so this follows every step from screen to screen.
  const top = page.locator('.host:not(.under)')
  const tap = (text: string) => top.getByText(text, { exact: true }).last().click()
  const type = (field: string, text: string) => top.getByLabel(field, { exact: true }).fill(text)
  await signIn(page, address, '1005')

  await page.locator('.house-entries').getByText('二手房').click()
  await top.locator('.listing-card').first().click()
  await top.getByText('建筑面积').waitFor()
  await top.getByLabel('查看地图').click()
  await top.locator('.found > button').first().click()
  await top.getByText('步行约').waitFor()
  await top.locator('.maplibregl-canvas').waitFor()
  // Twice, from the map to the listing and from there to the list; the third, further down, leads
  // back to where the tab bar is.
  await page.goBack()
  await page.goBack()
  await top.locator('.listing-card').first().waitFor()
  await page.goBack()

  await page.locator('.tab-bar').getByText('客户').click()
  await top.getByLabel('新增客户').click()
  await type('姓名', `周先生${version}`)
  // The version fills up the number to eleven digits: 13811112288 for 88.
  await type('联系电话', `138111122${version}`)
  for (const [field, amount] of Object.entries({ 最小意向价格: '100', 最大意向价格: '200', 最小意向面积: '40', 最大意向面积: '120' }))
    await type(field, amount)
  await tap('求购')
  await top.getByLabel('客户等级').click()
  await page.getByText('A', { exact: true }).click()
  await tap('提交')
  await top.locator('.customer-card', { hasText: `周先生${version}` }).waitFor()

  await page.locator('.tab-bar').getByText('微聊').click()
  await top.locator('.conversation', { hasText: '成都工作群' }).click()
  await type('输入消息', `周先生${version}想周六看房`)
  await tap('发送')
  await top.locator('.message', { hasText: `周先生${version}想周六看房` }).waitFor()
})

test('a box that has its height from its shape has one where shapes are unknown', async () => {
  const { page, address } = await oldPhone(88)
  await page.goto(`${address}/#/channelManger?type=2`)
  const box = page.locator('.paper-box').first()
  await box.waitFor()
  const { width, height } = (await box.boundingBox())!
  // About 0.631, and `toBeCloseTo` allows 0.005 either way: a box 300 wide must be 188 to 190
  // high. One without a height of its own would give nearly 0.
  expect(height / width).toBeCloseTo(540 / 856)
})

test('a phone that is older still reads what to do', async () => {
  const { page, address } = await oldPhone(88)
  // Has to be registered before the page is opened, so that the method is gone when the app's
  // first script runs.
  await page.addInitScript(() => Reflect.deleteProperty(Document.prototype, 'replaceChildren'))
  await page.goto(address)
  // The whole text of the page, so nothing of the app may stand beside the advice.
  expect(await page.locator('body').innerText()).toBe('请更新系统浏览器组件（Android System WebView）后再试')
})

/**
 * Written by the build, which has to run before the two tests below; without the folder they
 * throw.
 */
const folder = 'dist/app/assets'

test('the built app has only syntax that iOS 14 reads', () => {
  const scripts = readdirSync(folder).filter((name) => name.endsWith('js'))
  const unread = scripts.flatMap((name) => {
    const code = readFileSync(`${folder}/${name}`, 'utf8')
    // Sought by hand, because look-behind belongs to ES2018 and the parser below lets it pass,
    // while Safari on iOS 14 fails on it. The characters around it help to find the place.
    const lookBehind = /.{0,40}\(\?<[=!].{0,20}/.exec(code)
    if (lookBehind) return `${name}: ${lookBehind[0]}`
    try {
      // Throws on anything newer than ES2021, such as static blocks in classes. The error is
      // listed with the file's name, so one run shows all the files concerned.
      parse(code, { ecmaVersion: 2021, sourceType: 'module' })
      return []
    } catch (error) {
      return `${name}: ${String(error)}`
    }
  })
  // Without this an empty folder would pass, having nothing unreadable in it.
  expect(scripts.length).toBeGreaterThan(100)
  expect(unread).toEqual([])
})

test('the built style has no rule that old web views would leave out, where another does the same', () => {
  // Written for minified styles, with no space after the colon. `{justify-content:start}` is
  // found, while `flex-start` is not, nor is `transform:translate(…)`, since the property must
  // follow a brace or semicolon directly.
  const leftOut = /[;{](?:(?:justify-content|align-\w+):(?:start|end)\b|(?:translate|rotate|scale):)[^;}]*|:where\(/g
  const styles = readdirSync(folder).filter((name) => name.endsWith('css'))
  const found = styles.flatMap(
    (name) =>
      readFileSync(`${folder}/${name}`, 'utf8')
        .match(leftOut)
        ?.map((rule) => `${name}: ${rule}`) ?? [],
  )
  expect(found).toEqual([])
})
