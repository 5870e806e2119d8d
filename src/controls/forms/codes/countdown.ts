import { computed, onBeforeUnmount, ref, type ComputedRef } from 'vue'

/**
 * The wait between two SMS codes. It follows an end time, so it is right after the app was in the background:
 * `const { seconds, makeTimer } = countdown()`.
 */
export function countdown(length = 90): { seconds: ComputedRef<number>; makeTimer: () => void; stop: () => void } {
  const end = ref(0)
  const now = ref(0)
  let timer: ReturnType<typeof setInterval> | undefined

  const stop = () => {
    clearInterval(timer)
    end.value = 0
  }
  const tick = () => {
    now.value = Date.now()
    if (now.value >= end.value) stop()
  }
  const makeTimer = () => {
    clearInterval(timer)
    now.value = Date.now()
    end.value = now.value + length * 1000
    timer = setInterval(tick, 1000)
  }
  onBeforeUnmount(stop)
  return { seconds: computed(() => Math.max(0, Math.ceil((end.value - now.value) / 1000))), makeTimer, stop }
}
