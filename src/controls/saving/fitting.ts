import { computed, getCurrentInstance, inject, onBeforeUnmount, onMounted, ref, watch } from 'vue'
import { screenKey } from '@/runtime/navigation/screen'
import { topScreen } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'

interface Field {
  screen: number | undefined
  /** What is wrong with what it holds; "" when it fits. */
  fault: () => string
  element: () => Element
}
const fields = new Set<Field>()

/** Texts of forms that an earlier visit has left. */
const broughtBack = new Set<string>()
export const knowAsTyped = (form: object): void =>
  void JSON.stringify(form, (_, value: unknown) => (typeof value === 'string' ? broughtBack.add(value) && value : value))

/**
 * For a field that takes what is typed as it is, though it may be nothing that can be sent: "80-100" for an amount. It says so under
 * itself once it was left, and no form that holds it is sent. What came from the server isn't the user's to mend.
 */
export function useFitting(text: () => string, faultOf: () => string) {
  const { proxy } = getCurrentInstance()!
  const typed = ref(false)
  const typing = ref(false)
  const screen = inject(screenKey, undefined)?.key

  watch(text, (now) => (typed.value ||= broughtBack.has(now)), { immediate: true })
  const field: Field = { screen, fault: () => (typed.value ? faultOf() : ''), element: () => proxy!.$el as Element }
  onMounted(() => fields.add(field))
  onBeforeUnmount(() => fields.delete(field))
  return { typed, typing, said: computed(() => (typing.value ? '' : field.fault())) }
}

/** Under a question or a sheet, not on another tab. */
const isCovered = (element: Element) => element.closest('[inert]:not(.tab-page)') !== null

/** Whether everything fits that was typed on the screen on top; else the first fault is told, and its field comes into sight. */
export function allFit(): boolean {
  const screen = topScreen.value?.key
  const unfit = [...fields].find((field) => field.screen === screen && field.fault() && !isCovered(field.element()))
  if (!unfit) return true
  toast(unfit.fault())
  unfit.element().scrollIntoView({ block: 'center' })
  return false
}
