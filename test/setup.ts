import { afterAll, vi } from 'vitest'
import { testDate } from './clock'

// Files may share a page. Each begins at the same moment, and takes along what it has put there.
const page = globalThis as { realDate?: DateConstructor; address?: string; happyDOM?: { setURL: (address: string) => void } }
page.realDate ??= Date
page.address ??= globalThis.location?.href
globalThis.Date = testDate(page.realDate)

const { fetch } = globalThis
afterAll(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
  globalThis.fetch = fetch
  globalThis.document?.body.replaceChildren()
  // A tap on a phone number leads the page there.
  if (page.address) page.happyDOM?.setURL(page.address)
})
