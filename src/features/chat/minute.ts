import { ref, watch, type Ref } from 'vue'
import { every } from '@/runtime/every'

/** The time in seconds since 1970, for texts such as "5分钟前": it moves on every half minute, and with each change of `news`. */
export function useNow(news: () => unknown): Ref<number> {
  const now = ref(0)
  const move = () => (now.value = Date.now() / 1000)
  watch(news, move, { immediate: true })
  every(30_000, move)
  return now
}
