import type { ImMessage } from '../../../src/runtime/chat/types'
import type { ChatMessage } from './chat-message'

/** What a phone is told without asking. */
export type News =
  | { received: ChatMessage }
  | { changed: (Pick<ImMessage, 'ID'> & Partial<ImMessage>)[] }
  /** His list of conversations is different. */
  | { conversations: true }
  /** Something about one of his groups is different. */
  | { groups: true }

type Listener = (news: News) => void
const phones = new Map<string, Set<Listener>>()

/** Tells every phone on which `imId` is connected. */
export function tell(imId: string, news: News): void {
  for (const listener of phones.get(imId) ?? []) listener(news)
}

/** Connects a phone. Returns how to end that. */
export function listen(imId: string, listener: Listener): () => void {
  const listeners = phones.get(imId) ?? new Set()
  phones.set(imId, listeners.add(listener))
  return () => listeners.delete(listener)
}
