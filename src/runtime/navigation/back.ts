import { computed, onBeforeUnmount, shallowReactive, watch } from 'vue'
import { useScreen } from './screen'
import { back, depth, topScreen, type OpenScreen } from './stack'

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
  ask: () => void
}
const guards: Guard[] = []

/** While `objects()` is true, the back key calls `ask` instead of leaving the screen. It is looked at only then. */
export function guardLeaving(objects: () => boolean, ask: () => void): void {
  const guard = { screen: useScreen().key, objects, ask }
  guards.push(guard)
  onBeforeUnmount(() => guards.splice(guards.indexOf(guard), 1))
}

/** Screens whose form was sent: they are about to close, and going back a moment earlier asks nothing. */
const sent = new Set<OpenScreen | undefined>()

/** Lets a screen be left without a question until the returned function is called. */
export function letLeave(screen: OpenScreen | undefined): () => void {
  sent.add(screen)
  return () => void sent.delete(screen)
}

const closer = computed(() => closers.findLast(({ screen }) => screen === undefined || screen === topScreen.value?.key))
/** Whether something lies over the top screen. */
export const covered = computed(() => closer.value !== undefined)
/** How many things lie over screens. */
export const covers = computed(() => closers.length)

/** What the back key does. False: nothing is left to close, so the app goes to the background. */
export function pressBack(): boolean {
  if (closer.value) closer.value.close()
  else if (depth.value) leaveScreen()
  else return false
  return true
}

/** Goes back from the top screen, unless what was filled in there keeps it. */
export function leaveScreen(): void {
  const guard = guards.find(({ screen, objects }) => screen === topScreen.value?.key && objects())
  if (guard && !sent.has(topScreen.value)) guard.ask()
  else back()
}
