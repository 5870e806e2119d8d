import { computed, ref, watch, type Ref } from 'vue'

/** A panel follows a finger on its handle downwards. Let go past half its height, it closes; else it comes back. */
export function useDragDown(show: Ref<boolean>) {
  const start = ref<number>()
  const drop = ref(0)
  // It closes from where it was let go, and opens in its place again.
  watch(show, (shown) => shown && (drop.value = 0))

  const handle = {
    pointerdown({ clientY, pointerId, target, currentTarget }: PointerEvent) {
      if ((target as Element).closest('button')) return
      ;(currentTarget as Element).setPointerCapture?.(pointerId)
      start.value = clientY
    },
    pointermove({ clientY }: PointerEvent) {
      if (start.value !== undefined) drop.value = Math.max(0, clientY - start.value)
    },
    pointerup({ currentTarget }: PointerEvent) {
      start.value = undefined
      if (drop.value > (currentTarget as Element).parentElement!.offsetHeight / 2) show.value = false
      else drop.value = 0
    },
    pointercancel() {
      start.value = undefined
      drop.value = 0
    },
  }

  const style = computed(() => ({
    translate: `0 ${drop.value}px`,
    transition: start.value === undefined ? undefined : 'none',
  }))

  return { handle, style }
}
