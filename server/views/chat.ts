/*
 * Turns stored chat messages into the message and conversation shapes that the chat client reads,
 * each as one owner sees it. Message ids serve as positions: what an owner has read or cleared is
 * kept as an id, and comparing ids gives unread counts, read marks and what is visible. Nothing is
 * stored here; each call looks up conversations, groups and users anew.
 */
import type { ImConversation, ImMessage, LastMessage, MessageType } from '../../src/runtime/chat/types'
import { toDate } from '../core'
import { chatOf, conversationsOf, groupOf, messagesOf, type ChatConversation, type ChatMessage } from '../features/chat'
import { chatUser } from '../features/chat-users'

/**
 * An owner who has no such conversation counts as having read up to 0.
 */
const readTo = (owner: string, conversationID: string) =>
  conversationsOf(owner).find((one) => one.conversationID === conversationID)?.readTo ?? 0

/**
 * Divides the milliseconds of `getTime` without rounding.
 */
const seconds = (time: string) => toDate(time).getTime() / 1000

/** A message as one of its readers sees it. */
export function messageFor(owner: string, { id, ID, type, payload, from, to, time, atUserList = [], revoked }: ChatMessage): ImMessage {
  const { nick, avatar } = chatUser(from)
  // Whether `to` names a group decides the rest. A message from A to B stands under B for A and
  // under A for B; one to a group stands under the group for everybody. The sender of a group
  // message gets a count: with id 8 and the other members at 9, 7 and 0, two haven't read it.
  const group = groupOf(to)
  const own = from === owner
  return {
    ...({ type, payload } as { type: 'TIMTextElem'; payload: { text: string } }),
    ID,
    conversationID: group ? `GROUP${to}` : `C2C${own ? to : from}`,
    conversationType: group ? 'GROUP' : 'C2C',
    flow: own ? 'out' : 'in',
    from,
    to,
    nick,
    nameCard: '',
    avatar,
    time: seconds(time),
    atUserList,
    isRevoked: Boolean(revoked),
    isDeleted: false,
    isPeerRead: own && !group && readTo(to, `C2C${from}`) >= id,
    unreadCount: own && group ? group.members.filter((member) => member !== from && readTo(member, `GROUP${to}`) < id).length : 0,
  }
}

/**
 * The entry for text is there because the record needs every type; `lastMessage` shows the text
 * itself.
 */
const shown: Record<MessageType, string> = {
  TIMTextElem: '',
  TIMImageElem: '[图片]',
  TIMSoundElem: '[语音]',
  TIMVideoFileElem: '[视频]',
  TIMFileElem: '[文件]',
  TIMFaceElem: '[表情]',
  TIMLocationElem: '[位置]',
  TIMCustomElem: '[自定义消息]',
}
/**
 * Stands in when a conversation has no visible message, be it new or cleared.
 */
const nothing: LastMessage = { type: '', nick: '', fromAccount: '', lastTime: 0, isRevoked: false, messageForShow: '', payload: {} }

const lastMessage = (message: ChatMessage): LastMessage => ({
  type: message.type,
  nick: chatUser(message.from).nick,
  fromAccount: message.from,
  lastTime: seconds(message.time),
  isRevoked: Boolean(message.revoked),
  messageForShow: message.type === 'TIMTextElem' ? message.payload.text : shown[message.type],
  payload: message.type === 'TIMCustomElem' ? message.payload : {},
})

/** What is there for him to read. */
export const visibleTo = ({ chat, clearedTo }: Pick<ChatConversation, 'chat' | 'clearedTo'>): ChatMessage[] =>
  messagesOf(chat).filter((one) => one.id > clearedTo)

/**
 * With clearedTo 10, readTo 12 and messages 11 to 14 from the other side, all four are visible and
 * two are unread, one fewer if 14 was revoked.
 */
export function conversationFor(owner: string, conversationID: string): ImConversation {
  const side = conversationsOf(owner).find((one) => one.conversationID === conversationID)
  const visible = visibleTo(side ?? { chat: chatOf(owner, conversationID), clearedTo: 0 })
  const last = visible.at(-1)
  const group = groupOf(conversationID.slice(5))
  return {
    conversationID,
    type: conversationID.startsWith('GROUP') ? 'GROUP' : 'C2C',
    unreadCount: visible.filter((one) => one.id > (side?.readTo ?? 0) && one.from !== owner && !one.revoked).length,
    lastMessage: last ? lastMessage(last) : nothing,
    ...(group
      ? { groupProfile: { ...groupFacts(group), memberCount: group.members.length } }
      : { userProfile: chatUser(conversationID.slice(3)) }),
  }
}

/**
 * Leaves out the members, of whom the caller adds only the number.
 */
const groupFacts = ({ groupID, name, avatar, introduction }: NonNullable<ReturnType<typeof groupOf>>) => ({
  groupID,
  name,
  avatar,
  introduction,
})
