import { computed, reactive, type WatchSource } from 'vue'
import { tellFailure, useLoad, type Failure, type Loaded } from '@/controls/lists/load'

interface Options {
  /** What to say when it fails while there is something `beside` it in sight; nothing when missing. */
  failed?: Failure
  /** By default its own old data: without them a `LoadState` says why there is nothing. */
  beside?: () => unknown
  /** It is asked for whenever this is there anew, and not by itself. */
  after?: WatchSource
}

/** One part of a screen. It loads whenever the screen comes up or a deal was written, and its failure is its own. */
export function usePart<T>(ask: () => Promise<{ data: T }> | false, { failed, beside, after }: Options = {}): Loaded<T | undefined> {
  const load = async () => {
    const asked = ask()
    return asked ? (await asked).data : undefined
  }
  const part = useLoad(load, after ? { after, now: false } : { fresh: true, changed: 'deals' })
  const inSight = beside ?? (() => part.data)
  const error = computed(() => (inSight() ? part.error : undefined))
  if (failed) tellFailure(reactive({ error }), failed)
  return part
}
