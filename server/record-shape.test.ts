import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { beginning } from '../test/clock'
import { everything } from './core/tables'
import { practiceServer, recordShape } from './practice'

/** The fields that every record of a table has: code may rely on them. */
function fieldsOf(records: object[]): string[] {
  const [first = {}, ...others] = records
  return Object.keys(first)
    .filter((field) => others.every((record) => field in record))
    .sort()
}

test('saved practice data fit the tables, or are of another shape', async () => {
  practiceServer({ now: () => new Date(beginning) })
  // By name: in which order the tables are made follows from who imports whom.
  const tables = Object.entries(everything()).sort(([one], [other]) => (one < other ? -1 : 1))
  const fields = Object.fromEntries(tables.map(([table, records]) => [table, fieldsOf(records).join(' ')]))
  const last = JSON.parse(readFileSync('server/record-shape.json', 'utf8')) as { shape: number; fields: Record<string, string> }
  if (recordShape === last.shape)
    expect(fields, 'Records have other fields than those that people have saved: raise `recordShape` in practice.ts').toEqual(last.fields)
  const now = `${JSON.stringify({ shape: recordShape, fields }, undefined, 2)}\n`
  await expect(now, 'Write the new shape down: npm test -- server/record-shape.test.ts -u').toMatchFileSnapshot('./record-shape.json')
})
