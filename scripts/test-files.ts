import { readdirSync, readFileSync } from 'node:fs'

const testsIn = (top: string) =>
  readdirSync(top, { recursive: true, encoding: 'utf8' })
    .map((name) => `${top}/${name.replaceAll('\\', '/')}`)
    .filter((file) => file.endsWith('.test.ts') && !file.startsWith('test/browser/'))

/** What a file replaces would reach the others, too; and one without a page has none to share. */
const keepsToItself = (file: string) => /\bvi\.(mock|doMock|resetModules)\(|@vitest-environment/.test(readFileSync(file, 'utf8'))

/** Loading the practice server takes longer than most of its tests: their files share one page with what is loaded. */
export const togetherTests = testsIn('server').filter((file) => !keepsToItself(file))
export const aloneTests = ['src', 'server', 'test'].flatMap(testsIn).filter((file) => !togetherTests.includes(file))
