import './time-zone'
import { mkdirSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { startFrom } from './data-file'
import { practiceServer, save } from './practice'

/** The one file with everything that was written; deleting it starts afresh. While developing, scripts/dev.mjs names another. */
const path = process.env.PRACTICE_FILE ?? (import.meta.env.DEV ? '' : '.practice/data.json')
const file = path && resolve(path)
let waiting: NodeJS.Timeout | undefined

function write() {
  clearTimeout(waiting)
  waiting = undefined
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(`${file}.new`, save(new Date()))
  renameSync(`${file}.new`, file)
}

/** The practice server of this process, with its data kept on disk. */
export const running = startFrom(file, (saved) =>
  practiceServer({ saved, listening: true, changed: () => file && (waiting ??= setTimeout(write, 1000)) }),
)

for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.once(signal, () => {
    if (waiting) write()
    process.exit()
  })
