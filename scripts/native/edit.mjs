/**
 * How the files of a native project are edited. That happens with every build, so each edit leaves a project alone that has it
 * already.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import about from '../../package.json' with { type: 'json' }

/** @param {string} file @param {(text: string) => string} edit */
export const change = (file, edit) => writeFileSync(file, edit(readFileSync(file, 'utf8')))

/**
 * Has `part` stand before `place`. What `former` matches is an older one, which goes.
 * @param {string} text @param {string} place @param {string} part @param {RegExp} [former]
 */
export function put(text, place, part, former) {
  if (text.includes(part)) return text
  const rest = former ? text.replace(former, '') : text
  const at = rest.lastIndexOf(place)
  if (at < 0) throw new Error(`The native project has changed: there is no ${place} any more`)
  return rest.slice(0, at) + part + rest.slice(at)
}

/** The version as people read it, and as a number that grows with it, which stores and phones compare. */
export const version = {
  name: about.version,
  code: about.version.split('.').reduce((code, part) => code * 1000 + Number(part), 0),
}
