/** A drawing that stands for a paper, or for a page of a web site or an app. */
interface Sketch {
  /**
   * Settles the width, and the layout too: a paper shows its title only, and `rows`, `sign` and
   * `button` have no effect on it.
   */
  kind: 'paper' | 'site' | 'app'
  title: string
  /** Labels of its fields, or its entries. */
  rows?: string[]
  /** It shows a code to scan, or that something is finished. */
  sign?: 'code' | 'tick'
  /** What is to be tapped. */
  button?: string
}

const [blue, ink, line] = ['#3478F6', '#1F2329', '#DDE1E8']

/**
 * `more` replaces the rounded corners instead of adding to them, so an empty text gives square
 * ones, and a caller who wants a stroke as well has to repeat `rx`.
 */
const box = (x: number, y: number, width: number, height: number, fill: string, more = 'rx="6"') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`
/**
 * `y` is the baseline of the text, not its top.
 */
const words = (x: number, y: number, text: string, size: number, fill = ink, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" text-anchor="${anchor}">${text}</text>`

/** Looks like a code, and holds nothing. */
function code(middle: number, top: number): string {
  // Eleven columns of 8 are 88 wide, so half of that lies on each side of the middle.
  const left = middle - 44
  // 121 cells make 11 rows of 11. Index 13 is column 2 of row 1; (13 × 13 × 7 + 13) % 37 is 12,
  // below 18, so it is filled. Nothing is random, so the pattern is the same each time.
  const dots = Array.from({ length: 121 }, (_, index) =>
    (index * index * 7 + index) % 37 < 18 ? box(left + (index % 11) * 8, top + Math.floor(index / 11) * 8, 8, 8, ink, '') : '',
  )
  const eye = (x: number, y: number) => box(x, y, 24, 24, '#FFF', `stroke="${ink}" stroke-width="5"`) + box(x + 7, y + 7, 10, 10, ink, '')
  // The corner squares come last, since SVG paints later shapes over earlier ones and their white
  // has to cover the dots.
  return dots.join('') + eye(left + 2, top + 2) + eye(left + 62, top + 2) + eye(left + 2, top + 62)
}

const tick = (middle: number, top: number) =>
  `<circle cx="${middle}" cy="${top + 44}" r="36" fill="#14A06F"/><path d="M${middle - 17} ${top + 45}l12 12 22-25" fill="none" stroke="#FFF" stroke-width="7"/>`

function paper(title: string): string {
  // The widths run 200, 166, 132 and 200 again, like lines of writing.
  const lines = [120, 142, 164, 186].map((y, index) => box(50, y, 200 - (index % 3) * 34, 7, line)).join('')
  const seal = `<circle cx="220" cy="230" r="26" fill="none" stroke="#D9402F" stroke-width="4"/>${words(220, 238, '★', 22, '#D9402F')}`
  return box(0, 0, 300, 300, '#E9ECF1', '') + box(24, 20, 252, 260, '#FFF') + words(150, 84, title, 32, '#B5483C') + lines + seal
}

function page({ kind, title, rows = [], sign, button }: Sketch, width: number): [drawing: string, height: number] {
  const middle = width / 2
  // A sign starts at 92 and gets 104, which leaves 16 below a code of 88.
  const rowsTop = 92 + (sign ? 104 : 0)
  // A row is 34 high with a gap of 8. Three rows without a sign end at 92 + 126 = 218, and a
  // button brings the height to 282.
  const end = rowsTop + rows.length * 42
  const height = end + (button ? 64 : 12)
  // Painted in this order: the background first, then the top bar, and labels after the boxes they
  // lie on.
  const parts = [
    box(0, 0, width, height, '#F5F6F8', ''),
    box(0, 0, width, 34, kind === 'site' ? '#E1E5EB' : blue, ''),
    kind === 'site' ? box(70, 8, width - 140, 18, '#FFF') : '',
    words(middle, 72, title, 19),
    sign === 'code' ? code(middle, 92) : sign === 'tick' ? tick(middle, 92) : '',
    ...rows.map(
      (row, index) =>
        box(24, rowsTop + index * 42, width - 48, 34, '#FFF', `rx="6" stroke="${line}"`) +
        words(36, rowsTop + index * 42 + 22, row, 14, '#5C6370', 'start'),
    ),
    button
      ? box(middle - 76, end + 6, 152, 36, blue) + box(middle - 82, end, 164, 48, 'none', 'rx="10" stroke="#F0503C" stroke-width="2"')
      : '',
    button ? words(middle, end + 30, button, 15, '#FFF') : '',
  ]
  return [parts.join(''), height]
}

/** The address of the drawing; it needs no server. */
export function sketch(what: Sketch): string {
  const width = { paper: 300, site: 420, app: 220 }[what.kind]
  const [drawing, height] = what.kind === 'paper' ? [paper(what.title), 300] : page(what, width)
  // The view box keeps the drawing's own units, while the image is twice as large: 420 by 282
  // becomes 840 by 564.
  const size = `viewBox="0 0 ${width} ${height}" width="${width * 2}" height="${height * 2}"`
  // The encoding is needed because the "#" of a colour would otherwise end the address and start a
  // fragment. An SVG used as an image also needs its `xmlns`.
  return `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" ${size} font-family="sans-serif">${drawing}</svg>`)}`
}
