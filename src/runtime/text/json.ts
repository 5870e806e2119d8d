/**
 * Names by which JavaScript makes a text or a number of a record. Whoever writes a value under one of them has every reader of
 * that record throw.
 */
const traps = new Set(['toString', 'valueOf', 'toJSON', '__proto__'])
const withoutTraps = (name: string, value: unknown) => (traps.has(name) ? undefined : value)

/** What a field, a parameter or a message holds as JSON text; nothing when it is empty or damaged. */
export function valueIn<T>(text: string | null | undefined): T | undefined {
  try {
    return (JSON.parse(text ?? '', withoutTraps) as T | null) ?? undefined
  } catch {
    return undefined
  }
}

/** The record in a JSON text; nothing for a list, a number or whatever else. */
export function recordIn<T extends object>(text: string | null | undefined): T | undefined {
  const value = valueIn<unknown>(text)
  return typeof value === 'object' && !Array.isArray(value) ? (value as T) : undefined
}

/** The list in a JSON text with its gaps, for where the place of an entry tells what it is. */
export function slotsIn<T>(text: string | null | undefined): T[] {
  const value = valueIn<unknown>(text)
  return Array.isArray(value) ? value : []
}
