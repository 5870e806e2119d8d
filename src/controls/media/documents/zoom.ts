/*
 * Keeps a zoom between 1 and 4 and moves the scroll position along with it. Touch moves and steps
 * both go through zoomAround, while settled follows only after a step or when a touch ends. A
 * pinch is measured against its own start, not against the previous move.
 */
import { nextTick, ref, type Ref } from 'vue'

export const greatestZoom = 4

/** Zooms the content of a box that scrolls, by two fingers or in steps. What is under the fingers stays there. */
export function useZoom(box: Readonly<Ref<HTMLElement | null>>) {
  const zoom = ref(1)
  /** The zoom once the fingers have let go. */
  const settled = ref(1)
  let pinch: { distance: number; zoom: number } | undefined

  async function zoomAround(wanted: number, x: number, y: number) {
    const element = box.value!
    const next = Math.min(greatestZoom, Math.max(1, wanted))
    const growth = next / zoom.value
    // From zoom 1 to 2 with scrollLeft 100 and x 50, the point at 150 moves to 300, so the box
    // scrolls to 250.
    const place = { left: (element.scrollLeft + x) * growth - x, top: (element.scrollTop + y) * growth - y }
    zoom.value = next
    // The content must have its new size first, or the browser would cut the position to the old
    // range.
    await nextTick()
    element.scrollTo(place)
  }

  function step(by: number) {
    void zoomAround(Math.round(zoom.value) + by, 0, 0)
    // zoomAround sets the zoom before its first await, so it is already new here.
    settled.value = zoom.value
  }

  function touchmove(event: TouchEvent) {
    const [one, other] = event.touches
    if (!one || !other) return
    if (event.cancelable) event.preventDefault()
    const distance = Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) || 1
    pinch ??= { distance, zoom: zoom.value }
    const { left, top } = box.value!.getBoundingClientRect()
    void zoomAround(
      (pinch.zoom * distance) / pinch.distance,
      (one.clientX + other.clientX) / 2 - left,
      (one.clientY + other.clientY) / 2 - top,
    )
  }

  function touchend() {
    pinch = undefined
    settled.value = zoom.value
  }

  return { zoom, settled, step, fingers: { touchmove, touchend, touchcancel: touchend } }
}
