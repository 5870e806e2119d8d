import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createServer } from 'vite'

// Its data outlive changes of the practice server's code, but not this run.
const folder = mkdtempSync(join(tmpdir(), 'practice-'))
process.env.PRACTICE_FILE ??= join(folder, 'data.json')
process.once('exit', () => rmSync(folder, { recursive: true, force: true }))

const server = await createServer({ server: { port: Number(process.env.PORT) || 5173, host: '127.0.0.1' } })
await server.listen()
server.printUrls()
