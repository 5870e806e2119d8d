/**
 * @typedef {{ file: string, lazy?: boolean }} Import A lazy one, `import(…)`, closes no circle of files.
 * @typedef {Map<string, Import[]>} Imports What each file imports, by paths from the project's root.
 */

/** Each may use those after it. */
const layers = ['features', 'controls', 'store', 'api', 'runtime']

const layerOf = (/** @type {string} */ file) => (file.startsWith('src/') ? layers.indexOf(file.split('/')[1] ?? '') : -1)
const featureOf = (/** @type {string} */ file) => file.match(/^src\/features\/([^/]+)\//)?.[1]
/** The folder of a feature, in the app or in the practice server. */
const folderOf = (/** @type {string} */ file) => file.match(/^((?:src|server)\/features\/[^/]+)\//)?.[1]
const isForTests = (/** @type {string} */ file) => /^test\/|\.test\.ts$|\/openings\.ts$/.test(file)

/**
 * Why one file may not import the other; nothing when it may.
 * @param {string} from
 * @param {string} to
 */
function objection(from, to) {
  if (isForTests(from)) return undefined
  if (isForTests(to)) return 'that is for tests only'
  if (from.startsWith('src/') && !to.startsWith('src/')) return 'the app knows nothing outside src'
  if (layerOf(to) >= 0 && layerOf(to) < layerOf(from)) return `imports point one way: ${layers.join(' → ')}`
  const feature = featureOf(to)
  if (feature && featureOf(from) && feature !== featureOf(from) && to !== `src/features/${feature}/index.ts`)
    return `what a feature offers to others stands in its index.ts`
  if (from.startsWith('server/core/') && to.startsWith('server/') && !to.startsWith('server/core/')) return 'the core knows no feature'
  if (from.startsWith('server/common/') && folderOf(to)) return 'what all features share stands on none of them'
  return undefined
}

/**
 * What each feature takes from the others, however lazily.
 * @param {Imports} imports
 */
function amongFeatures(imports) {
  /** @type {Imports} */
  const taken = new Map()
  for (const [from, list] of imports) {
    const feature = folderOf(from)
    if (!feature || isForTests(from)) continue
    const others = list.flatMap(({ file }) => folderOf(file) ?? []).filter((other) => other !== feature)
    taken.set(feature, [...(taken.get(feature) ?? []), ...others.map((file) => ({ file }))])
  }
  return taken
}

/** @param {Imports} imports */
function circles(imports) {
  /** @type {string[]} */
  const found = []
  const done = new Set()
  const follow = (/** @type {string} */ file, /** @type {string[]} */ path) => {
    if (path.includes(file)) found.push(`A circle of imports: ${[...path.slice(path.indexOf(file)), file].join(' → ')}`)
    else if (!done.has(file)) {
      for (const next of imports.get(file) ?? []) if (!next.lazy) follow(next.file, [...path, file])
      done.add(file)
    }
  }
  for (const file of imports.keys()) follow(file, [])
  return found
}

/** @param {Imports} imports */
export function importFaults(imports) {
  const refused = [...imports].flatMap(([from, list]) =>
    list.flatMap(({ file }) => {
      const why = objection(from, file)
      return why ? `${from} imports ${file}: ${why}` : []
    }),
  )
  return [...new Set([...refused, ...circles(imports), ...circles(amongFeatures(imports))])]
}
