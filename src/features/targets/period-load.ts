import type { WatchSource } from 'vue'
import { told, useLoad, type Loaded } from '@/controls/lists/load'

/**
 * Loads what belongs to a chosen period, again whenever the screen comes up. What is shown stays when that fails, but
 * never under the name of another period.
 */
export function usePeriodLoad<T>(period: WatchSource, load: () => Promise<T>, { fresh = true, now = true } = {}): Loaded<T> {
  const loaded: Loaded<T> = useLoad(() => (loaded.data ? told(load()) : load()), {
    watch: period,
    clears: true,
    fresh,
    now: false,
  })
  if (now) void loaded.reload()
  return loaded
}
