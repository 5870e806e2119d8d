import { ref } from 'vue'
import { Refusal, request } from '@/api'
import { onChange } from '@/runtime/changes'
import { connectChat, type ChatClient, type ChatEvents, type ImConversation } from '@/runtime/chat'
import { report } from '@/runtime/report'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'

/** The one chat client of a login. It is connected in the background, and again whenever that fails. */
let client: ChatClient | undefined
let waiting: ((client: ChatClient) => void)[] = []

/** Ends the wait between two tries to connect. */
let tryNow = () => {}

/** The service has ended the login, as for one elsewhere. To log in again unasked would put that one out in turn. */
export const putOut = ref(false)
let logIn = () => {}

/** The user turns to the chat: that is when one who was put out logs in again. */
export function turnToChat(): void {
  if (!putOut.value) return
  putOut.value = false
  logIn()
}

const patience = 10_000
const longestWait = 60_000
const keptKey = 'conversationList'

/** The connected client. Whoever asks early waits for it, but not for long. */
export function chatClient(): Promise<ChatClient> {
  if (client) return Promise.resolve(client)
  turnToChat()
  return new Promise((resolve, reject) => {
    waiting.push(resolve)
    setTimeout(() => reject(new Refusal('聊天服务连接中，请稍后再试', 0)), patience)
  })
}

/** Logs in to the chat service for as long as `signal` allows, and keeps the list of conversations. */
export function startConnection(signal: AbortSignal, events: Omit<ChatEvents, 'conversations' | 'lost'>): void {
  store.conversationList = storage.get(keptKey) ?? []
  store.freshText = '(收取中···)'
  logIn = () => void keepConnecting(signal, events)
  logIn()
  const stopRetrying = onChange(['failed'], () => tryNow())
  signal.addEventListener('abort', () => {
    stopRetrying()
    client?.logout()
    client = undefined
    waiting = []
    putOut.value = false
  })
}

/** Fetches the signature and logs in, after 1, 2, 4 … 60 seconds again when that fails. */
async function keepConnecting(signal: AbortSignal, events: Omit<ChatEvents, 'conversations' | 'lost'>) {
  const lost: ChatEvents['lost'] = (why) => {
    if (signal.aborted) return
    client = undefined
    store.kvImIsReady = false
    if (why === 'expired') logIn()
    else putOut.value = true
  }
  for (let wait = 1000; !signal.aborted; wait = Math.min(wait * 2, longestWait)) {
    try {
      const { data } = await request.getUserSig({ type: 'agent' })
      if (signal.aborted) return
      store.kvImLoginParams = { userID: data.timLoginNumber, userSig: data.timLoginSig }
      const connected = await connectChat(store.kvImLoginParams, { ...events, conversations: () => void kvImGetConverSationList(), lost })
      if (signal.aborted) return connected.logout()
      client = connected
      // What the client before was asked for may never be answered.
      refreshing = undefined
      store.kvImIsReady = true
      for (const resolve of waiting.splice(0)) resolve(connected)
      return events.resumed()
    } catch (error) {
      if (signal.aborted) return
      report(error)
      store.freshText = ''
      await new Promise<void>((resolve) => {
        tryNow = resolve
        setTimeout(resolve, wait)
      })
    }
  }
}

let refreshing: Promise<void> | undefined
let outdated = false

/** Brings the list of conversations up to date, once there is a connection. Calls that overlap lead to one more refresh at most. */
export function kvImGetConverSationList(): Promise<void> {
  outdated = true
  if (!client) tryNow()
  refreshing ??= refresh().finally(() => (refreshing = undefined))
  return refreshing
}

async function refresh() {
  while (outdated && client) {
    outdated = false
    const asked = client
    try {
      const list = await asked.getConversationList()
      if (asked !== client) return
      keep(list.filter(isListed))
    } catch (error) {
      report(error)
    }
    store.freshText = ''
  }
}

/** The chat service's own conversation is none for the user. */
const isListed = ({ type, lastMessage }: ImConversation) =>
  type !== '@TIM#SYSTEM' && Boolean(lastMessage?.lastTime) && lastMessage.nick !== '系统提示'

function keep(list: ImConversation[]) {
  store.conversationList = list
  storage.set(keptKey, list)
}

/** Takes a conversation off the list at once; the chat service and the server follow. */
export function withoutConversation(conversationID: string): void {
  keep(store.conversationList.filter((one) => one.conversationID !== conversationID))
}

/** Its unread mark goes at once. */
export function countAsRead(conversationID: string): void {
  const conversation = store.conversationList.find((one) => one.conversationID === conversationID)
  if (conversation) conversation.unreadCount = 0
}

/** Loads which groups make no sound. */
export async function getNoDisturbing(): Promise<void> {
  const { token } = store
  try {
    const { data } = await request.getNoDisturbing()
    if (token === store.token) store.notify = data ?? []
  } catch (error) {
    report(error)
  }
}
