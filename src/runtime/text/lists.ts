/** The entries of a list that came as JSON text; none of a text that is no list. */
export function listIn<T>(text: string | null | undefined): NonNullable<T>[] {
  try {
    const list: unknown = JSON.parse(text ?? '')
    return Array.isArray(list) ? list.filter(Boolean) : []
  } catch {
    return []
  }
}
