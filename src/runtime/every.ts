import { getCurrentInstance, inject, onScopeDispose, watch } from 'vue'
import { screenKey } from '@/runtime/navigation/screen'
import { inFront } from '@/runtime/phone/front'

/** Runs every so many milliseconds while the calling component's screen is seen, and at once when that comes up again. */
export function every(milliseconds: number, run: () => unknown): void {
  const screen = getCurrentInstance() && inject(screenKey, undefined)
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  watch(
    () => (screen ? screen.visible.value : inFront.value),
    (seen, before) => {
      stop()
      if (!seen) return
      if (before === false) run()
      timer = setInterval(run, milliseconds)
    },
    { immediate: true },
  )
  onScopeDispose(stop)
}
