import type { Directive } from 'vue'
import { vibrate } from '@/runtime/phone/vibration'

const longEnough = 450
/** So many px a resting finger may move. */
const tremble = 10
const actions = new WeakMap<HTMLElement, (() => unknown) | undefined>()

/** `v-long-press="run"`: a finger rests on the element, or a mouse is clicked on its right. No tap follows. */
export const vLongPress: Directive<HTMLElement, (() => unknown) | undefined> = {
  mounted(element, { value }) {
    actions.set(element, value)
    let timer: ReturnType<typeof setTimeout> | undefined
    let start = { x: 0, y: 0 }
    let done = false
    const run = () => {
      clearTimeout(timer)
      const action = actions.get(element)
      if (done || !action) return
      done = true
      void vibrate()
      action()
    }
    const listen = <K extends keyof HTMLElementEventMap>(event: K, listener: (event: HTMLElementEventMap[K]) => void) =>
      element.addEventListener(event, listener, { capture: true })

    listen('pointerdown', ({ clientX, clientY, pointerType }) => {
      done = false
      start = { x: clientX, y: clientY }
      if (pointerType !== 'mouse') timer = setTimeout(run, longEnough)
    })
    listen('pointermove', ({ clientX, clientY }) => {
      if (Math.hypot(clientX - start.x, clientY - start.y) > tremble) clearTimeout(timer)
    })
    listen('pointerup', () => clearTimeout(timer))
    listen('pointercancel', () => clearTimeout(timer))
    // Some phones tell a long press by themselves, and would show a menu of their own.
    listen('contextmenu', (event) => {
      event.preventDefault()
      run()
    })
    // Lifting the finger would tap whatever has opened under it.
    listen('touchend', (event) => done && event.preventDefault())
  },
  updated: (element, { value }) => void actions.set(element, value),
}
