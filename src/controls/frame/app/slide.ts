import { declaration } from '@/runtime/navigation/declared'
import { topScreen, type OpenScreen } from '@/runtime/navigation/stack'

/** How long a screen takes to come in. The one below gives way meanwhile. */
const comingIn = 280
const leaving = 220

const outside = { transform: 'translateX(100%)' }
const inPlace = { transform: 'none' }

/** Without a way there, or where the phone is asked for less motion, the screen is at once where it belongs. */
function slide(host: Element, way: Keyframe[], duration: number): Animation | undefined {
  if (!('animate' in host) || matchMedia('(prefers-reduced-motion: reduce)').matches) return undefined
  return host.animate(way, { duration, easing: 'cubic-bezier(.2, .8, .2, 1)', fill: 'forwards' })
}

const isTab = ({ address }: OpenScreen) => declaration(address)?.tab !== undefined

/** A pushed screen comes in from the right, as a solid page. */
export function slideIn(host: Element, screen: OpenScreen): void {
  if (topScreen.value?.key !== screen.key || isTab(screen)) return
  const way = slide(host, [outside, inPlace], comingIn)
  if (way) way.onfinish = () => way.cancel()
}

/** It leaves the way it came, or stays until the one that replaces it has come in. `remove` takes it out of the page. */
export function slideOut(host: Element, screen: OpenScreen, remove: () => void): void {
  const next = topScreen.value
  const isReplaced = next !== undefined && next.key > screen.key && !isTab(next)
  const isSeen = !host.classList.contains('under')
  const way = isSeen && (isReplaced ? slide(host, [inPlace, inPlace], comingIn) : slide(host, [inPlace, outside], leaving))
  if (!way) return remove()
  // It is closed already: neither a finger nor a key does anything there.
  host.classList.add('under', 'leaving')
  if (host.contains(document.activeElement)) (document.activeElement as HTMLElement).blur()
  way.onfinish = remove
  way.oncancel = remove
}
