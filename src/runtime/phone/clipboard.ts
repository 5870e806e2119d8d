import { toast } from '@/runtime/questions/notices'

/** Copies a text and says so. */
export async function copy(text: string, done = '复制成功'): Promise<void> {
  try {
    await navigator.clipboard.writeText(text)
    toast(done)
  } catch {
    toast('复制失败')
  }
}
