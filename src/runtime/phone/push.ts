import { settings } from '@/settings'
import { onPhone } from './platform'

let clientId = ''
/** The service may be out of reach; nobody waits longer for it. */
const patience = 5000

/** The id under which pushes reach this phone; "" where there are none, as in a browser. */
export async function pushClientId(): Promise<string> {
  if (!onPhone || !settings.pushes || clientId) return clientId
  const { PushNotifications } = await import('@capacitor/push-notifications')
  const { receive } = await PushNotifications.requestPermissions()
  if (receive !== 'granted') return ''
  clientId = await new Promise<string>((resolve) => {
    void PushNotifications.addListener('registration', ({ value }) => resolve(value))
    void PushNotifications.addListener('registrationError', () => resolve(''))
    void PushNotifications.register()
    setTimeout(resolve, patience, '')
  })
  return clientId
}

/** What a push carries for the app. */
export interface Push {
  msgObj?: { type?: string; conversationID?: string }
  type?: string
  conversationID?: string
}

interface Listener {
  /** One arrived while the app is in front. True shows it as a notification. */
  received: (text: string) => boolean
  /** The user tapped one, be it one that started the app. */
  tapped: (push: Push) => void
}

/** There is one notification at a time: the next one takes its place. */
const notificationId = 1

export async function watchPushes({ received, tapped }: Listener): Promise<void> {
  if (!onPhone) return
  const [{ PushNotifications }, { LocalNotifications }] = await Promise.all([
    import('@capacitor/push-notifications'),
    import('@capacitor/local-notifications'),
  ])
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) => tapped(payload(notification.data)))
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) => tapped(payload(notification.extra)))
  await PushNotifications.addListener('pushNotificationReceived', ({ title = '', body = '', data }) => {
    if (received(body)) void LocalNotifications.schedule({ notifications: [{ id: notificationId, title, body, extra: data }] })
  })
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
