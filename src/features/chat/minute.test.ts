/*
 * Checks on a fake clock that `useNow` takes the current time as soon as its source changes, and
 * again after half a minute.
 */
import { expect, test, vi } from 'vitest'
import { createApp, nextTick, ref } from 'vue'
import { useNow } from './minute'

test('what has just arrived is not in the future', async () => {
  vi.useFakeTimers()
  const news = ref(0)
  let now = ref(0)
  const app = createApp({ setup: () => ((now = useNow(() => news.value)), () => null) })
  app.mount(document.createElement('div'))
  // Sets the clock without running timers, so the new time can come only from the change of
  // `news`.
  vi.setSystemTime(Date.now() + 5000)
  news.value++
  await nextTick()
  expect(now.value).toBe(Date.now() / 1000)
  vi.advanceTimersByTime(30_000)
  expect(now.value).toBe(Date.now() / 1000)
  app.unmount()
  vi.useRealTimers()
})
