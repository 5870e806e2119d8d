import { mask } from '@/runtime/questions/mask'
import { isSameCall } from './same-call'

/**
 * What was done to a row, while the list still shows it as it was before. The same once more would be decided by that: the plan that was
 * just finished, and still looks open, would be finished again.
 */
export function untilShown<A extends unknown[]>() {
  const pending = new Map<A, Promise<void>>()
  return {
    add(args: A, shown: Promise<void>): void {
      // A button's own call is about no row.
      if (!args.length || args[0] instanceof Event) return
      pending.set(args, shown)
      void shown.then(() => pending.delete(args))
    },
    /** Whether that is so; the screen is covered until the row shows what became of it. */
    covers(args: A): boolean {
      const [, shown] = [...pending].find(([before]) => isSameCall(before, args)) ?? []
      void shown?.then(mask())
      return shown !== undefined
    },
  }
}
