import { computed, getCurrentInstance, inject, onBeforeUnmount, onMounted, ref, watch } from 'vue'
import { screenKey } from '@/runtime/navigation/screen'
import { topScreen } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'

interface Field {
  screen: number | undefined
  /** What it holds, and what is wrong with that; "" when it fits. */
  text: () => string
  fault: () => string
  element: () => Element
}
const fields = new Set<Field>()

/** What drafts know of texts that they have brought back; see `unfit-texts`. */
export const broughtBack = {
  takes: (_screen: number | undefined, _text: string): boolean => false,
  fault: (_screen: number | undefined): string => '',
}

/**
 * For a field that takes what is typed as it is, though it may be nothing that can be sent: "80-100" for an amount. It says so under
 * itself once it was left, and no form that holds it is sent. What came from the server isn't the user's to mend.
 */
export function useFitting(text: () => string, faultOf: () => string) {
  const { proxy } = getCurrentInstance()!
  const typed = ref(false)
  const typing = ref(false)
  const screen = inject(screenKey, undefined)?.key

  // What a draft has brought back was typed, too.
  watch(text, (now) => broughtBack.takes(screen, now) && (typed.value = true), { immediate: true })
  const field: Field = { screen, text, fault: () => (typed.value ? faultOf() : ''), element: () => proxy!.$el as Element }
  onMounted(() => fields.add(field))
  onBeforeUnmount(() => fields.delete(field))
  return { typed, typing, said: computed(() => (typing.value ? '' : field.fault())) }
}

/** What was typed on a screen and doesn't fit. */
export const unfitFields = (on: number) => [...fields].filter(({ screen, fault }) => screen === on && fault())

/** Under a question or a sheet, not on another tab. */
const isCovered = (element: Element) => element.closest('[inert]:not(.tab-page)') !== null

/** Whether everything fits that was typed on the screen on top; else the first fault is told, and its field comes into sight. */
export function allFit(): boolean {
  const screen = topScreen.value?.key
  const unfit = [...fields].find((field) => field.screen === screen && field.fault() && !isCovered(field.element()))
  const fault = unfit?.fault() ?? broughtBack.fault(screen)
  if (!fault) return true
  toast(fault)
  unfit?.element().scrollIntoView({ block: 'center' })
  return false
}
