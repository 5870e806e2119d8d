/*
 * Sends one address through four ways out of the app on a faked iPhone and checks what the plugin
 * behind each is given. The mocks all report to `handed`, whether the plugin calls its argument
 * `url` or `path`, so one expectation serves every row.
 */
import { expect, test, vi } from 'vitest'
import { saveToAlbum } from '@/runtime/media/album'
import { openOutside } from './outside'
import { share } from './share'
import { showWebPage } from './web-page'

const handed = vi.hoisted(() => vi.fn<(address: string) => void>())
vi.mock('./platform', () => ({ onPhone: true, platform: 'ios' }))
vi.mock('@capacitor/browser', () => ({ Browser: { open: async ({ url }: { url: string }) => handed(url) } }))
vi.mock('@capacitor/share', () => ({
  Share: { canShare: async () => ({ value: true }), share: async ({ url }: { url: string }) => handed(url) },
}))
vi.mock('@capacitor-community/media', () => ({ Media: { savePhoto: async ({ path }: { path: string }) => handed(path) } }))
vi.mock('@capacitor/inappbrowser', () => ({
  DefaultWebViewOptions: {},
  InAppBrowser: {
    // `browserClosed` is told as soon as somebody listens for it, as no user is there to close the
    // page.
    addListener: async (event: string, listener: () => void) => event === 'browserClosed' && listener(),
    removeAllListeners: () => {},
    openInWebView: async ({ url }: { url: string }) => handed(url),
  },
}))

test.each([
  ['opened outside', openOutside],
  ['shared', (url: string) => share({ title: '云栖苑', url })],
  ['shown in a web view', showWebPage],
  ['saved to the album', (address: string) => saveToAlbum(address)],
])('an address that is %s has no letters that old iPhones refuse', async (_, hand) => {
  // `%25` is an escape already and must not turn into `%2525`; `?`, `&` and `=` stay, or the query
  // would be lost.
  await hand('https://f.test/客厅 1.jpg?of=云栖苑&size=50%25')
  expect(handed).toHaveBeenLastCalledWith('https://f.test/%E5%AE%A2%E5%8E%85%201.jpg?of=%E4%BA%91%E6%A0%96%E8%8B%91&size=50%25')
})
