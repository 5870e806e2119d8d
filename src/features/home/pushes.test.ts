/*
 * Checks how pushes reach their chats and how the server learns the phone's id. The push module is
 * replaced by `push`, which keeps the callbacks that the app registers, so a test can tap a notice
 * or announce an id by calling them. Taps are followed after a delay of 1500 ms, which the tests
 * pass with a turned clock.
 */
import { expect, test, vi } from 'vitest'
import { storage } from '@/runtime/storage/storage'
import { session } from '@/store/session'
import { turnClock } from '../../../test/clock'
import { startPhone } from '../../../test/phone'
import { checkVersion } from './version'

/**
 * `vi.mock` is moved above the imports, so the object its factory uses has to be hoisted as well.
 */
const push = vi.hoisted(
  () => ({ clientId: '', asked: 0 }) as { clientId: string; asked: number; tap: (push: object) => void; register: () => void },
)
vi.mock('@/runtime/phone/push', () => ({
  pushClientId: () => push.clientId,
  registerForPushes: async () => void push.asked++,
  async watchPushes({ tapped, registered }: { tapped: typeof push.tap; registered: typeof push.register }) {
    Object.assign(push, { tap: tapped, register: registered })
  },
}))

const chat = { msgObj: { type: 'msg', conversationID: 'C2Cemployee7' } }

test('a tapped push opens its chat, and the server learns how to reach the phone', async () => {
  const phone = await startPhone({ as: '1005' })
  const sent = () => phone.requests('request.updateUserClientId')
  await phone.until(() => push.asked > 0, 'the push service is asked')
  // With an empty id the app asks for registration and sends nothing.
  expect(sent()).toEqual([])
  push.clientId = 'client-7'
  push.register()
  await phone.until(() => sent().length > 0, 'the id is sent')
  expect(sent()[0]!.data).toEqual({ agentClientId: 'client-7', deviceUuid: storage.get('uuid') })
  phone.refuse('request.getAPPVersion', '系统维护中')
  await checkVersion()
  // The id goes out again although the version request was refused.
  expect(sent()).toHaveLength(2)
  await session.begin(await phone.login('1004'))
  await phone.until(() => sent().length === 3, 'the next user gets the pushes')
  const pass = turnClock()
  push.tap(chat)
  await phone.until(() => phone.screen?.includes('chatDetail') ?? false, 'the chat is open')
  // The chat is already on top, so the second tap must not open it twice: a single step back has
  // to leave it.
  push.tap(chat)
  await pass(1600)
  phone.back()
  expect(phone.screen).not.toContain('chatDetail')
})

// Tapped notices are remembered by `noticeId`, so the same id is ignored the second time and a new
// one is followed.
test('a notice that the phone tells of again, as after a restart, is followed only once', async () => {
  const phone = await startPhone({ as: '1005' })
  const pass = turnClock()
  const inChat = () => phone.screen?.includes('chatDetail') ?? false
  push.tap({ ...chat, noticeId: '1' })
  await phone.until(inChat, 'the chat is open')
  phone.back()
  push.tap({ ...chat, noticeId: '1' })
  await pass(1600)
  expect(inChat()).toBe(false)
  push.tap({ ...chat, noticeId: '2' })
  await phone.until(inChat, 'the next one opens it again')
})

test('a push that is tapped while nobody is logged in waits for the login', async () => {
  const phone = await startPhone()
  const pass = turnClock()
  push.tap(chat)
  // Passes the 1500 ms without a session; the tap is kept and followed after the login below.
  await pass(1600)
  expect(phone.screen).toContain('cooperationMode')
  await session.begin(await phone.login('1005'))
  phone.open('toDoList')
  await phone.until(() => phone.screen?.includes('chatDetail') ?? false, 'the chat is open')
})
