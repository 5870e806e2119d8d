import { tell } from '@/runtime/questions'
import { onPhone } from './platform'

/** Opens the phone's page with the permissions of this app. */
export async function openAppSettings(): Promise<void> {
  if (!onPhone) return tell('请在浏览器的网站设置中允许后重试')
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}

/** Opens the phone's page with the switch of the location service. */
export async function openLocationSettings(): Promise<void> {
  if (!onPhone) return openAppSettings()
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.Location, optionIOS: IOSSettings.LocationServices })
}
