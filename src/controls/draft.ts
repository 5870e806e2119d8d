import { onBeforeUnmount, toRaw, watch } from 'vue'
import { storage } from '@/runtime/storage'
import { store } from '@/store/fields'

/**
 * A long form that writes itself to storage while it is filled in. What an earlier visit left is put into `form` at
 * once; the draft belongs to the employee. `clear()` after the form was sent.
 */
export function useDraft<T extends object>(name: string, form: T): { found: boolean; clear: () => void } {
  const key = `draft:${store.employeeId}:${name}`
  const saved = storage.get<T>(key)
  if (saved) Object.assign(form, saved)

  let timer: ReturnType<typeof setTimeout> | undefined
  let done = false
  const write = () => {
    clearTimeout(timer)
    timer = undefined
    if (!done) storage.set(key, toRaw(form))
  }
  watch(form, () => (timer ??= setTimeout(write, 500)), { deep: true })
  onBeforeUnmount(() => timer && write())

  return {
    found: saved !== undefined,
    clear() {
      done = true
      clearTimeout(timer)
      storage.remove(key)
    },
  }
}
