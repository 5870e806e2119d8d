import { isGroupChat, partnerIdOf } from '../../../src/runtime/chat/conversation-id'
import type { Content } from '../../../src/runtime/chat/types'
import { refuse, table, type Row } from '../../core'
import { employees } from '../people/people'
import { tell } from './chat-live'
import type { ChatMessage } from './chat-message'

export interface ChatGroup extends Row {
  /** Holds an "@", as no person's id does. */
  groupID: string
  name: string
  avatar: string
  /** "group" for groups that users made. */
  introduction: 'group' | ''
  ownerId: string
  /** Chat ids. */
  members: string[]
}

/** One person's side of a chat. */
export interface ChatConversation extends Row {
  owner: string
  chat: string
  conversationID: string
  /** The last message that he has read. */
  readTo: number
  /** He took the conversation off his list; what came up to this message is gone for him. */
  clearedTo: number
  /** Of a group: it makes no sound. */
  muted?: true
}

export const chatGroups = table<ChatGroup>('chatGroups', { from: 820_001 })
export const messages = table<ChatMessage>('messages', { from: 1_200_001 })
export const conversations = table<ChatConversation>('conversations', { from: 830_001 })

export const messagesOf = messages.by((one) => one.chat)
export const conversationsOf = conversations.by((one) => one.owner)
const messagesWithId = messages.by((one) => one.ID)
const groupsWithId = chatGroups.by((one) => one.groupID)

export const messageOf = (ID: string): ChatMessage | undefined => messagesWithId(ID)[0]
export const groupOf = (groupID: string): ChatGroup | undefined => groupsWithId(groupID)[0]

export const chatOf = (owner: string, conversationID: string): string =>
  isGroupChat(conversationID) ? partnerIdOf(conversationID) : [owner, partnerIdOf(conversationID)].sort().join('|')

/** His side of a conversation. The first message makes one. */
export const sideOf = (owner: string, conversationID: string): ChatConversation =>
  conversationsOf(owner).find((one) => one.conversationID === conversationID) ??
  conversations.add({ owner, conversationID, chat: chatOf(owner, conversationID), readTo: 0, clearedTo: 0 })

/** The conversations of everybody who reads what `from` writes to `to`. */
export function sidesOf(from: string, to: string): ChatConversation[] {
  const group = groupOf(to)
  if (group) return group.members.map((member) => sideOf(member, `GROUP${to}`))
  return [sideOf(from, `C2C${to}`), sideOf(to, `C2C${from}`)]
}

/** Takes a conversation off somebody's list, with what was written in it so far. */
export function forget(owner: string, conversationID: string): void {
  const side = sideOf(owner, conversationID)
  side.readTo = side.clearedTo = messagesOf(side.chat).at(-1)?.id ?? 0
  tell(owner, { conversations: true })
}

type Written = Content & { from: string; to: string; time: string; ID?: string; atUserList?: string[] }

/** Delivers a message. The same one sent twice, as after a lost reply, is delivered once. */
export function post({ ID = crypto.randomUUID(), ...written }: Written): ChatMessage {
  const known = messageOf(ID)
  if (known) return known.from === written.from ? known : refuse('消息编号已被使用')
  const sides = sidesOf(written.from, written.to)
  const chat = groupOf(written.to)?.groupID ?? sides[0]!.chat
  const message = messages.add({ ...written, ID, chat } as Omit<ChatMessage, 'id'>)
  for (const side of sides) {
    if (side.owner === message.from) side.readTo = message.id
    tell(side.owner, { received: message })
  }
  return message
}

/** Cards that the chat screen draws for the agency's voices, with the fields that each shows. */
type Card =
  | 'invoiceNotice'
  | 'taxRebate'
  | 'recommend'
  | 'report'
  | 'submitReport'
  | 'submitOk'
  | 'subscription'
  | 'commissionRemind'
  | 'confirmTaxRebate'

export type Notice =
  /** From the official account; `open` is the screen behind it: a route name, with options as "name?id=1". */
  | { title: string; text: string; open?: string }
  | { from: 'report' | 'work_notice'; card: Card; title: string; fields: Record<string, unknown> }
  | { from: 'attendance' | 'report' | 'work_notice'; text: string }

/** Sends an employee a message of the agency: `notify(agent.id, { title: '审批结果', text: '…' }, call.moment)`. */
export function notify(employeeId: unknown, notice: Notice, time: string): void {
  const employee = employees.get(employeeId)
  if (employee) post({ to: employee.imId, time, ...written(notice) })
}

export function written(notice: Notice): Content & { from: string } {
  if ('card' in notice) {
    const extension = JSON.stringify({ title: notice.title, ...notice.fields })
    return { from: notice.from, type: 'TIMCustomElem', payload: { data: notice.card, description: notice.title, extension } }
  }
  if ('from' in notice) return { from: notice.from, type: 'TIMTextElem', payload: { text: notice.text } }
  const { title, text: content, open = '' } = notice
  // Without options, the app looks for the name behind a "=".
  const extension = JSON.stringify({ title, content, router: open.includes('?') ? open : `router=${open}` })
  return { from: 'administrator', type: 'TIMCustomElem', payload: { data: 'notice', description: title, extension } }
}
