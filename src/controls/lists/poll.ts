import { onScopeDispose } from 'vue'

/** Asks the server again and again, for one thing at a time and no longer than the calling component lives. */
export function usePoll(every: number) {
  let timer: ReturnType<typeof setInterval> | undefined
  let closed = false

  function stop() {
    clearInterval(timer)
    timer = undefined
  }

  /** `then` runs once, with the first answer that is `awaited`. A request that fails counts as "not yet". */
  function start<T>(ask: () => Promise<T>, awaited: (answer: T) => boolean, then: (answer: T) => void, { atOnce = false } = {}) {
    stop()
    if (closed) return
    const mine = (timer = setInterval(attempt, every))
    if (atOnce) void attempt()

    async function attempt() {
      const answer = await ask().catch(() => undefined)
      if (timer !== mine || answer === undefined || !awaited(answer)) return
      stop()
      then(answer)
    }
  }

  onScopeDispose(() => {
    closed = true
    stop()
  })
  return { start, stop }
}
