// @vitest-environment node
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { browserApp } from './app'
import { packInto } from './packed-phone'
import { Person } from './person'

const app = browserApp()

test('what an agent needs of a phone works in the packed app, without Google’s services too', async () => {
  const page = await app.newPhone()
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ longitude: 104.0657, latitude: 30.6574 })
  const phone = await packInto(page)
  const agent = new Person(page)
  const open = (link: string) => page.evaluate((address) => (location.hash = address), `#/${link}`)
  await agent.openApp(app.address)
  await agent.logIn('1005')

  await open('attendanceStatistics')
  await agent.sees('地址：成都市锦江区')

  await open('firstFace')
  await agent.sees('【相机】未获得授权,请打开权限')
  await agent.tap('确定')
  await agent.until(() => phone.settingsOpened, 'be led to the permissions')

  await open('newDetail?newHouseId=104')
  // He stands near it, and could clock in.
  await agent.tap('稍后')
  await agent.tap('复制')
  await agent.sees('复制成功')
  expect(phone.copied).toMatch(/^1\d{10}$/)

  await open('babyMom')
  await agent.tap('选择图片')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), agent.tap('从相册选择')])
  const folder = mkdtempSync(join(tmpdir(), 'album-'))
  const photo = join(folder, '上海不动产.jpg')
  writeFileSync(photo, Buffer.alloc(10 * 2 ** 20))
  const network = await page.context().newCDPSession(page)
  const mobile = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 10 * 2 ** 20 }
  await network.send('Network.emulateNetworkConditions', mobile)
  const [request] = await Promise.all([page.waitForRequest('**/uploadFile'), chooser.setFiles(photo)])
  const progress = page.locator('.upload-tile .progress')
  await agent.until(async () => /width: [1-9]/.test((await progress.getAttribute('style')) ?? ''), 'see the photo move')
  await agent.sees('上传成功')
  expect(request.postData()).toContain('filename="上海不动产.jpg"')
  expect(agent.errors).toEqual([])
  rmSync(folder, { recursive: true })
}, 120_000)
