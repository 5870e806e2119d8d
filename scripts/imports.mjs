/** Refuses circles of files and of features, imports against the direction of the layers, and reaches into another feature. */
import { posix } from 'node:path'
import { importFaults } from './import-rules.mjs'
import { sources, tell } from './sources.mjs'

/** @param {string} from */
function importsOf(from) {
  const named = sources.get(from)?.matchAll(/\b(from |import |import\()\s*'((?:\.|@\/)[^']*)'/g) ?? []
  return [...named].flatMap(([, how, name = '']) => {
    const path = name.startsWith('@/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(from), name)
    const file = [path, `${path}.ts`, posix.join(path, 'index.ts')].find((one) => sources.has(one))
    return file ? { file, lazy: how === 'import(' } : []
  })
}

tell(importFaults(new Map([...sources.keys()].map((file) => [file, importsOf(file)]))))
