/*
 * Runs `connect` against a fake of the service's client that imitates the traits the code must
 * cope with: objects that are acted on by identity, a memory that shrinks to the newest page, and
 * a client that is handed out again until it is destroyed. `service` holds the client that
 * `create` gave last. Tests raise events with `emit` and read in `told` what took effect, so a
 * call that changed nothing doesn't count.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { connect } from './service'
import type { ChatEvents, ImMessage } from './types'

/**
 * Vitest moves `vi.mock` above the imports, so what its factories use must be hoisted too.
 */
const sdk = vi.hoisted(() => ({ create: vi.fn() }))
vi.mock('tim-upload-plugin', () => ({ default: {} }))
vi.mock('@tencentcloud/chat', () => {
  // Every name answers itself, `EVENT.SDK_READY` being 'SDK_READY', so the tests can emit events
  // and set types by their plain names.
  const ownNames = new Proxy({}, { get: (_, name) => name })
  return { default: { create: sdk.create, EVENT: ownNames, TYPES: ownNames } }
})

const written = (ID: string, flow: 'in' | 'out', more = {}) => ({
  ID,
  flow,
  from: flow === 'in' ? 'li' : 'me',
  type: 'TIMTextElem',
  payload: { text: ID } as object,
  isPeerRead: false,
  readReceiptInfo: {},
  ...more,
})
type Written = ReturnType<typeof written>

/** Behaves as the service's client does, where that is not what one would expect. */
class StandIn {
  /**
   * Turns true only at the end of `destroy`; until then `create` hands out this same client.
   */
  destroyed = false
  history: Written[] = []
  /**
   * The null payload checks that copying a conversation copes with it; the count of 2 is what lets
   * `setMessageRead` take effect.
   */
  conversation = { conversationID: 'C2Cli', type: 'C2C', unreadCount: 2, lastMessage: { payload: null } }
  /** What has reached the service. */
  told: string[] = []
  /**
   * What `findMessage` can still find, which may be less than `history`.
   */
  private memory: Written[] = []
  /**
   * Holds one listener for each event: a second one for the same event would replace the first.
   */
  private readonly listeners = new Map<string, (event: { data: unknown }) => void>()

  setLogLevel() {}
  registerPlugin() {}
  on = (event: string, listener: (event: { data: unknown }) => void) => this.listeners.set(event, listener)
  emit = (event: string, data?: unknown) => this.listeners.get(event)?.({ data })
  /**
   * Tells that it is ready during the login itself, so the listener must be there before the call.
   */
  login = async () => this.emit('SDK_READY')
  async destroy() {
    // The delay leaves time for a hasty login to get the old client, if it didn't wait. The event
    // after it must not be taken for a lost login.
    await new Promise((resolve) => setTimeout(resolve, 5))
    this.emit('SDK_NOT_READY')
    this.destroyed = true
  }

  getConversationList = async () => ({ data: { conversationList: [this.conversation] } })
  /** Does nothing while its own object counts nothing unread. */
  setMessageRead = async () => this.conversation.unreadCount && this.told.push('read')

  /** The newest page makes it forget the others. */
  async getMessageList({ nextReqMessageID }: { nextReqMessageID: string }) {
    // Pages hold up to 15 messages and end before the given one. Of 30 messages the first page is
    // 15 to 29 and names 15; the next is 0 to 14 and completes the list.
    const end = nextReqMessageID ? this.history.findIndex(({ ID }) => ID === nextReqMessageID) : this.history.length
    const messageList = this.history.slice(Math.max(0, end - 15), end)
    this.memory = nextReqMessageID ? [...messageList, ...this.memory] : messageList
    return { data: { messageList, nextReqMessageID: messageList[0]?.ID, isCompleted: end <= 15 } }
  }
  findMessage = (ID: string) => this.memory.find((one) => one.ID === ID) ?? null

  getMessageReadReceiptList(list: Written[]) {
    if (!list.length) throw new TypeError("Cannot read properties of undefined (reading 'conversationType')")
    for (const one of list) one.readReceiptInfo = { isPeerRead: true }
    return Promise.resolve()
  }
  /**
   * Compares by identity: a copy with the same ID tells the service nothing.
   */
  revokeMessage = async (message: Written) => this.history.includes(message) && this.told.push(`revoke ${message.ID}`)
  deleteMessage = async ([message]: Written[]) => this.history.includes(message!) && this.told.push(`delete ${message!.ID}`)

