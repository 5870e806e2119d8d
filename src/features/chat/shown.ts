import type { ImMessage } from '@/runtime/chat'

/** A message as the screen shows it, from the moment it is written. */
export type Shown = ImMessage & {
  state?: 'sending' | 'failed'
  /** Share of its file that has gone out. */
  percent?: number
  file?: File
  /** Where the file waits after a failure. */
  kept?: string
  /** Address under which the phone itself shows that file. */
  copy?: string
}
