/*
 * Builds a round face with a word under it, choosing colour and eyes by the number in the name.
 */
import { circle, escape, stroke, svg } from './svg'

const colours = ['#FFE14D', '#FFC2B0', '#BFE3FF', '#C8F0D8', '#E3D3FA']
const eyes = [
  circle(58, 56, 5, '#1F2329') + circle(102, 56, 5, '#1F2329'),
  stroke('M48 58q9 -12 18 0M94 58q9 -12 18 0', '#1F2329', 4),
  circle(58, 56, 5, '#1F2329') + stroke('M94 56h18', '#1F2329', 4),
]

/** A face that says a word. */
export function sticker(name: string, word: string): string {
  // A name that is no number counts as 0. Colour and eyes go round separately: 7 gives colour 2 of
  // 5 and eyes 1 of 3, both counted from 0.
  const number = Number(name) || 0
  return svg(
    160,
    160,
    circle(80, 66, 58, colours[number % colours.length]!) +
      eyes[number % eyes.length] +
      stroke('M60 82q20 20 40 0', '#1F2329', 4) +
      circle(42, 76, 7, '#F79A8B') +
      circle(118, 76, 7, '#F79A8B') +
      `<text x="80" y="150" font-size="30" font-weight="800" text-anchor="middle" fill="#1F2329" stroke="#FFFFFF" stroke-width="8" ` +
      `paint-order="stroke" stroke-linejoin="round">${escape(word)}</text>`,
    1,
  )
}
