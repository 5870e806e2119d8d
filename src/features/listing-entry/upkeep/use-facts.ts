import { reactive, ref } from 'vue'
import { useDraft } from '@/controls/forms/draft'
import { onLoad } from '@/runtime/navigation/screen'

/** The form of some facts of a listing, with its draft of this name. Nothing can be entered or sent before they are `ready`. */
export function useFacts<T extends object>(name: string, load: () => Promise<T>) {
  const facts = reactive({}) as T
  const ready = ref(false)
  const draft = useDraft(name, facts)

  /** All facts go out with a save: before it, those that a colleague has changed meanwhile become as he left them. */
  const refresh = async () => draft.fill(await load())
  onLoad(async () => {
    await refresh()
    ready.value = true
  })
  return { facts, ready, refresh, clearDraft: draft.clear }
}
