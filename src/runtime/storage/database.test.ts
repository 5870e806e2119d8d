/*
 * Runs `LocalDatabase` on real SQLite and looks at what a caller finds afterwards: rows after a
 * reopening, and the state after a failed transaction. Each test uses a database name of its own,
 * so what one leaves on the shelf doesn't reach the other.
 */
import { expect, test, vi } from 'vitest'
import { LocalDatabase } from './database'

// A browser fetches the code of the database; here it lies on the disk.
vi.mock('sql.js/dist/sql-wasm-browser.wasm?url', () => ({ default: 'node_modules/sql.js/dist/sql-wasm.wasm' }))

test('rows are there after closing, and hostile values stay values', async () => {
  const text = `x'); drop table notes; --`
  const before = await LocalDatabase.open('notes')
  before.changeData('create table notes (id integer, text text)')
  before.changeData('insert into notes values (?, ?)', [1, text])
  // Writes out the change still waiting for its 200 ms timer; without that the second `open` would
  // find no table.
  await before.close()

  const after = await LocalDatabase.open('notes')
  expect(after.selectDataBase('select text from notes where id = ?', [1])).toEqual([{ text }])
  await after.close()
})

test('a transaction that fails changes nothing', async () => {
  const database = await LocalDatabase.open('money')
  database.changeData('create table money (amount integer not null)')
  const pay = (amount: number | null) => database.changeData('insert into money values (?)', [amount])
  database.transaction(() => pay(5))
  // The 7 is inserted before null breaks the constraint, so only a rollback leaves the 5 alone.
  expect(() => database.transaction(() => [7, null].forEach(pay))).toThrow(/NOT NULL/)
  expect(database.selectDataBase('select amount from money')).toEqual([{ amount: 5 }])
  await database.close()
})
