import { onPhone } from './phone'

let clientId = ''

/** The id under which pushes reach this phone; "" where there are none, as in a browser. */
export async function pushClientId(): Promise<string> {
  if (!onPhone || clientId) return clientId
  const { PushNotifications } = await import('@capacitor/push-notifications')
  const { receive } = await PushNotifications.requestPermissions()
  if (receive !== 'granted') return ''
  clientId = await new Promise<string>((resolve) => {
    void PushNotifications.addListener('registration', ({ value }) => resolve(value))
    void PushNotifications.addListener('registrationError', () => resolve(''))
    void PushNotifications.register()
  })
  return clientId
}
