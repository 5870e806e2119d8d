import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import { practiceServer, save } from './practice'

/** The one file with everything that was written. Deleting it starts afresh. */
const file = resolve(process.env.PRACTICE_FILE ?? '.practice/data.json')
let waiting: NodeJS.Timeout | undefined

function write() {
  clearTimeout(waiting)
  waiting = undefined
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(`${file}.new`, save(new Date()))
  renameSync(`${file}.new`, file)
}

/** The practice server of this process, with its data kept on disk. */
export const running = practiceServer({
  saved: existsSync(file) ? readFileSync(file, 'utf8') : undefined,
  changed: () => (waiting ??= setTimeout(write, 1000)),
})

for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.once(signal, () => {
    if (waiting) write()
    process.exit()
  })
