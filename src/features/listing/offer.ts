import { choose } from '@/runtime/questions'

/** A menu at the bottom, whose entries do something at once. `false` leaves one out. */
export async function offer(entries: Record<string, false | (() => unknown)>, title?: string): Promise<void> {
  const choices = Object.entries(entries).flatMap(([text, value]) => (value ? { text, value } : []))
  const chosen = await choose(choices, title)
  await chosen?.()
}
