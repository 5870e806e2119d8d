import { ask, lateView } from '@/runtime/questions/ask'
import { settings } from '@/settings'
import { updated, type AppUpdate } from './install'

export type { AppUpdate }

const UpdateBox = lateView(() => import('./UpdateBox.vue'))

/** The version that runs: a resource package brings its own. */
export const appVersion: string = settings.version

/** Compares versions number by number: 1.2.10 is newer than 1.2.9. */
export function isNewer(version: string, than = appVersion): boolean {
  const [a, b] = [version, than].map((one) => one.split('.').map((part) => parseInt(part) || 0)) as [number[], number[]]
  const at = a.findIndex((part, index) => part !== (b[index] ?? 0))
  return at >= 0 && a[at]! > (b[at] ?? 0)
}

/** The version that was offered last. */
let offered = ''

/** Offers an update, once until the next start. It can only be taken, unless this phone can't install it. */
export async function offerUpdate(update: AppUpdate): Promise<void> {
  if (offered === update.version || !isNewer(update.version) || updated(update.version)) return
  offered = update.version
  await ask(UpdateBox, { update }, { must: true })
}
