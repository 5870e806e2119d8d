import { mask } from '@/runtime/questions/mask'
import type { Loaded } from './load'

/**
 * For a form that begins with what the screen shows, and sends all of it back. While that loads anew, it may be older than what the
 * user has just saved. Nothing where it can't be loaded.
 */
export async function asStored<T>(shown: Loaded<T>): Promise<T | undefined> {
  if (shown.loading || shown.error) await shown.reload().finally(mask())
  return shown.error ? undefined : shown.data
}
