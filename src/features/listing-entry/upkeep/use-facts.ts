import { reactive, ref } from 'vue'
import { useDraft } from '@/controls/saving/draft'
import { onLoad } from '@/runtime/navigation/screen'

/** The form of some facts of a listing, with its draft of this name. Nothing can be entered or sent before they are `ready`. */
export function useFacts<T extends object>(name: string, load: () => Promise<T>) {
  const facts = reactive({}) as T
  const ready = ref(false)
  const draft = useDraft(name, facts, { fromPart: load })
  onLoad(async () => {
    await draft.load()
    ready.value = true
  })
  return { facts, ready, draft }
}
