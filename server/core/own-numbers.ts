const begins = new Map<number, string>()

export interface OwnNumbers {
  /** Of the record with this id. */
  of: (id: number) => number
  /** The id of the record that bears this number; none bears that of another name. */
  idOf: (number: unknown) => number
}

/**
 * For the name under which records bear another number than their `id`. It begins `from` a number far from all ids and all other names,
 * so that one that is taken for another finds nothing.
 */
export function ownNumbers(name: string, from: number): OwnNumbers {
  const other = begins.get(from)
  if (other && other !== name) throw new Error(`${name} begins with the same number as ${other}`)
  begins.set(from, name)
  return { of: (id) => id + from, idOf: (number) => Number(number) - from }
}
