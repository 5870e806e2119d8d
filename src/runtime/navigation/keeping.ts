import { onBeforeUnmount, ref, watch, type Ref } from 'vue'
import { inFront } from '@/runtime/phone/front'
import { keepScreens } from './history'
import { useScreen } from './screen'

/** What stores that which is filled in: a phone may end the app whenever it is put away, its camera included. */
const keepers = new Set([keepScreens])
let timer: ReturnType<typeof setTimeout> | undefined

export function keepNow(): void {
  clearTimeout(timer)
  timer = undefined
  for (const keep of keepers) keep()
}

/** Calls `keep` soon after somebody has filled something in, and when the app is put away. */
export function whenKeeping(keep: () => void): () => void {
  keepers.add(keep)
  return () => keepers.delete(keep)
}

const keepSoon = () => (timer ??= setTimeout(keepNow, 1000))
for (const event of ['input', 'click']) window.addEventListener(event, keepSoon, true)
watch(inFront, keepNow, { flush: 'sync' })

/**
 * Keeps with the open screen what `read` tells of a form. Answers what was left there by the time the form was last seen, or when the app
 * was ended. Forms of one name are told apart by their order.
 */
export function keepWithScreen(name: string, read: () => unknown): unknown {
  const { forms } = useScreen()
  let own = name
  for (let nth = 2; forms.read.has(own); nth++) own = `${name} ${nth}`
  forms.read.set(own, read)
  const left = forms.left[own]
  delete forms.left[own]
  onBeforeUnmount(() => {
    forms.left[own] = read()
    forms.read.delete(own)
  })
  return left
}

/** What input belongs to, such as its day: it is none itself, and comes back with its open screen before anything loads. */
export function keptRef<T>(name: string, first: T): Ref<T> {
  const kept = ref(keepWithScreen(name, () => kept.value) ?? first) as Ref<T>
  return kept
}
