/*
 * Scrolls a detail screen whose layout is made up, and reads the title and the chosen tab from its
 * bar after each move.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'

test('the bar turns white, and the tabs follow the sections and lead to them, wherever they have moved', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'DetailScreen' })
  await phone.sees('维护人')

  // Eight sections of 200 px from `first` on; the way down ends at 1500.
  let first = 400
  const scroller = document.querySelector('.detail-content')!.closest('.scroller')!
  Object.defineProperty(scroller, 'scrollHeight', { value: 1500 })
  // `first` is read at each call, so changing it later moves all the sections at once, as content
  // that loads late would.
  for (const [index, section] of [...scroller.querySelectorAll('[data-section]')].entries())
    section.getBoundingClientRect = () => new DOMRect(0, first + 200 * index - scroller.scrollTop)
  // Without an argument it only reports the place that a tap has scrolled to.
  async function scrolled(top = scroller.scrollTop) {
    scroller.scrollTop = Math.min(top, 1500)
    scroller.dispatchEvent(new Event('scroll'))
    await phone.settle()
    return ['h1', '[aria-selected=true]'].map((part) => document.querySelector(`.detail-bar ${part}`)?.textContent.trim())
  }

  // The bar changes past 100 px, not at it.
  expect(await scrolled(100)).toEqual([undefined, undefined])
  expect(await scrolled(101)).toEqual(['云栖苑·北区', undefined])
  expect(await scrolled(300)).toContain('维护信息')
  expect(await scrolled(800)).toContain('房源周边')
  expect(await scrolled(1500)).toContain('维护人')

  first = 500
  await phone.tap('跟进', 0)
  // 跟进 is the fifth section, now at 500 + 4 * 200 = 1300, and stops 54 px below the top. Positions
  // remembered from before the move would give 1200 - 54.
  expect(scroller.scrollTop).toBe(1300 - 54)
  expect(await scrolled()).toContain('跟进')
})
