/*
 * Guards the records that people have saved against a silent change of their fields. A seeded
 * server supplies the tables, their common fields are listed per table, and the list is compared
 * with the one in record-shape.json, both before and after the number of the shape is taken into
 * account.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { beginning } from '../test/clock'
import { everything } from './core/tables'
import { practiceServer, recordShape } from './practice'

const sources = Object.values(import.meta.glob<string>('./{common,features}/**/*.ts', { query: '?raw', import: 'default', eager: true }))

/** The fields that every record of a table has: code may rely on them. */
function fieldsOf(table: string, [first, ...others]: object[]): string[] {
  // A field that one record lacks is dropped: { id, a } and { id } leave only `id`.
  const fields = first ? Object.keys(first).filter((field) => others.every((record) => field in record)) : declaredFields(table)
  return fields.sort()
}

/** Of a table that begins empty only its type tells them. */
function declaredFields(table: string): string[] {
  const source = sources.find((text) => text.includes(`>('${table}',`)) ?? ''
  const type = source.match(`table<(\\w+)>\\('${table}',`)?.[1]
  // The body ends at the first closing brace that stands at the start of a line.
  const [, body] = source.match(`interface ${type} extends Row\\b.* \\{\n([^]*?)\n\\}`) ?? []
  if (!body) throw new Error(`The type of the table ${table} must stand beside it, as an interface that extends Row`)
  // An optional field, written `name?:`, does not match, so it is not counted as one to rely on.
  return [...body.matchAll(/^ {2}(\w+):/gm)].map(([, field = '']) => field)
}

test('saved practice data fit the tables, or are of another shape', async () => {
  practiceServer({ now: () => new Date(beginning) })
  // By name: in which order the tables are made follows from who imports whom.
  const tables = Object.entries(everything()).sort(([one], [other]) => (one < other ? -1 : 1))
  const fields = Object.fromEntries(tables.map(([table, records]) => [table, fieldsOf(table, records).join(' ')]))
  const last = JSON.parse(readFileSync('server/record-shape.json', 'utf8')) as { shape: number; fields: Record<string, string> }
  // Under an unchanged number each table written down must keep exactly its fields, while a new
  // table may join.
  if (recordShape === last.shape)
    expect(fields, 'Records have other fields than those that people have saved: raise `recordShape` in practice.ts').toMatchObject(
      last.fields,
    )
  const now = `${JSON.stringify({ shape: recordShape, fields }, undefined, 2)}\n`
  await expect(now, 'Write the new shape down: npm test -- server/record-shape.test.ts -u').toMatchFileSnapshot('./record-shape.json')
})
