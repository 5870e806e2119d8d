import { sources } from './sources.mjs'

/** Every declared screen with the route names that open it, those of other names for these included. */
export const screens = [...sources]
  .filter(([file]) => /^src\/features\/[^/]+\/(first-)?screens\.ts$/.test(file))
  .flatMap(([file, text]) => text.split(/(?='\/[^']+':)/).flatMap((declaration) => screenIn(file, declaration) ?? []))

/**
 * @param {string} file
 * @param {string} declaration
 */
function screenIn(file, declaration) {
  const address = declaration.match(/^'(\/[^']+)':/)?.[1]
  const names = declaration.match(/names: \[[^\]]*\]/)?.[0].match(/(?<=')[^',]+(?=')/g) ?? []
  return address && { file, address, names: [...names, ...aliasesOf([address, ...names])] }
}

/** @param {string[]} names */
function aliasesOf(names) {
  const aliases = sources.get('src/runtime/navigation/aliases.ts')?.matchAll(/^ {2}(\w+): '([^'?]+)/gm) ?? []
  return [...aliases].flatMap(([, alias = '', screen = '']) => (names.includes(screen) ? alias : []))
}
