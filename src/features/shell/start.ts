import { watch } from 'vue'
import { inFront } from '@/runtime/front'
import { watchHandedIn } from '@/runtime/handed-in'
import { platform } from '@/runtime/phone'
import { makeChannels } from '@/runtime/push-channels'
import { report } from '@/runtime/report'
import { allowSound } from '@/runtime/sound'
import { currentTab } from '@/runtime/stack'
import { offer, takeIn } from './handed-in'

export default function start(): void {
  allowSound()
  makeChannels().catch(report)
  watchHandedIn((document) => void takeIn(document).catch(report)).catch(report)
  watch(currentTab, offer)
  watch(inFront, () => void (platform === 'ios' && clearBadge().catch(report)))
}

/** The number on the app's icon has been seen. */
async function clearBadge() {
  const { Badge } = await import('@capawesome/capacitor-badge')
  await Badge.clear()
}
