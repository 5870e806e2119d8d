import { onScopeDispose } from 'vue'

/** Runs every so many milliseconds, for as long as the calling component lives. */
export function every(milliseconds: number, run: () => unknown): void {
  const timer = setInterval(run, milliseconds)
  onScopeDispose(() => clearInterval(timer))
}
