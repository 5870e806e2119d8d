// @vitest-environment node
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { browserApp } from './app'

const app = browserApp({ hour: 10 })

/** Somebody without a finger on the screen: Tab leads from one thing to the next, and only what has the focus can be used. */
function keyboardOf(page: Page) {
  const focused = () =>
    page.evaluate(() => {
      // The body has the focus when nothing else does, and that gives an empty name. Otherwise the
      // `aria-label` comes first, then the label of the field around it, then its own text.
      const { activeElement: one } = document
      if (!one || one === document.body) return ''
      const label = one.closest('.van-field')?.querySelector('label')?.textContent
      return one.getAttribute('aria-label') ?? label ?? one.textContent.trim()
    })
  return {
    focused,
    press: (key: string) => page.keyboard.press(key),
    async reach(name: string) {
      const passed: string[] = []
      // The limit of 80 makes a name that is never reached fail with the list of what was passed,
      // instead of going round for ever.
      for (let presses = 0; presses < 80; presses++) {
        await page.keyboard.press('Tab')
        const at = await focused()
        // The name must match whole. Tab is pressed before the first look, so something that
        // already has the focus is not found until Tab comes round to it.
        if (at === name) return
        passed.push(at)
      }
      throw new Error(`Tab never came to "${name}", only to ${passed.join(', ')}`)
    },
    async type(field: string, text: string) {
      await this.reach(field)
      await page.keyboard.type(text)
    },
    async use(name: string, key = 'Enter') {
      await this.reach(name)
      await page.keyboard.press(key)
    },
  }
}

test('a customer is entered, found and opened by keyboard alone', async () => {
  const agent = await app.person('1005')
  const keys = keyboardOf(agent.page)
  await keys.use('客户')
  await agent.sees('我的客源')
  await keys.use('新增客户')
  await agent.sees('客户等级')

  await keys.type('姓名', '谭晓雯')
  await keys.type('联系电话', '13911112222')
  for (const [field, text] of [
    ['最小意向价格', '100'],
    ['最大意向价格', '200'],
    ['最小意向面积', '40'],
    ['最大意向面积', '120'],
  ] as const)
    await keys.type(field, text)

  await keys.use('客户等级')
  await expect.poll(keys.focused).toContain('客户等级')
  await keys.use('B', 'Space')
  // Choosing gives the focus back to the field that opened the sheet, so Tab goes on from there to
  // the rest of the form.
  await expect.poll(keys.focused).toBe('客户等级')
  await keys.use('提交')

  await agent.sees('谭晓雯')
  await keys.use('谭晓雯')
  await agent.sees('跟进记录')
})

test('a sheet has the keys to itself until it closes', async () => {
  const agent = await app.person('1005')
  const keys = keyboardOf(agent.page)
  await agent.goToTab('首页')
  await agent.tapOn('.house-entries :text-is("二手房")')
  await agent.until(() => agent.find('.listing-card').first().isVisible(), 'see houses')

  await keys.use('更多')
  // No Tab is pressed in between: the sheet takes the focus by itself when it opens.
  await expect.poll(keys.focused).toBe('楼盘筛选')
  const house = agent.page.locator('.listing-card').first()
  // `inert` on an element keeps everything inside it from focus and taps, so one such ancestor is
  // enough.
  await agent.until(() => house.evaluate((card) => card.closest('[inert]') !== null), 'the houses lie out of reach')
  await agent.back()
  // Closing returns the focus to the button that opened the sheet, and Tab leads on from it.
  await expect.poll(keys.focused).toBe('更多')
  await keys.use('今日房源')
})
