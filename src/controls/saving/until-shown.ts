import { mask } from '@/runtime/questions/mask'

/** Rows that say the same are one; functions, files and taps never. */
const textOf = (value: unknown) => ((value as object | null)?.constructor === Object ? JSON.stringify(value) : value)

/**
 * What was done to a row, while the list still shows it as it was before. The same once more would be decided by that: the plan that was
 * just finished, and still looks open, would be finished again.
 */
export function untilShown<A extends unknown[]>() {
  const pending = new Map<A, Promise<void>>()
  return {
    add(args: A, shown: Promise<void>): void {
      if (!args.length) return
      pending.set(args, shown)
      void shown.then(() => pending.delete(args))
    },
    /** Whether that is so; the screen is covered until the row shows what became of it. */
    covers(args: A): boolean {
      const [, shown] = [...pending].find(([before]) => before.every((value, index) => textOf(value) === textOf(args[index]))) ?? []
      void shown?.then(mask())
      return shown !== undefined
    },
  }
}
