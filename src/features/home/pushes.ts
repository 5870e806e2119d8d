import { request } from '@/api'
import { addressOf } from '@/runtime/navigation/names'
import { open, topScreen } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { deviceUuid } from '@/runtime/phone/device'
import { pushClientId, registerForPushes, watchPushes, type Push } from '@/runtime/phone/push'
import { report } from '@/runtime/report'
import { storage } from '@/runtime/storage/storage'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import { duringSession, sessionState } from '@/store/session'

/** Notices with a sound of their own, by their texts. */
const sounds: Record<string, string> = {
  '您有一条新的微聊消息，请及时处理！': 'noticeForChat',
  '有客户浏览了你的房源，请注意完善房源信息~': 'noticeForVisit',
}

/** The first screens come up before the one that was asked for. */
const settling = 1500
let tapped: Push | undefined

/** Pushes become notifications, and tapped ones open their screen: those that came before a login after it. */
export function startPushes(): void {
  watchPushes({
    registered: () => void (store.loginStatus && reportClient().catch(report)),
    received(text) {
      const sound = own(sounds, text)
      const shown = sessionState.value === 'ready'
      if (shown && sound) new Audio(`${settings.fileServer}static/audio/${sound}.mp3`).play().catch(report)
      return shown
    },
    tapped(push) {
      tapped = push
      follow()
    },
  }).catch(report)

  duringSession(follow)
}

function follow() {
  setTimeout(() => {
    if (!tapped || sessionState.value !== 'ready') return
    const { noticeId, msgObj, type, conversationID } = tapped
    tapped = undefined
    if (!isNew(noticeId)) return
    if (msgObj?.type === 'msg') openChat(msgObj.conversationID)
    if (type === '跨城推送') openChat(conversationID)
  }, settling)
}

const followed = 'followedNotices'
const remembered = 100

/** Whether a notice is followed for the first time; from now on it isn't. */
function isNew(noticeId?: string): boolean {
  if (!noticeId) return true
  const before = storage.get<string[]>(followed) ?? []
  if (before.includes(noticeId)) return false
  storage.set(followed, [noticeId, ...before].slice(0, remembered))
  return true
}

/** Whoever was in that chat when he put the phone away finds it as it was, and no second one over it. */
function openChat(conversationID?: string) {
  const { address, options } = topScreen.value ?? {}
  if (address !== addressOf('chatDetails').address || options?.conversationID !== conversationID) open('chatDetails', { conversationID })
}

/** Tells the server under which id pushes reach this phone, as soon as there is one. */
export async function reportClient(): Promise<void> {
  const agentClientId = pushClientId()
  if (agentClientId) await request.updateUserClientId({ agentClientId, deviceUuid: deviceUuid() })
  else await registerForPushes()
}
