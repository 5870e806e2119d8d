/*
 * Draws an article of the supplies shop on a coloured ground, 200 by 200, from a name of two
 * parts. `goods` looks up the colours and the drawing function separately, so each thing can be
 * had in each colour. The functions in `things` get only the thing's own colour and use fixed
 * tones for the details. An unknown colour falls back to yellow and an unknown thing to the bag,
 * so an odd name still gives a picture.
 */
import { own } from '../core'
import { circle, label, path, rect, stroke, svg } from './svg'

const ink = '#1F2329'
const brand = '#FEE14D'
/**
 * The ink at about 15 % opacity (hex 26 is 38 of 255), so folds and seams darken whichever colour
 * lies below them.
 */
const fold = '#1F232926'

/** Of the thing, and of the ground behind it. */
const colours = {
  yellow: ['#F9D02C', '#FFF7D6'],
  blue: ['#8DB6F0', '#EAF2FE'],
  dark: ['#39404D', '#ECEEF2'],
  white: ['#FFFFFF', '#D9E4F2'],
} as const

/**
 * Shirt and suit share this outline, with the neck between 78 and 122 and the hem at 164. Their
 * collars, buttons and seams are placed to fit it, so a change here affects both.
 */
const longSleeves = 'M78 40L50 50L28 142L46 147L62 92V164H138V92L154 147L172 142L150 50L122 40Z'
/**
 * Bars that stand for writing, 11 apart, every second one 14 shorter: `lines(62, 114, 64, 4)`
 * gives widths of 64, 50, 64 and 50 at heights 114, 125, 136 and 147.
 */
const lines = (x: number, y: number, width: number, count: number) =>
  Array.from({ length: count }, (_, index) => rect(x, y + index * 11, width - (index % 2) * 14, 4, fold, 2)).join('')

/**
 * The key is the first part of a name, so it can't contain a hyphen. Within a drawing, later
 * shapes cover earlier ones.
 */
