import { sideOf } from '../../common/chat/chat'
import type { ChatMessage } from '../../common/chat/chat-message'
import { deptName } from '../../common/departments/organisation'
import { answer, pageOf, refuse } from '../../core'
import { conversationOf } from './chat-service'
import { chatUser, colleagueWith } from './chat-users'
import { seconds, visibleTo } from './chat.view'

const day = 86_400

/** The values of a card's fields; their names and the addresses of pictures are nothing to be found by. */
function valuesIn(extension: string): string {
  const values: unknown[] = []
  try {
    JSON.parse(
      extension,
      (name, value: unknown) => void (value && !name.endsWith('Url') && typeof value !== 'object' && values.push(value)),
    )
    return values.join('\n')
  } catch {
    return extension
  }
}

function wordsOf(message: ChatMessage): string {
  if (message.type === 'TIMTextElem') return message.payload.text
  if (message.type === 'TIMFileElem') return message.payload.fileName
  return message.type === 'TIMCustomElem' ? valuesIn(message.payload.extension) : ''
}

function recordOf(message: ChatMessage) {
  const { nick, avatar } = chatUser(message.from)
  const video = message.type === 'TIMVideoFileElem' && { videoUrl: message.payload.remoteVideoUrl }
  return {
    messageType: message.type,
    content: JSON.stringify({ ...message.payload, ...video, instanceID: message.ID }),
    userName: nick,
    deptName: deptName(colleagueWith(message.from)?.employeeDept),
    avatar,
    sendTime: seconds(message.time),
    yearAndMonthDate: `${message.time.slice(0, 4)}年${message.time.slice(5, 7)}月`,
  }
}

answer({
  /** `fromAccount` names the senders in a group, else the other one of a chat, of which both sides are searched. */
  imretrieval(call) {
    const [groupId, people, kinds] = [call.text('groupId'), call.list('fromAccount'), call.list('messageType')]
    const conversationID = conversationOf(call, groupId ? `GROUP${groupId}` : `C2C${people[0] ?? refuse('会话不存在')}`)
    const senders = groupId ? people : []
    // Both name the start of a day, and the last day counts whole.
    const [start, end] = [call.number('startTime'), (call.number('endTime') || Infinity) + day]
    const found = visibleTo(sideOf(call.me.imId, conversationID))
      .filter((one) => !one.revoked && kinds.includes(one.type) && (!senders.length || senders.includes(one.from)))
      .filter((one) => seconds(one.time) >= start && seconds(one.time) < end && wordsOf(one).includes(call.text('content')))
    return pageOf(found.reverse(), call.data, recordOf)
  },
})
