import { openOutside } from '@/runtime/phone/outside'
import { onPhone, platform } from '@/runtime/phone/platform'
import { storage } from '@/runtime/storage/storage'
import { settings } from '@/settings'

/** `type` of a resource package: new screens for the installed app. */
export const newScreens = 2

/** A newer version of the app, as the server offers it. */
export interface AppUpdate {
  version: string
  /** `newScreens`, or a whole app. */
  type?: number
  /** Address of the whole app, for Android. */
  url?: string
  /** Address of the resource package. */
  wgtUrl?: string
  /** What is new. */
  remark?: string
}

/** How this device gets an update: a browser loads the app anew, a phone installs a package or is sent to the store. */
type Way = 'reload' | 'install' | 'store'

export function wayOf(update: AppUpdate): Way {
  if (!onPhone) return 'reload'
  return isInstallable(update) ? 'install' : 'store'
}

const tried = 'triedScreens'

/** New screens are about to start. If they are offered again, they didn't, and nobody is held up by them. */
export const noteTried = (version: string): void => storage.set(tried, version)

/** Without a key no package can be told from a forged one. */
const isInstallable = ({ type, version }: AppUpdate) =>
  settings.updateKey !== '' && (type === newScreens ? storage.get(tried) !== version : platform !== 'ios')

/** Whether the store surely has it: on an iPhone whole apps come from nowhere else. */
export const isInStore = ({ type }: AppUpdate): boolean => platform === 'ios' && type !== newScreens

const reloadedFor = 'updated'

/** Whether the browser has loaded the app anew for this version. What the server then still gives is the newest. */
export const updated = (version: string): boolean => !onPhone && sessionStorage.getItem(reloadedFor) === version

export function reload({ version }: AppUpdate): void {
  sessionStorage.setItem(reloadedFor, version)
  location.reload()
}

export const openStore = (): Promise<void> => openOutside(settings.storePage)

/** Android only: the app steps behind the others, and its download goes on. The offer is still there when it comes back. */
export async function toBackground(): Promise<void> {
  const { App } = await import('@capacitor/app')
  await App.minimizeApp()
}
