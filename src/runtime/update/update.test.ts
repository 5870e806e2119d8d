/*
 * Covers three guards of an update: the comparison of versions, the offer that appears once
 * however often the server repeats it, and the checks before a package is installed. The last test
 * changes the shared `settings.updateKey` and empties it again at its end.
 */
import { ed25519 } from '@noble/curves/ed25519.js'
import { expect, test } from 'vitest'
import { settings } from '@/settings'
import { isNewer } from '.'
import { startPhone } from '../../../test/phone'
import { install, isSigned } from './package'

test.each([
  ['1.2.10', '1.2.9', true],
  ['1.2.9', '1.2.10', false],
  ['1.2', '1.2.0', false],
  ['1.2.0.1', '1.2', true],
  ['2', '1.9.9', true],
  ['1.2.9', '1.2.9', false],
])('%s is newer than %s: %s', (version, than, newer) => {
  expect(isNewer(version, than)).toBe(newer)
})

test('an update is offered once, and can’t be put aside', async () => {
  const phone = await startPhone({ as: '1005' })
  const update = { version: '99.0.10', type: 1, remark: '修复已知问题' }
  phone.answer('request.getAPPVersion', () => Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: update })))
  const checked = (times: number) =>
    phone.until(() => phone.requests('request.getAPPVersion').length === times, `the version is checked ${times} times`)
  await checked(1)
  // Leaving the to-do list and opening it again makes the app ask for the version anew.
  for (const times of [2, 3]) {
    phone.open('mine')
    await phone.until(() => phone.screen !== '/pages/toDo/index', 'another screen is open')
    await phone.settle()
    phone.open('toDoList')
    await checked(times)
  }
  await phone.sees('检测到新版本(99.0.10)请点击更新')
  phone.back()
  await phone.settle()
  expect(phone.text.match(/立即更新/g)).toHaveLength(1)
})

const base64 = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes))

test('only a package that the maker signed for its version is installed', async () => {
  const { secretKey, publicKey } = ed25519.keygen()
  const content = new Uint8Array([80, 75, 3, 4])
  // The signed bytes are the version, a line break, then the content, as `isSigned` puts them
  // together.
  const signature = base64(ed25519.sign(new Uint8Array([...new TextEncoder().encode('9.1.0\n'), ...content]), secretKey))
  const update = { version: '9.1.0', type: 2, wgtUrl: 'http://a.cn/9.1.0.zip' }
  await expect(install(update, () => {})).rejects.toThrow('应用没有验证安装包的密钥')

  settings.updateKey = base64(publicKey)
  expect(isSigned(content, '9.1.0', `${signature}\n`)).toBe(true)
  expect(isSigned(content, '9.2.0', signature)).toBe(false)
  expect(isSigned(new Uint8Array([80, 75, 3, 5]), '9.1.0', signature)).toBe(false)
  // "<html>" is no Base64: `atob` throws, which `isSigned` turns into false.
  expect(isSigned(content, '9.1.0', '<html>')).toBe(false)
  await expect(install(update, () => {})).rejects.toThrow('下载地址不安全')
  await expect(install({ ...update, version: '0.0.1', wgtUrl: 'https://a.cn/1.zip' }, () => {})).rejects.toThrow('安装包不是新版本')
  settings.updateKey = ''
})
