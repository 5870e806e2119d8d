/*
 * Turns the last message of a conversation into one line of text, and decides whether that line is
 * urgent and whether the row is muted. Groups and single partners take separate branches, because
 * a group line mostly names its sender and has stricter rules for urgency. In both, a message
 * taken back is dealt with before its content is read, and ordinary texts end in the same
 * stripping of marks and headers.
 */
import type { ImConversation } from '@/runtime/chat'
import { withUnit } from '@/runtime/text/values'
import { store } from '@/store/fields'
import { greetingMark, greetingOf, noticeMark, noticeOf, systemText } from '../texts'

/** The one line under the name of a conversation. */
interface Preview {
  text: string
  /** A notice that wants to be seen. */
  urgent?: boolean
}

/** What a text says, without its marks and headers. */
function plainText(text: string): string {
  if (text.startsWith('{') && text.includes('单边签约图片')) return '[单边签约图片]'
  // Tested before the notice mark, so a text with both marks is read as a greeting.
  if (text.includes(greetingMark)) return greetingOf(text)
  if (!text.includes(noticeMark)) return text
  const { header, text: body } = noticeOf(text)
  if (header?.type === '') return `通知-${body}`
  // The header may be missing or its title no string, as in `{ toString: 1 }`; then the body is
  // shown instead.
  return (header?.type && typeof header.title === 'string' && header.title) || body
}

/**
 * Something must stand before the mark: `&?^招募奖励` has it at 0 and is no notice, though `plainText`
 * still strips the mark.
 */
const isNotice = (text: string) => text.indexOf(noticeMark) > 0

export function previewOf({ type, conversationID, lastMessage }: ImConversation): Preview {
  const { type: kind, payload, messageForShow, isRevoked, fromAccount, nick } = lastMessage
  const group = type === 'GROUP'
  if (!kind) return { text: group ? '[暂无群聊消息]' : '[暂无消息]' }
  const own = fromAccount === store.kvImLoginParams.userID

  if (group) {
    const sender = own ? '我:' : withUnit(nick, ':')
    if (isRevoked) return { text: `${sender}撤回了一条信息` }
    // Cards in a group are shown without their sender.
    if (kind === 'TIMCustomElem') return { text: payload.description === 'houseShareCard' ? '【房源分享】' : (payload.description ?? '') }
    if (kind === 'TIMLocationElem') return { text: `${sender}[位置信息]` }
    // In a group a notice needs a kind to be urgent: `{ id: 7, grade: 1 }` isn't, `{ type: 'vote'
    // }` is. With a single partner the mark is enough.
    return { text: sender + plainText(messageForShow), urgent: isNotice(messageForShow) && Boolean(noticeOf(messageForShow).header?.type) }
  }

  if (isRevoked) return { text: own ? '你撤回了一条消息' : `${nick}撤回了一条消息` }
  if (kind === 'TIMCustomElem') {
    const { description = '', data = '' } = payload
    return { text: description === 'TIMLocationElem' ? '[位置信息]' : description === 'houseShareCard' ? data : description }
  }
  if (conversationID === 'C2Cadministrator') {
    const { content } = systemText(messageForShow)
    // Without a `router` the text ends at its first comma: `一,二` becomes `一`. `split` gives at
    // least one piece, even for an empty text.
    return { text: messageForShow.includes('router') ? content : content.split(',')[0]! }
  }
  return { text: plainText(messageForShow), urgent: isNotice(messageForShow) }
}

/** A muted group shows a dot where others show a number. */
export const isMuted = ({ type, groupProfile }: ImConversation): boolean =>
  type === 'GROUP' && store.notify.includes(groupProfile?.groupID ?? '')

export const unreadText = (count: number): string => (count > 98 ? '99+' : String(count))
