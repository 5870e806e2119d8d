import { computed, onBeforeUnmount, shallowReactive, watch } from 'vue'
import { useScreen } from './screen'
import { back, depth, topScreen } from './stack'

interface Closer {
  /** The screen it lies over; none for questions, which lie over everything. */
  screen?: number
  close: () => void
}
const closers = shallowReactive<Closer[]>([])

/** Puts something over the screens that the back key closes first. Returns how to take it away. */
export function coverWith(close: () => void, screen?: number): () => void {
  const closer = { close, screen }
  closers.push(closer)
  return () => {
    const at = closers.indexOf(closer)
    if (at >= 0) closers.splice(at, 1)
  }
}

/** While `open()` is true, the back key calls `close` instead of leaving the screen. */
export function useCover(open: () => boolean, close: () => void): void {
  const { key } = useScreen().open
  let uncover = () => {}
  watch(
    open,
    (isOpen) => {
      uncover()
      if (isOpen) uncover = coverWith(close, key)
    },
    { immediate: true },
  )
  onBeforeUnmount(() => uncover())
}

const closer = computed(() => closers.findLast(({ screen }) => screen === undefined || screen === topScreen.value?.key))
/** Whether something lies over the top screen. */
export const covered = computed(() => closer.value !== undefined)

/** What the back key does. False: nothing is left to close, so the app goes to the background. */
export function pressBack(): boolean {
  if (closer.value) closer.value.close()
  else if (depth.value) back()
  else return false
  return true
}
