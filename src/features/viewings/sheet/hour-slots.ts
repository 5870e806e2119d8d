const hour = (number: number) => {
  const text = `${String(number).padStart(2, '0')}:00`
  return { text, value: text }
}
const hours = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

/** Two wheels: every start of a day, each with the ends after it. */
export const hourSlots = hours(0, 23).map((start) => ({ ...hour(start), children: hours(start + 1, 24).map(hour) }))
