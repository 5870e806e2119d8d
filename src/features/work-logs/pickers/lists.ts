import { ref } from 'vue'
import { api } from '@/api'
import { tellFailure, told, useLoad } from '@/controls/lists/load'
import { offeredRoles } from '../participants'

/** The roles with these names, and the two kinds of director. */
export const useRoles = (names: string[]) => useLoad(async () => offeredRoles((await told(api.getAllRole())).data ?? [], names))

/** A list that follows the typing: it is empty until the answer to the newest words is there. */
export function useSearch<T>(find: (words: string) => Promise<T[] | null | undefined>) {
  const words = ref('')
  const found = useLoad(async () => (await find(words.value.trim())) ?? [], { watch: words, clears: true })
  tellFailure(found)
  return { words, found }
}
