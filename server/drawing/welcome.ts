/*
 * Builds the 660 by 424 pictures that are asked for by number. The small helpers return markup,
 * which the scenes join into finished strings once, when the module loads. A call of welcome picks
 * a scene and lays its sky, drawing, ground and words over one another.
 */
import { circle, escape, path, rect, shade, stroke, svg } from './svg'

/**
 * The wall is 200 wide from x on, and the dark roof line reaches 20 beyond it on both sides.
 */
const home = (x: number, wall: string) =>
  rect(x, 222, 200, 180, wall) +
  path(`M${x - 4} 226L${x + 100} 152L${x + 204} 226Z`, wall) +
  stroke(`M${x - 20} 234L${x + 100} 150L${x + 220} 234`, '#1F2329', 10) +
  rect(x + 30, 258, 40, 34, '#FFFFFF', 5) +
  rect(x + 130, 258, 40, 34, '#FFFFFF', 5) +
  rect(x + 70, 308, 62, 96, '#3F3822', 6)

/**
 * The foot stays at 410 whatever the top. Fifteen windows fill three columns and five rows: at x
 * 300 and width 120 a column is about 29.3 wide and the first window starts at 321. Windows 1, 5,
 * 9 and 13, counted from 0, are lit.
 */
const block = (x: number, top: number, width: number, wall: string, lit: string) =>
  rect(x, top, width, 410 - top, wall, 8) +
  Array.from({ length: 15 }, (_, index) =>
    rect(
      x + 16 + (index % 3) * ((width - 32) / 3) + 5,
      top + 20 + Math.floor(index / 3) * 42,
      (width - 32) / 3 - 10,
      24,
      index % 4 === 1 ? lit : '#FFFFFFD0',
      4,
    ),
  ).join('')

/**
 * The ring is drawn as two half circles, because an arc that ends where it begins draws nothing.
 * Its centre is 344, 270, where the scene puts the pale disc.
 */
const key = stroke('M300 270a44 44 0 1 0 88 0a44 44 0 1 0 -88 0M388 270h150M500 270v34M532 270v26', '#F5C400', 20)

/**
 * The tail starts 8 above the lower edge, so it overlaps the bubble and leaves no gap.
 */
const bubble = (x: number, y: number, width: number, fill: string) =>
  rect(x, y, width, 64, fill, 24) + path(`M${x + 30} ${y + 56}l-6 30l36 -24Z`, fill)

/**
 * The place in the list is the number of the picture, so a scene put in between renumbers those
 * after it.
 */
const scenes: { lines: [string, string]; sky: [string, string]; ground: string; drawing: string }[] = [
  {
    lines: ['好房子', '遇见懂它的人'],
    sky: ['#FFE98A', '#FFF7DA'],
    ground: '#9DD3A8',
    drawing: rect(518, 250, 92, 160, '#FFD95C', 6) + home(290, '#F5C400'),
  },
  {
    lines: ['每一次带看', '都算数'],
    sky: ['#CFE4F7', '#F0F6FC'],
    ground: '#9DD3A8',
    drawing: block(300, 150, 120, '#7A9DB8', '#FFE14D') + block(440, 200, 140, '#93B4CB', '#FFE14D'),
  },
  { lines: ['一把钥匙', '打开新生活'], sky: ['#FBE0CF', '#FEF5EF'], ground: '#E9B793', drawing: circle(344, 270, 78, '#FFFFFF70') + key },
  {
    lines: ['客户在哪里', '我们就在哪里'],
    sky: ['#CFF1DF', '#F0FBF5'],
    ground: '#8FCBA0',
    drawing:
      bubble(290, 180, 220, '#FFFFFF') +
      bubble(370, 280, 220, '#FFE14D') +
      [330, 370, 410].map((x) => circle(x, 212, 8, '#9AA1AD')).join('') +
      stroke('M430 312l18 18l36 -36', '#1F2329', 9),
  },
  {
    lines: ['安心成交', '从签约到交房'],
    sky: ['#DED7F6', '#F5F2FD'],
    ground: '#B5ABD9',
    drawing:
      rect(330, 130, 190, 250, '#FFFFFF', 10) +
      [172, 204, 236, 268].map((y, index) => rect(356, y, index === 3 ? 80 : 138, 10, '#DDE1E8', 5)).join('') +
      stroke('M360 330q16 -34 26 -6q10 22 30 -14q8 26 34 4', '#3478F6', 7) +
      circle(486, 326, 26, '#F0503C'),
  },
]

/** The pictures of the login screen, 1 to 5. */
export function welcome(number: string): string {
  // '3' takes index 2. '0' and 'abc' count as 1, and a number without a scene, such as '9', falls
  // back to the first.
  const { lines, sky, ground, drawing } = scenes[(Number(number) || 1) - 1] ?? scenes[0]!
  // The two lines stand at 88 and 144. They go straight into markup, hence the escaping.
  const words = lines
    .map((line, index) => `<text x="38" y="${88 + index * 56}" font-size="40" font-weight="700" fill="#1F2329">${escape(line)}</text>`)
    .join('')
  // The ground comes after the drawing to cover the feet of the buildings, and the words come last
  // so that nothing hides them.
  return svg(
    660,
    424,
    shade(660, 424, sky[0], sky[1]) +
      circle(552, 100, 42, '#FFFFFFD0') +
      drawing +
      path('M0 398q150 -34 330 -4q170 26 330 -16v46H0Z', ground) +
      words,
  )
}
