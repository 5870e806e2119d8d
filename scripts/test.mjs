/** Without arguments: everything that a change must pass. With a folder or file: only the tests there. */
import { spawnSync } from 'node:child_process'
import { readFileSync, rmSync } from 'node:fs'
import { buildAll, installPackages } from './prepare.mjs'

const asked = process.argv.slice(2)
const everything = !asked.length
const browser = everything || asked.some((path) => path.includes('test/browser'))

installPackages()
if (everything && spawnSync(process.execPath, ['scripts/lint.mjs', '--types'], { stdio: 'inherit' }).status !== 0) process.exit(1)
if (browser) {
  const { installChromium } = await import('./chromium.mjs')
  installChromium()
  // The roads driven in a real browser use what users get.
  buildAll()
}

const report = 'node_modules/.test-report.json'
rmSync(report, { force: true })
const reporters = ['default', './scripts/second-runs.ts', 'json'].map((name) => `--reporter=${name}`)
const options = [...reporters, `--outputFile.json=${report}`, ...(browser ? [] : ['--project=!browser'])]
const { status } = spawnSync('node_modules/.bin/vitest', ['run', ...options, ...asked], { stdio: 'inherit' })
/** @type {{ numPassedTests: number, numFailedTests: number }} */
const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'))
console.log(`${numPassedTests} passed, ${numFailedTests} failed`)
process.exit(status ?? 1)
