/**
 * Chromium as many phones still have it in their web view. These packages carry it inside; it is fetched for the tests alone,
 * and only ever opens what stands on this machine.
 */
import { execFileSync } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { resolve } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'

const carriers = { 88: 'chrome-aws-lambda@5.5.0', 92: 'chrome-aws-lambda@10.1.0' }
/** Of their time too: the driver of the other tests doesn't understand them. */
const driver = 'playwright-core@1.31.2'
const cache = resolve('node_modules/.cache/old-chromium')

/**
 * The folder of a package, which is fetched when it isn't there yet. `prepare` readies what is in it.
 * @param {string} name with its version
 * @param {(folder: string) => void} [prepare]
 */
function fetched(name, prepare) {
  const folder = `${cache}/${name}`
  if (existsSync(folder)) return folder
  const half = `${folder}.half`
  rmSync(half, { recursive: true, force: true })
  mkdirSync(half, { recursive: true })
  try {
    const packed = execFileSync('npm', ['pack', name, '--silent', '--pack-destination', half], { encoding: 'utf8' }).trim()
    execFileSync('tar', ['-xf', `${half}/${packed}`, '-C', half, '--strip-components=1'])
    rmSync(`${half}/${packed}`)
  } catch (cause) {
    throw new Error(`${name} could not be fetched, so nothing was tried in an old web view`, { cause })
  }
  prepare?.(half)
  renameSync(half, folder)
  return folder
}

/** @param {string} folder */
function unpack(folder) {
  const packed = (/** @type {string} */ name) => brotliDecompressSync(readFileSync(`${folder}/bin/${name}.br`))
  writeFileSync(`${folder}/chromium`, packed('chromium'), { mode: 0o755 })
  mkdirSync(`${folder}/swiftshader`)
  execFileSync('tar', ['-x', '-C', `${folder}/swiftshader`], { input: packed('swiftshader.tar') })
  rmSync(`${folder}/bin`, { recursive: true })
}

/**
 * @param {keyof typeof carriers} version
 * @returns {Promise<import('playwright-core').Browser>}
 */
export function launchOld(version) {
  const executablePath = `${fetched(carriers[version], unpack)}/chromium`
  const { chromium } = createRequire(import.meta.url)(fetched(driver))
  return chromium.launch({ executablePath, args: ['--no-sandbox', '--single-process', '--no-zygote', '--use-gl=swiftshader'] })
}
