import { markRaw, reactive } from 'vue'
import type { Content, GroupMember, ImConversation, ImMessage, MessagePage, Payloads } from '@/runtime/chat'
import { isGroupChat, partnerIdOf } from '@/runtime/chat/conversation-id'
import { files } from '@/runtime/media/files'
import { keepNow } from '@/runtime/navigation/keeping'
import { inFront } from '@/runtime/phone/front'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import type { Called } from './compose/mentions'
import { chatClient, countAsRead, kvImGetConverSationList } from './connection/connection'
import { loadPictures } from './messages/pictures'
import type { Shown } from './shown'
import { takeFile, unsentOf } from './unsent'

export type { Shown } from './shown'

interface Extras {
  atUserList?: string[]
  file?: File
  copy?: string
}

/** A stamp with the time stands above a message that comes so many seconds after the last stamp. */
const pauseForStamp = 120
/** So many messages of a chat that was left are kept, to be there at once on return. */
const keptMessages = 20
/** After a longer wait the next message tells that those before it were read. */
const longestWait = 5 * 60_000

const secondsNow = () => Math.floor(Date.now() / 1000)

/** The messages of one conversation, from the oldest loaded to the newest. */
export class Thread {
  messages: Shown[] = []
  /** Number of the first message: it falls when older ones come in front, so that every message keeps its number. */
  first = 0
  /** The beginning of the conversation is loaded. */
  isCompleted = false
  loaded = false
  loading = false
  failed = false
  conversation?: ImConversation
  /** Of a group. */
  members: GroupMember[] = []
  /** Those of messages that aren't loaded, too. */
  pictures: Payloads['TIMImageElem'][] = []
  /** What the user has begun to write. */
  draft = ''
  /** Whom the draft calls, in the order in which it does. */
  atList: Called[] = []
  /** The user has quit the group or was removed, or it is dissolved. */
  isLeft = false
  /** `ID`s of messages below a stamp with the time. One that was given stays. */
  readonly stamped = new Set<string>()
  private nextReqMessageID = ''
  /** Counts the loads of the profile: only the newest one holds. */
  private profileLoads = 0
  /** Counts what was told of reading. */
  private reads = 0
  /** How many screens show it. */
  private viewers = 0
  /** Copies of files that have gone out. */
  private copies: string[] = []

  constructor(readonly conversationID: string) {
    Object.assign(this, unsentOf(conversationID))
  }

  get isShown(): boolean {
    return this.viewers > 0
  }

  /** Shows what is known and fetches what is new. */
  async open(): Promise<void> {
    this.viewers++
    for (const message of this.messages) void takeFile(message)
    this.conversation ??= store.conversationList.find((one) => one.conversationID === this.conversationID)
    await this.load()
  }

  private async load() {
    loadPictures(this.conversationID).then((pictures) => (this.pictures = pictures), report)
    await Promise.all([this.loadProfile(), this.catchUp()])
  }

  close(): void {
    if (--this.viewers) return
    Object.assign(this, { loaded: false, isCompleted: false })
    this.messages = this.messages.filter((one, place, all) => one.state || place >= all.length - keptMessages)
    for (const copy of this.copies.splice(0)) URL.revokeObjectURL(copy)
  }

  private async loadProfile() {
    const mine = ++this.profileLoads
    const groupID = isGroupChat(this.conversationID) && partnerIdOf(this.conversationID)
    try {
      const client = await chatClient()
      const [conversation, groupProfile] = await Promise.all([
        client.getConversationProfile(this.conversationID),
        groupID && client.getGroupProfile(groupID),
      ])
      if (mine !== this.profileLoads) return
      this.conversation = { ...conversation, ...(groupProfile && { groupProfile }) }
      this.isLeft = false
      const members = groupID ? await client.getGroupMemberList(groupID) : []
      if (mine === this.profileLoads) this.members = members
    } catch (error) {
      report(error)
    }
  }

  /** Something has happened to the user's groups, and he is still in this one, or again, or not. */
  followGroup(isMember: boolean): void {
    if (!isMember) {
      this.profileLoads++
      Object.assign(this, { isLeft: true, messages: [], members: [], pictures: [], loaded: false })
    } else if (this.isShown) void (this.isLeft ? this.load() : this.loadProfile())
    else this.isLeft = false
  }

  /** Loads the newest page: on opening, and whenever something may have been missed. */
  async catchUp(): Promise<void> {
    this.loading = true
    try {
      const client = await chatClient()
      this.join(await client.getMessageList(this.conversationID))
      this.failed = false
      void this.read()
    } catch (error) {
      report(error)
      this.failed = true
    } finally {
      this.loading = false
    }
  }

  /** Loads the page before the oldest message. */
  async more(): Promise<void> {
    if (this.loading || !this.loaded || this.isCompleted) return
    this.loading = true
    const { nextReqMessageID } = this
    try {
      const client = await chatClient()
      const page = await client.getMessageList(this.conversationID, nextReqMessageID)
      // The thread has started anew meanwhile.
      if (nextReqMessageID !== this.nextReqMessageID || this.isLeft) return
      this.first -= page.messageList.length
      this.messages = [...page.messageList, ...this.messages]
      this.turnTo(page)
      this.failed = false
    } catch (error) {
      report(error)
      this.failed = true
    } finally {
      this.loading = false
    }
  }

  receive(message: ImMessage): void {
    // The user's own come back from the chat service, too.
    if (this.messages.some((one) => one.ID === message.ID)) return
    this.messages.push(message)
    this.stamp()
    if (this.isShown && inFront.value && message.flow === 'in') void this.read()
  }

