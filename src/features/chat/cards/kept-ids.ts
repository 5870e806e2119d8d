import { computed, ref } from 'vue'
import { storage } from '@/runtime/storage/storage'

/** Counts what was added, since the storage tells nobody. */
const added = ref(0)

/** Ids that this phone remembers: notices that were acknowledged, greetings that were answered. */
export function keptIds(key: 'complateList' | 'readList') {
  const ids = computed(() => {
    const kept = added.value >= 0 && storage.get<(string | number)[]>(key)
    return Array.isArray(kept) ? kept.map(String) : []
  })
  return {
    has: (id: unknown) => ids.value.includes(String(id)),
    add(id: unknown) {
      storage.set(key, [...new Set([...ids.value, String(id)])])
      added.value++
    },
  }
}
