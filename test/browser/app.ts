import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll } from 'vitest'
import { launch, phone } from '../../scripts/browser.mjs'
import { startServer } from '../../scripts/server.mjs'

/** The built app on a practice server of its own. Each page is another phone. */
export function browserApp(): { address: string; newPhone: () => Promise<Page> } {
  let server: Awaited<ReturnType<typeof startServer>> | undefined
  let browser: Browser
  const app = {
    address: '',
    async newPhone() {
      const page = await (await browser.newContext(phone)).newPage()
      page.setDefaultTimeout(30_000)
      return page
    },
  }

  beforeAll(async () => {
    server = await startServer()
    app.address = server.address
    browser = await launch()
  }, 60_000)
  afterAll(async () => {
    await browser?.close()
    await server?.stop()
  })
  return app
}
