import { afterAll, vi } from 'vitest'
import { testDate } from './clock'

// Files may share a page. Each begins at the same moment, and takes along what it has put there.
const page = globalThis as { realDate?: DateConstructor }
page.realDate ??= Date
globalThis.Date = testDate(page.realDate)

const { fetch } = globalThis
afterAll(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
  globalThis.fetch = fetch
  globalThis.document?.body.replaceChildren()
})
