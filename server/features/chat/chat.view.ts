/*
 * Turns stored messages and chats into what the chat client shows, each time from the point of
 * view of one owner. `visibleTo` decides which messages he gets, `messageFor` shapes one of them,
 * and `conversationFor` sums up a whole chat with its last message and unread count. Whether
 * something has been read is not kept on the message: it is worked out from the `readTo` marks of
 * the readers, so it is right only if those are updated first.
 */
import { isGroupChat, partnerIdOf } from '../../../src/runtime/chat/conversation-id'
import type { GroupProfile, ImConversation, ImMessage, LastMessage, MessageType } from '../../../src/runtime/chat/types'
import { chatOf, conversationsOf, groupOf, messagesOf, type ChatConversation, type ChatGroup } from '../../common/chat/chat'
import type { ChatMessage } from '../../common/chat/chat-message'
import { toDate } from '../../core'
import { chatUser } from './chat-users'

/**
 * Someone who has no such conversation yet counts as having read up to 0.
 */
const readTo = (owner: string, conversationID: string) =>
  conversationsOf(owner).find((one) => one.conversationID === conversationID)?.readTo ?? 0

export const seconds = (time: string) => toDate(time).getTime() / 1000

/** A message as one of its readers sees it. */
export function messageFor(owner: string, { id, ID, type, payload, from, to, time, atUserList = [], revoked }: ChatMessage): ImMessage {
  const { nick, avatar } = chatUser(from)
  const group = groupOf(to)
  // Decides the direction and also the name of the chat: a message from `agent2006` to `agent2007`
  // lies under `C2Cagent2007` for its sender and under `C2Cagent2006` for its receiver.
  const own = from === owner
  // Nobody else gets to read what was taken back.
  const content = revoked && !own ? { type: 'TIMTextElem', payload: { text: '' } } : { type, payload }
  // Read marks are given to the sender alone: `isPeerRead` in a chat between two, `unreadCount` in
  // a group. With id 12 and the other's mark at 12 or more, the message is read.
  return {
    ...(content as { type: 'TIMTextElem'; payload: { text: string } }),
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
    sequence: id,
    atUserList,
    isRevoked: Boolean(revoked),
    isDeleted: false,
    isPeerRead: own && !group && readTo(to, `C2C${from}`) >= id,
    unreadCount: own && group ? readersOf({ id, from, to }, 'unread').length : 0,
  }
}

/** Members of a group who have read a message, or who have not. */
export const readersOf = ({ id, from, to }: Pick<ChatMessage, 'id' | 'from' | 'to'>, which: 'read' | 'unread'): string[] =>
  (groupOf(to)?.members ?? []).filter((member) => member !== from && readTo(member, `GROUP${to}`) >= id === (which === 'read'))

/**
 * Stands in for the content in the list of chats. Text has no label of its own, so a text that was
 * taken back shows nothing.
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
const nothing: LastMessage = { type: '', nick: '', fromAccount: '', lastTime: 0, isRevoked: false, messageForShow: '', payload: {} }

/**
 * Only a custom card passes its payload on, and only while it has not been taken back; for the
 * other kinds the line of text has to do.
 */
const lastMessage = (message: ChatMessage): LastMessage => ({
  type: message.type,
  nick: chatUser(message.from).nick,
  fromAccount: message.from,
  lastTime: seconds(message.time),
  isRevoked: Boolean(message.revoked),
  messageForShow: message.type === 'TIMTextElem' && !message.revoked ? message.payload.text : shown[message.type],
  payload: message.type === 'TIMCustomElem' && !message.revoked ? message.payload : {},
})

/** What is there for him to read. */
export const visibleTo = ({ owner, chat, clearedTo }: Pick<ChatConversation, 'owner' | 'chat' | 'clearedTo'>): ChatMessage[] =>
  messagesOf(chat).filter((one) => one.id > clearedTo && !one.deletedBy?.includes(owner))

export function conversationFor(owner: string, conversationID: string): ImConversation {
  const side = conversationsOf(owner).find((one) => one.conversationID === conversationID)
  // A chat without a side of its own is read from the beginning, so a conversation can be opened
  // before the owner has one in his list.
  const visible = visibleTo(side ?? { owner, chat: chatOf(owner, conversationID), clearedTo: 0 })
  const last = visible.at(-1)
  // False or undefined unless a known group is meant; the result then carries a `userProfile`
  // instead of a `groupProfile`.
  const group = isGroupChat(conversationID) && groupOf(partnerIdOf(conversationID))
  // Own messages and those taken back do not count as unread, nor do cleared or deleted ones,
  // since `visible` no longer holds them.
  return {
    conversationID,
    type: isGroupChat(conversationID) ? 'GROUP' : 'C2C',
    unreadCount: visible.filter((one) => one.id > (side?.readTo ?? 0) && one.from !== owner && !one.revoked).length,
    lastMessage: last ? lastMessage(last) : nothing,
    ...(group ? { groupProfile: groupProfile(group) } : { userProfile: chatUser(partnerIdOf(conversationID)) }),
  }
}

export const groupProfile = ({ groupID, name, avatar, introduction, members }: ChatGroup): GroupProfile => ({
  groupID,
  name,
  avatar,
  introduction,
  memberCount: members.length,
})
