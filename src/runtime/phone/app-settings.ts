import { tell } from '@/runtime/questions'
import { onPhone, platform } from './platform'

/** Opens the phone's page with the permissions of this app. */
export async function openAppSettings(): Promise<void> {
  if (!onPhone) return tell('请在浏览器的网站设置中允许后重试')
  if (platform === 'ios') return Object.assign(document.createElement('a'), { href: 'app-settings:' }).click()
  const { AndroidSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.openAndroid({ option: AndroidSettings.ApplicationDetails })
}

/** Opens the phone's page with the switch of the location service. On an iPhone no app may lead further than to its own page. */
export async function openLocationSettings(): Promise<void> {
  if (platform !== 'android') return openAppSettings()
  const { AndroidSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.openAndroid({ option: AndroidSettings.Location })
}
