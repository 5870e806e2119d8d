const isPlain = (value: unknown) => [Object, Array].includes((value as object | null)?.constructor as never)

const inOneOrder = (_: string, value: unknown) =>
  isPlain(value) && !Array.isArray(value)
    ? Object.fromEntries(Object.entries(value as object).sort(([one], [other]) => (one < other ? -1 : 1)))
    : value

/** A photo that is picked again is the same one, and so is a row that says the same after a reload, in whichever order. */
export const markOf = (value: unknown): unknown =>
  value instanceof File ? `${value.name} ${value.size} ${value.lastModified}` : isPlain(value) ? JSON.stringify(value, inOneOrder) : value
/** Whether two calls are about the same. A button hands over its tap, which is another one each time. */
export const isSameCall = (one: unknown[], other: unknown[]): boolean =>
  one.every((value, index) => value instanceof Event || markOf(value) === markOf(other[index]))
