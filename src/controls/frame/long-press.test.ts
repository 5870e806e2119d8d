/*
 * Puts the directive on a bare button and plays touches of different lengths on a fake clock,
 * counting the actions and whether a tap would follow.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, withDirectives } from 'vue'
import { vLongPress } from './long-press'

test('a finger that rests acts once, and lifting it taps nothing', () => {
  vi.useFakeTimers()
  const held = vi.fn()
  const root = document.body.appendChild(document.createElement('div'))
  const app = createApp(() => withDirectives(h('button'), [[vLongPress, held]]))
  app.mount(root)
  const touch = (seconds: number) => {
    // Only a cancelable event can tell by `defaultPrevented` that the tap was held back.
    const [button, end] = [root.firstElementChild!, new Event('touchend', { cancelable: true })]
    button.dispatchEvent(new PointerEvent('pointerdown', { pointerType: 'touch' }))
    vi.advanceTimersByTime(seconds * 1000)
    button.dispatchEvent(new PointerEvent('pointerup', { pointerType: 'touch' }))
    button.dispatchEvent(end)
    return end.defaultPrevented ? 'no tap' : 'tap'
  }
  expect([touch(0.2), held.mock.calls.length]).toEqual(['tap', 0])
  expect([touch(2), held.mock.calls.length]).toEqual(['no tap', 1])
  // A short touch after a long one taps again, as each `pointerdown` starts afresh.
  expect([touch(0.2), held.mock.calls.length]).toEqual(['tap', 1])
  app.unmount()
  vi.useRealTimers()
})
