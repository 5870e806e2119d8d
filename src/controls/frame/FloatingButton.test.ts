/*
 * Scrolls a box with two floating buttons, one of them `passing`, and notes which are in sight
 * after each move.
 */
import { expect, test } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import FloatingButton from './FloatingButton.vue'
import Scroller from './Scroller.vue'

test('leaves on the way down, returns on the way up, and stays only where room is kept for it', async () => {
  const root = document.createElement('div')
  const buttons = () => [h(FloatingButton, { label: '添加' }), h(FloatingButton, { label: '回到顶部', passing: true })]
  const app = createApp(() => h(Scroller, null, buttons))
  app.mount(root)
  await nextTick()
  const scroller = root.querySelector('.scroller')!
  // The way down ends at 1500 - 500 = 1000.
  Object.defineProperties(scroller, { scrollHeight: { value: 1500 }, clientHeight: { value: 500 } })

  const seen: Record<number, string> = {}
  // At both ends it springs back.
  for (const top of [200, 1000, 1030, 1001, 999, -40, -5]) {
    // The order counts, since each place is compared with the one before. From 1030 to 1001 the
    // box moves up, but only springs back from beyond its end, so the passing button stays away
    // until 999. From -40 to -5 it springs back downwards, which must not hide anything.
    scroller.scrollTop = top
    scroller.dispatchEvent(new Event('scroll'))
    await nextTick()
    seen[top] = [...root.querySelectorAll('.floating-button:not(.away) .round')]
      .map((button) => button.getAttribute('aria-label'))
      .join(' ')
  }
  expect(seen).toEqual({
    200: '',
    1000: '添加',
    1030: '添加',
    1001: '添加',
    999: '添加 回到顶部',
    '-40': '添加 回到顶部',
    '-5': '添加 回到顶部',
  })
  app.unmount()
})
