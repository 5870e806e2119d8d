import { onScopeDispose, ref, type Ref } from 'vue'

const lowestKeyboard = 10

/**
 * On an iPhone the plugin has the keyboard lie below the page and not over it. It also hides the bar above the keyboard, without
 * which nothing puts a number pad away.
 */
export async function keepKeyboardBar(): Promise<void> {
  const { Keyboard } = await import('@capacitor/keyboard')
  await Keyboard.setAccessoryBarVisible({ isVisible: true })
}

/** Whether the on-screen keyboard is up. A web view isn't told so: it only gets lower while a field is typed into. */
export function useKeyboardUp(): Readonly<Ref<boolean>> {
  const up = ref(false)
  const view = window.visualViewport
  if (!view) return up
  let fullHeight = view.height

  const measure = () => {
    const typing = document.activeElement?.matches('input:not([readonly]), textarea')
    fullHeight = typing ? Math.max(fullHeight, view.height) : view.height
    up.value = fullHeight - view.height >= lowestKeyboard
  }
  view.addEventListener('resize', measure)
  onScopeDispose(() => view.removeEventListener('resize', measure))
  return up
}