  change({ ID, ...changes }: Pick<ImMessage, 'ID'> & Partial<ImMessage>): void {
    const message = this.messages.find((one) => one.ID === ID)
    if (message) Object.assign(message, changes)
  }

  say(text: string, atUserList?: string[]): void {
    void this.send({ type: 'TIMTextElem', payload: { text } }, { atUserList })
  }

  /** Shows a message at once and sends it. */
  send(content: Content, { atUserList = [], file, copy }: Extras = {}): Promise<void> {
    const group = isGroupChat(this.conversationID)
    const { userID } = store.kvImLoginParams
    this.messages.push({
      ...content,
      ID: crypto.randomUUID(),
      conversationID: this.conversationID,
      conversationType: group ? 'GROUP' : 'C2C',
      flow: 'out',
      from: userID,
      to: partnerIdOf(this.conversationID),
      nick: store.name,
      nameCard: '',
      avatar: store.userPhotoUrl,
      time: secondsNow(),
      sequence: 0,
      atUserList,
      isRevoked: false,
      isDeleted: false,
      isPeerRead: false,
      unreadCount: 0,
      ...(file && { file: markRaw(file), copy, percent: 0 }),
    })
    this.stamp()
    return this.deliver(this.messages.at(-1)!)
  }

  /** Sends a message that is in the list, be it for the first time or after a failure. */
  async deliver(message: Shown): Promise<void> {
    if (message.state === 'sending') return
    if (message.state === 'failed') {
      this.messages = [...this.messages.filter((one) => one !== message), message]
      message.time = secondsNow()
    }
    message.state = 'sending'
    const { ID, conversationID, type, payload, atUserList, file, kept } = message
    try {
      const client = await chatClient()
      const content = { type, payload } as Content
      const progress = (share: number) => (message.percent = share)
      const sent = await client.sendMessage({ ID, conversationID, content, atUserList, file, progress })
      if (message.copy) this.copies.push(message.copy)
      if (kept) void files.remove((text) => text === kept)
      this.messages = this.messages.map((one) => (one === message ? sent : one))
      if (this.stamped.has(ID)) this.stamped.add(sent.ID)
      void kvImGetConverSationList()
    } catch (error) {
      report(error)
      message.state = 'failed'
      if (file) message.kept ??= await files.keep(file).catch(() => undefined)
      keepNow()
      toast('发送失败请稍后再试')
    }
  }

  /** Tells the others that the messages were read. On a bad line that takes several tries, after 1, 2, 4 … seconds. */
  private async read(): Promise<void> {
    countAsRead(this.conversationID)
    const mine = ++this.reads
    for (let wait = 1000; wait <= longestWait; wait *= 2) {
      try {
        const client = await chatClient()
        return await client.setMessageRead(this.conversationID, this.messages)
      } catch (error) {
        report(error)
        await new Promise((resolve) => setTimeout(resolve, wait))
        // A newer one takes these along, and after a logout they are somebody else's.
        if (mine !== this.reads || this.isLeft || knownThread(this.conversationID) !== this) return
      }
    }
  }

  /** Puts the newest page to what is there. Without a message in common, something in between is missing: it starts anew. */
  private join(page: MessagePage) {
    const inPage = new Set(page.messageList.map((one) => one.ID))
    const sent = this.messages.filter((one) => !one.state)
    const meeting = sent.findIndex((one) => inPage.has(one.ID))
    const older = this.loaded && meeting > 0 ? sent.slice(0, meeting) : []
    // What arrived while the page was on its way.
    const end = page.messageList.at(-1)?.time ?? 0
    const newer = sent.filter((one) => !inPage.has(one.ID) && one.time >= end)
    this.messages = this.withUnsent([...older, ...page.messageList, ...newer])
    if (older.length) return this.stamp()
    this.first = 0
    this.loaded = true
    this.turnTo(page)
  }

  /** What hasn't gone out stays behind the message that it was written after. One whose reply was lost has arrived all the same. */
  private withUnsent(sent: Shown[]): Shown[] {
    const all = [...sent]
    let place: number | undefined
    for (const one of this.messages) {
      const known = all.findIndex(({ ID }) => ID === one.ID)
      if (known >= 0) place = known + 1
      else if (one.state) {
        place ??= sent.filter(({ time }) => time < one.time).length
        all.splice(place++, 0, one)
      }
    }
    return all
  }

  private turnTo({ nextReqMessageID, isCompleted }: MessagePage) {
    Object.assign(this, { nextReqMessageID, isCompleted })
    this.stamp()
  }

  private stamp() {
    let last = -Infinity
    for (const { ID, time } of this.messages) {
      if (time - last > pauseForStamp) this.stamped.add(ID)
      if (this.stamped.has(ID)) last = time
    }
  }
}

const threads = new Map<string, Thread>()
const mostThreads = 30

/** The thread of a conversation; the ones used last are kept. */
export function threadOf(conversationID: string): Thread {
  const thread = threads.get(conversationID) ?? (reactive(new Thread(conversationID)) as Thread)
  threads.delete(conversationID)
  threads.set(conversationID, thread)
  const [oldest] = threads.keys()
  if (threads.size > mostThreads && oldest) threads.delete(oldest)
  return thread
}

export const knownThread = (conversationID: string): Thread | undefined => threads.get(conversationID)
export const allThreads = (): Thread[] => [...threads.values()]
export const forgetThread = (conversationID: string): unknown => threads.delete(conversationID)
export const forgetThreads = (): void => threads.clear()
