/** Draws the icons and the first picture of the native projects from the app's own icon, in the sizes that Capacitor's have. */
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { Resvg, initWasm } from '@resvg/resvg-wasm'
import { opaquePng } from './png.mjs'

export const brand = '#fee14d'

const icon = readFileSync('public/icon.svg', 'utf8')
/** The strokes alone, in a square of 64. */
const house = [...icon.matchAll(/<path[^>]*>/g)].join('')
if (!house) throw new Error('public/icon.svg has no <path> any more')

/** A drawing of any shape, with the icon's square in its middle. @param {string} content @param {number} [width] @param {number} [height] */
const drawing = (content, width = 64, height = 64) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${(64 - width) / 2} ${(64 - height) / 2} ${width} ${height}">${content}</svg>`
const ground = `<rect x="-9999" y="-9999" width="19999" height="19999" fill="${brand}"/>`

/** @param {string} svg @param {string} file whose size the picture gets */
async function redraw(svg, file, { opaque = false } = {}) {
  await (ready ??= initWasm(readFileSync('node_modules/@resvg/resvg-wasm/index_bg.wasm')))
  const picture = new Resvg(svg, { fitTo: { mode: 'width', value: readFileSync(file).readUInt32BE(16) } }).render()
  writeFileSync(file, opaque ? opaquePng(picture) : picture.asPng())
}
/** @type {Promise<void> | undefined} */
let ready

/** The house takes a fifth of the shorter side. @param {string} file */
function firstPicture(file) {
  const head = readFileSync(file)
  const [width, height] = [head.readUInt32BE(16), head.readUInt32BE(20)]
  const scale = (64 * 3) / Math.min(width, height)
  return redraw(drawing(ground + house, width * scale, height * scale), file, { opaque: true })
}

/** @param {string} res */
export async function drawAndroid(res) {
  const round = drawing(`<circle cx="32" cy="32" r="32" fill="${brand}"/>${house}`)
  // Phones cut their own shape out of this one, of which the middle two thirds can be seen.
  const layer = drawing(house, 96, 96)
  for (const name of readdirSync(res, { recursive: true }).map(String)) {
    const file = `${res}/${name}`
    if (name.endsWith('ic_launcher.png')) await redraw(icon, file)
    if (name.endsWith('ic_launcher_round.png')) await redraw(round, file)
    if (name.endsWith('ic_launcher_foreground.png')) await redraw(layer, file)
    if (name.endsWith('splash.png')) await firstPicture(file)
  }
  writeFileSync(
    `${res}/values/ic_launcher_background.xml`,
    `<resources>\n    <color name="ic_launcher_background">${brand}</color>\n</resources>\n`,
  )
  writeFileSync(`${res}/drawable/ic_notice.xml`, noticeIcon())
  // Capacitor's own, which nothing shows any more.
  for (const name of ['drawable-v24/ic_launcher_foreground.xml', 'drawable/ic_launcher_background.xml'])
    rmSync(`${res}/${name}`, { force: true })
}

/** Notifications take the shape alone, in white. */
function noticeIcon() {
  const paths = [...house.matchAll(/ d="([^"]*)"/g)].map(
    ([, data]) =>
      `    <path android:pathData="${data}" android:strokeColor="#fff" android:strokeWidth="5" android:strokeLineCap="round" android:strokeLineJoin="round" />`,
  )
  const size = 'android:width="24dp" android:height="24dp" android:viewportWidth="64" android:viewportHeight="64"'
  return `<vector xmlns:android="http://schemas.android.com/apk/res/android" ${size}>\n${paths.join('\n')}\n</vector>\n`
}

/** @param {string} assets */
export async function drawIos(assets) {
  // The App Store takes no icon that could be seen through.
  await redraw(drawing(ground + house), `${assets}/AppIcon.appiconset/AppIcon-512@2x.png`, { opaque: true })
  for (const name of readdirSync(`${assets}/Splash.imageset`))
    if (name.endsWith('.png')) await firstPicture(`${assets}/Splash.imageset/${name}`)
}
