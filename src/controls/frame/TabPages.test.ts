/*
 * Drives the scroll track of the tab pages by hand, once after its screen has gone and once while
 * it is on its way to another page.
 */
import { expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import TabPages from './TabPages.vue'

test('a swipe that settles after its screen has gone does no harm', () => {
  const root = document.createElement('div')
  const app = createApp(TabPages, { tabs: ['二手', '租房'], bare: true })
  // Vue hands errors from a component's listeners to this handler, so a late failure shows up
  // here.
  const failed = (app.config.errorHandler = vi.fn())
  app.mount(root)
  // Kept from before the unmounting, which empties the root.
  const track = root.querySelector('.tab-track')!
  app.unmount()
  track.dispatchEvent(new Event('scroll'))
  expect(failed).not.toHaveBeenCalled()
})

test('a page chosen while the track passes it on the way to another is the one that stays', async () => {
  const root = document.createElement('div')
  createApp(TabPages, { tabs: ['二手', '租房', '商铺', '写字楼'] }).mount(root)
  const track = root.querySelector('.tab-track')!
  let way = 0
  Object.defineProperty(track, 'clientWidth', { value: 100 })
  // Only notes where the track is sent; the test moves it itself. Pages are 100 wide, so 租房 lies
  // at 100 and 写字楼 at 300.
  track.scrollTo = ((to: ScrollToOptions) => (way = to.left!)) as typeof track.scrollTo
  const scrolled = async (left: number) => {
    track.scrollLeft = left
    track.dispatchEvent(new Event('scroll'))
    await nextTick()
  }
  const tap = async (title: string) => {
    const heads = [...root.querySelectorAll<HTMLElement>('[role=tab]')]
    heads.find(({ textContent }) => textContent?.trim() === title)!.click()
    await nextTick()
  }

  await tap('写字楼')
  await scrolled(120)
  await tap('租房')
  // Had the second tap sent the track nowhere, `way` would still hold the target of the first, and
  // the track would end at 写字楼.
  await scrolled(way)
  expect(root.querySelector('[aria-selected=true]')?.textContent.trim()).toBe('租房')
})
