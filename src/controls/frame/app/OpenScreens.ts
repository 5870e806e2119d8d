import { h, type FunctionalComponent } from 'vue'
import type { OpenScreen } from '@/runtime/navigation/stack'
import ScreenHost from './ScreenHost.vue'
import { slideIn, slideOut } from './slide'

/** Nothing moves while the app starts. */
let hasStarted = false

/**
 * The open screens, each over the one before it. Vue's own `TransitionGroup` would measure all of them at each change, which
 * long lists feel.
 */
const OpenScreens: FunctionalComponent<{ screens: OpenScreen[] }> = ({ screens }) =>
  screens.map((screen) => {
    const host = h(ScreenHost, { key: screen.key, open: screen })
    host.transition = {
      mode: 'default',
      persisted: false,
      beforeEnter() {},
      enter(element: Element) {
        if (hasStarted) slideIn(element, screen)
        hasStarted = true
      },
      leave: (element: Element, remove) => slideOut(element, screen, remove),
      clone: () => host.transition!,
    }
    return host
  })

OpenScreens.props = ['screens']
export default OpenScreens
