/*
 * Mounts WebFrame alone, without a phone around it, and checks which addresses it puts into an
 * iframe, which it offers to the browser instead, and whose messages it passes on. The base
 * address is mocked for the whole file, as the verdict on an address depends on it.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import { settings } from '@/settings'
import WebFrame from './WebFrame.vue'

function show(view: object, props: object): HTMLElement {
  const root = document.createElement('div')
  // An iframe has a contentWindow only while it is in the document, and the message test needs
  // one.
  document.body.append(root)
  createApp({ render: () => h(view, props) }).mount(root)
  return root
}

vi.spyOn(settings, 'baseUrl', 'get').mockReturnValue('https://agency.test:7000/')

test.each([
  ['https://agency.test/agentWeb?params=1', true],
  ['https://agency.test:7000/file.pdf', true],
  ['http://agency.test/agentWeb', false],
  ['https://agency.test.evil.test/', false],
  ['https://evil.test/?https://agency.test/', false],
  ['https://agency.test@evil.test/', false],
  ['http://phone.test/api/policy/x.html', true],
  ['javascript:alert(1)', false],
  ['//agency.test/', false],
  ['', false],
])('the page "%s" is shown: %s', (address, shown) => {
  expect(Boolean(show(WebFrame, { address }).querySelector('iframe'))).toBe(shown)
})

test.each([
  ['https://panorama.test/7', true],
  ['http://panorama.test/7', false],
  ['javascript:alert(1)', false],
])('the page "%s" of an unknown host can be opened in the browser: %s', (address, offered) => {
  expect(show(WebFrame, { address }).textContent.includes('在浏览器中打开')).toBe(offered)
})

test('without a network the page can be asked for again', async () => {
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  const root = show(WebFrame, { address: 'http://phone.test/api/policy/x.html' })
  expect(root.querySelector('iframe')).toBeNull()
  // The network must be back before the click, or the retry would find none.
  online.mockRestore()
  root.querySelector('button')!.click()
  await nextTick()
  expect(root.querySelector('iframe')).not.toBeNull()
})

test('only the page itself is heard, and a page of the app’s own origin is kept apart from it', () => {
  const heard = vi.fn()
  const frame = show(WebFrame, { address: 'http://phone.test/api/policy/x.html', onMessage: heard }).querySelector('iframe')!
  // Without that word the browser gives the framed page an origin of its own, so it can't reach
  // the app's storage or document.
  expect(frame.getAttribute('sandbox')).not.toContain('allow-same-origin')
  const post = (source: unknown, data: string) => window.dispatchEvent(Object.assign(new Event('message'), { source, data }))
  post(window, 'from elsewhere')
  post(frame.contentWindow, 'from the page')
  expect(heard.mock.calls).toEqual([['from the page']])
})
