/*
 * Plays the update box on a simulated phone, from the offer to the tap that starts the install.
 * `install` and the way to update are mocked, so nothing is downloaded.
 */
import { expect, test, vi } from 'vitest'
import { offerUpdate } from '.'
import { startPhone } from '../../../test/phone'
import { install } from './package'

/**
 * Hoisted, because the mock factories run before the file's own constants exist.
 */
const minimizeApp = vi.hoisted(() => vi.fn<() => void>())
vi.mock('@capacitor/app', async (original) => ({ ...(await original()), App: { minimizeApp, addListener: () => {} } }))
vi.mock('./install', async (original) => ({ ...(await original()), wayOf: () => 'install' }))
// By default the promise never settles, which keeps the box in its downloading state.
vi.mock('./package', () => ({ install: vi.fn<() => Promise<void>>(() => new Promise(() => {})) }))

test('the download of a whole app can go on in the background, which is no way around the update', async () => {
  const phone = await startPhone()
  void offerUpdate({ version: '99.0.0', type: 1 })
  await phone.sees('立即更新')
  expect(phone.text).not.toContain('进入后台')
  await phone.tap('立即更新')
  await phone.tap('进入后台')
  await expect.poll(() => minimizeApp).toHaveBeenCalledOnce()
  expect(phone.text).toContain('资源下载中，请稍后...')
})

test('an update that can’t be installed locks nobody out, and is offered once', async () => {
  vi.mocked(install).mockRejectedValueOnce(new Error('安装包签名不符'))
  const phone = await startPhone()
  const update = { version: '99.0.1', type: 2 }
  void offerUpdate(update)
  await phone.sees('立即升级')
  expect(phone.text).not.toContain('稍后再说')
  await phone.tap('立即升级')
  await phone.sees('前往应用商店')
  await phone.tap('稍后再说')
  await phone.misses('前往应用商店')
  // Can be awaited: `offered` already holds 99.0.1, so the call returns before it asks anything.
  await offerUpdate(update)
  expect(phone.text).not.toContain('99.0.1')
})
