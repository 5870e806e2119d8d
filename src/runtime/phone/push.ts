import { settings } from '@/settings'
import { onPhone, platform } from './platform'

let clientId = ''

/** The channel of Android for what is told while the app is in front. */
export const silent = 'silent'

/** The id under which pushes reach this phone; "" where there are none, as in a browser, or none has come yet. */
export const pushClientId = (): string => clientId

/** Asks the push service for the id. It may be out of reach, so nobody waits for it: `registered` is told when it comes. */
export async function registerForPushes(): Promise<void> {
  if (!onPhone || !settings.pushes) return
  const { PushNotifications } = await import('@capacitor/push-notifications')
  const { receive } = await PushNotifications.requestPermissions()
  if (receive === 'granted') await PushNotifications.register()
}

/** What a push carries for the app. */
export interface Push {
  /** Android tells of the notice that started the app with every later start, too, until the user swipes the app away. */
  noticeId?: string
  msgObj?: { type?: string; conversationID?: string }
  type?: string
  conversationID?: string
}

interface Listener {
  registered: () => void
  /** One arrived while the app is in front. True shows it as a notification. */
  received: (text: string) => boolean
  /** The user tapped one, be it one that started the app. */
  tapped: (push: Push) => void
}

export async function watchPushes({ registered, received, tapped }: Listener): Promise<void> {
  if (!onPhone) return
  const [{ PushNotifications }, { LocalNotifications }] = await Promise.all([
    import('@capacitor/push-notifications'),
    import('@capacitor/local-notifications'),
  ])
  await PushNotifications.addListener('registration', ({ value }) => {
    clientId = value
    registered()
  })
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification: { id, data } }) =>
    tapped({ ...payload(data), noticeId: platform === 'android' ? id : undefined }),
  )
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) => tapped(payload(notification.extra)))
  await PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '', data }) => {
    // The app itself rings.
    if (received(body)) void notify({ title, body, push: data, channelId: silent })
  })
}

/** There is one notification at a time: the next one takes its place. */
const notificationId = 1

interface Notification {
  title: string
  body: string
  /** What a tap on it opens. */
  push: Push
  /** One of the channels of Android, which tells how it rings. */
  channelId?: string
}

export async function notify({ title, body, push, channelId }: Notification): Promise<void> {
  const { LocalNotifications } = await import('@capacitor/local-notifications')
  const extra: Push = { ...push, noticeId: String(Date.now()) }
  await LocalNotifications.schedule({ notifications: [{ id: notificationId, title, body, channelId, extra }] })
}

/** Records inside a push travel as JSON text. */
function payload(data: unknown): Push {
  const { msgObj, ...push } = (data ?? {}) as Omit<Push, 'msgObj'> & { msgObj?: unknown }
  try {
    return { ...push, msgObj: (typeof msgObj === 'string' ? JSON.parse(msgObj) : msgObj) as Push['msgObj'] }
  } catch {
    return push
  }
}
