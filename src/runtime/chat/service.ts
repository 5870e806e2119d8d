import Chat, { type Conversation, type Message, type Profile } from '@tencentcloud/chat'
import TIMUploadPlugin from 'tim-upload-plugin'
import { settings } from '@/settings'
import { report } from '../report'
import type {
  ChatClient,
  ChatEvents,
  ChatLogin,
  GroupMember,
  GroupProfile,
  ImConversation,
  ImMessage,
  MessagePage,
  Outgoing,
  UserProfile,
} from './types'

/** Most members that one request answers. */
const pageSize = 100
/** So many messages fill a screen, which can be scrolled to the ones before them. */
const screenful = 12

interface ReaderPage {
  cursor: string
  isCompleted: boolean
  readUserIDList: string[]
  unreadUserIDList: string[]
}

/** Chat over the service's own client. */
export async function connect(login: ChatLogin, events: ChatEvents): Promise<ChatClient> {
  const chat = Chat.create({ SDKAppID: settings.imAppId })
  chat.setLogLevel(4)
  chat.registerPlugin({ 'tim-upload-plugin': TIMUploadPlugin })
  const end = () =>
    void chat
      .logout()
      .catch(report)
      .then(() => chat.destroy())
  const { EVENT, TYPES } = Chat

  try {
    await new Promise<void>((resolve, reject) => {
      chat.on(EVENT.SDK_READY, () => resolve())
      chat.login(login).catch(reject)
    })
  } catch (error) {
    end()
    throw error
  }

  const on = <T>(event: string, run: (data: T) => void) => chat.on(event, ({ data }: { data: T }) => run(data))
  on<Message[]>(EVENT.MESSAGE_RECEIVED, (list) => events.received(written(list)))
  on<Message[]>(EVENT.MESSAGE_REVOKED, (list) => events.changed(list.map(({ ID }) => ({ ID, isRevoked: true }))))
  on<Message[]>(EVENT.MESSAGE_READ_BY_PEER, (list) => events.changed(list.map(({ ID }) => ({ ID, isPeerRead: true }))))
  on<{ messageID: string; isPeerRead?: boolean; unreadCount?: number }[]>(EVENT.MESSAGE_READ_RECEIPT_RECEIVED, (list) =>
    events.changed(list.map(({ messageID, isPeerRead = false, unreadCount = 0 }) => ({ ID: messageID, isPeerRead, unreadCount }))),
  )
  chat.on(EVENT.CONVERSATION_LIST_UPDATED, events.conversations)
  let connected = true
  on<{ state: string }>(EVENT.NET_STATE_CHANGE, ({ state }) => {
    if (state === TYPES.NET_STATE_CONNECTED && !connected) events.resumed()
    connected = state === TYPES.NET_STATE_CONNECTED
  })
  on<{ type: string }>(EVENT.KICKED_OUT, ({ type }) => {
    // The next login gets a client of its own.
    if (type === TYPES.KICKED_OUT_USERSIG_EXPIRED) void chat.destroy().catch(report).then(events.lost)
  })

  /** The client's own objects of what is on its way out: a second try must be the same message. */
  const leaving = new Map<string, Message>()

  async function send(message: Message): Promise<ImMessage> {
    const { data } = (await chat.sendMessage(message)) as { data: { message: Message } }
    return toMessage(data.message)
  }

  function create({ conversationID, content, atUserList = [], file, progress }: Outgoing): Message {
    // The length of a voice travels with its file, in milliseconds.
    if (file && content.type === 'TIMSoundElem') Object.assign(file, { duration: content.payload.second * 1000 })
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

  async function getUserProfile(userIDList: string[]): Promise<UserProfile[]> {
    const { data } = (await chat.getUserProfile({ userIDList })) as { data: Profile[] }
    return data as UserProfile[]
  }

  return {
    async getConversationList() {
      const { data } = (await chat.getConversationList()) as { data: { conversationList: Conversation[] } }
      return data.conversationList as unknown as ImConversation[]
    },
    async getConversationProfile(conversationID) {
      const { data } = (await chat.getConversationProfile(conversationID)) as { data: { conversation: Conversation } }
      return data.conversation as unknown as ImConversation
    },
    async deleteConversation(conversationID) {
      await chat.deleteConversation(conversationID)
    },
    async getMessageList(conversationID, nextReqMessageID = '') {
      const page: MessagePage = { messageList: [], nextReqMessageID, isCompleted: false }
      while (!page.isCompleted && page.messageList.length < screenful) {
        const { data } = (await chat.getMessageList({ conversationID, nextReqMessageID: page.nextReqMessageID })) as {
          data: { messageList: Message[]; nextReqMessageID: string; isCompleted: boolean }
        }
        const own = data.messageList.filter(({ flow }) => flow === 'out')
        // It fills in who has read them.
        void chat.getMessageReadReceiptList(own).then(() => events.changed(own.map(toMessage)), report)
        Object.assign(page, data, { messageList: [...written(data.messageList), ...page.messageList] })
      }
      return page
    },
    async setMessageRead(conversationID, messages) {
      const received = messages.flatMap(({ ID, flow }) => (flow === 'in' ? (chat.findMessage(ID) ?? []) : []))
      await Promise.all([chat.setMessageRead({ conversationID }), received.length && chat.sendMessageReadReceipt(received).catch(report)])
    },
    async sendMessage(message) {
      const tried = leaving.get(message.ID)
      const own = tried ?? create(message)
      leaving.set(message.ID, own)
      const sent = tried ? toMessage(((await chat.resendMessage(own)) as { data: { message: Message } }).data.message) : await send(own)
      leaving.delete(message.ID)
      return sent
    },
    async forwardMessage({ ID }, conversationID) {
      const message = chat.findMessage(ID)
      if (!message) throw new Error('消息不存在')
      return send(chat.createForwardMessage({ ...receiver(conversationID), payload: message, needReadReceipt: true }))
    },
    async revokeMessage({ ID }) {
      const message = chat.findMessage(ID)
      if (message) await chat.revokeMessage(message)
    },
    async deleteMessage({ ID }) {
      const message = chat.findMessage(ID)
      if (message) await chat.deleteMessage([message])
    },
    async getFriendList() {
      const { data } = (await chat.getFriendList()) as { data: { profile: UserProfile }[] }
      return data.map(({ profile }) => profile)
    },
    async getGroupList() {
      const { data } = (await chat.getGroupList()) as { data: { groupList: GroupProfile[] } }
      return data.groupList
    },
    async getGroupMemberList(groupID) {
      const members: GroupMember[] = []
      while (true) {
        const { data } = (await chat.getGroupMemberList({ groupID, count: pageSize, offset: members.length })) as {
          data: { memberList: GroupMember[] }
        }
        members.push(...data.memberList)
        if (data.memberList.length < pageSize) return members
      }
    },
    async getReaders({ ID }, which) {
      const message = chat.findMessage(ID)
      const filter = which === 'read' ? 0 : 1
      const readers: UserProfile[] = []
      for (let cursor = '', isCompleted = !message; !isCompleted;) {
        const { data } = (await chat.getGroupMessageReadMemberList({ message: message!, filter, cursor, count: pageSize })) as {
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

const receiver = (conversationID: string) => {
  const group = conversationID.startsWith('GROUP')
  return { to: conversationID.slice(group ? 5 : 3), conversationType: group ? Chat.TYPES.CONV_GROUP : Chat.TYPES.CONV_C2C }
}

/** Without the service's own remarks, such as who has joined a group. */
const written = (list: Message[]) => list.filter(({ from }) => from !== '@TIM#SYSTEM').map(toMessage)

function toMessage(message: Message): ImMessage {
  const { ID, type, conversationID, conversationType, from, to, nick, nameCard, avatar, time, sequence, isRevoked, isDeleted, isPeerRead } =
    message
  return {
    ...{ ID, conversationID, from, to, nick, nameCard, avatar, time, sequence, isRevoked, isDeleted, isPeerRead },
    type,
    payload: message.payload,
    conversationType,
    flow: message.flow,
    atUserList: message.atUserList ?? [],
    unreadCount: message.readReceiptInfo?.unreadCount ?? 0,
  } as unknown as ImMessage
}
