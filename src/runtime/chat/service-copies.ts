/*
 * Builds new objects from what the service's client hands out, so that a change to a copy doesn't
 * reach the client. Known fields are picked one by one, and nested payloads take a round trip
 * through JSON. A conversation uses the user and group copies for its profiles.
 */
import type { Message } from '@tencentcloud/chat'
import type { GroupMember, GroupProfile, ImConversation, ImMessage, UserProfile } from './types'

/* The service's client goes by what stands in its own objects, and changes them unnoticed. The app gets plain copies. */

const copied = <T>(value: T): T => JSON.parse(JSON.stringify(value ?? {})) as T

/**
 * The defaults replace undefined only; a null would pass through as it is.
 */
export const toUser = ({ userID, nick = '', avatar = '', selfSignature = '' }: UserProfile): UserProfile => ({
  userID,
  nick,
  avatar,
  selfSignature,
})

export const toMember = ({ userID, nick, avatar, role }: GroupMember): GroupMember => ({ userID, nick, avatar, role })

export const toGroup = ({ groupID, name = '', avatar = '', introduction = '', memberCount = 0 }: GroupProfile): GroupProfile => ({
  groupID,
  name,
  avatar,
  introduction,
  memberCount,
})

/**
 * A missing last message, or one whose payload is null, still gets an empty object as payload, so
 * readers can look into it. Profiles that are missing leave no key behind.
 */
export function toConversation(conversation: ImConversation): ImConversation {
  const { conversationID, type, unreadCount, lastMessage, userProfile, groupProfile } = conversation
  return {
    conversationID,
    type,
    unreadCount,
    lastMessage: { ...copied(lastMessage), payload: copied(lastMessage?.payload) },
    ...(userProfile && { userProfile: toUser(userProfile) }),
    ...(groupProfile && { groupProfile: toGroup(groupProfile) }),
  }
}

/**
 * A message counts as read by the other side when either the message itself or its receipt says
 * so; without a receipt the unread count is 0.
 */
export function toMessage(message: Message): ImMessage {
  const { ID, type, conversationID, conversationType, flow, from, to, nick, nameCard, avatar, time, sequence, isRevoked, isDeleted } =
    message
  const payload = copied(message.payload as { url?: string; remoteAudioUrl?: string })
  return {
    ...{ ID, type, conversationID, conversationType, flow, from, to, nick, nameCard, avatar, time, sequence, isRevoked, isDeleted },
    // A voice that was sent from here has no other address.
    payload: payload.remoteAudioUrl ? { ...payload, url: payload.remoteAudioUrl } : payload,
    atUserList: [...(message.atUserList ?? [])],
    isPeerRead: Boolean(message.isPeerRead || message.readReceiptInfo?.isPeerRead),
    unreadCount: message.readReceiptInfo?.unreadCount ?? 0,
  } as unknown as ImMessage
}
