import { ref } from 'vue'
import { storage } from '@/runtime/storage'

/** Ids that this phone remembers: notices that were acknowledged, greetings that were answered. */
export function keptIds(key: string) {
  const read = () => {
    const kept = storage.get<(string | number)[]>(key)
    return Array.isArray(kept) ? kept.map(String) : []
  }
  const ids = ref(read())
  return {
    has: (id: unknown) => ids.value.includes(String(id)),
    add(id: unknown) {
      ids.value = [...new Set([...read(), String(id)])]
      storage.set(key, ids.value)
    },
  }
}
