import { onScopeDispose, ref, type Ref } from 'vue'

/** A text that the server may need a while to make: it is asked for every second until it comes, or the screen closes. */
export function keepAsking(ask: () => Promise<string | null | undefined>): Ref<string> {
  const text = ref('')
  let timer: ReturnType<typeof setTimeout> | undefined
  let closed = false

  async function attempt() {
    text.value = (await ask().catch(() => '')) ?? ''
    if (!text.value && !closed) timer = setTimeout(attempt, 1000)
  }

  onScopeDispose(() => {
    closed = true
    clearTimeout(timer)
  })
  void attempt()
  return text
}
