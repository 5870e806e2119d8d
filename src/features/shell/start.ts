import { watch } from 'vue'
import { inFront } from '@/runtime/front'
import { watchHandedIn } from '@/runtime/handed-in'
import { platform } from '@/runtime/phone'
import { makeChannels } from '@/runtime/push-channels'
import { report } from '@/runtime/report'
import { allowSound } from '@/runtime/sound'
import { duringSession } from '@/store/session'
import { offer, takeIn } from './handed-in'

/** The first screens come up before the one that a document opens. */
const settling = 500

export default function start(): void {
  allowSound()
  makeChannels().catch(report)
  watchHandedIn((document) => void takeIn(document).catch(report)).catch(report)
  duringSession(() => {
    const later = setTimeout(offer, settling)
    return () => clearTimeout(later)
  })
  watch(inFront, () => void (platform === 'ios' && clearBadge().catch(report)))
}

/** The number on the app's icon has been seen. */
async function clearBadge() {
  const { Badge } = await import('@capawesome/capacitor-badge')
  await Badge.clear()
}
