import { spawn, type ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll } from 'vitest'
import { launch, phone } from '../../scripts/browser.mjs'

/** The built app on a practice server of its own. Each page is another phone. */
export function browserApp(): { address: string; newPhone: () => Promise<Page> } {
  const folder = mkdtempSync(join(tmpdir(), 'practice-'))
  let server: ChildProcess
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
    server = spawn(process.execPath, ['dist/server/main.js'], {
      env: { ...process.env, PORT: '0', PRACTICE_FILE: join(folder, 'data.json') },
      stdio: ['ignore', 'pipe', 'inherit'],
    })
    const [line] = (await once(server.stdout!, 'data')) as [Buffer]
    app.address = line.toString().trim()
    browser = await launch()
  }, 60_000)
  afterAll(async () => {
    await browser?.close()
    server?.kill()
    if (server?.exitCode === null) await once(server, 'exit')
    rmSync(folder, { recursive: true, force: true })
  })
  return app
}
