import { shelf } from '@/runtime/storage/shelf'

const prefix = 'file:'
const lasting = 7 * 86_400_000
const timeOf = (text: string) => Number(text.slice(prefix.length).split('-')[0])

/** Photos and documents on their way from one screen to another, or waiting to be sent. */
export const files = {
  /** Keeps a file for a week. The short text stands for it in options and in the storage. */
  async keep(file: File): Promise<string> {
    const text = `${prefix}${Date.now()}-${Math.random().toString(36).slice(2, 8)}`
    await shelf.put(text, file)
    return text
  },

  /** The file behind such a text; undefined when it is gone. */
  kept: (text: string): Promise<File | undefined> => shelf.get<File>(text),

  /** Deletes the files whose text passes `test`. */
  async remove(test: (text: string) => boolean): Promise<void> {
    for (const name of await shelf.names()) if (name.startsWith(prefix) && test(name)) await shelf.remove(name)
  },

  /** Deletes the files whose week is over. */
  expire: (): Promise<void> => files.remove((text) => Date.now() - timeOf(text) > lasting),
}
