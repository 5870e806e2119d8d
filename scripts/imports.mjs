/** Refuses circles of files and of features, imports against the direction of the layers, and reaches into another feature. */
import { readdirSync, readFileSync } from 'node:fs'
import { posix } from 'node:path'
import { importFaults } from './import-rules.mjs'

const files = new Set(
  ['src', 'server', 'test']
    .flatMap((top) => readdirSync(top, { recursive: true }).map((name) => `${top}/${String(name).replaceAll('\\', '/')}`))
    .filter((file) => /\.(ts|vue)$/.test(file)),
)

/** @param {string} from */
function importsOf(from) {
  const named = readFileSync(from, 'utf8').matchAll(/\b(from |import |import\()\s*'((?:\.|@\/)[^']*)'/g)
  return [...named].flatMap(([, how, name = '']) => {
    const path = name.startsWith('@/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(from), name)
    const file = [path, `${path}.ts`, posix.join(path, 'index.ts')].find((one) => files.has(one))
    return file ? { file, lazy: how === 'import(' } : []
  })
}

const faults = importFaults(new Map([...files].map((file) => [file, importsOf(file)])))
for (const fault of faults) console.error(fault)
process.exitCode = faults.length ? 1 : 0
