import lucide from '@iconify-json/lucide/icons.json'
import { own } from '../core'
import { svg, rect } from './svg'

const tints = [
  ['#FDE8E5', '#F0503C'],
  ['#E3EFFE', '#3478F6'],
  ['#E0F4EB', '#14A06F'],
  ['#FFF4C2', '#8A6A00'],
  ['#EFE6FB', '#7C55C9'],
  ['#FDEBDD', '#D9742B'],
] as const

const icons: Record<string, { body: string } | undefined> = lucide.icons

function parts(name: string) {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0)
  const [ground, line] = tints[sum % tints.length]!
  const { body } = own(icons, name) ?? icons['layout-grid']!
  return { ground, drawing: (place: string) => `<g transform="${place}" color="${line}">${body}</g>` }
}

/** The line icon of that name on a tinted tile. */
export function icon(name: string): string {
  const { ground, drawing } = parts(name)
  return svg(48, 48, rect(0, 0, 48, 48, ground, 14) + drawing('translate(12 12)'))
}

/** The picture over what the official account says: one line icon, small ones of it around. */
export function banner(name: string): string {
  const { ground, drawing } = parts(name)
  const around = ['40 22', '96 74', '232 18', '290 70'].map((place) => drawing(`translate(${place}) scale(1.2)`)).join('')
  return svg(350, 130, `${rect(0, 0, 350, 130, ground)}<g opacity="0.25">${around}</g>${drawing('translate(145 35) scale(2.5)')}`)
}
