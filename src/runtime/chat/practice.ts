/*
 * Turns the calls of a chat client into HTTP requests, and what the live line tells into the app's
 * events. `ask` sends the token along and unwraps the reply, while `follow` listens beside it.
 * `connect` resolves only when that line stands, so a line that can't be opened fails the login.
 * Aborting `over` ends the line, but not a request that is under way.
 */
import { sendHttp } from '@/runtime/network/http'
import { settings } from '@/settings'
import { report } from '../report'
import { follow, NoAnswer } from './live'
import type {
  ChatClient,
  ChatEvents,
  ChatLogin,
  GroupMember,
  GroupProfile,
  ImConversation,
  ImGroupProfile,
  ImMessage,
  MessagePage,
  Outgoing,
  UserProfile,
} from './types'

type News = { received?: ImMessage[]; changed?: Parameters<ChatEvents['changed']>[0]; conversations?: true; groups?: true }

/** Chat over the practice server. */
export async function connect({ userSig }: ChatLogin, events: ChatEvents): Promise<ChatClient> {
  const over = new AbortController()

  async function ask<T>(
    method: 'GET' | 'POST',
    path: string,
    data: Record<string, string> = {},
    file?: File,
    progress?: Outgoing['progress'],
  ) {
    // The same pairs serve both methods: GET puts them into the address, POST sends them as form
    // fields, next to a file if there is one.
    const query = new URLSearchParams(data)
    const body = new FormData()
    for (const [name, value] of query) body.append(name, value)
    if (file) body.append('file', file, file.name)
    const { text } = await sendHttp({
      method,
      url: `${settings.baseUrl}chat/${path}${method === 'GET' ? `?${query}` : ''}`,
      headers: { token: userSig },
      ...(method === 'POST' && { body, progress }),
    })
    const reply = read<{ responseCode: number; responseMessage: string; data: T }>(text)
    // The code inside the reply decides. Text that isn't JSON reads as undefined, and so fails
    // like a refusal, with the general message.
    if (reply?.responseCode !== 200) throw new NoAnswer(reply?.responseMessage || '聊天服务连接失败')
    return reply.data
  }

  const address = `${settings.baseUrl}chat/live?token=${encodeURIComponent(userSig)}`
  const heard = (text: string) => {
    // Unreadable text becomes an empty object, so no event fires and the line goes on. One message
    // may carry several kinds of news, which are handed on in this order.
    const { received, changed, conversations, groups } = read<News>(text) ?? {}
    try {
      if (received) events.received(received)
      if (changed) events.changed(changed)
      if (conversations) events.conversations()
      if (groups) events.groups()
    } catch (error) {
      // A fault of whoever listens must not break the line.
      report(error)
    }
  }
  await follow(address, { heard, resumed: events.resumed, signal: over.signal })

  // Form fields hold text only, so the content travels as JSON and the mentioned ids joined by
  // commas: `a` and `b` become `a,b`.
  const send = ({ ID, conversationID, content, atUserList = [], file, progress }: Outgoing) =>
    ask<ImMessage>('POST', 'send', { ID, conversationID, content: JSON.stringify(content), atUserList: atUserList.join() }, file, progress)

  return {
    getConversationList: () => ask<ImConversation[]>('GET', 'conversations'),
    getConversationProfile: (conversationID) => ask<ImConversation>('GET', 'conversation', { conversationID }),
    deleteConversation: (conversationID) => ask('POST', 'forget', { conversationID }),
    getMessageList: (conversationID, before = '') => ask<MessagePage>('GET', 'messages', { conversationID, before }),
    setMessageRead: (conversationID) => ask('POST', 'read', { conversationID }),
    sendMessage: send,
    // A forwarded message is a new one with an ID of its own; only type and payload are taken
    // over, not the mentions.
    forwardMessage: ({ type, payload }, conversationID) =>
      send({ ID: crypto.randomUUID(), conversationID, content: { type, payload } as Outgoing['content'] }),
    revokeMessage: ({ ID }) => ask('POST', 'revoke', { ID }),
    deleteMessage: ({ ID }) => ask('POST', 'delete', { ID }),
    getFriendList: () => ask<UserProfile[]>('GET', 'friends'),
    getGroupList: () => ask<GroupProfile[]>('GET', 'groups'),
    getGroupProfile: (groupID) => ask<ImGroupProfile>('GET', 'group', { groupID }),
    getGroupMemberList: (groupID, count) => ask<GroupMember[]>('GET', 'members', { groupID, count: String(count ?? '') }),
    getReaders: ({ ID }, which) => ask<UserProfile[]>('GET', 'readers', { ID, which }),
    getUserProfile: (userIDList) => ask<UserProfile[]>('GET', 'users', { userIDList: userIDList.join() }),
    logout: () => over.abort(),
  }
}

function read<T>(text: string): T | undefined {
  try {
    return JSON.parse(text) as T
  } catch {
    return undefined
  }
}
