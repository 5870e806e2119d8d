/*
 * Stands a recorder in for the browser plugin and plays its events by hand, to see after which
 * pages showWebPage closes the view itself.
 */
import { expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { showWebPage } from './web-page'

const browser = vi.hoisted(() => ({ heard: {} as Record<string, (event?: object) => void>, opened: [] as string[], closed: 0 }))
vi.mock('@capacitor/inappbrowser', () => ({
  DefaultWebViewOptions: {},
  InAppBrowser: {
    addListener: async (event: string, listener: () => void) => void (browser.heard[event] = listener),
    removeAllListeners: () => (browser.heard = {}),
    openInWebView: async ({ url }: { url: string }) => void browser.opened.push(url),
    close: async () => {
      browser.closed++
      // showWebPage settles on this event and not on the call to close.
      browser.heard.browserClosed!()
    },
  },
}))
vi.spyOn(settings, 'baseUrl', 'get').mockReturnValue('https://agency.test/api/')

test.each([
  ['https://sign.test/1', ['https://face.test/', 'https://agency.test/done'], 1],
  ['https://sign.test/1', ['https://face.test/'], 0],
  ['https://agency.test/contract', ['https://agency.test/contract?page=2'], 0],
])('a page at %s that goes on to %j closes itself %i times', async (address, pages, times) => {
  Object.assign(browser, { opened: [], closed: 0 })
  const shown = showWebPage(address)
  // By the time the page is opened both listeners are registered; events played earlier would
  // reach nobody.
  await expect.poll(() => browser.opened).toEqual([address])
  for (const url of pages) browser.heard.browserPageNavigationCompleted?.({ url })
  expect(browser.closed).toBe(times)
  // Where the page didn't close itself, this lets `shown` settle. After a close the promise is
  // already resolved, and a second call changes nothing.
  browser.heard.browserClosed?.()
  await shown
})
