/*
 * Runs the punch screen on a simulated phone and checks what it shows and which requests reach the
 * server. A punch takes a tap, the camera screen, a photo left in storage under `camera_face` and
 * a step back, after which the punch screen picks the photo up and sends it. The tests vary what
 * goes wrong on that path: refused photos, lost replies, a relaunch, a change of day, a move out
 * of range. The simulated position is shared state in `gps` and is cleared after each test.
 */
import { Geolocation } from '@capacitor/geolocation'
import { afterEach, expect, test, vi } from 'vitest'
import { files } from '@/runtime/media/files'
import { back } from '@/runtime/navigation/back'
import { relaunch, replace } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { turnClock } from '../../../../test/clock'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * `vi.mock` is moved above the imports, so what its factory reads has to be hoisted too. While
 * `coords` is undefined the mocked call rejects, as on a phone that finds no position.
 */
const gps = vi.hoisted(() => ({ coords: undefined as { longitude: number; latitude: number } | undefined }))
vi.mock('@capacitor/geolocation', () => ({
  Geolocation: { getCurrentPosition: async () => (gps.coords ? { coords: gps.coords } : Promise.reject(new Error('no fix'))) },
}))
// Some tests below install a fake `Date` or set a position, and either would leak into the next
// test.
afterEach(() => {
  gps.coords = undefined
  vi.useRealTimers()
})

const now = new Date('2026-05-20T08:50:00')
const punch = '/user/workAttendance/punchTheClock'
/**
 * The name matters: `blurred.jpg` gets a photo refused in the first test, while the default name
 * passes.
 */
const photo = (name = 'face.jpg') => files.keep(new File(['photo'], name, { type: 'image/jpeg' }))

async function atTheClock(as = '1005') {
  const phone = await startPhone({ as, now })
  phone.open('attendanceStatistics')
  return phone
}

/** Does what the camera does. */
async function punchWith(phone: Phone, label: string, name?: string) {
  // Before the button is active a tap is answered with the reason it can't punch, and the camera
  // would not open.
  await phone.until(() => phone.shows('.punch-button.active'), 'the button is active')
  await phone.tap(label)
  await phone.until(() => phone.screen === '/components/camera/camera1', 'the camera is open')
  // The photo has to be in storage before `back()`, because the punch screen takes it when it is
  // shown again.
  storage.set('camera_face', await photo(name))
  back()
}

test('a refused photo can be taken again; the next one is sent once and punches', async () => {
  const phone = await atTheClock()
  await punchWith(phone, '上班打卡', 'blurred.jpg')
  await phone.sees('人脸识别失败，请重新拍摄')
  await punchWith(phone, '上班打卡')
  await phone.sees('查看打卡结果')
  await phone.tap('关闭')
  await phone.sees('08:50已打卡')
  await phone.sees('下班打卡')
  // One request for the refused photo and one for the good one; a third would mean that a photo
  // was sent twice.
  expect(phone.requests(punch)).toHaveLength(2)
})

test('a punch goes out though the app was started anew behind the camera', async () => {
  const phone = await atTheClock()
  await phone.until(() => phone.shows('.punch-button.active'), 'the button is active')
  await phone.tap('上班打卡')
  await phone.until(() => phone.screen === '/components/camera/camera1', 'the camera is open')
  storage.set('camera_face', await photo())
  // The new screen starts without today's state and without a position, so `send` has to load both
  // before it can fill in the form.
  relaunch('attendanceStatistics', { pages: 1 })
  await phone.sees('查看打卡结果')
  expect(phone.requests(punch)[0]!.data).toMatchObject({ clockType: '2', lng: expect.stringMatching(/^104/) })
})

test('a photo that no tap asked for is dropped', async () => {
  const phone = await startPhone({ as: '1005', now })
  storage.set('camera_face', await photo())
  phone.open('attendanceStatistics')
  await phone.sees('上班打卡')
  await phone.idle()
  // The photo is not only left unsent but also removed, or a later visit could find it.
  expect([phone.requests(punch), storage.get('camera_face')]).toEqual([[], undefined])
})

test('a punch without a reply says so and asks how the day stands', async () => {
  const phone = await atTheClock()
  phone.fail(punch)
  await phone.sees('上班打卡')
  // Opening the screen has already asked once or more, so only a count above this one proves a new
  // load after the failure.
  const asked = phone.requests('findWorkAttendanceMessage').length
  await punchWith(phone, '上班打卡')
  await phone.sees('没有收到回复，可能已经成功')
  await phone.until(() => phone.requests('findWorkAttendanceMessage').length > asked, 'the state is loaded again')
})

