import { computed, onBeforeUnmount, shallowReactive, watch } from 'vue'
import { useScreen } from './screen'
import { closeScreens, depth, openScreens, topScreen } from './stack'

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
  const { key } = useScreen()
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

interface Guard {
  screen: number
  objects: () => boolean
  mayLeave: () => Promise<boolean>
}
const guards: Guard[] = []

/** While `objects()` is true, the screen is only left when `mayLeave` says so. It is looked at only then. */
export function guardLeaving(objects: () => boolean, mayLeave: () => Promise<boolean>): void {
  const guard = { screen: useScreen().key, objects, mayLeave }
  guards.push(guard)
  onBeforeUnmount(() => guards.splice(guards.indexOf(guard), 1))
}

const closer = computed(() => closers.findLast(({ screen }) => screen === undefined || screen === topScreen.value?.key))
/** Whether something lies over the top screen. */
export const covered = computed(() => closer.value !== undefined)
/** How many things lie over screens. */
export const covers = computed(() => closers.length)

/** What the back key does. False: nothing is left to close, so the app goes to the background. */
export function pressBack(): boolean {
  if (closer.value) closer.value.close()
  else if (depth.value) back()
  else return false
  return true
}

/** Escape closes what lies over a screen, but leaves no screen. */
export function closeByKey(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || event.isComposing || !covered.value) return
  // Android would go back once more.
  event.preventDefault()
  pressBack()
}

/**
 * Goes back `count` screens, unless what was filled in there keeps the user, and hands `result` to the screen that
 * comes up. Where what they were opened for is `done`, only the screen on top can have something to keep.
 */
export function back(count = 1, result?: unknown, { done = false } = {}): void {
  const asked = done ? 1 : count
  const closing = openScreens.value.slice(openScreens.value.length - Math.min(asked, depth.value)).map(({ key }) => key)
  const guard = guards.find(({ screen, objects }) => closing.includes(screen) && objects())
  if (!guard) return closeScreens(count, result)
  const top = topScreen.value
  void guard.mayLeave().then((mayLeave) => mayLeave && topScreen.value === top && closeScreens(count, result))
}
