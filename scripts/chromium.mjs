import { spawnSync } from 'node:child_process'
import { findChromium } from './browser.mjs'

/** Finds a Chromium for the tests, or installs one: by the system's packages, else by Playwright's own installer. */
export function installChromium() {
  if (findChromium()) return
  console.log('Installing Chromium …')
  const quiet = { stdio: /** @type {const} */ ('ignore') }
  const admin = process.getuid?.() === 0 ? [] : ['sudo', '-n']
  const apt = (/** @type {string[]} */ ...args) => {
    const [program, ...rest] = [...admin, 'apt-get', ...args]
    return spawnSync(/** @type {string} */ (program), rest, quiet).status === 0
  }
  if (process.platform === 'linux' && apt('update')) apt('install', '-y', '--no-install-recommends', 'chromium', 'fonts-noto-cjk')
  if (!findChromium()) spawnSync('node_modules/.bin/playwright-core', ['install', '--with-deps', 'chromium'], { stdio: 'inherit' })
  if (!findChromium()) {
    console.error('No Chromium could be found or installed. Set CHROMIUM to the path of one.')
    process.exit(1)
  }
}
