import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
process.chdir(root)

const age = (/** @type {string} */ path) => (existsSync(path) ? statSync(path).mtimeMs : 0)

/** Installs the packages when they are missing or older than the lock file. */
export function installPackages() {
  if (age('node_modules/.package-lock.json') >= age('package-lock.json') - 1000) return
  console.log('Installing packages …')
  execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit', shell: process.platform === 'win32' })
}

/**
 * Runs a program of an installed package and ends this one when it fails.
 * @param {string} name
 * @param {string[]} args
 */
export function run(name, ...args) {
  const { status } = spawnSync(`node_modules/.bin/${name}`, args, { stdio: 'inherit', shell: process.platform === 'win32' })
  if (status !== 0) process.exit(status ?? 1)
}

/** Builds the practice server, and the app for it. */
export function buildAll() {
  run('vite', 'build', '--logLevel', 'warn', '--mode', 'practice')
  run('vite', 'build', '--logLevel', 'warn', '--mode', 'practice', '--ssr', 'server/main.ts')
}
