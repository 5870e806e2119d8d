/*
 * Draws a 400 by 300 SVG picture of people standing in two rows under a banner. team makes one
 * Random from the name and takes the colours, the number of people, the landscape and the shirts
 * from it in turn, so a draw put in between shifts those that follow. figure returns plain markup
 * around its own origin and can be placed and scaled in another drawing.
 */
import { Random } from '../core/random'
import { circle, label, path, rect, shade, stroke, svg } from './svg'

const settings = [
  ['#BFE0F7', '#F0F8FD', '#9DD3A8'],
  ['#FFE0B8', '#FFF7E8', '#D9BE93'],
  ['#D8D0F5', '#F5F2FD', '#B4AECB'],
  ['#C9F0DD', '#F2FBF6', '#86C79A'],
] as const
const clothes = ['#1F2329', '#3478F6', '#14A06F', '#FEE14D', '#F0503C', '#FFFFFF']

/** Somebody who stands with his feet at a point, 100 high. */
export const figure = (x: number, y: number, shirt: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${
    stroke('M-7 -30V-3M7 -30V-3', '#39404D', 10) +
    rect(-17, -70, 34, 46, shirt, 13) +
    circle(0, -86, 15, '#2B2320') +
    circle(0, -82, 13, '#F6D2B5') +
    circle(-4.5, -83, 1.5, '#1F2329') +
    circle(4.5, -83, 1.5, '#1F2329') +
    stroke('M-4 -77q4 4 8 0', '#B4644E', 1.5)
  }</g>`

/** Colleagues under a banner that names the occasion. */
export function team(name: string, occasion: string): string {
  const random = new Random(`team${name}`)
  const [sky, haze, ground] = random.pick(settings)
  // Centres the row on x 200 with 48 between neighbours: a count of 4 gives 128, 176, 224 and 272.
  const row = (count: number, y: number, scale: number) =>
    Array.from({ length: count }, (_, index) => figure(200 + (index - (count - 1) / 2) * 48, y, random.pick(clothes), scale)).join('')
  // The nearer row has one person fewer, so he stands in the gaps of the row behind: with 4
  // behind, the 3 in front stand at 152, 200 and 248.
  const count = random.between(3, 6)
  // What comes later is painted over what came before, so the front row has to be the last. The
  // occasion is cut to ten characters to stay on its banner.
  return svg(
    400,
    300,
    shade(400, 300, sky, haze) +
      circle(random.between(40, 360), 36, 22, '#FFFFFFB0') +
      path(`M0 220Q${random.between(40, 160)} 110 210 190T400 160V300H0Z`, `${ground}70`) +
      rect(0, 220, 400, 80, ground) +
      stroke('M80 60V226M320 60V226', '#8A6A00', 4) +
      rect(80, 58, 240, 46, '#F0503C', 3) +
      label(200, 89, occasion.slice(0, 10), 22, '#FFFFFF') +
      row(count, 244, 1) +
      row(count - 1, 282, 1.05),
  )
}
