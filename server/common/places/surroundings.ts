import { centre, streets } from './city-plan'

export interface Point {
  longitude: number
  latitude: number
}

interface Place extends Point {
  id: string
  name: string
  address: string
  distance: number
}

/** "104.06,30.65"; the middle of the city for anything else. */
export function pointOf(text = ''): Point {
  const [longitude, latitude] = text.split(',').map(Number)
  return longitude && latitude ? { longitude, latitude } : centre
}

/** Metres between two points of the same city. */
export function metres(a: Point, b: Point): number {
  const degree = 111_195
  const east = (a.longitude - b.longitude) * degree * Math.cos((((a.latitude + b.latitude) / 2) * Math.PI) / 180)
  return Math.round(Math.hypot(east, (a.latitude - b.latitude) * degree))
}

/** What the type codes of the map service mean here. */
const kinds: Record<string, string[]> = {
  '150000': ['地铁站', '公交站', '公交站', '停车场'],
  '141200': ['小学', '中学', '幼儿园', '实验学校'],
  '090000': ['社区医院', '药店', '口腔诊所', '人民医院'],
  '160100': ['建设银行', '工商银行', '农业银行', '成都银行'],
  '050000': ['火锅店', '面馆', '咖啡馆', '川菜馆'],
  '060400': ['超市', '便利店', '菜市场', '生活广场'],
  '110100': ['公园', '广场', '绿道', '文化馆'],
}

/** Side of a square that holds one place of each kind, in degrees. */
const cell = 0.0035
const chance = (...numbers: number[]) =>
  Math.abs(Math.sin(numbers.reduce((sum, one, index) => sum + one * (12.9898 + index * 65.24), 0)) * 43758.5453) % 1

/** Places of a kind, or of all kinds, within three kilometres, nearest first. A point always has the same surroundings. */
export function placesAround(from: Point, type: string, words: string): Place[] {
  if (!type)
    return Object.keys(kinds)
      .flatMap((one) => placesAround(from, one, words))
      .sort((a, b) => a.distance - b.distance)
  const code = Object.hasOwn(kinds, type) ? type : '150000'
  const names = kinds[code]!
  const [column, row] = [Math.floor(from.longitude / cell), Math.floor(from.latitude / cell)]
  const found: Place[] = []
  for (let x = column - 8; x <= column + 8; x++)
    for (let y = row - 8; y <= row + 8; y++) {
      const pick = (salt: number) => chance(x, y, Number(code) / 10_000, salt)
      const street = streets[Math.floor(pick(1) * streets.length)]!
      const kind = names[Math.floor(pick(2) * names.length)]!
      const place = {
        longitude: Number(((x + pick(3)) * cell).toFixed(6)),
        latitude: Number(((y + pick(4)) * cell).toFixed(6)),
      }
      const distance = metres(from, place)
      const name = kind.endsWith('银行') ? `${kind}(${street}支行)` : `${street}${kind}`
      if (distance <= 3000 && name.includes(words))
        found.push({ id: `${code}${x}${y}`, name, address: `${street}${Math.ceil(pick(5) * 200)}号`, ...place, distance })
    }
  return found.sort((a, b) => a.distance - b.distance)
}

/** A way on foot along the streets: east or west first, then north or south. */
export function walk(from: Point, to: Point) {
  const corner = { longitude: to.longitude, latitude: from.latitude }
  const steps = [
    [from, corner],
    [corner, to],
  ] as const
  return steps.map(([start, end]) => {
    const middle = { longitude: (start.longitude + end.longitude) / 2, latitude: (start.latitude + end.latitude) / 2 }
    return { points: [start, middle, end], distance: metres(start, end) }
  })
}
