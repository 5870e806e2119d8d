import { Refusal } from '@/api'
import { because } from '@/controls/saving/submit'
import { report } from '@/runtime/report'

/** For the `catch` of a load whose failure the screen tells in words of its own, with the reason behind them. */
export const failsWith =
  (text: string) =>
  (error: unknown): never => {
    report(error)
    throw new Refusal(because(text)(error), 0)
  }
