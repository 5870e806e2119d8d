/** Finds within a second what the type check takes minutes for: imports of files, operations and screens that don't exist. */
import { existsSync } from 'node:fs'
import { posix } from 'node:path'
import { sources, tell } from './sources.mjs'

const namesIn = (/** @type {string} */ file) => (sources.get(file)?.match(/^ {2}\w+(?=:)/gm) ?? []).map((name) => name.trim())
const operations = {
  api: new Set(['src/api/catalogue.ts', 'src/api/assumed.ts'].flatMap(namesIn)),
  request: new Set(namesIn('src/api/functions.ts')),
}

const declarations = [...sources]
  .flatMap(([file, text]) => (/^src\/features\/[^/]+\/(first-)?screens\.ts$/.test(file) ? text : []))
  .join('\n')
const addresses = new Set(declarations.match(/(?<=')\/[^']+(?=':)/g))
const routes = new Set([
  ...addresses,
  ...namesIn('src/runtime/navigation/aliases.ts'),
  ...(declarations.match(/names: \[[^\]]*\]/g) ?? []).flatMap((list) => list.match(/(?<=')[^',]+(?=')/g) ?? []),
])

/**
 * @param {string} file
 * @param {string} name
 */
function isFile(file, name) {
  const path = (name.startsWith('@/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(file), name)).split('?')[0] ?? ''
  return [path, `${path}.ts`, `${path}/index.ts`].some(existsSync)
}

const inApp = (/** @type {string} */ file) => file.startsWith('src/')
/** Some spell the beginning once and put the rest behind it. */
const begins = (/** @type {string} */ path) => [...addresses].some((address) => address.startsWith(path))

/** @type {{ what: string, pattern: RegExp, exists: (name: string, file: string, before: string) => boolean }[]} */
const checks = [
  { what: 'file', pattern: /\b(from|import|import\()\s*'((?:\.|@\/)[^']*)'/g, exists: (name, file) => isFile(file, name) },
  {
    what: 'operation',
    pattern: /(?<![.\w])(api|request)\.(\w+)/g,
    exists: (name, file, layer) =>
      !new RegExp(`import \\{[^}]*\\b${layer}\\b[^}]*\\} from '@/api'`).test(sources.get(file) ?? '') ||
      operations[/** @type {keyof typeof operations} */ (layer)].has(name),
  },
  { what: 'screen', pattern: /(?<![.\w])(open|replace|relaunch)\('([^'?]+)/g, exists: (name, file) => !inApp(file) || routes.has(name) },
  { what: 'screen', pattern: /(['`])(\/pages\/[\w/-]+)(?=['`?])/g, exists: begins },
]

tell(
  [...sources].flatMap(([file, text]) =>
    /\.(test|d)\.ts$/.test(file)
      ? []
      : checks.flatMap(({ what, pattern, exists }) =>
          [...text.matchAll(pattern)].flatMap(({ 1: before = '', 2: name = '', index }) =>
            exists(name, file, before) ? [] : `${file}:${text.slice(0, index).split('\n').length}: there is no ${what} ${name}`,
          ),
        ),
  ),
)
