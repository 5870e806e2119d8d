/*
 * Turns room counts into a floor plan of three rows: bedrooms and baths above and below, kitchen
 * and living rooms between. Each part holds a share of its row, and the row is scaled to fill the
 * full width of 320.
 */
import { label, rect, svg } from './svg'

interface Part {
  name: string
  fill: string
  /** Share of its row. */
  width: number
}

const part = (name: string, fill: string, width: number): Part => ({ name, fill, width })

/** "卧室A", "卧室B" … when there are several. */
const several = (count: number, name: string, fill: string, width: number) =>
  Array.from({ length: count }, (_, index) => part(count > 1 ? `${name}${String.fromCharCode(65 + index)}` : name, fill, width))

/** A floor plan for "rooms-halls-baths", such as "3-2-1". */
export function plan(numbers: string): string {
  // A missing count takes its default, while one that is no number becomes 0, and 9 is the most.
  // One bedroom is drawn even for 0.
  const [rooms = 2, halls = 1, baths = 1] = numbers.split('-').map((one) => Math.min(9, Number(one) || 0))
  const bedrooms = several(Math.max(1, rooms), '卧室', '#FFF3C4', 3)
  const half = Math.ceil(bedrooms.length / 2)
  const rows = [
    [...bedrooms.slice(0, half), ...several(Math.ceil(baths / 2), '卫', '#DDEBF9', 1.5)],
    [part('厨房', '#E3F3EA', 2), ...several(halls, halls > 1 ? '厅' : '客厅', '#FFFFFF', 4)],
    [...bedrooms.slice(half), ...several(Math.floor(baths / 2), '卫', '#DDEBF9', 1.5), part('阳台', '#F5F6F8', 2.5)],
  ]
  const [left, top, width, height] = [40, 26, 320, 248]
  const rowHeight = height / rows.length
  let drawn = rect(0, 0, 400, 300, '#FFFFFF') + rect(left - 5, top - 5, width + 10, height + 10, '#5C6370', 2)
  rows.forEach((row, index) => {
    // For "3-2-1" the top row holds 3 + 3 + 1.5 = 7.5 shares of about 42.7 each, so a bedroom is
    // 128 wide.
    const unit = width / row.reduce((sum, one) => sum + one.width, 0)
    let x = left
    for (const { name, fill, width: share } of row) {
      const wide = share * unit
      const y = top + index * rowHeight
      // The 2 units left free on each side let the dark ground show as walls.
      drawn += rect(x + 2, y + 2, wide - 4, rowHeight - 4, fill)
      drawn += label(x + wide / 2, y + rowHeight / 2 + 5, name, Math.min(14, wide / 3), '#5C6370', 500)
      // A gap in the wall towards the middle row is the door.
      drawn += index === 1 ? '' : rect(x + wide / 2 - 9, index === 0 ? y + rowHeight - 3 : y - 2, 18, 5, fill)
      x += wide
    }
  })
  return svg(400, 300, drawn)
}
