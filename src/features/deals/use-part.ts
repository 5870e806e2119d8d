import type { WatchSource } from 'vue'
import { tellFailure, useLoad, type Failure, type Loaded } from '@/controls/lists/load'

interface Options {
  /** What to say when it fails; nothing when missing. */
  failed?: Failure
  /** It is asked for whenever this is there anew, and not by itself. */
  after?: WatchSource
}

/** One part of a screen. It loads whenever the screen comes up or a deal was written, and its failure is its own. */
export function usePart<T>(ask: () => Promise<{ data: T }> | false, { failed, after }: Options = {}): Loaded<T | undefined> {
  const load = async () => {
    const asked = ask()
    return asked ? (await asked).data : undefined
  }
  const part = useLoad(load, after ? { watch: after, now: false } : { fresh: true, changed: 'deals' })
  if (failed) tellFailure(part, failed)
  return part
}
