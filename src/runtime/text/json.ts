/** What a field or parameter holds as JSON text; nothing when it is empty or damaged. */
export function valueIn<T>(text: string | null | undefined): T | undefined {
  try {
    return (JSON.parse(text ?? '') as T | null) ?? undefined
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
