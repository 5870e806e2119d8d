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

/** A text that was typed and doesn't fit. */
export interface Unfit {
  text: string
  fault: string
}
/** Those that a draft has brought back to fields that weren't in sight since. */
const unseen = new Set<Unfit & { screen: number | undefined; isThere: (text: string) => boolean }>()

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
  watch(
    text,
    (now) => {
      const mine = [...unseen].find((one) => one.screen === screen && one.text === now)
      if (mine) typed.value = unseen.delete(mine)
    },
    { immediate: true },
  )
  const field: Field = { screen, text, fault: () => (typed.value ? faultOf() : ''), element: () => proxy!.$el as Element }
  onMounted(() => fields.add(field))
  onBeforeUnmount(() => fields.delete(field))
  return { typed, typing, said: computed(() => (typing.value ? '' : field.fault())) }
}

/** What was typed on a screen and doesn't fit, for a draft. */
export const unfitTexts = (on: number): Unfit[] => [
  ...[...fields].filter(({ screen, fault }) => screen === on && fault()).map(({ text, fault }) => ({ text: text(), fault: fault() })),
  ...[...unseen].filter(({ screen, text, isThere }) => screen === on && isThere(text)).map(({ text, fault }) => ({ text, fault })),
]

/** Knows again what a draft had that doesn't fit, for as long as its form holds it. */
export function bringBack(screen: number, texts: Unfit[], isThere: (text: string) => boolean): void {
  for (const one of texts) unseen.add({ ...one, screen, isThere })
}

/** Under a question or a sheet, not on another tab. */
const isCovered = (element: Element) => element.closest('[inert]:not(.tab-page)') !== null

/** Whether everything fits that was typed on the screen on top; else the first fault is told, and its field comes into sight. */
export function allFit(): boolean {
  const screen = topScreen.value?.key
  const unfit = [...fields].find((field) => field.screen === screen && field.fault() && !isCovered(field.element()))
  const hidden = [...unseen].find((one) => one.screen === screen && one.isThere(one.text))
  if (!unfit && !hidden) return true
  toast(unfit ? unfit.fault() : `${hidden!.fault}：${hidden!.text}`)
  unfit?.element().scrollIntoView({ block: 'center' })
  return false
}
