// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { answerFor } from '../server/core/calls'
import '../server/practice'
import { catalogue } from '../src/api/catalogue'
import { functions } from '../src/api/functions'
import { readOperation } from '../src/api/operation'

/**
 * The app's source as one text to search. The tables of operations are left out, since each name
 * in them would else count as called. The dots after `api` and `runtime` in the pattern match a
 * slash as well as a backslash between folders.
 */
const code = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(ts|vue)$/.test(file) && !/\.(test|d)\.ts$|^api.(catalogue|functions|assumed)\.ts$|^runtime.navigation/.test(file))
  .map((file) => readFileSync(`src/${file}`, 'utf8'))
  .join('\n')

const found = (pattern: RegExp) => [...new Set([...code.matchAll(pattern)].map(([, name]) => name!))]

function isAnswered(operation: string): boolean {
  const { method, path } = readOperation(operation)
  return answerFor(method, path) !== undefined
}

test.each<[string, Record<string, string>, RegExp]>([
  ['as api.name', catalogue, /\bapi\s*\.(\w+)/g],
  ['as request.name', functions, /\brequest\s*\.(\w+)/g],
  ['by a name in a table or on a list', catalogue, /(?:'| api=")(\w+)['"]/g],
])('the practice server answers every operation that is called %s', (_, table, pattern) => {
  // The patterns catch more than operations, the third one any single word in single quotes, so
  // only names that the table itself holds are kept.
  const called = found(pattern).filter((name) => Object.hasOwn(table, name))
  // Without this, a pattern that matches nothing would pass on an empty list.
  expect(called).not.toEqual([])
  expect(called.filter((name) => !isAnswered(table[name]!))).toEqual([])
})

test('the practice server takes a file at every path that one is sent to', () => {
  const services = new Set(Object.values(catalogue).map((operation) => readOperation(operation).path.match(/\w+/)![0]))
  // A quoted text of three or more parts is a path only if its first part begins some path of the
  // catalogue: 'system' does so for 'system/file/uploadFile'. This keeps other quoted paths out.
  const paths = found(/['"]\/?(\w+\/\w+\/[\w/]+)['"]/g).filter((path) => services.has(path.split('/')[0]!))
  expect(paths).toContain('system/file/uploadFile')
  expect(paths.filter((path) => !isAnswered(`POST /${path}`))).toEqual([])
})
