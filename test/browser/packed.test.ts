// @vitest-environment node
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { browserApp } from './app'
import { packInto } from './packed-phone'
import { Person } from './person'

const app = browserApp()

// The phone refuses camera and microphone here, and its plugin for places fails as it does without
// Google's services. The place can then come from the web view alone, which is why the browser's
// own permission is granted.
test('what an agent needs of a phone works in the packed app, without Google’s services too', async () => {
  const page = await app.newPhone()
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ longitude: 104.0657, latitude: 30.6574 })
  const phone = await packInto(page)
  const agent = new Person(page)
  // Changes just the hash, so the app moves to another screen without being loaded anew.
  const open = (link: string) => page.evaluate((address) => (location.hash = address), `#/${link}`)
  await agent.openApp(app.address)
  await agent.logIn('1005')

  await open('attendanceStatistics')
  await agent.sees('地址：成都市锦江区')

  await open('firstFace')
  await agent.sees('【相机】未获得授权,请打开权限')
  await agent.tap('确定')
  // The flag is set by a call from the page that arrives in its own time, so it has to be waited
  // for.
  await agent.until(() => phone.settingsOpened, 'be led to the permissions')

  await open('newDetail?newHouseId=104')
  // He stands near it, and could clock in.
  await agent.tap('稍后')
  await agent.tap('复制')
  await agent.sees('复制成功')
  // The web view refuses to write to the clipboard, so the number can have come through the plugin
  // alone.
  expect(phone.copied).toMatch(/^1\d{10}$/)
  await agent.tap('保存视频')
  await agent.tap('确定')
  await agent.sees('下载成功')
  // The album must get a file that already lies on the phone. With a web address it would hold up
  // the app's other calls until the video had loaded.
  expect(phone.savedFrom).toMatch(/^file:.*\.mp4$/)

  await open('babyMom')
  // Still true from the face screen; without this the wait below would be over at once.
  phone.settingsOpened = false
  await agent.tap('选择图片')
  await agent.tap('拍照')
  await agent.sees('【相机】未获得授权,请打开权限')
  await agent.tap('去设置')
  await agent.until(() => phone.settingsOpened, 'be led to the permissions from here, too')

  await agent.tap('选择图片')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), agent.tap('从相册选择')])
  const folder = mkdtempSync(join(tmpdir(), 'album-'))
  const photo = join(folder, '上海不动产.jpg')
  writeFileSync(photo, Buffer.alloc(10 * 2 ** 20))
  const network = await page.context().newCDPSession(page)
  // Ten megabytes at ten megabytes a second take about a second, long enough to catch the progress
  // on its way. -1 leaves downloads unlimited.
  const mobile = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: 10 * 2 ** 20 }
  await network.send('Network.emulateNetworkConditions', mobile)
  const [request] = await Promise.all([page.waitForRequest('**/uploadFile'), chooser.setFiles(photo)])
  const progress = page.locator('.upload-tile .progress')
  // A first digit from 1 to 9 means that the bar has left zero.
  await agent.until(async () => /width: [1-9]/.test((await progress.getAttribute('style')) ?? ''), 'see the photo move')
  await agent.sees('上传成功')
  // The name must arrive whole. The plugin for requests refuses forms with files, so the upload
  // has to go past it.
  expect(request.postData()).toContain('filename="上海不动产.jpg"')
  expect(agent.errors).toEqual([])
  rmSync(folder, { recursive: true })
})

