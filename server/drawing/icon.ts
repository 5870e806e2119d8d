import lucide from '@iconify-json/lucide/icons.json'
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

/** The line icon of that name on a tinted tile. */
export function icon(name: string): string {
  const sum = [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0)
  const [ground, line] = tints[sum % tints.length]!
  const { body } = icons[name] ?? icons['layout-grid']!
  return svg(48, 48, `${rect(0, 0, 48, 48, ground, 14)}<g transform="translate(12 12)" color="${line}">${body}</g>`)
}
