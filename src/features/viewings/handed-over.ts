/** A record that came as an opening parameter; nothing when the text is none. */
export function handedOver<T>(text: string | undefined): Partial<T> {
  try {
    return (JSON.parse(text ?? '') as Partial<T> | null) ?? {}
  } catch {
    return {}
  }
}
