import { openAppSettings } from '@/runtime/phone/app-settings'
import { confirm } from '@/runtime/questions'

interface Measured {
  /** How many metres a position may be off. */
  accuracy?: number
}

export const roughText = '定位误差太大，请允许精确位置，或到室外重试'

/** Whoever allows the app only a rough position is found kilometres away, and so are some phones indoors. */
export const isRough = ({ accuracy = 0 }: Measured): boolean => accuracy > 1000

/** Offers somebody who is found out of range the way to the permission, if that may be why. True: he takes it. */
export async function leavesForExact(found: Measured): Promise<boolean> {
  const leaves = isRough(found) && (await confirm({ title: '提示', text: roughText, ok: '去设置' }))
  if (leaves) await openAppSettings()
  return leaves
}

/** The same where nothing goes on without being in range. False: his position is exact enough, and he really is elsewhere. */
export async function explainRough(found: Measured): Promise<boolean> {
  await leavesForExact(found)
  return isRough(found)
}
