import type { Value } from '@/runtime/text/values'

/** How much is done, from 0 to 100. What is to reach 0 is done unless it lies below. */
export function percentDone(done: Value, of: Value): number {
  const share = Number(of) ? Number(done ?? 0) / Number(of) : Number(Number(done ?? -1) >= 0)
  return Math.min(100, Math.max(0, Math.round(share * 100)))
}
