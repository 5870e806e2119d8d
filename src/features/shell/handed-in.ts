import { declaration } from '@/runtime/declared'
import { files } from '@/runtime/files'
import { addressOf } from '@/runtime/names'
import { mask } from '@/runtime/notices'
import { open, topScreen } from '@/runtime/stack'
import { storage } from '@/runtime/storage'
import { session } from '@/store/session'

/** Documents from other apps wait here until somebody has chosen who gets them. */
const waiting = 'openUrl'

/** Screens that are busy with something else; a document that comes meanwhile is dropped. */
const busy = ['/pages/house/newDetail', '/pages/wallet/wallet', '/pages/pellow/index']

export async function takeIn(document: File): Promise<void> {
  const uncover = mask('处理中...')
  storage.set(waiting, [{ path: await files.keep(document).finally(uncover) }])
  offer()
}

/** Asks whom the waiting document is for, as soon as somebody is logged in. */
export function offer(): void {
  const [document] = storage.get<{ path: string }[]>(waiting) || []
  if (!document || !session.active || !declaration(addressOf('searchChat').address)) return
  storage.set(waiting, '')
  if (!busy.includes(topScreen.value?.address ?? '')) open('searchChat', { path: document.path })
}
