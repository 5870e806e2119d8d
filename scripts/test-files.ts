import { readdirSync, readFileSync } from 'node:fs'

const testsIn = (top: string) =>
  readdirSync(top, { recursive: true, encoding: 'utf8' })
    .map((name) => `${top}/${name.replaceAll('\\', '/')}`)
    .filter((file) => file.endsWith('.test.ts') && !file.startsWith('test/browser/'))

/** What a file replaces would reach the others, too; and one without a page has none to share. */
const keepsToItself = (file: string) => /\bvi\.(mock|doMock|resetModules)\(|@vitest-environment/.test(readFileSync(file, 'utf8'))

const all = ['src', 'server', 'test'].flatMap(testsIn)
export const aloneTests = all.filter(keepsToItself)
/** Loading app and practice server takes longer than most tests: files share one page with what is loaded. */
export const togetherTests = all.filter((file) => !keepsToItself(file))
