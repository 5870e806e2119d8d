/*
 * Offers what can be done with a chat message and carries out the choice. `offerActions` builds
 * the menu from the direction and the type of the message; the value of each entry is a function,
 * which is then called with the thread and the message. The actions that need the chat service or
 * the server run through `submit` with their own texts, and deleting and withdrawing also mark the
 * message in the thread by its `ID`.
 */
import { request } from '@/api'
import { submit } from '@/controls/saving/submit'
import { copy } from '@/runtime/phone/clipboard'
import { choose } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { loadStickers } from '../compose/stickers'
import { chatClient } from '../connection/connection'
import { transpondMessage } from '../senders'
import { greetingMark, noticeMark, wordsIn } from '../texts'
import type { Shown, Thread } from '../thread'

/** What can be done with a message that is there, offered when a finger rests on it. `forward` asks to whom it goes. */
export async function offerActions(thread: Thread, message: Shown, forward: () => void): Promise<void> {
  const own = message.flow === 'out'
  const choices = [
    { text: '转发', value: () => (isBound(message) ? toast('此消息不可转发') : forward()) },
    { text: '删除', value: remove },
    ...(own ? [{ text: '撤回', value: revoke }] : []),
    ...(message.type === 'TIMFaceElem' ? [{ text: '添加表情', value: addSticker }] : []),
    ...(message.type === 'TIMTextElem' ? [{ text: '复制', value: () => copy(wordsOf(message)) }] : []),
  ]
  const action = await choose<(thread: Thread, message: Shown) => unknown>(choices, `👉${message.nick}:${shortened(message)}`)
  // Copying and forwarding ignore these arguments, as they close over what they need. If `choose`
  // gives `undefined`, nothing happens.
  await action?.(thread, message)
}

/**
 * Empty for other types than text, so that `isBound` can look for its marks in a message of any
 * type.
 */
const textOf = (message: Shown) => (message.type === 'TIMTextElem' ? message.payload.text : '')

const wordsOf = (message: Shown) => wordsIn(textOf(message))

const names: Partial<Record<Shown['type'], string>> = {
  TIMFaceElem: '[动画表情]',
  TIMSoundElem: '[语音信息]',
  TIMImageElem: '[图片信息]',
  TIMVideoFileElem: '[视频信息]',
}
function shortened(message: Shown): string {
  const text = wordsOf(message) || names[message.type] || '[其他消息]'
  // Twelve characters become the first ten and "...", while exactly ten stay whole.
  return text.length > 10 ? `${text.slice(0, 10)}...` : text
}

/** Notices and greetings are answered where they were written. */
const isBound = (message: Shown) => [greetingMark, noticeMark].some((mark) => textOf(message).includes(mark))

/**
 * Stays a function, to which the caller passes what `transpondMessage` takes. The actions below
 * call the result of `submit` at once instead.
 */
export const forwardTo = submit(transpondMessage, { busy: '转发中', done: '转发成功', failed: '转发失败' })

const remove = (thread: Thread, message: Shown) =>
  submit(
    async () => {
      // The chat service goes first: if it refuses, the error ends the work here, and neither the
      // thread nor the server's record is touched.
      await (await chatClient()).deleteMessage(message)
      thread.change({ ID: message.ID, isDeleted: true })
      const group = message.conversationType === 'GROUP'
      // In a group the message is named by its sequence number and the group's id. Otherwise it is
      // named by its time, with an empty `groupId`, and `to` is the other person: the receiver of
      // an own message, the sender of one that came in.
      await request.deleteImRecord({
        seq: group ? message.sequence : message.time,
        groupId: group ? message.to : '',
        to: message.flow === 'out' ? message.to : message.from,
      })
    },
    { confirm: { title: '删除', text: '删除后您将不可再见此信息，您确定删除吗？' }, done: '删除成功' },
  )()

const revoke = (thread: Thread, message: Shown) =>
  submit(async () => (await chatClient()).revokeMessage(message), {
    done: '已撤回',
    failed: '仅可撤回两分钟内的消息',
    then: () => thread.change({ ID: message.ID, isRevoked: true }),
  })()

/**
 * The menu offers this for stickers alone, but the type is checked again because `payload.data`
 * can be read only once the type is narrowed. The stickers are loaded anew afterwards, so that the
 * added one is among them.
 */
const addSticker = (_: Thread, message: Shown) =>
  submit(() => request.addEmoji({ url: message.type === 'TIMFaceElem' ? message.payload.data : '' }), {
    done: '添加成功',
    then: loadStickers,
  })()
