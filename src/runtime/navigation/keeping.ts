import { watch } from 'vue'
import { inFront } from '@/runtime/phone/front'

/** What stores the open screens and what is filled in there: a phone may end the app whenever it is put away, its camera included. */
const keepers = new Set<() => void>()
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
