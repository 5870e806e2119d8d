import { coverWith } from '@/runtime/navigation/back'
import { topScreen } from '@/runtime/navigation/stack'
import { notices, type Mask } from './notices'

interface Options {
  /** What runs brings something into a form, which `submit` doesn't send before it has ended. */
  holds?: boolean
}

/** Masks whose work still holds its form back, though the user got out from under them. */
const lifted = new Map<Mask, () => void>()

/**
 * Covers the screen on top while something runs there. The answer takes this mask away, and no other, and tells whether the user
 * has waited. He gets out from under it with the back key, or the button that it shows after a while; what runs goes on.
 */
export function mask(text = '加载中', { holds = false }: Options = {}): () => boolean {
  const mine = { text, screen: topScreen.value?.key, over: notices.questions.length, end: lift }
  let uncover = () => {}

  function show() {
    lifted.delete(mine)
    uncover = coverWith(lift, mine.screen)
    notices.masks = [...notices.masks, mine]
  }
  function hide() {
    uncover()
    notices.masks = notices.masks.filter((one) => one !== mine)
  }
  function lift() {
    hide()
    if (holds) lifted.set(mine, show)
  }

  show()
  return () => {
    const hasWaited = notices.masks.includes(mine)
    hide()
    lifted.delete(mine)
    return hasWaited
  }
}

/** Whether something is still on its way into a form of the screen on top; its mask shows that again. */
export function isHeldBack(): boolean {
  const show = [...lifted].find(([{ screen }]) => screen === topScreen.value?.key)?.[1]
  show?.()
  return show !== undefined
}
