import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/**
 * Starts the built app on a practice server with fresh data, which are gone when it is stopped.
 * @param {string} [first] code that it begins with, as another clock
 */
export async function startServer(first = '') {
  const folder = mkdtempSync(join(tmpdir(), 'practice-'))
  const server = spawn(process.execPath, ['--import', `data:text/javascript,${encodeURIComponent(first)}`, 'dist/server/main.js'], {
    env: { ...process.env, PORT: '0', PRACTICE_FILE: join(folder, 'data.json') },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const [line] = await once(server.stdout, 'data')
  return {
    address: String(line).trim(),
    async stop() {
      server.kill()
      // It writes its data on the way out.
      if (server.exitCode === null) await once(server, 'exit')
      rmSync(folder, { recursive: true, force: true })
    },
  }
}
