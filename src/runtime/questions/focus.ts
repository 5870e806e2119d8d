import { onScopeDispose, ref, watch, type ObjectDirective, type Ref } from 'vue'
import { notices } from './notices'

/** Moves the focus into what has opened over the rest. Call what it returns when that closes: the focus goes back to where it was. */
export function takeFocus(box: HTMLElement, before = document.activeElement): () => void {
  if (!box.contains(document.activeElement)) {
    box.tabIndex = -1
    box.focus({ preventScroll: true })
  }
  return () => {
    const isFree = document.activeElement === document.body || box.contains(document.activeElement)
    // A text field would bring its keyboard up again.
    if (isFree && before instanceof HTMLElement && !before.matches('input, textarea')) before.focus({ preventScroll: true })
  }
}

const giveBack = new WeakMap<Element, () => void>()

/** For the view of a question, wherever in it the dialog stands. Its value gets the focus back. */
export const vFocusDialog: ObjectDirective<HTMLElement, Element | null> = {
  mounted(view, { value: before }) {
    const dialog = view.matches('[role]') ? view : view.querySelector<HTMLElement>('[role$="dialog"]')
    if (dialog) giveBack.set(view, takeFocus(dialog, before))
  },
  unmounted: (view) => giveBack.get(view)?.(),
}

/**
 * Whether a screen, or the tab bar, takes no finger, key or reader: while it `isUnder` another, or a question is asked. It
 * comes true only when that has come in, since making it inert styles all of it anew.
 */
export function useInert(isUnder: () => boolean): Ref<boolean> {
  const inert = ref(isUnder())
  let timer: ReturnType<typeof setTimeout> | undefined
  watch(
    () => isUnder() || notices.questions.length > 0,
    (under) => {
      clearTimeout(timer)
      if (under) timer = setTimeout(() => (inert.value = true), 300)
      else inert.value = false
    },
  )
  onScopeDispose(() => clearTimeout(timer))
  return inert
}
