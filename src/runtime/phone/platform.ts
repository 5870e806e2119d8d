import { Capacitor } from '@capacitor/core'

/** "android" or "ios" in the packed app, "web" in a browser. */
export const platform = Capacitor.getPlatform() as 'android' | 'ios' | 'web'
export const onPhone = Capacitor.isNativePlatform()
