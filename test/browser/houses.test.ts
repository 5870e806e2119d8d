// @vitest-environment node
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

test('far down a filtered list, one comes back from a listing to the same row', async () => {
  const page = await app.newPhone()
  const errors: string[] = []
  page.on('pageerror', ({ message }) => errors.push(message))
  await signIn(page, app.address, '1005')
  await page.locator('.house-entries').getByText('二手房').click()
  const cards = page.locator('.host:not(.under) .listing-card')
  await cards.first().waitFor()
  await page.getByText('户型', { exact: true }).click()
  await page.getByText('三室', { exact: true }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect.poll(async () => (await cards.allInnerTexts()).every((text) => text.includes('3室'))).toBe(true)

  const box = page.locator('.host:not(.under) .scroller').first()
  const end = page.getByText('没有更多了')
  // Rows that are loaded make the list longer, so each try scrolls to the new end until the
  // closing text is there.
  await expect.poll(() => box.evaluate((element) => (element.scrollTop = element.scrollHeight)).then(() => end.count())).toBe(1)
  await box.evaluate(async (element) => {
    while (element.scrollTop > 3000) {
      // The way back up goes by 500 pixels a frame and stops at exactly 3000: from 3800 it passes
      // 3300 and then 3000. Waiting for a frame lets the list draw rows on the way.
      element.scrollTop = Math.max(3000, element.scrollTop - 500)
      await new Promise(requestAnimationFrame)
    }
  })
  // Only the rows near the view are in the page, and after the fling those in sight have their pictures.
  await expect.poll(() => cards.count()).toBeLessThan(30)
  const picturesInSight = () =>
    cards.locator('img').evaluateAll((pictures: HTMLImageElement[]) => {
      // A picture counts once it has loaded, which its natural width tells, and when its top edge
      // is below the first 100 pixels and above the lower end of the window.
      const inSight = ({ top, left }: DOMRect) => top > 100 && top < innerHeight && left >= 0
      return pictures.filter((picture) => picture.naturalWidth && inSight(picture.getBoundingClientRect())).length
    })
  await expect.poll(picturesInSight).toBeGreaterThan(3)

  const inView = () =>
    page.evaluate(() => {
      // What keeps a second tap away may still lie over it.
      const there = document.elementsFromPoint(180, 400)
      const card = there.find((element) => element.matches('.listing-card'))!
      // The number tells which listing it is and the offset where it stands. Both must be the same
      // after coming back, and rounding keeps fractions of a pixel out of it.
      return [card.querySelector('small')!.textContent, Math.round(card.getBoundingClientRect().top)]
    })
  // The position is not taken before the card at this point shows its number.
  await expect.poll(async () => (await inView())[0]).toMatch(/^CD/)
  const before = await inView()
  // This is the point that `inView` looks at, so the listing opened is the one just measured.
  await page.mouse.click(180, 400)
  await page.getByText('建筑面积').waitFor()
  await page.goBack()
  await expect.poll(inView).toEqual(before)
  expect(errors).toEqual([])
})

test('a short menu that comes late moves no card of its list', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  let answer = () => {}
  // The promise hands its resolver out to `answer`. Until that is called, the matching requests
  // are held and the menu cannot come.
  const asked = new Promise<void>((done) => (answer = done))
  await page.route(/getEmployeeRoleAccessByType/, (route) => asked.then(() => route.continue()))
  await page.locator('.house-entries').getByText('新房').click()
  const card = page.locator('.host:not(.under) .new-house').first()
  await card.waitFor()
  // The height is read while the request is still held, so it is that of the list without the
  // menu.
  const before = (await card.boundingBox())!.y
  answer()
  await page.getByText('报备列表').waitFor()
  expect((await card.boundingBox())!.y).toBe(before)
})

test('a list that lost the network goes on by itself once it is back', async () => {
  const page = await app.newPhone()
  await signIn(page, app.address, '1005')
  await page.locator('.house-entries').getByText('二手房').click()
  await page.locator('.listing-card').first().waitFor()
  const retry = page.getByText('点击重试')
  /** Pictures out of sight wait until they are scrolled to. */
  const missing = () =>
    page.evaluate(() => {
      const inSight = ({ top, bottom }: DOMRect) => top < innerHeight && bottom > 200
      return [...document.querySelectorAll('img[data-missing]')].filter((picture) => inSight(picture.getBoundingClientRect())).length
    })

  const box = page.locator('.host:not(.under) .scroller').first()
  const toEnd = () => box.evaluate((element) => (element.scrollTop = element.scrollHeight))
  // The first rows may be there before the list has its answer. The second page is only asked for after that.
  const answered = page.waitForResponse(/[?&]index=2&/)
  // The wait for the answer is already set up, so it cannot slip by between the scroll and the
  // wait.
  await toEnd()
  await answered
  await page.context().setOffline(true)
  // Scrolling is repeated with each try, since the rows already loaded may reach further than one
  // jump to the end.
  await expect.poll(() => toEnd().then(() => retry.count())).toBe(1)
  await expect.poll(missing).toBeGreaterThan(0)
  await page.context().setOffline(false)
  // Nobody taps the retry text here, so it can go away only if the list asks again by itself.
  await expect.poll(() => retry.count()).toBe(0)
  // The pictures in sight that failed while offline must be loaded again as well.
  await expect.poll(missing).toBe(0)
})
