/*
 * Drives the chat connection with a mocked `connectChat`, a stubbed `fetch` that hands out the
 * signature, and fake timers, so that failures, losses and late answers come at chosen moments.
 * Each call of `connectChat` counts as one try to log in. The connection module keeps its state
 * between tests, so the session is aborted after each of them, which drops the client and those
 * waiting for it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { ChatClient, ChatEvents } from '@/runtime/chat'
import { storage } from '@/runtime/storage/storage'
import { resetStore, store } from '@/store/fields'
import { chatClient, kvImGetConverSationList, startConnection, turnToChat } from './connection'

/**
 * Vitest lifts `vi.mock` above the imports, so what its factory uses has to be hoisted too.
 */
const connectChat = vi.hoisted(() => vi.fn<(login: unknown, events: ChatEvents) => Promise<ChatClient>>())
vi.mock('@/runtime/chat', () => ({ connectChat }))

const client = () => ({ logout: vi.fn(), getConversationList: () => Promise.resolve([]) }) as unknown as ChatClient
const resumed = vi.fn()
let session: AbortController

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  globalThis.fetch = () =>
    Promise.resolve(Response.json({ responseCode: 200, responseMessage: '', data: { timLoginNumber: 'li', timLoginSig: 'x' } }))
  resetStore()
  connectChat.mockReset()
  resumed.mockReset()
  session = new AbortController()
  return () => {
    session.abort()
    vi.useRealTimers()
    vi.restoreAllMocks()
  }
})
async function start() {
  startConnection(session.signal, { received() {}, changed() {}, groups() {}, resumed })
  // Module loading doesn't run on the fake timers, so imports that are under way are waited for
  // here.
  await vi.dynamicImportSettled()
}
const triesAfter = async (seconds: number) => {
  await vi.advanceTimersByTimeAsync(seconds * 1000)
  return connectChat.mock.calls.length
}

test('a failed login is tried again, after longer and longer waits, until it works', async () => {
  connectChat.mockRejectedValue(new Error('offline'))
  storage.set('conversationList', [{ conversationID: 'C2Cli', unreadCount: 2 }])
  await start()
  const waiting = chatClient()
  // With waits of 1, 2 and 4 seconds the tries fall at 0, 1, 3 and 7 s. The looks at 0.5, 1.5,
  // 3.5, 4.5 and 7.5 s therefore count 1, 2, 3, 3 and 4.
  expect([await triesAfter(0.5), await triesAfter(1), await triesAfter(2), await triesAfter(1), await triesAfter(3)]).toEqual([
    1, 2, 3, 3, 4,
  ])
  // What was there before can still be seen.
  expect([store.kvImIsReady, store.timUnderRead]).toEqual([false, 2])

  // Whoever looks at his chats doesn't wait.
  const connected = client()
  connectChat.mockResolvedValue(connected)
  // The next try would be due at 15 s. Asking for the list cuts that wait short, in time for
  // `waiting`, which gives up after 10 s.
  void kvImGetConverSationList()
  expect(await triesAfter(0.1)).toBe(5)
  expect(await waiting).toBe(connected)
  expect(store.kvImIsReady).toBe(true)
  expect(resumed).toHaveBeenCalledOnce()
  expect(await triesAfter(200)).toBe(5)
})

test('nobody stays connected after logging out', async () => {
  const late = client()
  let connect!: (client: ChatClient) => void
  connectChat.mockReturnValue(new Promise((resolve) => (connect = resolve)))
  await start()
  await triesAfter(0)
  session.abort()
  // The login succeeds only after the abort, when the abort listener had no client to log out, so
  // the login itself has to do it.
  connect(late)
  expect(await triesAfter(200)).toBe(1)
  expect(late.logout).toHaveBeenCalledOnce()
  expect(store.kvImIsReady).toBe(false)
})

test('a list that was still on its way when the connection ended keeps nobody from getting the next one', async () => {
  const [ended, next] = [client(), client()]
  // This answer never comes, so its refresh stays pending. If the next connection didn't forget
  // it, the later call would join it and hang.
  ended.getConversationList = () => new Promise(() => {})
  next.getConversationList = vi.fn(() => Promise.resolve([]))
  connectChat.mockResolvedValueOnce(ended).mockResolvedValueOnce(next)
  await start()
  await triesAfter(0.1)
  void kvImGetConverSationList()
  connectChat.mock.lastCall![1].lost('expired')
  await triesAfter(0.1)
  await kvImGetConverSationList()
  expect(next.getConversationList).toHaveBeenCalledOnce()
})

test('who is put out stays out until he turns to the chat; a signature that has run out is renewed at once', async () => {
  connectChat.mockImplementation(() => Promise.resolve(client()))
  const lose: ChatEvents['lost'] = (why) => connectChat.mock.lastCall![1].lost(why)
  await start()
  await triesAfter(0.1)
  lose('putOut')
  // Asking for the list ends a wait between tries, but one who was put out isn't in such a wait,
  // so the count stays 1.
  void kvImGetConverSationList()
  expect([await triesAfter(200), store.kvImIsReady]).toEqual([1, false])
  turnToChat()
  // The second call finds `putOut` already false and must not start another login.
  turnToChat()
  expect([await triesAfter(0.1), store.kvImIsReady]).toEqual([2, true])
  lose('expired')
  expect([await triesAfter(0.1), store.kvImIsReady]).toEqual([3, true])
})
