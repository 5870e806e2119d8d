import { Refusal } from '@/api'
import { report } from '@/runtime/report'

/** For the `catch` of a load whose failure the screen tells in words of its own. */
export const failsWith =
  (text: string) =>
  (error: unknown): never => {
    report(error)
    throw new Refusal(text, 0)
  }
