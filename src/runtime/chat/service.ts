/*
 * Adapts the service's own client to the chat client that the app uses. `connect` waits until an
 * earlier client is destroyed, logs in, and then registers its listeners and returns the methods.
 * The app receives copies, while `known` keeps the client's objects by ID, because acting on a
 * message needs the object itself. Once `ended` is set, by a logout, a loss or a failed login, the
 * listeners registered through `on` stay silent and the next login begins with a new client.
 */
import Chat, { type Message } from '@tencentcloud/chat'
import TIMUploadPlugin from 'tim-upload-plugin'
import { settings } from '@/settings'
import { report } from '../report'
import { isGroupChat, partnerIdOf } from './conversation-id'
import { toConversation, toGroup, toMember, toMessage, toUser } from './service-copies'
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

/** Most members that one request answers. */
const pageSize = 100
/** So many messages fill a screen, which can be scrolled to the ones before them. */
const screenful = 12

/**
 * The lists hold bare ids, whose profiles take another request; `cursor` leads to the next page.
 */
interface ReaderPage {
  cursor: string
  isCompleted: boolean
  readUserIDList: string[]
  unreadUserIDList: string[]
}

/** The service hands the same client out again until that one is destroyed. */
let ending: Promise<unknown> = Promise.resolve()

/** Chat over the service's own client. */
export async function connect(login: ChatLogin, events: ChatEvents): Promise<ChatClient> {
  // Creating a client sooner could return the one that is being destroyed. `ending` swallows its
  // own failure, so a destruction that fails doesn't block the next login.
  await ending
  const chat = Chat.create({ SDKAppID: settings.imAppId })
  chat.setLogLevel(4)
  chat.registerPlugin({ 'tim-upload-plugin': TIMUploadPlugin })
  const { EVENT, TYPES } = Chat

  let ended = false
  function end() {
    if (ended) return
    ended = true
    // It logs out first, which fails for one that isn't logged in, and is destroyed either way.
    ending = chat.destroy().catch(() => {})
  }
  // The first reason wins: events that follow, also those caused by the destruction, find `ended`
  // set. `end` runs before the news goes out, so a login started by whoever hears it already waits
  // for the destruction.
  function lose(why: Parameters<ChatEvents['lost']>[0]) {
    if (ended) return
    end()
    events.lost(why)
  }

  try {
    // The login counts as done when the client says it is ready, not when its call returns. The
    // listener is set first, so that the event can't be missed.
    await new Promise<void>((resolve, reject) => {
      chat.on(EVENT.SDK_READY, () => resolve())
      chat.login(login).catch(reject)
    })
  } catch (error) {
    end()
    throw error
  }

  /** The client acts on its own objects only, and forgets them whenever the newest page is asked for. */
  const known = new Map<string, Message>()
  function keep(message: Message): ImMessage {
    known.set(message.ID, message)
    return toMessage(message)
  }
  // The client is asked first; `known` steps in for messages that it has forgotten. Only the ID of
  // the app's copy matters, so changes to the copy have no effect here.
  function objectOf({ ID }: ImMessage): Message {
    const message = chat.findMessage(ID) ?? known.get(ID)
    if (!message) throw new Error('消息不存在')
    return message
  }
  // Remarks are left out before anything is kept, so they neither reach the app as messages nor
  // enter `known`.
  const written = (list: Message[]) => list.filter((one) => !isRemark(one)).map(keep)

  const on = <T>(event: string, run: (data: T) => void) => chat.on(event, ({ data }: { data: T }) => ended || run(data))
  // One batch can hold both messages and remarks. With remarks alone, `received` gets an empty
  // list, and several remarks give a single news of groups.
  on<Message[]>(EVENT.MESSAGE_RECEIVED, (list) => {
    events.received(written(list))
    if (list.some(isRemark)) events.groups()
  })
  on<Message[]>(EVENT.MESSAGE_REVOKED, (list) => events.changed(list.map(({ ID }) => ({ ID, isRevoked: true }))))
  on<Message[]>(EVENT.MESSAGE_READ_BY_PEER, (list) => events.changed(list.map(({ ID }) => ({ ID, isPeerRead: true }))))
  on<{ messageID: string; isPeerRead?: boolean; unreadCount?: number }[]>(EVENT.MESSAGE_READ_RECEIPT_RECEIVED, (list) =>
    events.changed(list.map(({ messageID, isPeerRead = false, unreadCount = 0 }) => ({ ID: messageID, isPeerRead, unreadCount }))),
  )
  on(EVENT.CONVERSATION_LIST_UPDATED, () => events.conversations())
  // True at the start, as the login has just succeeded. Any state other than connected clears it,
  // so `resumed` is told once for each return and not when connected is reported twice.
  let connected = true
  on<{ state: string }>(EVENT.NET_STATE_CHANGE, ({ state }) => {
    if (state === TYPES.NET_STATE_CONNECTED && !connected) events.resumed()
    connected = state === TYPES.NET_STATE_CONNECTED
  })
  on<{ type: string }>(EVENT.KICKED_OUT, ({ type }) => lose(type === TYPES.KICKED_OUT_USERSIG_EXPIRED ? 'expired' : 'putOut'))
  on(EVENT.SDK_NOT_READY, () => lose('putOut'))

  /** The client's own objects of what is on its way out: a second try must be the same message. */
  const leaving = new Map<string, Message>()

  // Keeps the object that the service answers with, so that a message just sent can be revoked,
  // deleted or forwarded.
  async function send(message: Message): Promise<ImMessage> {
    const { data } = (await chat.sendMessage(message)) as { data: { message: Message } }
    return keep(data.message)
  }

  function create({ conversationID, content, atUserList = [], file, progress }: Outgoing): Message {
    // The length of a voice travels with its file, in milliseconds.
    if (file && content.type === 'TIMSoundElem') Object.assign(file, { duration: content.payload.second * 1000 })
    // With a file the payload is the file alone; the other fields of the content, such as a local
    // address, stay behind. Mentions are added only if there are some, since text with mentions is
    // created by another method of the client.
    const options = {
      ...receiver(conversationID),
      payload: file ? { file } : atUserList.length ? { ...content.payload, atUserList } : content.payload,
      needReadReceipt: content.type !== 'TIMLocationElem',
      onProgress: progress,
    }
    switch (content.type) {
      case 'TIMTextElem':
        return atUserList.length ? chat.createTextAtMessage(options) : chat.createTextMessage(options)
      case 'TIMImageElem':
        return chat.createImageMessage(options)
      case 'TIMVideoFileElem':
        return chat.createVideoMessage(options)
      case 'TIMSoundElem':
        return chat.createAudioMessage(options)
      case 'TIMFileElem':
        return chat.createFileMessage(options)
      case 'TIMFaceElem':
        return chat.createFaceMessage(options)
      case 'TIMLocationElem':
        return chat.createLocationMessage(options)
      case 'TIMCustomElem':
        return chat.createCustomMessage(options)
    }
  }

  // The early return matters to `getReaders`, where a page may well hold nobody.
  async function getUserProfile(userIDList: string[]): Promise<UserProfile[]> {
    if (!userIDList.length) return []
    const { data } = (await chat.getUserProfile({ userIDList })) as { data: UserProfile[] }
    return data.map(toUser)
  }

  /** Fills in who has read the user's own messages. The client throws at an empty list. */
  async function loadReceipts(messages: Message[]) {
    const own = messages.filter(({ flow }) => flow === 'out')
    if (!own.length) return
    await chat.getMessageReadReceiptList(own)
    // Reads the same objects again after the request, which is expected to have filled in their
    // receipts.
    events.changed(own.map(toMessage).map(({ ID, isPeerRead, unreadCount }) => ({ ID, isPeerRead, unreadCount })))
  }

  return {
    async getConversationList() {
      const { data } = (await chat.getConversationList()) as { data: { conversationList: ImConversation[] } }
      return data.conversationList.map(toConversation)
    },
    async getConversationProfile(conversationID) {
      const { data } = (await chat.getConversationProfile(conversationID)) as { data: { conversation: ImConversation } }
      return toConversation(data.conversation)
    },
    async deleteConversation(conversationID) {
      await chat.deleteConversation(conversationID)
    },
    async getMessageList(conversationID, nextReqMessageID = '') {
      const page: MessagePage = { messageList: [], nextReqMessageID, isCompleted: false }
      // Collects the client's own objects, not copies, because the request for receipts takes
      // those.
      const loaded: Message[] = []
      // Remarks don't count towards a screenful. If 5 of 15 loaded messages are remarks, 10
      // remain, fewer than 12, so the page before is loaded as well.
      while (!page.isCompleted && page.messageList.length < screenful) {
        const { data } = (await chat.getMessageList({ conversationID, nextReqMessageID: page.nextReqMessageID })) as {
          data: { messageList: Message[]; nextReqMessageID: string; isCompleted: boolean }
        }
        loaded.push(...data.messageList)
        // Pages come from new to old, so each older one goes in front. `data` brings the next
        // position and the end mark; the list given after it replaces the raw one that `data` also
        // holds.
        Object.assign(page, data, { messageList: [...written(data.messageList), ...page.messageList] })
      }
      // Once the page is out: what comes sooner would find no message to change.
      setTimeout(() => ended || loadReceipts(loaded).catch(report))
      return page
    },
    async setMessageRead(conversationID, messages) {
      // Messages that aren't in `known` drop out. Of the rest, only received ones whose sender
      // asked for a receipt get one.
      const received = messages
        .flatMap(({ ID }) => known.get(ID) ?? [])
        .filter(({ flow, needReadReceipt }) => flow === 'in' && needReadReceipt)
      // A receipt that fails is only reported, while a failure to mark the conversation as read
      // reaches the caller. Without messages to confirm, no receipt is sent.
      await Promise.all([chat.setMessageRead({ conversationID }), received.length && chat.sendMessageReadReceipt(received).catch(report)])
    },
    async sendMessage(message) {
      // An entry under this ID means that an earlier try hasn't succeeded: a failure leaves it in
      // `leaving`, as the deletion below isn't reached. The second try then sends the stored
      // object again and doesn't look at the content passed with it.
      const tried = leaving.get(message.ID)
      const own = tried ?? create(message)
      leaving.set(message.ID, own)
      const sent = tried ? keep(((await chat.resendMessage(own)) as { data: { message: Message } }).data.message) : await send(own)
      leaving.delete(message.ID)
      return sent
    },
    async forwardMessage(message, conversationID) {
      return send(chat.createForwardMessage({ ...receiver(conversationID), payload: objectOf(message), needReadReceipt: true }))
    },
    async revokeMessage(message) {
      await chat.revokeMessage(objectOf(message))
    },
    async deleteMessage(message) {
      await chat.deleteMessage([objectOf(message)])
    },
    async getFriendList() {
      const { data } = (await chat.getFriendList()) as { data: { profile: UserProfile }[] }
      return data.map(({ profile }) => toUser(profile))
    },
    async getGroupList() {
      const { data } = (await chat.getGroupList()) as { data: { groupList: GroupProfile[] } }
      return data.groupList.map(toGroup)
    },
    async getGroupProfile(groupID) {
      const { data } = (await chat.getGroupProfile({ groupID })) as { data: { group: ImGroupProfile } }
      return { ...toGroup(data.group), ownerID: data.group.ownerID, selfInfo: { role: data.group.selfInfo.role } }
    },
    async getGroupMemberList(groupID, wanted = Infinity) {
      const members: GroupMember[] = []
      // For 150 wanted members it asks for 100, then for 50 from offset 100. A page shorter than
      // asked for is the last, which also ends the loop when no number is given.
      while (members.length < wanted) {
        const count = Math.min(pageSize, wanted - members.length)
        const { data } = (await chat.getGroupMemberList({ groupID, count, offset: members.length })) as {
          data: { memberList: GroupMember[] }
        }
        members.push(...data.memberList.map(toMember))
        if (data.memberList.length < count) break
      }
      return members
    },
    async getReaders(shown, which) {
      const message = objectOf(shown)
      // The same number picks the list below: 0 takes those who have read, 1 those who haven't.
      const filter = which === 'read' ? 0 : 1
      const readers: UserProfile[] = []
      for (let cursor = '', isCompleted = false; !isCompleted;) {
        const { data } = (await chat.getGroupMessageReadMemberList({ message, filter, cursor, count: pageSize })) as {
          data: ReaderPage
        }
        readers.push(...(await getUserProfile(filter ? data.unreadUserIDList : data.readUserIDList)))
        ;({ cursor, isCompleted } = data)
      }
      return readers
    },
    getUserProfile,
    logout: end,
  }
}

/**
 * `GROUPabc` gives the group `abc` and `C2Cli` the user `li`; whatever doesn't begin with GROUP is
 * treated as a chat between two.
 */
const receiver = (conversationID: string) => {
  const group = isGroupChat(conversationID)
  return { to: partnerIdOf(conversationID), conversationType: group ? Chat.TYPES.CONV_GROUP : Chat.TYPES.CONV_C2C }
}

/** The service's own remarks, such as who has joined a group. */
const isRemark = ({ from, type }: Message) =>
  from === '@TIM#SYSTEM' || type === Chat.TYPES.MSG_GRP_TIP || type === Chat.TYPES.MSG_GRP_SYS_NOTICE
