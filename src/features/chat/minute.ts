import { onBeforeUnmount, ref, type Ref } from 'vue'

/** The time in seconds since 1970, moving on by itself every half minute: for texts such as "5分钟前". */
export function useNow(): Ref<number> {
  const now = ref(Date.now() / 1000)
  const timer = setInterval(() => (now.value = Date.now() / 1000), 30_000)
  onBeforeUnmount(() => clearInterval(timer))
  return now
}
