// @vitest-environment node
import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

test('going back and reloading keep the open screens', async () => {
  const page = await app.newPhone()
  const errors: string[] = []
  // Errors thrown inside the page do not fail the test by themselves, so they are gathered here
  // and compared at the end.
  page.on('pageerror', ({ message }) => errors.push(message))
  await signIn(page, app.address, '1005')
  const title = page.locator('.host:not(.under) .title-bar h1')

  await page.evaluate(() => (location.hash = '#/mine'))
  // Covered screens count as hosts too: the tab is one and the screen opened over it the second.
  await expect.poll(() => page.locator('.host').count()).toBe(2)
  await page.goBack()
  await expect.poll(() => page.locator('.host').count()).toBe(1)
  await page.evaluate(() => (location.hash = '#/mine'))
  await page.evaluate(() => (location.hash = '#/privacyPolicy?type=1'))
  await expect.poll(() => page.url()).toContain('#/privacyPolicy?type=1')
  await page.reload()
  // Reloading must bring back the covered screens as well: the tab, the settings and the policy on
  // top make three.
  await expect.poll(() => page.locator('.host').count()).toBe(3)
  await expect.poll(() => page.url()).toContain('#/privacyPolicy?type=1')

  await page.goBack()
  await expect.poll(() => title.innerText()).toBe('设置')
  await page.locator('.host:not(.under)').getByLabel('返回').click()
  await expect.poll(() => page.locator('.host').count()).toBe(1)
  await page.getByRole('navigation').getByText('客户').click()
  await expect.poll(() => page.url()).toContain('#/customer')

  // A new page has a history of its own. It starts right on a screen that lies over the tab, and
  // still gets the tab beneath it, so that going back stays in the app.
  const next = await page.context().newPage()
  await next.goto(`${app.address}/#/mine`)
  await expect.poll(() => next.locator('.host').count()).toBe(2)
  await next.goBack()
  await expect.poll(() => next.locator('.host').count()).toBe(1)
  expect(errors).toEqual([])
})

test('going back on a tab closes what lies over it before it leaves the app', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  const title = page.getByText('上传发票', { exact: true })
  const openSheet = async () => {
    await page.getByText('通过代办重新上传发票').click()
    await expect.poll(() => title.isVisible()).toBe(true)
  }
  await page.getByRole('navigation').getByText('待办').click()
  await openSheet()
  await page.goBack()
  await expect.poll(() => title.isVisible()).toBe(false)

  // A sheet that was closed by a tap leaves nothing to go back through.
  await openSheet()
  await page.getByText('取消', { exact: true }).click()
  await expect.poll(() => title.isVisible()).toBe(false)
  // The sheet may be out of sight before the history has settled, so the depth is awaited too. At
  // 0 the next step back leaves the app for the blank page the phone began with.
  await expect.poll(() => page.evaluate(() => (history.state as { depth: number }).depth)).toBe(0)
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('the second tap of a double one does nothing on the screen that comes up, and going back is tapped as often as one likes', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  // Screens are at once in their place, and every second tap is a quick one, however slow the machine.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  // While the animation is paused it cannot run out, so the time in which a tap counts as the
  // second of a double one does not end.
  await page.addStyleTag({ content: '.double-tap { animation-play-state: paused }' })
  const depth = () => page.locator('.host').count()
  const tapTwice = async (button: Locator) => {
    // The place is measured before the first tap, because the button goes away with its screen.
    // The second tap hits the same point, whatever lies there by then.
    const { x, y, width, height } = (await button.boundingBox())!
    const tap = () => page.mouse.click(x + width / 2, y + height / 2)
    const before = await depth()
    await tap()
    // One screen fewer means the lower one is up, so the second tap is sure to meet that one.
    await expect.poll(depth).toBe(before - 1)
    await tap()
  }
  await page.evaluate(() => (location.hash = '#/houseNew'))
  await page.getByText('今日房源').waitFor()
  await page.evaluate(() => (location.hash = '#/newSecondHouseResourceSearch'))
  await page.getByText('历史搜索').waitFor()
  // Under it lies the box that opens the search.
  await tapTwice(page.getByText('取消', { exact: true }))
  // Three screens less the closed search make 2. Had the second tap reached the search box, there
  // would be 3 again.
  expect(await depth()).toBe(2)

  await page.evaluate(() => (location.hash = '#/estateList'))
  await page.getByPlaceholder('请输入小区名字进行搜索').waitFor()
  await tapTwice(page.locator('.host:not(.under)').getByLabel('返回'))
  // Here the second tap must count: from three screens the first tap leaves 2 and the second
  // leaves the tab alone.
  await expect.poll(depth).toBe(1)
})

test('a page that is older than the newest build is replaced when a screen needs the new one', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  const screens = '**/assets/CustomerTab*'
  // The file of the tab's code is answered as missing, as it would be for a page whose build has
  // been replaced.
  await page.route(screens, (route) => route.fulfill({ status: 404 }))
  await page.route(`${app.address}/`, async (route) => {
    // The start page is asked for in two ways. A fetch gets a page that names another script,
    // which makes the open one look old. A real load goes on to the server, and the missing file
    // is released first so that the screen can open afterwards.
    if (route.request().resourceType() === 'fetch')
      return route.fulfill({ body: '<script type="module" src="/assets/index-newer.js"></script>' })
    await page.unroute(screens)
    await route.continue()
  })
  await page.locator('.tab-bar').getByText('客户').click()
  await page.getByText('我的客源').waitFor()
})

test('an empty list is pulled down by the space under its text, too', async () => {
  const page = await app.newPhone()
  let asked = 0
  await page.route('**/proposeDonateVoluntarilyList*', (route) => {
    asked++
    return route.fulfill({ json: { responseCode: 200, data: { list: [] } } })
  })
  await signIn(page, app.address, '1003')
  await page.evaluate(() => (location.hash = '#/manualDonation'))
  const text = page.getByText('这段时间没有手动乐捐')
  await text.waitFor()
  // The count is taken once the empty list is shown, so that only what the pull asks for is added
  // to it.
  const before = asked

  const finger = await page.context().newCDPSession(page)
  const { y: top } = (await text.boundingBox())!
  // `below` is measured from the top edge of the text, so the finger starts 150 pixels under it,
  // in the empty space.
  const at = (below: number) => [{ x: 180, y: top + below }]
  // Playwright's own touchscreen only taps, so the drag is sent as raw touch events. From 150 to
  // 300 it pulls down by 150 pixels, in steps, and an empty list of points lifts the finger.
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(150) })
  for (const below of [200, 250, 300]) await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(below) })
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await expect.poll(() => asked).toBe(before + 1)
})
