/** The login loads this file: it does without the whole of `same.ts`. */
const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

const inOneOrder = (_: string, value: unknown) => (isRecord(value) ? Object.fromEntries(Object.entries(value).sort()) : value)

/** A photo that is picked again is the same one, and so is a row that says the same after a reload, in whichever order. */
export function markOf(value: unknown): unknown {
  if (value instanceof File) return `${value.name} ${value.size} ${value.lastModified}`
  return Array.isArray(value) || isRecord(value) ? JSON.stringify(value, inOneOrder) : value
}
/** Whether two calls are about the same. A button hands over its tap, which is another one each time. */
export const isSameCall = (one: unknown[], other: unknown[]): boolean =>
  one.every((value, index) => value instanceof Event || markOf(value) === markOf(other[index]))
