import { watch } from 'vue'
import { files } from '@/runtime/media/files'
import { currentTab, open, topScreen } from '@/runtime/navigation/stack'
import { watchHandedIn } from '@/runtime/phone/handed-in'
import { mask } from '@/runtime/questions/mask'
import { report } from '@/runtime/report'
import { storage } from '@/runtime/storage/storage'

/** Documents from other apps wait here until somebody has chosen who gets them. */
const waiting = 'openUrl'

/** Screens that are busy with something else; a document that comes meanwhile is dropped. */
const busy = ['/pages/house/newDetail', '/pages/wallet/wallet', '/pages/pellow/index']

export async function receiveDocuments(): Promise<void> {
  watch(currentTab, offer, { immediate: true })
  await watchHandedIn((document) => void takeIn(document).catch(report))
}

export async function takeIn(document: File): Promise<void> {
  if (busy.includes(topScreen.value?.address ?? '')) return
  const uncover = mask('处理中...')
  storage.set(waiting, [{ path: await files.keep(document).finally(uncover) }])
  offer()
}

/** Asks whom the waiting document is for. That has to wait until somebody has logged in and stands in a tab. */
function offer(): void {
  const [document] = storage.get<{ path: string }[]>(waiting) || []
  if (!document || currentTab.value < 0) return
  storage.set(waiting, '')
  open('searchChat', { path: document.path })
}
