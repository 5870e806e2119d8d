import { onScopeDispose, ref, watch } from 'vue'
import { useScreen } from '@/runtime/navigation/screen'

/** What a list tells of a load that was asked for, as its `FoundNote` shows it for a moment: "已返回30条数据" */
export function useTold() {
  const told = ref('')
  let timer: ReturnType<typeof setTimeout> | undefined
  function tell(text: string) {
    told.value = text
    clearTimeout(timer)
    timer = setTimeout(() => (told.value = ''), 3000)
  }
  onScopeDispose(() => clearTimeout(timer))
  return { told, tell }
}

/** The same for what nobody asked for on a screen without filters: it stands above all that scrolls. */
export function useNote(): (text: string) => void {
  const { state } = useScreen()
  const { told, tell } = useTold()
  watch(told, (text) => (state.note = text))
  return tell
}
