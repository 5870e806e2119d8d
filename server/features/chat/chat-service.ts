/*
 * Serves the chat client's routes under `/chat`: listing, paging, reading, sending, taking back
 * and deleting. Requests that name a conversation pass through `conversationOf`, which keeps
 * strangers out of groups, and the handlers then work on the caller's own side of the chat. A side
 * holds two marks, `readTo` and `clearedTo`, that are compared with the rising number `id` of a
 * message, while clients name a message by its text `ID`. What changes is first written to the
 * shared store and then told to the phones concerned through `tell`.
 */
import { isGroupChat, partnerIdOf } from '../../../src/runtime/chat/conversation-id'
import type { Content } from '../../../src/runtime/chat/types'
import { chatGroups, conversationsOf, forget, groupOf, messageOf, messagesOf, post, sideOf, sidesOf } from '../../common/chat/chat'
import { tell } from '../../common/chat/chat-live'
import type { ChatMessage } from '../../common/chat/chat-message'
import { keepFile } from '../../common/files/files'
import { colleagues } from '../../common/people/people'
import { answerPath, refuse, timeText, type Call } from '../../core'
import { chatUser } from './chat-users'
import { conversationFor, groupProfile, messageFor, readersOf, visibleTo } from './chat.view'
import { joinedGroup, roleIn } from './group-work'

/*
 * What the outside chat service would answer. The app's chat client asks here when it has no id for that service; the
 * signature that `getUserSig` hands out is the login token.
 */

const pageSize = 20

/** The conversation that a request names; only members see into a group. */
export function conversationOf(call: Call, conversationID = call.need('conversationID')): string {
  // The dot demands at least one character after the prefix, so a bare `C2C` is refused.
  if (!/^(C2C|GROUP)./.test(conversationID)) refuse('会话不存在')
  if (isGroupChat(conversationID)) joinedGroup(call.me.imId, partnerIdOf(conversationID))
  return conversationID
}

// A side shows up only if its newest message lies beyond `clearedTo`. Cleared up to 40 with 40 as
// the newest, it stays away; message 41 brings it back. A chat without messages counts as 0 and is
// left out.
answerPath('GET /chat/conversations', (call) =>
  conversationsOf(call.me.imId)
    .map((side) => ({ last: messagesOf(side.chat).at(-1)?.id ?? 0, side }))
    .filter(({ last, side }) => last > side.clearedTo)
    .sort((one, other) => other.last - one.last)
    .map(({ side }) => conversationFor(call.me.imId, side.conversationID)),
)

answerPath('GET /chat/conversation', (call) => conversationFor(call.me.imId, conversationOf(call)))

answerPath('GET /chat/messages', (call) => {
  const { imId } = call.me
  const visible = visibleTo(sideOf(imId, conversationOf(call)))
  // Without a known message to start from, Infinity lets everything through and the newest page
  // comes out.
  const before = messageOf(call.text('before'))?.id ?? Infinity
  // With 45 visible messages the first page holds the 26th to the 45th, the next the 6th to the
  // 25th, and the last the remaining five. `isCompleted` is set on that one because no more than
  // 20 were left before the cut.
  const older = visible.filter(({ id }) => id < before)
  const page = older.slice(-pageSize)
  return {
    messageList: page.map((one) => messageFor(imId, one)),
    nextReqMessageID: page[0]?.ID ?? '',
    isCompleted: older.length <= pageSize,
  }
})

answerPath('POST /chat/read', (call) => {
  const { imId } = call.me
  const side = sideOf(imId, conversationOf(call))
  const unread = messagesOf(side.chat).filter((one) => one.id > side.readTo && one.from !== imId)
  // Nothing new was read, so nobody is told.
  if (!unread.length) return
  // Must be set before `messageFor` runs below, since that works out `isPeerRead` and
  // `unreadCount` from this mark.
  side.readTo = unread.at(-1)!.id
  const bySender = new Map<string, ChatMessage[]>()
  for (const one of unread) bySender.set(one.from, [...(bySender.get(one.from) ?? []), one])
  // Each sender hears only about his own messages, and `messageFor` is asked from his point of
  // view; for any other reader it would give `isPeerRead` false and a count of 0.
  for (const [sender, read] of bySender)
    tell(sender, {
      changed: read.map((one) => {
        const { ID, isPeerRead, unreadCount } = messageFor(sender, one)
        return { ID, isPeerRead, unreadCount }
      }),
    })
  tell(imId, { conversations: true })
})

