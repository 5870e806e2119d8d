/*
 * Tests taking photos with a simulated camera: for a punch, for the first face photo, and when the
 * camera or the upload fails. The setup replaces the browser's camera, video and canvas functions,
 * and the tests steer it through allowed and running. The watermark text is checked on its own at
 * the end.
 */
import dayjs from 'dayjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { files } from '@/runtime/media/files'
import { inFront } from '@/runtime/phone/front'
import { storage } from '@/runtime/storage/storage'
import { startPhone } from '../../../../test/phone'
import { watermark } from './watermark'

let allowed: boolean
/**
 * Counts streams that are open: getUserMedia adds one, stopping its track takes one away. A camera
 * left on shows up as a number above 0.
 */
let running: number
beforeEach(() => {
  allowed = true
  running = 0
  const getUserMedia = async () => {
    // Browsers report a denied camera under this error name.
    if (!allowed) throw Object.assign(new Error('no'), { name: 'NotAllowedError' })
    running++
    return Object.assign(new MediaStream(), { getTracks: () => [{ stop: () => running-- }] })
  }
  // Replaces navigator as a whole; during these tests it has nothing but these two members.
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia }, permissions: { query: async () => ({ state: 'prompt' }) } })
  vi.spyOn(HTMLVideoElement.prototype, 'play').mockResolvedValue()
  // Stands in for a drawing context: canvas is real data, any other name yields a function
  // returning a width of 10, and assignments are accepted without effect.
  const context = new Proxy(
    { canvas: { width: 640, height: 480 } },
    { get: (of, name) => Reflect.get(of, name) ?? (() => ({ width: 10 })), set: () => true },
  )
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never)
  // Calls back at once with the bytes "photo", which the punch test reads again from the kept
  // file.
  vi.spyOn(HTMLCanvasElement.prototype, 'toBlob').mockImplementation((done) => done(new Blob(['photo'])))
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const upload = '/user/workAttendance/uploadQiNiuYun'

test('the photo for a punch waits in the storage, and the camera is off again', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('attendanceRules')
  phone.open('camera1', { address: '成都市锦江区东大街8号' })
  await phone.sees('成都市锦江区东大街8号')
  await phone.tap('切换摄像头')
  // After switching, the first stream must have been stopped, or the count would be 2.
  await phone.until(() => running === 1, 'one camera runs')
  await phone.tap('拍照')
  await phone.until(() => phone.screen === '/pages/index/pages/attendanceRules', 'the screen below is back')
  expect(running).toBe(0)
  expect(await (await files.kept(storage.get('camera_face')!))!.text()).toBe('photo')
  expect(phone.sent.find(({ path }) => path === upload)!.data).toMatchObject({ type: '1', needNoWatermark: 'false' })
})

test('a photo that didn’t arrive can be taken again', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('camera1')
  phone.breakAll('refused')
  await phone.tap('拍照')
  await phone.sees('系统维护中')
  await phone.misses('人脸识别中')
  // The entry is written for a photo that arrived; a refused upload must leave it unset.
  expect(storage.get('camera_face')).toBeUndefined()
  phone.breakAll('offline')
  await phone.tap('拍照')
  await phone.sees('上传失败：请检查网络')
})

test('who doesn’t allow the camera learns where to, and can try again', async () => {
  allowed = false
  const phone = await startPhone({ as: '1005' })
  phone.open('camera1')
  await phone.sees('【相机】未获得授权,请打开权限')
  // The question waits while the user is elsewhere, and isn't asked twice.
  inFront.value = false
  await phone.settle()
  inFront.value = true
  await phone.idle()
  // One tap has to be enough: a second question, asked on the return to the app, would still show
  // its text.
  await phone.tap('取消')
  await phone.misses('请打开权限')
  allowed = true
  await phone.tap('重试')
  await phone.until(() => running === 1, 'the camera runs')
})

test.each(['stored', 'refused'])('the screen of the first face photo, which is %s, hands it to the face management', async (end) => {
  const phone = await startPhone({ as: '1005' })
  // The registration stays unanswered, so the check doesn't depend on its result.
  phone.hold('/user/workAttendance/registerFace')
  if (end === 'refused') phone.refuse(upload, '图片服务维护中')
  phone.open('firstFace')
  await phone.tap('拍照')
  await phone.until(() => phone.screen === '/pages/index/components/checkWorkAttendance/faceManagement', 'the face management is open')
  const { topScreen } = await import('@/runtime/navigation/stack')
  // The option holds the path as JSON, so it is parsed before the file is looked up.
  const photo = JSON.parse(topScreen.value!.options.faceimg!) as string
  expect(await files.kept(photo)).toBeInstanceOf(File)
})

// The hour keeps its leading zero, and 7 January 2024 was a Sunday.
test('the watermark tells time, date, day and place', () => {
  expect(watermark('春熙路', dayjs('2024-01-07T09:05'))).toEqual({ time: '09:05', date: '2024-01-07', weekDay: '星期日', place: '春熙路' })
})
