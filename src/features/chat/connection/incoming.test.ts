/*
 * Hands messages to `announce` and checks what the user notices of them: a sound, a notification,
 * a notice that opens by itself, or a call that rings until it is dealt with. Sound, vibration,
 * push and the lookup of known notices are mocked, while the navigation stack and the questions on
 * screen are real. Fake timers decide when delayed things happen, and `session` stands for the
 * login, so aborting it is logging out.
 */
import '@/directory'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import type { Content, ImMessage } from '@/runtime/chat'
import { closeAll, openScreens, topScreen } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { clearNotices, notices } from '@/runtime/questions/notices'
import Notices from '@/runtime/questions/Notices.vue'
import { resetStore, store } from '@/store/fields'
import { announce } from './incoming'
import { viewingOf } from './invitation'

/**
 * The mock below keeps this very array, so tests empty it with `splice` instead of replacing it.
 */
const played = vi.hoisted(() => [] as string[])
vi.mock('@/runtime/media/sound', () => ({ play: (sound: string) => (played.push(sound), () => {}) }))
const behind = vi.hoisted(() => ({ keptAlive: true, clientId: '', notified: [] as object[] }))
vi.mock('@/runtime/phone/keep-alive', () => ({ isKeptAlive: () => behind.keptAlive }))
vi.mock('@/runtime/phone/push', () => ({
  pushClientId: () => behind.clientId,
  notify: async (notification: object) => behind.notified.push(notification),
}))
/** The notices that the server knows. */
vi.mock('../notices/notices', () => ({ awaitsReceipt: (id: string) => Promise.resolve(['7', '8'].includes(id)) }))
vi.mock('@/runtime/phone/vibration', () => ({ vibrate: () => Promise.resolve() }))

/**
 * By default a message comes in from "li" to "me"; `more` stands last so that it can override
 * this.
 */
const message = (content: Content, more: Partial<ImMessage> = {}) =>
  ({ ...content, flow: 'in', from: 'li', to: 'me', nick: '小李', avatar: '', ...more }) as ImMessage
const text = (words: string, more?: Partial<ImMessage>) => message({ type: 'TIMTextElem', payload: { text: words } }, more)
const card = (data: string, fields: object) =>
  message({ type: 'TIMCustomElem', payload: { data, description: '', extension: JSON.stringify(fields) } })

let session: AbortController
beforeEach(() => {
  vi.useFakeTimers()
  session = new AbortController()
  resetStore()
  closeAll()
  played.splice(0)
  Object.assign(store, { profile: { id: 7, employeeId: 7 }, kvImLoginParams: { userID: 'me', userSig: '' }, notify: ['@muted'] })
  return () => vi.useRealTimers()
})
const arrive = (...messages: ImMessage[]) => announce(messages, session.signal)

test.each<[string, ImMessage[], string[]]>([
  ['a batch rings once', [text('在吗'), text('在吗')], ['message']],
  ['a muted group is silent', [text('早会改时间', { to: '@muted' })], []],
  ['so is a card', [card('newhouse', {})], []],
  ['and what the user wrote on another phone', [text('在', { flow: 'out', from: 'me', to: 'li' })], []],
])('%s', (_, messages, sounds) => {
  arrive(...messages)
  expect(played).toEqual(sounds)
})

test.each([
  ['is told of once', {}, [text('在吗'), text('在吗')], 1],
  ['is left to the push service where there is one', { clientId: 'client-7' }, [text('在吗')], 0],
  ['of a muted group is not told of', {}, [text('早会改时间', { to: '@muted' })], 0],
])('talk that comes while the app is kept alive behind others %s', (_, state, messages, times) => {
  // The defaults come before `state`, so a row doesn't inherit the client id or the notifications
  // of the row before.
  Object.assign(behind, { clientId: '', notified: [] }, state)
  inFront.value = false
  arrive(...messages)
  // Back in front before the check, so that a failing one doesn't leave the app behind for the
  // tests that follow.
  inFront.value = true
  expect([played, behind.notified.length]).toEqual([[], times])
})

/**
 * A notice is a text message: a JSON header, the mark `&?^`, then the words.
 */
