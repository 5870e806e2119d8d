import { computed, getCurrentInstance, inject, onBeforeUnmount, onMounted, ref } from 'vue'
import { screenKey } from '@/runtime/navigation/screen'
import { topScreen } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'

interface Field {
  screen: number | undefined
  /** What is wrong with its text; "" when it fits. */
  fault: () => string
  element: () => Element
}
const fields = new Set<Field>()

/**
 * For a field that takes what is typed as it is, though it may be nothing that can be sent: "80-100" for an amount. It says so under
 * itself once it was left, and `submit` sends no form that holds it. What came from the server isn't the user's to mend.
 */
export function useFitting(faultOf: () => string) {
  const { proxy } = getCurrentInstance()!
  const typed = ref(false)
  const typing = ref(false)
  const field = {
    screen: inject(screenKey, undefined)?.key,
    fault: () => (typed.value ? faultOf() : ''),
    element: () => proxy!.$el as Element,
  }
  onMounted(() => fields.add(field))
  onBeforeUnmount(() => fields.delete(field))
  return { typed, typing, said: computed(() => (typing.value ? '' : field.fault())) }
}

/** Whether everything fits that was typed on the screen on top; else the first fault is told, and its field comes into sight. */
export function allFit(): boolean {
  const unfit = [...fields].find(
    ({ screen, fault, element }) => screen === topScreen.value?.key && fault() && !element().closest('[inert]'),
  )
  if (!unfit) return true
  toast(unfit.fault())
  unfit.element().scrollIntoView({ block: 'center' })
  return false
}
