import { readdirSync, readFileSync } from 'node:fs'

/** Every source file's text, by its path from the project's root. */
export const sources = new Map(
  ['src', 'server', 'test']
    .flatMap((top) => readdirSync(top, { recursive: true }).map((name) => `${top}/${String(name).replaceAll('\\', '/')}`))
    .filter((file) => /\.(ts|vue)$/.test(file))
    .map((file) => [file, readFileSync(file, 'utf8')]),
)

/**
 * Prints what is wrong, and lets the check fail.
 * @param {string[]} faults
 */
export function tell(faults) {
  for (const fault of faults) console.error(fault)
  if (faults.length) process.exitCode = 1
}
