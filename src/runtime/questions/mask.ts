import { coverWith } from '@/runtime/navigation/back'
import { topScreen } from '@/runtime/navigation/stack'
import { notices } from './notices'

/**
 * Covers the screen on top while something runs there. The answer takes this mask away, and no other. The user gets out
 * from under it with the back key, or the cross that it shows after a while; what runs goes on.
 */
export function mask(text = '加载中'): () => void {
  const screen = topScreen.value?.key
  const uncover = coverWith(() => end(), screen)
  const mine = { text, screen, over: notices.questions.length, end }
  function end() {
    uncover()
    notices.masks = notices.masks.filter((one) => one !== mine)
  }
  notices.masks = [...notices.masks, mine]
  return end
}
