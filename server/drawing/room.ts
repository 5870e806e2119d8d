/*
 * Draws an interior 400 by 300: a wall, a floor and the furniture of one kind of room. Words in
 * the text settle the kind, and where none fits, a generator seeded with the name picks one, after
 * it has picked the colours. The furniture functions take those colours and return SVG markup at
 * fixed places, later shapes covering earlier ones.
 */
import { Random } from '../core/random'
import { circle, path, rect, stroke, svg } from './svg'

const walls = [
  { wall: '#EFE7DA', floor: '#C9A97F', soft: '#7A9DB8', accent: '#F5C400' },
  { wall: '#E3ECEA', floor: '#B99873', soft: '#7DB396', accent: '#F0A57A' },
  { wall: '#ECE6F0', floor: '#BFA68C', soft: '#8A80B5', accent: '#F2B8C6' },
  { wall: '#E5EBF2', floor: '#A98B6D', soft: '#C98A6B', accent: '#93C6EE' },
] as const
type Colours = (typeof walls)[number]

/**
 * (x, y) is the corner of the glass; the frame stands out by 5 on every side. The hills are drawn
 * in shares of width and height, so they end at the right edge for any size.
 */
const windowPane = (x: number, y: number, width: number, height: number) =>
  rect(x - 5, y - 5, width + 10, height + 10, '#FFFFFF', 4) +
  rect(x, y, width, height, '#BFDDF2') +
  path(
    `M${x} ${y + height}l${width * 0.3} ${-height * 0.45}l${width * 0.3} ${height * 0.3}l${width * 0.4} ${-height * 0.35}v${height * 0.5}Z`,
    '#A5CFAF',
  ) +
  rect(x + width / 2 - 2, y, 4, height, '#FFFFFF')

/**
 * (x, y) is where the leaves meet; the pot comes last and hides their lower ends.
 */
const plant = (x: number, y: number) =>
  stroke(`M${x} ${y}q-4 -40 -22 -52M${x} ${y}q0 -44 2 -68M${x} ${y}q6 -36 24 -48`, '#5E9E72', 8) + rect(x - 14, y - 4, 28, 30, '#FFFFFF', 5)

/**
 * The type lets any string through as a kind, so a key renamed here has to be changed in `names`
 * too.
 */
const rooms: Record<string, (colours: Colours) => string> = {
  living: ({ soft, accent }) =>
    windowPane(45, 45, 130, 95) +
    rect(232, 60, 62, 46, accent, 3) +
    rect(238, 66, 50, 34, '#FFFFFFA0') +
    rect(180, 160, 165, 48, soft, 12) +
    rect(168, 182, 189, 44, soft, 10) +
    rect(196, 176, 62, 26, '#FFFFFF50', 6) +
    rect(266, 176, 62, 26, '#FFFFFF50', 6) +
    `<ellipse cx="262" cy="258" rx="120" ry="16" fill="#FFFFFF60"/>` +
    rect(222, 238, 80, 8, '#6B5138', 3) +
    plant(92, 214),
  // Headboard, mattress, blanket, pillows: in this order the blanket leaves a strip of white and
  // the pillows lie on top.
  bedroom: ({ soft, accent }) =>
    windowPane(270, 45, 90, 95) +
    rect(58, 128, 178, 66, '#6B5138', 8) +
    rect(50, 182, 194, 60, '#FFFFFF', 10) +
    rect(50, 200, 194, 48, soft, 8) +
    rect(72, 170, 66, 26, '#F5F6F8', 8) +
    rect(156, 170, 66, 26, '#F5F6F8', 8) +
    rect(262, 198, 48, 46, '#8A6A48', 4) +
    path('M272 176h28l-6 -24h-16Z', accent) +
    rect(284, 176, 4, 22, '#6B5138'),
  kitchen: ({ soft, accent }) =>
    rect(40, 40, 150, 52, soft, 4) +
    rect(250, 40, 110, 52, soft, 4) +
    path('M200 92h40l-8 -52h-24Z', '#9AA1AD') +
    rect(40, 160, 320, 12, '#5C6370', 2) +
    rect(40, 172, 320, 76, soft, 3) +
    [100, 162, 224, 288].map((x) => rect(x, 172, 2, 76, '#FFFFFF70')).join('') +
    rect(196, 153, 52, 7, '#1F2329', 2) +
    rect(204, 136, 30, 17, accent, 4) +
    stroke('M92 160v-22q0 -10 12 -10v8', '#9AA1AD', 5),
  bathroom: ({ soft }) =>
    [80, 120, 160].map((y) => rect(0, y, 400, 1.5, '#FFFFFF90')).join('') +
    rect(60, 50, 84, 84, '#FFFFFF', 42) +
    rect(66, 56, 72, 72, '#CFE4F0', 36) +
    rect(50, 172, 104, 14, '#FFFFFF', 5) +
    rect(60, 186, 84, 60, soft, 4) +
    rect(210, 178, 150, 52, '#FFFFFF', 20) +
    rect(204, 172, 162, 12, '#F5F6F8', 6) +
    stroke('M340 172v-70q0 -16 -18 -16h-12', '#9AA1AD', 5) +
    path('M296 86h28l6 14h-40Z', '#9AA1AD'),
  balcony: ({ accent }) =>
    rect(0, 0, 400, 215, '#CFE6F5') +
    circle(310, 62, 26, '#FFFFFFB0') +
    [20, 90, 150, 230, 300].map((x, index) => rect(x, 120 + ((index * 37) % 50), 56, 95 - ((index * 37) % 50), '#AABCCA')).join('') +
    rect(0, 150, 400, 8, '#5C6370') +
    Array.from({ length: 20 }, (_, index) => rect(index * 21 + 4, 158, 4, 62, '#5C637090')).join('') +
    plant(66, 236) +
    rect(250, 205, 70, 10, accent, 4) +
    stroke('M262 215l-8 42M308 215l8 42', '#6B5138', 5),
}

/**
 * The first match wins, so order counts: "主卧卫生间" names a bedroom and a bath and becomes a
 * bathroom.
 */
const names: [RegExp, keyof typeof rooms][] = [
  [/厨/, 'kitchen'],
  [/卫|浴/, 'bathroom'],
  [/阳台|露台/, 'balcony'],
  [/卧|书|床/, 'bedroom'],
  [/厅/, 'living'],
]

/** The room that `text` names, else one that goes with the number. */
export function room(name: string, text: string): string {
  const random = new Random(`room${name}`)
  const colours = random.pick(walls)
  // A kind is drawn only if no word fits; the colours come before it, so the text has no say in
  // them.
  const kind = names.find(([word]) => word.test(text))?.[1] ?? random.pick(Object.keys(rooms))
  return svg(400, 300, rect(0, 0, 400, 300, colours.wall) + rect(0, 212, 400, 88, colours.floor) + rooms[kind]!(colours))
}
