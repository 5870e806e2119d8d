import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

/**
 * Starts the built app on a practice server with fresh data, which are gone when it is stopped.
 * @param {string} [timeZone] of its clock, when that is not the usual one
 */
export async function startServer(timeZone = process.env.TZ) {
  const folder = mkdtempSync(join(tmpdir(), 'practice-'))
  const server = spawn(process.execPath, ['dist/server/main.js'], {
    env: { ...process.env, TZ: timeZone, PORT: '0', PRACTICE_FILE: join(folder, 'data.json') },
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
