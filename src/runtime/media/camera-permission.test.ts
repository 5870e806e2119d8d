/*
 * Checks the text a punch on Android asks with, given the camera's earlier failure and a faked
 * microphone, and that nothing is asked when neither was refused.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { NoCamera } from './camera'
import { askForPunchDevices } from './camera-permission'

/**
 * Hoisted, since the mock factories run before this module's own constants exist. Answering no
 * keeps the app's settings closed.
 */
const confirm = vi.hoisted(() => vi.fn(async (_question: { text: string }) => false))
vi.mock('@/runtime/phone/platform', () => ({ onPhone: true, platform: 'android' }))
vi.mock('@/runtime/questions', () => ({ confirm }))
afterEach(() => {
  vi.unstubAllGlobals()
  confirm.mockClear()
})

test.each([
  [undefined, '', []],
  [undefined, 'NotFoundError', []],
  [undefined, 'NotAllowedError', ['【录音】被永久拒绝权限,请打开权限']],
  ['now', '', ['【相机】未获得授权,请打开权限']],
  ['now', 'NotAllowedError', ['【相机】未获得授权【录音】被永久拒绝权限,请打开权限']],
] as const)('a punch on Android, with the camera refused %s and the microphone failing by "%s"', async (camera, name, said) => {
  const getUserMedia = () => (name ? Promise.reject(Object.assign(new Error('no'), { name })) : Promise.resolve({ getTracks: () => [] }))
  // "denied" turns the microphone's NotAllowedError into a refusal for good; a NotFoundError
  // returns before this query.
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia }, permissions: { query: async () => ({ state: 'denied' }) } })
  await askForPunchDevices(camera && new NoCamera(camera))
  expect(confirm.mock.calls.map(([{ text }]) => text)).toEqual(said)
})