// A restart clears the session's storage and ends the service but keeps the local storage, so
// whatever goes on afterwards was kept there or on the phone.
test('what was begun goes on after the phone has ended the app', async () => {
  const page = await app.newPhone()
  await page.clock.install()
  const phone = await packInto(page)
  phone.allowsMedia = true
  const agent = new Person(page)
  const open = (link: string) => page.evaluate((address) => (location.hash = address), `#/${link}`)
  await agent.openApp(app.address)
  await agent.logIn('1005')

  await open('mine')
  await agent.tap('开启增强通知')
  await agent.sees('已开启增强通知')
  const chat = { msgObj: JSON.stringify({ type: 'msg', conversationID: 'C2Cattendance' }) }
  // Stays set, so the phone reports this notice again at every later start, as Android does. The
  // app may follow it once.
  phone.startedBy = { actionId: 'tap', notification: { id: '0:1798425600%1', data: chat } }
  await phone.restart()
  await agent.until(() => page.url().includes('chatDetails'), 'be led to the chat that the notice is about')
  await open('babyMom')
  await agent.tap('选择图片')
  const day = 86_400_000
  const photo = (name: string, age: number, size = 7) => ({ name, size, mtime: Date.now() - age, uri: `file:///Pictures/${name}` })
  await Promise.all([page.waitForEvent('filechooser'), agent.tap('拍照')])
  // One photo for each case: an empty file from a shot that was given up, the one just taken, one
  // from yesterday, and one of eight days, which is old enough to be cleared away.
  phone.photos = [photo('given-up.jpg', 0, 0), photo('taken.jpg', 0), photo('yesterday.jpg', day), photo('old.jpg', 8 * day)]
  // The app now runs from the screens of 9.1.0, so the folder of 9.0.0 is left over and may go.
  Object.assign(phone, { screens: '/data/ionic_built_snapshots/9.1.0/', olderScreens: ['9.0.0', '9.1.0'] })
  await phone.restart()

  await agent.sees('照片已找回')
  await agent.tap('确定')
  // A second end before the photo is used: finding it once must not use it up.
  await phone.restart()
  await agent.sees('照片已找回')
  await agent.tap('确定')
  // A notice is followed a little later than the screens come back.
  await page.clock.runFor(2000)
  // Had the old notice been followed again, the chat would be open by now.
  expect(page.url()).toContain('babyMom')
  await agent.tap('选择图片')
  const [sent] = await Promise.all([page.waitForRequest('**/uploadFile'), agent.tap('刚才拍的照片')])
  expect(sent.postData()).toContain('filename="taken.jpg"')
  await agent.sees('上传成功')
  // Each restart ended the service, so the app has started it again by itself. Silence needs a
  // channel with an importance below 3; the default one has 3 and would ring.
  expect([phone.keptAlive, phone.rang]).toEqual([true, false])
  // Only the photo of eight days is gone; even the one just sent stays in the folder.
  expect(phone.photos.map(({ name }) => name)).toEqual(['given-up.jpg', 'taken.jpg', 'yesterday.jpg'])
  // The running screens are also set for the next start, and their own folder is spared.
  expect([phone.nextScreens, phone.olderScreens]).toEqual([phone.screens, ['9.1.0']])

  // The storage is the same but the phone's id is not, as after moving a backup to another device.
  // The login must not move with it, and the service stays off.
  phone.id = 'another phone, made from a copy of this one'
  await phone.restart()
  await agent.sees('点击登录')
  expect(phone.keptAlive).toBe(false)
  expect(agent.errors).toEqual([])
})

test('photos, voices and places that other phones can’t use are made fit, or explained', async () => {
  const page = await app.newPhone()
  await page.context().grantPermissions(['geolocation'])
  // A radius of three kilometres, too rough for clocking in.
  await page.context().setGeolocation({ longitude: 104.2, latitude: 30.8, accuracy: 3000 })
  await page.clock.install()
  const phone = await packInto(page)
  phone.allowsMedia = true
  const agent = new Person(page)
  const open = (link: string) => page.evaluate((address) => (location.hash = address), `#/${link}`)
  await agent.openApp(app.address)
  await agent.logIn('1005')

  phone.allowsExactPlace = false
  await open('attendanceStatistics')
  await agent.sees('定位误差太大，请允许精确位置，或到室外重试')
  await page.clock.runFor(3000)
  await agent.idle()
  // Three seconds on there is still the one question: the app must not ask again while the user
  // stays on the screen.
  expect(phone.placeQuestions).toBe(1)
  await open('attendanceRules')
  await agent.back()
  // Coming back to the screen is reason enough for a second question.
  await agent.until(() => phone.placeQuestions === 2, 'be asked again on the way back')
  await agent.tapOn('.punch-button')
  await agent.tap('去设置')
  await agent.until(() => phone.settingsOpened, 'be led to the permission')

  await open('babyMom')
  await agent.tap('选择图片')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), agent.tap('从相册选择')])
  const [picture] = await Promise.all([page.waitForRequest('**/uploadFile'), chooser.setFiles('test/browser/two-colours.heic')])
  // Renaming wouldn't do: a JPEG has six bytes before the letters JFIF. The `s` flag lets the dot
  // stand for line breaks among them.
  expect(picture.postData()).toMatch(/filename="two-colours.jpg"\r\nContent-Type: image\/jpeg\r\n\r\n.{6}JFIF/s)

  const [next] = await Promise.all([page.waitForEvent('filechooser'), agent.tap('选择图片').then(() => agent.tap('从相册选择'))])
  await next.setFiles('test/browser/fifty-megapixels.heic')
  await agent.sees('该图片格式不支持，请重新拍照')

  await open('index')
  await agent.tap('成都工作群')
  await agent.tap('语音')
  // Waited for from before the button is pressed, since the message goes off on release and could
  // otherwise be missed.
  const spoken = page.waitForRequest('**/chat/send')
  await agent.find('.hold').hover()
  await page.mouse.down()
  // Holds the button until a second has been recorded.
  await agent.sees('00:00:01')
  await page.mouse.up()
  // The content must be WAV too: RIFF, four bytes of length, then WAVE and the format.
  expect((await spoken).postData()).toMatch(/filename="\d+\.wav"\r\nContent-Type: audio\/wav\r\n\r\nRIFF.{4}WAVEfmt /s)
  expect(agent.errors).toEqual([])
})
