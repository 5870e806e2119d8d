import { watch } from 'vue'
import { messageOf } from '@/api'
import { toast } from '@/runtime/questions/notices'

/** What a field or parameter holds as JSON text; nothing when it holds none. */
export function fromJson<T>(text: string | null | undefined): T | undefined {
  try {
    return (JSON.parse(text ?? '') as T | null) ?? undefined
  } catch {
    return undefined
  }
}

/** The list that a JSON text holds. */
export function listFromJson<T>(text: string | null | undefined): T[] {
  const value = fromJson<unknown>(text)
  return Array.isArray(value) ? (value as T[]) : []
}

/** Says so whenever a load fails: in these words, else in the server's. */
export function sayFailure(load: { error: unknown }, text?: string): void {
  watch(
    () => load.error,
    (error) => error && toast(text ?? messageOf(error)),
  )
}