  createAudioMessage = () => written('voice', 'out', { type: 'TIMSoundElem', payload: { url: '', remoteAudioUrl: '' } })
  async sendMessage(message: Written) {
    // The address appears only with sending, and in the client's own object.
    Object.assign(message.payload, { remoteAudioUrl: 'https://files.test/voice.m4a' })
    return { data: { message } }
  }
}

let service: StandIn
let events: ChatEvents
const login = () => connect({ userID: 'me', userSig: 'x' }, events)

beforeEach(() => {
  service = new StandIn()
  // One that isn't destroyed is handed out again.
  sdk.create.mockImplementation(() => (service = service.destroyed ? new StandIn() : service))
  events = { received: vi.fn(), changed: vi.fn(), conversations: vi.fn(), groups: vi.fn(), resumed: vi.fn(), lost: vi.fn() }
})

test('a page comes with or without own messages, and their receipts follow', async () => {
  const logged = vi.spyOn(console, 'error')
  const client = await login()
  service.history = [written('first', 'in')]
  expect((await client.getMessageList('C2Cli')).messageList).toMatchObject([{ ID: 'first' }])
  service.history.push(written('answer', 'out'))
  await client.getMessageList('C2Cli')
  // Receipts are loaded by a timer after the page is out, hence the polling. The single call also
  // shows that the first page, without own messages, asked for none.
  await expect.poll(() => vi.mocked(events.changed).mock.calls).toEqual([[[{ ID: 'answer', isPeerRead: true, unreadCount: 0 }]]])
  expect(logged).not.toHaveBeenCalled()
})

test('the service learns of reading although the app has cleared its own mark', async () => {
  const client = await login()
  const [conversation] = await client.getConversationList()
  // Changes the app's copy only; had it reached the client's object, the next call would tell
  // nothing.
  conversation!.unreadCount = 0
  await client.setMessageRead('C2Cli', [])
  expect(service.told).toEqual(['read'])
})

test('older messages can be acted on after the newest page was asked for again, and an unknown one fails', async () => {
  const client = await login()
  service.history = Array.from({ length: 30 }, (_, number) => written(`${number}`, 'out'))
  const { nextReqMessageID } = await client.getMessageList('C2Cli')
  const [oldest, second] = (await client.getMessageList('C2Cli', nextReqMessageID)).messageList
  // Makes the client forget messages 0 to 14, so the two acts below depend on the objects that
  // `connect` has kept.
  await client.getMessageList('C2Cli')
  await client.revokeMessage(oldest!)
  await client.deleteMessage(second!)
  expect(service.told).toEqual(['revoke 0', 'delete 1'])
  for (const act of [client.revokeMessage, client.deleteMessage])
    await expect(act({ ID: 'gone' } as ImMessage)).rejects.toThrow('消息不存在')
})

test('an own voice can be played', async () => {
  const content = { type: 'TIMSoundElem', payload: { url: 'blob:1', second: 2 } } as const
  const sent = await (await login()).sendMessage({ ID: '1', conversationID: 'C2Cli', content, file: new File([], 'voice.m4a') })
  expect(sent.payload).toMatchObject({ url: 'https://files.test/voice.m4a' })
})

test("the service's remark in a group is no message, but news of the group", async () => {
  await login()
  service.emit('MESSAGE_RECEIVED', [written('joined', 'in', { type: 'MSG_GRP_TIP' })])
  expect(events.received).toHaveBeenCalledWith([])
  expect(events.groups).toHaveBeenCalledOnce()
})

test.each([
  ['KICKED_OUT', 'KICKED_OUT_MULT_ACCOUNT', 'putOut'],
  ['KICKED_OUT', 'KICKED_OUT_USERSIG_EXPIRED', 'expired'],
  ['SDK_NOT_READY', '', 'putOut'],
])('%s %s ends the login once, and the next one gets a new client', async (event, type, why) => {
  await login()
  const first = service
  service.emit(event, { type })
  // Waits for the first client's destruction, which emits SDK_NOT_READY once more; `lost` must
  // still have been called just once.
  await login()
  expect(vi.mocked(events.lost).mock.calls).toEqual([[why]])
  expect(service).not.toBe(first)
})
