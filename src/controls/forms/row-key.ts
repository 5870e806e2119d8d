const keys = new WeakMap<object, number>()
let last = 0

/** The `key` of a form's row that has no id: its fields stay its own when a row before it is removed. */
export function keyOf(row: object): number {
  if (!keys.has(row)) keys.set(row, ++last)
  return keys.get(row)!
}
