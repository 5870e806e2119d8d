import { duringSession } from '@/store/session'

/** Chat runs as long as a login, whichever screen is open. Its code comes after the first screen. */
export default function startChat(): void {
  duringSession(() => {
    const over = new AbortController()
    void import('./connection/run').then(({ run }) => over.signal.aborted || run(over.signal))
    return () => over.abort()
  })
}
