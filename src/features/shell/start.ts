/*
 * Sets up what the app needs from its start on: sound, push channels, the keyboard bar, documents
 * handed in and reactions to leaving the front. Parts for one platform are imported on that
 * platform alone, and their failures go to `report`, so that one of them can't stop the others.
 */
import { watch } from 'vue'
import { allowSound } from '@/runtime/media/sound'
import { inFront } from '@/runtime/phone/front'
import { onPhone, platform } from '@/runtime/phone/platform'
import { keepKeyboardBar } from '@/runtime/phone/typing/keyboard'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { duringSession } from '@/store/session'

export default function start(): void {
  allowSound()
  if (platform === 'android') import('@/runtime/phone/push-channels').then(({ makeChannels }) => makeChannels()).catch(report)
  if (platform === 'android')
    duringSession(() => {
      // `keeping` is a promise, so a session that ends before the import is done still waits for
      // it and then calls `end`. After a failed import there is nothing to end, hence `end?.()`.
      const keeping = import('@/runtime/phone/keep-alive').then(({ keepAliveAsChosen }) => keepAliveAsChosen(), report)
      return () => void keeping.then((end) => end?.())
    })
  if (platform === 'ios') keepKeyboardBar().catch(report)
  if (onPhone) import('./documents/handed-in').then(({ receiveDocuments }) => receiveDocuments()).catch(report)
  // Runs on changes, not at the start. The share code is dropped on leaving the front; on iOS the
  // badge is cleared on leaving and on returning.
  watch(inFront, (isInFront) => {
    if (!isInFront) store.shareCode = ''
    if (platform === 'ios') clearBadge().catch(report)
  })
}

/** The number on the app's icon has been seen. */
async function clearBadge() {
  const { Badge } = await import('@capawesome/capacitor-badge')
  await Badge.clear()
}
