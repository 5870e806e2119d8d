/** What each kind of message carries. */
export interface Payloads {
  TIMTextElem: { text: string }
  TIMImageElem: { uuid: string; imageInfoArray: { url: string; width: number; height: number }[] }
  TIMSoundElem: { url: string; second: number }
  TIMVideoFileElem: { remoteVideoUrl: string; videoSecond: number }
  TIMFileElem: { fileUrl: string; fileName: string; fileSize: number }
  /** A sticker: its id and the address of its picture. */
  TIMFaceElem: { index: number; data: string }
  /** `description` is the JSON text of the address and the place's name; the service may keep only that. */
  TIMLocationElem: { latitude: number; longitude: number; description: string; name?: string; address?: string; coverImageUrl?: string }
  /** A card: its kind, the text for lists, and its fields as JSON text. */
  TIMCustomElem: { data: string; description: string; extension: string }
}
export type MessageType = keyof Payloads
export type Content = { [T in MessageType]: { type: T; payload: Payloads[T] } }[MessageType]

/** One message, as the conversation shows it. */
export type ImMessage = Content & {
  ID: string
  conversationID: string
  conversationType: 'C2C' | 'GROUP'
  /** "out" for what the signed-in user wrote, on whichever phone. */
  flow: 'in' | 'out'
  /** Chat ids of the sender and of the receiver, or of the group. */
  from: string
  to: string
  nick: string
  /** The sender's name in this group. */
  nameCard: string
  avatar: string
  /** Seconds since 1970. */
  time: number
  /** Its number within a group. */
  sequence: number
  atUserList: string[]
  isRevoked: boolean
  isDeleted: boolean
  isPeerRead: boolean
  /** Of the user's own messages to a group: how many members have not read it. */
  unreadCount: number
}

export interface UserProfile {
  userID: string
  nick: string
  avatar: string
  selfSignature: string
}

export interface GroupMember {
  userID: string
  nick: string
  avatar: string
  role: 'Owner' | 'Admin' | 'Member'
}

export interface GroupProfile {
  groupID: string
  name: string
  avatar: string
  /** "group" for groups that users made. */
  introduction: string
  memberCount: number
}

/** A group as it is right now, with who looks after it. */
export interface ImGroupProfile extends GroupProfile {
  ownerID: string
  /** The signed-in user in it. */
  selfInfo: Pick<GroupMember, 'role'>
}

export interface LastMessage {
  /** "" when there is none. */
  type: MessageType | ''
  nick: string
  fromAccount: string
  /** Seconds since 1970. */
  lastTime: number
  isRevoked: boolean
  /** The message as one line. */
  messageForShow: string
  payload: Partial<Payloads['TIMCustomElem']>
}

export interface ImConversation {
  /** "C2C" and the chat id of the other one, or "GROUP" and the group's id. */
  conversationID: string
  type: 'C2C' | 'GROUP' | '@TIM#SYSTEM'
  unreadCount: number
  lastMessage: LastMessage
  userProfile?: UserProfile
  groupProfile?: GroupProfile
}

/** Messages from the oldest to the newest. */
export interface MessagePage {
  messageList: ImMessage[]
  /** Leads to the page before this one. */
  nextReqMessageID: string
  /** Nothing was written before this page. */
  isCompleted: boolean
}

/** A message on its way out. */
export interface Outgoing {
  /** The sender's own number for it: a second try is the same message. */
  ID: string
  conversationID: string
  content: Content
  atUserList?: string[]
  /** What the message carries, for pictures, videos, voices and files. */
  file?: File
  progress?: (share: number) => void
}

export interface ChatLogin {
  userID: string
  userSig: string
}

export interface ChatEvents {
  /** New messages, the user's own from other phones included. */
  received: (messages: ImMessage[]) => void
  /** Something about messages known before is different: they were read or taken back. */
  changed: (changes: (Pick<ImMessage, 'ID'> & Partial<ImMessage>)[]) => void
  /** Conversations were read, renamed, made or left elsewhere. */
  conversations: () => void
  /** A group of the user's has another name, picture or members, or he has joined or left one. */
  groups: () => void
  /** The connection is back after a break; whatever is shown may be out of date. */
  resumed: () => void
  /** The service has ended the login: its signature has run out, or the user was put out, as by a login elsewhere. */
  lost: (why: 'expired' | 'putOut') => void
}

/** A connected chat client: one for each login. */
export interface ChatClient {
  getConversationList(): Promise<ImConversation[]>
  getConversationProfile(conversationID: string): Promise<ImConversation>
  deleteConversation(conversationID: string): Promise<void>
  /** The page that ends before the message `nextReqMessageID`, or the newest. */
  getMessageList(conversationID: string, nextReqMessageID?: string): Promise<MessagePage>
  /** Everything in the conversation counts as read, and the senders learn it. */
  setMessageRead(conversationID: string, messages: ImMessage[]): Promise<void>
  sendMessage(message: Outgoing): Promise<ImMessage>
  forwardMessage(message: ImMessage, conversationID: string): Promise<ImMessage>
  /** Takes back one of the user's own messages, for everybody. */
  revokeMessage(message: ImMessage): Promise<void>
  /** Takes a message out of the user's own view. */
  deleteMessage(message: ImMessage): Promise<void>
  getFriendList(): Promise<UserProfile[]>
  /** The groups that the user is in. */
  getGroupList(): Promise<GroupProfile[]>
  /** Asks the service; the profile in a conversation may be an old one. */
  getGroupProfile(groupID: string): Promise<ImGroupProfile>
  /** The first `count` members, or all. */
  getGroupMemberList(groupID: string, count?: number): Promise<GroupMember[]>
  /** Who of a group has read a message of the user's own, or who has not. */
  getReaders(message: ImMessage, which: 'read' | 'unread'): Promise<UserProfile[]>
  getUserProfile(userIDList: string[]): Promise<UserProfile[]>
  logout(): void
}
