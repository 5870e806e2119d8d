import { messageOf } from '@/api'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import type { Loaded } from './load'

/**
 * For a form that begins with what the screen shows and sends all of it back, and for what is refused by it. While that loads anew, it
 * may be older than what the user has just saved. Nothing where it can't be loaded, which is told.
 */
export async function asStored<T>(shown: Loaded<T>): Promise<T | undefined> {
  if (shown.loading || shown.error) await shown.reload().finally(mask())
  if (!shown.error) return shown.data
  toast(messageOf(shown.error))
  return undefined
}
