/*
 * Draws a sheet of paper with a coloured band, a title, grey bars for text and a red seal, its
 * colour and bar lengths drawn from a generator seeded with the name.
 */
import { Random } from '../core/random'
import { circle, label, rect, stroke, svg } from './svg'

const covers = ['#B5483C', '#3E6E9E', '#4F8D6B', '#8A6A48']

/** A certificate or form headed by `title`, with a seal. */
export function paper(name: string, title: string): string {
  const random = new Random(`paper${name}`)
  const colour = random.pick(covers)
  // Even a bar of 260 ends at 330, inside the sheet's edge at 362.
  const lines = [120, 142, 164, 186].map((y) => rect(70, y, random.between(150, 260), 7, '#DDE1E8', 3)).join('')
  return svg(
    400,
    300,
    rect(0, 0, 400, 300, '#E9ECF1') +
      rect(38, 28, 324, 244, '#FFFFFF', 8) +
      rect(38, 28, 324, 10, colour, 4) +
      label(200, 84, title || '证明材料', 26, colour, 700) +
      lines +
      `<g opacity=".8">${stroke('M272 222a28 28 0 1 0 56 0a28 28 0 1 0 -56 0', '#D9402F', 4)}${label(300, 230, '★', 22, '#D9402F')}</g>` +
      circle(84, 226, 14, '#F5F6F8'),
  )
}
