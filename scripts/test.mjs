import { spawnSync } from 'node:child_process'
import { readFileSync, rmSync } from 'node:fs'
import { buildAll, installPackages, run } from './prepare.mjs'

installPackages()
const { installChromium } = await import('./chromium.mjs')
installChromium()

run('oxlint', '--deny-warnings')
run('vue-tsc', '--noEmit')
// The roads driven in a real browser use what users get.
buildAll()

const report = 'node_modules/.test-report.json'
rmSync(report, { force: true })
const { status } = spawnSync(
  'node_modules/.bin/vitest',
  ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${report}`, ...process.argv.slice(2)],
  { stdio: 'inherit' },
)
/** @type {{ numPassedTests: number, numFailedTests: number }} */
const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'))
console.log(`${numPassedTests} passed, ${numFailedTests} failed`)
process.exit(status ?? 1)
