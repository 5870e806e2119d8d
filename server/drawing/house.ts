/*
 * Draws a street scene 400 by 300 whose details hang on the name: a seeded Random picks the
 * palette, the kind of building and the lit windows, and the helpers return SVG markup that is
 * joined into one string. The one generator is handed through the helpers, so each draw depends on
 * those before it. Adding, dropping or moving a draw therefore changes the pictures of existing
 * names.
 */
import { Random } from '../core/random'
import { circle, path, rect, shade, svg } from './svg'

const palettes = [
  { sky: ['#C9DFF2', '#E8EDFB'], wall: '#7A9DB8', far: '#AABCCA', lit: '#93C6EE' },
  { sky: ['#C4F0DA', '#EAF9F1'], wall: '#7DB396', far: '#A9CDB9', lit: '#93EBBB' },
  { sky: ['#F2C8D6', '#FBEBF0'], wall: '#B5768D', far: '#D0ADBB', lit: '#F39BB9' },
  { sky: ['#F2E3BF', '#FBF6E6'], wall: '#B7A476', far: '#CFC6AC', lit: '#F2D98B' },
  { sky: ['#D8D0F3', '#F1EDFB'], wall: '#8A80B5', far: '#B9B2D2', lit: '#CDBBF6' },
  { sky: ['#F6D5C3', '#FCEFE7'], wall: '#BF7F63', far: '#D9B5A3', lit: '#F8B894' },
  { sky: ['#C5E6EA', '#EBF7F8'], wall: '#5F989F', far: '#A4C4C8', lit: '#8FDCE5' },
] as const
type Palette = (typeof palettes)[number]

/** Windows in rows, some of them lit: one column, a diagonal or here and there. */
function windows(random: Random, lit: string, x: number, y: number, width: number, height: number): string {
  // About 30 units a window: a tower of 105 leaves 89 inside its margins, which rounds to 3
  // columns.
  const columns = Math.max(2, Math.round(width / 30))
  const rows = random.between(5, 8)
  const manner = random.between(0, 2)
  const chosen = random.between(0, columns - 1)
  const [stepX, stepY] = [width / columns, height / rows]
  let drawn = ''
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      // On the diagonal each row lights one window, a column further left than the row above and
      // wrapping round: with 3 columns and 1 chosen, columns 1, 0, 2. Only the scattered manner
      // draws a number for each window.
      const on = manner === 0 ? column === chosen : manner === 1 ? (row + column) % columns === chosen : random.chance(0.25)
      drawn += rect(x + column * stepX + stepX * 0.2, y + row * stepY + stepY * 0.22, stepX * 0.6, stepY * 0.5, on ? lit : '#ECF1F5', 2)
    }
  return drawn
}

function tower(random: Random, { wall, lit }: Palette, x: number, top: number, width: number): string {
  const door = rect(x + width / 2 - 11, 248, 22, 26, '#00000033', 2)
  // The windows' area ends at 242 whatever the top, which leaves the door at 248 free.
  return rect(x, top, width, 274 - top, wall, 5) + windows(random, lit, x + 8, top + 10, width - 16, 232 - top) + door
}

function cottage(random: Random, { wall, lit }: Palette, x: number, width: number): string {
  const top = 175
  const pane = (at: number) => rect(x + at * width - 12, top + 22, 24, 22, random.chance(0.5) ? lit : '#ECF1F5', 3)
  return (
    rect(x, top, width, 274 - top, wall) +
    path(`M${x - 10} ${top + 2}L${x + width / 2} ${top - 48}L${x + width + 10} ${top + 2}Z`, '#1F2329B0') +
    pane(0.25) +
    pane(0.75) +
    rect(x + width / 2 - 12, 232, 24, 42, '#00000040', 3)
  )
}

/** A house among others, the same one for the same name. */
export function house(name: string): string {
  const random = new Random(`house${name}`)
  const palette = random.pick(palettes)
  const { sky, far } = palette
  const kind = random.between(0, 4)
  const front =
    kind === 0
      ? tower(random, palette, 85, 95, 105) + tower(random, palette, 210, 62, 105)
      : kind === 1
        ? cottage(random, palette, 72, 118) + cottage(random, palette, 212, 118)
        : kind === 2
          ? tower(random, palette, 70, 118, 260)
          : tower(random, palette, 103, 58, 194)
  // Later shapes cover earlier ones: the lawn from 272 hides the last 2 units of the walls, which
  // reach down to 274, and the feet of the far blocks.
  return svg(
    400,
    300,
    shade(400, 300, sky[0], sky[1]) +
      circle(random.between(280, 340), random.between(40, 70), 27, '#FFFFFFB0') +
      rect(18, random.between(130, 165), 96, 150, far) +
      rect(300, random.between(110, 150), 88, 170, far) +
      front +
      rect(0, 272, 400, 28, '#7FB58A') +
      circle(48, 262, 17, '#5E9E72') +
      circle(358, 264, 14, '#6BAA7C'),
  )
}
