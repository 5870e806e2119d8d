/*
 * Tests the addresses of the server's web pages and the screens that show them. An address carries
 * its whole page as JSON in the `params` parameter, so the tests decode it and look at the fields.
 * They also make sure that the login reaches the page in the app but neither the saved screens nor
 * a shared link.
 */
import { expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { startPhone } from '../../../../test/phone'
import { agentWebAddress, navigateToWeb } from './agent-web'

/**
 * `searchParams.get` has already undone the percent encoding, so the text can be parsed as it is.
 */
const pageOf = (address: string) => JSON.parse(new URL(address).searchParams.get('params')!) as Record<string, unknown> & { header: object }
const shown = () => document.querySelector('iframe')!.src

test('the address of a web page holds what the page needs, in the order that it expects', async () => {
  await startPhone({ as: '1005' })
  // With a port in the base address two forms of it can be told apart: the host loses ':7000/',
  // while the `url` inside the page keeps it.
  const base = vi.spyOn(settings, 'baseUrl', 'get').mockReturnValue('https://agency.test:7000/')
  // The `path` in the values is overridden by the first argument. It still keeps its second place
  // in the order, because a later spread or key changes the value and not the position.
  const address = agentWebAddress('/pricingReport', { title: '合理定价报告书', path: 'old', houseId: 7 })
  base.mockRestore()
  expect(address).toMatch(/^https:\/\/agency\.test\/agentWeb\?params=%7B/)
  const page = pageOf(address)
  expect(Object.keys(page)).toEqual(['title', 'path', 'houseId', 'header', 'url', 'userCityId'])
  expect(page).toMatchObject({ path: '/pricingReport', houseId: 7, url: 'https://agency.test:7000/', userCityId: 35 })
  expect(Object.keys(page.header)).toEqual(['content-type', 'Source', 'from', 'sslVerify', 'deviceUuid', 'Access-Token', 'token'])
})

test('a web page opens with its title, and its login stays out of the open screens', async () => {
  const phone = await startPhone({ as: '1005' })
  navigateToWeb('/globalSceneWebView', { title: '全景图', id: '50001' })
  await phone.sees('全景图')
  const { token } = pageOf(shown()).header as { token: string }
  expect(token).not.toBe('')
  // `navigateToWeb` hands over path and values, and the token first appears in the address that
  // the screen makes for its iframe.
  const { saveStack } = await import('@/runtime/navigation/stack')
  expect(saveStack()).not.toContain(token)
})

test.each([
  ['合理定价报告书', '房屋合理定价报告书', '/pricingReport'],
  ['验房报告', '验房报告', '/houseInspection'],
  ['OPEN HOUSE', 'OPEN HOUSE', '/openHouse'],
])('the report "%s" is shared without the login', async (title, sharedTitle, path) => {
  const phone = await startPhone({ as: '1005' })
  const share = vi.fn<(shared: { url: string }) => Promise<void>>(async () => {})
  vi.stubGlobal('navigator', { share })
  // The first values go to the web page, the second ones to the screen, which shares `name` as the
  // text.
  navigateToWeb(path, { title, houseId: 50_001 }, 'webView2', { title, houseId: 50_001, name: '云栖苑' })
  await phone.sees(title)
  await phone.tap('分享')
  await phone.until(() => share.mock.calls.length === 1, 'it was shared')
  vi.unstubAllGlobals()
  const [shared] = share.mock.calls[0]!
  expect(shared).toMatchObject({ title: sharedTitle, text: '云栖苑' })
  expect(pageOf(shared.url)).toMatchObject({ title, path })
  // The shared link is built anew for customers, without the `header` that holds the login.
  expect(shared.url).not.toMatch(/token|deviceUuid/i)
})
