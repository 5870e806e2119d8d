import { icons } from '@iconify-json/lucide'
import type { Plugin } from 'vite'

/** The icons that Vant's controls draw themselves, by their names there. */
const drawn: Record<string, string> = {
  arrow: 'chevron-right',
  'arrow-down': 'chevron-down',
  'arrow-left': 'chevron-left',
  'arrow-up': 'chevron-up',
  'back-top': 'arrow-up-to-line',
  checked: 'circle-check',
  circle: 'circle',
  clear: 'circle-x',
  close: 'circle-x',
  cross: 'x',
  fail: 'x',
  minus: 'minus',
  photo: 'image',
  'photo-fail': 'image-off',
  photograph: 'camera',
  plus: 'plus',
  search: 'search',
  star: 'star',
  'star-o': 'star',
  success: 'check',
}

/** These differ from their "-o" twin only by being filled. */
const filled = ['star']

function maskOf(name: string, fill: boolean): string {
  const outline = icons.icons[name]!.body.replaceAll('currentColor', '#000')
  const body = fill ? outline.replaceAll('fill="none"', 'fill="#000"') : outline
  const svg = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'>${body.replaceAll('"', "'")}</svg>`
  return `url("data:image/svg+xml,${svg.replace(/[#<>]/g, encodeURIComponent)}")`
}

const css = `
.van-icon { position: relative; display: inline-flex; align-items: center; justify-content: center; font-size: inherit; line-height: 1 }
.van-icon::before { display: block; width: 1em; height: 1em; background: currentcolor; mask: var(--icon) center / contain no-repeat; content: '' }
.van-icon__image { display: block; width: 1em; height: 1em; object-fit: contain }
.van-icon:not([class*='van-icon-'])::before { display: none }
${Object.entries(drawn)
  .map(([name, icon]) => `.van-icon-${name} { --icon: ${maskOf(icon, filled.includes(name))} }`)
  .join('\n')}
`

/** Vant's icon font is 30 KB in the way of the first picture; its controls get the icons of the app instead. */
export const vantIcons = (): Plugin => ({
  name: 'vant-icons',
  enforce: 'pre',
  load: (id) => (/vant\/(es|lib)\/icon\/index\.css/.test(id) ? css : undefined),
})