const things: Record<string, (colour: string) => string> = {
  shirt: (colour) =>
    path(longSleeves, colour) +
    stroke('M78 40L88 64L100 52L112 64L122 40L100 52ZM100 52V164M112 82h16v16h-16Z', fold, 2) +
    [74, 96, 118, 140].map((y) => circle(95, y, 2, fold)).join(''),
  tee: (colour) =>
    path('M78 42L52 50L26 84L48 100L62 84V162H138V84L152 100L174 84L148 50L122 42q-22 22 -44 0Z', colour) +
    label(100, 102, 'Domvio', 14, '#FFFFFF', 800),
  suit: (colour) =>
    path(longSleeves, colour) +
    path('M80 40H120L100 112Z', '#FFFFFF') +
    path('M96 46h8l-1 8l4 30l-7 22l-7 -22l4 -30Z', brand) +
    stroke('M78 42L72 72L100 116L128 72L122 42M100 116V164M70 132h18M112 132h18', '#FFFFFF50', 2),
  tie: (colour) =>
    stroke('M90 46Q66 20 100 22Q134 20 110 46', colour, 6) +
    path('M86 42h28l-7 20l17 88l-24 22l-24 -22l17 -88Z', colour) +
    stroke('M93 62h14M89 96l22 -14M84 122l31 -20M80 148l39 -25', fold, 4),
  bag: (colour) =>
    stroke('M78 72V54q0 -10 10 -10h24q10 0 10 10V72', ink, 6) +
    rect(38, 68, 124, 92, colour, 10) +
    stroke('M40 104H160', '#FFFFFF60', 3) +
    rect(91, 96, 18, 18, '#FFFFFF', 4),
  // The strap comes first, so that the card, which begins at 58, covers its lower tip.
  badge: (colour) =>
    stroke('M72 0L100 58L128 0', colour, 9) +
    rect(62, 58, 76, 108, colour, 9) +
    rect(68, 74, 64, 86, '#FFFFFF', 5) +
    circle(100, 96, 11, '#9AA1AD') +
    path('M81 126q2 -16 19 -16t19 16Z', '#9AA1AD') +
    lines(79, 135, 42, 2),
  cards: (colour) =>
    rect(52, 56, 116, 70, colour, 6) +
    rect(32, 84, 116, 70, '#FFFFFF', 6) +
    label(68, 108, 'Domvio', 14) +
    lines(43, 120, 62, 2) +
    rect(114, 118, 24, 24, ink, 3),
  // Drawn upright and then turned by 38 degrees about the middle of the field; the coordinates
  // inside are those before the turn.
  pen: (colour) =>
    `<g transform="rotate(38 100 100)">${rect(91, 28, 18, 122, colour, 7) + rect(91, 112, 18, 38, ink) + path('M91 150h18l-9 26Z', '#9AA1AD') + rect(110, 38, 5, 44, ink, 2)}</g>`,
  book: (colour) =>
    rect(54, 34, 96, 130, colour, 8) +
    rect(62, 34, 4, 130, fold) +
    rect(78, 60, 50, 32, '#FFFFFF', 4) +
    lines(85, 68, 36, 2) +
    rect(136, 34, 6, 130, ink),
  paper: (colour) =>
    rect(64, 32, 92, 122, fold, 4) + rect(48, 44, 92, 122, colour, 4) + path('M70 100V80L94 60L118 80V100Z', ink) + lines(62, 114, 64, 4),
  // One shoe drawn twice: the second lies 48 lower and, at a third of that, 16 further right. A
  // step that divides by three keeps the coordinates whole.
  shoes: (colour) =>
    [0, 48]
      .map(
        (down) =>
          path(`M${36 + down / 3} ${56 + down}q26 14 52 0q20 16 48 20q22 22 -4 28H${48 + down / 3}q-20 -8 -12 -48Z`, colour) +
          stroke(`M${38 + down / 3} ${59 + down}q24 14 49 0`, '#FFFFFF', 4),
      )
      .join(''),
  umbrella: (colour) =>
    stroke('M100 30V154q0 14 -13 14t-13 -12', ink, 5) +
    path('M28 104q6 -64 72 -66q66 2 72 66q-24 -16 -48 0q-24 -16 -48 0q-24 -16 -48 0Z', colour) +
    stroke('M100 38Q76 62 76 102M100 38Q124 62 124 102', fold, 2),
  // The feet go first; the body ends at 138 and hides their upper 4, so 8 of their 12 show.
  projector: (colour) =>
    rect(48, 134, 16, 12, ink, 3) +
    rect(136, 134, 16, 12, ink, 3) +
    rect(30, 72, 140, 66, colour, 14) +
    circle(130, 105, 23, ink) +
    circle(130, 105, 12, '#8DB6F0') +
    stroke('M48 94h40M48 105h40M48 116h40', '#9AA1AD', 3),
  speaker: (colour) =>
    stroke('M82 48V28h36V48', '#9AA1AD', 5) +
    rect(60, 44, 80, 124, colour, 12) +
    circle(100, 72, 12, '#9AA1AD') +
    circle(100, 126, 28, '#9AA1AD') +
    circle(100, 126, 12, ink),
  // The legs start at 118, behind the body that reaches down to 122, so no gap shows between them.
  camera: (colour) =>
    stroke('M100 118V172M100 134L68 170M100 134L132 170', '#9AA1AD', 6) +
    rect(76, 26, 48, 96, colour, 18) +
    circle(100, 54, 16, ink) +
    circle(100, 54, 9, '#8DB6F0') +
    circle(100, 98, 5, brand),
  meter: (colour) =>
    stroke('M100 14V44', '#F0503C', 3) +
    rect(70, 42, 60, 126, colour, 12) +
    rect(79, 56, 42, 38, '#FFFFFF', 4) +
    label(100, 80, '3.60', 15) +
    circle(100, 116, 11, '#F0503C') +
    rect(82, 138, 14, 12, ink, 3) +
    rect(104, 138, 14, 12, ink, 3),
}

/** A thing of the supplies shop in a colour: "shirt-blue". */
export function goods(name: string): string {
  // Only the first two parts count: "shirt-blue-2" is drawn like "shirt-blue", and "shirt" alone
  // comes in yellow.
  const [thing = '', colourName = ''] = name.split('-')
  const [colour, ground] = own(colours, colourName) ?? colours.yellow
  // `bag` has to stay in `things`: the `!` only tells the compiler that it is there, and unknown
  // names depend on it.
  return svg(200, 200, rect(0, 0, 200, 200, ground) + (own(things, thing) ?? things.bag!)(colour))
}
