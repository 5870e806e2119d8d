import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import TabPages from './TabPages.vue'

test('a swipe that settles after its screen has gone does no harm', () => {
  const root = document.createElement('div')
  const app = createApp(TabPages, { tabs: ['二手', '租房'], bare: true })
  const failed = (app.config.errorHandler = vi.fn())
  app.mount(root)
  const track = root.querySelector('.tab-track')!
  app.unmount()
  track.dispatchEvent(new Event('scroll'))
  expect(failed).not.toHaveBeenCalled()
})
