import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))
process.chdir(root)

/**
 * What a lock file says of every package, by its folder.
 * @param {string} path
 * @returns {Record<string, { version?: string, integrity?: string, optional?: boolean }>}
 */
const locked = (path) => (existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {})

/** Whether the installed packages are those of the lock file. Optional ones may belong to another kind of machine. */
function areInstalled() {
  const installed = locked('node_modules/.package-lock.json')
  return Object.entries(locked('package-lock.json')).every(([folder, { version, integrity, optional }]) => {
    const found = installed[folder]
    return !folder || (found ? found.version === version && found.integrity === integrity : optional)
  })
}

/** Installs the packages where they are missing or others than those of the lock file. */
export function installPackages() {
  if (areInstalled()) return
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
