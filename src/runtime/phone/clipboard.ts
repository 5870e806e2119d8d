/*
 * Writes a text to the clipboard, by Capacitor's plugin on a phone and `navigator.clipboard`
 * elsewhere; a refusal by either becomes a notice.
 */
import { toast } from '@/runtime/questions/notices'
import { onPhone } from './platform'

/** Copies a text and says so. */
export async function copy(text: string, done = '复制成功'): Promise<void> {
  try {
    if (onPhone) {
      const { Clipboard } = await import('@capacitor/clipboard')
      await Clipboard.write({ string: text })
    } else {
      await navigator.clipboard.writeText(text)
    }
    toast(done)
  } catch {
    toast('复制失败')
  }
}