const notice = (header: object, from = 'li') => text(`${JSON.stringify(header)}&?^周五开会`, { from })
// The rows that open name the sender in `imId` or come from "administrator", and have an id that
// the mocked lookup knows. Grade 1 adds `disableBack`. `undefined` means that no screen opens.
test.each<[string, ImMessage, Record<string, string> | undefined]>([
  ['important', notice({ imId: 'li', id: 7, grade: 1 }), { id: '7', disableBack: 'true' }],
  ['normal', notice({ imId: 'li', id: 7, grade: 2 }), { id: '7' }],
  ['from the agency', notice({ imId: 'boss', id: 7 }, 'administrator'), { id: '7' }],
  ['in the name of somebody else', notice({ imId: 'boss', id: 7, grade: 1 }), undefined],
  ['made up', notice({ imId: 'li', id: 99, grade: 1 }), undefined],
  ['with buttons of its own', notice({ imId: 'li', id: 7, type: 'vote' }), undefined],
  ['without a header', text('&?^招募奖励'), undefined],
])('a notice opens by itself when it should: %s', async (_, arriving, options) => {
  arrive(text('在吗'), arriving)
  // Nothing opens in the same moment; the screen comes within the 800 ms that follow.
  expect(openScreens.value).toEqual([])
  await vi.advanceTimersByTimeAsync(800)
  expect(topScreen.value?.options).toEqual(options)
})

test('a second notice takes the place of the first', async () => {
  for (const id of [7, 8]) {
    arrive(notice({ imId: 'li', id }))
    await vi.advanceTimersByTimeAsync(800)
  }
  // One screen is left, the one for 8, so going back doesn't lead to the older notice.
  expect(openScreens.value.map(({ options }) => options.id)).toEqual(['8'])
})

test('a notice does not open for the next user', async () => {
  arrive(notice({ imId: 'li', id: 7 }))
  // The session ends between the arrival and the opening, which is the gap that the signal has to
  // cover.
  session.abort()
  await vi.advanceTimersByTimeAsync(800)
  expect(openScreens.value).toEqual([])
})

const call = (cardId: number, more = {}) => card('vrTakeLook', { cardId, houseId: 50_001, userId: 9, roomId: 'a&b', ...more })

/**
 * Gives back a function, since the button doesn't exist yet when the table of cases is built.
 */
const press = (label: string) => () => document.querySelector<HTMLElement>(`[aria-label=${label}]`)!.click()
test.each<[string, () => unknown, number]>([
  ['it is accepted', press('接听'), 1],
  ['it is declined', press('拒绝'), 0],
  ['the user logs out', clearNotices, 0],
  ['a minute has passed', () => vi.advanceTimersByTimeAsync(50_000), 0],
])('a call rings until %s', async (_, end, opened) => {
  const app = createApp(Notices)
  app.mount(document.body.appendChild(document.createElement('div')))
  // A question that is fading out is still in the document, so it is left out of the count.
  const calls = () => document.querySelectorAll('.invitation:not(.question-leave-active)').length
  arrive(call(7))
  expect(notices.questions).toEqual([])
  arrive(call(8))
  // The second one takes the place of the first.
  arrive(call(9))
  await vi.advanceTimersByTimeAsync(0)
  expect(calls()).toBe(1)
  // Drops the sounds of the arrival, so that only the repeated ringing is counted: twice in 10
  // seconds.
  played.splice(0)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(played).toEqual(['ring', 'ring'])

  // Some of these return a promise and others nothing; `await` takes both.
  await end()
  played.splice(0)
  // Twice the span that brought two rings, so a ringing that went on would be heard.
  await vi.advanceTimersByTimeAsync(20_000)
  expect([played, calls(), openScreens.value.length]).toEqual([[], 0, opened])
  app.unmount()
})

// The caller's id is put together from the user and the card, here 9 and 8, while the user's own
// has just the 7 from the profile.
test('the page of a viewing is told who both are', () => {
  const { url, ...options } = viewingOf({ avatar: '', nick: '', houseId: '1', userId: '9', cardId: '8', roomId: 'a&b' })
  expect(options).toEqual({ userId: 'userkorvane7korvane', hid: '1', callerUserId: 'userkorvane9korvane8' })
  // The room "a&b" has to be encoded in the address; otherwise `meetingId` would be read back as
  // "a".
  expect(Object.fromEntries(new URL(url).searchParams)).toMatchObject({ meetingId: 'a&b', hid: '1', callerUserId: options.callerUserId })
})
