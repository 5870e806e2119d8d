import { existsSync, readFileSync, renameSync } from 'node:fs'

/** Starts with what `file` holds. A file that can't be started with is set aside, and the start is a fresh one. */
export function startFrom<T>(file: string, start: (saved?: string) => T): T {
  if (!file || !existsSync(file)) return start()
  const saved = readFileSync(file, 'utf8')
  try {
    return start(saved)
  } catch (error) {
    // When this fails as well, the file is not to blame.
    const fresh = start()
    const aside = `${file}.damaged-${Date.now()}`
    renameSync(file, aside)
    console.warn(`The practice data can't be used (${String(error)}). They were moved to ${aside}; this run starts with new ones.`)
    return fresh
  }
}
