// @vitest-environment node
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { employees } from './common/people/people'
import { startFrom } from './data-file'
import { practiceServer } from './practice'

// Four ways to be unusable: JSON that is cut off, no `at`, employees that are not a list, and no
// `shape`. Each has to make the start throw, since only that sets a file aside.
test.each([
  '{"at":"2026-05',
  '{"shape":2,"records":{}}',
  '{"at":"2026-05-20","shape":2,"records":{"employees":7}}',
  '{"at":"2026-05-20","records":{}}',
])('the damaged or outdated data %s are set aside, which is said, and the server starts afresh', (damaged) => {
  const folder = mkdtempSync(join(tmpdir(), 'damaged-'))
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Registered before anything can fail, so the console and the folder are put right even after a
  // failed expectation.
  onTestFinished(() => {
    warn.mockRestore()
    rmSync(folder, { recursive: true })
  })
  writeFileSync(join(folder, 'data.json'), damaged)
  startFrom(join(folder, 'data.json'), (saved) => practiceServer({ saved, size: { empty: true } }))

  // The folder held a single file, so the first entry is that file under its new name.
  const [aside = ''] = readdirSync(folder)
  expect(aside).not.toBe('data.json')
  expect(readFileSync(join(folder, aside), 'utf8')).toBe(damaged)
  expect(warn).toHaveBeenCalledWith(expect.stringContaining(aside))
  // Even an empty practice has employees, so finding some shows that the second start made its
  // records.
  expect(employees.all()).not.toEqual([])
})