test('a morning’s punch that arrived without an answer is not taken for the evening’s', async () => {
  // Only `Date` is faked. Real timers keep running, so the waiting still works while the test sets
  // the time of day.
  vi.useFakeTimers({ now, toFake: ['Date'], shouldAdvanceTime: true })
  const phone = await startPhone({ as: '1005' })
  phone.open('attendanceStatistics')
  phone.lose(punch)
  await punchWith(phone, '上班打卡')
  // The lost reply is made good by asking for the day's state, which now holds the morning's
  // punch.
  await phone.sees('08:50已打卡')
  phone.mend(punch)
  vi.setSystemTime(new Date('2026-05-20T18:05:00'))
  await phone.sees('18:05')
  await punchWith(phone, '下班打卡')
  await phone.sees('查看打卡结果')
  // `punchOnce` is keyed by the punches the day had before. The morning's punch changed them, so
  // the evening's has another key and goes out as the second request.
  expect(phone.requests(punch)).toHaveLength(2)
})

test('the button stays active after walking away, until a pull-down; the address is looked up only after a move', async () => {
  const phone = await atTheClock()
  const lookUps = () => phone.sent.filter(({ path }) => path.endsWith('/regeo')).length
  await phone.until(() => phone.shows('.punch-button.active'), 'the button is active')
  // This position is out of range, yet `wasInRange` was set by the first one and is not unset by a
  // move.
  gps.coords = { longitude: 104.2, latitude: 30.8 }
  await phone.until(() => lookUps() === 2, 'the new address is looked up')
  await phone.idle()
  expect(phone.shows('.punch-button.active')).toBe(true)
  await phone.pullDown()
  await phone.sees('超出管理员打卡范围')
  // The pull-down clears `wasInRange`, so the range is judged anew. The position is the same as
  // before, so the look-ups stay at two: one for the first place and one for the move.
  expect([phone.shows('.punch-button.active'), lookUps()]).toEqual([false, 2])
})

test('before the server has answered, no punch is called missing', async () => {
  const phone = await startPhone({ as: '1005', now })
  const answer = phone.hold('findWorkAttendanceMessage')
  phone.open('attendanceStatistics')
  await phone.sees('下班 :')
  // An empty state must not read as a missed punch while the reply is held back.
  expect(phone.text).not.toContain('未打卡')
  answer()
  await phone.sees('未打卡')
})

test('a day off that ended while the app stayed open keeps nobody from punching', async () => {
  vi.useFakeTimers({ now, toFake: ['Date'], shouldAdvanceTime: true })
  const phone = await startPhone({ as: '1005' })
  phone.answerWith('findWorkAttendanceMessage', { workAttendanceMessage: { clockType: 1, CannotClockIn: 1 } })
  phone.open('attendanceStatistics')
  await phone.sees('今日休息')
  phone.mend('findWorkAttendanceMessage')
  // The new date empties the state before it is loaded again. Without that, yesterday's
  // `CannotClockIn` of 1 would survive the merge, which keeps the old value where the new one is
  // falsy.
  vi.setSystemTime(new Date('2026-05-21T08:50:00'))
  await phone.until(() => phone.shows('.punch-button.active'), 'the button is active')
  await phone.tap('上班打卡')
  await phone.until(() => phone.screen === '/components/camera/camera1', 'the camera is open')
})

test('the position is asked for only while the clock is seen', async () => {
  const pass = turnClock()
  const phone = await atTheClock()
  await phone.until(() => phone.shows('.punch-button.active'), 'the phone was found')
  // The spy is set once the phone has been found, so the calls made until then don't count.
  const asked = vi.spyOn(Geolocation, 'getCurrentPosition')
  phone.open('attendanceRules')
  await pass(2500)
  expect(asked).not.toHaveBeenCalled()
  back()
  // More than two calls show that the repeated asking has resumed, not just a single look on
  // return.
  await phone.until(() => asked.mock.calls.length > 2, 'it is asked for again')
})

test('who has no face is led to record one, and comes back to a button that punches', async () => {
  const phone = await atTheClock('1007')
  await phone.tap('去录制')
  await phone.tap('去录入')
  await phone.until(() => phone.screen === '/components/face/firstFace', 'the camera is open')
  // Stands in for the face camera, which hands its photo over as a JSON string in the parameters
  // of the next screen.
  replace('faceManagement', { faceimg: JSON.stringify(await photo()) })
  await phone.sees('已录入')
  expect(phone.text).not.toContain('如要修改人脸请联系管理员')
  back()
  await phone.sees('上班打卡')
})
