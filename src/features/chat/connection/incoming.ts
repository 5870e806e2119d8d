import { noticeGrades } from '@/api/codes/chat'
import type { ImMessage } from '@/runtime/chat'
import { play } from '@/runtime/media/sound'
import { open, replace, topScreen } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { isKeptAlive } from '@/runtime/phone/keep-alive'
import { notify, pushClientId } from '@/runtime/phone/push'
import { vibrate } from '@/runtime/phone/vibration'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { awaitsReceipt } from '../notices/notices'
import { isAgency, noticeMark, noticeOf } from '../texts'
import { invitationOf, showInvitation } from './invitation'

/** So long a message can be seen before the notice in it opens. */
const noticeDelay = 800

/** What arriving messages set off besides their place in the chat: a sound, a notice that opens, an invitation. */
export function announce(messages: ImMessage[], signal: AbortSignal): void {
  const received = messages.filter(({ flow }) => flow === 'in')
  const heard = received.filter(({ to }) => !store.notify.includes(to))
  const talk = heard.findLast(({ type }) => type !== 'TIMCustomElem')
  if (!inFront.value) {
    if (talk) announceBehind(talk)
    return
  }
  if (talk) {
    play('message')
    void vibrate('long')
  }
  for (const message of heard) {
    const invitation = invitationOf(message)
    if (invitation) void showInvitation(invitation, signal)
  }
  const notice = received.map(noticeToOpen).findLast(Boolean)
  if (notice) setTimeout(() => void openNotice(notice, signal), noticeDelay)
}

const noticeScreen = '/pages/notify/detail'

/** Anybody can type what a notice looks like: only one that the server knows opens, and never a second one over the first. */
async function openNotice(notice: { id: string }, signal: AbortSignal): Promise<void> {
  if (signal.aborted || !(await awaitsReceipt(notice.id)) || signal.aborted) return
  if (topScreen.value?.address === noticeScreen) replace(noticeScreen, notice)
  else open(noticeScreen, notice)
}

/** The app is kept alive behind others: where no push tells of the message, it does so itself. */
function announceBehind({ nick, conversationID }: ImMessage): void {
  if (!isKeptAlive() || pushClientId()) return
  const push = { msgObj: { type: 'msg', conversationID } }
  notify({ title: nick, body: '您有一条新的微聊消息，请及时处理！', push, channelId: 'im_ring' }).catch(report)
}

/** The options of the notice's screen, when a message holds a notice that opens by itself. */
function noticeToOpen(message: ImMessage): { id: string; disableBack?: true } | undefined {
  if (message.type !== 'TIMTextElem' || message.payload.text.indexOf(noticeMark) < 1) return undefined
  const { header } = noticeOf(message.payload.text)
  // Anybody can write such a text: it counts when it really comes from the one it names, or from the agency.
  const genuine = header?.imId === message.from || isAgency(message.from)
  if (!header?.id || header.type || !genuine || header.imId === store.kvImLoginParams.userID) return undefined
  return { id: String(header.id), ...(Number(header.grade) === noticeGrades.important && { disableBack: true }) }
}
