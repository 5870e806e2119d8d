import { ask, lateView } from '@/runtime/questions/ask'
import { tell } from '../questions'

const ScanView = lateView(() => import('./ScanView.vue'))

/** The text of a QR code before the camera, or in a picture that the user chooses; undefined when there is none. */
export async function scanCode(): Promise<string | undefined> {
  const text = await ask<string>(ScanView)
  if (text === '') await tell({ title: '温馨提示', text: '扫码失败，请稍后重试！' })
  return text || undefined
}