answerPath('POST /chat/forget', (call) => forget(call.me.imId, conversationOf(call)))

answerPath('POST /chat/send', (call) => {
  const { imId } = call.me
  const to = partnerIdOf(conversationOf(call))
  // `chatUser` gives an unknown id back as its own nick, which is the sign that no such person
  // exists. Groups have no profile there either, hence the second test.
  if (chatUser(to).nick === to && !groupOf(to)) refuse('对方账号不存在')
  const content = JSON.parse(call.need('content')) as Content
  const known = messageOf(call.need('ID'))
  // A message sent again is known by its `ID`, so its file is not kept twice. The address has to
  // be in the content before `post` stores it.
  if (call.files.length && !known) carry(content, call)
  // The content is spread first, so that sender, receiver and time come from the server whatever
  // the client wrote into it.
  const message = post({ ...content, ID: call.text('ID'), from: imId, to, time: call.moment, atUserList: call.list('atUserList') })
  return messageFor(imId, message)
})

/** Puts the address of the file that came along into the message. */
function carry(content: Content, call: Call): void {
  const { url } = keepFile(call)
  if (content.type === 'TIMImageElem') for (const image of content.payload.imageInfoArray) image.url = url
  else if (content.type === 'TIMVideoFileElem') content.payload.remoteVideoUrl = url
  else if (content.type === 'TIMSoundElem') content.payload.url = url
  else if (content.type === 'TIMFileElem') content.payload.fileUrl = url
}

/** The chat service takes a message back for two minutes. */
const revocable = 2 * 60_000

answerPath('POST /chat/revoke', (call) => {
  const message = messageOf(call.need('ID'))
  // An unknown message gives undefined here and is refused in the same way as somebody else's.
  if (message?.from !== call.me.imId) refuse('只能撤回自己的消息')
  // Both times are compared as text. For a message of 10:00:00 the limit at 10:02:00 is 10:00:00
  // as well, which still passes; a second later it is refused.
  if (timeText(new Date(call.now.getTime() - revocable)) > message.time) refuse('消息已超过可撤回时间')
  // The message stays in the chat with this mark; `messageFor` blanks its content for everyone but
  // the sender.
  message.revoked = true
  const readers = groupOf(message.to)?.members ?? [message.from, message.to]
  for (const reader of readers) tell(reader, { changed: [{ ID: message.ID, isRevoked: true }] })
})

answerPath('POST /chat/delete', (call) => {
  const { imId } = call.me
  const message = messageOf(call.need('ID'))
  if (!message || !sidesOf(message.from, message.to).some(({ owner }) => owner === imId)) refuse('消息不存在')
  // Only the caller loses sight of the message: `visibleTo` leaves it out for the owners named
  // here, while the other side keeps it.
  message.deletedBy = [...(message.deletedBy ?? []), imId]
  tell(imId, { conversations: true })
})

/** Here friends are those who work in the same department. */
answerPath('GET /chat/friends', ({ me }) =>
  colleagues()
    .filter((one) => one.employeeDept === me.employeeDept && one.id !== me.id)
    .map(({ imId }) => chatUser(imId)),
)

answerPath('GET /chat/groups', (call) => chatGroups.where(({ members }) => members.includes(call.me.imId)).map(groupProfile))

answerPath('GET /chat/group', (call) => {
  const group = joinedGroup(call.me.imId, call.need('groupID'))
  return { ...groupProfile(group), ownerID: group.ownerId, selfInfo: { role: roleIn(group, call.me.imId) } }
})

answerPath('GET /chat/members', (call) => {
  const group = joinedGroup(call.me.imId, call.need('groupID'))
  // A count of 0 becomes undefined, and `slice` then runs to the end of the list.
  return group.members.slice(0, call.number('count') || undefined).map((member) => ({ ...chatUser(member), role: roleIn(group, member) }))
})

answerPath('GET /chat/readers', (call) => {
  const message = messageOf(call.need('ID'))
  if (message?.from !== call.me.imId) refuse('只能查看自己的消息')
  // Any value other than `read` asks for those who have not read it. For a chat between two people
  // the list is empty, as there is no group to take members from.
  return readersOf(message, call.text('which') === 'read' ? 'read' : 'unread').map(chatUser)
})

answerPath('GET /chat/users', (call) => call.list('userIDList').map(chatUser))
