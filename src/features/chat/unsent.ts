import { markRaw } from 'vue'
import { files } from '@/runtime/media/files'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import type { Called } from './compose/mentions'
import type { Shown } from './shown'

interface Unsent {
  draft: string
  atList: Called[]
  messages: Shown[]
}

const key = () => `draft:${store.employeeId}:chat`
const storedUnsent = () => storage.get<Record<string, Unsent>>(key()) ?? {}

/** Stores what was written and hasn't gone out, for the phone may end the app. */
export function keepUnsent(threads: (Unsent & { conversationID: string })[]): void {
  const all = storedUnsent()
  for (const { conversationID, draft, atList, messages } of threads) {
    const unsent = messages.filter(({ state, file, kept }) => state && (!file || kept))
    if (draft || unsent.length) all[conversationID] = { draft, atList, messages: unsent }
    else delete all[conversationID]
  }
  if (Object.keys(all).length) storage.set(key(), all)
  else storage.remove(key())
}

/** What an earlier run of the app has left of a conversation. */
export function unsentOf(conversationID: string): Partial<Unsent> {
  const { messages = [], ...written } = storedUnsent()[conversationID] ?? {}
  // Of a file, the storage has only the place where it waits.
  return { ...written, messages: messages.map((message) => ({ ...message, file: undefined, state: 'failed' })) }
}

/** Gives a message its file back, and the address under which the phone shows it: the one before has ended with the app. */
export async function takeFile(message: Shown): Promise<void> {
  const file = message.kept && !message.file && (await files.kept(message.kept))
  if (!file) return
  const copy = URL.createObjectURL(file)
  const payload = JSON.parse(JSON.stringify(message.payload).replaceAll(message.copy ?? copy, copy)) as object
  Object.assign(message, { file: markRaw(file), copy, payload })
}
