// @vitest-environment node
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

test('text from outside can’t run anything, and its links don’t take the app away', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  // Each payload would set `ran` on the page's window if it ran, so a single check at the end
  // covers them together.
  const html = `<p style="color:red" onclick="ran=1">好<script>ran=1</script><img src="x" onerror="ran=1"></p>
    <svg onload="ran=1"></svg><iframe srcdoc="<script>parent.ran=1</script>"></iframe><form><input></form>
    <a href="javascript:ran=1">坏</a><a href="https://evil.test">链接</a>
    <img src="/icon.svg" usemap="#m" width="80"><map name="m"><area shape="default" href="https://evil.test"></map>`
  // The route is in place before the hash changes, so the page shows this markup as the answer.
  const answer = { responseCode: 200, responseMessage: '', data: { ask: '怎样报备', answer: html, photoMap: null, videoMap: null } }
  await page.route(/getAssistantAnswerAForAgent/, (route) => route.fulfill({ json: answer }))
  await page.evaluate(() => (location.hash = '#/answerHelp?id=1&typeId=1'))
  const text = page.locator('.rich-text')
  await text.getByText('好').click()
  await text.getByText('坏').click()
  await text.getByText('链接').click()
  await page.getByText('无法打开该链接').waitFor()
  // The harmless colour must survive, or stripping all markup would pass too.
  expect(await text.getByText('好').evaluate((element) => getComputedStyle(element).color)).toBe('rgb(255, 0, 0)')
  expect(await text.locator('form, input, iframe, script, svg, area').count()).toBe(0)
  // `typeof` gives 'undefined' for a name that was never set, where reading it would throw.
  expect(await page.evaluate('typeof ran')).toBe('undefined')
  // One page means that the link opened no second tab; the URL shows that this one stayed.
  expect(page.context().pages()).toHaveLength(1)
  expect(page.url()).toContain(app.address)
})
