/** Round values for the lines of the grid, from the lowest up, that take in all values and 0. */
export function ticksOf(values: (number | null)[]): number[] {
  const known = values.map(Number).filter(Number.isFinite)
  const [low, high] = [Math.min(0, ...known), Math.max(0, ...known)]
  const least = Math.max((high - low) / 4, known.every(Number.isInteger) ? 1 : 0.01)
  const power = 10 ** Math.floor(Math.log10(least))
  const step = [1, 2, 5, 10].map((times) => times * power).find((one) => one >= least)!
  const first = Math.floor(low / step)
  const count = Math.max(1, Math.ceil(high / step) - first)
  return Array.from({ length: count + 1 }, (_, index) => Number(((first + index) * step).toPrecision(12)))
}

export const tickText = (tick: number, unit = ''): string => `${Math.abs(tick) >= 10_000 ? `${tick / 10_000}万` : tick}${unit}`

/** Days lose their year, and months are written as they are said: "12-22", "8月". A tap tells the whole. */
export const shortDate = (label: string): string =>
  label
    .replace(/\d{4}[-.](\d\d[-.]\d\d)/g, '$1')
    .replace(/^(?:\d{4}[-.年](\d\d?)月?|(\d\d?)月)$/, (_, ofYear, month) => `${Number(ofYear ?? month)}月`)

/** Roughly, in px, with some room to its neighbour. */
const widthOf = (line: string) => [...line].reduce((sum, letter) => sum + (letter > '~' ? 11 : 6), 4)

/** Two lines, parted after the separator that is nearest to the middle. */
function inTwo(label: string): string[] {
  const off = (place: number) => Math.abs(place - label.length / 2)
  const [place] = [...label.matchAll(/[-~至/ ]/g)].map(({ index }) => index + 1).sort((one, other) => off(one) - off(other))
  return place ? [label.slice(0, place), label.slice(place)] : [label]
}

/**
 * What is written under each point when it has `room` px. Long labels take two lines. Only where even that is too wide
 * some are left out, and never the newest.
 */
export function fitLabels(labels: string[], room: number): string[] {
  const widest = (all: string[][]) => Math.max(0, ...all.flat().map(widthOf))
  const whole = labels.map((label) => [label])
  const tooWide = widest(whole) > room
  const lines = tooWide && labels.some((label) => label.length > 5) ? labels.map(inTwo) : whole
  const every = Math.ceil(widest(lines) / room)
  const newest = labels.findLastIndex(Boolean)
  return lines.map((label, index) => ((newest - index) % every ? '' : label.join('\n')))
}
